using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests that two people or two things that travel together arrive side by side, so that neither hides the other.
/// </summary>
public class ArrivalTests : PeopleTest
{
    // How far apart the middles of two people or things have to be, in units.
    private const float PEOPLE_APART = 0.8f;
    private const float DRUMS_APART = 0.4f;

    /// <param name="way">What is tapped to leave: the bubble itself, or the arrow beside the ferry.</param>
    [Theory]
    [InlineData("Hub", "Bubble flower/Way on", "Campsite")]
    [InlineData("SkullIsland", "Boat's arrow", "PirateBay")]
    public void A_grown_up_and_a_child_stand_beside_each_other(string from, string way, string to)
    {
        PlaceDefinition there = Enter(to);
        Enter(from);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false;
        Socket[] seats = from == "Hub" ? Part<NavigatorWithAnimation>(way).transferingSockets : FindSeatsInFerry();
        Seat(Cast.Tess, seats[0]);
        Seat(Cast.Kofi, seats[1]);

        WaitUntil(() => Reach.FindTouchableSpot(Part<Clickable>(way)) is not null);
        Press(Part<Clickable>(way)).Up();
        AwaitRoom(there);
        WaitSeconds(3); // until both have got out

        Draggable tess = Toy("Tess");
        Draggable kofi = Toy("Kofi");
        Assert.Equal(tess.GetLowestPoint, kofi.GetLowestPoint, 0.5f); // on the same ground
        AssertApart(tess, kofi, PEOPLE_APART);
    }

    [Theory]
    [InlineData("Kitchen", "Bathroom")] // by the chute
    [InlineData("Playground", "Street")] // in the shuttle bus
    public void Things_that_come_by_chute_or_in_the_shuttle_buss_trunk_lie_beside_each_other(string from, string to)
    {
        bool isByBus = to == "Street";
        Enter(to);
        Enter(from);
        foreach (string name in new string[] { "First drum", "Second drum" })
        {
            Draggable drum = AddToy(() => Content.Toy.FromPicture(Icons.Drum, Stuff.Wood, 60).Named(name));
            if (isByBus) DoorTo(Street.Definition).AddToTransferList(drum); // the bus also does this with what a finger holds
            else PutIntoChute(drum);
        }

        // The child follows.
        if (isByBus) Press(DoorTo(Street.Definition).GetRequiredComponent<Clickable>()).Up();
        else Rooms.SaveUnloadAndGoToRoom(Bathroom.Definition, RoomManager.DEFAULT_LOCATION);
        AwaitRoom(Places.Single(place => place.Folder == to));
        WaitSeconds(6); // until both drums have come out and lie still

        Draggable first = Toy("First drum");
        AssertApart(first, Toy("Second drum"), DRUMS_APART);
        Assert.Equal(first.draggableCollider.Bounds.Center.Y, first.CalculateBoundsFromRenderers().Y, 0.1f); // and is drawn where it lies
    }

    [Fact]
    public void Two_who_get_off_the_metro_at_the_same_spot_stand_beside_each_other()
    {
        Enter(Station.Definition);
        MetroHandler metro = All<MetroHandler>()[0];
        float exitX = metro.draggablePosAfterDiscard.X;
        metro.draggablePosAfterDiscard = new Vector2(exitX, exitX); // usually, these are the ends of the stretch on which people get out
        WaitUntil(() => metro.door.clickableCollider.IsEnabled, maxSeconds: 60); // a train has come, and its door is open
        Assert.True(Part<Socket>("Metro train/Seats/Seat").TryToReceive(AddPerson(Cast.Hugo, 900).GameObject));
        Assert.True(Part<Socket>("Metro train/Seats/Standing place").TryToReceive(AddPerson(Cast.Otto, 900).GameObject));

        // A child who sees the train leave would go along. This one looks at the other end of the station, so the two get out here again.
        LookAt(Station.Definition.Place.Point(Station.Definition.Place.Width, 0).X);
        WaitUntil(() => !Toy("Otto").IsChildOf(Part<Transform>("Metro train")), maxSeconds: 60);
        WaitSeconds(1);
        AssertApart(Toy("Otto"), Toy("Hugo"), PEOPLE_APART);
    }

    private static void AssertApart(Draggable one, Draggable other, float distance) =>
        Assert.True(MathF.Abs(one.Transform.X - other.Transform.X) > distance, "One of them hides the other.");

    /// <summary>Returns the ferry's first bench twice, since it has room for two.</summary>
    private static Socket[] FindSeatsInFerry()
    {
        Socket bench = Part<Transform>("Ferry").GetComponentsBelow<Socket>().First(static place => place.maxAcceptedItems == 2);
        return [bench, bench];
    }

    private void Seat(CastMember who, Socket seat) =>
        Assert.True(seat.TryToReceive(AddPerson(who, 900).GetComponent<SocketHandlerBase>()));

    private void PutIntoChute(Draggable thing)
    {
        Socket opening = All<RoomItemSender>()[0].socket!;
        Carry(thing, opening.Transform.PositionXY + new Vector2(0.2f, 0.4f)); // not exactly there, as with a child's finger
    }
}
