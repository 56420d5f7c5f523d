using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>What is between the houses and before them: trees, hedges and bunting.</summary>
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
        foreach (float x in new float[] { 4130, 4400 }) scenery.AddHedge(x);
    }

    /// <summary>What is seen only by whoever is taken past the ends.</summary>
    public static void AddTreesPastTheEnds(this Backdrop scenery)
    {
        Picture[] trees = [TreeBlossom, TreeBirch, TreeApple, TreeBirch];
        foreach ((int index, Picture tree) in trees.Index())
        {
            float beyond = 230 + 330 * index;
            scenery.AddFarTree(tree, -beyond);
            scenery.AddFarTree(tree, scenery.Location.Width + beyond);
        }
    }

    public static void AddBunting(this Backdrop scenery, float from, float to, float y)
    {
        const int PENNANTS = 9;
        const float SAG = 56;

        Color[] colors = [Palette.Coral, Color.Hex(0xffc94d), Color.Hex(0x5fb7e0), Color.Hex(0xb493e6)];
        Vector2[] knots = [.. Enumerable.Range(0, PENNANTS + 2).Select(i => i / (PENNANTS + 1f))
            .Select(along => new Vector2((to - from) * along, Board.Droop(along - 0.5f, 0.5f, SAG)))];

        Piece bunting = scenery.Thing("Bunting", from, y);
        LineRenderer cord = bunting.Thing("Cord").Add<LineRenderer>();
        cord.UsesWorldSpace = false;
        cord.WidthMultiplier = 0.04f;
        cord.StartColor = Palette.Cream;
        cord.EndColor = Palette.Cream;
        cord.SetPoints([.. knots.Select(knot => Board.Offset(knot.X, knot.Y).WithZ(0))]);
        bunting.Add<FlatLightLine>();

        Piece[] pennants =
            [.. knots[1..^1].Select((knot, i) => bunting.Put(Pennant, knot.X, knot.Y).Tinted(colors[i % colors.Length]))];
        Moment touched = bunting.Pressed().Sounds(Sounds.Animal.Wings);
        foreach (Piece pennant in pennants) touched.Swings(pennant, degrees: 30);
    }
}
