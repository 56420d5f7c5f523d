namespace Framework.Extensions;

/// <summary>
/// A vehicle that leads to another place, such as a soap bubble or a diving bell. At a touch it sets off, and a few seconds later the
/// child's view is in the other place. Everybody who sits in the vehicle and everything that fingers hold comes along.
/// </summary>
/// <remarks>
/// When the voyage begins, the fingers let go of what they hold, and these things are put on the base class's list. At the end of the
/// voyage, <see cref="TransferItems"/> sends them to the other place, together with the passengers. If the room is saved before that, the
/// voyage is cancelled.
/// </remarks>
[Saved]
public class NavigatorWithAnimation : RoomNavigator
{
    /// <summary>How long a voyage takes, in seconds.</summary>
    public const float TravelDurationConstant = 4;

    // The states that the vehicle's animator needs.
    public const string DEPARTURE_STATE = "Start"; // the vehicle sets off and leaves the view
    public const string BACK_STATE = "Stop"; // the vehicle is back, and waits

    public int destinationGameId; // 0 for the game that is being played
    public string roomName = ""; // the other place
    public float roomPosition; // where the view begins in the other place, as a fraction of its width
    public Vector2 animationCameraPosition; // where the view is during the voyage
    public Socket[] transferingSockets = []; // the seats, and whatever else in the vehicle holds things
    public Animator? travelAnimator;

    private MenuManager? _menuManager;
    private AppManager? _appManager;
    private float _cameraY; // of the view before a voyage
    private bool _isOnVoyage;

    private bool IsInThisGame => destinationGameId == 0 || _appManager?.IsActiveGame(destinationGameId) == true;

    private bool IsReachable => IsInThisGame ? RoomManager!.RoomExists(roomName) : _appManager?.IsAppInstalled(destinationGameId) == true;

    protected override void Start()
    {
        base.Start();
        if (RoomManager == null) return;
        gotToRoomName = roomName; // the base class sends things there
        _cameraY = Camera.Main?.Transform.Y ?? 0;
        _menuManager = managerRunner!.GetManager<MenuManager>();
        _appManager = managerRunner.GetManager<AppManager>();
        inputManager?.ToggleInputs(active: true, drop: true);
        RoomManager.OnRoomBeforeSave += CancelVoyage;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        RoomManager?.OnRoomBeforeSave -= CancelVoyage;
    }

    /// <summary>Sets off, if the other place can be reached.</summary>
    public override void Navigate()
    {
        if (_isOnVoyage) return;
        if (RoomManager == null || !IsReachable || !RoomChange.CheckSpaceToSave())
        {
            TakeTouches(true); // the touch that has led here had switched them off
            return;
        }
        _isOnVoyage = true;
        LookAt(animationCameraPosition.X, animationCameraPosition.Y);
        StartRoutine(IE_PrepareRoomChange()); // while the fingers still hold something
        inputManager?.ToggleInputs(active: false, drop: true);
        _menuManager?.ChangeToDisabled();
        _menuManager?.SetActiveBottomRightButtons(false);
        travelAnimator?.Play(DEPARTURE_STATE);
        CallLater(nameof(TransferAndGoToRoom), TravelDurationConstant);
    }

    /// <summary>Takes everything out of the child's fingers, and puts it on the list of what comes along.</summary>
    public override IEnumerator IE_PrepareRoomChange()
    {
        foreach (IInput held in inputManager?.GetInputs() ?? []) AddToTransferList(held);
        inputManager?.DropAllInputs();
        yield return null;
    }

    /// <summary>Gives a seat to somebody who was let go on the arrow. The vehicle then waits until it is touched.</summary>
    public override void TakeAlong(Draggable thing) =>
        FindPlaceFor(thing)?.TryToReceiveDropped(thing.GetRequiredComponent<DraggableSocketHandler>());

    /// <summary>Ends the voyage, and opens the other place.</summary>
    public void TransferAndGoToRoom()
    {
        EndVoyage();
        Debug.LogFramework(nameof(TransferAndGoToRoom));
        if (IsInThisGame) OpenRoom();
        else OpenOtherGame();
    }

    /// <summary>Sends what the fingers held and everybody in the seats to the other place.</summary>
    public override void TransferItems()
    {
        base.TransferItems();
        foreach (Socket seat in transferingSockets)
        {
            foreach (SocketHandlerBase passenger in seat.Elements.ToArray())
                Departure.SendToSpawnPoint(passenger.GameObject, currentRoom!, roomName);
        }
    }

    public override bool IsMeantFor(Draggable thing, Vector2 finger, Component seen) =>
        seen == clickable && FindPlaceFor(thing) is not null;

    private Socket? FindPlaceFor(Draggable thing) => Array.Find(transferingSockets, place => place.CanHold(thing.GameObject));

    private void OpenRoom()
    {
        Debug.LogFramework($"Try to Open Room {roomName}");
        if (RoomManager!.FindRoom(roomName) is not { } room) return;
        Debug.LogFramework($"Found Room now open it {roomName}");

        // The inherited handler calls TransferItems only when this room is left. If it cannot be left after all, everybody is still here.
        RoomManager.OnRoomAtRest += RoomManager_OnBeforeSave;
        RoomManager.SaveUnloadAndGoToRoom(room, roomPosition);
        if (!RoomManager.IsAboutToLeave) StayHere();
    }

    private void OpenOtherGame()
    {
        Debug.LogFramework($"GoToApp in room {roomName}");
        bool isOpening = saveManager.OpenAppAtRoom(
            () => saveManager.SetGoToRoomInfo(roomName, roomPosition), () => _appManager!.OpenApp(destinationGameId));
        if (isOpening) TransferItems(); // in time, because the other game takes over after this frame
        else StayHere();
    }

    // The room plays on as it does after a pause, and the base class forgets what was to come along.
    private void StayHere() => RoomManager_OnSimpleUnfocusFocus();

    private void LookAt(float x, float y)
    {
        RoomManager!.GameCameraController.FreeMoveCamera(x, y); // sets the height, which MoveCamera keeps
        RoomManager.GameCameraController.MoveCamera(x, sendEvents: false); // keeps the view between the room's ends
    }

    private void EndVoyage()
    {
        _isOnVoyage = false;
        TakeTouches(true);
        inputManager?.ToggleInputs(active: true, drop: true);
        LookAt(Transform.X, _cameraY);
        _menuManager?.SetActiveBottomRightButtons(true);
        _menuManager?.ChangeToGamePlay();
        CancelCalls();
        travelAnimator?.Play(BACK_STATE);
    }

    // Called before each save of the room.
    private void CancelVoyage(Room room)
    {
        if (!_isOnVoyage) return;
        EndVoyage();
        ClearItemsTransferList(); // or the next voyage would take along what the fingers held at the start of this one
    }
}
