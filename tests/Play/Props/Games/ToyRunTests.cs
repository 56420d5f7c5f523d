using Content;
using Content.Games;

namespace Play;

/// <summary>
/// Tests the toy run. Its belt carries toys and people to the right, to a springboard. That throws them up through a cloud, on which they
/// land. A touch of the arrow turns the belt round.
/// </summary>
public class ToyRunTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToyRun(683, 640);
        room.AddToy(Icons.Pig, Stuff.Plush, 473, 716, height: 56);
        room.AddToy(Icons.Penguin, Stuff.Plush, 583, 730, height: 64);
        room.AddPerson(Cast.Juno, 1200, 740);
    }

    [Theory, InlineData("pig"), InlineData("penguin"), InlineData("Juno")]
    public void The_belt_carries_to_the_springboard_which_throws_up_through_the_cloud_also_after_a_return(string name)
    {
        LeaveAndComeBack(); // the belt has to run on after that
        Draggable rider = Toy(name);
        Vector2 overLeftEndOfBelt = Board.Point(483, 440);
        float heightOfPivot = rider.Transform.Y - rider.GetLowestPoint;

        Hold(rider, overLeftEndOfBelt + new Vector2(0, heightOfPivot)).Up();
        WaitUntil(() => rider.Transform.Path.Contains("Cloud"), maxSeconds: 8);
        WaitSeconds(1);

        AssertLiesStill(rider);
        Assert.True(rider.kinematicWhenDown);
    }

    [Fact]
    public void Turned_round_the_belt_drops_its_load_on_the_ground()
    {
        Tap("Toy run/Arrow");
        Hold(Toy("pig"), Board.Point(543, 460)).Up(); // over the belt
        WaitSeconds(0.7f);
        LeaveAndComeBack(); // while the pig is on the belt
        WaitSeconds(4);

        Assert.Contains("Ground/", Toy("pig").Transform.Path);
        AssertLiesStill(Toy("pig"));
    }

    /// <summary>Asserts that a thing has come to rest: only then, nothing pushes it and it doesn't fall.</summary>
    private static void AssertLiesStill(Draggable thing) => Assert.Equal(BodyType2D.Kinematic, thing.draggableRigidbody2D.BodyType);
}
