namespace Framework.Core;

/// <summary>A pane of glass: inside its colliders a finger passes the things behind it by, and reaches the rest.</summary>
[Saved]
public sealed class ClickIgnorer : Behaviour
{
    public Collider2D[] colliders = [];
    public OperationMode operationMode;
    public Socket? socket; // by default the parent's
    public Socket[] sockets = []; // if there are any, they count instead
    public Transform? parent; // by default its own

    private IInput[]? inputs;
    private InputManager? inputManager;

    /// <summary>What is passed by: the things in the sockets, or all below the parent.</summary>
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

    /// <summary>None if there is no socket to ask.</summary>
    private IInput[]? FindHeldItems()
    {
        Socket[] asked = SocketsToAsk();
        if (asked.Length == 0) return null;

        return [.. asked.SelectMany(holder => holder.Elements).OfType<DraggableSocketHandler>().Select(held => held.draggable)];
    }

    private Socket[] SocketsToAsk()
    {
        if (sockets is { Length: > 0 }) return Array.FindAll(sockets, IsAlive);

        socket = socket.OrNone() ?? Parent.GetComponent<Socket>();
        return socket is null ? [] : [socket];
    }
}
