using System.Collections.Concurrent;

namespace Content.Tests;

public class PictureTests : GameTest
{
    private const int SAMPLE_SIDE = 48; // pixels: each picture is painted so small, which shows that something is there, and where
    private const int MAX_WIDTH = 2000; // pixels, as of the loading screen

    [Fact]
    public void Every_picture_has_sound_measures_and_draws_something()
    {
        foreach (Picture picture in Pictures.All) _ = picture.Value; // a faulty header is logged, by name
        AssertOfEach([.. Pictures.All.Except([Pictures.Clothes.Nothing])], FindFault);

        static string? FindFault(Picture picture)
        {
            if (FindPaintedPart(picture) is null) return "draws nothing";

            // What is clipped away still takes memory.
            return picture.Value.Texture.Width > MAX_WIDTH ? "is wider than any window: tighten its viewBox" : null;
        }
    }

    [Fact]
    public void Every_icon_fills_the_frame_that_its_table_gives() => AssertOfEach(Icons.All, icon =>
        FindPaintedPart(icon) is { Width: > SAMPLE_SIDE * 0.75f, Height: > SAMPLE_SIDE * 0.75f } ? null : "does not fill its frame");

    [Fact]
    public void A_name_in_code_is_the_stored_asset_of_that_path()
    {
        StartGame(new GameSetup { Assets = GameContent.Setup.Assets });

        Assert.Same(Pictures.Kitchen.FridgeCrisper.Value, Resources.Load<Sprite>("Pictures/kitchen/fridge-crisper"));
        Assert.Same(Icons.TeddyBear.Value, Resources.Load<Sprite>("Icons/teddy-bear"));
        Assert.Null(Pictures.Find("kitchen/piano"));
    }

    /// <summary>Asserts that no picture has a fault. This looks at several pictures at once.</summary>
    /// <param name="findFault">Returns what is wrong with a picture, or null.</param>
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

    /// <summary>Finds the part of a picture in which something is painted, in pixels of the small sample.</summary>
    /// <returns>Null if the picture is empty.</returns>
    private static Rect? FindPaintedPart(Picture picture)
    {
        const int PIXEL_BYTES = 4;
        const int ALPHA = 3; // the last byte of a pixel
        var pixels = new byte[SAMPLE_SIDE * SAMPLE_SIDE * PIXEL_BYTES];
        picture.Pixels.Paint(pixels, SAMPLE_SIDE, SAMPLE_SIDE);
        List<Vector2> painted = Enumerable.Range(0, SAMPLE_SIDE * SAMPLE_SIDE)
            .Where(index => pixels[index * PIXEL_BYTES + ALPHA] > 0)
            .Select(index => new Vector2(index % SAMPLE_SIDE, index / SAMPLE_SIDE))
            .ToList();
        if (painted.Count == 0) return null;
        return Rect.FromCorners(painted.Aggregate(Vector2.Min), painted.Aggregate(Vector2.Max) + Vector2.One);
    }
}
