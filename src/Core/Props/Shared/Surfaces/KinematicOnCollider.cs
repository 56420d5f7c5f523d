using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A sticky shelf. Even things that bounce or roll, such as balls, stay where they land on it, until a finger picks them up.
/// </summary>
[Saved]
public class KinematicOnCollider : Behaviour
{
    // The bouncing things that lie on the shelf. Their kinematicWhenDown is on for as long as they lie here, which keeps them from
    // bouncing.
    public List<Draggable> draggables = [];

    protected override void Start()
    {
        foreach (Draggable item in draggables) item?.onPointerDown += ResetKinematicWhenDown;
    }

    protected override void WhenDestroyed()
    {
        foreach (Draggable item in draggables) item?.onPointerDown -= ResetKinematicWhenDown;
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is not { kinematicWhenDown: false } item) return;
        if (item.GetComponent<DraggableSocketHandler>() is not { InSocket: false }) return;
        if (item.GetComponent<DraggableStackable>() is { IsInStack: true }) return;

        draggables.Add(item);
        item.onPointerDown += ResetKinematicWhenDown;
        item.kinematicWhenDown = true;
        item.Rest();
    }

    /// <summary>Lets a thing that a finger picks up bounce again.</summary>
    public void ResetKinematicWhenDown(DownInputData inputData)
    {
        if (inputData.target is not Draggable item || item == null) return;
        item.kinematicWhenDown = false;
        item.onPointerDown -= ResetKinematicWhenDown;
        draggables.RemoveAll(listed => listed == null || listed == item);
    }
}
