namespace Engine;

/// <summary>
/// The array or list into which a query of <see cref="Physics2D"/> writes its hits. Callers just pass one of the two. An array gets
/// the nearest hits that fit into it; a list is emptied first, and gets all of them.
/// </summary>
public readonly struct HitBuffer
{
    private readonly Hit2D[]? _array;
    private readonly List<Hit2D>? _list;

    private HitBuffer(Hit2D[]? array, List<Hit2D>? list)
    {
        _array = array;
        _list = list;
    }

    public static implicit operator HitBuffer(Hit2D[] array) => new(array, list: null);

    public static implicit operator HitBuffer(List<Hit2D> list) => new(array: null, list);

    /// <summary>Writes the hits into the array or list.</summary>
    /// <returns>How many were written.</returns>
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
