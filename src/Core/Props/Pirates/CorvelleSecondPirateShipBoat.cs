using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The bench of a boat. When the boat has moved off, down into the water or away from the shore, it carries everybody on the bench to
/// another place.
/// </summary>
/// <remarks>
/// A pause of the game in the middle of this saves the room, and so the boat moves back. After the pause, the journey is cancelled if it
/// had begun, and everybody stays here.
/// </remarks>
[Saved]
public class CorvelleSecondPirateShipBoat : Prop
{
    /// <summary>The name by which the bench finds the navigator that leads to the other place.</summary>
    public const string roomNavigatorName = "BoatNavigator_FindThis";

    // Only the save format asks for these two. The navigator knows where to go, and everybody on the bench goes along.
    public Room? goToRoom;
    public bool sendCharacters;

    public ActionTransform boatMovingDown = null!; // the movement after which the boat sets off

    private Socket? _bench;
    private RoomNavigator? _navigator;

    protected override void Start()
    {
        if (ManagerRunner.Find<RoomManager>() is null)
        {
            Debug.LogError($"{GetType().FullName} could not find room manager on this scene", this);
            return;
        }
        _bench = GetComponent<Socket>();
        WhenExecuted(boatMovingDown.m_transform.Position, SetOff);
        BeforeSave(MoveBoatBack);
        AfterPause(StayHere);
    }

    // Whatever these two set, everybody on the bench goes along.
    public void ChangeSendCharactersToTrue() => sendCharacters = true;
    public void ChangeSendCharactersToFalse() => sendCharacters = false;

    /// <summary>Leaves for the other place with everybody on the bench. If the disk is full, the boat moves back instead.</summary>
    private void SetOff()
    {
        _navigator = _navigator.OrNone() ?? Scenes.FindComponents<RoomNavigator>(includeInactive: true)
            .Find(navigator => navigator.Name == roomNavigatorName);
        if (_navigator is not { GameObject.IsActiveInHierarchy: true } || _bench == null) return;
        if (!RoomChange.CheckSpaceToSave())
        {
            boatMovingDown.Revert();
            return;
        }

        // The passengers stay on the bench until the next room takes them over. So nobody is lost if that fails.
        _navigator.ClearItemsTransferList();
        foreach (SocketHandlerBase item in _bench.Elements)
        {
            if (item.OrNone()?.GetComponent<Draggable>() is { } passenger) _navigator.AddToTransferList(passenger);
        }
        _navigator.LoadRoom();
    }

    /// <summary>Cancels a journey that has just begun.</summary>
    private void StayHere() => _navigator.OrNone()?.CancelLoadRoom();

    // A boat that was saved in the middle of its movement would set off by itself at the next visit.
    private void MoveBoatBack() => boatMovingDown.SlideBackAtOnce();
}
