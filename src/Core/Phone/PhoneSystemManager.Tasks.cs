namespace Framework.Core.Managers;

// One task runs at a time. Which comes next is decided whenever the child enters the street, and when a vehicle has left it.
public partial class PhoneSystemManager
{
    public IShareableTask? CurrentlyStartedTask { get; private set; }

    /// <summary>A vehicle that was called is about to come into the street.</summary>
    public bool HasScheduledTask => Saves.GetNextTaskForCurrentGame() is not null || Saves.GetQueuedTaskId() != "";

    /// <summary>Starts a task in the street. None if it has no file that can be read.</summary>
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
        DisablePhoneButton();
        return task;
    }

    /// <summary>Adopts a task that runs already.</summary>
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

    /// <summary>Remembers a task until the child is in the street.</summary>
    public void PrepareTask(string taskId, string bundleId)
    {
        Saves.SetQueuedTaskId(taskId);
        Log($"Prepared task {taskId}. Initial bundle id: {bundleId}");
    }

    public void EndActiveTask()
    {
        if (CurrentlyStartedTask is not null) Log("Ended active task.");
        CurrentlyStartedTask = null;
    }

    /// <summary>The vehicle is driving out, and its end is still heard.</summary>
    public void CancelActiveTask()
    {
        if (CurrentlyStartedTask is ShareableVehicleTask vehicle) ListenForEnd(vehicle);
        EndActiveTask();
    }

    /// <summary>Strikes the errand to that app off the family's list.</summary>
    public void EndJsonTask(string taskId, string bundleId)
    {
        Saves.EndShareableTask(taskId, bundleId);
        if (CurrentlyStartedTask is not null) Log($"Ended json task {taskId} for {bundleId}");
    }

    /// <summary>Tells that app that the vehicle is on its way there.</summary>
    public void AddTaskInfoToJsonQueue(string taskId, string bundleId) => Saves.SaveVehicleTaskInfo(taskId, bundleId);

    public bool IsTaskActiveInJson(string taskId) =>
        Saves.GetShareableVehicleTasksInfos().Exists(task => task.taskId == taskId);

    /// <summary>Whether a vehicle is on its way to this app or another.</summary>
    public bool IsTaskActiveInAnyGame(string taskId) => Saves.PhoneTaskIsActive(taskId);

    public bool IsTaskActiveInCurrentGame(string taskId) =>
        CurrentlyStartedTask is { } task && NameOf(task) == taskId;

    internal void CheckIfAnyTaskShouldStart()
    {
        if (SearchVehicleTaskOnSaveScene() || StartNextJsonTask()) return;
        CheckForQueuedTasks();
    }

    /// <summary>Adopts a vehicle that is busy in the street.</summary>
    internal bool SearchVehicleTaskOnSaveScene()
    {
        CurrentlyStartedTask = null;
        ShareableVehicleTask? busy = Scenes.FindComponents<ShareableVehicleTask>().Find(vehicle => vehicle.VehicleState
            is ShareableVehicleTaskBase.State.Execute
            or ShareableVehicleTaskBase.State.Wait
            or ShareableVehicleTaskBase.State.LeaveForAnotherGame);
        if (busy is null) return false;

        SetActiveTask(busy);
        phoneUI.OrNone()?.ShowOnSceneNavigationUI(
            busy.navigateToOtherAppsMode != ShareableVehicleTaskBase.NavigateToOtherAppsMode.None);
        DisablePhoneButton();
        MakeWayForNextTask(busy);
        return true;
    }

    private static string NameOf(IShareableTask task) => task.TaskId.OrNone()?.Name ?? "";

    private static ShareableVehicleTask? FindVehicleInStreet(string taskId) =>
        Scenes.FindComponents<ShareableVehicleTask>().Find(vehicle => vehicle.TaskName == taskId);

    // While this vehicle stood here, the child picked a task elsewhere, or somebody set off from the garage or another game.
    private void MakeWayForNextTask(ShareableVehicleTask waiting)
    {
        string picked = Saves.GetQueuedTaskId();
        if (picked == waiting.TaskName && !waiting.BringsSomethingNew)
        {
            Saves.RemoveQueuedTaskId();
            return;
        }
        bool isErrandDue = Saves.GetNextTaskForCurrentGame() is { } errand && errand.taskId != waiting.TaskName;
        if (picked == "" && !isErrandDue) return;

        float view = Camera.Main!.Transform.X;
        waiting.Cancel();
        waiting.StartLeaveTheSceneProcess();
        _roomManager!.GameCameraController.MoveCamera(view, sendEvents: false); // where the next one will stop
    }

    private IShareableTask? LoadTask(string taskId)
    {
        if (_roomManager!.CurrentRoom is not { } room || !IsTaskOnDisk(taskId)) return null;
        if (room.RoomSaver.LoadShareableTask(taskId) is not { } loaded)
        {
            SaveFiles.SetAside($"{Saves.GetSharablesPath()}/{taskId}{SaveManager.ShareableTasksExtension}");
            return null;
        }
        if (loaded.GetComponent<IShareableTask>() is not { } task)
        {
            room.RoomSaver.DestroyButKeepFile(loaded); // another game may know what it is
            return null;
        }
        // A phone game has already found its place on the phone.
        if (loaded.Transform.Parent == null) Scenes.Move(loaded, room.SaveScene);
        return task;
    }

    private bool StartNextJsonTask()
    {
        while (Saves.GetNextTaskForCurrentGame() is { } next)
        {
            Log($"Checking json tasks: {next.taskId}");
            CurrentlyStartedTask?.Execute(_appManager?.GetGameIdFromIdentifier(OwnBundleId) ?? 0);
            Log($"Starting json task: {next.taskId}");
            if (StartTask(next.taskId, next.bundleId) is not null) return true;
        }
        return false;
    }

    private void CheckForQueuedTasks()
    {
        string taskId = Saves.GetQueuedTaskId();
        if (taskId == "") return;
        Saves.RemoveQueuedTaskId();
        StartTask(taskId, OwnBundleId);
    }

    private void ListenForEnd(ShareableVehicleTask vehicle)
    {
        vehicle.OnTaskEnded -= Vehicle_OnTaskEnded;
        vehicle.OnTaskEnded += Vehicle_OnTaskEnded;
    }

    private void Vehicle_OnTaskEnded(ShareableVehicleTaskBase vehicle)
    {
        vehicle.OnTaskEnded -= Vehicle_OnTaskEnded;
        OnVehicleTaskEnded?.Invoke();
        if (HasScheduledTask) StartNextJsonTask();
        if (CurrentlyStartedTask is null) CheckForQueuedTasks();
        if (CurrentlyStartedTask is null) EnablePhoneButton(); // whoever sent the vehicle off
    }
}
