using Framework.Actions;
using RemoveItemOptions = Framework.Core.Sockets.SocketBase.RemoveItemOptions;

namespace Framework.Extensions;

/// <summary>
/// A jar that hands out the items in a socket one by one, such as sweets. The items in the jar are hidden. Each press on the jar brings one
/// out, and the jar's picture shows how full it is.
/// </summary>
[Saved]
public class SocketCustomDisplay : Behaviour
{
    private const int NOT_COUNTED = -1; // for both counts, in a new room

    public Socket socket = null!;

    // If this is true, a jar that has handed out as many items as it can hold gives no more until it is full again. If not, an item that
    // comes back into the jar can be handed out again at once.
    public bool refillWhenAllDestroyed = true;
    public ShouldReceiveOptions shouldReceive;

    // Where an item comes out: see WayOut. If both are set, neither counts.
    public bool generateAtPointer = true;
    public Transform? generateAtTransform; // becomes the item's parent, but doesn't move the item

    // Each item begins to fall when it leaves the socket. If this is true, it begins a new fall once it is where it comes out.
    public bool beginFallAfter;
    public bool spawnRandom; // any item comes out next; if not, the newest does

    // Events for content. Components listen to the C# events below.
    public FrameworkEvent socketEmpty = new();
    public FrameworkEvent socketFull = new();
    public FrameworkEvent itemGenerated = new();
    public FrameworkEvent itemReceived = new();

    [Saved] private int initialItemsCount = NOT_COUNTED; // how many items a full jar holds: those that were in it when the room was new
    [Saved] private int availableItemsCount = NOT_COUNTED; // how many items the jar may hand out now; it may hold more

    private Clickable? _clickable; // the jar, which fingers press
    private ActionBaseAnimator? _picture; // shows how full the jar is; its first state is for a full one
    private bool _isFromFinger; // a finger has brought the item that the socket was offered last
    private bool _isThrowingOut; // an item leaves because it may not stay, and not because it is handed out

    /// <summary>The jar was asked for an item, and is empty now. Each press on an empty jar raises this again.</summary>
    public event Action? OnSocketEmpty;

    /// <summary>All items are back in the jar. This is only raised with <see cref="refillWhenAllDestroyed"/>.</summary>
    public event Action? OnSocketFull;

    /// <summary>An item has left the jar.</summary>
    public event Action? OnItemGenerated;

    /// <summary>An item has come into the jar, and stays there.</summary>
    public event Action? OnItemReceived;

    /// <summary>Which of the items that come into the socket stay there: those from a finger, those from code, none or all.</summary>
    public enum ShouldReceiveOptions { ByDrop = 0, ByRespawn = 1, None = 2, All = 3 }

    private enum Exit { IntoFinger, UnderTransform, DownFromSocket }

    /// <summary>Whether there is an item in the socket, even if it can't be handed out yet.</summary>
    public bool CanSpawn => socket != null && socket.Count > 0;

    private bool MayHandOut => availableItemsCount > 0;

    private Exit WayOut => (generateAtPointer, generateAtTransform != null) switch
    {
        (true, false) => Exit.IntoFinger, // the one that presses the jar; if none does, the item falls down
        (false, true) => Exit.UnderTransform,
        _ => Exit.DownFromSocket,
    };

    /// <summary>Hands out the next item, but doesn't put it into a finger.</summary>
    /// <returns>The item, or null if none can be handed out.</returns>
    public SocketHandlerBase? Spawn() => HandOut(toFinger: false);

    /// <summary>Takes the next item out of the socket. It falls down from there, unless the caller puts it somewhere else.</summary>
    /// <returns>The item, or null if none can be handed out.</returns>
    public Draggable? GenerateDraggable() => TakeOutNext()?.GetComponent<Draggable>();

    /// <summary>Hides all items in the socket, and begins to listen to it.</summary>
    public void Init()
    {
        if (!IsEnabled) return;
        _picture?.Display(newIndex: -1, newDirection: 0); // -1 stands for the frame that it had when it was saved
        StopListening();
        Listen();

        List<Draggable> stored = socket.GetComponentsBelow<Draggable>(includeInactive: true);
        stored.RemoveAll(item => item.GameObject == socket.GameObject); // a jar that can be carried is found too, but is not in itself
        foreach (Draggable item in stored) item.GameObject.IsActiveSelf = false;
        if (initialItemsCount != NOT_COUNTED) return;
        initialItemsCount = stored.Count;
        availableItemsCount = stored.Count;
    }

    protected override void Start()
    {
        if (socket == null)
        {
            Debug.LogWarning($"{GetType().Name} missing Socket on {Name} object.");
            return;
        }
        _clickable = GetComponent<Clickable>();
        _picture = (ActionBaseAnimator?)GetComponent<ActionSpriteAnimator>() ?? GetComponent<ActionGameObjectAnimator>();
        Init();
    }

    protected override void WhenDestroyed() => StopListening();

    protected virtual void Clickable_OnPointerDown(DownInputData inputData) => HandOut(toFinger: true);

    protected virtual void Socket_Received(SocketBase receiver, SocketHandlerBase item)
    {
        if (!IsEnabled) return;
        if (!MayStay())
        {
            ThrowOut(item);
            return;
        }
        if (!refillWhenAllDestroyed) availableItemsCount = socket.Count;
        StartRoutine(IE_Hide(item));

        ShowHowFull();
        EventPair.Raise(OnItemReceived, itemReceived);

        bool isRefilled = refillWhenAllDestroyed && !MayHandOut && socket.Count == initialItemsCount;
        if (!isRefilled) return;
        availableItemsCount = initialItemsCount;
        EventPair.Raise(OnSocketFull, socketFull);
    }

    protected virtual void Socket_Removed(SocketBase holder, SocketHandlerBase item)
    {
        if (_isThrowingOut || !IsEnabled) return;
        ShowHowFull();
        EventPair.Raise(OnItemGenerated, itemGenerated);
    }

    private void Listen()
    {
        socket.onReceivedHandlerBase += Socket_Received;
        socket.onRemovedHandlerBase += Socket_Removed;
        socket.shouldReceiveSocketHandler += NoteWhoBringsItem;
        _clickable?.onPointerDown += Clickable_OnPointerDown;
    }

    private void StopListening()
    {
        socket?.onReceivedHandlerBase -= Socket_Received;
        socket?.onRemovedHandlerBase -= Socket_Removed;
        socket?.shouldReceiveSocketHandler -= NoteWhoBringsItem;
        _clickable?.onPointerDown -= Clickable_OnPointerDown;
    }

    /// <summary>Notes whether a finger or code brings an item, as nothing tells this once the item has arrived.</summary>
    /// <returns>Always true, as this is no reason to refuse an item.</returns>
    private bool NoteWhoBringsItem(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData)
    {
        _isFromFinger = zoneData is not null || dragData is not null;
        return true;
    }

    /// <summary>Returns whether the item that has just come into the socket may stay there.</summary>
    private bool MayStay() => shouldReceive switch
    {
        ShouldReceiveOptions.ByDrop => _isFromFinger,
        ShouldReceiveOptions.ByRespawn => !_isFromFinger,
        ShouldReceiveOptions.All => true,
        _ => false,
    };

    private void ThrowOut(SocketHandlerBase item)
    {
        _isThrowingOut = true;
        socket.TryToRemove(item, drop: true);
        _isThrowingOut = false;
    }

    // Sets the state by the number of items, and doesn't count states up and down: a finger may catch an item on its way into the socket,
    // and that item then leaves without ever having arrived.
    private void ShowHowFull()
    {
        if (_picture is null) return;
        int missingItems = initialItemsCount - socket.Count;
        int lastState = _picture.AnimationStatesCount - 1;
        _picture.Display(Math.Max(0, Math.Min(missingItems, lastState)), newDirection: 0);
    }

    /// <summary>Takes the next item out of the socket, and brings it to where it is to come out.</summary>
    /// <param name="toFinger">Whether a finger has pressed the jar, and may get the item.</param>
    /// <returns>The item, or null if none can be handed out.</returns>
    private SocketHandlerBase? HandOut(bool toFinger)
    {
        if (!IsEnabled || socket == null) return null;
        SocketHandlerBase? item = TakeOutNext();
        if (item != null) BringOut(item, toFinger);
        if (socket.Count == 0) EventPair.Raise(OnSocketEmpty, socketEmpty);
        return item;
    }

    /// <summary>Takes the next item out of the socket, if one can be handed out. It is shown, and begins to fall.</summary>
    private SocketHandlerBase? TakeOutNext()
    {
        if (!MayHandOut) return null;
        SocketHandlerBase? item = socket.TryToRemove(spawnRandom ? RemoveItemOptions.Random : RemoveItemOptions.Last, drop: true);
        if (item is not null) availableItemsCount--;
        return item;
    }

    private void BringOut(SocketHandlerBase item, bool toFinger)
    {
        item.GameObject.IsActiveSelf = true; // a listener may have hidden it when it left the socket
        if (!item.GetComponent(out Draggable? draggable)) return;
        if (WayOut == Exit.IntoFinger && toFinger) this.GiveToFingerOn(_clickable, draggable);
        if (WayOut == Exit.UnderTransform) item.SetParent(generateAtTransform);
        if (beginFallAfter) draggable.BeginFall();
    }

    /// <summary>Hides an item that has come into the socket, once no finger holds it and unless it has left again.</summary>
    private IEnumerator IE_Hide(SocketHandlerBase item)
    {
        yield return Wait.NextFrame;
        while (item.OrNone()?.GetComponent<Draggable>() is { IsInHand: true }) yield return Wait.NextFrame;
        if (item != null && socket.HasElement(item)) item.GameObject.IsActiveSelf = false;
    }
}
