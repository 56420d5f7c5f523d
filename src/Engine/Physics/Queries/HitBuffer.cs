namespace Engine;

/// <summary>Where a query puts its hits: pass an array for the first that fit, or a list, which is replaced, for all.</summary>
public readonly struct HitBuffer
{
    private readonly Hit2D[]? _array;
    private readonly List<Hit2D>? _list;

    private HitBuffer(Hit2D[]? array, List<Hit2D>? list)
    {
        _array = array;
        _list = list;
    }

    public static implicit operator HitBuffer(Hit2D[] array) => new(array, null);

    public static implicit operator HitBuffer(List<Hit2D> list) => new(null, list);

    internal int Fill(List<Hit2D> hits)
    {
        if (_list != null)
        {
            _list.Clear();
            _list.AddRange(hits);
            return hits.Count;
        }
        var count = Math.Min(hits.Count, _array?.Length ?? 0);
        if (count > 0) hits.CopyTo(0, _array!, 0, count);
        return count;
    }
}
