using System.Globalization;
using System.Xml;

namespace Engine;

/// <summary>What is known of a picture without drawing it, in pixels from its pivot, y running up.</summary>
/// <param name="Area">What its texture covers.</param>
/// <param name="Drawn">What things are measured by: the area without any empty margin.</param>
/// <param name="Border">Nine-slice borders: left, bottom, right, top.</param>
/// <param name="PositionOnBody">Where a part sits on its body.</param>
public readonly record struct PictureHeader(Rect Area, Rect Drawn, Vector4 Border = default, Vector2 PositionOnBody = default)
{
    /// <summary>Reads <c>viewBox</c>, <c>data-slice</c> and <c>data-at</c> of the outermost element, and no further.</summary>
    /// <exception cref="FormatException">One of them is malformed, or there is no view box.</exception>
    /// <exception cref="XmlException">The file is no XML.</exception>
    public static PictureHeader Read(Stream svg)
    {
        using var xml = XmlReader.Create(svg, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        xml.MoveToContent();

        var box = Numbers(xml, "viewBox", 4) ?? throw new FormatException("It has no viewBox.");
        if (box[2] <= 0 || box[3] <= 0) throw new FormatException("Its viewBox is empty.");
        var slice = Numbers(xml, "data-slice", 4) ?? [0, 0, 0, 0];
        var at = Numbers(xml, "data-at", 2) ?? [0, 0];

        // In the file y runs down, and borders go left, top, right, bottom.
        var area = new Rect(box[0], -(box[1] + box[3]), box[2], box[3]);
        return new PictureHeader(area, area, new Vector4(slice[0], slice[3], slice[2], slice[1]), new Vector2(at[0], -at[1]));
    }

    private static float[]? Numbers(XmlReader xml, string attribute, int count)
    {
        if (xml.GetAttribute(attribute) is not { } text) return null;
        var numbers = Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Number);
        return numbers.Length == count && numbers.All(float.IsFinite)
            ? numbers
            : throw new FormatException($"Its {attribute} needs {count} numbers, and is '{text}'.");

        static float Number(string word) =>
            float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN;
    }
}
