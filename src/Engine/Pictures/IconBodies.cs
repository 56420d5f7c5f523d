using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>The drawings of an icon set in Iconify's JSON form. The first worker that needs an icon reads it.</summary>
public sealed partial class IconBodies(Func<Stream> open)
{
    private readonly Lazy<Dictionary<string, byte[]>> _bodies = new(() => Read(open));

    /// <summary>Puts each icon's drawing into the <c>&lt;g data-icon="name"/&gt;</c> that stands for it.</summary>
    /// <exception cref="FormatException">The set has no icon of that name.</exception>
    public string FillIn(string svg) => Placeholder().Replace(svg, placeholder =>
    {
        var name = placeholder.Groups["name"].Value;
        if (!_bodies.Value.TryGetValue(name, out var body)) throw new FormatException($"There is no icon '{name}'.");
        // Two icons in one picture must not share an id.
        var drawing = IdStart().Replace(Encoding.UTF8.GetString(body), $"$0icon{placeholder.Index}");
        return $"<g{placeholder.Groups["attributes"].Value}>{drawing}</g>";
    });

    // Kept as UTF-8: as texts the drawings would take twice the memory.
    private static Dictionary<string, byte[]> Read(Func<Stream> open)
    {
        using var stream = open();
        using var set = JsonDocument.Parse(stream);
        return set.RootElement.GetProperty("icons").EnumerateObject().ToDictionary(
            icon => icon.Name, icon => Encoding.UTF8.GetBytes(icon.Value.GetProperty("body").GetString()!));
    }

    [GeneratedRegex("""<g(?<attributes>\s[^<>]*?data-icon="(?<name>[^"]*)"[^<>]*?)(/>|>\s*</g>)""")]
    private static partial Regex Placeholder();

    [GeneratedRegex("""\bid="|url\(#|href="\#""")]
    private static partial Regex IdStart();
}
