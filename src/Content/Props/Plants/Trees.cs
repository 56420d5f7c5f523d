using Content.Cooking;
using static Content.Pictures.Street;

namespace Content.Plants;

/// <summary>Trees and hedges, which stand on the ground line of any outdoor place. When it snows, they turn white.</summary>
public static class Trees
{
    private static readonly Asset<GameObject> _apple = Foods.RedApple.Template("Picked apple");

    /// <summary>Adds a tree that answers no touch, for places out of a finger's reach.</summary>
    public static void AddFarTree(this Backdrop scenery, Picture picture, float x)
    {
        Picture thickestSnow = FindSnow(picture)[^1];
        scenery.AddBareTree(picture, x).SnowCovers(thickestSnow);
    }

    /// <summary>Adds a tree that rustles at a touch, which wakes the animal that lives in it.</summary>
    /// <param name="dweller">The voice of that animal, which is never seen.</param>
    public static Piece AddTree(this Backdrop scenery, Picture picture, float x, SoundAsset dweller)
    {
        const float LEAVES_HEIGHT = 270; // pixels from the top of the tree
        const float LEAVES_WIDTH_SHARE = 0.85f; // of the tree's width

        float topY = -Board.Pixels(picture.DrawnArea.Max.Y);
        float leavesWidth = Board.Pixels(picture.DrawnArea.Width) * LEAVES_WIDTH_SHARE;
        Piece tree = scenery.AddBareTree(picture, x).SnowCovers(FindSnow(picture));
        tree.TouchArea(0, topY + 140, leavesWidth, LEAVES_HEIGHT)
            .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Sounds(dweller).Puffs(Puff.Leaves, 0, topY + 60);
        return tree;
    }

    /// <summary>Adds an apple tree. It rustles as other trees do, and a finger among its apples picks one.</summary>
    /// <param name="dweller">The voice of an animal that lives in the tree.</param>
    public static void AddAppleTree(this Backdrop scenery, float x, SoundAsset dweller)
    {
        Piece tree = scenery.AddTree(TreeApple, x, dweller);
        Piece apples = tree.AddGroup("Apples", 5, -325).TouchArea(0, 0, width: 210, height: 140);
        apples.Dispenses(_apple).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves);
    }

    /// <summary>Adds a hedge that rustles at a touch.</summary>
    public static void AddHedge(this Backdrop scenery, float x)
    {
        Piece hedge = scenery.AddGroup("Hedge", x, scenery.Location.GroundLineY).Layers(Hedge).IgnoredByLamps();
        hedge.WobblesWhenPressed(Sounds.Tap.Rustle).SnowCovers(HedgeSnow1, HedgeSnow2, HedgeSnow3);
    }

    private static Piece AddBareTree(this Backdrop scenery, Picture picture, float x) =>
        scenery.AddGroup("Tree", x, scenery.Location.GroundLineY).Layers(picture).IgnoredByLamps();

    /// <summary>Finds the pictures of the snow on a tree, from a little to a lot.</summary>
    private static Picture[] FindSnow(Picture tree)
    {
        if (tree == TreeApple) return [TreeAppleSnow1, TreeAppleSnow2, TreeAppleSnow3];
        if (tree == TreeBirch) return [TreeBirchSnow1, TreeBirchSnow2, TreeBirchSnow3];
        if (tree == TreeBlossom) return [TreeBlossomSnow1, TreeBlossomSnow2, TreeBlossomSnow3];
        throw new ArgumentException($"There are no pictures of snow for '{tree.Value.Name}'. Add them in {nameof(Trees)}.", nameof(tree));
    }
}
