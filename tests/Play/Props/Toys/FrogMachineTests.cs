using Content;
using Content.Music;
using Content.Toys;

namespace Play;

public class FrogMachineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFrogMachine(683, 640);
        room.AddToy(ToyInstruments.Drum, 300, 740);
    }

    [Theory, InlineData("Left wheel", true), InlineData("Right wheel", false)]
    public void Each_wheel_works_its_own_side_and_can_be_turned_again(string wheel, bool blowsBubbles)
    {
        float inItsBox = Part<Transform>("machine-jack").Y;
        Tap(wheel);
        WaitSeconds(1);

        Assert.Equal((blowsBubbles, !blowsBubbles), (IsShown("Machine/Stream"), Part<Transform>("machine-jack").Y > inItsBox));
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>(wheel)));
    }

    [Fact]
    public void What_is_put_into_the_funnel_stays_there_and_lets_the_frog_out()
    {
        float inItsBox = Part<Transform>("machine-jack").Y;
        Carry(Toy("drum"), 625, 350);

        Assert.True(Part<Socket>("Machine/Inside").IsHoldingMe(Toy("drum").GameObject));
        Assert.True(Part<Transform>("machine-jack").Y > inItsBox);
    }
}
