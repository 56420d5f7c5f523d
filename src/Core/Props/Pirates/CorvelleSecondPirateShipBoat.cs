using Framework.Actions;

namespace Framework.Custom;

/// <summary>A boat that is let down into the water: it carries whoever sits in it to another place.</summary>
[Saved]
public class CorvelleSecondPirateShipBoat : Prop
{
    public const string roomNavigatorName = "BoatNavigator_FindThis"; // by which it finds what leads to the other place

    public Room? goToRoom; // only the save format asks for it: the navigator knows where to
    public bool sendCharacters; // only the save format asks for it: everybody in it goes
    public ActionTransform boatMovingDown = null!;

    private Socket? sock;
    private RoomNavigator? boatNavigator;

    protected override void Start()
    {
        if (ManagerRunner.Find<RoomManager>() is null)
        {
            Debug.LogError($"{GetType().FullName} could not find room manager on this scene", this);
            return;
        }
        sock = GetComponent<Socket>();
        WhenExecuted(boatMovingDown.m_transform.Position, SetOff);
        BeforeSave(HangAtTheTop);
        AfterPause(StayHere);
    }

    public void ChangeSendCharactersToTrue() => sendCharacters = true;

    public void ChangeSendCharactersToFalse() => sendCharacters = false;

    // They keep their seats until they are really gone: without room on the disk nobody leaves.
    private void SetOff()
    {
        boatNavigator = boatNavigator.OrNone() ?? Scenes.FindComponents<RoomNavigator>(includeInactive: true)
            .Find(navigator => navigator.Name == roomNavigatorName);
        if (boatNavigator is not { GameObject.IsActiveInHierarchy: true } || sock == null) return;
        if (!RoomChange.HasSpaceToSave())
        {
            boatMovingDown.Revert();
            return;
        }

        boatNavigator.ClearItemsTransferList();
        foreach (SocketHandlerBase passenger in sock.Elements)
        {
            if (passenger.OrNone()?.GetComponent<Draggable>() is { } traveller) boatNavigator.AddToTransferList(traveller);
        }
        boatNavigator.LoadRoom();
    }

    private void StayHere() => boatNavigator.OrNone()?.CancelLoadRoom();

    // Saved half way down, it would set off by itself as soon as the child is back.
    private void HangAtTheTop() => boatMovingDown.SlideBackAtOnce();
}
