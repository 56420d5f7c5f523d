namespace Framework.Extensions;

/// <summary>
/// A socket that shows only one of its items. Once the shown item is taken out, the next one appears after a while. The hidden items stay
/// in the socket with a scale of 0, and no finger can touch them.
/// </summary>
[Saved]
public class SocketQueueDisplay : Socket
{
    public float nextItemDelay = 10; // seconds
    public QueueType type;

    // If this is false, items are shown and hidden only when other code asks for it. It can be switched off at any time, but switching it
    // on again works only if it was on when the socket was created.
    public bool autoShowHide = true;

    // Events for content. Components listen to the C# events below.
    public FrameworkEvent queueItemBecameVisible = new();
    public FrameworkEvent queueEmpty = new();

    [Saved] private bool _showInvokeCalled; // see AreAllHidden
    [Saved] private Draggable? _lastEnabledItem; // the item that is shown, or was shown last

    public event Action<Draggable?>? onQueueItemBecameVisible;
    public event Action? onQueueEmpty;

    /// <summary>Which item is shown next: the newest, the oldest or any.</summary>
    public enum QueueType { LIFO = 0, FIFO = 1, Random = 2 }

    /// <summary>The item that is shown, or was shown last.</summary>
    public Draggable? LastEnabledItem => _lastEnabledItem.OrNone();

    /// <summary>
    /// Whether all items are hidden, and the next one appears after the delay. If the socket is empty then, this stays true until an item
    /// comes. Saves know this by the name of the field.
    /// </summary>
    private bool AreAllHidden { get => _showInvokeCalled; set => _showInvokeCalled = value; }

    /// <summary>Shows the next item. The others stay as they are.</summary>
    /// <param name="isTouchable">Whether fingers can touch the item.</param>
    /// <returns>The item, or null if the socket is empty.</returns>
    public Draggable? ShowNextInQueue(bool isTouchable = true)
    {
        if (ChooseNext() is not { } next) return null;
        AreAllHidden = false;
        Show(next, isTouchable);
        _lastEnabledItem = next.GetComponent<Draggable>();
        onQueueItemBecameVisible?.Invoke(_lastEnabledItem);
        queueItemBecameVisible?.Invoke();
        return _lastEnabledItem;
    }

    /// <summary>Hides all items.</summary>
    public void HideQueueItems()
    {
        foreach (SocketHandlerBase item in HeldItems)
        {
            ToggleElement(item, enable: false); // no finger can touch the item
            item.GetComponent<Draggable>()?.StopScaleTweens(); // an item that a finger has just let go is growing to its full size
            item.SetLocalScale(0);
        }
    }

    /// <summary>Hides all items, and shows the next one after the delay.</summary>
    public void StartShowProcess()
    {
        HideQueueItems();
        CancelCalls(nameof(ShowNextInQueue)); // a second call could show a second item
        CallLater(nameof(ShowNextInQueue), nextItemDelay);
        AreAllHidden = true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (autoShowHide)
        {
            onReceivedHandlerBase += Queue_OnReceived;
            onRemovedHandlerBase += Queue_OnRemoved;
        }
        if (AreAllHidden) StartShowProcess(); // the room was saved during the delay
    }

    protected override void WhenDestroyed()
    {
        onReceivedHandlerBase -= Queue_OnReceived;
        onRemovedHandlerBase -= Queue_OnRemoved;
        base.WhenDestroyed();
    }

    private void Queue_OnReceived(SocketBase socket, SocketHandlerBase item)
    {
        if (!autoShowHide) return; // switched off since WhenCreated
        CancelCalls(nameof(ShowNextInQueue)); // the delay after the last item was taken out may not be over
        HideQueueItems();
        ShowNextInQueue();
    }

    private void Queue_OnRemoved(SocketBase socket, SocketHandlerBase item)
    {
        // Code may take out a hidden item, which must be seen outside. An item that a finger takes out was shown already.
        if (item.GetComponent<Draggable>() is { IsInHand: false } thing && WasHidden(thing)) Show(item, isTouchable: true);
        if (autoShowHide) StartShowProcess();
        if (Count == 0) EventPair.Raise(onQueueEmpty, queueEmpty);
    }

    /// <summary>Returns whether a thing that has just left the socket was hidden there.</summary>
    private bool WasHidden(Draggable thing) => AreAllHidden || thing != _lastEnabledItem;

    private void Show(SocketHandlerBase item, bool isTouchable)
    {
        item.SetLocalScale(1);
        ToggleElement(item, isTouchable);
    }

    private SocketHandlerBase? ChooseNext()
    {
        List<SocketHandlerBase> queue = [.. HeldItems];
        if (queue.Count == 0) return null;
        return type switch
        {
            QueueType.FIFO => queue[0],
            QueueType.Random => queue[Chance.Range(0, queue.Count)],
            _ => queue[^1], // LIFO
        };
    }
}
