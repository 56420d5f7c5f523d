using Content;
using Content.Cooking;
using Content.Ways;

namespace Play;

public class DumbWaiterTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddDumbWaiter(683);
        room.AddCup(Pictures.Kitchen.CupBlue, 300);
    }

    [Fact]
    public void It_takes_its_load_up_and_a_cup_that_is_only_held_over_it()
    {
        Socket cabin = Part<Socket>("Cabin/Inside");
        Draggable cup = Toy("cup-blue");
        Finger finger = Hold(cup, cabin.Transform.PositionXY + new Vector2(0.3f, 0.3f));
        Assert.Same(cabin.Transform, cup.Transform.Parent);
        finger.Up();

        Tap("dumb-waiter-button-up");
        LeaveAndComeBack();
        WaitSeconds(3);

        Assert.Equal(Board.Point(0, 151).Y, Toy("Cabin/teddy-bear").Transform.Y, 0.03f);
        Assert.Equal(2, Part<Socket>("Cabin/Inside").Count);
    }
}
