namespace Framework.Core;

/// <summary>A task that this game brings to the phones of the whole family.</summary>
public class PhoneTaskInfo
{
    /// <summary>A vehicle or a game. Its name is the task's id, and so is that of its <see cref="ShareableTask"/>'s tag.</summary>
    public GameObject? template;

    // The icon's texture, too, is named after the task.
    public Sprite? icon;
    public Sprite? bannerIcon;
    public string taskId = "";
    public ScreenType gotoScreenType; // opened by the task's button
    public ScreenType screenType; // lists the task's button
    public int targetGameId; // the only game that offers it; 0 for every one
    public bool limitToTargetGame; // off: every game offers it after all
    public bool showIntermediaryScreen = true; // the button doesn't start it, but leads to a choice
    public string goToRoomName = ""; // if there is no template: the button opens that game there
    public float startLocation; // a fraction of that room's width

    public Sprite? Icon => icon;

    public Sprite? BannerIcon => bannerIcon;
}
