using System.Globalization;

namespace Engine;

/// <summary>The part of its 32 × 32 box that an icon really covers, y running down.</summary>
public readonly record struct IconFrame(float Left, float Top, float Right, float Bottom)
{
    // An icon that fills its box is then 1.28 units large: most are shown smaller than that.
    private const float PIXELS_PER_STEP = 4;
    private const float MARGIN = 2; // pixels, for soft edges

    internal PictureHeader Header
    {
        get
        {
            Vector2 size = new Vector2(Right - Left, Bottom - Top) * PIXELS_PER_STEP;
            var drawn = new Rect(new Vector2(-size.X / 2, 0), size);
            var area = new Rect(
                drawn.X - MARGIN, -MARGIN, MathF.Ceiling(size.X) + 2 * MARGIN, MathF.Ceiling(size.Y) + 2 * MARGIN);
            return new PictureHeader(area, drawn);
        }
    }

    /// <summary>Reads lines of name, left, top, right and bottom, parted by tabs; "#" begins a comment line.</summary>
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

    /// <summary>The SVG picture that shows the icon in this frame.</summary>
    internal string ToSvg(string icon)
    {
        Rect area = Header.Area;
        return string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"
                 width="{area.Width}" height="{area.Height}" viewBox="{area.X} {-area.Max.Y} {area.Width} {area.Height}">
              <g transform="scale({PIXELS_PER_STEP}) translate({-(Left + Right) / 2} {-Bottom})" data-icon="{icon}"/>
            </svg>
            """);
    }
}
