namespace Framework.Extensions;

/// <summary>Puts a thing on the pile over which a finger lets it go, and takes it off when a finger drags it away.</summary>
public class DraggableStackableBehaviour(DraggableStackable item, IDraggableStackableStack pile)
    : DraggableStackableBehaviourBase(item, pile)
{
    private const float SAME_PLACE = 0.1f; // a thing and a pile are in one place if their x differ by fewer units than this

    private readonly DraggableStackable draggableStackable = item;

    /// <summary>Whether the thing may go on a pile. It may not if it lies on one already, or if others lie on it.</summary>
    private bool IsFreeToStack => stackableBase.IsEnabled && !stackableBase.IsInStack;

    protected override void Draggable_OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsFreeToStack || !stackableBase.addTint || OwnerOf(zoneEventData) is not { } top) return;
        if (!draggableStackable.ShouldGoIntoStack(top)) return;
        top.TintSprite(stackableBase.stackTopColor);
        stackableBase.TintedStackable.Add(top);
    }

    protected override void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (OwnerOf(zoneEventData) is not null) ResetTints();
    }

    protected override void Draggable_OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsFreeToStack || socketHandlerBase.InSocket || OwnerOf(zoneEventData) is not { } touched) return;
        GoOnFirstFitting(touched.GetComponentsBelow<DraggableStackable>()); // the touched thing and all that lie on it, up to the top
    }

    protected override void Draggable_onPointerUp(UpInputData inputData)
    {
        dragStarted = false;
        ResetTints(); // if a finger only taps a thing, that enters zones, but Draggable_OnZoneExit is never called
    }

    protected override void Draggable_onPointerDrag(DragInputData inputData)
    {
        if (dragStarted || !stackableBase.IsEnabled) return;
        dragStarted = true;
        LeavePile();
        bool carriesNoOthers = stackableBase.GetComponentsBelow<DraggableStackable>().Count == 1;
        if (carriesNoOthers) draggableStackable.ResetProperties();
    }

    protected override void DraggableStackable_OnRespawned(Draggable draggable)
    {
        // The event may come twice, and the second time the thing may be in a pile already.
        if (stackableBase.HasItemInStack || stackableBase.StackableParent is not null) return;
        draggableStackable.ResetProperties();

        // The thing has come back to where it was at first. If there is a pile, the thing goes on it. Piles elsewhere on the same shelf
        // don't count.
        List<DraggableStackable> near = draggable.Transform.Parent?.GetComponentsBelow<DraggableStackable>(includeInactive: true) ?? [];
        GoOnFirstFitting(near.FindAll(other => MathF.Abs(other.Transform.X - draggable.Transform.X) < SAME_PLACE));
    }

    protected override void DraggableStackableParent_OnDestroyed(Draggable draggable)
    {
        if (draggable.HasParent()) draggable.SetParent(draggable.Transform.Root);
        if (stackableBase.StackableParent is not null) LeavePile();
    }

    protected override void DraggableSocketHandler_onRemovedFromSocket(Socket socket) => draggableBase.ignoreGravity = false;

    /// <summary>Returns the stackable thing that a zone belongs to, or null if the zone is that of something else.</summary>
    private static DraggableStackable? OwnerOf(ZoneEventData zoneEventData) =>
        zoneEventData.Zone.OrNone()?.GetComponent<DraggableStackable>();

    /// <summary>Puts the thing on the first of several others that it may lie on.</summary>
    private void GoOnFirstFitting(List<DraggableStackable> others)
    {
        if (others.Find(other => other != stackableBase && draggableStackable.ShouldGoIntoStack(other)) is { } top)
            stack.AddToStack(top);
    }

    private void LeavePile()
    {
        if (stackableBase.StackableParent is { } below)
        {
            below.RemovedFirstChildFromStack(stackableBase);
            stackableBase.DispatchRemovedFromStackEvent();
            stackableBase.StackableParent = null;
        }
        draggableBase.ignoreGravity = false;
    }

    private void ResetTints()
    {
        foreach (DraggableStackable top in stackableBase.TintedStackable) top.OrNone()?.ResetTint();
        stackableBase.TintedStackable.Clear();
    }
}
