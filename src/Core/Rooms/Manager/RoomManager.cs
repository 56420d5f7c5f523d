namespace Framework.Core.Managers;

public delegate void RoomLoadDelegate(Room room);

/// <summary>Owns the rooms and shows the one that the child is in: it saves, changes and resets them, and tells of it.</summary>
[Manager(isUnique: false), ClosedToData]
public partial class RoomManager : ManagerBase
{
    /// <summary>As a start location: wherever the room itself wants the camera.</summary>
    public const float DEFAULT_LOCATION = -1;

    /// <summary>What apps call the street in which children arrive, whatever its name is.</summary>
    public const string ENTRANCE = "Entrance";

    // One thing's rest sets off the next, such as a last bite a sweet's magic. The longest such row has three.
    private const int MOST_ROUNDS = 5;

    public Room StartRoom = null!;
    public Room[] Rooms = [];
    public Sprite[] GeneralTooltips = []; // shown on the way to any room

    private readonly List<CharacterTag> _loadedCharacters = [];
    private InputManager? _inputManager;
    private SaveManager _saveManager = null!;
    private LoadingScreenHandler? _loadingScreenHandler;
    private WorldLock? _lock;
    private RoomLoader _loader = null!;
    private RoomChange _change = null!;
    private WorldReset _reset = null!;
    private PauseAndResume _background = null!;

    public override int Order => ManagerOrder.ROOM_MANAGER;

    /// <summary>The room that is shown or being loaded; none before the first, and for a moment after a reset.</summary>
    public Room? CurrentRoom { get; set; }

    /// <summary>There from the first frame on.</summary>
    public RuntimeAssetDatabase AssetDatabase { get; set; } = null!;

    public MainCameraController GameCameraController { get; private set; } = null!;

    /// <summary>The start location for where the camera was at the last pause; −1 before the first.</summary>
    public float LastLocationPercentage { get; set; } = DEFAULT_LOCATION;

    public bool IsLoadingRoom => _loader.IsLoading;

    /// <summary>A change was asked for and granted, and the current room is about to be left.</summary>
    internal bool IsAboutToLeave => _change.IsUnderWay;

    /// <summary>Known only while this room is saved because the child goes there.</summary>
    internal Room? Destination => _change.Destination;

    internal bool IsLoadingScreenVisible => LoadingScreen is { IsVisible: true };

    internal bool WasLoadingScreenLifted => LoadingScreen is { IsVisible: false };

    // It outlives the scenes, and is shown from the start if another app has called this one.
    private LoadingScreenHandler? LoadingScreen =>
        _loadingScreenHandler = _loadingScreenHandler.OrNone() ?? Scenes.Persistent.FindComponent<LoadingScreenHandler>();

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _inputManager = runner.GetManager<InputManager>();
        _saveManager = runner.GetManager<SaveManager>()!;
        GameCameraController = new MainCameraController(this);
        _loader = new RoomLoader(this, _saveManager);
        _change = new RoomChange(this, _loader);
        _reset = new WorldReset(this, _saveManager, _loader);
        _background = new PauseAndResume(this, _saveManager, _loader, _reset);
        runner.OnUnfocus += _background.Pause;
        runner.OnFocus += _background.Resume;
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (_saveManager == null) throw new InvalidOperationException("You cannot have a Room without a SaveManager!");
        _lock = new WorldLock(_saveManager.GetRootPath());
        AssetDatabase = _lock.Database;
        Resources.ReleasingUnused += CleanInstancesCache;
        if (!_lock.TakeOrQuit()) return;

        Guarded.Call(_reset.CatchUpAtStart, this); // on a full disk this fails, and the game opens all the same
        InitializeRooms();
        if (!Platform.Current.IsCalled || !TryToGoWhereAsked()) SaveUnloadAndGoToRoom(StartRoom, StartRoom.CameraPositionInRoom);
        _reset.TryToReadAssetFile();

        // The rooms' container lists every asset: loaded during the splash, they don't stall the first door.
        runner.StartRoutine(Resources.LoadAllAhead(except: typeof(ResourcesContainer)));
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);
        if (_background.IsWaitingForLock && _lock!.TryToTake()) _background.CatchUp();
    }

    public override void HandleReloadGame()
    {
        ForgetListeners();
        HideLoadingScreen();
    }

    protected override void WhenDestroyed()
    {
        Resources.ReleasingUnused -= CleanInstancesCache;
        ReleaseLock();
    }

    /// <param name="room">Where to go; the change takes several frames, behind the loading screen.</param>
    /// <param name="startLocation">Where the camera starts, as a fraction of the room's width.</param>
    public void SaveUnloadAndGoToRoom(Room room, float startLocation)
    {
        // Refused with no room to stay in, the child would be left before the loading screen.
        if (CurrentRoom == null || RoomChange.HasSpaceToSave()) _change.Request(room, startLocation);
    }

    /// <summary>Goes to the entrance if there is no room of that name.</summary>
    public void SaveUnloadAndGoToRoom(string roomName, float startLocation)
    {
        if (FindRoom(roomName) is { } room)
        {
            SaveUnloadAndGoToRoom(room, startLocation);
            return;
        }
        Debug.LogWarning($"{GetType().FullName} could not load room with name: {roomName}.", this);
        SaveUnloadAndGoToEntrance();
    }

    public void SaveUnloadAndGoToMainMenu() => GoToFirst(Room.RoomTypes.MainMenu);

    public void SaveUnloadAndGoToEntrance() => GoToFirst(Room.RoomTypes.Entrance);

    /// <summary>The same, to a place there.</summary>
    public void SaveUnloadAndGoToEntrance(float x) => GoToFirst(Room.RoomTypes.Entrance, x);

    /// <summary>Goes to the room that another app has asked for, once. False if none has.</summary>
    internal bool TryToGoWhereAsked()
    {
        if (_saveManager.GoToRoomNameJSON is not { Length: > 0 } asked) return false;
        string roomName = RoomExists(asked) ? asked : "";
        Guarded.Call(() => _saveManager.GoToRoomNameJSON = "", _saveManager);
        Debug.LogFramework($"Go to room defined by other game: {roomName}");
        SaveUnloadAndGoToRoom(roomName, _saveManager.GoToRoomStartLocationJSON);
        return true;
    }

    /// <summary>If the save fails, the room stays and the error reaches the caller.</summary>
    public void SaveAndUnloadCurrentRoom()
    {
        if (CurrentRoom is not { } room) return;
        Debug.LogFramework($"Save and unload {room}.", this, Debug.SAVE_TEXT_COLOR);
        PrepareToSave(room);
        SaveRoom(room);
        room.Unload(); // the next one's load then releases what only this one used
    }

    /// <summary>
    /// Puts the whole world back as it was on the first day. The loading screen stays for the change that follows.
    /// </summary>
    public void ResetAllRooms() => _reset.ResetAllRooms();

    /// <summary>The main menu gets none, though listeners are told all the same.</summary>
    /// <param name="room">The room that it leads to; by default the current one.</param>
    public void ShowLoadingScreen(Room? room = null)
    {
        room ??= CurrentRoom;
        Guarded.CallEach(OnLoadingScreenShow, this);
        if (room == null || room.IsMainMenu) return;

        if (LoadingScreen is not { } screen)
        {
            Debug.LogError("Could not find loading screen!", this);
            return;
        }
        screen.ShowLoadingScreen(room);
        screen.ShowTooltips(GeneralTooltips);
    }

    public void HideLoadingScreen()
    {
        LoadingScreen?.HideLoadingScreenAndTooltip();
        Guarded.CallEach(OnLoadingScreenHide, this);
    }

    /// <summary>Goes on only once the loading screen has been seen, so that it covers the heavy work.</summary>
    public IEnumerator IE_ShowLoadingScreenAndWaitForRender(Action onComplete, Room? room)
    {
        ShowLoadingScreen(room);
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        onComplete();
    }

    public IEnumerator LoadCurrentRoom(float startLocation) => _loader.Load(CurrentRoom!, startLocation);

    public IEnumerator WaitForSkyAnimation()
    {
        SplashAnimation? splash = Scenes.FindComponent<SplashAnimation>();
        while (splash != null && splash.IsPlaying) yield return Wait.NextFrame;
    }

    public void EndLoadingProcess() => _loader.EndLoadingProcess();

    public bool RoomExists(string roomName) => FindRoom(roomName) != null;

    public Room? FindRoom(string? roomName) => roomName == ENTRANCE
        ? FindRoom(Room.RoomTypes.Entrance)
        : Array.Find(Rooms, room => room != null && room.Name == roomName);

    public Room? FindRoom(Room.RoomTypes type) => Array.Find(Rooms, room => room != null && room.RoomType == type);

    /// <summary>Remembers that the character was brought into the world in this run.</summary>
    public void AddCharacterToLoadedList(CharacterTag character)
    {
        if (!CharacterWasLoaded(character)) _loadedCharacters.Add(character);
    }

    public bool CharacterWasLoaded(CharacterTag character) => _loadedCharacters.Exists(loaded => loaded == character);

    public void CleanInstancesCache() => AssetDatabase.CleanInstancesCache();

    internal void ForgetLoadedCharacters() => _loadedCharacters.Clear();

    internal void ReleaseLock() => _lock?.Release();

    /// <summary>Every finger lets go first, or previews and half-made drops would be saved as they are.</summary>
    internal void PrepareToSave(Room room)
    {
        Guarded.Call(() => _inputManager?.DropAllInputsNow(), this);
        BringToRest(room);
        if (!_atRest.Any()) return;
        TellEach(_atRest, room);
        BringToRest(room); // what those who have just left have let go
    }

    /// <summary>A window that did not hear of the save would write over it: if the others cannot be told, there is none.</summary>
    internal void SaveRoom(Room room)
    {
        _saveManager.IncrementSaveIndex();
        room.SaveChanges();
    }

    private void BringToRest(Room room) => Stillness.Reach(() => TellEach(_beforeSave, room), MOST_ROUNDS);

    private void GoToFirst(Room.RoomTypes type, float? x = null)
    {
        _inputManager?.DropAllInputs();
        if (FindRoom(type) is { } room) SaveUnloadAndGoToRoom(room, x is { } place ? room.StartAt(place) : DEFAULT_LOCATION);
    }

    private void InitializeRooms()
    {
        foreach ((int index, Room room) in Rooms.Index())
        {
            if (room == null) Debug.LogError($"{GetType().FullName} room at index {index} is null!", this);
            else room.InitializeRoom(this);
        }
        Guarded.CallEach(OnRoomsInitialized, this);
        Debug.LogFramework("All rooms initialized!");
    }
}
