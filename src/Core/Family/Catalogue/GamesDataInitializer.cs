namespace Framework.Core;

/// <summary>Makes the catalogue once, before anything can ask for it.</summary>
public static class GamesDataInitializer
{
    /// <summary>A game without <see cref="AppSettings"/> belongs to no family, and gets none.</summary>
    [BeforeFirstScene]
    public static void Initialize()
    {
        if (Resources.Load<AppSettings>(AppSettings.RESOURCE_NAME) is not null)
            new GameObject(nameof(GamesData)).AddComponent<GamesData>();
    }
}
