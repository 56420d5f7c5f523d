using FamilyApps = Framework.Core.ApplicationHandler;

namespace Framework.CrossPromo;

/// <summary>The same as the one of the app family, under the names by which promoted apps are found and opened.</summary>
public static class ApplicationHandler
{
    public static bool IsAppInstalled(string identifier) => CrossPromoIsApplicationInstalled(identifier);

    public static bool OpenApp(string identifier) => CrossPromoOpenApplication(identifier);

    public static bool CrossPromoIsApplicationInstalled(string identifier) => FamilyApps.IsAppInstalled(identifier);

    public static bool CrossPromoOpenApplication(string identifier) => FamilyApps.OpenApp(identifier);
}
