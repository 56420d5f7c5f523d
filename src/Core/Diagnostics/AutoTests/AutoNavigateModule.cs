namespace Framework.Diagnostics;

/// <summary>Goes to every room, the first time twice: then each has been laid out, and been loaded from its file.</summary>
public class AutoNavigateModule : AutoTestModule
{
    private const string MAIN_MENU = "MainMenu";

    private readonly RoomManager? _roomManager;
    private readonly List<string> _loadedRoomNames = []; // and the one that is being loaded
    private bool _simulatedPointerInput; // a door was used, and its room is still to come
    private bool _firstRun = true;

    public AutoNavigateModule(AutoTestUI autoTestUI) : base(autoTestUI) =>
        ManagerRunner.FindManagerRunner()?.FillManager(ref _roomManager);

    public int UniqueRoomsLoaded { get; private set; }

    private bool HasSeenAll => _loadedRoomNames.Count >= _roomManager!.Rooms.Length;

    public override void Start()
    {
        AutoTestUI.Print(">>>>> Starting navigation auto testing...");
        UniqueRoomsLoaded = 0;
        TellStarted();
        _loadedRoomNames.Add(MAIN_MENU);
        _simulatedPointerInput = false;
        if (_roomManager?.CurrentRoom is not { } room) return;

        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        if (room.IsMainMenu) Find<MainMenuNavigator>(room)[0].GetComponent<Clickable>()!.PointerDown(Vector2.Zero, 0, 0);
        else GoOn();
    }

    public override void Stop()
    {
        Reset();
        TellStopped();
    }

    public override void Reset()
    {
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _loadedRoomNames.Clear();
        _simulatedPointerInput = false;
    }

    private static List<T> Find<T>(Room room) where T : Component =>
        [.. new[] { room.StaticHierarchy.Find(), room.SaveScene }.SelectMany(scene => scene.GetComponents<T>(includeInactive: true))];

    private void RoomManager_OnRoomLoaded(Room room)
    {
        AutoTestUI.Print($"Loaded {room} current: {_loadedRoomNames.Count} total: {_roomManager!.Rooms.Length}");
        _simulatedPointerInput = false;
        GoOn();
    }

    private void GoOn()
    {
        CountCurrentRoom();
        if (!HasSeenAll) GoToNextRoom();
        else if (_firstRun) StartSecondRun();
        else PrintResults();
    }

    // The play button may have led to the very room that is next. Asked for it, the room manager would do nothing.
    private void CountCurrentRoom()
    {
        Room here = _roomManager!.CurrentRoom!;
        bool goesByList = autoTestUI.navigationType == AutoTestUI.NavigationType.RoomManager;
        if (!goesByList || (!HasSeenAll && _roomManager.Rooms[_loadedRoomNames.Count] == here)) Remember(here);
    }

    private void GoToNextRoom()
    {
        if (autoTestUI.navigationType == AutoTestUI.NavigationType.RoomNavigators)
        {
            GoThroughADoor(_roomManager!.CurrentRoom!);
            return;
        }
        Room next = _roomManager!.Rooms[_loadedRoomNames.Count];
        Remember(next);
        _roomManager.SaveUnloadAndGoToRoom(next, RoomManager.DEFAULT_LOCATION);
    }

    private void GoThroughADoor(Room room)
    {
        if (_simulatedPointerInput) return;
        List<RoomNavigator> doors = Find<RoomNavigator>(room);
        if ((doors.Find(LeadsToNewRoom) ?? FindRandom(doors) ?? doors.Find(LeadsSomewhere)) is not { } door)
        {
            Debug.LogError($"Could not find a valid room navigator to navigate from {room}");
            return;
        }

        door.Transform.Parent?.GameObject.IsActiveSelf = true;
        door.GameObject.IsActiveSelf = true;
        door.LoadRoom();
        Remember(door.goToRoom!);
        _simulatedPointerInput = true;
        AutoTestUI.Print($"Navigating to  {door.goToRoom!.Name}");
    }

    private bool LeadsToNewRoom(RoomNavigator door) =>
        door.GetComponent<Collider2D>() is not { IsEnabled: false } && LeadsAway(door)
        && !_loadedRoomNames.Contains(door.goToRoom!.Name);

    private bool LeadsSomewhere(RoomNavigator door) =>
        door.GetComponent<Collider2D>() is { IsEnabled: true } && LeadsAway(door);

    private RoomNavigator? FindRandom(List<RoomNavigator> doors)
    {
        for (int tries = doors.Count; tries > 0; tries--)
        {
            RoomNavigator door = doors[Chance.Range(0, doors.Count)];
            if (!LeadsSomewhere(door)) continue;
            AutoTestUI.Print($"Could not find unused navigator. Going to random {door.goToRoom!.Name}");
            return door;
        }
        return null;
    }

    // One that is put away with all around it would not answer.
    private bool LeadsAway(RoomNavigator door) =>
        door.goToRoom is { } target && target != _roomManager!.CurrentRoom && _roomManager.RoomExists(target.Name)
        && door.Transform.Parent?.Parent is not { GameObject.IsActiveInHierarchy: false };

    private void Remember(Room room)
    {
        if (!_loadedRoomNames.Contains(room.Name)) _loadedRoomNames.Add(room.Name);
    }

    private void StartSecondRun()
    {
        AutoTestUI.Print("Completed first run...");
        _firstRun = false;
        Reset();
        Start();
        AutoTestUI.Print("Starting second run...");
    }

    private void PrintResults()
    {
        foreach (string name in _loadedRoomNames) AutoTestUI.Print($"Room loaded: {name}");
        AutoTestUI.Print($"Total unique rooms loaded: {_loadedRoomNames.Count}");
        UniqueRoomsLoaded = _loadedRoomNames.Count;
        Stop();
        TellEnded();
    }
}
