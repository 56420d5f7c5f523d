using Framework.UI;

namespace Framework.Core;

/// <summary>Asks to which game of the family the waiting vehicle is to go. Its children are a button for each.</summary>
public class InstalledGamesScreen : PhoneScreen
{
    public Image topBanner = null!; // a picture of that vehicle

    public override void Init(PhoneUI phoneUI, PhoneSystemManager? phoneSystemManager)
    {
        base.Init(phoneUI, phoneSystemManager);
        topBanner.GameObject.IsActiveSelf = false;
    }

    public override void Show(string taskId)
    {
        base.Show(taskId);
        if (taskId == "") taskId = phoneSystemManager?.CurrentlyStartedTask?.TaskId.OrNone()?.Name ?? "";
        PhoneTaskInfo? task = phoneSystemManager?.GetDataTasks().Find(task => task.taskId == taskId && task.BannerIcon != null);
        topBanner.GameObject.IsActiveSelf = task is not null;
        topBanner.Sprite = task?.BannerIcon;

        // The host may have told of more games since.
        foreach (AppSelectUIButton game in GetComponentsBelow<AppSelectUIButton>(includeInactive: true))
            game.SetIconsBasedOnInstallStatus(game.gameId);
    }
}
