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

    private readonly int _tiles; // cells in the middle
    private readonly float _tileLength; // in local units

    /// <param name="start">Where the sprite begins in local units.</param>
    /// <param name="length">How long it is to be in local units; negative for a mirrored one.</param>
    /// <param name="uvStart">Where its picture begins in the texture.</param>
    /// <param name="uvLength">How long its picture is in the texture.</param>
    /// <param name="pixels">How long its picture is in pixels.</param>
    /// <param name="startBorder">The border at the start, in pixels.</param>
    /// <param name="endBorder">The border at the end, in pixels.</param>
    private SliceAxis(
        float start, float length, float uvStart, float uvLength, float pixels, float startBorder, float endBorder,
        float unitsPerPixel, bool isTiled)
    {
        float borders = (startBorder + endBorder) * unitsPerPixel;
        float squeeze = borders > MathF.Abs(length) ? MathF.Abs(length) / borders : 1; // borders that are too long shrink together
        float step = MathF.CopySign(unitsPerPixel, length);
        _start = start;
        _end = start + length;
        _middleStart = _start + startBorder * step * squeeze;
        _middleEnd = squeeze < 1 ? _middleStart : _end - endBorder * step;

        _uvStart = uvStart;
        _uvEnd = uvStart + uvLength;
        _uvMiddleStart = _uvStart + startBorder / pixels * uvLength;
        _uvMiddleEnd = _uvEnd - endBorder / pixels * uvLength;

        float middle = _middleEnd - _middleStart;
        float tile = (pixels - startBorder - endBorder) * step;
        bool repeats = isTiled && pixels > startBorder + endBorder;
        const float ROUNDING_ERROR = 0.001f; // of a tile: too little to begin another one
        _tiles = repeats ? (int)Math.Clamp(MathF.Ceiling(middle / tile - ROUNDING_ERROR), 1, MAX_TILES) : 1;
        _tileLength = repeats && _tiles < MAX_TILES ? tile : middle / _tiles;
    }

    /// <summary>The number of cells, with both borders.</summary>
    public int Count => _tiles + 2;

    public Cell this[int index]
    {
        get
        {
            if (index == 0) return new Cell(_start, _middleStart, _uvStart, _uvMiddleStart, IsMiddle: false);
            if (index > _tiles) return new Cell(_middleEnd, _end, _uvMiddleEnd, _uvEnd, IsMiddle: false);

            float from = _middleStart + (index - 1) * _tileLength;
            float to = index == _tiles ? _middleEnd : _middleStart + index * _tileLength;
            float shownShare = _tileLength == 0 ? 1 : MathF.Min(1, (to - from) / _tileLength); // the last tile may be cut off
            return new Cell(from, to, _uvMiddleStart, float.Lerp(_uvMiddleStart, _uvMiddleEnd, shownShare), IsMiddle: true);
        }
    }

    /// <summary>Divides a sprite from left to right.</summary>
    /// <param name="area">The local rectangle that the sprite is to fill.</param>
    /// <param name="uv">Where its picture lies in the texture.</param>
    /// <param name="unitsPerPixel">The size of a pixel in borders and tiles, in local units.</param>
    public static SliceAxis Columns(Sprite sprite, Rect area, Rect uv, float unitsPerPixel, bool isTiled) => new(
        area.X, area.Width, uv.X, uv.Width, sprite.Rect.Width, sprite.Border.X, sprite.Border.Z, unitsPerPixel, isTiled);

    /// <summary>Divides a sprite from bottom to top.</summary>
    /// <inheritdoc cref="Columns"/>
    public static SliceAxis Rows(Sprite sprite, Rect area, Rect uv, float unitsPerPixel, bool isTiled) => new(
        area.Y, area.Height, uv.Y, uv.Height, sprite.Rect.Height, sprite.Border.Y, sprite.Border.W, unitsPerPixel, isTiled);

    /// <summary>Returns the texture coordinate that is shown at a local position.</summary>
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
}
