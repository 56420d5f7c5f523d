using Framework.Actions;
using RemoveItemOptions = Framework.Core.Sockets.SocketBase.RemoveItemOptions;

namespace Framework.Extensions;

/// <summary>A jar of sweets: they are hidden in its socket, each press hands one out, and it shows how full it is.</summary>
[Saved]
public class SocketCustomDisplay : Behaviour
{
    private const int NOT_COUNTED = -1;

    public Socket socket = null!;
    public bool refillWhenAllDestroyed = true; // those that come back count only once all of them have
    public ShouldReceiveOptions shouldReceive;
    public bool generateAtPointer = true;
    public Transform? generateAtTransform;
    public bool beginFallAfter;
    public bool spawnRandom;
    public FrameworkEvent socketEmpty = new();
    public FrameworkEvent socketFull = new();
    public FrameworkEvent itemGenerated = new();
    public FrameworkEvent itemReceived = new();
    [Saved] private int initialItemsCount = NOT_COUNTED;
    [Saved] private int availableItemsCount = NOT_COUNTED;

    private Clickable? _clickable;
    private ActionBaseAnimator? animator; // its first state is the full one
    private bool _itemWasDropped;
    private bool shouldSkipNextRemovedEvent;

    public event Action? OnSocketEmpty;
    public event Action? OnSocketFull;
    public event Action? OnItemGenerated;
    public event Action? OnItemReceived;

    /// <summary>What it keeps: items that the child puts in, those that code returns, none or all.</summary>
    public enum ShouldReceiveOptions { ByDrop = 0, ByRespawn = 1, None = 2, All = 3 }

    public bool CanSpawn => socket != null && socket.Count > 0;

    /// <summary>Hands out the next item, to no finger.</summary>
    public SocketHandlerBase? Spawn() => HandOut(toFinger: false);

    /// <summary>Takes the next item out, and leaves it hidden for the caller to place.</summary>
    public Draggable? GenerateDraggable() => GenerateSocketItem()?.GetComponent<Draggable>();

    public void Init()
    {
        if (!IsEnabled) return;
        animator?.Display(-1, 0);
        StopListening();
        Listen();

        List<Draggable> stored = socket.GetComponentsBelow<Draggable>(includeInactive: true);
        stored.RemoveAll(item => item.GameObject == socket.GameObject); // a jar that can be carried is not in itself
        foreach (Draggable item in stored) item.GameObject.IsActiveSelf = false;
        if (initialItemsCount == NOT_COUNTED) initialItemsCount = availableItemsCount = stored.Count;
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
        StartRoutine(IE_Store(item));

        ShowHowFull();
        EventPair.Raise(OnItemReceived, itemReceived);

        if (!IsDueForRefill) return;
        availableItemsCount = initialItemsCount;
        EventPair.Raise(OnSocketFull, socketFull);
    }

    protected virtual void Socket_Removed(SocketBase holder, SocketHandlerBase item)
    {
        if (shouldSkipNextRemovedEvent || !IsEnabled) return;
        ShowHowFull();
        EventPair.Raise(OnItemGenerated, itemGenerated);
    }

    private bool IsDueForRefill => socket.Count == initialItemsCount && availableItemsCount < 1;

    private bool KeepsArrival => shouldReceive == ShouldReceiveOptions.All
        || shouldReceive == (_itemWasDropped ? ShouldReceiveOptions.ByDrop : ShouldReceiveOptions.ByRespawn);

    // By what it holds, not step by step: a sweet that a finger catches on its way in leaves without ever having come.
    private void ShowHowFull() =>
        animator?.Display(Math.Max(0, Math.Min(initialItemsCount - socket.Count, animator.AnimationStatesCount - 1)), 0);

    private void Listen()
    {
        socket.onReceivedHandlerBase += Socket_Received;
        socket.onRemovedHandlerBase += Socket_Removed;
        socket.shouldReceiveSocketHandler += ShouldReceive;
        _clickable?.onPointerDown += Clickable_OnPointerDown;
    }

    private void StopListening()
    {
        socket?.onReceivedHandlerBase -= Socket_Received;
        socket?.onRemovedHandlerBase -= Socket_Removed;
        socket?.shouldReceiveSocketHandler -= ShouldReceive;
        _clickable?.onPointerDown -= Clickable_OnPointerDown;
    }

    // It never refuses: being asked is the only moment at which a drop can be told from a return by code.
    private bool ShouldReceive(SocketHandlerBase item, ZoneEventData? zoneData, DraggableEventData? dragData)
    {
        _itemWasDropped = zoneData is not null || dragData is not null;
        return true;
    }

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

    private void Present(SocketHandlerBase item, bool toFinger)
    {
        item.GameObject.IsActiveSelf = true;
        if (!item.GetComponent(out Draggable? draggable)) return;
        if (toFinger && generateAtPointer && generateAtTransform == null) this.HandFingerOver(_clickable, draggable);
        if (!generateAtPointer && generateAtTransform != null) item.SetParent(generateAtTransform);
        if (beginFallAfter) draggable.BeginFall();
    }

    private IEnumerator IE_Store(SocketHandlerBase item)
    {
        do yield return Wait.NextFrame;
        while (item.OrNone()?.GetComponent<Draggable>() is { IsInHand: true }); // hidden, it would be pulled out unseen
        if (item != null && socket.HasElement(item)) item.GameObject.IsActiveSelf = false; // unless it was handed out again
    }
}
