using Stopwatch = System.Diagnostics.Stopwatch;

namespace Framework.Core;

/// <summary>Which light falls on a room or a thing, and whether it rains there.</summary>
public enum EnvironmentType { Indoors, Outdoors, None }

/// <summary>
/// One place of the world. It consists of two scenes. The scenery is built anew at each visit. The things that a child can change are built
/// at the first visit, saved, and loaded from the room's file at every later visit. <see cref="RoomManager"/> shows one room at a time.
/// </summary>
[Saved, ClosedToData]
public partial class Room : DataAsset
{
    private const float LEAST_WIDTH = 0.001f; // units
    private const int ATLAS_PAGE_SIZE = 2048; // pixels: the width and height of each texture into which the room's pictures are packed

    // The ends of the room, in units.
    public float LeftLimit;
    public float RightLimit;
    public float LowerLimit;
    public float UpperLimit = 7.65f;

    public float CameraPositionInRoom = 0.5f; // where the camera starts: 0 is the left limit, 1 the right one
    public MenuPreset menuPreset; // which menus the child can open here
    public RoomTypes RoomType;
    public EnvironmentType environmentType;
    public bool disableSlide; // whether the room stays where it is when a finger slides to the left or right
    public bool enableVerticalSlide; // whether a finger can slide the room up and down
    public RuntimeSceneReference SaveHierarchy = new(); // the things, which are saved
    public RuntimeSceneReference StaticHierarchy = new(); // the scenery, which is never saved; a room may have none
    public ObjectPath ContainerNoRef = new(); // to the list of the assets to which saved things may refer; a saved room needs it
    public RoomTooltip? tooltips = new();
    public bool useCurvesForCameraMovement; // whether the camera moves up and down by the next field, as along a hill
    public AnimationCurve? cameraMoveCurve; // its height as a fraction of UpperLimit, from the room's left end to the right one

    private SaveManager _saveManager = null!;
    private RoomManager _roomManager = null!;
    private int _roomIdentifier; // 0 until it is first asked for
    private int? _containerInstanceId; // of the loaded asset to which ContainerNoRef leads

    /// <summary>What a room is for. The entrance is the room in which a new world begins.</summary>
    public enum RoomTypes { Default, MainMenu, Entrance, MiniGame }

    /// <summary>The number by which every game of the family names this room's files.</summary>
    public int RoomIdentifier
    {
        get
        {
            if (_roomIdentifier == 0) _roomIdentifier = Name.GetInt32Hash();
            return _roomIdentifier;
        }
    }

    /// <summary>The scene with the things that are saved; an invalid one while the room is not loaded.</summary>
    public Scene SaveScene { get; set; }

    public RoomSaver RoomSaver { get; set; } = null!;

    /// <summary>
    /// Adds the components that have no saved form to the room's things. The room calls this at each load from a file. At the first visit,
    /// the code that builds the things does the same as its last step.
    /// </summary>
    public Action<FindableObjects>? Fitter { get; set; }

    public bool IsLoaded => SaveScene.IsLoaded;

    public bool IsMainMenu => RoomType == RoomTypes.MainMenu;

    /// <summary>Whether the child plays freely here, as everywhere but in the main menu and in mini games.</summary>
    public bool IsForFreePlay => RoomType is not (RoomTypes.MainMenu or RoomTypes.MiniGame);

    /// <summary>
    /// Things from other rooms that were used up here, such as food, by their identifiers. They are hidden, and the next save sends them
    /// home.
    /// </summary>
    public Dictionary<int, GameObject> ItemsToRestore { get; } = [];

    /// <summary>Connects the room with its managers. Called once, at the start of the game.</summary>
    public virtual void InitializeRoom(RoomManager roomManager)
    {
        _roomManager = roomManager;
        _saveManager = roomManager.GetManagerRunner().GetManager<SaveManager>()
            ?? throw new InvalidOperationException("You cannot have a Room without a SaveManager!");
        if (MathF.Abs(LeftLimit - RightLimit) < LEAST_WIDTH) Debug.LogError("LeftLimit equals RightLimit", this);
        RoomSaver = new RoomSaver(_saveManager, roomManager, RoomIdentifier)
        {
            // Authoring.Build gives the added components their defaults, and wakes them only when all are set up, as at the first visit.
            BeforeWaking = things => Authoring.Build(things, () => Fit(things)),
        };
    }

    /// <summary>Lets the <see cref="Fitter"/> complete the room's things.</summary>
    public void Fit(Scene things) => Fitter?.Invoke(new FindableObjects(things));

    /// <summary>
    /// Loads the scenery and the things over several frames. The things come from the room's file if it has one, and are built as content
    /// defines them if not, or if this game saves nothing. A load that was stopped half way can be started again.
    /// </summary>
    public IEnumerator Load()
    {
        while (SceneLoadUtils.IsDoingWork) yield return Wait.NextFrame;
        if (StaticHierarchy.IsAssigned && !StaticHierarchy.Find().IsLoaded) yield return SceneLoadUtils.Open(StaticHierarchy);
        if (IsLoaded || !SaveHierarchy.IsAssigned) yield break;

        // The things of the main menu are people who are never seen there. They are built once, so that the first save gives them files,
        // from which the character menu fetches them.
        bool isSaved = _saveManager.saveEnabled && RoomSaver.IsRoomSaved();
        bool isFirstSaveDue = _saveManager.saveEnabled && !isSaved;
        if (IsMainMenu && !isFirstSaveDue) yield break;

        // If the file is damaged, LoadFromFile sets it aside and loads nothing.
        if (isSaved) yield return LoadFromFile();
        if (!IsLoaded) yield return LoadAsAuthored();
    }

    /// <summary>Lists the assets that the room's things refer to in the asset database, unless they are listed there already.</summary>
    public IEnumerator LoadRoomContainer()
    {
        _containerInstanceId ??= Array.Find(_roomManager.Rooms, HasLoadedTheSameContainer)?._containerInstanceId;
        if (_containerInstanceId is { } known && _roomManager.AssetDatabase.ContainerWasLoaded(known)) yield break;
        if (!ContainerNoRef.IsAssigned)
        {
            Debug.LogError("containerNoRef was not assigned!", this);
            yield break;
        }

        AssetOperation<ResourcesContainer>? request =
            ContainerNoRef.TryGetPathInResources(out string? name) ? Resources.LoadAsync<ResourcesContainer>(name) : null;
        yield return request;
        if (request?.Asset is not { } container)
        {
            Debug.LogError($"{typeof(ResourcesContainer).FullName} failed to load {ContainerNoRef.Path}!", this);
            yield break;
        }

        _containerInstanceId = container.InstanceId;
        _roomManager.AssetDatabase.LoadContainerDatas(container);
        Resources.Release(container);
    }

    /// <summary>Takes the room out of the world without saving it.</summary>
    public void Unload()
    {
        if (SceneLoadUtils.IsDoingWork) Debug.LogError("Should not be loading scene here!", this);
        SceneLoadUtils.Close(StaticHierarchy);
        EmptyShareablesDictionary();
        ItemsToRestore.Clear();
        RoomSaver.WithNextSave.Clear();

        if (SaveScene.IsValid) SceneLoadUtils.UnloadSceneAsync(SaveScene);
        else SceneLoadUtils.Close(SaveHierarchy); // a first visit that was cut short
        SaveScene = default;
    }

    /// <summary>
    /// Saves the room, and sends the things home that were used up here. If that fails, saves the room alone. If that fails as well, this
    /// throws.
    /// </summary>
    public void SaveChanges()
    {
        if (!IsLoaded) return;
        try
        {
            // The two steps share a transaction. If the game ended between two separate ones, the used-up things would stay in this room,
            // hidden for good.
            SaveTransaction.Run(() =>
            {
                RoomSaver.Save(SaveScene);
                RestoreQueuedObjects();
            });
        }
        catch (Exception error) when (error.IsDiskTrouble() && ItemsToRestore.Count > 0)
        {
            Debug.LogError($"What was used up in {this} has to wait here, for it cannot be sent home. {error.Message}", this);
            RoomSaver.Save(SaveScene);
        }
    }

    /// <summary>Sends the things in <see cref="ItemsToRestore"/> home.</summary>
    public void RestoreQueuedObjects()
    {
        if (ItemsToRestore.Count == 0) return;
        Debug.LogFramework($"## Restore to initial room #:{ItemsToRestore.Count}");
        RoomSaver.RestoreToInitialRoom(ItemsToRestore);
    }

    public void EmptyShareablesDictionary() => RoomSaver.EmptyShareablesDictionary();

    // The next four methods change or search ItemsToRestore, which their names call the destroy list.

    /// <summary>Lets the next save send a thing home that was used up here.</summary>
    public void AddToDestroyList(int runtimeId, GameObject item) => ItemsToRestore.TryAdd(runtimeId, item);

    public void RemoveFromDestroyList(int runtimeId) => ItemsToRestore.Remove(runtimeId);

    public bool IsInDestroyList(int runtimeId) => ItemsToRestore.ContainsKey(runtimeId);

    public bool IsInDestroyList(GameObject item) => ItemsToRestore.ContainsValue(item);

    /// <summary>Converts a place in the world into a fraction of the room's width: 0 at the left limit, 1 at the right one.</summary>
    public float CalculatePercentageFromPosition(float position) => (position - LeftLimit) / (RightLimit - LeftLimit);

    /// <summary>
    /// Converts a place in the world into a start location for the camera. That is the same fraction, except in a <see cref="StreetRoom"/>.
    /// </summary>
    public virtual float ToStartLocation(float position) => CalculatePercentageFromPosition(position);

    /// <summary>Loads the things from the room's file. If that is damaged, sets it aside and loads nothing.</summary>
    private IEnumerator LoadFromFile()
    {
        long start = Stopwatch.GetTimestamp();
        yield return LoadRoomContainer();

        SpriteProvider? sprites = SpriteProvider.UniqueInstance;
        var atlas = new AtlassBuilder(ATLAS_PAGE_SIZE, ATLAS_PAGE_SIZE);
        sprites?.AtlassBuilder = atlas;
        try
        {
            SaveScene = RoomSaver.LoadFromDisk(SaveHierarchy.GetSceneName);
        }
        finally
        {
            sprites?.AtlassBuilder = null;
            atlas.Complete();
        }

        if (!IsLoaded) yield break;
        Debug.LogFramework($"Loaded save hierarchy in {Stopwatch.GetElapsedTime(start).TotalMilliseconds} milliseconds.");
        RoomSaver.LoadUnlinked();
    }

    /// <summary>Builds the things as content defines them, and saves them for the first time.</summary>
    private IEnumerator LoadAsAuthored()
    {
        if (!SaveHierarchy.Find().IsLoaded) yield return SceneLoadUtils.Open(SaveHierarchy);
        if (_saveManager.saveEnabled) yield return LoadRoomContainer();
        SaveScene = SaveHierarchy.Find();
        if (!_saveManager.saveEnabled) yield break;

        RoomSaver.Save(SaveScene);
        if (!IsMainMenu) RoomSaver.LoadUnlinked();
    }

    // Rooms can share a container of assets.
    private bool HasLoadedTheSameContainer(Room? other) =>
        other?._containerInstanceId is not null && other.ContainerNoRef.Path == ContainerNoRef.Path;
}
