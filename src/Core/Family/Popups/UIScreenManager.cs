namespace Framework.UI;

/// <summary>Owns the service popups and outlives every scene: the one place where other code asks for them.</summary>
[Saved]
public class UIScreenManager : UIObject
{
    public const string NO_INTERNET_KEY = "error_messages_no_internet";

    private const string BATTERY_POPUP_SHOWN = "popup_battery_optimization_shown";

    private static UIScreenManager? _instance;

    public UIPopupMessage PopupMessage = null!;
    public UIPopupNoSpace PopupNoSpace = null!;
    public UIBigPopupCoreApp BigPopupCoreApp = null!;
    public UISmallPopupCoreApp PopupCoreApp = null!;

    /// <summary>None in a game without popups.</summary>
    public static UIScreenManager? Instance =>
        _instance = _instance.OrNone() ?? Scenes.FindComponent<UIScreenManager>(includeInactive: true);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SurviveSceneLoads(this);
        if (_instance == null) _instance = this;
        if (_instance != this) Destroy(GameObject);
        HideCoreAppPopups();
    }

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

    public void ShowBigCoreAppPopup(bool redirectToStore, string message, Action? onCancel, Action? onStore) =>
        BigPopupCoreApp.Show(redirectToStore, message, onCancel, onStore);

    public void ShowSmallCoreAppPopup(string message, Action? onCancel)
    {
        PopupCoreApp.Show(message, onCancel);
        ServicesManager.SendEvent(BATTERY_POPUP_SHOWN);
    }

    [WhenGameEnds]
    private static void Reset() => _instance = null;
}
