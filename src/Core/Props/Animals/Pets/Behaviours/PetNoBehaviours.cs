namespace Framework.Extensions.Pets;

// For pets that lack an ability.

public class PetNoMovementBehaviour(PetBase pet) : PetBehaviour(pet), IPetMovementBehaviour
{
    public float MoveSpeedValue { get => 0; set { } }

    public bool IsMoving => false;

    public void Move() { }

    public void Stop() { }
}

public class PetNoMovementAnimationBehaviour(PetBase pet) : PetBehaviour(pet), IPetAnimationBehaviour
{
    public bool IsExecuting => false;

    public void Start() { }

    public void Stop() { }
}

public class PetNoStateBehaviour(PetBase pet) : PetBehaviour(pet), IPetStateBehaviour
{
    public void Update() { }
}

public class PetNoTricksBehaviour(PetBase pet) : PetBehaviour(pet), IPetTricksBehaviour
{
    public PetTrickType CurrentTrick => PetTrickType.None;

    public bool IsExecuting => false;

    public void Start(PetTrickType type) { }

    public void Stop() { }
}

public class PetNoSocketBehaviour : IPetSocketBehaviour
{
    public bool IsSittingSocket(Socket socket) => false;

    public bool IsSleepingSocket(Socket socket) => false;

    public void SocketHandler_OnOverSocketEnter(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    { }

    public void SocketHandler_OnReceivedBySocket(Socket socket) { }

    public void SocketHandler_OnRemovedFromSocket(Socket socket) { }

    public void SocketHandler_OnOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    { }

    public void MouthAccessorySocket_onRemovedHandlerBase(SocketBase socket, SocketHandlerBase item) { }

    public void MouthAccessorySocket_onReceivedHandlerBase(SocketBase socket, SocketHandlerBase item) { }
}

public class PetNoDraggableBehaviour : IPetDraggableBehaviour
{
    public PlacementCollider? CurrentPlacement => null;

    public Contact2D? CurrentCollision => null;

    public void Draggable_onPointerDown(DownInputData inputData) { }

    public void Draggable_onPointerUp(UpInputData inputData) { }

    public void Draggable_onPointerTap(UpInputData inputData) { }

    public void Draggable_OnPlacedOnGround(PlacementCollider placement) { }

    public void Draggable_OnFellDown(Contact2D collision, DraggableBase draggableBase) { }

    public void Draggable_onPointerDrag(DragInputData inputData) { }
}
