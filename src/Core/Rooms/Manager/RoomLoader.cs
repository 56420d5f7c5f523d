namespace Framework.Core.Managers;

/// <summary>Loads the current room over several frames, and hides the loading screen once everything in the room can be seen.</summary>
/// <remarks>
/// If a pause stops a load, <see cref="PauseAndResume"/> calls <see cref="FinishIfInterrupted"/> afterwards if the room's things are there,
/// and <see cref="Begin"/> if not. If the room can't be loaded at all, the child goes back to the main menu.
/// </remarks>
internal sealed class RoomLoader(RoomManager roomManager, SaveManager saveManager)
{
    private readonly List<Routine> _routines = new(2); // of the load that Begin has started
    private bool _isUnfinished; // whether a load has begun and not ended, even if a pause has stopped it

    public bool IsLoading => _routines.Exists(static routine => routine.IsRunning);

    /// <summary>Starts to load the current room.</summary>
    /// <param name="startLocation">Where the camera starts, as a fraction of the room's width, or the manager's default.</param>
    public void Begin(float startLocation) => StartRoutine(Load(roomManager.CurrentRoom!, startLocation));

    /// <summary>Stops a running load because of a pause.</summary>
    public void Stop()
    {
        foreach (Routine routine in _routines) roomManager.GetManagerRunner().StopRoutine(routine);
        _routines.Clear();
    }

    /// <summary>Takes the current room out of the world without saving it, even if it is only half loaded.</summary>
    public void Abandon()
    {
        Stop();
        roomManager.CurrentRoom?.Unload();
        roomManager.CurrentRoom = null;
        _isUnfinished = false;
    }

    /// <summary>The steps of a load, from the event before it to the events after it. The game runs them by <see cref="Begin"/>.</summary>
    public IEnumerator Load(Room room, float startLocation)
    {
        _isUnfinished = true;
        Debug.LogFramework($"Start loading {room}.", room, Debug.LOAD_TEXT_COLOR);
        roomManager.TellBeforeLoad(room);

        // On the way to the main menu no loading screen covers the former room. The camera must not move before that room is gone.
        while (SceneLoadUtils.IsDoingWork) yield return Wait.NextFrame;
        Guarded.Call(() => roomManager.GameCameraController.MoveCameraToInitialPosition(room, startLocation), room);
        Guarded.Call(saveManager.LoadJsonFiles, saveManager);
        IEnumerator splash = roomManager.WaitForSkyAnimation();
        while (splash.MoveNext()) yield return splash.Current; // takes no frame if the animation is over, as it mostly is

        Routine? roomLoad = StartRoutine(room.Load());
        if (roomLoad is { IsRunning: true }) yield return roomLoad;
        if (roomLoad?.Failure is not null && !room.IsMainMenu)
        {
            OpenMainMenuInsteadOf(room);
            yield break;
        }

        // Everything in the room has started now. ReleaseUnusedNow also begins to paint the pictures that the room shows. This heavy work
        // gets a frame of its own.
        yield return Wait.NextFrame;
        Resources.ReleaseUnusedNow();
        yield return Wait.NextFrame;

        // The listeners of OnRoomLoaded report the visit to the analytics.
        while (ServicesManager.Instance is { AnalyticsLoadState: ServicesManager.State.Initializing }) yield return Wait.NextFrame;
        NoteLoaded(room);

        // Waits until all pictures are painted. This comes last, because things may show new pictures in any frame until now. The main
        // menu, which no loading screen covers, doesn't wait: a child sees the play button already, and has to be able to press it.
        if (roomManager.IsLoadingScreenVisible) yield return Wait.NextFrame;
        while (roomManager.IsLoadingScreenVisible && !PictureLoader.IsReady) yield return Wait.NextFrame;
        roomManager.HideLoadingScreen();
        _routines.Clear();
        EndLoadingProcess();
    }

    /// <summary>Does the last steps of a load that a pause stopped when the room's things were there already.</summary>
    public void FinishIfInterrupted(Room room)
    {
        if (!_isUnfinished) return;
        PictureLoader.PrepareLoadedScenes();
        PictureLoader.Finish();
        NoteLoaded(room);
        Guarded.Call(EndLoadingProcess, room);
    }

    /// <summary>Tells the listeners that the current room is loaded and can be seen.</summary>
    public void EndLoadingProcess()
    {
        Guarded.Call(() => FallGuard.BringBackLost(roomManager.CurrentRoom!), roomManager.CurrentRoom);
        try { roomManager.TellLoaded(roomManager.CurrentRoom!); }
        finally { _isUnfinished = false; }
    }

    // Records the room as the last played one, to which the play button leads.
    private void NoteLoaded(Room room)
    {
        if (!room.IsMainMenu) Guarded.Call(() => saveManager.LastLoadedRoom = room.Name, saveManager);
        Debug.LogFramework($"Room loaded {room}.", room, Debug.LOAD_TEXT_COLOR);
    }

    private void OpenMainMenuInsteadOf(Room brokenRoom)
    {
        Abandon();
        bool wouldPlayButtonOpenIt = saveManager.LastLoadedRoom == brokenRoom.Name;
        if (wouldPlayButtonOpenIt) saveManager.LastLoadedRoom = "";
        roomManager.SaveUnloadAndGoToMainMenu();
    }

    private Routine? StartRoutine(IEnumerator steps)
    {
        Routine? routine = roomManager.GetManagerRunner().StartRoutine(steps);
        if (routine is not null) _routines.Add(routine);
        return routine;
    }
}
