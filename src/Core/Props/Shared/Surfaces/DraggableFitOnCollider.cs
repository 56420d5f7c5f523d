namespace Framework.Custom;

/// <summary>A narrow shelf: what sticks out at a side is pushed onto it, and what is wider than it falls off.</summary>
[Saved]
public class DraggableFitOnCollider : Behaviour
{
    private const float SLIPS_BY = 0.2f; // units

    private Collider2D mainCollider = null!;
    private bool isTrigger;

    protected override void Start()
    {
        mainCollider = GetComponent<Collider2D>()!;
        isTrigger = mainCollider.IsTrigger;
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is { } item) Fit(item, whileTrigger: false);
    }

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other.GetComponent<Draggable>() is { } item && item.Transform.Parent == Transform) Fit(item, whileTrigger: true);
    }

    private void Fit(Draggable item, bool whileTrigger)
    {
        if (mainCollider == null) return; // touched before its first frame
        Bounds shelf = mainCollider.Bounds;
        Bounds thing = item.draggableCollider.Bounds;
        if (thing.Size.X > shelf.Size.X) StartRoutine(IE_Drop(item));
        else if (isTrigger == whileTrigger) StartRoutine(IE_Place(item));
    }

    private IEnumerator IE_Drop(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        item.Transform.LocalY -= SLIPS_BY;
        item.BeginFall([mainCollider]);
    }

    private IEnumerator IE_Place(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null) yield break;
        Bounds shelf = mainCollider.Bounds;
        Bounds thing = item.draggableCollider.Bounds;
        if (thing.Min.X < shelf.Min.X) item.Transform.LocalX += shelf.Min.X - thing.Min.X;
        else if (thing.Max.X > shelf.Max.X) item.Transform.LocalX -= thing.Max.X - shelf.Max.X;
    }
}
