using Content;
using static Desktop.Tests.Stage;

namespace Desktop.Tests;

/// <summary>Tests how sprites are drawn: turned, scaled, sliced, tiled and masked.</summary>
public class SpriteWindowTests
{
    [GalleryScene]
    private static void Sprites()
    {
        AddCamera(Color.White);

        // First row: a flag, a mirrored one, half transparent black, a white disc on the white ground, and narrow stripes that are much
        // reduced
        Put(Flag(), 70, 70);
        Put(Flag(), 190, 70).FlipX = true;
        Put(Square(), 310, 70, Color.Black.WithAlpha(0.5f));
        Put(Disc(), 450, 70, scale: 1.3f).Transform.Angle = 30;
        Put(Paint((x, _) => x % 2 == 0 ? Color.Black : Color.White), 600, 70, scale: 0.23f).Transform.Angle = 10;

        // Second row: a green square with a red frame of 20 pixels, stretched without its frame, and two and a half flags side by side.
        // Below them, twenty tiles of blue.
        Sprite frame = Paint((x, y) => x is >= 20 and < 80 && y is >= 20 and < 80 ? Color.Green : Color.Red, border: 20);
        Resize(Put(frame, 170, 220), SpriteDrawMode.Sliced, 3, 1.4f);
        Resize(Put(Flag(), 475, 220), SpriteDrawMode.Tiled, 2.5f, 1);
        Resize(Put(Square(), 400.3f, 340, Color.Blue, scale: 0.37f), SpriteDrawMode.Tiled, 20, 2);

        // Last row: pictures of the game
        Resize(Put(Pictures.Ui.Panel, 170, 490), SpriteDrawMode.Sliced, 3, 1.8f);
        Put(Pictures.Ui.StickerCat, 420, 490).Transform.Angle = 20;
        Put(Pictures.Ui.StickerCat, 520, 490, scale: 0.3f);
        Put(Pictures.Ui.StickerCat, 670, 490, scale: 2);
    }

    [WindowFact]
    public void Sprites_are_upright_sliced_and_tiled_without_fringes_seams_or_shimmer()
    {
        using var window = TestWindow.OpenScene(Sprites);
        window.WaitUntil(screen =>
        {
            screen.AssertShowsFlag(70, 70);
            screen.AssertShows(175, 55, GREEN); // upper left in the mirrored flag
            screen.AssertShows(310, 70, "#808080");
            Assert.Equal(140 * 140, screen.Count(WHITE, new IntRect(380, 0, 140, 140), tolerance: 2)); // no dark fringe round the disc
            Assert.Equal(14 * 14, screen.Count("#808080", new IntRect(593, 63, 14, 14))); // the stripes are an even grey

            // The frame begins at 20 pixels.
            screen.AssertShows(37, 220, RED);
            screen.AssertShows(45, 220, GREEN);

            // The flags end at 600 pixels.
            screen.AssertShowsFlag(400, 220);
            screen.AssertShowsFlag(500, 220);
            screen.AssertShows(603, 205, WHITE);

            Assert.Equal(730 * 70, screen.Count(BLUE, new IntRect(35, 305, 730, 70), tolerance: 0)); // no seam between the blue tiles
            Assert.False(screen.Shows(670, 490, WHITE)); // the largest cat
        });
    }

    /// <summary>
    /// Two squares with a round mask near their upper edge. The red one is drawn only within the mask, and the blue one only outside.
    /// </summary>
    [GalleryScene]
    private static void Masks()
    {
        AddCamera(Color.White).Viewport = new Rect(0.125f, 0, 0.875f, 1); // moves everything 50 pixels to the right
        AddMasked(x: 200, MaskInteraction.Inside, Color.Red);
        AddMasked(x: 550, MaskInteraction.Outside, Color.Blue);
    }

    [WindowFact]
    public void Each_mask_cuts_the_sprites_of_its_own_group()
    {
        using var window = TestWindow.OpenScene(Masks);
        window.WaitUntil(screen =>
        {
            // In the middle of the mask, beside it, and below it
            screen.AssertShows(250, 200, RED);
            screen.AssertShows(330, 120, WHITE);
            screen.AssertShows(250, 400, WHITE);

            screen.AssertShows(600, 200, WHITE);
            screen.AssertShows(680, 120, BLUE);
            screen.AssertShows(600, 400, BLUE);
        });
    }

    /// <summary>Slices or tiles a sprite to fill a size in units.</summary>
    private static void Resize(SpriteRenderer renderer, SpriteDrawMode mode, float width, float height)
    {
        renderer.DrawMode = mode;
        renderer.Size = new Vector2(width, height);
    }

    private static void AddMasked(float x, MaskInteraction interaction, Color color)
    {
        SpriteRenderer masked = Put(Square(), x, 260, color, scale: 3.2f);
        masked.MaskInteraction = interaction;
        masked.GameObject.AddComponent<SortingGroup>();
        SpriteMask mask = new GameObject("Mask", masked.Transform).AddComponent<SpriteMask>();
        mask.Sprite = Disc();
        mask.Transform.Position = At(x, 200);
        mask.Transform.LocalScale = new Vector3(0.55f);
    }
}
