namespace Framework.Core;

/// <summary>
/// A door that belongs to one game of the family. When its room opens, it becomes one of four things, of which it shows one and hides the
/// others: a door within the game that is running, a door into another installed game, an offer to install that game, or a sign that the
/// game will come one day.
/// </summary>
[Saved]
public class AppNavigationController : AppStatusController
{
    // The four things.
    public AppNavigator? appNavigator; // the door into the other game
    public RoomNavigator? roomNavigator; // the door within the running game
    public GameObject? comingSoonGameObject; // the sign
    public GameObject? goToStoreGameObject; // the offer to install the game

    // What content wires to them. The C# events below tell the same to components.
    public FrameworkEvent? RoomNavigatorActivated;
    public FrameworkEvent? AppNavigatorActivated;
    public FrameworkEvent? ComingSoonActivated;
    public FrameworkEvent? StoreNavigatorActivate;

    public bool showEvents; // not used: kept for the save format

    public event Action? OnRoomNavigatorActivated;
    public event Action? OnAppNavigatorActivated;
    public event Action? OnComingSoonActivated;
    public event Action? OnStoreNavigatorActivate;

    protected override void Start()
    {
        base.Start();
        RefreshItems();
    }

    /// <summary>Finds out which of the four things the door is now, and shows that.</summary>
    public void RefreshItems()
    {
        GameObject? doorWithinGame = roomNavigator.OrNone()?.GameObject;
        GameObject? doorToOtherGame = appNavigator.OrNone()?.GameObject;

        if (AppManager.IsActiveGame(BundleId))
        {
            if (doorWithinGame != null) ShowOnly(doorWithinGame, OnRoomNavigatorActivated, RoomNavigatorActivated);
        }
        else if (IsAppInstalled)
        {
            if (doorToOtherGame != null) ShowOnly(doorToOtherGame, OnAppNavigatorActivated, AppNavigatorActivated);
        }
        else if (!IsAppPublished)
        {
            if (comingSoonGameObject != null) ShowOnly(comingSoonGameObject, OnComingSoonActivated, ComingSoonActivated);
        }
        else
        {
            // The offer needs the other door as well, because that one knows which game to install.
            if (doorToOtherGame != null) ShowOnly(goToStoreGameObject, OnStoreNavigatorActivate, StoreNavigatorActivate);
        }
    }

    /// <summary>Opens the page from which the game can be installed, after a question that only a grown-up can answer.</summary>
    public void DisplayStoreWindow()
    {
        if (appNavigator != null) AppManager.ShowParentalControl(appNavigator.goToApp.GameId);
    }

    /// <summary>Shows one of the four things, hides the others, and raises the events of that thing.</summary>
    private void ShowOnly(GameObject? shown, Action? handlers, FrameworkEvent? wired)
    {
        GameObject?[] things =
            [appNavigator.OrNone()?.GameObject, roomNavigator.OrNone()?.GameObject, comingSoonGameObject, goToStoreGameObject];
        foreach (GameObject? thing in things) thing.OrNone()?.IsActiveSelf = thing == shown;
        handlers?.Invoke();
        wired?.Invoke();
    }
}
