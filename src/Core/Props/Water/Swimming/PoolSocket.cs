namespace Framework.Custom;

/// <summary>
/// A holder in a swimming pool: a body that floats about with the thing or person in its socket. While it is empty, nothing bumps into it.
/// </summary>
[Saved]
public class PoolSocket : Prop
{
    public Socket socket = null!;
    public Rigidbody2D rigidbody2d = null!;
    public bool isEmpty = true; // whether the body is out of the physics, because there is nothing to float
    public float massTransfere = 0.5f; // mass for each unit of half the height of what floats

    private SortingGroup? _sortingGroup;

    protected override void WhenCreated() => _sortingGroup = GetComponent<SortingGroup>();

    protected override void Start()
    {
        WhenReceived(socket, BeginToFloat);
        WhenRemoved(socket, _ => ResetSocketBehaviour());

        // A new holder gets its first thing in the frame in which it is made, before this component listens to the socket.
        if (socket.Count == 0) ResetSocketBehaviour();
        else if (isEmpty) BeginToFloat(socket.Elements[0]);
    }

    /// <summary>Puts a thing into the socket.</summary>
    /// <param name="sortingOrder">The order in which this holder is drawn among the others from now on.</param>
    public void AddDraggable(DraggableSocketHandler? handler, int sortingOrder)
    {
        if (handler == null) return;
        socket.TryToReceive(handler);
        _sortingGroup?.SortingOrder = sortingOrder;
    }

    /// <summary>Takes the empty body out of the physics, where others would bump into it.</summary>
    public void ResetSocketBehaviour()
    {
        rigidbody2d.BodyType = BodyType2D.Kinematic;
        rigidbody2d.Velocity = Vector2.Zero;
        rigidbody2d.IsSimulated = false;
        isEmpty = true;
    }

    /// <summary>Lets the physics move the body, which is heavier the taller its thing is.</summary>
    public void SetSocketBehaviour(Draggable item)
    {
        rigidbody2d.BodyType = BodyType2D.Dynamic;
        rigidbody2d.IsSimulated = true;
        rigidbody2d.Mass = item.draggableCollider.Bounds.Extents.Y * massTransfere;
        isEmpty = false;
    }

    private void BeginToFloat(SocketHandlerBase handler)
    {
        if (handler.GetComponent<Draggable>() is { } item) SetSocketBehaviour(item);
    }
}
