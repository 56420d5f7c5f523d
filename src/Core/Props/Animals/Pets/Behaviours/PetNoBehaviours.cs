namespace Framework.Extensions.Pets;

// Abilities that do nothing. A species that can't walk, for example, returns a PetNoMovementBehaviour from its GetMovementBehaviour. The
// present species have all abilities, so nothing uses these classes yet.

/// <summary>For a pet that never walks about.</summary>
public class PetNoMovementBehaviour(PetBase pet) : PetBehaviour(pet), IPetMovementBehaviour
{
    public float MoveSpeedValue { get => 0; set { } }

    public bool IsMoving => false;

    public void Move() { }

    public void Stop() { }
}

/// <summary>For a pet that walks without an animation.</summary>
public class PetNoMovementAnimationBehaviour(PetBase pet) : PetBehaviour(pet), IPetAnimationBehaviour
{
    public bool IsExecuting => false;

    public void Start() { }

    public void Stop() { }
}

/// <summary>For a pet that has no pose of its own for sitting, sleeping or dangling.</summary>
public class PetNoStateBehaviour(PetBase pet) : PetBehaviour(pet), IPetStateBehaviour
{
    public void Update() { }
}

/// <summary>For a pet without tricks.</summary>
public class PetNoTricksBehaviour(PetBase pet) : PetBehaviour(pet), IPetTricksBehaviour
{
    public PetTrickType CurrentTrick => PetTrickType.None;

    public bool IsExecuting => false;

    public void Start(PetTrickType type) { }

    public void Stop() { }
}

/// <summary>For a pet that neither sits, nor sleeps, nor carries anything.</summary>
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

/// <summary>For a pet that does nothing when fingers touch it or put it down.</summary>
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
