namespace Framework.Custom;

/// <summary>One of a pool's holders: a body that swims with what it carries, and is not there while it is empty.</summary>
[Saved]
public class PoolSocket : Prop
{
    public Socket socket = null!;
    public Rigidbody2D rigidbody2d = null!;
    public bool isEmpty = true;
    public float massTransfere = 0.5f; // for each unit of half its item's height

    private SortingGroup? sortingGroup;

    protected override void WhenCreated() => sortingGroup = GetComponent<SortingGroup>();

    protected override void Start()
    {
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, _ => ResetSocketBehaviour());

        // A new one is filled in the very frame in which it is made.
        if (socket.Count == 0) ResetSocketBehaviour();
        else if (isEmpty) Socket_OnReceived(socket.Elements[0]);
    }

    public void AddDraggable(DraggableSocketHandler? handler, int sortingOrder)
    {
        if (handler == null) return;
        socket.TryToReceive(handler);
        sortingGroup?.SortingOrder = sortingOrder;
    }

    /// <summary>Empty, it must be in nobody's way.</summary>
    public void ResetSocketBehaviour()
    {
        rigidbody2d.BodyType = BodyType2D.Kinematic;
        rigidbody2d.Velocity = Vector2.Zero;
        rigidbody2d.IsSimulated = false;
        isEmpty = true;
    }

    public void SetSocketBehaviour(Draggable item)
    {
        rigidbody2d.BodyType = BodyType2D.Dynamic;
        rigidbody2d.IsSimulated = true;
        rigidbody2d.Mass = item.draggableCollider.Bounds.Extents.Y * massTransfere;
        isEmpty = false;
    }

    private void Socket_OnReceived(SocketHandlerBase handler)
    {
        if (handler.GetComponent<Draggable>() is { } item) SetSocketBehaviour(item);
    }
}
