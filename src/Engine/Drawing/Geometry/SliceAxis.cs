namespace Engine;

/// <summary>A sliced or tiled sprite along one axis: a border, the stretched or repeated middle, and a border.</summary>
internal readonly struct SliceAxis
{
    // Beyond this the tiles grow instead, so that a tiny sprite over a huge area can't stall the frame.
    private const int MAX_TILES = 256;

    private readonly float _start;
    private readonly float _middleStart;
    private readonly float _middleEnd;
    private readonly float _end;
    private readonly float _tile;
    private readonly float _uvStart;
    private readonly float _uvMiddleStart;
    private readonly float _uvMiddleEnd;
    private readonly float _uvEnd;
    private readonly int _tiles;

    public SliceAxis(
        float start, float length, float uvStart, float uvLength, float pixels, float nearBorder, float farBorder,
        float unitsPerPixel, bool isTiled)
    {
        float borders = (nearBorder + farBorder) * unitsPerPixel;
        float squeeze = borders > MathF.Abs(length) ? MathF.Abs(length) / borders : 1;
        float step = MathF.CopySign(unitsPerPixel, length);
        _start = start;
        _end = start + length;
        _middleStart = _start + nearBorder * step * squeeze;
        _middleEnd = squeeze < 1 ? _middleStart : _end - farBorder * step;

        _uvStart = uvStart;
        _uvEnd = uvStart + uvLength;
        _uvMiddleStart = _uvStart + nearBorder / pixels * uvLength;
        _uvMiddleEnd = _uvEnd - farBorder / pixels * uvLength;

        float middle = _middleEnd - _middleStart;
        float tile = (pixels - nearBorder - farBorder) * step;
        bool repeats = isTiled && pixels > nearBorder + farBorder;
        _tiles = repeats ? (int)Math.Clamp(MathF.Ceiling(middle / tile - 0.001f), 1, MAX_TILES) : 1;
        _tile = repeats && _tiles < MAX_TILES ? tile : middle / _tiles;
    }

    public int Count => _tiles + 2;

    public Cell this[int index]
    {
        get
        {
            if (index == 0) return new Cell(_start, _middleStart, _uvStart, _uvMiddleStart, IsMiddle: false);
            if (index > _tiles) return new Cell(_middleEnd, _end, _uvMiddleEnd, _uvEnd, IsMiddle: false);

            float from = _middleStart + (index - 1) * _tile;
            float to = index == _tiles ? _middleEnd : _middleStart + index * _tile;
            float share = _tile == 0 ? 1 : MathF.Min(1, (to - from) / _tile);
            return new Cell(from, to, _uvMiddleStart, float.Lerp(_uvMiddleStart, _uvMiddleEnd, share), IsMiddle: true);
        }
    }

    /// <summary>The texture coordinate that is shown at a position.</summary>
    public float UvAt(float position)
    {
        for (int i = 0; i < Count; i++)
        {
            Cell cell = this[i];
            if (position < cell.To) return float.Lerp(cell.UvFrom, cell.UvTo, Maths.InverseLerp(cell.From, cell.To, position));
        }

        return _uvEnd;
    }

    public readonly record struct Cell(float From, float To, float UvFrom, float UvTo, bool IsMiddle)
    {
        public bool IsEmpty => From == To;
    }
}
