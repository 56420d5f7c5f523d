using System.Globalization;

namespace Engine;

/// <summary>
/// The part of its box that an icon really covers, to which its picture is cropped. Every icon is drawn in a box of 32 by 32 steps, with y
/// running down from the upper edge.
/// </summary>
public readonly record struct IconFrame(float Left, float Top, float Right, float Bottom)
{
    private const float PIXELS_PER_STEP = 4; // so an icon that fills its box is 128 pixels large; most are shown smaller
    private const float MARGIN = 2; // clear pixels around the icon, for soft edges

    /// <summary>The measures of the icon's picture. Its pivot is the middle of the lower edge, on which the icon stands.</summary>
    internal PictureHeader Header
    {
        get
        {
            Vector2 size = new Vector2(Right - Left, Bottom - Top) * PIXELS_PER_STEP;
            var drawn = new Rect(new Vector2(-size.X / 2, 0), size);
            // The texture consists of whole pixels.
            var area = new Rect(
                drawn.X - MARGIN, -MARGIN, MathF.Ceiling(size.X) + 2 * MARGIN, MathF.Ceiling(size.Y) + 2 * MARGIN);
            return new PictureHeader(area, drawn);
        }
    }

    /// <summary>
    /// Reads the frames of all icons by their names. Each line contains a name, left, top, right and bottom, separated by tabs. A line
    /// that begins with "#" is a comment.
    /// </summary>
    public static Dictionary<string, IconFrame> ReadTable(Stream table)
    {
        var frames = new Dictionary<string, IconFrame>();
        using var lines = new StreamReader(table);
        while (lines.ReadLine() is { } line)
        {
            if (!line.StartsWith('#') && line.Split('\t') is [var name, var left, var top, var right, var bottom])
                frames[name] = new IconFrame(Number(left), Number(top), Number(right), Number(bottom));
        }
        return frames;

        static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    }

    /// <summary>Returns an SVG picture of an icon, with a placeholder into which <see cref="IconBodies"/> inserts the drawing.</summary>
    internal string ToSvg(string icon)
    {
        // SVG counts y downwards, so the view box begins at the negative y of the area's upper edge. The drawing is moved so that its
        // pivot, the middle of its lower edge, lies at the origin.
        Rect area = Header.Area;
        return string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"
                 width="{area.Width}" height="{area.Height}" viewBox="{area.X} {-area.Max.Y} {area.Width} {area.Height}">
              <g transform="scale({PIXELS_PER_STEP}) translate({-(Left + Right) / 2} {-Bottom})" data-icon="{icon}"/>
            </svg>
            """);
    }
}
