namespace Framework.Extensions.Pets;

// An interface for each ability of a pet, and the enums that they use. The numbers of the enums are saved.

public enum StateType { Standing = 0, Sitting = 1, Sleeping = 2, Dragged = 3 }

public enum MovementMode { None = 0, Walking = 1, Running = 2 }

public enum PetTrickType { None = 0, Jump = 1 }

/// <summary>Makes a pet walk about.</summary>
public interface IPetMovementBehaviour
{
    /// <summary>In units a frame, of which there are 30 a second.</summary>
    float MoveSpeedValue { get; set; }

    bool IsMoving { get; }

    /// <summary>Makes the pet set off. It walks until its ground ends or something stops it.</summary>
    void Move();

    void Stop();
}

/// <summary>Something that a pet does for a while, such as walking, chewing or wagging its tail.</summary>
public interface IPetAnimationBehaviour
{
    bool IsExecuting { get; }

    void Start();

    void Stop();
}

/// <summary>Shows in which state a pet is.</summary>
public interface IPetStateBehaviour
{
    /// <summary>Makes the pet take the pose of its present state.</summary>
    void Update();
}

/// <summary>Makes a pet blink now and then.</summary>
public interface IPetBlinkBehaviour
{
    bool IsExecuting { get; }

    void StartBlinking();

    void StopBlinking();
}

/// <summary>Shows spots of dirt on a pet.</summary>
public interface IPetDirtBehaviour
{
    /// <summary>Whether the dirt is shown.</summary>
    bool DirtGameObjectsAreActive { get; }

    /// <summary>Shows the dirt.</summary>
    void ActivateDirtGameObjects();

    /// <summary>Hides the dirt.</summary>
    void DeactivateDirtGameObjects();

    /// <summary>Moves the dirt to where it belongs in the pet's present state.</summary>
    void UpdateDirtGameObjectsPositions();
}

/// <summary>Makes a pet do its tricks.</summary>
public interface IPetTricksBehaviour
{
    /// <summary>The trick that was started last.</summary>
    PetTrickType CurrentTrick { get; }

    void Start(PetTrickType type);

    void Stop();
}

/// <summary>A trick, such as a jump.</summary>
public interface IPetTrick
{
    PetTrickType TrickType { get; }

    bool IsExecuting { get; }

    void Start();

    void Stop();
}

/// <summary>Answers a finger that touches a pet, and knows where the pet was put down.</summary>
public interface IPetDraggableBehaviour
{
    /// <summary>The surface on which the pet is.</summary>
    PlacementCollider? CurrentPlacement { get; }

    /// <summary>Where the pet landed after its last fall, if it is still there.</summary>
    Contact2D? CurrentCollision { get; }

    // The next six are called for the event of the pet's Draggable that has this name.

    void Draggable_onPointerDown(DownInputData inputData);

    void Draggable_onPointerUp(UpInputData inputData);

    void Draggable_onPointerTap(UpInputData inputData);

    void Draggable_OnPlacedOnGround(PlacementCollider placement);

    void Draggable_OnFellDown(Contact2D collision, DraggableBase draggableBase);

    void Draggable_onPointerDrag(DragInputData inputData);
}

/// <summary>Answers sockets: those that take the pet, such as beds and hands, and the pet's own for a bone or a ball.</summary>
public interface IPetSocketBehaviour
{
    // The next four are called for the event of the pet's DraggableSocketHandler that has this name.

    void SocketHandler_OnOverSocketEnter(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    void SocketHandler_OnReceivedBySocket(Socket socket);

    void SocketHandler_OnRemovedFromSocket(Socket socket);

    void SocketHandler_OnOverSocketExit(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    /// <summary>Answers that the pet has dropped its bone or ball.</summary>
    void MouthAccessorySocket_onRemovedHandlerBase(SocketBase socket, SocketHandlerBase item);

    /// <summary>Answers that the pet has got a bone or a ball.</summary>
    void MouthAccessorySocket_onReceivedHandlerBase(SocketBase socket, SocketHandlerBase item);

    /// <summary>Whether pets sit in this socket.</summary>
    bool IsSittingSocket(Socket socket);

    /// <summary>Whether pets sleep in this socket.</summary>
    bool IsSleepingSocket(Socket socket);
}
