using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The entries that are sorted among each other: those of one group, or those of none.</summary>
internal sealed class DrawList(DrawEntry? group)
{
    private static readonly Comparison<DrawEntry> _backToFront = DrawEntry.Compare;

    private readonly List<DrawEntry> _entries = [];
    private bool _isSorted;

    public DrawEntry? Group => group;

    public void Add(DrawEntry entry)
    {
        _entries.Add(entry);
        MarkUnsorted();
    }

    public void Clear() => _entries.Clear();

    public void MarkUnsorted() => _isSorted = false;

    /// <summary>Back to front. Sorts only after an order or a depth has changed.</summary>
    public ReadOnlySpan<DrawEntry> Sorted()
    {
        Span<DrawEntry> entries = CollectionsMarshal.AsSpan(_entries);
        foreach (DrawEntry entry in entries)
        {
            if (entry.RefreshDepth()) MarkUnsorted();
        }

        if (!_isSorted) entries.Sort(_backToFront);
        _isSorted = true;
        return entries;
    }
}
