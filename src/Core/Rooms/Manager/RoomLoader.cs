namespace Framework.Core.Managers;

/// <summary>Loads the current room a step a frame, and lifts the loading screen when all of it can be seen.</summary>
internal sealed class RoomLoader(RoomManager rooms, SaveManager saves)
{
    private readonly List<Routine> _loadingCoroutines = new(2);
    private bool _isLoadingProcessRunning;

    public bool IsLoading => _loadingCoroutines.Exists(static routine => routine.IsRunning);

    public void Begin(float startLocation) => Register(rooms.LoadCurrentRoom(startLocation));

    public void Stop()
    {
        foreach (Routine routine in _loadingCoroutines) rooms.GetManagerRunner().StopRoutine(routine);
        _loadingCoroutines.Clear();
    }

    /// <summary>Takes the current room away, loaded or not yet, without saving it.</summary>
    public void Abandon()
    {
        Stop();
        rooms.CurrentRoom?.Unload();
        rooms.CurrentRoom = null;
        _isLoadingProcessRunning = false;
    }

    public IEnumerator Load(Room room, float startLocation)
    {
        _isLoadingProcessRunning = true;
        Debug.LogFramework($"Start loading {room}.", room, Debug.LOAD_TEXT_COLOR);
        rooms.TellBeforeLoad(room);

        // The room that is left is drawn until its scenes are gone, and on the way to the main menu nothing covers it.
        while (SceneLoadUtils.IsDoingWork) yield return Wait.NextFrame;
        Guarded.Call(() => rooms.GameCameraController.MoveCameraToInitialPosition(room, startLocation), room);
        Guarded.Call(saves.LoadJsonFiles, saves);
        IEnumerator splash = rooms.WaitForSkyAnimation();
        while (splash.MoveNext()) yield return splash.Current; // mostly it is over, and then takes no frame

        Routine? contents = Register(room.Load());
        if (contents is { IsRunning: true }) yield return contents;
        if (contents?.Failure is not null && !room.IsMainMenu)
        {
            Abandon();
            ForgetIfLastPlayed(room);
            rooms.SaveUnloadAndGoToMainMenu();
            yield break;
        }

        // Not in the frame that has read or saved the room. It also begins to paint what the room shows, now that all in it has started.
        yield return Wait.NextFrame;
        Resources.ReleaseUnusedNow();
        yield return Wait.NextFrame;
        while (ServicesManager.Instance is { AnalyticsLoadState: ServicesManager.State.Initializing })
            yield return Wait.NextFrame;

        Remember(room);
        if (rooms.IsLoadingScreenVisible) yield return Wait.NextFrame;

        // Last, for each frame may show another picture. The main menu is in view by now, and its button must work meanwhile.
        while (rooms.IsLoadingScreenVisible && !PictureLoader.IsReady) yield return Wait.NextFrame;
        rooms.HideLoadingScreen();
        _loadingCoroutines.Clear();
        EndLoadingProcess();
    }

    /// <summary>Makes up for the last steps of a load that a pause cut short when the room's things were there already.</summary>
    public void FinishIfInterrupted(Room room)
    {
        if (!_isLoadingProcessRunning) return;
        PictureLoader.PrepareLoadedScenes();
        PictureLoader.Finish();
        Remember(room);
        Guarded.Call(EndLoadingProcess, room);
    }

    public void EndLoadingProcess()
    {
        Guarded.Call(() => FallGuard.BringBackLost(rooms.CurrentRoom!), rooms.CurrentRoom);
        try { rooms.TellLoaded(rooms.CurrentRoom!); }
        finally { _isLoadingProcessRunning = false; }
    }

    private void Remember(Room room)
    {
        if (!room.IsMainMenu) Guarded.Call(() => saves.LastLoadedRoom = room.Name, saves);
        Debug.LogFramework($"Room loaded {room}.", room, Debug.LOAD_TEXT_COLOR);
    }

    // Else the play button would lead back to it for ever.
    private void ForgetIfLastPlayed(Room closed)
    {
        if (saves.LastLoadedRoom == closed.Name) saves.LastLoadedRoom = "";
    }

    private Routine? Register(IEnumerator steps)
    {
        Routine? routine = rooms.GetManagerRunner().StartRoutine(steps);
        if (routine is not null) _loadingCoroutines.Add(routine);
        return routine;
    }
}
