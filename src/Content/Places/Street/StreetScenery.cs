using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The trees and hedges between the houses of the street, and the bunting over it.</summary>
internal static class StreetScenery
{
    public static void AddTrees(this Backdrop scenery)
    {
        scenery.AddTree(TreeBirch, 430, Sounds.Animal.Bird);
        scenery.AddTree(TreeBlossom, 1490, Sounds.Animal.Chick);
        scenery.AddFarTree(TreeApple, 2010);
        scenery.AddTree(TreeBirch, 3290, Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 4130, Sounds.Animal.Bird);
        scenery.AddAppleTree(4400, Sounds.Animal.Hen);
        scenery.AddTree(TreeBirch, 5240, Sounds.Animal.Chick);
        scenery.AddAppleTree(5742, Sounds.Animal.Bee);
        scenery.AddTree(TreeBlossom, 6602, Sounds.Animal.Bird);
        scenery.AddTree(TreeBirch, 7256, Sounds.Animal.Owl);
        scenery.AddTree(TreeApple, 8316, Sounds.Animal.Hen);
        scenery.AddHedge(4130);
        scenery.AddHedge(4400);
    }

    /// <summary>Adds trees beyond both ends of the street. They show only when a vehicle takes the view there.</summary>
    public static void AddTreesPastTheEnds(this Backdrop scenery)
    {
        const float FIRST_DISTANCE = 230;
        const float SPACING = 330;

        Picture[] trees = [TreeBlossom, TreeBirch, TreeApple, TreeBirch]; // at either end
        foreach ((int index, Picture tree) in trees.Index())
        {
            float distance = FIRST_DISTANCE + SPACING * index;
            scenery.AddFarTree(tree, -distance);
            scenery.AddFarTree(tree, scenery.Location.Width + distance);
        }
    }

    /// <summary>Adds pennants on a cord that is tied to both ends and sags between them.</summary>
    public static void AddBunting(this Backdrop scenery, float from, float to, float y)
    {
        const int PENNANTS = 9;
        const float SAG = 56;

        // The points of the cord: its two ends, and between them one for each pennant.
        var knots = new Vector2[PENNANTS + 2];
        for (int i = 0; i < knots.Length; i++)
        {
            float share = i / (PENNANTS + 1f); // of the way from end to end
            knots[i] = new Vector2((to - from) * share, Board.SagAt(share - 0.5f, reach: 0.5f, SAG));
        }

        Piece bunting = scenery.AddGroup("Bunting", from, y);
        AddCord(bunting, knots);
        AddPennants(bunting, knots[1..^1]);
    }

    private static void AddCord(Piece bunting, Vector2[] knots)
    {
        LineRenderer cord = bunting.AddGroup("Cord").Add<LineRenderer>();
        cord.UsesWorldSpace = false;
        cord.WidthMultiplier = 0.04f; // units (100 pixels)
        cord.StartColor = Palette.Cream;
        cord.EndColor = Palette.Cream;
        cord.SetPoints([.. knots.Select(knot => Board.Offset(knot.X, knot.Y).WithZ(0))]);
        bunting.Add<FlatLightLine>(); // makes the cord darker at night, and brighter near a lamp
    }

    private static void AddPennants(Piece bunting, Vector2[] knots)
    {
        Color[] colors = [Palette.Coral, Color.Hex(0xffc94d), Color.Hex(0x5fb7e0), Color.Hex(0xb493e6)];
        var pennants = new Piece[knots.Length];
        for (int i = 0; i < pennants.Length; i++)
            pennants[i] = bunting.Put(Pennant, knots[i].X, knots[i].Y).Tinted(colors[i % colors.Length]);

        Moment touched = bunting.Pressed().Sounds(Sounds.Animal.Wings);
        foreach (Piece pennant in pennants) touched.Swings(pennant, degrees: 30);
    }
}
