namespace Framework.Core;

/// <summary>What the rest of the game sees of the connection to the family's core app. This app is that one, and makes none.</summary>
public static class CoreAppConnectionHandler
{
    public const string CoreAppIdentifier = LocalPlatform.DEFAULT_APP;

    /// <summary>A popup of the connection may be pending: the managers rest, and the game does not regain focus yet.</summary>
    public static bool waitForCoreAppPopup;

    /// <summary>The popup was dismissed or the connection confirmed.</summary>
    public static event Action? OnFocusUnlocked;

    public static void UnlockFocus()
    {
        waitForCoreAppPopup = false;
        OnFocusUnlocked?.Invoke();
    }

    public static void ClearUnlockedEvent() => OnFocusUnlocked = null;

    [WhenGameEnds]
    private static void Reset() => (waitForCoreAppPopup, OnFocusUnlocked) = (false, null);
}
