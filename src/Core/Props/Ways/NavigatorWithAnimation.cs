namespace Framework.Extensions;

/// <summary>A vehicle that leads to another place. It sets off at a touch, and takes along who sits in it and what fingers hold.</summary>
[Saved]
public class NavigatorWithAnimation : RoomNavigator
{
    public const float TravelDurationConstant = 4; // seconds

    private const string SETS_OFF = "Start";
    private const string IS_BACK = "Stop";

    public int destinationGameId; // 0 for whichever game is being played
    public string roomName = "";
    public float roomPosition; // where the view is there, as a fraction of the width
    public Vector2 animationCameraPosition; // of the view on the way
    public Socket[] transferingSockets = [];
    public Animator? travelAnimator;

    private MenuManager? menuManager;
    private AppManager? appManager;
    private float originalY; // of the camera
    private bool animationIsInProgress;

    private bool IsInThisGame => destinationGameId == 0 || appManager?.IsActiveGame(destinationGameId) == true;

    private bool IsReachable => IsInThisGame ? RoomManager!.RoomExists(roomName) : appManager?.IsAppInstalled(destinationGameId) == true;

    protected override void Start()
    {
        base.Start();
        if (RoomManager == null) return;
        gotToRoomName = roomName;
        originalY = Camera.Main?.Transform.Y ?? 0;
        menuManager = managerRunner!.GetManager<MenuManager>();
        appManager = managerRunner.GetManager<AppManager>();
        inputManager?.ToggleInputs(active: true, drop: true);
        RoomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        RoomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    public override void Navigate()
    {
        if (animationIsInProgress) return;
        if (RoomManager == null || !IsReachable || !RoomChange.HasSpaceToSave())
        {
            TakeTouches(true);
            return;
        }
        animationIsInProgress = true;
        LookAt(animationCameraPosition.X, animationCameraPosition.Y);
        StartRoutine(IE_PrepareRoomChange());
        inputManager?.ToggleInputs(active: false, drop: true);
        menuManager?.ChangeToDisabled();
        menuManager?.SetActiveBottomRightButtons(false);
        travelAnimator?.Play(SETS_OFF);
        CallLater(nameof(TransferAndGoToRoom), TravelDurationConstant);
    }

    public override IEnumerator IE_PrepareRoomChange()
    {
        foreach (IInput held in inputManager?.GetInputs() ?? []) AddToTransferList(held);
        inputManager?.DropAllInputs();
        yield return null;
    }

    /// <summary>They get in, and it waits for others until it is touched.</summary>
    public override void TakeAlong(Draggable thing) => FindPlaceFor(thing)?.TryToTake(thing.GetRequiredComponent<DraggableSocketHandler>());

    public void TransferAndGoToRoom()
    {
        EndAnimation();
        Debug.LogFramework(nameof(TransferAndGoToRoom));
        if (IsInThisGame) OpenRoom();
        else GoToApp();
    }

    /// <summary>Whoever sits there arrives with what they hold and wear.</summary>
    public override void TransferItems()
    {
        base.TransferItems();
        foreach (Socket seat in transferingSockets)
        {
            foreach (SocketHandlerBase rider in seat.Elements.ToArray()) Send(rider);
        }
    }

    protected override bool IsMeantFor(Draggable thing, Vector2 finger, Component seen) =>
        seen == clickable && FindPlaceFor(thing) is not null;

    private Socket? FindPlaceFor(Draggable thing) => Array.Find(transferingSockets, place => place.CanHold(thing.GameObject));

    // They leave with the room, and not before: if it cannot be left after all, they are still here.
    private void OpenRoom()
    {
        Debug.LogFramework($"Try to Open Room {roomName}");
        if (RoomManager!.FindRoom(roomName) is not { } room) return;
        Debug.LogFramework($"Found Room now open it {roomName}");
        RoomManager.OnRoomAtRest += RoomManager_OnBeforeSave;
        RoomManager.SaveUnloadAndGoToRoom(room, roomPosition);
        if (!RoomManager.IsAboutToLeave) RoomManager_OnSimpleUnfocusFocus();
    }

    private void GoToApp()
    {
        Debug.LogFramework($"GoToApp in room {roomName}");
        bool isOpening = saveManager.OpenAppAtRoom(
            () => saveManager.SetGoToRoomInfo(roomName, roomPosition), () => appManager!.OpenApp(destinationGameId));
        if (isOpening) TransferItems(); // still in time, for that app takes over between two frames
        else RoomManager_OnSimpleUnfocusFocus();
    }

    private void Send(SocketHandlerBase rider) => Departure.SendToSpawnPoint(rider.GameObject, currentRoom!, roomName);

    private void LookAt(float x, float y)
    {
        RoomManager!.GameCameraController.FreeMoveCamera(x, y);
        RoomManager.GameCameraController.MoveCamera(x, sendEvents: false); // not past the room's end
    }

    private void EndAnimation()
    {
        animationIsInProgress = false;
        TakeTouches(true);
        inputManager?.ToggleInputs(active: true, drop: true);
        LookAt(Transform.X, originalY);
        menuManager?.SetActiveBottomRightButtons(true);
        menuManager?.ChangeToGamePlay();
        CancelCalls();
        travelAnimator?.Play(IS_BACK);
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (!animationIsInProgress) return;
        EndAnimation();
        ClearItemsTransferList(); // the next ride must not fetch them from wherever they are by then
    }
}
