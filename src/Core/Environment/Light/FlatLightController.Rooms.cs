namespace Framework.Core;

public partial class FlatLightController
{
    private RoomManager? roomManager;
    private SaveManager? saveManager;

    private Room? CurrentRoom => roomManager?.CurrentRoom;

    public void Init(ManagerRunner runner)
    {
        if (data == null)
        {
            Debug.LogError("No FlatLightManagerData was give to the FlatLightManager!");
            enabled = false;
            return;
        }
        if (runner.FillManager(ref roomManager))
        {
            roomManager.OnBeforeRoomLoaded += RoomBeforeLoad;
            roomManager.OnRoomLoaded += RoomLoaded;
            roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        }
        engine = runner.GameObject.AddComponent<FlatLightEngine>();
        engine.manager = this;
        runner.StartRoutine(IE_Passes());
        saveManager = runner.GetManager<SaveManager>();
        Refresh();
    }

    /// <summary>Stops following the rooms.</summary>
    public void Release()
    {
        roomManager?.OnBeforeRoomLoaded -= RoomBeforeLoad;
        roomManager?.OnRoomLoaded -= RoomLoaded;
        roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    public void RoomBeforeLoad(Room room)
    {
        sources.Clear();
        receivers.Clear();
        ambients.Clear();
    }

    public void RoomLoaded(Room room)
    {
        GetFlatLightComponents();
        if (!enabled) return;

        // The loading screen has just gone: the first picture would flash, being that of a room without its lamps.
        foreach (FlatLightSource source in sources)
        {
            if (source.OrNone()?.GetComponent<Lamplight>() is { IsActiveAndEnabled: true } lamp) lamp.Follow();
        }
        RunPass();
    }

    /// <summary>Notes how dark the room is left, for the windows that look into it.</summary>
    public void RoomManager_OnRoomBeforeSave(Room room) =>
        saveManager?.SetJsonRoomAmbient(new FlatLightRoomAmbientInfo(room.Name, GetRealAmbientAmount()));

    /// <summary>Wakes the room's sources and ambient modifiers, which do nothing before.</summary>
    public void GetFlatLightComponents()
    {
        if (CurrentRoom is not { } room) return;
        InitializeAllIn(room.SaveScene);
        if (room.StaticHierarchy.IsAssigned) InitializeAllIn(room.StaticHierarchy.Find());
    }

    public void InitiaizeFlatLightPrimitive(FlatLightPrimitive primitive) => primitive.Init(this);

    private void InitializeAllIn(Scene scene)
    {
        if (scene.IsValid) scene.DoForeachOfType<FlatLightPrimitive>(InitiaizeFlatLightPrimitive, includeInactive: true);
    }
}
