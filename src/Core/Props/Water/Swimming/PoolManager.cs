namespace Framework.Custom;

/// <summary>A swimming pool: whatever falls into it, or is let go in it, gets a holder, and floats and bumps with that.</summary>
[Saved]
public class PoolManager : Behaviour
{
    private const float JUST_LET_GO = 0.05f; // units of a fall

    public int maxAcceptedItems = 3;
    public float fallDetectionSenzitivity = -0.5f; // units a second, upwards: slower things drift by
    public bool discardIfFull; // the last holder drops what it has, for the newcomer
    public GameObject socketHolder = null!; // a template
    public List<PoolSocket> charactersHolders = []; // in the order in which they were made

    private Rigidbody2D? currentRigidbody2D;
    private DraggableSocketHandler? currentDraggableHandler;
    private int currentSortingOrder;

    // The newcomer is in front of all who swam here before, also in the last game.
    protected override void Start()
    {
        foreach (PoolSocket holder in charactersHolders)
            currentSortingOrder = Math.Max(currentSortingOrder, holder.GetComponent<SortingGroup>()?.SortingOrder ?? 0);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        // Only what a thing stands on counts: it may be much wider, and fall past the rim.
        if (other.IsTrigger || other.GetComponent<DraggableSocketHandler>() is not { InSocket: false } item) return;
        if (item.GetComponent<Rigidbody2D>() is not { } body) return;

        currentDraggableHandler = item;
        currentRigidbody2D = body;
        if (body.Velocity.Y < fallDetectionSenzitivity || IsLetGoHere(item.draggable)) TryToAddDraggableToSocket(item);
        currentDraggableHandler = null;
    }

    public void TryToAddDraggableToSocket(DraggableSocketHandler handler)
    {
        if (GetSocket(handler) is not { } holder) return;
        currentRigidbody2D = handler.GetComponent<Rigidbody2D>();
        holder.Transform.Rotation = Quaternion.Identity;
        holder.Transform.Position = handler.Transform.Position;
        holder.rigidbody2d.AngularVelocity = 0;
        holder.rigidbody2d.Velocity = currentRigidbody2D?.Velocity ?? Vector2.Zero;
        holder.AddDraggable(handler, ++currentSortingOrder);
    }

    /// <returns>None if the pool is full.</returns>
    public PoolSocket? GetSocket(DraggableSocketHandler handler)
    {
        if (charactersHolders.Find(holder => holder.isEmpty && !holder.socket.IsFull) is { } free) return free;
        if (charactersHolders.Count < maxAcceptedItems) return CreateNewPoolHolder(handler);
        if (!discardIfFull || charactersHolders is not [.., var last]) return null;
        return last.socket.TryToRemoveAll(drop: true) ? last : null;
    }

    public PoolSocket CreateNewPoolHolder(DraggableSocketHandler handler)
    {
        GameObject copy = Clone(socketHolder, handler.Transform.Position, Quaternion.Identity);
        copy.Transform.SetParent(Transform);
        PoolSocket holder = copy.GetComponent<PoolSocket>()!;
        charactersHolders.Add(holder);
        return holder;
    }

    // From a finger it enters the physics inside the water, before it has any speed. What was hardly lifted sinks back to the bottom.
    private static bool IsLetGoHere(Draggable? item) => item is { IsFalling: true, HasFallen: < JUST_LET_GO, IsPutBack: false };
}
