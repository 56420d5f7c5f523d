namespace Framework.Custom;

/// <summary>A shelf that carries only a few things. When it is full, the next thing that lands on it slips off.</summary>
[Saved]
public class MaxItemColliderSuport : Prop
{
    private const float SLIP_DISTANCE = 0.2f; // units downwards, after which the thing falls
    private const float SLIP_SECONDS = 0.1f;

    public int maxDraggable = 3;
    public List<Draggable> draggables = []; // the things that the shelf carries

    private readonly List<Draggable> _slipping = []; // the things that are just slipping off; the shelf doesn't carry them

    protected override void Start()
    {
        ForgetLostThings();
        foreach (Draggable item in draggables) item.onPointerMoved += Item_OnMoved;
        AddThingsWithoutLanding();
        WhenGone(() => draggables.ForEach(item => item?.onPointerMoved -= Item_OnMoved));
        BeforeSave(() =>
        {
            foreach (Draggable item in _slipping.ToList()) Drop(item);
        });
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item || DraggableExists(item)) return;
        AddThingsWithoutLanding(except: item); // first, because they were here before, and this one may have no room any more
        AddNewDraggable(item);
    }

    /// <summary>Whether the shelf carries a thing.</summary>
    public bool DraggableExists(Draggable item) => draggables.Contains(item);

    /// <summary>Carries one more thing, or lets it slip off if the shelf is full.</summary>
    public void AddNewDraggable(Draggable item)
    {
        ForgetLostThings();
        if (draggables.Count < maxDraggable)
        {
            item.onPointerMoved += Item_OnMoved;
            draggables.Add(item);
            return;
        }
        if (_slipping.Contains(item)) return;
        _slipping.Add(item);
        item.draggableRigidbody2D.OrNone()?.Velocity = Vector2.Zero;
        item.Transform.TweenY(item.Transform.Y - SLIP_DISTANCE, SLIP_SECONDS).WhenComplete(() => Drop(item));
    }

    /// <summary>Makes room for another thing, because this one has left the shelf.</summary>
    /// <param name="item">Null for a thing that doesn't exist any more.</param>
    public void RemoveDraggable(Draggable? item)
    {
        item?.onPointerMoved -= Item_OnMoved;
        draggables.Remove(item!);
    }

    /// <summary>Lets a thing that slips off fall, unless a finger has caught it.</summary>
    public void Drop(Draggable item)
    {
        bool wasSlipping = _slipping.Remove(item);
        if (wasSlipping && item.OrNone() is { IsInHand: false }) item.BeginFall([GetComponent<Collider2D>()!]);
    }

    /// <summary>
    /// Adds the things that are on the shelf but have never landed there: those with which the shelf was furnished, and those that have
    /// come back to it after they were thrown away.
    /// </summary>
    /// <param name="except">A thing that is just landing.</param>
    private void AddThingsWithoutLanding(Draggable? except = null)
    {
        foreach (Draggable item in GetComponent<PlacementCollider>()?.GetChildDraggables() ?? [])
        {
            bool isNew = item != except && !item.IsRespawning && !_slipping.Contains(item) && !DraggableExists(item);
            if (isNew && draggables.Count < maxDraggable) AddNewDraggable(item);
        }
    }

    private void Item_OnMoved(DragInputData inputData)
    {
        if (inputData.target is Draggable item) RemoveDraggable(item);
    }

    /// <summary>Makes room for others if things were eaten or thrown away, which happens without a finger that drags them off.</summary>
    private void ForgetLostThings()
    {
        foreach (Draggable item in draggables.FindAll(item => item == null || item.IsRespawning)) RemoveDraggable(item);
    }
}
