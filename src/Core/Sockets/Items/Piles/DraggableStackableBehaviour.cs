namespace Framework.Extensions;

/// <summary>Puts a thing on the pile over which a finger lets it go, and takes it off when a finger drags it away.</summary>
public class DraggableStackableBehaviour(DraggableStackable item, IDraggableStackableStack pile)
    : DraggableStackableBehaviourBase(item, pile)
{
    private const float SAME_PLACE = 0.1f; // units between a thing and a pile that count as being in one place

    private readonly DraggableStackable draggableStackable = item;

    // A thing that carries a pile doesn't go on another one.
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
        GoOnFirstFitting(touched.GetComponentsBelow<DraggableStackable>()); // the top of the pile is among what lies on the touched thing
    }

    protected override void Draggable_onPointerUp(UpInputData inputData)
    {
        dragStarted = false;
        ResetTints(); // a thing that is only tapped is told of the zones that it touches, but not that it leaves them
    }

    protected override void Draggable_onPointerDrag(DragInputData inputData)
    {
        if (dragStarted || !stackableBase.IsEnabled) return;
        dragStarted = true;
        LeavePile();
        if (stackableBase.GetComponentsBelow<DraggableStackable>().Count == 1) draggableStackable.ResetProperties();
    }

    protected override void DraggableStackable_OnRespawned(Draggable draggable)
    {
        // This may be called twice, and by the second time the thing may be in a pile already.
        if (stackableBase.HasItemInStack || stackableBase.StackableParent is not null) return;
        draggableStackable.ResetProperties();

        // The thing goes back on its pile, if that is where the thing has come back. Others on the same floor or rack don't count.
        List<DraggableStackable> near = draggable.Transform.Parent?.GetComponentsBelow<DraggableStackable>(includeInactive: true) ?? [];
        GoOnFirstFitting(near.FindAll(other => MathF.Abs(other.Transform.X - draggable.Transform.X) < SAME_PLACE));
    }

    protected override void DraggableStackableParent_OnDestroyed(Draggable draggable)
    {
        if (draggable.HasParent()) draggable.SetParent(draggable.Transform.Root);
        if (stackableBase.StackableParent is not null) LeavePile();
    }

    protected override void DraggableSocketHandler_onRemovedFromSocket(Socket socket) => draggableBase.ignoreGravity = false;

    private static DraggableStackable? OwnerOf(ZoneEventData zoneEventData) =>
        zoneEventData.Zone.OrNone()?.GetComponent<DraggableStackable>();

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
