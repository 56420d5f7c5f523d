namespace Framework.Core.Managers;

/// <summary>Listens to an event of a room.</summary>
public delegate void RoomLoadDelegate(Room room);

/// <summary>Owns the rooms and shows the one that the child is in. Loads, saves and resets rooms, with an event for each step.</summary>
/// <remarks>
/// Each of these jobs has a class of its own: <see cref="RoomChange"/> leaves a room, <see cref="RoomLoader"/> loads one,
/// <see cref="PauseAndResume"/> shares the world with other games and windows, and <see cref="WorldReset"/> begins a new world.
/// </remarks>
[Manager(isUnique: false), ClosedToData]
public partial class RoomManager : ManagerBase
{
    /// <summary>The start location that stands for <see cref="Room.CameraPositionInRoom"/>.</summary>
    public const float DEFAULT_LOCATION = -1;

    /// <summary>The name by which a game asks another to open its room of the type <see cref="Room.RoomTypes.Entrance"/>.</summary>
    public const string ENTRANCE = "Entrance";

    // What one thing does to come to rest may set off another: the last bite of a sweet starts its magic. The longest such chain has three
    // links.
    private const int MOST_ROUNDS_TO_REST = 5;

    public Room StartRoom = null!;
    public Room[] Rooms = [];
    public Sprite[] GeneralTooltips = []; // what the loading screen may show on the way to any room

    private readonly List<CharacterTag> _loadedCharacters = []; // see AddCharacterToLoadedList
    private InputManager? _inputManager;
    private SaveManager _saveManager = null!;
    private LoadingScreenHandler? _loadingScreenHandler;
    private WorldLock? _lock;
    private RoomLoader _roomLoader = null!;
    private RoomChange _roomChange = null!;
    private WorldReset _worldReset = null!;
    private PauseAndResume _pauseAndResume = null!;

    public override int Order => ManagerOrder.ROOM_MANAGER;

    /// <summary>The room that is shown or being loaded. None before the first room, and for a moment after a reset.</summary>
    public Room? CurrentRoom { get; set; }

    /// <summary>Knows every saved object by its identifier. Missing until <see cref="HandleStart"/>.</summary>
    public RuntimeAssetDatabase AssetDatabase { get; set; } = null!;

    public MainCameraController GameCameraController { get; private set; } = null!;

    /// <summary>
    /// Where the camera was at the last pause, as a fraction of the room's width. <see cref="DEFAULT_LOCATION"/> before the first pause.
    /// </summary>
    public float LastLocationPercentage { get; set; } = DEFAULT_LOCATION;

    public bool IsLoadingRoom => _roomLoader.IsLoading;

    /// <summary>Whether the child leaves the current room in a few frames.</summary>
    internal bool IsAboutToLeave => _roomChange.IsAboutToLeave;

    /// <summary>The room that the child goes to. Set only while the current room is saved and left.</summary>
    internal Room? Destination => _roomChange.Destination;

    // Both are false in a game without a loading screen.
    internal bool IsLoadingScreenVisible => LoadingScreen is { IsVisible: true };
    internal bool IsLoadingScreenHidden => LoadingScreen is { IsVisible: false };

    // The loading screen outlives the scenes. If another game has opened this one, the loading screen covers everything from the start.
    private LoadingScreenHandler? LoadingScreen
    {
        get
        {
            if (_loadingScreenHandler == null) _loadingScreenHandler = Scenes.Persistent.FindComponent<LoadingScreenHandler>();
            return _loadingScreenHandler;
        }
    }

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _inputManager = runner.GetManager<InputManager>();
        _saveManager = runner.GetManager<SaveManager>()!;
        GameCameraController = new MainCameraController(this);
        _roomLoader = new RoomLoader(this, _saveManager);
        _roomChange = new RoomChange(this, _roomLoader);
        _worldReset = new WorldReset(this, _saveManager, _roomLoader);
        _pauseAndResume = new PauseAndResume(this, _saveManager, _roomLoader, _worldReset);
        runner.OnUnfocus += _pauseAndResume.Pause;
        runner.OnFocus += _pauseAndResume.Resume;
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (_saveManager == null) throw new InvalidOperationException("You cannot have a Room without a SaveManager!");
        _lock = new WorldLock(_saveManager.GetRootPath());
        AssetDatabase = _lock.Database;
        Resources.ReleasingUnused += CleanInstancesCache;
        if (!_lock.TakeOrQuit()) return;

        Guarded.Call(_worldReset.CatchUpAtStart, this); // fails on a full disk, and the game has to open all the same
        InitializeRooms();
        bool isRoomAsked = Platform.Current.WasOpenedByOtherApp && TryToGoWhereAsked();
        if (!isRoomAsked) SaveUnloadAndGoToRoom(StartRoom, StartRoom.CameraPositionInRoom);

        // This is in time, because the room is loaded only some frames later. Even if a new world begins here, it opens with that room.
        _worldReset.ReadAssetFileOrReset();

        // Loads all assets during the splash. Each room's container refers to every asset. So the child would otherwise have to wait at the
        // first door.
        runner.StartRoutine(Resources.LoadAllAhead(except: typeof(ResourcesContainer)));
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);
        if (_pauseAndResume.IsWaitingForLock && _lock!.TryToTake()) _pauseAndResume.CatchUp();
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

    /// <summary>Saves and leaves the current room, and opens another. This takes several frames, behind the loading screen.</summary>
    /// <param name="startLocation">
    /// Where the camera starts, as a fraction of the room's width, or <see cref="DEFAULT_LOCATION"/>.
    /// </param>
    public void SaveUnloadAndGoToRoom(Room room, float startLocation)
    {
        // If the disk is full, the child stays in the current room. Without a current room there is nowhere to stay.
        if (CurrentRoom == null || RoomChange.CheckSpaceToSave()) _roomChange.Request(room, startLocation);
    }

    /// <summary>Goes to the room of that name or, if there is none, to the entrance.</summary>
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

    public void SaveUnloadAndGoToMainMenu() => GoToRoomOfType(Room.RoomTypes.MainMenu);

    public void SaveUnloadAndGoToEntrance() => GoToRoomOfType(Room.RoomTypes.Entrance);

    /// <param name="x">Where in the world the camera starts.</param>
    public void SaveUnloadAndGoToEntrance(float x) => GoToRoomOfType(Room.RoomTypes.Entrance, x);

    /// <summary>Goes to the room that another game has asked this one to open, and forgets that request.</summary>
    /// <returns>False if no game has asked for a room.</returns>
    internal bool TryToGoWhereAsked()
    {
        if (_saveManager.GoToRoomNameJSON is not { Length: > 0 } askedRoom) return false;
        Guarded.Call(() => _saveManager.GoToRoomNameJSON = "", _saveManager);
        Debug.LogFramework($"Go to room defined by other game: {askedRoom}");
        SaveUnloadAndGoToRoom(askedRoom, _saveManager.GoToRoomStartLocationJSON);
        return true;
    }

    /// <summary>Saves the current room and takes it away. If it cannot be saved, this throws, and the room stays.</summary>
    public void SaveAndUnloadCurrentRoom()
    {
        if (CurrentRoom is not { } room) return;
        Debug.LogFramework($"Save and unload {room}.", this, Debug.SAVE_TEXT_COLOR);
        PrepareToSave(room);
        SaveRoom(room);
        room.Unload(); // the pictures and sounds that it used are released when the next room is loaded
    }

    /// <summary>
    /// Puts the whole world back as it was on the first day. The loading screen stays: the caller goes to another room next.
    /// </summary>
    public void ResetAllRooms() => _worldReset.ResetAllRooms();

    /// <summary>
    /// Shows the loading screen, except on the way to the main menu. <see cref="OnLoadingScreenShow"/> is raised in either case.
    /// </summary>
    /// <param name="room">The room that is about to be shown; by default the current one.</param>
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

    /// <summary>Shows the loading screen, and starts the heavy work only once the screen is drawn and covers it.</summary>
    public IEnumerator IE_ShowLoadingScreenAndWaitForRender(Action onComplete, Room? room)
    {
        ShowLoadingScreen(room);

        // If this is called at the end of a frame, the picture of that frame is drawn already, and only the next one shows the screen.
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        onComplete();
    }

    /// <summary>Returns the steps that load the current room. They are to be run as a routine.</summary>
    /// <remarks>The game itself uses <see cref="RoomLoader.Begin"/>, because a pause can't stop all of these steps.</remarks>
    public IEnumerator LoadCurrentRoom(float startLocation) => _roomLoader.Load(CurrentRoom!, startLocation);

    /// <summary>Waits until the animation at the start of the game is over.</summary>
    public IEnumerator WaitForSkyAnimation()
    {
        SplashAnimation? splash = Scenes.FindComponent<SplashAnimation>();
        while (splash != null && splash.IsPlaying) yield return Wait.NextFrame;
    }

    /// <inheritdoc cref="RoomLoader.EndLoadingProcess"/>
    public void EndLoadingProcess() => _roomLoader.EndLoadingProcess();

    public bool RoomExists(string roomName) => FindRoom(roomName) != null;

    /// <summary>Finds a room by its name, or the entrance by <see cref="ENTRANCE"/>.</summary>
    public Room? FindRoom(string? roomName) => roomName == ENTRANCE
        ? FindRoom(Room.RoomTypes.Entrance)
        : Array.Find(Rooms, room => room != null && room.Name == roomName);

    public Room? FindRoom(Room.RoomTypes type) => Array.Find(Rooms, room => room != null && room.RoomType == type);

    /// <summary>Remembers that a character was loaded since the game started or was reset.</summary>
    public void AddCharacterToLoadedList(CharacterTag character)
    {
        if (!CharacterWasLoaded(character)) _loadedCharacters.Add(character);
    }

    public bool CharacterWasLoaded(CharacterTag character) => _loadedCharacters.Exists(loaded => loaded == character);

    /// <summary>Lets the asset database forget the objects that were destroyed.</summary>
    public void CleanInstancesCache() => AssetDatabase.CleanInstancesCache();

    internal void ForgetLoadedCharacters() => _loadedCharacters.Clear();

    internal void ReleaseLock() => _lock?.Release();

    /// <summary>
    /// Brings all things in the room to rest, so that none is saved half way. Then whatever goes along to another room leaves.
    /// </summary>
    internal void PrepareToSave(Room room)
    {
        Guarded.Call(() => _inputManager?.DropAllInputsNow(), this);
        BringToRest(room);
        if (!_atRest.Any()) return;
        TellEach(_atRest, room); // whatever goes along leaves now
        BringToRest(room); // those who have just left may have let something go
    }

    /// <summary>
    /// Tells the other games and windows that the world changes, and saves the room. If they cannot be told, this throws and saves
    /// nothing: one that did not know would later write its own, older room over the file.
    /// </summary>
    internal void SaveRoom(Room room)
    {
        _saveManager.IncrementSaveIndex();
        room.SaveChanges();
    }

    // Calls the listeners again and again until nothing changes any more.
    private void BringToRest(Room room) => Stillness.RepeatUntilStill(() => TellEach(_beforeSave, room), MOST_ROUNDS_TO_REST);

    // Stays in the current room if there is none of this type.
    private void GoToRoomOfType(Room.RoomTypes type, float? x = null)
    {
        _inputManager?.DropAllInputs();
        if (FindRoom(type) is not { } room) return;
        float startLocation = x is null ? DEFAULT_LOCATION : room.ToStartLocation(x.Value);
        SaveUnloadAndGoToRoom(room, startLocation);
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
