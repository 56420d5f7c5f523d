namespace Framework.Core.Managers;

// What is saved about the toy phone: its tasks, each of which calls a vehicle or starts a small game; the vehicles that were called; and
// the scores of the small games. All games of the family share commonJson, and only this game has uniqueJson.
public partial class SaveManager
{
    public bool ShowMainMenuPhoneNotification
    {
        get => uniqueJson.showMainMenuPhoneNotification;
        set => ChangeUnique(ref uniqueJson.showMainMenuPhoneNotification, value);
    }

    // The vehicles that were called and have not ended their errand.
    private List<ShareableVehicleTaskInfo> VehicleTasks => commonJson.shareableVehicleTasksInfos;

    /// <summary>Records which task waits to be started in this game.</summary>
    public void SetQueuedTaskId(string taskId) => ChangeUnique(ref uniqueJson.queuedTaskId, taskId);

    /// <summary>Returns the id of the task that waits to be started in this game. Empty if there is none.</summary>
    public string GetQueuedTaskId() => uniqueJson.queuedTaskId;

    public void RemoveQueuedTaskId() => SetQueuedTaskId("");

    /// <summary>Records that a vehicle is on its way to a game.</summary>
    public void SaveVehicleTaskInfo(string taskId, string bundleId)
    {
        VehicleTasks.Add(new ShareableVehicleTaskInfo(taskId, bundleId));
        AddTaskToCalledList(taskId);
        SaveCommon();
    }

    /// <summary>Records that a vehicle was called. This is written to the disk later, together with another change.</summary>
    public void AddTaskToCalledList(string taskId)
    {
        if (!PhoneTaskWasCalledAtLeastOnce(taskId)) commonJson.phoneTaskVehiclesCalled.Add(taskId);
    }

    /// <summary>Forgets that a vehicle was called. This is written to the disk later, together with another change.</summary>
    public void RemoveTaskToCalledList(string taskId) => commonJson.phoneTaskVehiclesCalled.Remove(taskId);

    /// <summary>Ends a task in all games.</summary>
    /// <param name="taskId">The id of the task.</param>
    /// <param name="bundleId">Ignored.</param>
    public void RemoveVehicleTaskInfo(string taskId, string bundleId)
    {
        VehicleTasks.RemoveAll(task => task.taskId == taskId);
        SaveCommon();
    }

    /// <summary>Ends a task in one game.</summary>
    public void EndShareableTask(string taskId, string bundleId)
    {
        VehicleTasks.RemoveAll(task => task.taskId == taskId && task.bundleId == bundleId);
        SaveCommon();
    }

    /// <summary>Returns the tasks that were sent to this game, the oldest first.</summary>
    public List<ShareableVehicleTaskInfo> GetShareableVehicleTasksInfos() =>
        VehicleTasks.FindAll(task => task.bundleId == AppIdentifier);

    public ShareableVehicleTaskInfo? GetNextTaskForCurrentGame() => GetShareableVehicleTasksInfos().FirstOrDefault();

    public bool PhoneTaskIsActive(string taskId) => VehicleTasks.Exists(task => task.taskId == taskId);

    public bool PhoneTaskWasCalledAtLeastOnce(string taskId) => commonJson.phoneTaskVehiclesCalled.Contains(taskId);

    /// <summary>Whether a task is on the list of the whole group. This game's own list doesn't count.</summary>
    public bool PhoneTaskExistsInJson(string taskId) => commonJson.savedPhoneTaskInfos.Exists(task => task.taskId == taskId);

    public bool PhoneTaskExistsOnDisk(string taskId) =>
        SaveFiles.PathOfPlainName(GetSharablesPath(), taskId + ShareableTasksExtension) is { } file
        && SaveFiles.Current.FileExists(file);

    /// <summary>Adds a task to those that the phone offers, unless it is among them already.</summary>
    /// <param name="bundleId">The game that the task belongs to.</param>
    /// <param name="gotoScreenType">The phone's screen that shows the button of the task.</param>
    /// <param name="showIntermediaryScreen">Whether the button opens another screen, whose buttons start the task.</param>
    /// <param name="limitToTargetGame">Whether the phone offers the task in this game alone, and not in all games.</param>
    public void SavePhoneTask(
        string taskId, string bundleId, ScreenType gotoScreenType, bool showIntermediaryScreen, bool limitToTargetGame)
    {
        List<ShareableVehicleTaskInfoJSON> tasks =
            limitToTargetGame ? uniqueJson.savedPhoneTaskInfos : commonJson.savedPhoneTaskInfos;
        if (tasks.Exists(task => task.taskId == taskId)) return;

        tasks.Add(new ShareableVehicleTaskInfoJSON(taskId, bundleId, gotoScreenType, showIntermediaryScreen));
        if (limitToTargetGame) SaveUnique();
        else SaveCommon();
    }

    /// <summary>Removes a task from the list of the whole group. This is written to the disk later, together with another change.</summary>
    public void RemovePhoneTask(PhoneTaskInfo info) =>
        commonJson.savedPhoneTaskInfos.RemoveAll(task => task.taskId == info.taskId);

    /// <summary>Returns the tasks of the whole group, and then those of this game alone.</summary>
    public List<ShareableVehicleTaskInfoJSON> GetPhoneTasks() =>
        [.. commonJson.savedPhoneTaskInfos, .. uniqueJson.savedPhoneTaskInfos];

    public void DeletePhoneTasks()
    {
        commonJson.savedPhoneTaskInfos.Clear();
        VehicleTasks.Clear();
        SaveCommon();
        uniqueJson.savedPhoneTaskInfos.Clear();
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
            commonJson.phoneMiniGameHighscoresInfo.Add(new PhoneMiniGameHighscoresInfo(taskId, score));
            Debug.Log(score);
        }
        SaveCommon();
    }

    public int GetMiniGameHighScore(string taskId) => ScoreOf(taskId)?.highscore ?? 0;

    private PhoneMiniGameHighscoresInfo? ScoreOf(string taskId) =>
        commonJson.phoneMiniGameHighscoresInfo.Find(score => score.taskId == taskId);
}
