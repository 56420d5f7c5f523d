namespace Framework.Core;

// This part goes along from room to room: it finds everything in a new room that gives light or is lit.
public partial class FlatLightController
{
    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    private Room? CurrentRoom => _roomManager?.CurrentRoom;

    /// <summary>Begins to light the rooms of the game.</summary>
    public void Init(ManagerRunner runner)
    {
        if (data == null)
        {
            Debug.LogError("No FlatLightManagerData was give to the FlatLightManager!");
            enabled = false;
            return;
        }
        if (runner.FillManager(ref _roomManager))
        {
            _roomManager.OnBeforeRoomLoaded += RoomBeforeLoad;
            _roomManager.OnRoomLoaded += RoomLoaded;
            _roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        }
        engine = runner.GameObject.AddComponent<FlatLightEngine>();
        engine.manager = this;
        runner.StartRoutine(IE_Passes());
        _saveManager = runner.GetManager<SaveManager>();
        Refresh();
    }

    /// <summary>Stops listening to the rooms. The engine and the routine of passes end with the runner, on which they are.</summary>
    public void Release()
    {
        _roomManager?.OnBeforeRoomLoaded -= RoomBeforeLoad;
        _roomManager?.OnRoomLoaded -= RoomLoaded;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Forgets the last room.</summary>
    public void RoomBeforeLoad(Room room)
    {
        sources.Clear();
        receivers.Clear();
        ambients.Clear();
    }

    /// <summary>Lights a new room at once. The loading screen has just gone, and a first picture without lamps would be a flash.</summary>
    public void RoomLoaded(Room room)
    {
        GetFlatLightComponents();
        if (!enabled) return;
        foreach (FlatLightSource source in sources)
        {
            if (source.OrNone()?.GetComponent<Lamplight>() is { IsActiveAndEnabled: true } lamp) lamp.AdaptToDarkness();
        }
        RunPass();
    }

    /// <summary>Saves how dark the room is. Windows of other rooms that look into this one will show it.</summary>
    public void RoomManager_OnRoomBeforeSave(Room room) =>
        _saveManager?.SetJsonRoomAmbient(new FlatLightRoomAmbientInfo(room.Name, GetRealAmbientAmount()));

    /// <summary>
    /// Finds everything in the room that gives light, takes light or changes it, and calls <see cref="FlatLightPrimitive.Init"/> on it.
    /// </summary>
    public void GetFlatLightComponents()
    {
        if (CurrentRoom is not { } room) return;
        InitializeAllIn(room.SaveScene);
        if (room.StaticHierarchy.IsAssigned) InitializeAllIn(room.StaticHierarchy.Find());
    }

    /// <summary>Lets something in the room take part in the lighting.</summary>
    public void InitiaizeFlatLightPrimitive(FlatLightPrimitive primitive) => primitive.Init(this);

    private void InitializeAllIn(Scene scene)
    {
        if (scene.IsValid) scene.DoForeachOfType<FlatLightPrimitive>(InitiaizeFlatLightPrimitive, includeInactive: true);
    }
}
