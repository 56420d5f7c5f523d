namespace Framework.Core;

/// <summary>
/// A button of the toy phone for one task: it calls a vehicle, starts a game on the phone, or opens another game of the family. Some tasks
/// first need a choice, such as the kind of pizza. Their buttons open the screen for that.
/// </summary>
public class TaskSelectUIButton : PhoneSystemUIButton
{
    private ShareableVehicleTaskInfoJSON _taskInfo = new();

    public ShareableVehicleTaskInfoJSON TaskInfo
    {
        get => _taskInfo;
        set
        {
            _taskInfo = value;
            SetStateBasedOnDiskStatus();
        }
    }

    /// <summary>Whether the button stays as it is when its screen enables all buttons. Nothing in the game sets this.</summary>
    public bool EnableLocked { get; set; }

    /// <summary>The game of the family to which the task belongs; 0 if it belongs to none in particular.</summary>
    private int TargetGameId => TaskInfo.bundleId == "" ? 0 : appManager.GetGameIdFromIdentifier(TaskInfo.bundleId);

    /// <summary>
    /// Updates the button: hides it if the task's game is not installed, and disables it if the task can't be started now.
    /// </summary>
    public void SetStateBasedOnDiskStatus()
    {
        InitializeManagers();
        GameObject.IsActiveSelf = true;
        SetIconsBasedOnInstallStatus(TargetGameId);
        if (ShouldBeDisabled(TaskInfo.taskId)) Disable();
    }

    /// <summary>Whether the task is one of these, and was never called.</summary>
    public bool IsNewAmong(string[] taskIds) =>
        taskIds.Contains(TaskInfo.taskId) && !saveManager.PhoneTaskWasCalledAtLeastOnce(TaskInfo.taskId);

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (TryToExplainMissingGame()) return;
        if (ShouldBeDisabled(TaskInfo.taskId))
        {
            Disable();
            return;
        }
        if (!isEnabled) // the phone enables the button when it next shows a screen
        {
            phoneSystemManager.Log("Task select button. Button not enabled, returning!");
            return;
        }

        base.OnPointerClick(pointer);
        MarkAsCalled();
        CancelCalls(nameof(RunTask));
        CallLater(nameof(RunTask), TWEEN_DURATION); // once the button has bounced
    }

    /// <summary>Starts the task, or opens what comes before that: the screen for a choice, or the other game that has the task.</summary>
    public void RunTask()
    {
        if (ShouldBeDisabled(TaskInfo.taskId)) return; // another button was tapped while this one bounced
        if (!phoneSystemManager.IsTaskOnDisk(TaskInfo.taskId))
        {
            OpenTargetGame();
            return;
        }

        phoneUI.SetCurrentTaskId(TaskInfo.taskId);
        if (TaskInfo.showIntermediaryScreen) phoneUI.ShowCustomScreen(TaskInfo.gotoScreenType); // its buttons start the task
        else StartTaskAndPutPhoneAway();
        Disable(); // against a second tap
    }

    private void StartTaskAndPutPhoneAway()
    {
        phoneUI.Hide();
        phoneUI.RunCurrentTask(bundleId: "", button: this); // the task leads to no other game
        phoneUI.HideOnSceneNavigationUI();

        // The phone shows this screen when the child opens it next.
        if (TaskInfo.gotoScreenType != ScreenType.None) phoneUI.ShowCustomScreen(TaskInfo.gotoScreenType);
    }

    /// <summary>Remembers that the task was called, and removes the button's badge.</summary>
    private void MarkAsCalled()
    {
        if (saveManager.PhoneTaskWasCalledAtLeastOnce(TaskInfo.taskId)) return;
        DisableNotificationIcon();
        phoneUI.DispatchNotificationEvents();
        saveManager.AddTaskToCalledList(TaskInfo.taskId);
    }

    private void OpenTargetGame()
    {
        if (appManager.IsAppPublished(TargetGameId)) saveManager.OpenAppAtRoom(NoteRoom, () => appManager.OpenApp(TargetGameId));
    }

    /// <summary>Writes down for the other game which of its rooms to open.</summary>
    private void NoteRoom()
    {
        if (phoneSystemManager.GetDataTasks().Find(task => task.taskId == TaskInfo.taskId) is { } info)
            saveManager.SetGoToRoomInfo(info.goToRoomName, info.startLocation);
    }

    /// <summary>
    /// Opens a message for a grown-up if the task needs another game that is not installed, or that can't share its world with this one.
    /// </summary>
    /// <returns>Whether a message was opened. The task then can't start.</returns>
    private bool TryToExplainMissingGame()
    {
        int game = TargetGameId;
        bool isPublished = appManager.IsAppPublished(game);
        bool isInstalled = appManager.IsAppInstalled(game);
        phoneSystemManager.Log($"Task select button. App: {game} published: {isPublished} installed: {isInstalled}");
        bool needsOtherGame = game != 0 && isPublished;
        if (!needsOtherGame) return false;

        if (!isInstalled)
        {
            appManager.ShowParentalControl(game);
            return true;
        }

        bool mayLackLink = CoreAppConnectionHandler.IsLinkNeeded && !appManager.IsActiveGame(game);
        return mayLackLink && CoreAppConnectionHandler.TryToShowPopup(force: true);
    }
}
