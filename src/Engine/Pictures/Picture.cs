using System.Xml;

namespace Engine;

/// <summary>
/// A drawing stored with the game, usable wherever a <see cref="Sprite"/> is wanted. Its measures are known without drawing
/// it; its pixels are made when it is first shown.
/// </summary>
public sealed class Picture : Asset<Sprite>
{
    private static readonly PictureHeader _blank = new(new Rect(0, 0, 1, 1), new Rect(0, 0, 1, 1));

    private readonly Lazy<(PictureHeader Header, string? Fault)> _read;

    public Picture(string path, Func<PictureHeader> readHeader, IPixelSource pixels)
        : this(path, new Lazy<(PictureHeader, string?)>(() => TryToRead(readHeader)), pixels) { }

    private Picture(string path, Lazy<(PictureHeader, string?)> read, IPixelSource pixels)
        : base(path, () => MakeSprite(path, read.Value, pixels))
    {
        _read = read;
        Pixels = pixels;
    }

    /// <summary>What it covers, in units from its pivot.</summary>
    public Rect DrawnArea => new(InUnits(_read.Value.Header.Drawn.Min), InUnits(_read.Value.Header.Drawn.Size));

    /// <summary>Where this part sits on its body, in units from the body's pivot.</summary>
    public Vector2 PositionOnBody => InUnits(_read.Value.Header.PositionOnBody);

    public IPixelSource Pixels { get; }

    /// <summary>Another picture of the same measures, whose pixels are made from those of this one.</summary>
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
        var (width, height) = ((int)MathF.Ceiling(area.Width), (int)MathF.Ceiling(area.Height));
        var texture = Texture2D.FromSource(path, width, height, pixels);
        var sprite = Sprite.Create(texture, new Rect(0, 0, width, height), -area.Min / area.Size, border: read.Header.Border);
        sprite.Name = path[(path.LastIndexOf('/') + 1)..];
        return sprite;
    }

    private sealed class NoPixels : IPixelSource
    {
        public void Paint(Span<byte> pixels, int width, int height) { }
    }
}
