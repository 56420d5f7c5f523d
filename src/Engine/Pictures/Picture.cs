using System.Xml;

namespace Engine;

/// <summary>
/// A drawing that comes with the game, such as <c>Pictures.Kitchen.Fridge</c>. It can be used wherever a <see cref="Sprite"/> is wanted.
/// Its measures are read from the head of its file; the drawing itself is painted when it is first shown.
/// </summary>
public sealed class Picture : Asset<Sprite>
{
    private static readonly PictureHeader _blank = new(Area: new Rect(0, 0, 1, 1), Drawn: new Rect(0, 0, 1, 1));

    // The header, which is read when it is first needed; if that fails, a blank one and what is wrong.
    private readonly Lazy<(PictureHeader Header, string? Fault)> _read;

    /// <param name="path">The path under which saves know the picture.</param>
    /// <param name="pixels">Paints the drawing.</param>
    public Picture(string path, Func<PictureHeader> readHeader, IPixelSource pixels)
        : this(path, new Lazy<(PictureHeader, string?)>(() => TryToRead(readHeader)), pixels) { }

    private Picture(string path, Lazy<(PictureHeader, string?)> read, IPixelSource pixels)
        : base(path, () => MakeSprite(path, read.Value, pixels))
    {
        _read = read;
        Pixels = pixels;
    }

    /// <summary>What the drawing covers, in units from its pivot, without any clear margin.</summary>
    public Rect DrawnArea => new(InUnits(_read.Value.Header.Drawn.Min), InUnits(_read.Value.Header.Drawn.Size));

    /// <summary>
    /// If this is a part of another drawing, as a face is of a body: where the pivot lies, in units from the pivot of that body.
    /// </summary>
    public Vector2 PositionOnBody => InUnits(_read.Value.Header.PositionOnBody);

    /// <summary>Paints the drawing.</summary>
    public IPixelSource Pixels { get; }

    /// <summary>Returns another picture with the same measures, for example with a bite taken out.</summary>
    /// <param name="repaint">Makes the new picture's pixels from those of this one.</param>
    public Picture Repainted(string path, Func<IPixelSource, IPixelSource> repaint) => new(path, _read, repaint(Pixels));

    private static Vector2 InUnits(Vector2 pixels) => pixels / Sprite.DEFAULT_PIXELS_PER_UNIT;

    private static (PictureHeader, string?) TryToRead(Func<PictureHeader> readHeader)
    {
        try
        {
            return (readHeader(), null);
        }
        catch (Exception error) when (error is FormatException or XmlException or IOException)
        {
            return (_blank, error.Message);
        }
    }

    private static Sprite MakeSprite(string path, (PictureHeader Header, string? Fault) read, IPixelSource pixels)
    {
        if (read.Fault is not null)
        {
            Log.Error($"The picture '{path}' stays empty. {read.Fault}");
            pixels = new NoPixels();
        }

        Rect area = read.Header.Area;
        int width = (int)MathF.Ceiling(area.Width);
        int height = (int)MathF.Ceiling(area.Height);
        var texture = Texture2D.FromSource(path, width, height, pixels);
        Vector2 pivot = -area.Min / area.Size;
        var sprite = Sprite.Create(texture, new Rect(0, 0, width, height), pivot, border: read.Header.Border);
        sprite.Name = path[(path.LastIndexOf('/') + 1)..];
        return sprite;
    }

    private sealed class NoPixels : IPixelSource
    {
        public void Paint(Span<byte> pixels, int width, int height) { }
    }
}
