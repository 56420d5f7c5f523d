namespace Framework.UI;

/// <summary>
/// Shows the service popups, which tell grown-ups of trouble: no internet, no space on the disk, or no core app (the family's main game).
/// The game has only one such object, which stays when scenes are unloaded.
/// </summary>
[Saved]
public class UIScreenManager : UIObject
{
    /// <summary>The key of the text that says that there is no internet.</summary>
    public const string NO_INTERNET_KEY = "error_messages_no_internet";

    private const string BATTERY_POPUP_SHOWN = "popup_battery_optimization_shown"; // the name of an event for the analytics service

    private static UIScreenManager? _instance;

    public UIPopupMessage PopupMessage = null!;
    public UIPopupNoSpace PopupNoSpace = null!;
    public UIBigPopupCoreApp BigPopupCoreApp = null!; // says that the core app isn't installed
    public UISmallPopupCoreApp PopupCoreApp = null!; // says that the device keeps the core app from running, to save battery

    /// <summary>Is null in a game without popups.</summary>
    public static UIScreenManager? Instance
    {
        get
        {
            if (_instance == null) _instance = Scenes.FindComponent<UIScreenManager>(includeInactive: true);
            return _instance;
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SurviveSceneLoads(this);
        if (_instance == null) _instance = this;
        if (_instance != this) Destroy(GameObject); // the game has started again, and the first one is still there
        HideCoreAppPopups(); // this object's own ones
    }

    /// <summary>Switches on the object to which all popups belong.</summary>
    public void CheckActive() => Instance?.GameObject.IsActiveSelf = true;

    public void HideCoreAppPopups()
    {
        BigPopupCoreApp.Hide();
        PopupCoreApp.Hide();
    }

    public void ShowNoInternetConnectionPopup()
    {
        PopupMessage.SetMessage(NO_INTERNET_KEY);
        PopupMessage.Show();
    }

    public void ShowNoSpacePopup() => PopupNoSpace.Show();

    /// <inheritdoc cref="UIBigPopupCoreApp.Show(bool, string, Action?, Action?)"/>
    public void ShowBigCoreAppPopup(bool redirectToStore, string message, Action? onCancel, Action? onStore) =>
        BigPopupCoreApp.Show(redirectToStore, message, onCancel, onStore);

    /// <inheritdoc cref="UISmallPopupCoreApp.Show(string, Action?)"/>
    public void ShowSmallCoreAppPopup(string message, Action? onCancel)
    {
        PopupCoreApp.Show(message, onCancel);
        ServicesManager.SendEvent(BATTERY_POPUP_SHOWN);
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
