namespace Content;

/// <summary>
/// The first scene of the program. It shows the splash while the main scene loads. If the disk is full, a popup says so, and the game
/// doesn't start.
/// </summary>
public static class StartupScene
{
    public static readonly SceneDefinition Scene = new("Scenes/Startup", Build);

    private static void Build()
    {
        DeveloperPage.Restore();
        MainScene.AddCamera();
        SplashAnimation? splash = AddSplashOrLoadingScreen();
        ServicePopups.Build();
        AddServices();
        new GameObject("Load game").AddComponent<LoadGame>().SetParts(App.Informations, splash); // loads the main scene
    }

    /// <summary>
    /// Adds the splash. If another game has opened this one, the child is on the way to a room, and sees the loading screen instead.
    /// </summary>
    /// <returns>The splash, or null if there is none.</returns>
    private static SplashAnimation? AddSplashOrLoadingScreen()
    {
        if (!Platform.Current.WasOpenedByOtherApp) return Splash.Build();
        LoadingScreen.Build(isShown: true);
        return null;
    }

    private static void AddServices()
    {
        var services = new GameObject("Services");
        services.AddComponent<ServicesManager>();
        services.AddComponent<RatingPopupManager>();
        services.AddComponent<StoreHandler>();
    }
}
