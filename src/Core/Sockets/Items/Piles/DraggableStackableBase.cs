namespace Framework.Extensions;

/// <summary>
/// The settings and the state of a <see cref="DraggableStackable"/>, which is an item that can lie on a pile. Each item in a pile is a
/// child of the one under it.
/// </summary>
/// <remarks>
/// In most names, "stack" means the pile. There are two exceptions: <see cref="stack"/> is an empty object on the item, and
/// <see cref="StackableStack"/> is what puts the item onto piles.
/// </remarks>
public abstract class DraggableStackableBase : Behaviour
{
    public const int UNLIMITED = -1; // for stackLimit

    // Settings.
    public KeyTag KeyTag = null!; // the kind; only items of one kind lie on each other
    public bool canStack = true; // the item may lie on others
    public bool canStackOnTopOfThis = true; // others may lie on the item
    public int stackLimit = UNLIMITED; // how many items a pile may have at most, once this one lies on it
    public AudioClip? stackingSound;
    public float stackHeightOffset = 0.3f; // units from the item below to this one
    public bool addTint; // if a held item and the top of a pile both have this, the top changes its colour while it would take the item
    public Color stackTopColor = Color.Green; // the colour that this item gives to the top of a pile while it is held over that

    // What lies on the item.
    public GameObject? stack; // an empty child object, below which the next item of the pile is put
    public List<DraggableStackableBase> editorStack = []; // a pile that content has built, from this item at the bottom to the top
    public bool firstStart = true; // the pile in editorStack has yet to be made

    // Events for content, which are saved with the item. The C# events further down are the same ones for components.
    public FrameworkEventTransform ChildReceived = new();
    public FrameworkEventTransform ChildRemoved = new();
    public FrameworkEvent ReceivedInStack = new();
    public FrameworkEvent RemovedFromStack = new();

    [Saved] private DraggableStackableBase? _stackableParent;
    [Saved] private bool _inStack;

    protected Color? originalSpriteColor; // the item's own colour, while it has another one
    protected internal SortingGroup sortingGroup => GetComponent<SortingGroup>()!;

    /// <summary>Another item has been put onto this one.</summary>
    public event Action<DraggableStackableBase>? OnChildReceived;

    /// <summary>The item that lay directly on this one has been taken away.</summary>
    public event Action<DraggableStackableBase>? OnChildRemoved;

    /// <summary>The item has been put onto another one.</summary>
    public event Action? OnReceivedInStack;

    /// <summary>The item has been taken off another one.</summary>
    public event Action? OnRemovedFromStack;

    public Draggable Draggable => field = field.OrNone() ?? GetComponent<Draggable>()!;

    /// <summary>The tops of piles that have another colour now because a finger holds this item over them.</summary>
    public List<DraggableStackable> TintedStackable { get; } = [];

    /// <summary>Answers fingers. Null if the item lacks a part that it needs, and so never lies on a pile.</summary>
    public DraggableStackableBehaviourBase? StackableBehaviour { get; protected set; }

    /// <summary>Puts the item onto piles. Null if the item lacks a part that it needs.</summary>
    public IDraggableStackableStack? StackableStack { get; protected set; }

    /// <summary>The item on which this one lies, or null.</summary>
    public DraggableStackableBase? StackableParent { get => _stackableParent.OrNone(); set => _stackableParent = value; }

    /// <summary>
    /// Whether the item lies on another one, or another one lies on it. This is set when an item is put onto a pile, and cleared by
    /// <see cref="DraggableStackable.ResetProperties"/>.
    /// </summary>
    public bool IsInStack { get => _inStack; set => _inStack = value; }

    public bool CanStackOnTopOfThis { get => canStackOnTopOfThis; set => canStackOnTopOfThis = value; }

    /// <summary>Whether another item lies on this one.</summary>
    public bool HasItemInStack => GetItemInStack() != null;

    /// <summary>Whether there is anything in the item's sockets or in those of what lies on it, such as food on a plate.</summary>
    public bool HasDraggablesInSockets => GetComponentsBelow<Socket>().Exists(socket => socket.Count > 0);

    /// <summary>Finds the item that lies directly on this one.</summary>
    public DraggableStackableBase? GetItemInStack() => stack.OrNone()?.GetComponentBelow<DraggableStackableBase>();

    /// <summary>Lists this item and all that lie under it, from the top to the bottom. Those that lie on it aren't listed.</summary>
    public List<DraggableStackableBase> ItemsInStackFromTop() =>
        GetComponentsAbove<DraggableStackableBase>(includeInactive: true);

    // Events of content can call methods, but can't set fields.
    public void SetCanStack(bool value) => canStack = value;

    public void SetCanStackOnTopOfThis(bool value) => canStackOnTopOfThis = value;

    public void SetStackLimit(int value) => stackLimit = value;

    /// <summary>Called when the item that lay directly on this one is taken away.</summary>
    public virtual void RemovedFirstChildFromStack(DraggableStackableBase child) => DispatchChildRemovedEvent(child);

    public void DispatchChildReceivedEvent(DraggableStackableBase child)
    {
        ChildReceived?.Invoke(child.Transform);
        OnChildReceived?.Invoke(child);
    }

    public void DispatchChildRemovedEvent(DraggableStackableBase child)
    {
        ChildRemoved?.Invoke(child.Transform);
        OnChildRemoved?.Invoke(child);
    }

    public void DispatchReceivedInStackEvent() => EventPair.Raise(ReceivedInStack, OnReceivedInStack);

    public void DispatchRemovedFromStackEvent() => EventPair.Raise(RemovedFromStack, OnRemovedFromStack);
}
