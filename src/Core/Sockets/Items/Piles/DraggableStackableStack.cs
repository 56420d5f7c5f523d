namespace Framework.Extensions;

/// <summary>The rules of piling. A pile is a chain: each thing is a child of the one under it.</summary>
public class DraggableStackableStack(DraggableStackable stackable) : IDraggableStackableStack
{
    private const string STACK = "Stack";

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
        _stackable.Draggable.ignoreGravity = true; // or the next release would make it fall, even one without a drag
        below.IsInStack = _stackable.IsInStack = true;

        below.DispatchChildReceivedEvent(_stackable);
        _stackable.DispatchReceivedInStackEvent();
        (below as DraggableStackable)?.DisableChildrenSockets();
        _stackable.PlaySound();
    }

    public bool ShouldGoIntoStack(DraggableStackableBase top) =>
        (_stackable.stackLimit == DraggableStackableBase.UNLIMITED || top.ItemsInStackFromTop().Count < _stackable.stackLimit)
        && !top.HasItemInStack && top.KeyTag == _stackable.KeyTag && top.canStackOnTopOfThis
        && _stackable.canStack && !_stackable.HasDraggablesInSockets
        && top.GetComponentBelow<Socket>() is not { Count: > 0 };

    private static GameObject StackPointOf(DraggableStackableBase item) =>
        item.stack = item.stack.OrNone() ?? new GameObject(STACK, item.Transform.GetChild(0));
}
