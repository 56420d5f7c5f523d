/*
 * Checks the shapes that an image takes for each of its types, and which of its pixels take a tap.
 * The drawing tests set up one image, call DrawFrame and measure the recorded quads, while the tap
 * test asks UserInterface for a point. Frame supplies a picture whose solid border and clear
 * middle make stretching, slicing and tiling tell apart.
 */
namespace Engine.Tests;

/// <summary>Tests how images are drawn and hit.</summary>
public class ImageTests : InterfaceTest
{
    /// <summary>
    /// Radial360 turns around the middle, so a quarter clockwise from the bottom fills the lower
    /// left quarter, and a quarter the other way from the top fills the upper left one. Radial180
    /// turns around the middle of the bottom edge, so half of it is the left half.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Radial360, FillOrigin.Bottom, true, 0.25f, 0, 0, 50, 50)]
    [InlineData(FillMethod.Radial360, FillOrigin.Bottom, true, 0.5f, 0, 0, 50, 100)]
    [InlineData(FillMethod.Radial360, FillOrigin.Top, false, 0.25f, 0, 50, 50, 50)]
    [InlineData(FillMethod.Radial180, FillOrigin.Bottom, true, 0.5f, 0, 0, 50, 100)]
    [InlineData(FillMethod.Radial90, FillOrigin.Bottom, false, 0.25f, 0, 0, 100, 41.42f)] // a quarter of 90°: the height is 100 × tan 22.5°
    [InlineData(FillMethod.Horizontal, FillOrigin.Right, true, 0.3f, 70, 0, 30, 100)]
    [InlineData(FillMethod.Vertical, FillOrigin.Bottom, true, 0.3f, 0, 0, 100, 30)]
    [InlineData(FillMethod.Radial360, FillOrigin.Bottom, true, 7, 0, 0, 100, 100)] // more than all is all
    public void A_filled_image_grows_from_its_origin(
        FillMethod method, FillOrigin origin, bool clockwise, float amount, float x, float y, float width, float height)
    {
        Image image = Add<Image>(0, 0, 100, 100);
        image.Type = ImageType.Filled;
        image.FillMethod = method;
        image.FillOrigin = origin;
        image.FillsClockwise = clockwise;
        image.FillAmount = amount;

        // The last four numbers of each row are the area that is drawn.
        List<RecordedQuad> quads = DrawFrame();
        // A fill may consist of several quads, so the box around all of them is compared.
        AssertNear(new Vector2(x, y), quads.Select(quad => quad.Area.Min).Aggregate(Vector2.Min), within: 0.01f);
        AssertNear(new Vector2(x + width, y + height), quads.Select(quad => quad.Area.Max).Aggregate(Vector2.Max), within: 0.01f);
    }

    [Fact]
    public void Borders_keep_their_size_and_a_simple_image_may_keep_its_shape()
    {
        Image image = Add<Image>(0, 0, 200, 100);
        image.Sprite = Frame();
        image.Type = ImageType.Sliced;
        // Slicing cuts the picture into 3 × 3 parts. The corners keep their 10 pixels, whatever
        // the size of the image.
        Assert.Equal(9, DrawFrame().Count);
        Assert.Equal(new Rect(0, 0, 10, 10), Card.Quads[0].Area);

        image.Type = ImageType.Tiled;
        Assert.Equal(20 * 10, DrawFrame().Count); // tiles of 10 × 10 pixels

        image.Type = ImageType.Simple;
        image.PreservesAspect = true;
        // The picture is square, so in 200 × 100 it can only be 100 wide, with 50 pixels free on
        // either side.
        Assert.Equal(new Rect(50, 0, 100, 100), Assert.Single(DrawFrame()).Area);

        image.SetNativeSize();
        Assert.Equal(new Vector2(30, 30), image.RectTransform.Size);
    }

    /// <summary>
    /// A simple image stretches the picture tenfold, so its border reaches to x = 100 and 150 is
    /// clear. A sliced one keeps the border at 10 pixels, so 5 is solid and 50 already clear. The
    /// height of 150 is always in the middle, which leaves the decision to x.
    /// </summary>
    [Theory]
    [InlineData(ImageType.Simple, 50, true)]
    [InlineData(ImageType.Simple, 150, false)]
    [InlineData(ImageType.Sliced, 5, true)]
    [InlineData(ImageType.Sliced, 50, false)]
    public void A_tap_passes_through_clear_pixels(ImageType type, float x, bool isHit)
    {
        Image image = Add<Image>(0, 0, 300, 300);
        image.Sprite = Frame();
        image.Type = type;
        image.AlphaHitThreshold = 0.5f; // the frame's middle is clear

        Assert.Equal(isHit, UserInterface.IsOver(new Vector2(x, 150)));
    }

    /// <summary>Makes a picture of 30 × 30 pixels, with a solid border of 10 pixels around a clear middle.</summary>
    private static Sprite Frame()
    {
        var texture = new Texture2D(30, 30);
        texture.SetColors([.. Enumerable.Repeat(Color.White, 900)]);
        // The new array holds default colours, whose alpha is 0. This makes the middle clear.
        texture.SetPixels(new IntRect(10, 10, 10, 10), new ByteColor[100]);
        texture.Apply();
        return Sprite.Create(texture, new Rect(0, 0, 30, 30), new Vector2(0.5f), 100, new Vector4(10));
    }
}
