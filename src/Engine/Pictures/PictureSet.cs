using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>Pictures by name, each made once. A name that is not among them gives an empty picture that logs an error.</summary>
public sealed class PictureSet
{
    private readonly ConcurrentDictionary<string, Picture> _byName = [];
    private readonly Func<string, Picture> _make;

    private PictureSet(IEnumerable<string> names, Func<string, Picture> make)
    {
        _make = make;
        Names = names.ToHashSet();
        All = [.. Names.Order(StringComparer.Ordinal).Select(name => this[name])];
    }

    public IReadOnlySet<string> Names { get; }

    public IReadOnlyList<Picture> All { get; }

    public Picture this[string name] => _byName.GetOrAdd(name, _make);

    /// <summary>SVG files, stored under the paths "folder/name".</summary>
    /// <param name="open">Opens a file by its name, on any thread; gives null if there is none.</param>
    public static PictureSet FromFiles(string folder, IEnumerable<string> names, Func<string, Stream?> open, IconBodies icons)
    {
        return new PictureSet(names, name =>
            new Picture($"{folder}/{name}", () => ReadHeader(name), new SvgPixels(() => icons.InsertIcons(ReadText(name)))));

        Stream Open(string name) => open(name) ?? throw new FileNotFoundException($"There is no file {folder}/{name}.svg.");

        PictureHeader ReadHeader(string name)
        {
            using Stream file = Open(name);
            return PictureHeader.Read(file);
        }

        string ReadText(string name)
        {
            using var file = new StreamReader(Open(name), Encoding.UTF8);
            return file.ReadToEnd();
        }
    }

    /// <summary>Icons, stored under the paths "folder/name". Each stands on the middle of its lowest edge.</summary>
    public static PictureSet FromIcons(string folder, IReadOnlyDictionary<string, IconFrame> frames, IconBodies icons)
    {
        return new PictureSet(frames.Keys, name => new Picture(
            $"{folder}/{name}", () => Frame(name).Header, new SvgPixels(() => icons.InsertIcons(Frame(name).ToSvg(name)))));

        IconFrame Frame(string name) =>
            frames.TryGetValue(name, out IconFrame frame) ? frame : throw new FormatException($"There is no icon '{name}'.");
    }
}
