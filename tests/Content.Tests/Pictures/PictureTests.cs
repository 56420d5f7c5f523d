using System.Collections.Concurrent;

namespace Content.Tests;

public class PictureTests : GameTest
{
    private const int SIDE = 48; // pixels: enough to see that something is there, and where
    private const int WIDEST = 2000; // pixels, as of the loading screen: what is clipped away still takes memory

    [Fact]
    public void Every_picture_has_sound_measures_and_draws_something()
    {
        foreach (Picture picture in Pictures.All) _ = picture.Value; // a faulty header is logged, by name
        AssertOfEach([.. Pictures.All.Except([Pictures.Clothes.Nothing])],
            picture => PaintedPart(picture) is null ? "draws nothing"
                : picture.Value.Texture.Width > WIDEST ? "is wider than any window: tighten its viewBox" : null);
    }

    [Fact]
    public void Every_icon_fills_the_frame_that_its_table_gives() => AssertOfEach(Icons.All, icon =>
        PaintedPart(icon) is { Width: > SIDE * 0.75f, Height: > SIDE * 0.75f } ? null : "does not fill its frame");

    [Fact]
    public void A_name_in_code_is_the_stored_asset_of_that_path()
    {
        StartGame(new GameSetup { Assets = GameContent.Setup.Assets });

        Assert.Same(Pictures.Kitchen.FridgeCrisper.Value, Resources.Load<Sprite>("Pictures/kitchen/fridge-crisper"));
        Assert.Same(Icons.TeddyBear.Value, Resources.Load<Sprite>("Icons/teddy-bear"));
        Assert.Null(Pictures.Find("kitchen/piano"));
    }

    /// <param name="findFault">Gives what is wrong with a picture, or null.</param>
    private static void AssertOfEach(IReadOnlyList<Picture> pictures, Func<Picture, string?> findFault)
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(pictures, picture =>
        {
            try
            {
                if (findFault(picture) is { } fault) faults.Add($"{picture.Path}: {fault}");
            }
            catch (Exception failure)
            {
                faults.Add($"{picture.Path}: {failure.Message}");
            }
        });
        Assert.NotEmpty(pictures);
        FaultList.AssertNone(faults.Order());
    }

    private static Rect? PaintedPart(Picture picture)
    {
        var pixels = new byte[SIDE * SIDE * 4];
        picture.Pixels.Paint(pixels, SIDE, SIDE);
        List<Vector2> painted = Enumerable.Range(0, SIDE * SIDE)
            .Where(index => pixels[index * 4 + 3] > 0)
            .Select(index => new Vector2(index % SIDE, index / SIDE))
            .ToList();
        if (painted.Count == 0) return null;
        return Rect.FromCorners(painted.Aggregate(Vector2.Min), painted.Aggregate(Vector2.Max) + Vector2.One);
    }
}
