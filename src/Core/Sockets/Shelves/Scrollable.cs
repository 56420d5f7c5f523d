namespace Framework.Extensions;

/// <summary>A rail or shelf that shows a few of its children at a time, and slides on to the next or back.</summary>
[Saved]
public sealed partial class Scrollable : Behaviour
{
    private const float REBUILDS_AFTER = 0.01f; // seconds: once the socket is done with the item

    public FrameworkEvent Scrolling = new();
    public FrameworkEvent Scrolled = new();
    public FrameworkEvent Previous = new();
    public FrameworkEvent Next = new();
    public ScrollType scrollType;
    public float spacing = 0.5f; // slot k lies at k times this
    public int items = 1; // shown at once
    public int scroll = 1; // moved by one step
    public int current; // the first that is shown
    public bool loop;
    public EmptySockets emptySockets;
    public AnimationCurve? ease = AnimationCurve.EaseInOut();
    public AudioClip? scrollStart;
    public AudioClip? scrollStop;
    public float scrollVolume;
    [Saved] private List<Module> modules = [];
    [Saved] private bool firstStart = true;
    [Saved] private bool isScrolling;
    public float duration = 0.5f;

    private Socket[] containerSockets = [];
    private Tween? tweener;
    private bool lastScrollWasNext;
    private SoundManager? soundManager;

    public event Action? OnScrolling;
    public event Action? OnScrolled;

    /// <summary>A scroll has ended; true at the start of the row, or within one entry of its end.</summary>
    public event Action<bool>? OnPrevious;
    public event Action<bool>? OnNext;

    public enum ScrollType { Horizontal = 0, Vertical = 1 }

    /// <summary>A child whose socket is empty stays in the row, is hidden, or is left out of the row as it is.</summary>
    public enum EmptySockets { Show = 0, Hide = 1, Ignore = 2 }

    /// <summary>The first that is shown, or will be once it has slid in; none if the row is empty.</summary>
    public Transform? CurrentPage => modules.ElementAtOrDefault(current)?.item.OrNone();

    public void NextPage() => ShowPage(current + scroll, force: false);

    public void PreviousPage() => ShowPage(current - scroll, force: false);

    /// <summary>Slides until that entry is the first in view. Not heard while it slides.</summary>
    /// <param name="force">Also if it is there already: the row is then laid out anew.</param>
    public void ShowPage(int page, bool force)
    {
        if (isScrolling) return;
        int old = current;
        if (!loop && page != old) page = Math.Max(0, page > old ? Math.Min(page, modules.Count - items) : page);
        if (!force && (page == old || modules.Count <= items)) return;

        isScrolling = true;
        tweener?.Kill(); // that of the first layout, which does not hold up the arrows
        if (page == old) LayOut();
        else SlideRow(old, page);
        tweener = Tweens.Timer(Transform, 0, delay: duration).WhenComplete(ScrollComplete);

        current = Wrapped(page);
        lastScrollWasNext = current > old;
        if (page != old) Sound(scrollStart);
        EventPair.Raise(OnScrolling, Scrolling);
    }

    /// <summary>Makes the row anew from the children, without animation; for whoever adds some.</summary>
    public void Init()
    {
        if (isScrolling) ScrollComplete();
        isScrolling = false; // also if a listener has asked for the next page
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

    /// <summary>Shows the entry if its index is at least min and below max, else hides it, and says which.</summary>
    public bool ActivateRange(int index, int min, int max)
    {
        bool isShown = index >= min && index < max;
        modules[index].SetActive(isShown);
        return isShown;
    }

    public void SocketContentChanged(SocketBase socket, SocketHandlerBase handler)
    {
        if (emptySockets != EmptySockets.Show && !IsCallPending(nameof(Init))) CallLater(nameof(Init), REBUILDS_AFTER);
    }

    protected override void Start()
    {
        modules ??= [];
        if (firstStart) Init();
        else if (isScrolling) LayOut(); // saved half-way
        isScrolling = false;
        soundManager = SoundManager.GetSoundManager();

        containerSockets = [.. Transform.Children.Select(child => child.GetComponent<Socket>()).OfType<Socket>()];
        foreach (Socket socket in containerSockets)
        {
            socket.onReceivedHandlerBase += SocketContentChanged;
            socket.onRemovedHandlerBase += SocketContentChanged;
        }
    }

    protected override void WhenDestroyed()
    {
        foreach (Socket socket in containerSockets)
        {
            socket.onReceivedHandlerBase -= SocketContentChanged;
            socket.onRemovedHandlerBase -= SocketContentChanged;
        }
    }

    private void ScrollComplete()
    {
        isScrolling = false;
        StopSliding();
        LayOut(); // in a short loop an entry leaves at one end and is due at the other

        EventPair.Raise(OnScrolled, Scrolled);
        Sound(scrollStop);
        if (lastScrollWasNext)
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

    // From the parent: a sound hangs under its source, and under the shelf it would become an entry.
    private void Sound(AudioClip? clip)
    {
        if (clip != null) soundManager?.Play(clip, scrollVolume, is3D: true, target: Transform.Parent);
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
