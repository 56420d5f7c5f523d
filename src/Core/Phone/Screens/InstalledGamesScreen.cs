using Framework.UI;

namespace Framework.Core;

/// <summary>
/// The toy phone's screen that asks to which game of the family the waiting vehicle is to go. It has an <see cref="AppSelectUIButton"/> for
/// each game.
/// </summary>
public class InstalledGamesScreen : PhoneScreen
{
    public Image topBanner = null!; // shows the waiting vehicle

    public override void Init(PhoneUI phoneUI, PhoneSystemManager? phoneSystemManager)
    {
        base.Init(phoneUI, phoneSystemManager);
        topBanner.GameObject.IsActiveSelf = false;
    }

    public override void Show(string taskId)
    {
        base.Show(taskId);
        if (taskId == "") taskId = phoneSystemManager?.CurrentlyStartedTask?.TaskId.OrNone()?.Name ?? "";
        ShowBannerOf(taskId);

        // A game may have been installed or published since the screen was last shown.
        foreach (AppSelectUIButton game in GetComponentsBelow<AppSelectUIButton>(includeInactive: true))
            game.SetIconsBasedOnInstallStatus(game.gameId);
    }

    private void ShowBannerOf(string taskId)
    {
        PhoneTaskInfo? task = phoneSystemManager?.GetDataTasks().Find(task => task.taskId == taskId && task.BannerIcon != null);
        topBanner.GameObject.IsActiveSelf = task is not null;
        topBanner.Sprite = task?.BannerIcon;
    }
}
