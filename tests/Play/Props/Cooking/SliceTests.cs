using Content;
using Content.Cooking;

namespace Play;

public class SliceTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Foods.Bread, 200, 720);
        room.AddToy(Content.Toy.NewFood(Icons.Pie, height: 60), 500, 720);
        room.AddToy(BirthdayCakes.Cake, 800, 720);
        room.AddToy(Crockery.ForkAndKnife, 1100, 720);
    }

    [Theory, InlineData("bread", "toast"), InlineData("pie", "Piece of pie")]
    public void Each_tap_takes_a_slice_until_nothing_is_left(string whole, string slice)
    {
        for (int i = 1; i <= 3; i++)
        {
            Tap(Toy(whole));
            WaitSeconds(1);
            Assert.Equal(i, All<Draggable>().Count(toy => toy.Name.StartsWith(slice, StringComparison.Ordinal)));
        }
        Assert.DoesNotContain(All<Draggable>(), toy => toy.Name == whole);
    }

    [Fact]
    public void A_knife_that_is_let_go_over_a_cake_cuts_it_and_a_tap_blows_out_its_candles()
    {
        Tap(Toy("birthday-cake"));
        WaitSeconds(1);
        Assert.Equal(0, Slices());
        Tap(Toy("birthday-cake"));
        Drag(MiddleOf("fork-and-knife"), MiddleOf("birthday-cake"), frames: 6);
        WaitSeconds(1);
        Assert.Equal(1, Slices());
        Assert.False(IsShown("birthday-cake/Picture/Flames"));

        static Vector2 MiddleOf(string toy) => Toy(toy).draggableCollider.Bounds.Center.XY();
        static int Slices() => All<Draggable>().Count(toy => toy.Name.StartsWith("shortcake", StringComparison.Ordinal));
    }
}
