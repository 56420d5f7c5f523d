using Content;
using Content.Cooking;

namespace Play;

/// <summary>Tests of food that can be cut into slices. Some is cut by a tap, and a cake with candles only by a knife.</summary>
public class SliceTests() : PropTest(FurnishRoom)
{
    private const int SLICES = 3; // in a whole bread or pie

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
        for (int cut = 1; cut <= SLICES; cut++)
        {
            Tap(Toy(whole));
            WaitSeconds(1);
            Assert.Equal(cut, All<Draggable>().Count(toy => toy.Name.StartsWith(slice, StringComparison.Ordinal)));
        }
        Assert.DoesNotContain(All<Draggable>(), toy => toy.Name == whole);
    }

    [Fact]
    public void A_knife_that_is_let_go_over_a_cake_cuts_it_and_a_tap_blows_out_its_candles()
    {
        Tap(Toy("birthday-cake")); // blows the candles out
        WaitSeconds(1);
        Assert.Equal(0, CountSlices());

        Tap(Toy("birthday-cake")); // lights the candles again
        Drag(MiddleOf("fork-and-knife"), MiddleOf("birthday-cake"), frames: 6);
        WaitSeconds(1);
        Assert.Equal(1, CountSlices());
        Assert.False(IsShown("birthday-cake/Picture/Flames")); // a cake that is cut has no candles

        static Vector2 MiddleOf(string toy) => Toy(toy).draggableCollider.Bounds.Center.XY();

        // A slice of the birthday cake has the picture of a shortcake, and is named after that.
        static int CountSlices() => All<Draggable>().Count(toy => toy.Name.StartsWith("shortcake", StringComparison.Ordinal));
    }
}
