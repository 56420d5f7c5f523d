namespace Framework.Extensions;

/// <summary>What a toy needs of its remote control.</summary>
public interface IRemoteControl
{
    Vector3 Position { get; set; }

    /// <summary>Finds the toy, and puts the remote control away. The toy calls this once, when it starts.</summary>
    void Initialize();

    /// <summary>Takes the remote control out, or puts it away.</summary>
    void Toggle(bool enable);

    Transform GetTransform();
}

/// <summary>What a remote control needs of its toy.</summary>
public interface IRemoteControlledToy
{
    /// <summary>Lets the toy drive until <see cref="StopMoving"/> is called. Set the direction first.</summary>
    void StartMoving();

    void StopMoving();

    Transform GetTransform();

    /// <summary>Sets where the toy drives, now or the next time.</summary>
    void SetDirection(RemoteToyDirections.Directions direction);

    /// <summary>Lets fingers carry the toy again, after it was driven.</summary>
    void EnableDraggableComponent();

    /// <summary>Keeps fingers from carrying the toy while it is driven.</summary>
    void DisableDraggableComponent();
}
