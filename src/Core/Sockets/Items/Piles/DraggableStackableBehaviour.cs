namespace Framework.Extensions;

/// <summary>Puts an item onto the pile over which a finger lets it go, and takes it off when a finger drags it away.</summary>
public class DraggableStackableBehaviour(DraggableStackable item, IDraggableStackableStack pile)
    : DraggableStackableBehaviourBase(item, pile)
{
    private const float SAME_PLACE_DISTANCE = 0.1f; // units between the x of an item and of the pile on which it first lay

    private readonly DraggableStackable _item = item;

    /// <summary>Whether the item lies on no other and carries none, so that it may go onto a pile.</summary>
    private bool IsAlone => _item.IsEnabled && !_item.IsInStack;

    protected override void Draggable_OnZoneEnter(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsAlone || !_item.addTint || OwnerOf(zoneEventData) is not { } top) return;
        if (!_item.ShouldGoIntoStack(top)) return;
        top.TintSprite(_item.stackTopColor);
        _item.TintedStackable.Add(top);
    }

    protected override void Draggable_OnZoneExit(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (OwnerOf(zoneEventData) is not null) ResetTints();
    }

    protected override void Draggable_OnZoneDrop(ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsAlone || socketHandlerBase.InSocket || OwnerOf(zoneEventData) is not { } touched) return;
        List<DraggableStackable> touchedAndAllAbove = touched.GetComponentsBelow<DraggableStackable>();
        GoOntoTopAmong(touchedAndAllAbove);
    }

    protected override void Draggable_onPointerUp(UpInputData inputData)
    {
        dragStarted = false;
        ResetTints(); // a finger that only taps the item makes it enter zones, but Draggable_OnZoneExit is never called
    }

    protected override void Draggable_onPointerDrag(DragInputData inputData)
    {
        if (dragStarted || !_item.IsEnabled) return;
        dragStarted = true;
        LeavePile();
        bool carriesNoOthers = _item.GetComponentsBelow<DraggableStackable>().Count == 1;
        if (carriesNoOthers) _item.ResetProperties();
    }

    protected override void DraggableStackable_OnRespawned(Draggable draggable)
    {
        // The event may come twice, and the second time the item may be in a pile already.
        if (_item.HasItemInStack || _item.StackableParent is not null) return;
        _item.ResetProperties();

        // The item has come back to where it first was. If that was on a pile, it lies there again. Piles elsewhere on the same shelf don't
        // count.
        List<DraggableStackable> onShelf = _item.Transform.Parent?.GetComponentsBelow<DraggableStackable>(includeInactive: true) ?? [];
        GoOntoTopAmong(onShelf.FindAll(other => MathF.Abs(other.Transform.X - _item.Transform.X) < SAME_PLACE_DISTANCE));
    }

    protected override void DraggableStackableParent_OnDestroyed(Draggable draggable)
    {
        if (_item.HasParent()) _item.SetParent(_item.Transform.Root); // otherwise it would go wherever its pile or shelf is carried
        if (_item.StackableParent is not null) LeavePile();
    }

    // AddToStack has switched the gravity off, in case the item was in a pile.
    protected override void DraggableSocketHandler_onRemovedFromSocket(Socket socket) => draggableBase.ignoreGravity = false;

    /// <summary>Returns the stackable item that a zone belongs to, or null if the zone is that of something else.</summary>
    private static DraggableStackable? OwnerOf(ZoneEventData zoneEventData) =>
        zoneEventData.Zone.OrNone()?.GetComponent<DraggableStackable>();

    /// <summary>Puts the item onto the first of several others on which it may lie. In each pile, that can only be the top.</summary>
    private void GoOntoTopAmong(List<DraggableStackable> others)
    {
        if (others.Find(other => other != _item && _item.ShouldGoIntoStack(other)) is { } top) stack.AddToStack(top);
    }

    private void LeavePile()
    {
        if (_item.StackableParent is { } below)
        {
            below.RemovedFirstChildFromStack(_item);
            _item.DispatchRemovedFromStackEvent();
            _item.StackableParent = null;
        }
        draggableBase.ignoreGravity = false;
    }

    private void ResetTints()
    {
        foreach (DraggableStackable top in _item.TintedStackable) top.OrNone()?.ResetTint();
        _item.TintedStackable.Clear();
    }
}
