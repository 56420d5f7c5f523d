namespace Framework.Diagnostics;

/// <summary>
/// A test that visits every room, starting from the main menu. The first run is followed by a second one: a room is laid out at the first
/// visit, and loaded from its file at the second.
/// </summary>
public class AutoNavigateModule(AutoTestUI autoTestUI) : AutoTestModule(autoTestUI)
{
    private const string MAIN_MENU = "MainMenu";

    private readonly RoomManager _roomManager = ManagerRunner.Find<RoomManager>()!;
    private readonly List<string> _visitedRooms = []; // names, with the one that is being loaded
    private bool _isFirstRun = true; // only once: if the tests are started again, they visit each room once

    /// <summary>The number of rooms that the test has visited. It is 0 until the end of the test.</summary>
    public int UniqueRoomsLoaded { get; private set; }

    private bool UsesDoors => autoTestUI.navigationType == AutoTestUI.NavigationType.RoomNavigators;

    private Room? FirstUnvisitedRoom => Array.Find(_roomManager.Rooms, room => !_visitedRooms.Contains(room.Name));

    public override void Start()
    {
        AutoTestUI.Print(">>>>> Starting navigation auto testing...");
        UniqueRoomsLoaded = 0;
        RaiseStarted();
        _visitedRooms.Add(MAIN_MENU);
        if (_roomManager.CurrentRoom is not { } room) return; // one is being loaded: the tests have to be started again later

        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        if (room.IsMainMenu) PressPlayButton(room);
        else GoOn(room);
    }

    public override void Stop()
    {
        Reset();
        RaiseStopped();
    }

    public override void Reset()
    {
        _roomManager.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _visitedRooms.Clear();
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
        AutoTestUI.Print($"Loaded {room} current: {_visitedRooms.Count} total: {_roomManager.Rooms.Length}");
        GoOn(_roomManager.CurrentRoom!);
    }

    /// <summary>Goes from this room to the next one, or ends the run if all rooms were visited.</summary>
    private void GoOn(Room here)
    {
        // All rooms to which the test has gone are marked already, but not the one to which the play button has led. A test that uses doors
        // marks that one here. A test that follows the list still goes there in its turn, unless the room would be next: nobody can go from
        // a room to the same one.
        if (UsesDoors || here == FirstUnvisitedRoom) MarkVisited(here);

        if (FirstUnvisitedRoom is { } next)
        {
            if (UsesDoors) GoThroughDoor(here);
            else GoTo(next);
        }
        else if (_isFirstRun)
        {
            StartSecondRun();
        }
        else
        {
            Finish();
        }
    }

    private void GoTo(Room room)
    {
        MarkVisited(room);
        _roomManager.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
    }

    /// <summary>Uses a door to a room that was not visited yet. If there is none, this uses any other door.</summary>
    private void GoThroughDoor(Room here)
    {
        List<RoomNavigator> doors = FindAll<RoomNavigator>(here);
        RoomNavigator? door = doors.Find(LeadsToNewRoom) ?? DrawDoor(doors) ?? doors.Find(CanBeUsed);
        if (door is null)
        {
            Debug.LogError($"Could not find a valid room navigator to navigate from {here}");
            return;
        }

        door.Transform.Parent?.GameObject.IsActiveSelf = true;
        door.GameObject.IsActiveSelf = true;
        door.LoadRoom();
        MarkVisited(door.goToRoom!);
        AutoTestUI.Print($"Navigating to  {door.goToRoom!.Name}");
    }

    /// <summary>Draws doors by lot until one can be used. Returns null if none was found after as many tries as there are doors.</summary>
    private RoomNavigator? DrawDoor(List<RoomNavigator> doors)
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

    private bool LeadsToNewRoom(RoomNavigator door)
    {
        bool isSwitchedOff = door.GetComponent<Collider2D>() is { IsEnabled: false }; // a door without a collider of its own is on
        return !isSwitchedOff && LeadsToOtherRoom(door) && !_visitedRooms.Contains(door.goToRoom!.Name);
    }

    private bool CanBeUsed(RoomNavigator door) => door.GetComponent<Collider2D>() is { IsEnabled: true } && LeadsToOtherRoom(door);

    private bool LeadsToOtherRoom(RoomNavigator door)
    {
        if (door.goToRoom is not { } target || target == _roomManager.CurrentRoom || !_roomManager.RoomExists(target.Name)) return false;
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
