namespace Framework.Core;

/// <summary>
/// A door to one app of the family. While its room starts, it chooses what it is: a way within this app, a way into that app,
/// the way to the page from which a grown-up installs it, or the sign that it is still to come.
/// </summary>
[Saved]
public class AppNavigationController : AppStatusController
{
    public AppNavigator? appNavigator;
    public RoomNavigator? roomNavigator;
    public GameObject? comingSoonGameObject;
    public GameObject? goToStoreGameObject;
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

    public void RefreshItems()
    {
        if (AppManager.IsActiveGame(BundleId))
            Become(roomNavigator, roomNavigator.OrNone()?.GameObject, OnRoomNavigatorActivated, RoomNavigatorActivated);
        else if (IsAppInstalled)
            Become(appNavigator, appNavigator.OrNone()?.GameObject, OnAppNavigatorActivated, AppNavigatorActivated);
        else if (!IsAppPublished)
            Become(comingSoonGameObject, comingSoonGameObject, OnComingSoonActivated, ComingSoonActivated);
        else
            Become(appNavigator, goToStoreGameObject, OnStoreNavigatorActivate, StoreNavigatorActivate);
    }

    /// <summary>Asks a grown-up, and then opens the page from which the app is installed.</summary>
    public void DisplayStoreWindow()
    {
        if (appNavigator != null) AppManager.ShowParentalControl(appNavigator.goToApp.GameId);
    }

    private void Become(Object? needed, GameObject? face, Action? handlers, FrameworkEvent? wired)
    {
        if (needed == null) return;
        GameObject?[] faces =
            [appNavigator.OrNone()?.GameObject, roomNavigator.OrNone()?.GameObject, comingSoonGameObject, goToStoreGameObject];
        foreach (GameObject? each in faces) each.OrNone()?.IsActiveSelf = each == face;
        handlers?.Invoke();
        wired?.Invoke();
    }
}
