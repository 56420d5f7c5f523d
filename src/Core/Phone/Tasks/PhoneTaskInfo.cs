namespace Framework.Core;

/// <summary>A task that this game brings to the toy phone, and the button that starts it.</summary>
public class PhoneTaskInfo
{
    /// <summary>
    /// The name of the task. The names of the template, of the tag of its <see cref="ShareableTask"/> and of the icon's texture must be the
    /// same: they become names of files, by which all games of the family find them.
    /// </summary>
    public string taskId = "";

    public GameObject? template; // a vehicle or a small game; null for a button that opens another game of the family
    public Sprite? icon; // on the button
    public Sprite? bannerIcon; // shown while the child chooses to which game the vehicle is to go

    public ScreenType screenType; // the screen that has the button
    public ScreenType gotoScreenType; // the screen that the button opens; None for no screen
    public bool showIntermediaryScreen = true; // whether the child first makes a choice on the screen that the button opens
    public int targetGameId; // the game to which the task belongs; 0 for all games
    public bool limitToTargetGame; // whether only the phone of that game has the button; without a game, this does nothing

    // For a button that opens another game:
    public string goToRoomName = ""; // the room in which that game starts
    public float startLocation; // where in that room, as a fraction of its width

    public Sprite? Icon => icon;

    public Sprite? BannerIcon => bannerIcon;
}
