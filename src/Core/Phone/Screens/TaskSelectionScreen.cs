using Framework.UI;

namespace Framework.Core;

/// <summary>Has a button for each task of its type: those of this game, then those that the others have brought.</summary>
public abstract class TaskSelectionScreen : PhoneScreen
{
    protected SaveManager? saveManager;
    protected AppManager? appManager;

    private ManagerRunner? _runner;

    /// <summary>At the start, and whenever they were made anew.</summary>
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
        foreach (TaskSelectUIButton button in taskButtons.Where(button => !button.EnableLocked)) button.Enable();
    }

    public override void EnableButton(string taskId)
    {
        foreach (TaskSelectUIButton button in taskButtons.Where(button => button.TaskInfo.taskId == taskId)) button.Enable();
    }

    public override void ShowNotifications(string[] taskIds)
    {
        bool isFirst = true; // one sound for all
        foreach (TaskSelectUIButton button in taskButtons.Where(button => button.IsNewAmong(taskIds)))
        {
            button.EnableNotificationIcon(isSilent: !isFirst);
            isFirst = false;
        }
    }

    // Meanwhile another game may have brought a task, or sent a vehicle.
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

    protected virtual void InstantiateDataButtons()
    {
        foreach (PhoneTaskInfo task in phoneSystemManager!.GetDataTasks().Where(IsListedHere))
        {
            string bundleId = appManager?.GetIdentifierFromGameId(task.targetGameId) ?? "";
            AddButton(new ShareableVehicleTaskInfoJSON(task.taskId, bundleId, task.gotoScreenType, task.showIntermediaryScreen));
        }
    }

    protected virtual void InstantiateJsonButtons()
    {
        foreach (ShareableVehicleTaskInfoJSON task in phoneSystemManager!.GetJsonTasks())
        {
            if (task.gotoScreenType != screenType || Array.Exists(taskButtons, button => button.TaskInfo.taskId == task.taskId))
                continue;
            if (task.bundleId != "" || phoneSystemManager.IsTaskOnDisk(task.taskId)) AddButton(task);
        }
    }

    protected void DestroyTaskButtons()
    {
        foreach (TaskSelectUIButton button in taskButtons) Destroy(button.GameObject);
        taskButtons = [];
    }

    private bool IsListedHere(PhoneTaskInfo task) =>
        task.screenType == screenType
        && (task is { targetGameId: 0 } or { limitToTargetGame: false } || appManager?.IsActiveGame(task.targetGameId) == true);

    private void AddButton(ShareableVehicleTaskInfoJSON task)
    {
        TaskSelectUIButton button = Clone(ButtonTemplate, ButtonsParent).GetRequiredComponent<TaskSelectUIButton>();
        button.TaskInfo = task;
        button.IconSprite = phoneSystemManager!.LoadTaskSprite(task.taskId);
        taskButtons = taskButtons.Add(button);
    }
}
