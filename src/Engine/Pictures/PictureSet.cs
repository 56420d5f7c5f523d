using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>
/// A folder of pictures, known by their names. For a name that does not exist there is an empty picture, which logs an error when it is
/// first shown.
/// </summary>
public sealed class PictureSet
{
    private readonly ConcurrentDictionary<string, Picture> _byName = []; // the pictures that were asked for, existing or not
    private readonly Func<string, Picture> _make;

    private PictureSet(IEnumerable<string> names, Func<string, Picture> make)
    {
        _make = make;
        Names = names.ToHashSet();
        All = [.. Names.Order(StringComparer.Ordinal).Select(name => this[name])];
    }

    /// <summary>The names of the pictures that exist.</summary>
    public IReadOnlySet<string> Names { get; }

    /// <summary>The pictures that exist, in the order of their names.</summary>
    public IReadOnlyList<Picture> All { get; }

    public Picture this[string name] => _byName.GetOrAdd(name, _make);

    /// <summary>Makes a set of SVG files. Saves know each picture by the path "folder/name".</summary>
    /// <param name="open">Opens a file by its name, on any thread; returns null if there is none.</param>
    /// <param name="icons">The icons that files can contain by name, as <c>&lt;g data-icon="name"/&gt;</c>.</param>
    public static PictureSet FromFiles(string folder, IEnumerable<string> names, Func<string, Stream?> open, IconBodies icons)
    {
        return new PictureSet(names, MakePicture);

        Picture MakePicture(string name)
        {
            var pixels = new SvgPixels(() => icons.InsertIcons(ReadText(name)));
            return new Picture($"{folder}/{name}", () => ReadHeader(name), pixels);
        }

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

    /// <summary>
    /// Makes a set with a picture of each icon. Saves know each picture by the path "folder/name". The pivot is the middle of the lower
    /// edge.
    /// </summary>
    /// <param name="frames">The names of the icons, with the part of its box that each one covers.</param>
    public static PictureSet FromIcons(string folder, IReadOnlyDictionary<string, IconFrame> frames, IconBodies icons)
    {
        return new PictureSet(frames.Keys, MakePicture);

        Picture MakePicture(string name)
        {
            var pixels = new SvgPixels(() => icons.InsertIcons(FrameOf(name).ToSvg(name)));
            return new Picture($"{folder}/{name}", () => FrameOf(name).Header, pixels);
        }

        IconFrame FrameOf(string name) =>
            frames.TryGetValue(name, out IconFrame frame) ? frame : throw new FormatException($"There is no icon '{name}'.");
    }
}
