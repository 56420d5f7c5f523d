using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A tree in bloom. At a touch it sways, and sheds leaves where the finger is.</summary>
public static class SheddingTrees
{
    private const string TREE = "Shedding tree"; // the name by which the tree is found at each visit

    private static readonly Puff _leaves = new("Shed leaves", new(Leaf1, Leaf2, Leaf3)
    {
        Count = 9,
        Size = 0.3f,
        Speed = 0.9f,
        Gravity = 0.12f,
        Seconds = 2.2f,
        SpreadDegrees = 100,
        SpinDegreesPerSecond = 160,
        Sizes = [(0, 1), (1, 1)],
    });

    // Lets the leaves fall at the finger. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _shedding = Fitting.AtEachVisit<CorvelleThreeTreeParticle>(TREE, (_, _) => { });

    public static void AddSheddingTree(this Stage room, float x, float y)
    {
        Piece tree = room.AddFurniture(TREE, x, y, shadowRadius: 46).IgnoredByLamps().FindableAs(TREE);
        Piece look = tree.AddGroup("Look").Layers(Tree).SnowCovers(TreeSnow1, TreeSnow2, TreeSnow3);
        tree.AddShelf(left: -70, right: 70, y: -478).MadeOf(Grounds.Grass); // on top of the crown
        _leaves.AddTo(tree.AddGroup("Leaves").IgnoredByFingers()).autoCreate = true;
        tree.TouchArea(0, -340, width: 320, height: 270).Pressed().Swings(look, degrees: 2).Sounds(Sounds.Tap.Rustle);
    }
}
