using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A sticky shelf. Even things that bounce or roll, such as balls, stay where they land on it, until a finger picks them up.
/// </summary>
[Saved]
public class KinematicOnCollider : Behaviour
{
    public List<Draggable> draggables = []; // the bouncing things that lie on the shelf; others stay where they land by themselves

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
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is not { } item) return;
        bool isBouncing = !item.kinematicWhenDown;
        bool isLoose = item.GetComponent<DraggableSocketHandler>() is { InSocket: false }
            && item.GetComponent<DraggableStackable>() is not { IsInStack: true };
        if (!isBouncing || !isLoose) return;

        draggables.Add(item);
        item.onPointerDown += ResetKinematicWhenDown;
        item.kinematicWhenDown = true; // it doesn't bounce for as long as it lies here
        item.Rest();
    }

    /// <summary>Lets a thing that a finger picks up bounce again, and forgets it.</summary>
    public void ResetKinematicWhenDown(DownInputData inputData)
    {
        if (inputData.target is not Draggable item || item == null) return;
        item.kinematicWhenDown = false;
        item.onPointerDown -= ResetKinematicWhenDown;
        draggables.RemoveAll(listed => listed == null || listed == item);
    }
}
