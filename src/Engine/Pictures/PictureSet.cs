using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>
/// A folder of pictures, known by their names. For a name that does not exist there is an empty picture, which logs an error when it is
/// first shown.
/// </summary>
public sealed class PictureSet
{
    // The pictures that were asked for, existing or not. They can be asked for on any thread.
    private readonly ConcurrentDictionary<string, Picture> _byName = [];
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
    /// <param name="icons">The drawings of icons, which files can contain as <c>&lt;g data-icon="name"/&gt;</c>.</param>
    public static PictureSet FromFiles(string folder, IEnumerable<string> names, Func<string, Stream?> open, IconBodies icons) =>
        new(names, new FileSource(folder, open, icons).MakePicture);

    /// <summary>
    /// Makes a set with a picture of each icon. Saves know each picture by the path "folder/name". The pivot is the middle of the lower
    /// edge.
    /// </summary>
    /// <param name="frames">The names of the icons, with the part of its box that each one covers.</param>
    /// <param name="icons">The drawings of the icons.</param>
    public static PictureSet FromIcons(string folder, IReadOnlyDictionary<string, IconFrame> frames, IconBodies icons) =>
        new(frames.Keys, new IconSource(folder, frames, icons).MakePicture);

    // Both kinds of source make a picture for any name. What is missing is noticed when the picture reads its header, and Picture then
    // logs the exception.

    private sealed class FileSource(string folder, Func<string, Stream?> open, IconBodies icons)
    {
        public Picture MakePicture(string name)
        {
            var pixels = new SvgPixels(() => icons.InsertIcons(ReadText(name)));
            return new Picture($"{folder}/{name}", () => ReadHeader(name), pixels);
        }

        private Stream Open(string name) => open(name) ?? throw new FileNotFoundException($"There is no file {folder}/{name}.svg.");

        private PictureHeader ReadHeader(string name)
        {
            using Stream file = Open(name);
            return PictureHeader.Read(file);
        }

        private string ReadText(string name)
        {
            using var file = new StreamReader(Open(name), Encoding.UTF8);
            return file.ReadToEnd();
        }
    }

    private sealed class IconSource(string folder, IReadOnlyDictionary<string, IconFrame> frames, IconBodies icons)
    {
        public Picture MakePicture(string name)
        {
            // An icon's own SVG text only has a placeholder for its drawing.
            var pixels = new SvgPixels(() => icons.InsertIcons(FrameOf(name).ToSvg(name)));
            return new Picture($"{folder}/{name}", () => FrameOf(name).Header, pixels);
        }

        private IconFrame FrameOf(string name) =>
            frames.TryGetValue(name, out IconFrame frame) ? frame : throw new FormatException($"There is no icon '{name}'.");
    }
}
