using Framework.Actions;
using static Content.Pictures.Street;

namespace Content;

/// <summary>What is between the houses and before them: trees, bunting, and those who live there.</summary>
internal static class StreetScenery
{
    public static void AddTrees(this Backdrop scenery)
    {
        scenery.AddTree(TreeBirch, 430, Sounds.Animal.Bird);
        scenery.AddTree(TreeBlossom, 1490, Sounds.Animal.Chick);
        scenery.AddTree(TreeApple, 2010, Sounds.Animal.Bee);
        scenery.AddTree(TreeBirch, 3290, Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 4130, Sounds.Animal.Bird);
        scenery.AddTree(TreeApple, 4400, Sounds.Animal.Hen);
        foreach (float x in (float[])[4130, 4400]) scenery.Front(x, Hedge).SnowCap(-92, 92, -112).Answers(Sounds.Tap.Rustle);
    }

    /// <summary>At night they chirp now and then, louder the nearer the child is.</summary>
    public static void AddCrickets(this Backdrop scenery, float x)
    {
        Piece hiding = scenery.Thing("Crickets", x, Street.FRONTS);
        var chirping = hiding.Add<ActionRandomIntervalAudioPlay>();
        (chirping.audioClip, chirping.target, chirping.module.playSoundInterval) =
            (Sounds.Animal.Cricket, hiding.Transform, 2.5f);
        hiding.AtNight().Runs(chirping);
    }

    /// <summary>A mouse lives under it.</summary>
    public static void AddManhole(this Backdrop scenery, float x, float y)
    {
        Piece manhole = scenery.Thing("Manhole", x, y), hole = manhole.Put(Manhole).Tinted(Palette.Plum);
        Piece mouse = manhole.Put(Icons.MouseFace, 0, 4).High(52), lid = manhole.Put(Manhole);
        manhole.TouchArea(0, -6, 100, 56).Pressed().Sounds(Sounds.Tap.Metal).Sounds(Sounds.Animal.Mouse)
            .Hops(lid, height: 110, seconds: 1).Flashes(mouse, seconds: 0.85f).Wobbles(hole);
    }

    public static void AddBunting(this Backdrop scenery, float from, float to, float y)
    {
        const int PENNANTS = 9;
        const float SAG = 56;

        Color[] colors = [Palette.Coral, Color.Hex(0xffc94d), Color.Hex(0x5fb7e0), Color.Hex(0xb493e6)];
        Vector2[] knots = [.. Enumerable.Range(0, PENNANTS + 2).Select(i => i / (PENNANTS + 1f))
            .Select(along => new Vector2((to - from) * along, 4 * SAG * along * (1 - along)))];

        Piece bunting = scenery.Thing("Bunting", from, y);
        var cord = bunting.Thing("Cord").Add<LineRenderer>();
        (cord.UsesWorldSpace, cord.WidthMultiplier, cord.StartColor, cord.EndColor) =
            (false, 0.04f, Palette.Cream, Palette.Cream);
        cord.SetPoints([.. knots.Select(knot => Board.Offset(knot.X, knot.Y).WithZ(0))]);
        bunting.Add<FlatLightLine>();

        Piece[] pennants =
            [.. knots[1..^1].Select((knot, i) => bunting.Put(Pennant, knot.X, knot.Y).Tinted(colors[i % colors.Length]))];
        Moment touched = bunting.Pressed().Sounds(Sounds.Animal.Wings);
        foreach (Piece pennant in pennants) touched.Swings(pennant, degrees: 30);
    }

    /// <summary>A tree that rustles at a touch, which wakes whoever lives in it.</summary>
    public static void AddTree(this Backdrop scenery, Picture picture, float x, SoundAsset dweller, float? y = null)
    {
        float top = -Board.Pixels(picture.DrawnArea.Max.Y);
        Piece tree = scenery.Thing("Tree", x, y ?? scenery.Location.GroundLine).Layers(picture).BeyondLamps()
            .SnowCap(-36, 36, top + 14);
        tree.TouchArea(0, top + 140, Board.Pixels(picture.DrawnArea.Width) * 0.85f, 270)
            .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Sounds(dweller).Puffs(Puff.Leaves, 0, top + 60);
    }
}
