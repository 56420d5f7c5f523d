using Content;
using Framework.Extensions;

namespace Play;

public class DivingBellTests() : PeopleTest(null)
{
    [Theory, InlineData("ShipDeck", "SeaBed"), InlineData("SeaBed", "ShipDeck")]
    public void Two_look_out_of_its_window_and_get_out_side_by_side_and_who_finds_no_place_waits_in_sight(string from, string to)
    {
        PlaceDefinition there = Enter(to);
        Enter(from);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false;
        NavigatorWithAnimation way = Part<NavigatorWithAnimation>("Diving bell/Way on");
        Vector2 middle = Vector2.Lerp(way.transferingSockets[0].Transform.PositionXY, way.transferingSockets[1].Transform.PositionXY, 0.4f);
        string[] friends = ["Dad", "Kofi", "Granny"];
        foreach (CastMember friend in new CastMember[] { Cast.Dad, Cast.Kofi, Cast.Granny })
            Carry(AddPerson(friend, 900).GetRequiredComponent<Draggable>(), middle);
        Assert.Equal([true, true, false], friends.Select(friend => Toy(friend).IsChildOf(Part<Transform>("Diving bell/Ride"))));
        Assert.All(friends, IsSeen);

        Press(way.GetRequiredComponent<Clickable>()).Up();
        AwaitRoom(there);
        WaitSeconds(3);
        Assert.All(friends[..2], IsSeen);
        Assert.True(MathF.Abs(Toy(friends[0]).Transform.X - Toy(friends[1]).Transform.X) > 0.8f);
    }

    private static void IsSeen(string friend) =>
        Assert.Same(Toy(friend), ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(EyesOf(Person(friend))));
}
