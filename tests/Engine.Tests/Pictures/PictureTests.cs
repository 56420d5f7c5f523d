using System.Text;

namespace Engine.Tests;

/// <summary>Tests how SVG files and icons become sprites.</summary>
public class PictureTests : GameTest
{
    // Both icons use the same id for a different shape. Red is a rectangle from (8, 4) to (24, 24), and blue a small square.
    private const string ICONS = """
        { "icons": {
            "red": { "body": "<defs><path id=\"a\" d=\"M8 4h16v20h-16z\"/></defs><use href=\"#a\" fill=\"red\"/>" },
            "blue": { "body": "<defs><path id=\"a\" d=\"M0 0h4v4h-4z\"/></defs><use href=\"#a\" fill=\"blue\"/>" } } }
        """;

    private static readonly IconBodies Bodies = new(() => StreamOf(ICONS));

    [Fact]
    public void The_origin_is_the_pivot_and_y_runs_up()
    {
        // The picture is 40 wide and 50 high, and only its upper 10 pixels are red. In the file, y runs down. data-slice has the widths of
        // the left, upper, right and lower border, and data-at the position on a body, in pixels. 100 pixels are a unit.
        Picture picture = Picture(Svg("viewBox='-10 -30 40 50' data-slice='1 2 3 4' data-at='5 -120'",
            "<rect x='-10' y='-30' width='40' height='10' fill='red'/>"));
        Sprite sprite = picture;

        Assert.Equal("things/box", Resources.PathOf(sprite));
        Assert.Equal("box", sprite.Name);
        Assert.Equal(new Rect(0, 0, 40, 50), sprite.Rect);
        AssertNear(new Vector2(10, 20), sprite.Pivot);
        Assert.Equal(new Vector4(1, 4, 3, 2), sprite.Border); // left, lower, right and upper
        AssertNear(new Vector2(0.05f, 1.2f), picture.PositionOnBody);
        Assert.Equal(Color.Red, sprite.Texture.GetPixel(0, 45)); // y runs up, so this is near the upper edge
        Assert.Equal(0, sprite.Texture.GetPixel(0, 35).A);
    }

    [Fact]
    public void Two_icons_in_one_picture_keep_their_own_ids()
    {
        Sprite sprite = Picture(Svg("viewBox='0 0 32 32'", """<g data-icon="red"/><g data-icon="blue"></g>"""));
        Assert.Equal(Color.Red, sprite.Texture.GetPixel(16, 16));
        Assert.Equal(Color.Blue, sprite.Texture.GetPixel(1, 30));
    }

    [Fact]
    public void An_icon_stands_on_what_it_draws()
    {
        // The table says where the drawing in each icon begins and ends: name, left, top, right, bottom.
        var frames = IconFrame.ReadTable(StreamOf("# comment\nred\t8\t4\t24\t24\n"));
        Picture icon = PictureSet.FromIcons("icons", frames, Bodies)["red"];
        Sprite sprite = icon;

        // The drawing is 16 wide and 20 high, and each pixel of an icon is 0.04 units.
        Assert.Equal(new Rect(-0.32f, 0, 0.64f, 0.8f), icon.DrawnArea);

        // The pivot is in the middle of the drawing's lower edge: above it is red, and below it nothing.
        var x = (int)MathF.Round(sprite.Pivot.X);
        var y = (int)MathF.Round(sprite.Pivot.Y);
        Assert.Equal(Color.Red, sprite.Texture.GetPixel(x, y));
        Assert.Equal(0, sprite.Texture.GetPixel(x, y - 1).A);
    }

    [Theory]
    [InlineData(null, "There is no file things/box.svg")]
    [InlineData("a box", "things/box")]
    [InlineData("<svg/>", "no viewBox")]
    [InlineData("<svg viewBox='0 0 ten 10'/>", "needs 4 numbers")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'><g>", "things/box")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'><g data-icon=\"pink\"/></svg>", "no icon 'pink'")]
    public void A_missing_or_malformed_picture_is_logged_once_and_stays_empty(string? file, string complaint)
    {
        Sprite sprite = Picture(file);

        Assert.Equal(0, sprite.Texture.GetPixel(0, 0).A);
        Assert.Equal(1, ExpectError(complaint));
    }

    /// <summary>Makes the picture "things/box".</summary>
    /// <param name="file">What is in its file, or null if there is none.</param>
    private static Picture Picture(string? file) =>
        PictureSet.FromFiles("things", ["box"], _ => file is null ? null : StreamOf(file), Bodies)["box"];

    private static string Svg(string attributes, string body) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' {attributes}>{body}</svg>";

    private static MemoryStream StreamOf(string text) => new(Encoding.UTF8.GetBytes(text));
}
