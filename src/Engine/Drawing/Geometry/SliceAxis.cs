namespace Engine;

/// <summary>
/// Divides a sliced or tiled sprite into columns, or into rows: a border, the middle, and a border. The borders keep their size. The
/// middle is stretched into one cell, or repeated in many.
/// </summary>
internal readonly struct SliceAxis
{
    // If there would be more tiles, they are made larger: a tiny sprite over a huge area must not hold up the frame.
    private const int MAX_TILES = 256;

    // Where the parts begin and end: in local units, and in the texture.
    private readonly float _start;
    private readonly float _middleStart;
    private readonly float _middleEnd;
    private readonly float _end;
    private readonly float _uvStart;
    private readonly float _uvMiddleStart;
    private readonly float _uvMiddleEnd;
    private readonly float _uvEnd;

    private readonly int _tileCount; // cells in the middle
    private readonly float _tileLength; // in local units

    /// <param name="local">What the sprite is to fill, in local units.</param>
    /// <param name="texture">Where its picture lies in the texture, as texture coordinates from 0 to 1.</param>
    /// <param name="picture">How long its picture and the borders are, in pixels.</param>
    private SliceAxis(Stretch local, Stretch texture, PictureLengths picture, float unitsPerPixel, bool isTiled)
    {
        // One pixel further along the picture, in local units. A mirrored sprite runs towards smaller coordinates.
        float pixel = MathF.CopySign(unitsPerPixel, local.Length);
        float pixelsOfBorders = picture.StartBorder + picture.EndBorder;

        // The borders on the screen. If they are too long, they shrink together, and nothing is left of the middle.
        float borders = pixelsOfBorders * unitsPerPixel;
        float length = MathF.Abs(local.Length);
        float squeeze = borders > length ? length / borders : 1;
        _start = local.Start;
        _end = local.Start + local.Length;
        _middleStart = _start + picture.StartBorder * pixel * squeeze;
        _middleEnd = squeeze < 1 ? _middleStart : _end - picture.EndBorder * pixel;

        // The borders in the texture. Those that shrink on the screen still show their whole picture.
        _uvStart = texture.Start;
        _uvEnd = texture.Start + texture.Length;
        _uvMiddleStart = _uvStart + picture.StartBorder / picture.Whole * texture.Length;
        _uvMiddleEnd = _uvEnd - picture.EndBorder / picture.Whole * texture.Length;

        // The tiles in the middle.
        const float ROUNDING_ERROR = 0.001f; // of a tile: too little to begin another one
        float middle = _middleEnd - _middleStart;
        float tile = (picture.Whole - picture.StartBorder - picture.EndBorder) * pixel;
        bool repeats = isTiled && picture.Whole > pixelsOfBorders;
        _tileCount = repeats ? (int)Math.Clamp(MathF.Ceiling(middle / tile - ROUNDING_ERROR), 1, MAX_TILES) : 1;
        bool tilesKeepTheirSize = repeats && _tileCount < MAX_TILES; // otherwise the cells are stretched to fill the middle
        _tileLength = tilesKeepTheirSize ? tile : middle / _tileCount;
    }

    /// <summary>The number of cells, with both borders.</summary>
    public int Count => _tileCount + 2;

    public Cell this[int index]
    {
        get
        {
            if (index == 0) return new Cell(_start, _middleStart, _uvStart, _uvMiddleStart, IsMiddle: false);
            if (index > _tileCount) return new Cell(_middleEnd, _end, _uvMiddleEnd, _uvEnd, IsMiddle: false);

            float from = _middleStart + (index - 1) * _tileLength;
            float to = index == _tileCount ? _middleEnd : _middleStart + index * _tileLength;
            float shownShare = _tileLength == 0 ? 1 : MathF.Min(1, (to - from) / _tileLength); // less than 1 if the last tile is cut off
            return new Cell(from, to, _uvMiddleStart, float.Lerp(_uvMiddleStart, _uvMiddleEnd, shownShare), IsMiddle: true);
        }
    }

    /// <summary>Divides a sprite from left to right.</summary>
    /// <param name="area">The local rectangle that the sprite is to fill.</param>
    /// <param name="uv">Where its picture lies in the texture.</param>
    /// <param name="unitsPerPixel">The size of a pixel in borders and tiles, in local units.</param>
    public static SliceAxis Columns(Sprite sprite, Rect area, Rect uv, float unitsPerPixel, bool isTiled) => new(
        new Stretch(area.X, area.Width), new Stretch(uv.X, uv.Width),
        new PictureLengths(sprite.Rect.Width, StartBorder: sprite.Border.X, EndBorder: sprite.Border.Z), unitsPerPixel, isTiled);

    /// <summary>Divides a sprite from bottom to top.</summary>
    /// <inheritdoc cref="Columns"/>
    public static SliceAxis Rows(Sprite sprite, Rect area, Rect uv, float unitsPerPixel, bool isTiled) => new(
        new Stretch(area.Y, area.Height), new Stretch(uv.Y, uv.Height),
        new PictureLengths(sprite.Rect.Height, StartBorder: sprite.Border.Y, EndBorder: sprite.Border.W), unitsPerPixel, isTiled);

    /// <summary>Returns the texture coordinate that is shown at a local position. The sprite must not be mirrored.</summary>
    public float UvAt(float position)
    {
        for (int i = 0; i < Count; i++)
        {
            Cell cell = this[i];
            if (position < cell.To) return float.Lerp(cell.UvFrom, cell.UvTo, Maths.InverseLerp(cell.From, cell.To, position));
        }

        return _uvEnd;
    }

    /// <summary>One column or row: where it lies in local units, and which part of the texture it shows.</summary>
    public readonly record struct Cell(float From, float To, float UvFrom, float UvTo, bool IsMiddle)
    {
        public bool IsEmpty => From == To;
    }

    /// <summary>A part of the axis.</summary>
    /// <param name="Length">Negative for a mirrored sprite, which begins at its greatest coordinate.</param>
    private readonly record struct Stretch(float Start, float Length);

    /// <param name="Whole">The width or the height of the picture, with its borders.</param>
    private readonly record struct PictureLengths(float Whole, float StartBorder, float EndBorder);
}
