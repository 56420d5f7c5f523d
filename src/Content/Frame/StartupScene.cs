namespace Content;

/// <summary>The first scene: it shows the splash and loads the main scene, or says that the disk is full.</summary>
public static class StartupScene
{
    public static readonly SceneDefinition Scene = new("Scenes/Startup", Build);

    private static void Build()
    {
        DeveloperPage.Restore();
        MainScene.AddCamera();
        SplashAnimation? splash = null;
        if (Platform.Current.IsCalled) LoadingScreen.Build(isShown: true);
        else splash = Splash.Build();
        ServicePopups.Build();
        AddServices();
        new GameObject("Load game").AddComponent<LoadGame>().SetParts(App.Informations, splash);
    }

    private static void AddServices()
    {
        var services = new GameObject("Services");
        services.AddComponent<ServicesManager>();
        services.AddComponent<RatingPopupManager>();
        services.AddComponent<StoreHandler>();
    }
}
