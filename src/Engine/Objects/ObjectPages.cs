namespace Engine;

/// <summary>
/// Objects under numbers that were handed out in a row. A room brings thousands and takes them away again, so no number is hashed:
/// it is the index of a slot in a page, and a page goes with its last object.
/// </summary>
internal sealed class ObjectPages
{
    private const int SLOTS = 256;

    private readonly List<Page?> _pages = [];

    /// <summary>In the order of their numbers.</summary>
    public IEnumerable<Object> All => _pages.OfType<Page>().SelectMany(static page => page.Slots).OfType<Object>();

    public Object? this[uint number] => PageOf(number)?.Slots[number % SLOTS];

    public void Add(uint number, Object made)
    {
        while (_pages.Count <= number / SLOTS) _pages.Add(null);
        Page page = _pages[(int)(number / SLOTS)] ??= new Page();
        page.Slots[number % SLOTS] = made;
        page.Count++;
    }

    /// <summary>Whether it was there.</summary>
    public bool Remove(uint number)
    {
        if (PageOf(number) is not { } page || page.Slots[number % SLOTS] is null) return false;
        page.Slots[number % SLOTS] = null;
        if (--page.Count == 0) _pages[(int)(number / SLOTS)] = null;
        return true;
    }

    private Page? PageOf(uint number) => number / SLOTS < _pages.Count ? _pages[(int)(number / SLOTS)] : null;

    private sealed class Page
    {
        public readonly Object?[] Slots = new Object?[SLOTS];
        public int Count;
    }
}
