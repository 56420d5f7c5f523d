using FamilyApps = Framework.Core.ApplicationHandler;

namespace Framework.CrossPromo;

/// <summary>
/// Finds and opens the games of the family that are installed on this device, by identifiers such as "talloway.sea". Code that promotes
/// other games calls this class. All of it is passed on to the framework's own <see cref="FamilyApps"/>.
/// </summary>
public static class ApplicationHandler
{
    public static bool IsAppInstalled(string identifier) => FamilyApps.IsAppInstalled(identifier);

    /// <returns>False if the game could not be opened.</returns>
    public static bool OpenApp(string identifier) => FamilyApps.OpenApp(identifier);

    // Two other names for the same methods, which nothing in this project calls. Other games of the family may.

    /// <inheritdoc cref="IsAppInstalled"/>
    public static bool CrossPromoIsApplicationInstalled(string identifier) => IsAppInstalled(identifier);

    /// <inheritdoc cref="OpenApp"/>
    public static bool CrossPromoOpenApplication(string identifier) => OpenApp(identifier);
}
