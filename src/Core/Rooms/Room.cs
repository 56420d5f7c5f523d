using Stopwatch = System.Diagnostics.Stopwatch;

namespace Framework.Core;

/// <summary>Which light falls on a room or a thing, and whether it rains there.</summary>
public enum EnvironmentType { Indoors, Outdoors, None }

/// <summary>
/// One place of the world. Its scenery is built anew at each visit; all that a child can change is built at the first
/// only, and comes from the room's file ever after.
/// </summary>
[Saved, ClosedToData]
public class Room : DataAsset
{
    private const float NO_WIDTH = 0.001f; // units
    private const int ATLAS_PAGE = 2048; // pixels

    public float LeftLimit;
    public float RightLimit;
    public float LowerLimit;
    public float UpperLimit = 7.65f;
    public float CameraPositionInRoom = 0.5f; // of the way from the left limit to the right
    public MenuPreset menuPreset;
    public RoomTypes RoomType;
    public EnvironmentType environmentType;
    public bool disableSlide;
    public bool enableVerticalSlide;
    public RuntimeSceneReference SaveHierarchy = new(); // what can be changed
    public RuntimeSceneReference StaticHierarchy = new(); // scenery, never saved; may stay empty
    public ObjectPath ContainerNoRef = new(); // lists the assets that saved things may refer to
    public RoomTooltip? tooltips = new();
    public bool useCurvesForCameraMovement;
    public AnimationCurve? cameraMoveCurve;

    private SaveManager _saveManager = null!;
    private RoomManager _roomManager = null!;
    private int _roomIdentifier;
    private int? _containerInstanceId;

    public enum RoomTypes { Default, MainMenu, Entrance, MiniGame }

    /// <summary>Names the room's files, in every app of the family.</summary>
    public int RoomIdentifier => _roomIdentifier != 0 ? _roomIdentifier : _roomIdentifier = Name.GetInt32Hash();

    public Scene SaveScene { get; set; }

    public RoomSaver RoomSaver { get; set; } = null!;

    /// <summary>Adds the components that are not saved to the things that are.</summary>
    public Action<Fittings>? Fitter { get; set; }

    /// <summary>What props take the camera to beyond the limits: a sky, or a second playing field.</summary>
    public Rect[] FurtherViews { get; set; } = [];

    /// <summary>What the view only passes on its way round a corner: nothing may come to rest there.</summary>
    public (float Left, float Right)? Corner { get; set; }

    /// <summary>What part of an outdoor room has a roof: it neither rains nor snows there, and has the light of indoors.</summary>
    public (float Left, float Right)? Sheltered { get; set; }

    public bool IsLoaded => SaveScene.IsLoaded;

    public bool IsMainMenu => RoomType == RoomTypes.MainMenu;

    /// <summary>Neither the main menu nor a mini game: a gift may come here.</summary>
    public bool IsForFreePlay => RoomType is not (RoomTypes.MainMenu or RoomTypes.MiniGame);

    /// <summary>Visitors that were used up here and go back to their own room at the next save, by their identifiers.</summary>
    public Dictionary<int, GameObject> ItemsToRestore { get; } = [];

    public virtual void InitializeRoom(RoomManager roomManager)
    {
        RoomSaver = null!;
        _roomManager = roomManager;
        _saveManager = roomManager.GetManagerRunner().GetManager<SaveManager>()
            ?? throw new InvalidOperationException("You cannot have a Room without a SaveManager!");
        if (MathF.Abs(LeftLimit - RightLimit) < NO_WIDTH) Debug.LogError("LeftLimit equals RightLimit", this);
        RoomSaver = new RoomSaver(_saveManager, roomManager, RoomIdentifier)
        {
            // As at the first visit: what is made in it sets its defaults, and wakes when all of it is there.
            BeforeWaking = things => Authoring.Build(things, () => Fit(things)),
        };
    }

    /// <summary>Runs at the end of each load from the file. The code that builds the things calls it as its last step.</summary>
    public void Fit(Scene things) => Fitter?.Invoke(new Fittings(things));

    /// <summary>Brings the room to life over several frames. Stopped half way, it can be started again.</summary>
    public IEnumerator Load()
    {
        while (SceneLoadUtils.IsDoingWork) yield return Wait.NextFrame;
        if (StaticHierarchy.IsAssigned && !StaticHierarchy.Find().IsLoaded) yield return SceneLoadUtils.Open(StaticHierarchy);
        if (IsLoaded || !SaveHierarchy.IsAssigned) yield break;

        bool isSaved = _saveManager.saveEnabled && RoomSaver.IsRoomSaved();
        if (IsMainMenu && (isSaved || !_saveManager.saveEnabled)) yield break;
        if (isSaved) yield return LoadFromFile();

        // A file that proved damaged has been set aside, and the room starts anew.
        if (!IsLoaded) yield return LoadAsAuthored();
    }

    /// <summary>Makes the assets that the room's things refer to known to the asset database, unless they are.</summary>
    public IEnumerator LoadRoomContainer()
    {
        _containerInstanceId ??= Array.Find(_roomManager.Rooms, HasMergedTheSameContainer)?._containerInstanceId;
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

    /// <summary>Takes the room away as it is; what was not saved is forgotten.</summary>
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

    /// <summary>Saves the room and sends home what was used up here.</summary>
    public void SaveChanges()
    {
        if (!IsLoaded) return;
        try
        {
            // In one commit: a stop between two would leave those things here, hidden for good.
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

    public void RestoreQueuedObjects()
    {
        if (ItemsToRestore.Count == 0) return;
        Debug.LogFramework($"## Restore to initial room #:{ItemsToRestore.Count}");
        RoomSaver.RestoreToInitialRoom(ItemsToRestore);
    }

    public void EmptyShareablesDictionary() => RoomSaver.EmptyShareablesDictionary();

    public void AddToDestroyList(int runtimeId, GameObject item) => ItemsToRestore.TryAdd(runtimeId, item);

    public void RemoveFromDestroyList(int runtimeId) => ItemsToRestore.Remove(runtimeId);

    public bool IsInDestroyList(int runtimeId) => ItemsToRestore.ContainsKey(runtimeId);

    public bool IsInDestroyList(GameObject item) => ItemsToRestore.ContainsValue(item);

    /// <summary>The part of the room around that point through which the camera can move; none if it never gets there.</summary>
    public Rect? FindView(Vector2 point)
    {
        (float left, float right) = EndsAround(point.X);
        var main = Rect.FromCorners(new Vector2(left, LowerLimit), new Vector2(right, UpperLimit));
        if (main.Contains(point)) return main;

        // A window can be wider than they were laid out for, and shows more at both sides.
        float seen = ComponentExtensions.CalculateMainCameraBounds().Width;
        foreach (Rect view in FurtherViews)
        {
            float more = MathF.Max(seen - view.Width, 0);
            Rect whole = view with { X = view.X - more / 2, Width = view.Width + more };
            if (whole.Contains(point)) return whole;
        }
        return null;
    }

    /// <summary>The room's ends, as seen from there: a corner is one, too.</summary>
    public (float Left, float Right) EndsAround(float x)
    {
        if (Corner is not { } corner) return (LeftLimit, RightLimit);
        return x < (corner.Left + corner.Right) / 2 ? (LeftLimit, corner.Left) : (corner.Right, RightLimit);
    }

    /// <summary>As much as can be seen at once wherever the view is: it never shows both sides of a corner.</summary>
    public float WidestView => Corner is { } corner
        ? MathF.Min(corner.Left - LeftLimit, RightLimit - corner.Right)
        : RightLimit - LeftLimit;

    public bool IsSheltered(float x) => Sheltered is var (left, right) && left < x && x < right;

    /// <summary>Whether the view can be moved to that point: what is anywhere else is out of reach.</summary>
    public bool Shows(Vector2 point) => FindView(point) is not null;

    /// <summary>How far along the room a place is: 0 at its left limit, 1 at its right.</summary>
    public float CalculatePercentageFromPosition(float position) => (position - LeftLimit) / (RightLimit - LeftLimit);

    /// <summary>Where the camera has to start, for a place in the world.</summary>
    public virtual float StartAt(float position) => CalculatePercentageFromPosition(position);

    private IEnumerator LoadFromFile()
    {
        long began = Stopwatch.GetTimestamp();
        yield return LoadRoomContainer();

        SpriteProvider? sprites = SpriteProvider.UniqueInstance;
        var atlas = new AtlassBuilder(ATLAS_PAGE, ATLAS_PAGE);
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
        Debug.LogFramework($"Loaded save hierarchy in {Stopwatch.GetElapsedTime(began).TotalMilliseconds} milliseconds.");
        RoomSaver.LoadUnlinked();
    }

    private IEnumerator LoadAsAuthored()
    {
        if (!SaveHierarchy.Find().IsLoaded) yield return SceneLoadUtils.Open(SaveHierarchy);
        if (_saveManager.saveEnabled) yield return LoadRoomContainer();
        SaveScene = SaveHierarchy.Find();
        if (!_saveManager.saveEnabled) yield break;

        RoomSaver.Save(SaveScene);
        if (!IsMainMenu) RoomSaver.LoadUnlinked();
    }

    private bool HasMergedTheSameContainer(Room? other) =>
        other?._containerInstanceId is not null && other.ContainerNoRef.Path == ContainerNoRef.Path;
}
