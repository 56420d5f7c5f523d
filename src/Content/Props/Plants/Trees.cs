using Content.Cooking;
using static Content.Pictures.Street;

namespace Content.Plants;

/// <summary>The trees of any outdoor scenery.</summary>
public static class Trees
{
    private static readonly Asset<GameObject> _apple = Foods.RedApple.Template("Picked apple");

    /// <summary>A tree that only stands there, for where no finger gets.</summary>
    public static void AddFarTree(this Backdrop scenery, Picture picture, float x) =>
        scenery.AddTree(picture, x).SnowCovers(SnowOn(picture)[^1]);

    /// <summary>A tree that rustles at a touch, which wakes whoever lives in it.</summary>
    public static Piece AddTree(this Backdrop scenery, Picture picture, float x, SoundAsset dweller)
    {
        float top = -Board.Pixels(picture.DrawnArea.Max.Y);
        Piece tree = scenery.AddTree(picture, x).SnowCovers(SnowOn(picture));
        tree.TouchArea(0, top + 140, Board.Pixels(picture.DrawnArea.Width) * 0.85f, 270)
            .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Sounds(dweller).Puffs(Puff.Leaves, 0, top + 60);
        return tree;
    }

    /// <summary>The same, and a finger among its apples picks one.</summary>
    public static void AddAppleTree(this Backdrop scenery, float x, SoundAsset dweller) =>
        scenery.AddTree(TreeApple, x, dweller).Thing("Apples", 5, -325).TouchArea(0, 0, 210, 140)
            .Dispenses(_apple).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves);

    /// <summary>A hedge that rustles at a touch.</summary>
    public static void AddHedge(this Backdrop scenery, float x) =>
        scenery.Thing("Hedge", x, scenery.Location.GroundLine).Layers(Hedge).BeyondLamps().Answers(Sounds.Tap.Rustle)
            .SnowCovers(HedgeSnow1, HedgeSnow2, HedgeSnow3);

    private static Piece AddTree(this Backdrop scenery, Picture picture, float x) =>
        scenery.Thing("Tree", x, scenery.Location.GroundLine).Layers(picture).BeyondLamps();

    private static Picture[] SnowOn(Picture tree) =>
        tree == TreeApple ? [TreeAppleSnow1, TreeAppleSnow2, TreeAppleSnow3]
        : tree == TreeBirch ? [TreeBirchSnow1, TreeBirchSnow2, TreeBirchSnow3]
        : [TreeBlossomSnow1, TreeBlossomSnow2, TreeBlossomSnow3];
}
