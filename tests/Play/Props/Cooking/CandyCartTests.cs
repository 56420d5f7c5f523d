using Content;
using Content.Cooking;

namespace Play;

public class CandyCartTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddCandyCart(683, 650);
        Piece table = room.AddFurniture("Table", 1100, 640);
        table.AddRefillingSpot(-60, -100, CandyCarts.SugarBag);
        table.AddRefillingSpot(60, -100, CandyCarts.SugarBag);
    }

    [Fact]
    public void Of_two_bags_over_the_funnel_at_once_each_is_upright_again_when_it_leaves()
    {
        Vector2 funnel = Part<Zone>("Candy cart/Funnel").Transform.PositionXY + new Vector2(0, 0.5f);
        Draggable[] bags = [.. All<Draggable>().Where(toy => toy.Name.StartsWith("Sugar bag"))];
        Finger first = Press(bags[0]);
        Finger second = Press(bags[1]);
        first.MoveTo(funnel, frames: 8);
        second.MoveTo(funnel, frames: 8).Rest(frames: 20);
        Assert.All(bags, bag => Assert.NotEqual(0, TiltOf(bag.Transform.GetChild(0)), tolerance: 0.5f)); // both pour

        first.MoveTo(Board.Point(300, 700), frames: 8).Up();
        second.MoveTo(Board.Point(1000, 700), frames: 8).Up();
        WaitSeconds(1);
        Assert.All(bags, bag => Assert.Equal(0, TiltOf(bag.Transform.GetChild(0)), tolerance: 0.5f));
    }
}
