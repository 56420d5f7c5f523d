namespace Framework.Core.Managers;

// What is saved about the toy phone. All games of the family share _commonData, and only this game has _uniqueData.
//
// A phone task has a button on the phone, which calls a vehicle or starts a small game. After the call, the vehicle has a vehicle task,
// until its errand has ended. A task that was started outside of the street is queued until the child comes there.
//
// Methods write each change to the disk at once, unless their summary says that they don't.
public partial class SaveManager
{
    public bool ShowMainMenuPhoneNotification
    {
        get => _uniqueData.showMainMenuPhoneNotification;
        set => ChangeUnique(ref _uniqueData.showMainMenuPhoneNotification, value);
    }

    // The vehicles that were called and have not ended their errand.
    private List<ShareableVehicleTaskInfo> VehicleTasks => _commonData.shareableVehicleTasksInfos;

    /// <summary>Records which task waits to be started in this game.</summary>
    public void SetQueuedTaskId(string taskId) => ChangeUnique(ref _uniqueData.queuedTaskId, taskId);

    /// <summary>Returns the id of the task that waits to be started in this game. Empty if there is none.</summary>
    public string GetQueuedTaskId() => _uniqueData.queuedTaskId;

    public void RemoveQueuedTaskId() => SetQueuedTaskId("");

    /// <summary>Records that a vehicle is on its way to a game.</summary>
    public void SaveVehicleTaskInfo(string taskId, string bundleId)
    {
        VehicleTasks.Add(new ShareableVehicleTaskInfo(taskId, bundleId));
        AddTaskToCalledList(taskId);
        SaveCommon();
    }

    /// <summary>
    /// Records that a vehicle was called at least once. This is not written to the disk before the next change of the file.
    /// </summary>
    public void AddTaskToCalledList(string taskId)
    {
        if (!PhoneTaskWasCalledAtLeastOnce(taskId)) _commonData.phoneTaskVehiclesCalled.Add(taskId);
    }

    /// <summary>Forgets that a vehicle was ever called. This is not written to the disk before the next change of the file.</summary>
    public void RemoveTaskToCalledList(string taskId) => _commonData.phoneTaskVehiclesCalled.Remove(taskId);

    /// <summary>Ends a vehicle's task in all games. See <see cref="EndShareableTask"/> for a single game.</summary>
    /// <param name="taskId">The id of the task.</param>
    /// <param name="bundleId">Ignored.</param>
    public void RemoveVehicleTaskInfo(string taskId, string bundleId)
    {
        VehicleTasks.RemoveAll(task => task.taskId == taskId);
        SaveCommon();
    }

    /// <summary>Ends a vehicle's task in one game.</summary>
    public void EndShareableTask(string taskId, string bundleId)
    {
        VehicleTasks.RemoveAll(task => task.taskId == taskId && task.bundleId == bundleId);
        SaveCommon();
    }

    /// <summary>Returns the tasks of the vehicles that were sent to this game, the oldest first.</summary>
    public List<ShareableVehicleTaskInfo> GetShareableVehicleTasksInfos() =>
        VehicleTasks.FindAll(task => task.bundleId == AppIdentifier);

    /// <summary>Returns the oldest task of a vehicle that was sent to this game. Null if there is none.</summary>
    public ShareableVehicleTaskInfo? GetNextTaskForCurrentGame() => GetShareableVehicleTasksInfos().FirstOrDefault();

    /// <summary>Whether a vehicle was called and has not ended its errand, in any game.</summary>
    public bool PhoneTaskIsActive(string taskId) => VehicleTasks.Exists(task => task.taskId == taskId);

    public bool PhoneTaskWasCalledAtLeastOnce(string taskId) => _commonData.phoneTaskVehiclesCalled.Contains(taskId);

    /// <summary>Whether the phone offers a task in all games. Tasks that it offers only in this game don't count.</summary>
    public bool PhoneTaskExistsInJson(string taskId) => _commonData.savedPhoneTaskInfos.Exists(task => task.taskId == taskId);

    /// <summary>Whether a task has the file from which its vehicle or small game is loaded.</summary>
    public bool PhoneTaskExistsOnDisk(string taskId) =>
        SaveFiles.PathOfPlainName(GetSharablesPath(), taskId + ShareableTasksExtension) is { } file
        && SaveFiles.Current.FileExists(file);

    /// <summary>Adds a task to those that the phone offers, unless it is among them already.</summary>
    /// <param name="bundleId">The game that the task belongs to; empty if it belongs to all.</param>
    /// <param name="gotoScreenType">The phone's screen that has the button of the task.</param>
    /// <param name="showIntermediaryScreen">Whether the button opens another screen, whose buttons start the task.</param>
    /// <param name="limitToTargetGame">Whether the phone offers the task in this game alone, and not in all games.</param>
    public void SavePhoneTask(
        string taskId, string bundleId, ScreenType gotoScreenType, bool showIntermediaryScreen, bool limitToTargetGame)
    {
        List<ShareableVehicleTaskInfoJSON> tasks =
            limitToTargetGame ? _uniqueData.savedPhoneTaskInfos : _commonData.savedPhoneTaskInfos;
        if (tasks.Exists(task => task.taskId == taskId)) return;

        tasks.Add(new ShareableVehicleTaskInfoJSON(taskId, bundleId, gotoScreenType, showIntermediaryScreen));
        if (limitToTargetGame) SaveUnique();
        else SaveCommon();
    }

    /// <summary>
    /// Removes a task from those that the phone offers in all games. This is not written to the disk before the next change of the file.
    /// </summary>
    public void RemovePhoneTask(PhoneTaskInfo info) =>
        _commonData.savedPhoneTaskInfos.RemoveAll(task => task.taskId == info.taskId);

    /// <summary>Returns the tasks that the phone offers in all games, and then those that it offers only in this game.</summary>
    public List<ShareableVehicleTaskInfoJSON> GetPhoneTasks() =>
        [.. _commonData.savedPhoneTaskInfos, .. _uniqueData.savedPhoneTaskInfos];

    /// <summary>Removes all tasks that the phone offers, and ends those of the vehicles.</summary>
    public void DeletePhoneTasks()
    {
        _commonData.savedPhoneTaskInfos.Clear();
        VehicleTasks.Clear();
        SaveCommon();
        _uniqueData.savedPhoneTaskInfos.Clear();
        SaveUnique();
    }

    /// <summary>Records a score, even if it is lower than the last one.</summary>
    public void SetMiniGameHighScore(string taskId, int score)
    {
        if (ScoreOf(taskId) is { } known)
        {
            known.highscore = score;
        }
        else
        {
            _commonData.phoneMiniGameHighscoresInfo.Add(new PhoneMiniGameHighscoresInfo(taskId, score));
            Debug.Log(score);
        }
        SaveCommon();
    }

    /// <summary>Returns the last score in a small game; 0 if it was never played.</summary>
    public int GetMiniGameHighScore(string taskId) => ScoreOf(taskId)?.highscore ?? 0;

    private PhoneMiniGameHighscoresInfo? ScoreOf(string taskId) =>
        _commonData.phoneMiniGameHighscoresInfo.Find(score => score.taskId == taskId);
}
