namespace Framework.Core;

/// <summary>Calls a vehicle or starts a game, or leads to the page on which the child first makes a choice.</summary>
public class TaskSelectUIButton : PhoneSystemUIButton
{
    private ShareableVehicleTaskInfoJSON shareableVehicleTaskInfoJSON = new();

    public ShareableVehicleTaskInfoJSON TaskInfo
    {
        get => shareableVehicleTaskInfoJSON;
        set
        {
            shareableVehicleTaskInfoJSON = value;
            SetStateBasedOnDiskStatus();
        }
    }

    /// <summary>The screens leave it as it is when they enable all others.</summary>
    public bool EnableLocked { get; set; }

    private int TargetGameId => TaskInfo.bundleId == "" ? 0 : appManager.GetGameIdFromIdentifier(TaskInfo.bundleId);

    /// <summary>Shows whether it can be tapped now; one for a game that is not on the device is gone.</summary>
    public void SetStateBasedOnDiskStatus()
    {
        InitializeManagers();
        GameObject.IsActiveSelf = true;
        SetIconsBasedOnInstallStatus(TargetGameId);
        if (ShouldBeDisabled(TaskInfo.taskId)) Disable();
    }

    public bool IsNewAmong(string[] taskIds) =>
        taskIds.Contains(TaskInfo.taskId) && !saveManager.PhoneTaskWasCalledAtLeastOnce(TaskInfo.taskId);

    public override void OnPointerClick(PointerEvent pointer)
    {
        int game = TargetGameId;
        bool isPublished = appManager.IsAppPublished(game);
        bool isInstalled = appManager.IsAppInstalled(game);
        phoneSystemManager.Log($"Task select button. App: {game} published: {isPublished} installed: {isInstalled}");
        if (game != 0 && isPublished && IsKeptFromGame(game, isInstalled)) return;

        if (ShouldBeDisabled(TaskInfo.taskId))
        {
            Disable();
            return;
        }
        if (!isEnabled)
        {
            phoneSystemManager.Log("Task select button. Button not enabled, returning!");
            return;
        }
        base.OnPointerClick(pointer);
        if (!saveManager.PhoneTaskWasCalledAtLeastOnce(TaskInfo.taskId))
        {
            DisableNotificationIcon();
            phoneUI.DispatchNotificationEvents();
            saveManager.AddTaskToCalledList(TaskInfo.taskId);
        }
        CancelCalls(nameof(RunTask));
        CallLater(nameof(RunTask), TWEEN_DURATION);
    }

    /// <summary>Once the button has bounced.</summary>
    public void RunTask()
    {
        if (ShouldBeDisabled(TaskInfo.taskId)) return; // another button was tapped in the meantime
        if (!phoneSystemManager.IsTaskOnDisk(TaskInfo.taskId))
        {
            if (appManager.IsAppPublished(TargetGameId)) saveManager.OpenAppAtRoom(NoteRoom, () => appManager.OpenApp(TargetGameId));
            return;
        }

        phoneUI.SetCurrentTaskId(TaskInfo.taskId);
        if (TaskInfo.showIntermediaryScreen)
        {
            phoneUI.ShowCustomScreen(TaskInfo.gotoScreenType);
        }
        else
        {
            phoneUI.Hide();
            phoneUI.RunCurrentTask("", this);
            phoneUI.HideOnSceneNavigationUI();
            if (TaskInfo.gotoScreenType != ScreenType.None) phoneUI.ShowCustomScreen(TaskInfo.gotoScreenType);
        }
        Disable();
    }

    private void NoteRoom()
    {
        if (phoneSystemManager.GetDataTasks().Find(task => task.taskId == TaskInfo.taskId) is { } way)
            saveManager.SetGoToRoomInfo(way.goToRoomName, way.startLocation);
    }

    /// <summary>Tells a grown-up what keeps the child from that game, if anything does.</summary>
    private bool IsKeptFromGame(int game, bool isInstalled)
    {
        if (!isInstalled)
        {
            appManager.ShowParentalControl(game);
            return true;
        }
        return CoreAppConnectionHandler.IsLinkNeeded && !appManager.IsActiveGame(game)
            && CoreAppConnectionHandler.TryToShowPopup(force: true);
    }
}
