namespace Framework.UI;

/// <summary>The phone on the screen.</summary>
public class PhoneUI : Behaviour
{
    /// <summary>The tasks that the round menu's phone button advertises until each was called once.</summary>
    public List<string> notificationTaskIds = [];

    public IShareableTask? activeTask;
    public string currentTaskId = "";

    public bool IsVisible => GameObject.IsActiveSelf;

    public void Show() => GameObject.IsActiveSelf = true;

    public void Hide() => GameObject.IsActiveSelf = false;

    public void SetActiveTask(IShareableTask? task)
    {
        activeTask = task;
        if (task is ShareableVehicleTaskBase vehicle) SetCurrentTaskId(vehicle.TaskName);
    }

    public void SetCurrentTaskId(string taskId) => currentTaskId = taskId;

    public void EnableButton(string taskId) { }

    public void ShowOnSceneNavigationUI(bool showNavigation) { }

    public void HideOnSceneNavigationUI() { }
}
