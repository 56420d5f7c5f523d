namespace Framework.Core;

/// <summary>Creates the list of the family's games when the program starts.</summary>
public static class GamesDataInitializer
{
    /// <summary>
    /// Creates an object with a <see cref="GamesData"/>, which then stays until the program ends. Only a game that has
    /// <see cref="AppSettings"/> belongs to a family and needs one.
    /// </summary>
    [BeforeFirstScene]
    public static void Initialize()
    {
        bool belongsToFamily = Resources.Load<AppSettings>(AppSettings.RESOURCE_NAME) is not null;
        if (belongsToFamily) new GameObject(nameof(GamesData)).AddComponent<GamesData>();
    }
}
