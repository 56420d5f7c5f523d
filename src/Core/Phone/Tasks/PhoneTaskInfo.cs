namespace Framework.Core;

/// <summary>A task that this game brings to the toy phone, and the button that starts it.</summary>
public class PhoneTaskInfo
{
    /// <summary>
    /// The template of a vehicle or of a small game. It must have the name <see cref="taskId"/>, and so must the tag of its
    /// <see cref="ShareableTask"/>. It is null for a button that opens another game of the family.
    /// </summary>
    public GameObject? template;

    public Sprite? icon; // on the button; its texture must have the name taskId as well
    public Sprite? bannerIcon; // shown while the child chooses to which game the vehicle is to go
    public string taskId = "";
    public ScreenType gotoScreenType; // the screen that the button opens; None for no screen
    public ScreenType screenType; // the screen that has the button
    public int targetGameId; // the game to which the task belongs; 0 for all games
    public bool limitToTargetGame; // whether only the phone of that game has the button
    public bool showIntermediaryScreen = true; // whether the child first makes a choice on the screen that the button opens

    // For a button that opens another game:
    public string goToRoomName = ""; // the room in which that game starts
    public float startLocation; // where in that room, as a fraction of its width

    public Sprite? Icon => icon;

    public Sprite? BannerIcon => bannerIcon;
}
