namespace Framework.Core;

/// <summary>Keeps fingers from touching certain things within an area, as the glass of a claw machine does.</summary>
[Saved]
public sealed class ClickIgnorer : Behaviour
{
    public Collider2D[] colliders = []; // the area
    public OperationMode operationMode;
    public Socket? socket; // by default that of the parent
    public Socket[] sockets = []; // if there are any, they are used in place of the one above
    public Transform? parent; // by default the transform of this object

    private IInput[]? inputs; // what cannot be touched
    private InputManager? inputManager;

    /// <summary>What cannot be touched: the things in the sockets, or everything below the parent.</summary>
    public enum OperationMode { Socket = 0, Children = 1 }

    private Transform Parent => parent = parent.OrNone() ?? Transform;

    protected override void Start()
    {
        parent = Parent;
        inputManager = ManagerRunner.Find<InputManager>();
        inputManager?.shouldIgnoreIInput += ShouldIgnoreInput;
    }

    protected override void WhenDestroyed() => inputManager?.shouldIgnoreIInput -= ShouldIgnoreInput;

    public bool ShouldIgnoreInput(IInput input, Vector2 worldPosition)
    {
        if (!IsEnabled || !Array.Exists(colliders ?? [], collider => collider != null && collider.Contains(worldPosition))) return false;
        inputs = operationMode switch
        {
            OperationMode.Children => [.. Parent.GetComponentsBelow<IInput>()],
            OperationMode.Socket => FindHeldItems() ?? inputs,
            _ => inputs,
        };
        return inputs is not null && inputs.Contains(input);
    }

    public void UpdateInputsFromChildren()
    {
        parent = Parent;
        inputs = [.. GetComponentsBelow<IInput>()];
    }

    /// <summary>Finds the things in the sockets. None if there is no socket.</summary>
    private IInput[]? FindHeldItems()
    {
        Socket[] holders = FindSockets();
        if (holders.Length == 0) return null;

        return [.. holders.SelectMany(holder => holder.Elements).OfType<DraggableSocketHandler>().Select(item => item.draggable)];
    }

    private Socket[] FindSockets()
    {
        if (sockets is { Length: > 0 }) return Array.FindAll(sockets, IsAlive);

        socket = socket.OrNone() ?? Parent.GetComponent<Socket>();
        return socket is null ? [] : [socket];
    }
}
