using Content;
using Content.Plants;

namespace Play;

public class FlowerBushTests() : PropTest(FurnishRoom)
{
    private static List<Draggable> Flowers => All<Draggable>().FindAll(it => it.Name.Contains("flower"));

    private static void FurnishRoom(Stage room)
    {
        room.AddFlowerBush(400, 640);
        room.AddFruitTree(1000, 600);
    }

    [Fact]
    public void A_flower_springs_up_wherever_the_bush_is_tapped_also_where_one_was_picked()
    {
        Tap(Board.Point(350, 560));
        WaitSeconds(0.3f);
        LeaveAndComeBack();
        Assert.Equal(1, Assert.Single(Flowers).Transform.LocalScale.X);

        Tap(Board.Point(440, 560));
        WaitSeconds(1);
        Tap(Board.Point(440, 560));
        WaitSeconds(1);
        Assert.Equal(2, Flowers.Count);
        string[] colours = [.. Flowers.Select(ColourOf)];
        for (int visit = 0; visit < 3; visit++)
        {
            LeaveAndComeBack();
            Assert.Equal(colours, Flowers.Select(ColourOf));
        }

        Carry(Flowers[^1], 700, 720);
        Flowers[^1].DestroyMe(forever: true);
        WaitSeconds(1);
        Tap(Board.Point(440, 560));
        WaitSeconds(1);
        Assert.Equal(2, Flowers.Count);
    }

    private static string ColourOf(Draggable flower) => SpriteOf(flower.Transform.GetChild(0));

    [Fact]
    public void Pears_grow_on_the_tree_one_a_twig_and_fall_when_it_is_shaken()
    {
        WaitSeconds(90);
        List<Draggable> pears = All<Draggable>().FindAll(it => it.Name.StartsWith("pear"));
        Assert.InRange(pears.Count, 4, 7);
        Assert.Equal(pears.Count, pears.Select(pear => pear.Transform.Parent).Distinct().Count());
        Assert.All(pears, pear => Assert.True(pear.Transform.Y > 3));

        Press(Part<Clickable>("Fruit tree/Look")).Up();
        WaitSeconds(200);
        Assert.All(pears, pear => Assert.True(pear.Transform.Y < 2)); // nobody has eaten them yet
    }
}
