namespace Framework.Extensions;

/// <summary>
/// The settings and the state of a <see cref="DraggableStackable"/>, which is a thing that can lie on a pile. Each thing in a pile is a
/// child of the one under it.
/// </summary>
public abstract class DraggableStackableBase : Behaviour
{
    public const int UNLIMITED = -1; // for stackLimit

    public KeyTag KeyTag = null!; // the kind; only things of one kind lie on each other
    public bool canStack = true; // the thing may lie on others
    public bool canStackOnTopOfThis = true; // others may lie on the thing
    public int stackLimit = UNLIMITED; // the thing only goes on a pile of fewer things than this
    public AudioClip? stackingSound;
    public float stackHeightOffset = 0.3f; // units from the thing below to this one
    public bool addTint; // if a held thing and the top of a pile both have this, the top changes its colour while it would take the thing
    public Color stackTopColor = Color.Green; // the colour that the top gets from this thing
    public GameObject? stack; // a child of the thing, which is the parent of what lies on it
    public List<DraggableStackableBase> editorStack = []; // a pile with which the room is built, from the bottom to the top
    public bool firstStart = true; // the pile in editorStack has yet to be made
    public FrameworkEventTransform ChildReceived = new();
    public FrameworkEventTransform ChildRemoved = new();
    public FrameworkEvent ReceivedInStack = new();
    public FrameworkEvent RemovedFromStack = new();
    [Saved] private DraggableStackableBase? _stackableParent;
    [Saved] private bool _inStack;

    protected Color? originalSpriteColor; // the thing's own colour, while it has another one
    protected internal SortingGroup sortingGroup => GetComponent<SortingGroup>()!;

    public event Action<DraggableStackableBase>? OnChildReceived;
    public event Action<DraggableStackableBase>? OnChildRemoved;

    public event Action? OnReceivedInStack;
    public event Action? OnRemovedFromStack;

    public Draggable Draggable => field = field.OrNone() ?? GetComponent<Draggable>()!;

    /// <summary>The tops of piles that have another colour now because a finger holds this thing over them.</summary>
    public List<DraggableStackable> TintedStackable { get; } = [];

    public DraggableStackableBehaviourBase? StackableBehaviour { get; protected set; }

    public IDraggableStackableStack? StackableStack { get; protected set; }

    /// <summary>The thing on which this one lies, or null.</summary>
    public DraggableStackableBase? StackableParent { get => _stackableParent.OrNone(); set => _stackableParent = value; }

    /// <summary>Whether the thing lies on another one, or another one lies on it.</summary>
    public bool IsInStack { get => _inStack; set => _inStack = value; }

    public bool CanStackOnTopOfThis { get => canStackOnTopOfThis; set => canStackOnTopOfThis = value; }

    /// <summary>Whether another thing lies on this one.</summary>
    public bool HasItemInStack => GetItemInStack() != null;

    /// <summary>Whether there is anything in the thing's sockets or in those of what lies on it, such as food on a plate.</summary>
    public bool HasDraggablesInSockets => GetComponentsBelow<Socket>().Exists(socket => socket.Count > 0);

    /// <summary>Finds the thing that lies directly on this one.</summary>
    public DraggableStackableBase? GetItemInStack() => stack.OrNone()?.GetComponentBelow<DraggableStackableBase>();

    /// <summary>Lists this thing and all that lie under it, from the top to the bottom.</summary>
    public List<DraggableStackableBase> ItemsInStackFromTop() =>
        GetComponentsAbove<DraggableStackableBase>(includeInactive: true);

    public void SetCanStack(bool value) => canStack = value;

    public void SetCanStackOnTopOfThis(bool value) => canStackOnTopOfThis = value;

    public void SetStackLimit(int value) => stackLimit = value;

    /// <summary>Called when the thing that lay directly on this one is taken away.</summary>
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
