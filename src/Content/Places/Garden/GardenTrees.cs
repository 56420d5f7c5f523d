using Content.Cooking;
using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The trees behind the fence, and their apples.</summary>
internal static class GardenTrees
{
    private const float APPLE_TREE_X = 2260;

    public static void AddGardenTrees(this Backdrop scenery)
    {
        // In each tree lives a bird that is never seen. A touch on the tree wakes it, and it calls.
        scenery.AddTree(TreeApple, APPLE_TREE_X, dweller: Sounds.Animal.Hen);
        scenery.AddTree(TreeBirch, 2990, dweller: Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 3880, dweller: Sounds.Animal.Bird);
    }

    /// <summary>Adds ripe apples to pick and to hang up again. Each covers an apple that is painted on the tree.</summary>
    public static void AddApples(this Stage room)
    {
        const float STALK_Y = -21; // pixels from the middle of an apple; less than 0 is up
        const float BEFORE_SHED_Y = 594; // the shed stands at 590, and would take the touches of apples behind it

        Piece twigs = room.AddGroup("Apple tree", APPLE_TREE_X, Board.FLOOR_Y).DrawnAsIfAtY(BEFORE_SHED_Y);

        // The middle of each painted apple, from the foot of the tree.
        (float X, float Y)[] paintedApples = [(-24, -382), (52, -350), (96, -304), (20, -300), (-86, -316), (-40, -268)];
        foreach ((float x, float y) in paintedApples)
        {
            Holder hook = twigs.AddHook(x, y + STALK_Y);
            hook.AddToy(Foods.RedApple).HangsOnHooks();
        }
    }
}
