using Content;
using Content.Games;

namespace Play;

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
        LeaveAndComeBack();
        Draggable rider = Toy(name);

        Hold(rider, Board.Point(483, 440) + new Vector2(0, rider.Transform.Y - rider.GetLowestPoint)).Up();
        WaitUntil(() => rider.Transform.Path.Contains("Cloud"), maxSeconds: 8);
        WaitSeconds(1);

        Assert.Equal((BodyType2D.Kinematic, true), (rider.draggableRigidbody2D.BodyType, rider.kinematicWhenDown));
    }

    [Fact]
    public void Turned_round_the_belt_drops_its_load_on_the_ground()
    {
        Tap("Toy run/Arrow");
        Hold(Toy("pig"), Board.Point(543, 460)).Up();
        WaitSeconds(0.7f);
        LeaveAndComeBack();
        WaitSeconds(4);

        Assert.Contains("Ground/", Toy("pig").Transform.Path);
        Assert.Equal(BodyType2D.Kinematic, Toy("pig").draggableRigidbody2D.BodyType);
    }
}
