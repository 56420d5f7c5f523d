namespace Framework.Extensions;

/// <summary>The pixels of a picture that is painted on. What was painted shows from the next <see cref="Show"/> on.</summary>
internal sealed class PaintLayer(Texture2D texture)
{
    private readonly ByteColor[] _pixels = texture.GetPixels();

    public int Width => texture.Width;

    public int Height => texture.Height;

    public Color this[int x, int y]
    {
        get => (Color)_pixels[y * Width + x];
        set => _pixels[y * Width + x] = (ByteColor)value;
    }

    public bool Has(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height;

    /// <summary>Moves a pixel towards a colour.</summary>
    public void Mix(int x, int y, Color to, float amount) => this[x, y] = Color.Lerp(this[x, y], to, amount);

    public void Fill(Color color) => Array.Fill(_pixels, (ByteColor)color);

    public int Count(Predicate<Color> match) => _pixels.Count(pixel => match((Color)pixel));

    public Color[] Copy() => Array.ConvertAll(_pixels, pixel => (Color)pixel);

    /// <summary>Takes the pixels of a copy; one of another size is of another picture.</summary>
    public void Restore(Color[] copy)
    {
        if (copy.Length != _pixels.Length) return;
        for (int i = 0; i < copy.Length; i++) _pixels[i] = (ByteColor)copy[i];
    }

    public void Show()
    {
        texture.SetPixels(_pixels);
        texture.Apply();
    }
}
