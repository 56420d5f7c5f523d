namespace Engine;

/// <summary>
/// Finds objects by numbers that were given to them one after the other. It is faster than a dictionary, because a number directly
/// gives the place of its object. These places are in pages, so that the memory for numbers that are no longer used can be freed.
/// </summary>
internal sealed class ObjectPages
{
    private const int PAGE_SIZE = 256;

    private readonly List<Page?> _pages = []; // null where no object is left

    /// <summary>All objects in the order of their numbers.</summary>
    public IEnumerable<Object> All => _pages.OfType<Page>().SelectMany(static page => page.Objects).OfType<Object>();

    public Object? this[uint number] => PageOf(number)?.Objects[number % PAGE_SIZE];

    public void Add(uint number, Object made)
    {
        int pageIndex = (int)(number / PAGE_SIZE);
        while (_pages.Count <= pageIndex) _pages.Add(null);
        Page page = _pages[pageIndex] ??= new Page();
        page.Objects[number % PAGE_SIZE] = made;
        page.Count++;
    }

    /// <returns>Whether there was an object with this number.</returns>
    public bool Remove(uint number)
    {
        if (PageOf(number) is not { } page || page.Objects[number % PAGE_SIZE] is null) return false;
        page.Objects[number % PAGE_SIZE] = null;
        page.Count--;
        if (page.Count == 0) _pages[(int)(number / PAGE_SIZE)] = null;
        return true;
    }

    private Page? PageOf(uint number) => number / PAGE_SIZE < _pages.Count ? _pages[(int)(number / PAGE_SIZE)] : null;

    private sealed class Page
    {
        public readonly Object?[] Objects = new Object?[PAGE_SIZE];
        public int Count; // of objects that are not null
    }
}
