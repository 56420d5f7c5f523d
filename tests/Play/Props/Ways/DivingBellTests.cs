using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests the diving bell between a ship and the sea bed. Two people can sit in it, and look out of its window.</summary>
public class DivingBellTests() : PeopleTest(place: null)
{
    [Theory, InlineData("ShipDeck", "SeaBed"), InlineData("SeaBed", "ShipDeck")]
    public void Two_look_out_of_its_window_and_get_out_side_by_side_and_who_finds_no_place_waits_in_sight(string from, string to)
    {
        PlaceDefinition destination = Enter(to);
        Enter(from);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // a gift could cover the bell

        // Three friends are let go between the seats, a little nearer to the first one. The third friend finds no seat.
        NavigatorWithAnimation way = Part<NavigatorWithAnimation>("Diving bell/Way on");
        Vector2 firstSeat = way.transferingSockets[0].Transform.PositionXY;
        Vector2 secondSeat = way.transferingSockets[1].Transform.PositionXY;
        Vector2 betweenSeats = Vector2.Lerp(firstSeat, secondSeat, 0.4f);
        CastMember[] friends = [Cast.Dad, Cast.Kofi, Cast.Granny];
        foreach (CastMember friend in friends)
            Carry(AddPerson(friend, 900).GetRequiredComponent<Draggable>(), betweenSeats);
        Transform bell = Part<Transform>("Diving bell/Ride");
        Assert.Equal([true, true, false], friends.Select(friend => Toy(friend.Name).IsChildOf(bell)));
        Assert.All(friends, AssertFaceIsSeen);

        Press(way.GetRequiredComponent<Clickable>()).Up();
        AwaitRoom(destination);
        WaitSeconds(3);
        Assert.All(friends[..2], AssertFaceIsSeen);
        float distance = MathF.Abs(Toy(friends[0].Name).Transform.X - Toy(friends[1].Name).Transform.X);
        Assert.True(distance > 0.8f); // units: side by side
    }

    /// <summary>Asserts that a finger on somebody's eyes touches nothing else, so that nothing hides their face.</summary>
    private static void AssertFaceIsSeen(CastMember friend) =>
        Assert.Same(Toy(friend.Name), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(EyesOf(Person(friend.Name))));
}
