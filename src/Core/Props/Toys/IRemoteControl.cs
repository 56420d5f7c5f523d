namespace Framework.Extensions;

/// <summary>What a toy with a remote control knows of that.</summary>
public interface IRemoteControl
{
    Vector3 Position { get; set; }

    void Initialize();

    /// <summary>Takes it out, or puts it away.</summary>
    void Toggle(bool enable);

    Transform GetTransform();
}

/// <summary>What a remote control knows of its toy.</summary>
public interface IRemoteControlledToy
{
    void StartMoving();

    void StopMoving();

    Transform GetTransform();

    void SetDirection(RemoteToyDirections.Directions direction);

    void EnableDraggableComponent();

    void DisableDraggableComponent();
}
