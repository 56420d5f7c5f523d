using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A sticky shelf: even a ball stops dead on it, until it is next picked up.</summary>
[Saved]
public class KinematicOnCollider : Behaviour
{
    public List<Draggable> draggables = []; // those that it has stopped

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

    public void ResetKinematicWhenDown(DownInputData inputData)
    {
        if (inputData.target is not Draggable item || item == null) return;
        item.kinematicWhenDown = false;
        item.onPointerDown -= ResetKinematicWhenDown;
        draggables.RemoveAll(listed => listed == null || listed == item);
    }
}
