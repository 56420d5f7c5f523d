using System.Text.Json;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// The drawings of an icon set, which is a JSON file in the format of Iconify. The file has many megabytes, so only the position of each
/// icon in it is kept in memory.
/// </summary>
/// <param name="open">Opens the file.</param>
public sealed partial class IconBodies(Func<Stream> open)
{
    // Which bytes of the file describe each icon.
    private readonly Lazy<Dictionary<string, Range>> _ranges = new(() => FindIcons(open));

    /// <summary>Replaces each <c>&lt;g data-icon="name"/&gt;</c> of an SVG picture by a group with the drawing of that icon.</summary>
    /// <exception cref="FormatException">The set has no icon of that name.</exception>
    public string InsertIcons(string svg) => Placeholder().Replace(svg, placeholder =>
    {
        string name = placeholder.Groups["name"].Value;
        if (!_ranges.Value.TryGetValue(name, out Range range)) throw new FormatException($"There is no icon '{name}'.");

        // Two icons in one picture may use the same ids. So all ids of an icon begin with its position in the picture, which no other
        // icon has.
        string idPrefix = $"icon{placeholder.Index}";
        string drawing = IdStart().Replace(ReadBody(range), $"$0{idPrefix}"); // $0 is what was found, such as 'id="'
        return $"<g{placeholder.Groups["attributes"].Value}>{drawing}</g>";
    });

    private static Dictionary<string, Range> FindIcons(Func<Stream> open)
    {
        using Stream stream = open();
        var json = new Utf8JsonReader(AllOf(stream));
        SkipToIcons(ref json);

        Dictionary<string, Range> ranges = [];
        json.Read(); // the start of the object that contains the icons by name
        while (json.Read() && json.TokenType == JsonTokenType.PropertyName)
        {
            string name = json.GetString()!;
            json.Read();
            int start = (int)json.TokenStartIndex;
            json.Skip();
            ranges[name] = start..(int)json.BytesConsumed;
        }
        return ranges;
    }

    /// <summary>Goes to the property "icons" of the outermost object, past all others.</summary>
    private static void SkipToIcons(ref Utf8JsonReader json)
    {
        while (json.Read())
        {
            if (json.TokenType != JsonTokenType.PropertyName) continue;
            if (json.ValueTextEquals("icons")) return;
            json.Skip();
        }
    }

    private string ReadBody(Range range)
    {
        using Stream stream = open();
        var json = new Utf8JsonReader(AllOf(stream)[range]);
        return JsonElement.ParseValue(ref json).GetProperty("body").GetString()!;
    }

    /// <summary>
    /// Returns the whole content of a stream that was just opened. The content of a resource is not copied, because it lies in memory
    /// already. So it can only be used until the stream is closed.
    /// </summary>
    private static unsafe ReadOnlySpan<byte> AllOf(Stream stream)
    {
        if (stream is UnmanagedMemoryStream resource) return new(resource.PositionPointer, (int)resource.Length);
        var copy = new MemoryStream();
        stream.CopyTo(copy);
        return copy.ToArray();
    }

    // An empty group with the attribute data-icon, and possibly others, such as <g transform="scale(4)" data-icon="red-apple"/>.
    [GeneratedRegex("""<g(?<attributes>\s[^<>]*?data-icon="(?<name>[^"]*)"[^<>]*?)(/>|>\s*</g>)""")]
    private static partial Regex Placeholder();

    // What stands before an id, where it is declared (id="…") and where it is used (fill="url(#…)" or href="#…").
    [GeneratedRegex("""\bid="|url\(#|href="\#""")]
    private static partial Regex IdStart();
}
