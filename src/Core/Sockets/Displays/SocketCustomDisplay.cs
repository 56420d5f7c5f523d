using Framework.Actions;
using RemoveItemOptions = Framework.Core.Sockets.SocketBase.RemoveItemOptions;

namespace Framework.Extensions;

/// <summary>
/// Hands out the items in a socket one by one, as a jar of sweets does. The items in the jar are hidden. Each press on the jar brings one
/// out, and the jar's picture shows how full it is.
/// </summary>
[Saved]
public class SocketCustomDisplay : Behaviour
{
    private const int NOT_COUNTED = -1; // for both counts: the items are counted when the room is new

    public Socket socket = null!;
    public bool refillWhenAllDestroyed = true; // items that come back are handed out again only once all of them are back
    public ShouldReceiveOptions shouldReceive;
    public bool generateAtPointer = true; // an item comes out into the finger that presses the jar; this needs no generateAtTransform
    public Transform? generateAtTransform; // without generateAtPointer, the parent of an item that comes out
    public bool beginFallAfter; // an item falls as soon as it is out
    public bool spawnRandom; // any item comes out next; if not, the newest does
    public FrameworkEvent socketEmpty = new();
    public FrameworkEvent socketFull = new();
    public FrameworkEvent itemGenerated = new();
    public FrameworkEvent itemReceived = new();
    [Saved] private int initialItemsCount = NOT_COUNTED; // how many items a full jar holds
    [Saved] private int availableItemsCount = NOT_COUNTED; // how many may still be handed out

    private Clickable? _clickable;
    private ActionBaseAnimator? animator; // shows how full the socket is; its first state is for a full one
    private bool _itemWasDropped; // a finger has brought the item that the socket was offered last
    private bool shouldSkipNextRemovedEvent; // an item leaves because it may not stay, and not because it is handed out

    public event Action? OnSocketEmpty;
    public event Action? OnSocketFull;
    public event Action? OnItemGenerated;
    public event Action? OnItemReceived;

    /// <summary>Which of the items that come into the socket stay there: those from a finger, those from code, none or all.</summary>
    public enum ShouldReceiveOptions { ByDrop = 0, ByRespawn = 1, None = 2, All = 3 }

    /// <summary>Whether there is an item in the socket.</summary>
    public bool CanSpawn => socket != null && socket.Count > 0;

    /// <summary>Hands out the next item, but doesn't put it into a finger.</summary>
    /// <returns>The item, or null if there is none.</returns>
    public SocketHandlerBase? Spawn() => HandOut(toFinger: false);

    /// <summary>Takes the next item out of the socket, for the caller to place.</summary>
    /// <returns>The item, or null if there is none.</returns>
    public Draggable? GenerateDraggable() => GenerateSocketItem()?.GetComponent<Draggable>();

    /// <summary>Hides all items in the socket, and begins to listen to it.</summary>
    public void Init()
    {
        if (!IsEnabled) return;
        animator?.Display(newIndex: -1, newDirection: 0); // the state that it has already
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
        animator = (ActionBaseAnimator?)GetComponent<ActionSpriteAnimator>() ?? GetComponent<ActionGameObjectAnimator>();
        Init();
    }

    protected override void WhenDestroyed() => StopListening();

    protected virtual void Clickable_OnPointerDown(DownInputData inputData) => HandOut(toFinger: true);

    protected virtual void Socket_Received(SocketBase receiver, SocketHandlerBase item)
    {
        if (!IsEnabled) return;
        if (!KeepsArrival)
        {
            shouldSkipNextRemovedEvent = true;
            socket.TryToRemove(item, drop: true);
            shouldSkipNextRemovedEvent = false;
            return;
        }
        if (!refillWhenAllDestroyed) availableItemsCount = socket.Count;
        StartRoutine(IE_Hide(item));

        ShowHowFull();
        EventPair.Raise(OnItemReceived, itemReceived);

        bool isRefilled = socket.Count == initialItemsCount && availableItemsCount < 1;
        if (!isRefilled) return;
        availableItemsCount = initialItemsCount;
        EventPair.Raise(OnSocketFull, socketFull);
    }

    protected virtual void Socket_Removed(SocketBase holder, SocketHandlerBase item)
    {
        if (shouldSkipNextRemovedEvent || !IsEnabled) return;
        ShowHowFull();
        EventPair.Raise(OnItemGenerated, itemGenerated);
    }

    /// <summary>Whether the item that has just come into the socket may stay there.</summary>
    private bool KeepsArrival => shouldReceive switch
    {
        ShouldReceiveOptions.ByDrop => _itemWasDropped,
        ShouldReceiveOptions.ByRespawn => !_itemWasDropped,
        ShouldReceiveOptions.All => true,
        _ => false,
    };

    // Sets the state by the number of items, and doesn't count states up and down: a finger may catch an item on its way into the socket,
    // and that item then leaves without ever having arrived.
    private void ShowHowFull()
    {
        if (animator is null) return;
        int missingItems = initialItemsCount - socket.Count;
        int lastState = animator.AnimationStatesCount - 1;
        animator.Display(Math.Max(0, Math.Min(missingItems, lastState)), newDirection: 0);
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
        _itemWasDropped = zoneData is not null || dragData is not null;
        return true;
    }

    /// <summary>Takes the next item out of the socket and shows it.</summary>
    private SocketHandlerBase? HandOut(bool toFinger)
    {
        if (!IsEnabled || socket == null) return null;
        SocketHandlerBase? item = GenerateSocketItem();
        if (item != null) Present(item, toFinger);
        if (socket.Count == 0) EventPair.Raise(OnSocketEmpty, socketEmpty);
        return item;
    }

    private SocketHandlerBase? GenerateSocketItem()
    {
        if (availableItemsCount < 1) return null;
        SocketHandlerBase? item = socket.TryToRemove(spawnRandom ? RemoveItemOptions.Random : RemoveItemOptions.Last, drop: true);
        if (item is not null) availableItemsCount--;
        return item;
    }

    /// <summary>Shows an item that was taken out, and puts it where it is to appear.</summary>
    private void Present(SocketHandlerBase item, bool toFinger)
    {
        item.GameObject.IsActiveSelf = true;
        if (!item.GetComponent(out Draggable? draggable)) return;
        if (toFinger && generateAtPointer && generateAtTransform == null) this.GiveToFingerOn(_clickable, draggable);
        if (!generateAtPointer && generateAtTransform != null) item.SetParent(generateAtTransform);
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
