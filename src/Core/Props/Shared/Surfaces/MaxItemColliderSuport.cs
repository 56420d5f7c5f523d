namespace Framework.Custom;

/// <summary>A shelf that carries only so many things. The next one slides off.</summary>
[Saved]
public class MaxItemColliderSuport : Prop
{
    // Units, seconds.
    private const float SLIPS_BY = 0.2f;
    private const float SLIPS_FOR = 0.1f;

    public int maxDraggable = 3;
    public List<Draggable> draggables = []; // those that it carries

    private readonly List<Draggable> _slipping = [];

    protected override void Start()
    {
        ForgetLost();
        foreach (Draggable item in draggables) item.onPointerMoved += Item_OnMoved;
        CountWhatNeverFell();
        WhenGone(() => draggables.ForEach(item => item?.onPointerMoved -= Item_OnMoved));
        BeforeSave(() => _slipping.ToList().ForEach(Drop));
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item || DraggableExists(item)) return;
        CountWhatNeverFell(besides: item);
        AddNewDraggable(item);
    }

    public bool DraggableExists(Draggable item) => draggables.Contains(item);

    /// <summary>Carries the thing as well, or lets it slide off.</summary>
    public void AddNewDraggable(Draggable item)
    {
        ForgetLost();
        if (draggables.Count < maxDraggable)
        {
            item.onPointerMoved += Item_OnMoved;
            draggables.Add(item);
            return;
        }
        if (_slipping.Contains(item)) return;
        _slipping.Add(item);
        item.draggableRigidbody2D.OrNone()?.Velocity = Vector2.Zero;
        item.Transform.TweenY(item.Transform.Y - SLIPS_BY, SLIPS_FOR).WhenComplete(() => Drop(item));
    }

    public void RemoveDraggable(Draggable item)
    {
        item?.onPointerMoved -= Item_OnMoved;
        draggables.Remove(item!);
    }

    public void Drop(Draggable item)
    {
        if (_slipping.Remove(item) && item is { IsInHand: false } && item != null) item.BeginFall([GetComponent<Collider2D>()!]);
    }

    // It was furnished with them, or they have grown back on it.
    private void CountWhatNeverFell(Draggable? besides = null)
    {
        foreach (Draggable item in GetComponent<PlacementCollider>()?.GetChildDraggables() ?? [])
        {
            bool isNew = item != besides && !item.IsRespawning && !_slipping.Contains(item) && !DraggableExists(item);
            if (isNew && draggables.Count < maxDraggable) AddNewDraggable(item);
        }
    }

    private void Item_OnMoved(DragInputData inputData)
    {
        if (inputData.target is Draggable item) RemoveDraggable(item);
    }

    // Eaten or thrown away, a thing makes room without having been dragged off.
    private void ForgetLost()
    {
        foreach (Draggable item in draggables.FindAll(item => item == null || item.IsRespawning)) RemoveDraggable(item);
    }
}
