namespace Framework.Custom;

/// <summary>
/// A machine that turns rubbish into something new: a can goes in, and a bell comes out. It knows rubbish by the name of its picture, and
/// throws out whatever it doesn't know.
/// </summary>
[Saved]
public class RecyclingMachine : Prop
{
    public RecyclePack[] recyclePacks = []; // the first one that fits some rubbish counts
    public Socket recyclableItemsSocket = null!; // the funnel for rubbish
    public Socket socketToSpawn = null!; // the tray for new things
    public SpriteCompare? spriteCompare; // not used: kept for the save format
    public Draggable? _currentItemDraggable; // the rubbish that is becoming something new, until content calls TyToDestroyRecycledItem
    public FrameworkEvent OnRecyclableItemReceived = new(); // the machine knows the rubbish, and begins
    public FrameworkEvent OnRecyclableItemRemoved = new();
    public FrameworkEvent OnItemRecycled = new(); // the new thing is in the tray: content must call TyToDestroyRecycledItem then

    protected override void Start()
    {
        WhenReceived(recyclableItemsSocket, Recycle);
        WhenRemoved(recyclableItemsSocket, _ => OnRecyclableItemRemoved.Invoke());
        WhenReceived(socketToSpawn, _ => OnItemRecycled.Invoke());
        WhenLoaded(FinishLastVisitsWork);
    }

    /// <summary>Makes the rubbish vanish that has become something new. The rubbish comes back later, where it was at first.</summary>
    public void TyToDestroyRecycledItem()
    {
        _currentItemDraggable.OrNone()?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        _currentItemDraggable = null;
    }

    /// <summary>
    /// Gets rid of old rubbish if the child left before the new thing was in the tray. Otherwise, it would lie in the machine for good.
    /// </summary>
    private void FinishLastVisitsWork()
    {
        if (_currentItemDraggable != null) OnItemRecycled.Invoke();
    }

    private void Recycle(SocketHandlerBase rubbish)
    {
        socketToSpawn.TryToRemoveAll(drop: true);
        if (rubbish.GetComponentBelow<SpriteRenderer>()?.Sprite is not { } picture) return;

        string pictureName = picture.Name.ToLowerInvariant();
        RecyclePack? recipe = Array.Find(recyclePacks, pack => pictureName.Contains(pack.recyclableName, StringComparison.Ordinal));
        if (recipe is null)
        {
            recyclableItemsSocket.TryToRemoveAll(drop: true);
            return;
        }

        OnRecyclableItemReceived.Invoke();
        GameObject product = Clone(recipe.result);
        product.Transform.LocalPosition = Vector3.Zero;
        socketToSpawn.TryToReceive(product.Transform); // the tray tells only in one of the next frames that it has the thing
        _currentItemDraggable = rubbish.GetComponent<Draggable>();
    }

    /// <summary>Says what one kind of rubbish becomes.</summary>
    [Saved]
    public class RecyclePack
    {
        // A part of the name of the rubbish's picture, in lower case. It must not be a part of the names of other pictures.
        public string recyclableName = "";

        public GameObject result = null!; // the template of the new thing
    }
}
