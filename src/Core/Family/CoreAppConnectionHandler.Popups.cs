using Framework.UI;
using CoreAppInformation = Framework.Core.CoreAppInformationSaver.CoreAppInformation;

namespace Framework.Core;

// The popups that tell the player why the game isn't connected to the core app.
public sealed partial class CoreAppConnectionHandler
{
    /// <summary>The id of the core app in the list of games (<see cref="GamesData"/>), which knows the page to install it from.</summary>
    public const int STORE_LINK_ID = 3001;

    // The keys of the popups' texts.
    private const string BATTERY_KEY = "popup_battery_optimization_lumaret";
    private const string SHARING_KEY = "popup_game_sharing_lumaret";

    private static CoreAppInformation _shownPopups = new(); // which were shown, also in earlier runs; read by TryToConnect

    /// <summary>The player has closed a popup of <see cref="TryToShowPopup"/>.</summary>
    public static event Action? PopUpDisappeared;

    /// <summary>
    /// If the game isn't connected, tells the player why not: the device keeps the core app from running, or the core app isn't installed.
    /// Each of these two popups is shown only once. If the first one was shown already, the second one comes even though the core app is
    /// installed.
    /// </summary>
    /// <param name="force">Whether to show a popup even if it was shown before.</param>
    /// <returns>Whether a popup is shown. <see cref="PopUpDisappeared"/> tells when it is closed.</returns>
    public static bool TryToShowPopup(bool force)
    {
        if (GetCurrentStatus() == CurrentStatus.WasAndIsConnected) return false;
        bool mayShowBattery = force || !_shownPopups.batteryPopupShowed;
        bool mayShowInstall = force || !_shownPopups.installCoreAppPopupShowed;
        if (IsCoreAppInstalled && mayShowBattery)
        {
            Debug.Log("The core app is installed, but does not answer.");
            UIScreenManager.Instance?.ShowSmallCoreAppPopup(BATTERY_KEY, PopupCleared);
            _shownPopups.batteryPopupShowed = true;
        }
        else if (mayShowInstall)
        {
            UIScreenManager.Instance?.ShowBigCoreAppPopup(redirectToStore: true, SHARING_KEY, onCancel: PopupCleared, onStore: OpenStore);
            _shownPopups.installCoreAppPopupShowed = true;
        }
        else
        {
            return false;
        }
        SaveShownPopups();
        return true;
    }

    /// <summary>
    /// Is called when the player has closed a popup. The game goes on behind these popups, so it mostly isn't waiting, and then
    /// <see cref="UnlockEvents"/> changes nothing.
    /// </summary>
    public static void PopupCleared()
    {
        PopUpDisappeared?.Invoke();
        UnlockEvents();
    }

    /// <summary>Opens the page from which the core app can be installed, after a question that only a grown-up can answer.</summary>
    public static void OpenStore() => GamesData.Instance?.ShowParentalControl(STORE_LINK_ID);

    // If the disk is full, the game must go on all the same. At worst, a popup is shown twice.
    private static void SaveShownPopups() => Guarded.Call(() => CoreAppInformationSaver.Save(_shownPopups));

    /// <summary>Lets the popups come again if a connection that has just begun is lost later on.</summary>
    private static void AllowPopupsAgain()
    {
        _shownPopups.installCoreAppPopupShowed = false;
        _shownPopups.batteryPopupShowed = false;
        SaveShownPopups();
    }
}
