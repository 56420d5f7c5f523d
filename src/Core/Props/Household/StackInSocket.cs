namespace Framework.Extensions;

/// <summary>
/// A rack in which things, such as trays, lie one above the other. A finger can take only the top one. As many lights are on as there
/// are things.
/// </summary>
[Saved]
public class StackInSocket : Prop
{
    public bool setUpAutomatically; // not used: kept for the save format
    public Socket socket = null!; // holds the things, from the lowest up
    public int placesCount = 5; // not used: kept for the save format
    public float yDistance = 0.05f; // units from one thing to the next
    public Sprite? maskSprite; // not used: kept for the save format
    public float placeMaskOffset; // not used: kept for the save format
    public Transform? masksParent; // not used: kept for the save format
    public List<SpriteRenderer> maskRenderers = []; // the lights, from the lowest up; in names, they are called masks

    protected override void Start()
    {
        WhenReceived(socket, PutOnTop);
        WhenRemoved(socket, _ => FreeTop());
        WhenLoaded(SetUpDraggablePositions);
    }

    /// <summary>Lays all things one above the other, and lets a finger take the top one.</summary>
    public void SetUpDraggablePositions()
    {
        List<Draggable> pile = [.. socket.Elements.Select(item => item.OrNone()?.GetComponent<Draggable>()).OfType<Draggable>()];
        if (pile.Count == 0) pile = socket.GetComponentsBelow<Draggable>(); // the socket may not know yet what lies in it
        foreach ((int level, Draggable item) in pile.Index())
        {
            item.sortingGroup.OrNone()?.SortingOrder = level;
            item.Transform.LocalPosition = FindPosition(item, level);
            bool isOnTop = level == pile.Count - 1;
            item.draggableRigidbody2D.OrNone()?.IsSimulated = isOnTop; // a finger finds only what is simulated
        }
        EnableMasks();
    }

    /// <summary>Takes all things out of the physics, so that no finger finds them.</summary>
    public void DisableRigidbodys()
    {
        foreach (SocketHandlerBase item in socket.Elements) item.OrNone()?.GetComponent<Rigidbody2D>()?.IsSimulated = false;
    }

    /// <summary>Turns on as many lights as there are things.</summary>
    public void EnableMasks()
    {
        foreach ((int index, SpriteRenderer light) in maskRenderers.Index())
            light.OrNone()?.GameObject.IsActiveSelf = index < socket.Count;
    }

    private void PutOnTop(SocketHandlerBase received)
    {
        DisableRigidbodys();
        if (received.GetComponent<Draggable>() is { } item)
        {
            item.draggableRigidbody2D.OrNone()?.IsSimulated = true;
            item.Transform.LocalPosition = FindPosition(item, socket.Count - 1);
        }
        EnableMasks();
    }

    /// <summary>Lets a finger take the thing that is on top now.</summary>
    private void FreeTop()
    {
        if (socket.Count > 0) socket.Elements[^1].OrNone()?.GetComponent<Rigidbody2D>()?.IsSimulated = true;
        EnableMasks();
    }

    /// <summary>Finds the local position of a thing on this level, counted from 0 at the bottom.</summary>
    private Vector3 FindPosition(Draggable item, int level)
    {
        float pivotAboveFoot = item.Transform.Y - item.supportCollider.Bounds.Min.Y;
        return new Vector3(0, pivotAboveFoot + yDistance * level, 0);
    }
}
