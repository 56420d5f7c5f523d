using Framework.UI;

namespace Framework.Core;

/// <summary>
/// One of the toy phone's screens that have a button for each task, such as calling a taxi or playing a small game. A task belongs to the
/// screen that has its <see cref="ScreenType"/>. First come the tasks that this game brings, then those of the other games of the family.
/// </summary>
public abstract class TaskSelectionScreen : PhoneScreen
{
    protected SaveManager? saveManager;
    protected AppManager? appManager;

    private ManagerRunner? _runner;

    /// <summary>The buttons of all tasks were created, or were created anew.</summary>
    public event Action? OnButtonsCreated;

    [NotSaved] public TaskSelectUIButton[] taskButtons = [];

    protected virtual GameObject ButtonTemplate => phoneUI.taskButtonPrefab;

    protected virtual Transform ButtonsParent => Transform;

    public override void Init(PhoneUI phoneUI, PhoneSystemManager? phoneSystemManager)
    {
        base.Init(phoneUI, phoneSystemManager);
        if (phoneSystemManager == null || ManagerRunner.FindManagerRunner() is not { } runner) return;
        _runner = runner;
        runner.OnFocus += ManagerRunner_OnFocus;
        runner.FillManager(ref saveManager);
        runner.FillManager(ref appManager);
        SetupTaskButtons();
    }

    protected override void WhenDestroyed() => _runner?.OnFocus -= ManagerRunner_OnFocus;

    public override void Show(string taskId)
    {
        base.Show(taskId);
        foreach (TaskSelectUIButton button in taskButtons) button.SetStateBasedOnDiskStatus();
    }

    public override void EnableButtons()
    {
        foreach (TaskSelectUIButton button in taskButtons)
        {
            if (!button.EnableLocked) button.Enable();
        }
    }

    public override void EnableButton(string taskId)
    {
        foreach (TaskSelectUIButton button in taskButtons)
        {
            if (button.TaskInfo.taskId == taskId) button.Enable();
        }
    }

    public override void ShowNotifications(string[] taskIds)
    {
        bool isFirst = true;
        foreach (TaskSelectUIButton button in taskButtons)
        {
            if (!button.IsNewAmong(taskIds)) continue;
            button.EnableNotificationIcon(isSilent: !isFirst); // one sound for all badges
            isFirst = false;
        }
    }

    /// <summary>
    /// Updates the buttons when the child comes back to this program. Meanwhile, another game may have sent a vehicle or been installed.
    /// </summary>
    protected virtual void ManagerRunner_OnFocus()
    {
        foreach (TaskSelectUIButton button in taskButtons) button.SetStateBasedOnDiskStatus();
        ShowNotifications(phoneUI.notificationTaskIds);
    }

    protected virtual void SetupTaskButtons()
    {
        InstantiateDataButtons();
        InstantiateJsonButtons();
        OnButtonsCreated?.Invoke();
    }

    /// <summary>Adds a button for each task that this game brings and that belongs to this screen.</summary>
    protected virtual void InstantiateDataButtons()
    {
        foreach (PhoneTaskInfo task in phoneSystemManager!.GetDataTasks())
        {
            if (!IsListedHere(task)) continue;
            string bundleId = appManager?.GetIdentifierFromGameId(task.targetGameId) ?? "";
            AddButton(new ShareableVehicleTaskInfoJSON(
                task.taskId, bundleId, gotoScreenType: task.gotoScreenType, showIntermediaryScreen: task.showIntermediaryScreen));
        }
    }

    /// <summary>
    /// Adds a button for each task that belongs to this screen and that only another game of the family brings. All games write their tasks
    /// into a shared list.
    /// </summary>
    protected virtual void InstantiateJsonButtons()
    {
        foreach (ShareableVehicleTaskInfoJSON task in phoneSystemManager!.GetJsonTasks())
        {
            // In the shared list, gotoScreenType means something else than above: the screen that has the task's button.
            bool isListedHere = task.gotoScreenType == screenType;
            if (!isListedHere || HasButtonFor(task.taskId)) continue;

            // A button without another game to open needs the file of its vehicle or small game.
            bool leadsToGame = task.bundleId != "";
            if (leadsToGame || phoneSystemManager.IsTaskOnDisk(task.taskId)) AddButton(task);
        }
    }

    protected void DestroyTaskButtons()
    {
        foreach (TaskSelectUIButton button in taskButtons) Destroy(button.GameObject);
        taskButtons = [];
    }

    private bool IsListedHere(PhoneTaskInfo task)
    {
        if (task.screenType != screenType) return false;
        const int NO_PARTICULAR_GAME = 0;
        bool isForEveryGame = task.targetGameId == NO_PARTICULAR_GAME || !task.limitToTargetGame;
        return isForEveryGame || appManager?.IsActiveGame(task.targetGameId) == true;
    }

    private bool HasButtonFor(string taskId) => Array.Exists(taskButtons, button => button.TaskInfo.taskId == taskId);

    private void AddButton(ShareableVehicleTaskInfoJSON task)
    {
        TaskSelectUIButton button = Clone(ButtonTemplate, ButtonsParent).GetRequiredComponent<TaskSelectUIButton>();
        button.TaskInfo = task;
        button.IconSprite = phoneSystemManager!.LoadTaskSprite(task.taskId);
        taskButtons = taskButtons.Add(button);
    }
}
