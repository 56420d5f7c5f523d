using Content;
using Content.Cooking;
using Content.Ways;

namespace Play;

/// <summary>Tests a little lift in the wall, for cups and plates. A teddy bear sits in its cabin from the beginning.</summary>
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
        const float TEDDY_Y = 151; // pixels from the top of the place, when the cabin is at the upper hatch

        // The cup belongs to the cabin while a finger still holds it there.
        Transform cabin = Part<Socket>("Cabin/Inside").Transform;
        Draggable cup = Toy("cup-blue");
        Finger finger = Hold(cup, cabin.PositionXY + new Vector2(0.3f, 0.3f));
        Assert.Same(cabin, cup.Transform.Parent);
        finger.Up();

        // The child leaves as soon as the cabin moves.
        Tap("dumb-waiter-button-up");
        LeaveAndComeBack();
        WaitSeconds(3);

        Assert.Equal(Board.Point(0, TEDDY_Y).Y, Toy("Cabin/teddy-bear").Transform.Y, 0.03f);
        Assert.Equal(2, Part<Socket>("Cabin/Inside").Count);
    }
}
