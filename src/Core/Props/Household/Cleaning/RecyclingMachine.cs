namespace Framework.Custom;

/// <summary>It takes rubbish that it knows by its picture, and gives out something new; what it doesn't know it throws out.</summary>
[Saved]
public class RecyclingMachine : Prop
{
    public RecyclePack[] recyclePacks = []; // the first that fits counts
    public Socket recyclableItemsSocket = null!;
    public Socket socketToSpawn = null!;
    public SpriteCompare? spriteCompare; // only the save format asks for it
    public Draggable? _currentItemDraggable; // what is becoming something new
    public FrameworkEvent OnRecyclableItemReceived = new();
    public FrameworkEvent OnRecyclableItemRemoved = new();
    public FrameworkEvent OnItemRecycled = new();

    protected override void Start()
    {
        WhenReceived(recyclableItemsSocket, Recycle);
        WhenRemoved(recyclableItemsSocket, _ => OnRecyclableItemRemoved.Invoke());
        WhenReceived(socketToSpawn, _ => OnItemRecycled.Invoke());
        WhenLoaded(FinishWhatWasLeft);
    }

    public void TyToDestroyRecycledItem()
    {
        _currentItemDraggable.OrNone()?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        _currentItemDraggable = null;
    }

    // Left while the new thing was still on its way, the old one would lie in the machine for good.
    private void FinishWhatWasLeft()
    {
        if (_currentItemDraggable != null) OnItemRecycled.Invoke();
    }

    private void Recycle(SocketHandlerBase rubbish)
    {
        socketToSpawn.TryToRemoveAll(drop: true);
        if (rubbish.GetComponentBelow<SpriteRenderer>()?.Sprite is not { } picture) return;

        string name = picture.Name.ToLowerInvariant();
        if (Array.Find(recyclePacks, pack => name.Contains(pack.recyclableName, StringComparison.Ordinal)) is not { } known)
        {
            recyclableItemsSocket.TryToRemoveAll(drop: true);
            return;
        }

        OnRecyclableItemReceived.Invoke();
        GameObject product = Clone(known.result);
        product.Transform.LocalPosition = Vector3.Zero;
        socketToSpawn.TryToReceive(product.Transform);
        _currentItemDraggable = rubbish.GetComponent<Draggable>();
    }

    /// <summary>What becomes of one kind of rubbish.</summary>
    [Saved]
    public class RecyclePack
    {
        public string recyclableName = ""; // in lower case, a part of its picture's name
        public GameObject result = null!;
    }
}
