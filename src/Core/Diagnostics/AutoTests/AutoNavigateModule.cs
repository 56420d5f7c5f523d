namespace Framework.Diagnostics;

/// <summary>
/// A test that visits every room, starting from the main menu. The first time, it does so twice: a room is laid out at the first visit, and
/// loaded from its file at the second one.
/// </summary>
public class AutoNavigateModule : AutoTestModule
{
    private const string MAIN_MENU = "MainMenu";

    private readonly RoomManager? _roomManager;
    private readonly List<string> _visitedRooms = []; // names, with the one that is being loaded
    private bool _isOnTheWay; // a door was used, and the room behind it is not loaded yet
    private bool _isFirstRun = true;

    public AutoNavigateModule(AutoTestUI autoTestUI) : base(autoTestUI) =>
        ManagerRunner.FindManagerRunner()?.FillManager(ref _roomManager);

    public int UniqueRoomsLoaded { get; private set; }

    private bool HasVisitedAll => _visitedRooms.Count >= _roomManager!.Rooms.Length;

    private bool UsesDoors => autoTestUI.navigationType == AutoTestUI.NavigationType.RoomNavigators;

    /// <summary>
    /// The next room, if the test goes by the manager's list. The main menu is the first on that list, and the rooms are visited in its
    /// order.
    /// </summary>
    private Room NextOnList => _roomManager!.Rooms[_visitedRooms.Count];

    public override void Start()
    {
        AutoTestUI.Print(">>>>> Starting navigation auto testing...");
        UniqueRoomsLoaded = 0;
        RaiseStarted();
        _visitedRooms.Add(MAIN_MENU);
        _isOnTheWay = false;
        if (_roomManager?.CurrentRoom is not { } room) return;

        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        if (room.IsMainMenu) PressPlayButton(room);
        else GoOn();
    }

    public override void Stop()
    {
        Reset();
        RaiseStopped();
    }

    public override void Reset()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _visitedRooms.Clear();
        _isOnTheWay = false;
    }

    private static void PressPlayButton(Room mainMenu) =>
        FindAll<MainMenuNavigator>(mainMenu)[0].GetComponent<Clickable>()!.PointerDown(Vector2.Zero, pointerID: 0, pointerIndex: 0);

    private static List<T> FindAll<T>(Room room) where T : Component =>
    [
        .. room.StaticHierarchy.Find().GetComponents<T>(includeInactive: true),
        .. room.SaveScene.GetComponents<T>(includeInactive: true),
    ];

    private void RoomManager_OnRoomLoaded(Room room)
    {
        AutoTestUI.Print($"Loaded {room} current: {_visitedRooms.Count} total: {_roomManager!.Rooms.Length}");
        _isOnTheWay = false;
        GoOn();
    }

    private void GoOn()
    {
        CountCurrentRoom();
        if (!HasVisitedAll) GoToNextRoom();
        else if (_isFirstRun) StartSecondRun();
        else Finish();
    }

    private void CountCurrentRoom()
    {
        Room here = _roomManager!.CurrentRoom!;

        // The main menu's play button may have led to the room that is next on the list. To go there once more would do nothing.
        bool isNextAlready = !UsesDoors && !HasVisitedAll && NextOnList == here;
        if (UsesDoors || isNextAlready) MarkVisited(here);
    }

    private void GoToNextRoom()
    {
        if (UsesDoors)
        {
            if (!_isOnTheWay) GoThroughDoor(_roomManager!.CurrentRoom!);
            return;
        }
        Room next = NextOnList;
        MarkVisited(next);
        _roomManager!.SaveUnloadAndGoToRoom(next, RoomManager.DEFAULT_LOCATION);
    }

    /// <summary>Uses a door to a room that was not visited yet. If there is none, it uses any other door.</summary>
    private void GoThroughDoor(Room room)
    {
        List<RoomNavigator> doors = FindAll<RoomNavigator>(room);
        RoomNavigator? door = doors.Find(LeadsToNewRoom) ?? FindRandomDoor(doors) ?? doors.Find(CanBeUsed);
        if (door is null)
        {
            Debug.LogError($"Could not find a valid room navigator to navigate from {room}");
            return;
        }

        door.Transform.Parent?.GameObject.IsActiveSelf = true;
        door.GameObject.IsActiveSelf = true;
        door.LoadRoom();
        MarkVisited(door.goToRoom!);
        _isOnTheWay = true;
        AutoTestUI.Print($"Navigating to  {door.goToRoom!.Name}");
    }

    private bool LeadsToNewRoom(RoomNavigator door)
    {
        bool isSwitchedOff = door.GetComponent<Collider2D>() is { IsEnabled: false };
        return !isSwitchedOff && LeadsToOtherRoom(door) && !_visitedRooms.Contains(door.goToRoom!.Name);
    }

    private bool CanBeUsed(RoomNavigator door) => door.GetComponent<Collider2D>() is { IsEnabled: true } && LeadsToOtherRoom(door);

    /// <summary>Draws doors by lot until one can be used. Returns null if none was found after as many tries as there are doors.</summary>
    private RoomNavigator? FindRandomDoor(List<RoomNavigator> doors)
    {
        for (int tries = 0; tries < doors.Count; tries++)
        {
            RoomNavigator door = doors[Chance.Range(0, doors.Count)];
            if (!CanBeUsed(door)) continue;
            AutoTestUI.Print($"Could not find unused navigator. Going to random {door.goToRoom!.Name}");
            return door;
        }
        return null;
    }

    private bool LeadsToOtherRoom(RoomNavigator door)
    {
        if (door.goToRoom is not { } target || target == _roomManager!.CurrentRoom || !_roomManager.RoomExists(target.Name)) return false;
        bool isInHiddenPart = door.Transform.Parent?.Parent is { GameObject.IsActiveInHierarchy: false };
        return !isInHiddenPart; // GoThroughDoor only switches on the door and its parent
    }

    private void MarkVisited(Room room)
    {
        if (!_visitedRooms.Contains(room.Name)) _visitedRooms.Add(room.Name);
    }

    private void StartSecondRun()
    {
        AutoTestUI.Print("Completed first run...");
        _isFirstRun = false;
        Reset();
        Start();
        AutoTestUI.Print("Starting second run...");
    }

    private void Finish()
    {
        foreach (string name in _visitedRooms) AutoTestUI.Print($"Room loaded: {name}");
        AutoTestUI.Print($"Total unique rooms loaded: {_visitedRooms.Count}");
        UniqueRoomsLoaded = _visitedRooms.Count;
        Stop();
        RaiseEnded();
    }
}
