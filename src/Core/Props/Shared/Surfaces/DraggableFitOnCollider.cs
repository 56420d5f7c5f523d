namespace Framework.Custom;

/// <summary>A narrow shelf. A thing that sticks out at a side is moved onto it, and a thing that is too wide falls off.</summary>
[Saved]
public class DraggableFitOnCollider : Behaviour
{
    private const float FALLS_FROM = 0.2f; // units below the shelf, where it doesn't catch the thing again

    private Collider2D _shelf = null!;
    private bool _isTrigger; // a trigger notices things that pass through it, and any other shelf those that hit it

    protected override void Start()
    {
        _shelf = GetComponent<Collider2D>()!;
        _isTrigger = _shelf.IsTrigger;
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is { } item) Fit(item, mayMove: !_isTrigger);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponent<Draggable>() is { } item && item.Transform.Parent == Transform) Fit(item, mayMove: _isTrigger);
    }

    /// <param name="mayMove">Whether a thing that sticks out is moved.</param>
    private void Fit(Draggable item, bool mayMove)
    {
        if (_shelf == null) return; // a thing can touch the shelf before the shelf has started
        bool isTooWide = item.draggableCollider.Bounds.Size.X > _shelf.Bounds.Size.X;
        if (isTooWide) StartRoutine(IE_LetFall(item));
        else if (mayMove) StartRoutine(IE_MoveOntoShelf(item));
    }

    // Both routines wait for the end of the frame, because the thing itself lands later in this frame.

    private IEnumerator IE_LetFall(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        item.Transform.LocalY -= FALLS_FROM;
        item.BeginFall([_shelf]);
    }

    private IEnumerator IE_MoveOntoShelf(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        Bounds shelf = _shelf.Bounds;
        Bounds thing = item.draggableCollider.Bounds;
        if (thing.Min.X < shelf.Min.X) item.Transform.LocalX += shelf.Min.X - thing.Min.X;
        else if (thing.Max.X > shelf.Max.X) item.Transform.LocalX -= thing.Max.X - shelf.Max.X;
    }
}
