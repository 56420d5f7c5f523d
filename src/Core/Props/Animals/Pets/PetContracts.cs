namespace Framework.Extensions.Pets;

// What a pet can be given to do, each kind by a behaviour of its own. The numbers are saved.

public enum StateType { Standing = 0, Sitting = 1, Sleeping = 2, Dragged = 3 }

public enum MovementMode { None = 0, Walking = 1, Running = 2 }

public enum PetTrickType { None = 0, Jump = 1 }

public interface IPetMovementBehaviour
{
    /// <summary>Units a frame.</summary>
    float MoveSpeedValue { get; set; }

    bool IsMoving { get; }

    void Move();

    void Stop();
}

public interface IPetAnimationBehaviour
{
    bool IsExecuting { get; }

    void Start();

    void Stop();
}

public interface IPetStateBehaviour
{
    /// <summary>Takes the pose of the pet's present state.</summary>
    void Update();
}

public interface IPetBlinkBehaviour
{
    bool IsExecuting { get; }

    void StartBlinking();

    void StopBlinking();
}

public interface IPetDirtBehaviour
{
    bool DirtGameObjectsAreActive { get; }

    void ActivateDirtGameObjects();

    void DeactivateDirtGameObjects();

    /// <summary>Moves the dirt to where it is in the pet's present state.</summary>
    void UpdateDirtGameObjectsPositions();
}

public interface IPetTricksBehaviour
{
    PetTrickType CurrentTrick { get; }

    void Start(PetTrickType type);

    void Stop();
}

public interface IPetTrick
{
    PetTrickType TrickType { get; }

    bool IsExecuting { get; }

    void Start();

    void Stop();
}

public interface IPetDraggableBehaviour
{
    /// <summary>The surface that the pet is on.</summary>
    PlacementCollider? CurrentPlacement { get; }

    /// <summary>The end of its last fall, while it is still there.</summary>
    Contact2D? CurrentCollision { get; }

    void Draggable_onPointerDown(DownInputData inputData);

    void Draggable_onPointerUp(UpInputData inputData);

    void Draggable_onPointerTap(UpInputData inputData);

    void Draggable_OnPlacedOnGround(PlacementCollider placement);

    void Draggable_OnFellDown(Contact2D collision, DraggableBase draggableBase);

    void Draggable_onPointerDrag(DragInputData inputData);
}

public interface IPetSocketBehaviour
{
    void SocketHandler_OnOverSocketEnter(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    void SocketHandler_OnReceivedBySocket(Socket socket);

    void SocketHandler_OnRemovedFromSocket(Socket socket);

    void SocketHandler_OnOverSocketExit(SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData);

    void MouthAccessorySocket_onRemovedHandlerBase(SocketBase socket, SocketHandlerBase item);

    void MouthAccessorySocket_onReceivedHandlerBase(SocketBase socket, SocketHandlerBase item);

    bool IsSittingSocket(Socket socket);

    bool IsSleepingSocket(Socket socket);
}
