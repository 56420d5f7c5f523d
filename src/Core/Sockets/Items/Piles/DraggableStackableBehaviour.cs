namespace Framework.Extensions;

/// <summary>Puts a thing on the pile that it is let go over, and takes it off when it is dragged.</summary>
public class DraggableStackableBehaviour(DraggableStackable item, IDraggableStackableStack pile)
    : DraggableStackableBehaviourBase(item, pile)
{
    private readonly DraggableStackable draggableStackable = item;

    private const float SAME_PLACE = 0.1f; // units

    // Piles are not put on piles.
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
        GoOnFirstFitting(touched.GetComponentsBelow<DraggableStackable>());
    }

    protected override void Draggable_onPointerUp(UpInputData inputData)
    {
        dragStarted = false;
        ResetTints(); // a tap enters zones and leaves none
    }

    protected override void Draggable_onPointerDrag(DragInputData inputData)
    {
        if (dragStarted || !stackableBase.IsEnabled) return;
        dragStarted = true;
        LeavePile();
        if (stackableBase.GetComponentsBelow<DraggableStackable>().Count == 1) draggableStackable.ResetProperties();
    }

    // It may be told twice, and by the second time lie on a pile already.
    protected override void DraggableStackable_OnRespawned(Draggable draggable)
    {
        if (stackableBase.HasItemInStack || stackableBase.StackableParent is not null) return;
        draggableStackable.ResetProperties();

        // Its pile stands where it stood itself. Whatever else is on that floor, or in that rack, stands alone.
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
