using Content.Cooking;
using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The trees behind the fence, and their apples.</summary>
internal static class GardenTrees
{
    public const float APPLE_TREE_X = 2260;

    public static void AddGardenTrees(this Backdrop scenery)
    {
        scenery.AddTree(TreeApple, APPLE_TREE_X, Sounds.Animal.Hen);
        scenery.AddTree(TreeBirch, 2990, Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 3880, Sounds.Animal.Bird);
    }

    /// <summary>Adds ripe apples to pick and to hang up again. Each covers an apple that is painted on the tree.</summary>
    public static void AddApples(this Stage room, float x)
    {
        const float STALK_Y = -21; // from the middle of an apple

        Piece twigs = room.AddGroup("Apple tree", x, Board.FLOOR_Y).DrawnAsIfAtY(594); // in front of the shed, which would take the touches
        (float X, float Y)[] paintedApples = [(-24, -382), (52, -350), (96, -304), (20, -300), (-86, -316), (-40, -268)];
        foreach ((float appleX, float appleY) in paintedApples) twigs.AddHook(appleX, appleY + STALK_Y).AddToy(Foods.RedApple)
            .HangsOnHooks();
    }
}
