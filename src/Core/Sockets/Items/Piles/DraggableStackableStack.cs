namespace Framework.Extensions;

/// <summary>
/// Puts one item onto others of its kind, and decides on which it may lie. Each item in a pile is a child of the one under it, so that a
/// finger carries both.
/// </summary>
public class DraggableStackableStack(DraggableStackable item) : IDraggableStackableStack
{
    private const string STACK_NAME = "Stack"; // of the object that is the parent of the next item on the pile

    private readonly DraggableStackable _item = item;

    public void BuildEditorStack()
    {
        List<DraggableStackableBase> pile = _item.editorStack ?? []; // from the bottom to the top
        Component? holder = _item.GetComponentAbove<PlacementCollider>() ?? (Component?)_item.GetComponentAbove<Socket>();
        for (int i = pile.Count - 1; i >= 1; i--)
        {
            pile[i].StackableStack?.AddToStack(pile[i - 1]);
            pile[i].Draggable.SetOriginalParent(holder);
        }
    }

    public void AddToStack(DraggableStackableBase below)
    {
        if (!_item.IsEnabled) return;
        if (_item.GetComponent<SocketHandlerBase>() is { InSocket: true } held)
            held.CurrentSocket.TryToRemove(held, drop: false);
        LieOn(below);

        below.DispatchChildReceivedEvent(_item);
        _item.DispatchReceivedInStackEvent();
        (below as DraggableStackable)?.DisableChildrenSockets(); // no food goes onto a plate under another one
        _item.PlaySound();
    }

    public bool ShouldGoIntoStack(DraggableStackableBase below)
    {
        if (!_item.canStack || !below.canStackOnTopOfThis || below.KeyTag != _item.KeyTag) return false;
        if (below.HasItemInStack) return false; // it isn't the top of its pile
        bool isEitherInUse = _item.HasDraggablesInSockets || below.GetComponentBelow<Socket>() is { Count: > 0 }; // as a plate with food
        if (isEitherInUse) return false;
        return _item.stackLimit == DraggableStackableBase.UNLIMITED || below.ItemsInStackFromTop().Count < _item.stackLimit;
    }

    private void LieOn(DraggableStackableBase below)
    {
        _item.StackableParent = below;
        _item.SetParent(StackPointOf(below));
        _item.SetLocalPositionAndRotation(0, _item.stackHeightOffset, 0, degrees: 0);
        _item.SetLocalScale(1);
        _item.sortingGroup.SortingOrder = below.sortingGroup.SortingOrder + 1;
        _item.Draggable.Rest();
        _item.Draggable.ignoreGravity = true; // otherwise the item would fall off the pile after a tap
        _item.IsInStack = true;
        below.IsInStack = true;
    }

    /// <summary>Returns the object that is the parent of what lies on an item. It is made when it is first needed.</summary>
    private static GameObject StackPointOf(DraggableStackableBase item)
    {
        Transform picture = item.Transform.GetChild(0);
        item.stack = item.stack.OrNone() ?? new GameObject(STACK_NAME, picture);
        return item.stack;
    }
}
