namespace Framework.Extensions;

/// <summary>
/// Puts one thing on piles, and decides on which it may go. Each thing in a pile is a child of the one under it, so that a finger carries
/// both.
/// </summary>
/// <param name="stackable">The thing.</param>
public class DraggableStackableStack(DraggableStackable stackable) : IDraggableStackableStack
{
    private const string STACK_NAME = "Stack"; // of the object that is the parent of the next thing on the pile

    private readonly DraggableStackable _stackable = stackable;

    public void BuildEditorStack()
    {
        List<DraggableStackableBase> pile = _stackable.editorStack ?? [];
        Component? holder =
            _stackable.GetComponentAbove<PlacementCollider>() ?? (Component?)_stackable.GetComponentAbove<Socket>();
        for (int i = pile.Count - 1; i >= 1; i--)
        {
            pile[i].StackableStack?.AddToStack(pile[i - 1]);
            pile[i].Draggable.SetOriginalParent(holder);
        }
    }

    public void AddToStack(DraggableStackableBase below)
    {
        if (!_stackable.IsEnabled) return;
        if (_stackable.GetComponent<SocketHandlerBase>() is { InSocket: true } held)
            held.CurrentSocket.TryToRemove(held, drop: false);

        _stackable.StackableParent = below;
        _stackable.SetParent(StackPointOf(below));
        _stackable.SetLocalPositionAndRotation(0, _stackable.stackHeightOffset, 0, degrees: 0);
        _stackable.SetLocalScale(1);
        _stackable.sortingGroup.SortingOrder = below.sortingGroup.SortingOrder + 1;
        _stackable.Draggable.Rest();
        _stackable.Draggable.ignoreGravity = true; // or the thing would fall off the pile after a tap
        _stackable.IsInStack = true;
        below.IsInStack = true;

        below.DispatchChildReceivedEvent(_stackable);
        _stackable.DispatchReceivedInStackEvent();
        (below as DraggableStackable)?.DisableChildrenSockets();
        _stackable.PlaySound();
    }

    public bool ShouldGoIntoStack(DraggableStackableBase top)
    {
        if (!_stackable.canStack || !top.canStackOnTopOfThis || top.KeyTag != _stackable.KeyTag) return false;
        if (top.HasItemInStack) return false; // there is another thing on it, so it isn't the top
        bool isEitherInUse = _stackable.HasDraggablesInSockets || top.GetComponentBelow<Socket>() is { Count: > 0 }; // food is on a plate
        if (isEitherInUse) return false;
        return _stackable.stackLimit == DraggableStackableBase.UNLIMITED || top.ItemsInStackFromTop().Count < _stackable.stackLimit;
    }

    /// <summary>Returns the object that is the parent of what lies on a thing. It is made when it is first needed.</summary>
    private static GameObject StackPointOf(DraggableStackableBase item)
    {
        item.stack = item.stack.OrNone() ?? new GameObject(STACK_NAME, item.Transform.GetChild(0));
        return item.stack;
    }
}
