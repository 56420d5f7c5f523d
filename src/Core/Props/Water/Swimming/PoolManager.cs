namespace Framework.Custom;

/// <summary>
/// The water of a swimming pool. A thing or person that falls into it, or is let go in it, gets a holder that floats about with them and
/// bumps into the others.
/// </summary>
[Saved]
public class PoolManager : Behaviour
{
    private const float MAX_FALL_IF_JUST_LET_GO = 0.05f; // units: a thing that has fallen further was let go above the water

    public int maxAcceptedItems = 3; // how many can float at the same time
    public float fallDetectionSenzitivity = -0.5f; // units a second; a thing falls into the pool if its upward speed is below this
    public bool discardIfFull; // whether a newcomer to a full pool gets the newest holder, which drops what it has
    public GameObject socketHolder = null!; // the template of a holder, with a PoolSocket
    public List<PoolSocket> charactersHolders = []; // all holders, from the oldest to the newest; some may be empty

    private int _frontSortingOrder; // the sorting order of the latest newcomer, who is drawn before all others

    protected override void Start()
    {
        foreach (PoolSocket holder in charactersHolders)
            _frontSortingOrder = Math.Max(_frontSortingOrder, holder.GetComponent<SortingGroup>()?.SortingOrder ?? 0);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        // A thing's trigger may be much wider than the thing, and reach into the water as it falls past the rim. So only its solid foot
        // counts.
        if (other.IsTrigger) return;
        if (other.GetComponent<DraggableSocketHandler>() is not { InSocket: false } item) return;
        if (item.GetComponent<Rigidbody2D>() is not { } body) return;

        bool hasFallenIn = body.Velocity.Y < fallDetectionSenzitivity;
        if (hasFallenIn || IsLetGoInWater(item.draggable)) TryToAddDraggableToSocket(item);
    }

    /// <summary>Makes a thing float where it is, unless the pool is full.</summary>
    public void TryToAddDraggableToSocket(DraggableSocketHandler handler)
    {
        if (GetSocket(handler) is not { } holder) return;
        holder.Transform.Rotation = Quaternion.Identity;
        holder.Transform.Position = handler.Transform.Position;
        holder.rigidbody2d.AngularVelocity = 0;
        holder.rigidbody2d.Velocity = handler.GetComponent<Rigidbody2D>()?.Velocity ?? Vector2.Zero;
        _frontSortingOrder++;
        holder.AddDraggable(handler, _frontSortingOrder);
    }

    /// <summary>
    /// Gets an empty holder for a newcomer, or makes one. If the pool is full, this may make the newest holder drop what it has: see
    /// <see cref="discardIfFull"/>.
    /// </summary>
    /// <returns>Null if the pool is full and stays so.</returns>
    public PoolSocket? GetSocket(DraggableSocketHandler handler)
    {
        // A new holder counts as empty until its Start, though its socket may have taken something before.
        if (charactersHolders.Find(holder => holder.isEmpty && !holder.socket.IsFull) is { } free) return free;

        if (charactersHolders.Count < maxAcceptedItems) return CreateNewPoolHolder(handler);
        if (!discardIfFull || charactersHolders is not [.., var newest]) return null;
        return newest.socket.TryToRemoveAll(drop: true) ? newest : null;
    }

    /// <summary>Adds an empty holder at the position of a newcomer.</summary>
    public PoolSocket CreateNewPoolHolder(DraggableSocketHandler handler)
    {
        GameObject copy = Clone(socketHolder, handler.Transform.Position, Quaternion.Identity);
        copy.Transform.SetParent(Transform);
        PoolSocket holder = copy.GetComponent<PoolSocket>()!;
        charactersHolders.Add(holder);
        return holder;
    }

    /// <summary>
    /// Returns whether a finger has just let a thing go inside the water, where the thing has no speed yet. This doesn't count for a thing
    /// that is put back where it lay: it sinks to the bottom again.
    /// </summary>
    private static bool IsLetGoInWater(Draggable? item) =>
        item is { IsFalling: true, FallenDistance: < MAX_FALL_IF_JUST_LET_GO, IsPutBack: false };
}
