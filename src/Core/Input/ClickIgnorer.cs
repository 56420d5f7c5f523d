namespace Framework.Core;

/// <summary>
/// Keeps fingers from touching certain things within an area. So the toys in a claw machine can't be taken through its glass, and can be
/// taken once they lie outside.
/// </summary>
[Saved]
public sealed class ClickIgnorer : Behaviour
{
    public Collider2D[] colliders = []; // the area
    public OperationMode operationMode; // which things are protected

    // These name the protected things. The sockets count before the socket, and the socket before one that is on the parent.
    public Socket? socket;
    public Socket[] sockets = [];
    public Transform? parent; // by default, this object

    // The protected things. They are found anew at each press. But in the mode Socket, if there is no socket to look in, the list stays as
    // it is: as UpdateInputsFromChildren or an earlier press has left it.
    private IInput[]? _protected;
    private InputManager? _inputManager;

    public enum OperationMode
    {
        /// <summary>The things in the sockets are protected.</summary>
        Socket = 0,

        /// <summary>All things below the parent are protected.</summary>
        Children = 1,
    }

    protected override void Start()
    {
        parent = ParentOrSelf();
        _inputManager = ManagerRunner.Find<InputManager>();
        _inputManager?.shouldIgnoreIInput += ShouldIgnoreInput;
    }

    protected override void WhenDestroyed() => _inputManager?.shouldIgnoreIInput -= ShouldIgnoreInput;

    /// <summary>Whether a finger at this place in the world can't touch the thing.</summary>
    public bool ShouldIgnoreInput(IInput input, Vector2 worldPosition)
    {
        if (!IsEnabled || !IsInArea(worldPosition)) return false;
        switch (operationMode)
        {
            case OperationMode.Children: _protected = [.. ParentOrSelf().GetComponentsBelow<IInput>()]; break;
            case OperationMode.Socket: _protected = FindHeldItems() ?? _protected; break;
        }
        return _protected is not null && _protected.Contains(input);
    }

    /// <summary>Protects all that is below this object now. This is for <see cref="OperationMode.Socket"/> without any socket.</summary>
    public void UpdateInputsFromChildren()
    {
        parent = ParentOrSelf();
        _protected = [.. GetComponentsBelow<IInput>()];
    }

    private Transform ParentOrSelf() => parent.OrNone() ?? Transform;

    private bool IsInArea(Vector2 worldPosition) =>
        Array.Exists(colliders ?? [], collider => collider != null && collider.Contains(worldPosition));

    /// <summary>Finds the things in the sockets. Returns null if there is no socket.</summary>
    private IInput[]? FindHeldItems()
    {
        Socket[] holders = FindSockets();
        if (holders.Length == 0) return null;

        return [.. holders.SelectMany(holder => holder.Elements).OfType<DraggableSocketHandler>().Select(item => item.draggable)];
    }

    /// <summary>Finds the sockets that count, and remembers one that is on the parent.</summary>
    private Socket[] FindSockets()
    {
        if (sockets is { Length: > 0 }) return Array.FindAll(sockets, IsAlive);

        socket = socket.OrNone() ?? ParentOrSelf().GetComponent<Socket>();
        return socket is null ? [] : [socket];
    }
}
