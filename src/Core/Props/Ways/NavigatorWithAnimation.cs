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
        gotToRoomName = roomName; // the base class sends the things to the room that this field names
        _cameraY = Camera.Main?.Transform.Y ?? 0;
        _menuManager = managerRunner!.GetManager<MenuManager>();
        _appManager = managerRunner.GetManager<AppManager>();
        inputManager?.ToggleInputs(active: true, drop: true); // off, if a room was closed without a save during a voyage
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
        TakeFromFingers();
        inputManager?.ToggleInputs(active: false, drop: true);
        _menuManager?.ChangeToDisabled();
        _menuManager?.SetActiveBottomRightButtons(false);
        travelAnimator?.Play(DEPARTURE_STATE);
        CallLater(nameof(TransferAndGoToRoom), TravelDurationConstant);
    }

    /// <summary>
    /// Takes everything out of the child's fingers, as at the start of a voyage. Unlike that of other doors, this doesn't go to the room.
    /// </summary>
    public override IEnumerator IE_PrepareRoomChange()
    {
        TakeFromFingers();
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

        TransferItemsOnceAtRest(); // and not now, because everybody has to stay here if this room cannot be left
        RoomManager.SaveUnloadAndGoToRoom(room, roomPosition);
        if (!RoomManager.IsAboutToLeave) GetReadyAgain();
    }

    private void OpenOtherGame()
    {
        Debug.LogFramework($"GoToApp in room {roomName}");
        bool isOpening = saveManager.OpenAppAtRoom(
            () => saveManager.SetGoToRoomInfo(roomName, roomPosition), () => _appManager!.OpenApp(destinationGameId));
        if (isOpening) TransferItems(); // in time, because the other game takes over after this frame
        else GetReadyAgain();
    }

    /// <summary>Moves the view to a height, and as near to x as the room's ends allow.</summary>
    private void LookAt(float x, float y)
    {
        MainCameraController view = RoomManager!.GameCameraController;
        view.FreeMoveCamera(x, y); // first, because MoveCamera keeps the height that it finds
        view.MoveCamera(x, sendEvents: false);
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
