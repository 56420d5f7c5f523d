namespace Framework.Extensions;

/// <summary>A socket that shows one of its items at a time, and the next a while after that one was taken.</summary>
[Saved]
public class SocketQueueDisplay : Socket
{
    public float nextItemDelay = 10; // seconds
    public QueueType type;
    public bool autoShowHide = true;
    public FrameworkEvent queueItemBecameVisible = new();
    public FrameworkEvent queueEmpty = new();
    [Saved] private bool _showInvokeCalled;
    [Saved] private Draggable? _lastEnabledItem;

    public event Action<Draggable?>? onQueueItemBecameVisible;

    public event Action? onQueueEmpty;

    /// <summary>Which is shown: the newest, the oldest or any.</summary>
    public enum QueueType { LIFO = 0, FIFO = 1, Random = 2 }

    public Draggable? LastEnabledItem => _lastEnabledItem.OrNone();

    public Draggable? ShowNextInQueue(bool enableColliders = true)
    {
        List<SocketHandlerBase> queue = [.. Held];
        if (queue.Count == 0) return null;
        SocketHandlerBase next = type switch
        {
            QueueType.FIFO => queue[0],
            QueueType.Random => queue[Chance.Range(0, queue.Count)],
            _ => queue[^1],
        };
        _showInvokeCalled = false;
        next.SetLocalScale(1);
        ToggleElement(next, enableColliders);
        _lastEnabledItem = next.GetComponent<Draggable>();
        onQueueItemBecameVisible?.Invoke(_lastEnabledItem);
        queueItemBecameVisible?.Invoke();
        return _lastEnabledItem;
    }

    public void HideQueueItems()
    {
        foreach (SocketHandlerBase item in Held)
        {
            ToggleElement(item, false);
            item.GetComponent<Draggable>()?.StopScaleTweens(); // one just let go is on its way to full size
            item.SetLocalScale(0);
        }
    }

    /// <summary>Hides all, and shows the next after the delay.</summary>
    public void StartShowProcess()
    {
        HideQueueItems();
        CancelCalls(nameof(ShowNextInQueue)); // two calls might show two items
        CallLater(nameof(ShowNextInQueue), nextItemDelay);
        _showInvokeCalled = true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (autoShowHide)
        {
            onReceivedHandlerBase += Queue_OnReceived;
            onRemovedHandlerBase += Queue_OnRemoved;
        }
        if (_showInvokeCalled) StartShowProcess();
    }

    protected override void WhenDestroyed()
    {
        onReceivedHandlerBase -= Queue_OnReceived;
        onRemovedHandlerBase -= Queue_OnRemoved;
        base.WhenDestroyed();
    }

    private void Queue_OnReceived(SocketBase socket, SocketHandlerBase item)
    {
        if (!autoShowHide) return;
        HideQueueItems();
        ShowNextInQueue();
        CancelCalls(nameof(ShowNextInQueue));
    }

    private void Queue_OnRemoved(SocketBase socket, SocketHandlerBase item)
    {
        // One that code takes out of turn would stay a speck that nobody can touch.
        if (item.GetComponent<Draggable>() is { IsInHand: false } taken && (_showInvokeCalled || taken != _lastEnabledItem))
        {
            item.SetLocalScale(1);
            ToggleElement(item, true);
        }
        if (autoShowHide) StartShowProcess();
        if (Count == 0) EventPair.Raise(onQueueEmpty, queueEmpty);
    }
}
