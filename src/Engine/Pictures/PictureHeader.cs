using System.Globalization;
using System.Xml;

namespace Engine;

/// <summary>The measures of a picture, which are known without painting it. They are in pixels from its pivot, with y running up.</summary>
/// <param name="Area">What the picture's texture covers.</param>
/// <param name="Drawn">What the drawing covers: the area without any clear margin.</param>
/// <param name="Border">The borders that don't stretch when the picture is sliced: left, bottom, right, top.</param>
/// <param name="PositionOnBody">If this is a part of another drawing: where the pivot lies, from the pivot of that body.</param>
public readonly record struct PictureHeader(Rect Area, Rect Drawn, Vector4 Border = default, Vector2 PositionOnBody = default)
{
    /// <summary>
    /// Reads the measures of an SVG file from attributes of its outermost element: <c>viewBox</c> for the area, <c>data-slice</c> for the
    /// borders, and <c>data-at</c> for the position on a body. Nothing after that element is read.
    /// </summary>
    /// <exception cref="FormatException">An attribute is malformed, or there is no <c>viewBox</c>.</exception>
    /// <exception cref="XmlException">The file is no XML.</exception>
    public static PictureHeader Read(Stream svg)
    {
        using var xml = XmlReader.Create(svg, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        xml.MoveToContent();

        var box = ReadNumbers(xml, "viewBox", count: 4) ?? throw new FormatException("It has no viewBox.");
        var (left, top, width, height) = (box[0], box[1], box[2], box[3]);
        if (width <= 0 || height <= 0) throw new FormatException("Its viewBox is empty.");
        var slice = ReadNumbers(xml, "data-slice", count: 4) ?? [0, 0, 0, 0]; // left, top, right, bottom
        var at = ReadNumbers(xml, "data-at", count: 2) ?? [0, 0];

        // In the file, y runs down.
        var area = new Rect(left, -(top + height), width, height);
        var border = new Vector4(slice[0], slice[3], slice[2], slice[1]);
        return new PictureHeader(area, Drawn: area, border, PositionOnBody: new Vector2(at[0], -at[1]));
    }

    /// <summary>Reads an attribute that contains numbers, separated by spaces or commas; null if there is no such attribute.</summary>
    private static float[]? ReadNumbers(XmlReader xml, string attribute, int count)
    {
        if (xml.GetAttribute(attribute) is not { } text) return null;
        var numbers = Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Parse);
        return numbers.Length == count && numbers.All(float.IsFinite)
            ? numbers
            : throw new FormatException($"Its {attribute} needs {count} numbers, and is '{text}'.");

        static float Parse(string word) =>
            float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN;
    }
}
