namespace Framework.Extensions;

/// <summary>A remote control, as the toy sees it that is driven with it.</summary>
public interface IRemoteControl
{
    Vector3 Position { get; set; }

    /// <summary>Finds the toy, and puts the remote control away. The toy calls this once, when it starts.</summary>
    void Initialize();

    /// <summary>Takes the remote control out, or puts it away.</summary>
    void Toggle(bool enable);

    Transform GetTransform();
}

/// <summary>A toy with a remote control, as the remote control sees it.</summary>
public interface IRemoteControlledToy
{
    void StartMoving();

    void StopMoving();

    Transform GetTransform();

    void SetDirection(RemoteToyDirections.Directions direction);

    /// <summary>Lets fingers carry the toy again, after it was driven.</summary>
    void EnableDraggableComponent();

    /// <summary>Keeps fingers from carrying the toy while it is driven.</summary>
    void DisableDraggableComponent();
}
