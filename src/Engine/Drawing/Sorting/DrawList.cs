using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Entries that are sorted against each other: the members of one sorting group, or all that lies in no group.</summary>
/// <param name="group">The entry of the group itself; null for the list of what lies in no group.</param>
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

    /// <summary>Returns the entries from back to front. They are sorted anew only if an order or a depth has changed.</summary>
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
