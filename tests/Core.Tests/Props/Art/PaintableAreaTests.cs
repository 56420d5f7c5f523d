using Framework.Extensions;

namespace Core.Tests.Props;

/// <summary>
/// Tests a wall on which a child sprays pictures. The wall is 2 units wide, and its painting has 200 × 200 pixels.
/// </summary>
public class PaintableAreaTests : FrameworkTest
{
    private static readonly Vector2 _middle = new(4, 4);

    private static Texture2D Painting => Find<SpriteRenderer>().Sprite!.Texture;

    [Fact]
    public void A_picture_that_is_too_large_is_shrunk_and_a_finger_rubs_it_off()
    {
        PaintableArea area = Build(() =>
        {
            Zone wall = Things.AddZone(_middle.X, _middle.Y, size: 2);
            wall.GameObject.AddComponent<SpriteRenderer>();
            PaintableArea painting = wall.GameObject.AddComponent<PaintableArea>();
            painting.paintedTextures = [CreateRedPicture(400, 300)];
            painting.compareOnExit = true;
            painting.eraseClickable = Things.AddClickable(_middle.X, _middle.Y, size: 2, sortingOrder: 1);
            return painting;
        });
        var finishedPictures = new List<int>();
        area.OnPaintingFinished += finishedPictures.Add;
        int timesErased = 0;
        area.OnPaintingErased += () => timesErased++;

        area.PaintPaintingByIndex(0);
        Assert.Equal([0], finishedPictures);
        Assert.Equal((200, 200), (Painting.Width, Painting.Height));
        int shrunkPixels = 200 * 150; // of the 400 × 300 picture
        Assert.Equal(shrunkPixels, Painting.GetPixels().Count(pixel => pixel.A == 255));

        // A stroke across the middle erases a stripe, but nothing above it.
        FingerDown(_middle - new Vector2(0.9f, 0)).MoveTo(_middle + new Vector2(0.9f, 0), frames: 2).Up();
        Assert.All(Enumerable.Range(20, 160), x => Assert.Equal(0, Painting.GetPixel(x, 100).A));
        Assert.Equal((1f, 0), (Painting.GetPixel(100, 150).A, timesErased));

        // Once four more strokes have left only little of the picture, the rest vanishes by itself.
        foreach (float y in new float[] { -0.7f, -0.4f, 0.35f, 0.65f })
        {
            WaitSeconds(0.3f); // until the wall takes the next touch
            FingerDown(_middle + new Vector2(-0.99f, y)).MoveTo(_middle + new Vector2(0.99f, y), frames: 3).Up();
        }
        Assert.Equal((0, 1), (Painting.GetPixels().Count(pixel => pixel.A > 0), timesErased));
    }

    private static Texture2D CreateRedPicture(int width, int height)
    {
        var picture = new Texture2D(width, height);
        picture.SetPixels([.. Enumerable.Repeat(new ByteColor(255, 0, 0), width * height)]);
        return picture;
    }
}
