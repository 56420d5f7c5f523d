namespace Framework.Core.Managers;

// The phone's tasks, the vehicles that they called, and the scores of its games.
public partial class SaveManager
{
    public bool ShowMainMenuPhoneNotification
    {
        get => uniqueJson.showMainMenuPhoneNotification;
        set => ChangeUnique(ref uniqueJson.showMainMenuPhoneNotification, value);
    }

    private List<ShareableVehicleTaskInfo> VehicleTasks => commonJson.shareableVehicleTasksInfos;

    public void SetQueuedTaskId(string taskId) => ChangeUnique(ref uniqueJson.queuedTaskId, taskId);

    /// <summary>The task that waits to be started in this app; empty if none.</summary>
    public string GetQueuedTaskId() => uniqueJson.queuedTaskId;

    public void RemoveQueuedTaskId() => SetQueuedTaskId("");

    /// <summary>Notes that a vehicle is on its way to that app.</summary>
    public void SaveVehicleTaskInfo(string taskId, string bundleId)
    {
        VehicleTasks.Add(new ShareableVehicleTaskInfo(taskId, bundleId));
        AddTaskToCalledList(taskId);
        SaveCommon();
    }

    /// <summary>The change reaches the disk with the next write.</summary>
    public void AddTaskToCalledList(string taskId)
    {
        if (!PhoneTaskWasCalledAtLeastOnce(taskId)) commonJson.phoneTaskVehiclesCalled.Add(taskId);
    }

    /// <inheritdoc cref="AddTaskToCalledList"/>
    public void RemoveTaskToCalledList(string taskId) => commonJson.phoneTaskVehiclesCalled.Remove(taskId);

    /// <summary>Ends a task in every app, whichever is named.</summary>
    public void RemoveVehicleTaskInfo(string taskId, string bundleId)
    {
        VehicleTasks.RemoveAll(task => task.taskId == taskId);
        SaveCommon();
    }

    /// <summary>Ends a task in that app only.</summary>
    public void EndShareableTask(string taskId, string bundleId)
    {
        VehicleTasks.RemoveAll(task => task.taskId == taskId && task.bundleId == bundleId);
        SaveCommon();
    }

    /// <summary>The tasks that were sent to this app, oldest first.</summary>
    public List<ShareableVehicleTaskInfo> GetShareableVehicleTasksInfos() =>
        VehicleTasks.FindAll(task => task.bundleId == AppIdentifier);

    public ShareableVehicleTaskInfo? GetNextTaskForCurrentGame() => GetShareableVehicleTasksInfos().FirstOrDefault();

    public bool PhoneTaskIsActive(string taskId) => VehicleTasks.Exists(task => task.taskId == taskId);

    public bool PhoneTaskWasCalledAtLeastOnce(string taskId) => commonJson.phoneTaskVehiclesCalled.Contains(taskId);

    /// <summary>Whether the whole group has this task; this app's own are not looked at.</summary>
    public bool PhoneTaskExistsInJson(string taskId) => commonJson.savedPhoneTaskInfos.Exists(task => task.taskId == taskId);

    public bool PhoneTaskExistsOnDisk(string taskId) =>
        SaveFiles.PathOfPlainName(GetSharablesPath(), taskId + ShareableTasksExtension) is { } file
        && SaveFiles.Current.FileExists(file);

    /// <summary>Lists a task once, for the whole group or for this app alone.</summary>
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

    /// <inheritdoc cref="AddTaskToCalledList"/>
    public void RemovePhoneTask(PhoneTaskInfo info) =>
        commonJson.savedPhoneTaskInfos.RemoveAll(task => task.taskId == info.taskId);

    /// <summary>Those of the group, then this app's own.</summary>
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

    /// <summary>Keeps this score, even if it is lower than the last.</summary>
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
