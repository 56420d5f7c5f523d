namespace Framework.Extensions;

/// <summary>A rack whose things lie one above the other. Only the top one can be taken, and a light shows for each.</summary>
[Saved]
public class StackInSocket : Prop
{
    public bool setUpAutomatically; // only the save format asks for it
    public Socket socket = null!;
    public int placesCount = 5; // only the save format asks for it
    public float yDistance = 0.05f; // units from one to the next
    public Sprite? maskSprite; // only the save format asks for it
    public float placeMaskOffset; // only the save format asks for it
    public Transform? masksParent; // only the save format asks for it
    public List<SpriteRenderer> maskRenderers = []; // one light for each place, from below

    protected override void Start()
    {
        WhenReceived(socket, Pile);
        WhenRemoved(socket, item => Uncover());
        WhenLoaded(SetUpDraggablePositions);
    }

    public void SetUpDraggablePositions()
    {
        List<Draggable> pile = [.. socket.Elements.Select(item => item.OrNone()?.GetComponent<Draggable>()).OfType<Draggable>()];
        if (pile.Count == 0) pile = socket.GetComponentsBelow<Draggable>();
        foreach ((int place, Draggable item) in pile.Index())
        {
            item.sortingGroup.OrNone()?.SortingOrder = place;
            item.Transform.LocalPosition = PlaceOf(item, place);
            item.draggableRigidbody2D.OrNone()?.IsSimulated = place == pile.Count - 1;
        }
        EnableMasks();
    }

    /// <summary>Takes all of them out of the physics, so that no finger finds them.</summary>
    public void DisableRigidbodys()
    {
        foreach (SocketHandlerBase item in socket.Elements) item.OrNone()?.GetComponent<Rigidbody2D>()?.IsSimulated = false;
    }

    /// <summary>Lights as many as there are things.</summary>
    public void EnableMasks()
    {
        foreach ((int place, SpriteRenderer light) in maskRenderers.Index())
            light.OrNone()?.GameObject.IsActiveSelf = place < socket.Count;
    }

    private void Pile(SocketHandlerBase received)
    {
        DisableRigidbodys();
        if (received.GetComponent<Draggable>() is { } item)
        {
            item.draggableRigidbody2D.OrNone()?.IsSimulated = true;
            item.Transform.LocalPosition = PlaceOf(item, socket.Count - 1);
        }
        EnableMasks();
    }

    private void Uncover()
    {
        if (socket.Count > 0) socket.Elements[^1].OrNone()?.GetComponent<Rigidbody2D>()?.IsSimulated = true;
        EnableMasks();
    }

    private Vector3 PlaceOf(Draggable item, int place) =>
        new(0, item.Transform.Y - item.supportCollider.Bounds.Min.Y + yDistance * place, 0);
}
