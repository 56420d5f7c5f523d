namespace Framework.Extensions;

/// <summary>
/// Makes the children of an object the entries of a row, such as a rail with clothes or a shelf. Only a few are in view at a time, and the
/// row slides on and back.
/// </summary>
[Saved]
public sealed partial class Scrollable : Behaviour
{
    private const float REBUILD_DELAY = 0.01f; // seconds; by then, a socket has finished with the item that it has taken or let go

    // Events for content, which are saved with the row. Components listen to the C# events further down.
    public FrameworkEvent Scrolling = new();
    public FrameworkEvent Scrolled = new();
    public FrameworkEvent Previous = new();
    public FrameworkEvent Next = new();

    public ScrollType scrollType;
    public float spacing = 0.5f; // units from one entry to the next
    public int items = 1; // how many entries are in view
    public int scroll = 1; // by how many entries the row slides at once
    public int current; // the index of the first entry in view, or of the one that is sliding there
    public bool loop; // after the last entry, the first follows
    public EmptySockets emptySockets;
    public AnimationCurve? ease = AnimationCurve.EaseInOut();
    public AudioClip? scrollStart;
    public AudioClip? scrollStop;
    public float scrollVolume;
    [Saved] private List<Module> modules = []; // the entries of the row, in order
    [Saved] private bool firstStart = true; // the row has yet to be made
    [Saved] private bool isScrolling; // the row slides, and can't be moved on meanwhile
    public float duration = 0.5f; // seconds for which the row slides

    private Socket[] _sockets = []; // those of the children
    private Tween? _slideTimer; // ends the slide
    private bool _hasSlidOn; // the last slide went to an entry with a higher index; in a loop, that may be the way back
    private SoundManager? _soundManager;

    public event Action? OnScrolling;
    public event Action? OnScrolled;

    /// <summary>The row has slid back, or was made anew. The argument says whether it shows its first entry.</summary>
    public event Action<bool>? OnPrevious;

    /// <summary>The row has slid on. The argument says whether at most one more entry follows.</summary>
    public event Action<bool>? OnNext;

    public enum ScrollType { Horizontal = 0, Vertical = 1 }

    /// <summary>Whether a child whose socket is empty is an entry of the row, is hidden, or is no entry and stays where it is.</summary>
    public enum EmptySockets { Show = 0, Hide = 1, Ignore = 2 }

    /// <summary>The first entry in view, or the one that is sliding there. Null if the row is empty.</summary>
    public Transform? CurrentPage => modules.ElementAtOrDefault(current)?.item.OrNone();

    public void NextPage() => ShowPage(current + scroll, force: false);

    public void PreviousPage() => ShowPage(current - scroll, force: false);

    /// <summary>Slides the row until an entry is the first in view. Does nothing while the row slides already.</summary>
    /// <param name="page">The index of the entry. In a loop, it may lie beyond the ends of the row, and any other row stops there.</param>
    /// <param name="force">Whether the row is laid out anew if the entry is the first in view already.</param>
    public void ShowPage(int page, bool force)
    {
        if (isScrolling) return;
        int old = current;
        if (!loop && page != old) page = StopAtEnds(page);
        bool slides = page != old;
        bool areAllInView = modules.Count <= items;
        if (!force && (!slides || areAllInView)) return;

        isScrolling = true;
        _slideTimer?.Kill(); // the timer of the first layout may still run, as it keeps nobody from scrolling
        if (slides) SlideRow(old, page);
        else LayOut();
        _slideTimer = Tweens.Timer(Transform, 0, delay: duration).WhenComplete(ScrollComplete);

        current = Wrapped(page);
        _hasSlidOn = current > old;
        if (slides) Play(scrollStart);
        EventPair.Raise(OnScrolling, Scrolling);
    }

    /// <summary>
    /// Makes the row anew from the children that the object has now. Nothing slides, but the listeners are told as if the row slid back.
    /// </summary>
    public void Init()
    {
        if (isScrolling) ScrollComplete();
        isScrolling = false; // a listener of ScrollComplete may have started the next slide
        StopSliding();

        modules = [];
        foreach (Transform child in Transform.Children.ToList())
        {
            bool isLeftOut = emptySockets != EmptySockets.Show && child.GetComponent<Socket>() is { Count: 0 };
            if (!isLeftOut) modules.Add(new Module(child));
            else if (emptySockets == EmptySockets.Hide) child.GameObject.IsActiveSelf = false;
        }
        current = Math.Max(0, Math.Min(current, modules.Count - items));
        ShowPage(current, force: true);
        firstStart = false;
    }

    /// <summary>Shows an entry if its index is in a range, and hides it if not.</summary>
    /// <param name="min">The first index of the range.</param>
    /// <param name="max">The index after the last one of the range.</param>
    /// <returns>Whether the entry is shown.</returns>
    public bool ActivateRange(int index, int min, int max)
    {
        bool isShown = index >= min && index < max;
        modules[index].SetActive(isShown);
        return isShown;
    }

    /// <summary>Makes the row anew in a moment, as a socket in it may have become empty or full.</summary>
    public void SocketContentChanged(SocketBase socket, SocketHandlerBase handler)
    {
        if (emptySockets != EmptySockets.Show && !IsCallPending(nameof(Init))) CallLater(nameof(Init), REBUILD_DELAY);
    }

    protected override void Start()
    {
        modules ??= [];
        if (firstStart) Init();
        else if (isScrolling) LayOut(); // the room was saved while the row was sliding
        isScrolling = false; // so that a finger can move the row on at once
        _soundManager = SoundManager.GetSoundManager();

        _sockets = [.. Transform.Children.Select(child => child.GetComponent<Socket>()).OfType<Socket>()];
        foreach (Socket socket in _sockets)
        {
            socket.onReceivedHandlerBase += SocketContentChanged;
            socket.onRemovedHandlerBase += SocketContentChanged;
        }
    }

    protected override void WhenDestroyed()
    {
        foreach (Socket socket in _sockets)
        {
            socket.onReceivedHandlerBase -= SocketContentChanged;
            socket.onRemovedHandlerBase -= SocketContentChanged;
        }
    }

    /// <summary>Keeps the index of the next first entry within a row that is no loop.</summary>
    private int StopAtEnds(int page)
    {
        if (page > current) page = Math.Min(page, modules.Count - items);
        return Math.Max(0, page);
    }

    private void ScrollComplete()
    {
        isScrolling = false;
        StopSliding();
        LayOut(); // shows an entry that has just left the view at one end, if it follows at the other end of a short loop

        EventPair.Raise(OnScrolled, Scrolled);
        Play(scrollStop);
        if (_hasSlidOn)
        {
            OnNext?.Invoke(items + current >= modules.Count - 1);
            Next?.Invoke();
        }
        else
        {
            OnPrevious?.Invoke(current < 1);
            Previous?.Invoke();
        }
    }

    // A sound becomes a child of the object from which it comes. As this object's children are entries, the sound comes from its parent.
    private void Play(AudioClip? clip)
    {
        if (clip != null) _soundManager?.Play(clip, scrollVolume, is3D: true, target: Transform.Parent);
    }

    /// <summary>One entry of the row.</summary>
    [Saved]
    public class Module
    {
        public Transform? item;

        public Module() { }

        /// <summary>Hides the child until the row is laid out.</summary>
        public Module(Transform child)
        {
            item = child;
            Disable();
        }

        public void SetActive(bool isActive) => item.OrNone()?.GameObject.IsActiveSelf = isActive;

        public void Disable() => SetActive(false);
    }
}
