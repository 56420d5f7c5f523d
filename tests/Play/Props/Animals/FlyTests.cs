using Content;
using Content.Animals;

namespace Play;

public class FlyTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFly(800, 250);
        room.AddFlySwatter(300, 716);
    }

    [Fact]
    public void The_swatter_stuns_it_for_a_while()
    {
        Finger finger = Press(Toy("fly-swatter")).MoveTo(Board.Point(800, 230), frames: 10).Rest();
        Assert.True(IsShown("fly-dizzy"));

        finger.Up();
        WaitSeconds(4);
        Assert.False(IsShown("fly-dizzy"));
    }
}
