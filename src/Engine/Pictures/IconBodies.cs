using System.Text.Json;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The drawings of an icon set in Iconify's JSON form. Only where each lies in the file is kept.</summary>
public sealed partial class IconBodies(Func<Stream> open)
{
    private readonly Lazy<Dictionary<string, Range>> _places = new(() => FindIcons(open));

    /// <summary>Puts each icon's drawing into the <c>&lt;g data-icon="name"/&gt;</c> that stands for it.</summary>
    /// <exception cref="FormatException">The set has no icon of that name.</exception>
    public string InsertIcons(string svg) => Placeholder().Replace(svg, placeholder =>
    {
        var name = placeholder.Groups["name"].Value;
        if (!_places.Value.TryGetValue(name, out Range place)) throw new FormatException($"There is no icon '{name}'.");
        // Two icons in one picture must not share an id.
        var drawing = IdStart().Replace(ReadBody(place), $"$0icon{placeholder.Index}");
        return $"<g{placeholder.Groups["attributes"].Value}>{drawing}</g>";
    });

    private static Dictionary<string, Range> FindIcons(Func<Stream> open)
    {
        using Stream stream = open();
        var json = new Utf8JsonReader(AllOf(stream));
        while (json.Read() && !(json.TokenType == JsonTokenType.PropertyName && json.ValueTextEquals("icons")))
        {
            if (json.TokenType == JsonTokenType.PropertyName) json.Skip();
        }

        Dictionary<string, Range> places = [];
        json.Read();
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            string name = json.GetString()!;
            json.Read();
            var start = (int)json.TokenStartIndex;
            json.Skip();
            places[name] = start..(int)json.BytesConsumed;
        }
        return places;
    }

    private string ReadBody(Range place)
    {
        using Stream stream = open();
        var json = new Utf8JsonReader(AllOf(stream)[place]);
        return JsonElement.ParseValue(ref json).GetProperty("body").GetString()!;
    }

    // An embedded file is mapped with its assembly, and its megabytes are read in place.
    private static unsafe ReadOnlySpan<byte> AllOf(Stream stream)
    {
        if (stream is UnmanagedMemoryStream mapped) return new(mapped.PositionPointer, (int)mapped.Length);
        var copy = new MemoryStream();
        stream.CopyTo(copy);
        return copy.ToArray();
    }

    [GeneratedRegex("""<g(?<attributes>\s[^<>]*?data-icon="(?<name>[^"]*)"[^<>]*?)(/>|>\s*</g>)""")]
    private static partial Regex Placeholder();

    [GeneratedRegex("""\bid="|url\(#|href="\#""")]
    private static partial Regex IdStart();
}
