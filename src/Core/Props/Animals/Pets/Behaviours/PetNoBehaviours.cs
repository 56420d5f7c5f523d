namespace Framework.Extensions.Pets;

// For species that lack an ability. Such a species returns one of these from the method of Pet that makes the ability, and nothing happens.
// The species of the game have all abilities, so these are only for new ones.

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

/// <summary>For a pet that looks the same in every state.</summary>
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

/// <summary>For a pet that doesn't answer fingers.</summary>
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
