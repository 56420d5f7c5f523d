namespace Framework.Extensions;

/// <summary>All that is known of a thing that piles: its kind, its rules, and what lies under it and on it.</summary>
public abstract class DraggableStackableBase : Behaviour
{
    public const int UNLIMITED = -1;

    public KeyTag KeyTag = null!; // only things of one kind pile
    public bool canStack = true;
    public bool canStackOnTopOfThis = true;
    public int stackLimit = UNLIMITED; // it goes only on a pile of fewer
    public AudioClip? stackingSound;
    public float stackHeightOffset = 0.3f;
    public bool addTint; // a top that would take the carried thing glows; both need it
    public Color stackTopColor = Color.Green;
    public GameObject? stack; // holds what lies on it
    public List<DraggableStackableBase> editorStack = []; // an authored pile, bottom first
    public bool firstStart = true;
    public FrameworkEventTransform ChildReceived = new();
    public FrameworkEventTransform ChildRemoved = new();
    public FrameworkEvent ReceivedInStack = new();
    public FrameworkEvent RemovedFromStack = new();
    [Saved] private DraggableStackableBase? _stackableParent;
    [Saved] private bool _inStack;

    protected Color? originalSpriteColor; // while it is tinted
    protected internal SortingGroup sortingGroup => GetComponent<SortingGroup>()!;

    public event Action<DraggableStackableBase>? OnChildReceived;
    public event Action<DraggableStackableBase>? OnChildRemoved;

    public event Action? OnReceivedInStack;
    public event Action? OnRemovedFromStack;

    public Draggable Draggable => field = field.OrNone() ?? GetComponent<Draggable>()!;

    /// <summary>The tops that glow because this one is carried over them.</summary>
    public List<DraggableStackable> TintedStackable { get; } = [];

    public DraggableStackableBehaviourBase? StackableBehaviour { get; protected set; }

    public IDraggableStackableStack? StackableStack { get; protected set; }

    /// <summary>The thing directly under it.</summary>
    public DraggableStackableBase? StackableParent { get => _stackableParent.OrNone(); set => _stackableParent = value; }

    /// <summary>Something lies on it, or it lies on something.</summary>
    public bool IsInStack { get => _inStack; set => _inStack = value; }

    public bool CanStackOnTopOfThis { get => canStackOnTopOfThis; set => canStackOnTopOfThis = value; }

    public bool HasItemInStack => GetItemInStack() != null;

    public bool HasDraggablesInSockets => GetComponentsBelow<Socket>().Exists(socket => socket.Count > 0);

    /// <summary>The thing directly on it.</summary>
    public DraggableStackableBase? GetItemInStack() => stack.OrNone()?.GetComponentBelow<DraggableStackableBase>();

    /// <summary>Itself, and the pile under it.</summary>
    public List<DraggableStackableBase> ItemsInStackFromTop() =>
        GetComponentsAbove<DraggableStackableBase>(includeInactive: true);

    public void SetCanStack(bool value) => canStack = value;

    public void SetCanStackOnTopOfThis(bool value) => canStackOnTopOfThis = value;

    public void SetStackLimit(int value) => stackLimit = value;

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
