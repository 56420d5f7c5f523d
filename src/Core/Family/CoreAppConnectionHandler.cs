namespace Framework.Core;

/// <summary>
/// What the rest of the game sees of the connection to the family's core app. This app is that one, and makes none.
/// </summary>
public static class CoreAppConnectionHandler
{
    /// <summary>A popup of the connection may be pending: the managers rest, and the game does not regain focus yet.</summary>
    public static bool waitForCoreAppPopup;

    /// <summary>The popup was dismissed or the connection confirmed.</summary>
    public static event Action? OnFocusUnlocked;

    /// <summary>A popup that asks for the core app was dismissed.</summary>
    public static event Action? PopUpDisappeared;

    /// <summary>Whether the core app's files are in use, each time that this is settled.</summary>
    public static event Action<bool>? StateChanged;

    public static string CoreAppIdentifier =>
        GameInformations.Instance?.CoreApplicationIdentifier ?? GameInformations.DEFAULT_CORE_APP;

    /// <summary>Asks for the core app's files. There is no way to them, so the answer is no, at once.</summary>
    public static void Initialize()
    {
        StateChanged?.Invoke(false);
        waitForCoreAppPopup = false;
    }

    /// <summary>Whether a popup now asks for the core app: never in the core app itself.</summary>
    public static bool TryToShowPopup(bool force) => false;

    public static void DispatchPopUpDisappeared() => PopUpDisappeared?.Invoke();

    public static void UnlockFocus()
    {
        waitForCoreAppPopup = false;
        OnFocusUnlocked?.Invoke();
    }

    public static void ClearUnlockedEvent() => OnFocusUnlocked = null;

    [WhenGameEnds]
    private static void Reset() =>
        (waitForCoreAppPopup, OnFocusUnlocked, PopUpDisappeared, StateChanged) = (false, null, null, null);
}
