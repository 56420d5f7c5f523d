namespace Framework.Core;

/// <summary>
/// A door that belongs to one game of the family. When its room opens, it shows one of four things and hides the others: a door within the
/// game that is running, a door into another installed game, an offer to install that game, or a sign that the game will come one day.
/// </summary>
[Saved]
public class AppNavigationController : AppStatusController
{
    // The four things that the door can show. One that is missing is never shown, and then the door stays as it is.
    public AppNavigator? appNavigator; // the door into the other game
    public RoomNavigator? roomNavigator; // the door within the running game
    public GameObject? comingSoonGameObject; // the sign
    public GameObject? goToStoreGameObject; // the offer to install the game

    // Each of these is raised when its thing is shown. Content wires them; components subscribe to the C# events below.
    public FrameworkEvent? RoomNavigatorActivated;
    public FrameworkEvent? AppNavigatorActivated;
    public FrameworkEvent? ComingSoonActivated;
    public FrameworkEvent? StoreNavigatorActivate;

    public bool showEvents; // only the save format asks for it

    public event Action? OnRoomNavigatorActivated;
    public event Action? OnAppNavigatorActivated;
    public event Action? OnComingSoonActivated;
    public event Action? OnStoreNavigatorActivate;

    protected override void Start()
    {
        base.Start();
        RefreshItems();
    }

    /// <summary>Finds out which of the four things fits now, and shows that.</summary>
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
            // The offer also needs the door into the other game, because DisplayStoreWindow asks that door which game to install.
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
