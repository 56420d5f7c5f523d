namespace Framework.Core.Managers;

// Starts and ends tasks. What comes next is decided whenever the child enters the street, and when a vehicle has left the street. The
// summary of the class tells which tasks are queued, running and sent.
public partial class PhoneSystemManager
{
    /// <summary>The running task. Null if there is none.</summary>
    public IShareableTask? CurrentlyStartedTask { get; private set; }

    /// <summary>Whether a task is about to start in the street: a vehicle that was sent here, or the queued task.</summary>
    public bool HasScheduledTask => Saves.GetNextTaskForCurrentGame() is not null || Saves.GetQueuedTaskId() != "";

    /// <summary>Starts a task in the street.</summary>
    /// <param name="bundleId">The game to which the task leads. It may be empty.</param>
    /// <returns>The task, or null if its file is missing or broken.</returns>
    public IShareableTask? StartTask(string taskId, string bundleId)
    {
        if ((FindVehicleInStreet(taskId) ?? LoadTask(taskId)) is not { } task)
        {
            Debug.LogWarning($"The phone can't start '{taskId}': it has no readable file.", this);
            EndJsonTask(taskId, bundleId);
            return null;
        }
        (task as ShareableVehicleTaskBase)?.MoveToInitialPosition();
        DisablePhoneButton();
        HidePhoneUI();
        CurrentlyStartedTask = task;
        task.Execute(_appManager?.GetGameIdFromIdentifier(bundleId) ?? 0);
        Log($"Started task {taskId}. Initial bundle id: {bundleId}");

        phoneUI.OrNone()?.SetActiveTask(task);
        if (task is ShareableVehicleTask vehicle)
        {
            OnVehicleTaskStarted?.Invoke(vehicle);
            ListenForEnd(vehicle);
        }
        DisablePhoneButton(); // the task or a listener may have enabled it
        return task;
    }

    /// <summary>Makes a task that was started earlier, such as a vehicle that waits in the street, the running task.</summary>
    public void SetActiveTask(IShareableTask? task)
    {
        CurrentlyStartedTask = task;
        phoneUI.OrNone()?.SetActiveTask(task);
        if (task is ShareableVehicleTask vehicle)
        {
            OnVehicleTaskBecameActive?.Invoke(vehicle);
            ListenForEnd(vehicle);
        }
        if (task is not null) Log($"Set active task {NameOf(task)}.");
    }

    /// <summary>Queues a task, so that it starts when the child comes into the street.</summary>
    /// <param name="bundleId">Only for the log.</param>
    public void PrepareTask(string taskId, string bundleId)
    {
        Saves.SetQueuedTaskId(taskId);
        Log($"Prepared task {taskId}. Initial bundle id: {bundleId}");
    }

    /// <summary>Forgets the running task, so that the next one can start. The task itself goes on until it is stopped.</summary>
    public void EndActiveTask()
    {
        if (CurrentlyStartedTask is not null) Log("Ended active task.");
        CurrentlyStartedTask = null;
    }

    /// <summary>Forgets a vehicle that was sent away and still drives. When it has left the street, the next task starts.</summary>
    public void CancelActiveTask()
    {
        if (CurrentlyStartedTask is ShareableVehicleTask vehicle) ListenForEnd(vehicle);
        EndActiveTask();
    }

    /// <summary>Removes a vehicle from the list of sent ones: it has arrived, or won't come any more.</summary>
    /// <param name="bundleId">The game to which it was sent.</param>
    public void EndJsonTask(string taskId, string bundleId)
    {
        Saves.EndShareableTask(taskId, bundleId);
        if (CurrentlyStartedTask is not null) Log($"Ended json task {taskId} for {bundleId}");
    }

    /// <summary>Sends a vehicle to another game: lists it, so that the other game lets it drive in.</summary>
    public void AddTaskInfoToJsonQueue(string taskId, string bundleId) => Saves.SaveVehicleTaskInfo(taskId, bundleId);

    /// <summary>Whether a task is one of the vehicles that were sent to this game, and have yet to drive in.</summary>
    public bool IsTaskActiveInJson(string taskId) =>
        Saves.GetShareableVehicleTasksInfos().Exists(task => task.taskId == taskId);

    /// <summary>Whether a task is a vehicle that was sent to any game of the family, and has yet to drive in there.</summary>
    public bool IsTaskActiveInAnyGame(string taskId) => Saves.PhoneTaskIsActive(taskId);

    /// <summary>Whether a task is the running one. Unlike the two questions above, this isn't about sent vehicles.</summary>
    public bool IsTaskActiveInCurrentGame(string taskId) =>
        CurrentlyStartedTask is { } task && NameOf(task) == taskId;

    /// <summary>
    /// Decides what runs in the street: a vehicle that is there already, or else one that was sent here, or else the queued task.
    /// </summary>
    internal void CheckIfAnyTaskShouldStart()
    {
        if (SearchVehicleTaskOnSaveScene()) return;
        if (StartNextJsonTask()) return;
        CheckForQueuedTasks();
    }

    /// <summary>
    /// Makes a vehicle that waits or drives in the street the running task. If another task is to come, this also sends the vehicle away.
    /// </summary>
    /// <returns>Whether there is such a vehicle. If not, no task is running now.</returns>
    internal bool SearchVehicleTaskOnSaveScene()
    {
        CurrentlyStartedTask = null;
        if (FindBusyVehicle() is not { } vehicle) return false;
        TakeOver(vehicle);
        MakeWayForNextTask(vehicle);
        return true;
    }

    /// <summary>Finds a vehicle that waits or drives in the street.</summary>
    private static ShareableVehicleTask? FindBusyVehicle()
    {
        return Scenes.FindComponents<ShareableVehicleTask>().Find(IsBusy);

        static bool IsBusy(ShareableVehicleTask vehicle) => vehicle.VehicleState
            is ShareableVehicleTaskBase.State.Execute
            or ShareableVehicleTaskBase.State.Wait
            or ShareableVehicleTaskBase.State.LeaveForAnotherGame;
    }

    private static string NameOf(IShareableTask task) => task.TaskId.OrNone()?.Name ?? "";

    private static ShareableVehicleTask? FindVehicleInStreet(string taskId) =>
        Scenes.FindComponents<ShareableVehicleTask>().Find(vehicle => vehicle.TaskName == taskId);

    /// <summary>Makes a vehicle the running task, and shows its two buttons instead of the phone's.</summary>
    private void TakeOver(ShareableVehicleTask vehicle)
    {
        SetActiveTask(vehicle);
        bool canDriveToOtherGame = vehicle.navigateToOtherAppsMode != ShareableVehicleTaskBase.NavigateToOtherAppsMode.None;
        phoneUI.OrNone()?.ShowOnSceneNavigationUI(canDriveToOtherGame);
        DisablePhoneButton();
    }

    /// <summary>
    /// Sends a waiting vehicle away if another task is to come. While the vehicle waited, the child may have chosen one in another room, or
    /// somebody may have set off from the garage or from another game.
    /// </summary>
    private void MakeWayForNextTask(ShareableVehicleTask waiting)
    {
        string queued = Saves.GetQueuedTaskId();
        bool isQueuedVehicleHere = queued == waiting.TaskName && !waiting.BringsSomethingNew; // a pizza car has to fetch the next pizza
        if (isQueuedVehicleHere)
        {
            Saves.RemoveQueuedTaskId();
            return;
        }

        bool isOtherVehicleComing = Saves.GetNextTaskForCurrentGame() is { } next && next.taskId != waiting.TaskName;
        if (queued == "" && !isOtherVehicleComing) return;

        // The view follows a vehicle that leaves. It has to come back, because the next vehicle stops where the child looks.
        float viewX = Camera.Main!.Transform.X;
        waiting.Cancel();
        waiting.StartLeaveTheSceneProcess();
        _roomManager!.GameCameraController.MoveCamera(viewX, sendEvents: false);
    }

    /// <summary>Loads a task from the shared folder. Returns null if there is no file, or none that this game can use.</summary>
    private IShareableTask? LoadTask(string taskId)
    {
        if (_roomManager!.CurrentRoom is not { } room || !IsTaskOnDisk(taskId)) return null;
        if (room.RoomSaver.LoadShareableTask(taskId) is not { } loaded)
        {
            SaveFiles.SetAside($"{Saves.GetSharablesPath()}/{taskId}{SaveManager.ShareableTasksExtension}"); // the file is broken
            return null;
        }
        if (loaded.GetComponent<IShareableTask>() is not { } task)
        {
            room.RoomSaver.DestroyButKeepFile(loaded); // another game of the family may know this kind of task
            return null;
        }
        bool hasOwnPlace = loaded.Transform.Parent != null; // a small game has moved itself to where it is played
        if (!hasOwnPlace) Scenes.Move(loaded, room.SaveScene);
        return task;
    }

    /// <summary>Lets the next vehicle drive in that was sent here from another game.</summary>
    /// <returns>Whether there is one.</returns>
    private bool StartNextJsonTask()
    {
        while (Saves.GetNextTaskForCurrentGame() is { } next)
        {
            Log($"Checking json tasks: {next.taskId}");
            SendRunningVehicleAway();
            Log($"Starting json task: {next.taskId}");
            if (StartTask(next.taskId, next.bundleId) is not null) return true; // if it can't be started, it is no longer listed
        }
        return false;
    }

    /// <summary>
    /// Makes the running vehicle leave, if there is one. The child may have called it while the vehicle before it was still driving out. It
    /// gets this very game as its goal, and so doesn't arrive in another one.
    /// </summary>
    private void SendRunningVehicleAway() => CurrentlyStartedTask?.Execute(_appManager?.GetGameIdFromIdentifier(OwnBundleId) ?? 0);

    /// <summary>Starts the queued task, if there is one.</summary>
    private void CheckForQueuedTasks()
    {
        string taskId = Saves.GetQueuedTaskId();
        if (taskId == "") return;
        Saves.RemoveQueuedTaskId();
        StartTask(taskId, OwnBundleId);
    }

    private void ListenForEnd(ShareableVehicleTask vehicle)
    {
        vehicle.OnTaskEnded -= Vehicle_OnTaskEnded; // so that it is never added twice
        vehicle.OnTaskEnded += Vehicle_OnTaskEnded;
    }

    private void Vehicle_OnTaskEnded(ShareableVehicleTaskBase vehicle)
    {
        vehicle.OnTaskEnded -= Vehicle_OnTaskEnded;
        OnVehicleTaskEnded?.Invoke();

        // Sent vehicles come first. Each step may have started a task, and then the next ones have to wait.
        StartNextJsonTask();
        if (CurrentlyStartedTask is null) CheckForQueuedTasks();
        if (CurrentlyStartedTask is null) EnablePhoneButton();
    }
}
