using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>Two who travel together are both seen where they get out.</summary>
public class ArrivalTests : PeopleTest
{
    [Theory]
    [InlineData("Hub", "Bubble flower/Way on", "Campsite")]
    [InlineData("SkullIsland", "Boat's arrow", "PirateBay")]
    public void A_grown_up_and_a_child_stand_beside_each_other(string from, string way, string to)
    {
        PlaceDefinition there = Enter(to);
        Enter(from);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false;
        Socket[] seats = from == "Hub"
            ? [.. Part<NavigatorWithAnimation>(way).transferingSockets]
            : [.. Part<Transform>("Ferry").GetComponentsBelow<Socket>().Where(static place => place.maxAcceptedItems == 2)
                .SelectMany(bench => new Socket[] { bench, bench })];
        foreach ((CastMember who, Socket seat) in (new CastMember[] { Cast.Tess, Cast.Kofi }).Zip(seats))
            Assert.True(seat.TryToReceive(AddPerson(who, 900).GetComponent<SocketHandlerBase>()));

        WaitUntil(() => Reach.FindTouchableSpot(Part<Clickable>(way)) is not null);
        Press(Part<Clickable>(way)).Up();
        AwaitRoom(there);
        WaitSeconds(3);
        Draggable tess = Toy("Tess");
        Draggable kofi = Toy("Kofi");
        Assert.Equal(tess.GetLowestPoint, kofi.GetLowestPoint, 0.5f); // on the same ground
        Assert.True(MathF.Abs(tess.Transform.X - kofi.Transform.X) > 0.8f, "One of them hides the other.");
    }

    [Theory]
    [InlineData("Kitchen", "Bathroom")]
    [InlineData("Playground", "Street")]
    public void Things_that_come_by_chute_or_in_the_shuttle_buss_trunk_lie_beside_each_other(string from, string to)
    {
        Enter(to);
        Enter(from);
        foreach (string name in new string[] { "First drum", "Second drum" })
        {
            Draggable drum = AddToy(() => Content.Toy.FromPicture(Icons.Drum, Stuff.Wood, 60).Named(name));
            if (to == "Street") DoorTo(Street.Definition).AddToTransferList(drum); // as if a finger held it
            else Carry(drum, All<RoomItemSender>()[0].socket!.Transform.PositionXY + new Vector2(0.2f, 0.4f));
        }
        if (to == "Street") Press(DoorTo(Street.Definition).GetRequiredComponent<Clickable>()).Up();
        else Rooms.SaveUnloadAndGoToRoom(Bathroom.Definition, RoomManager.DEFAULT_LOCATION);

        AwaitRoom(Places.Single(place => place.Folder == to));
        WaitSeconds(6);
        Draggable first = Toy("First drum");
        Assert.True(MathF.Abs(first.Transform.X - Toy("Second drum").Transform.X) > 0.4f, "One of them hides the other.");
        Assert.Equal(first.draggableCollider.Bounds.Center.Y, first.CalculateBoundsFromRenderers().Y, 0.1f); // and is drawn where it lies
    }

    [Fact]
    public void Two_who_get_off_the_metro_at_the_same_spot_stand_beside_each_other()
    {
        Enter(Station.Definition);
        MetroHandler metro = All<MetroHandler>()[0];
        metro.draggablePosAfterDiscard = new Vector2(metro.draggablePosAfterDiscard.X);
        WaitUntil(() => metro.door.clickableCollider.IsEnabled, 60);
        foreach ((CastMember who, string place) in new[] { (Cast.Hugo, "Seat"), (Cast.Otto, "Standing place") })
            Assert.True(Part<Socket>($"Metro train/Seats/{place}").TryToReceive(AddPerson(who, 900).GameObject));

        LookAt(Station.Definition.Place.Point(Station.Definition.Place.Width, 0).X); // nobody sees them off, so the train lets them out here
        WaitUntil(() => !Toy("Otto").IsChildOf(Part<Transform>("Metro train")), 60);
        WaitSeconds(1);
        Assert.True(MathF.Abs(Toy("Otto").Transform.X - Toy("Hugo").Transform.X) > 0.8f, "One of them hides the other.");
    }
}
