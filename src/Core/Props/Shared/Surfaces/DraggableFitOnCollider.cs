namespace Framework.Custom;

/// <summary>A narrow shelf. A thing that sticks out at a side is moved onto it, and a thing that is too wide falls off.</summary>
[Saved]
public class DraggableFitOnCollider : Behaviour
{
    private const float DROP_BELOW = 0.2f; // units below the shelf, from where a thing falls on without touching it again

    private Collider2D _shelf = null!;
    private bool _isArea; // whether the shelf is an area in which things stand, and not a solid board that they hit

    protected override void Start()
    {
        _shelf = GetComponent<Collider2D>()!;
        _isArea = _shelf.IsTrigger;
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is { } item) Fit(item, isOnShelf: !_isArea);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponent<Draggable>() is { } item && item.Transform.Parent == Transform) Fit(item, isOnShelf: _isArea);
    }

    /// <param name="isOnShelf">
    /// Whether the thing stands on the shelf. A touch shows that of a solid board, and an entry shows it of an area. At the other event,
    /// the thing falls off if it is too wide, but it isn't moved.
    /// </param>
    private void Fit(Draggable item, bool isOnShelf)
    {
        if (_shelf == null) return; // a thing can touch the shelf before the shelf has started
        bool isTooWide = item.draggableCollider.Bounds.Size.X > _shelf.Bounds.Size.X;
        if (isTooWide) StartRoutine(IE_LetFall(item));
        else if (isOnShelf) StartRoutine(IE_MoveOntoShelf(item));
    }

    // The two routines below wait for the end of the frame: the thing itself hears of its landing later in this frame, and would undo what
    // they do.

    private IEnumerator IE_LetFall(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        item.Transform.LocalY -= DROP_BELOW;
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
