using FamilyApps = Framework.Core.ApplicationHandler;

namespace Framework.CrossPromo;

/// <summary>Finds and opens the games of the family that are installed on this device, by identifiers such as "talloway.sea".</summary>
public static class ApplicationHandler
{
    public static bool IsAppInstalled(string identifier) => FamilyApps.IsAppInstalled(identifier);

    /// <returns>False if the game could not be opened.</returns>
    public static bool OpenApp(string identifier) => FamilyApps.OpenApp(identifier);

    /// <summary>Another name for <see cref="IsAppInstalled"/>.</summary>
    public static bool CrossPromoIsApplicationInstalled(string identifier) => IsAppInstalled(identifier);

    /// <summary>Another name for <see cref="OpenApp"/>.</summary>
    public static bool CrossPromoOpenApplication(string identifier) => OpenApp(identifier);
}
