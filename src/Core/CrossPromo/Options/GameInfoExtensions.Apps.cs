namespace Framework.Core;

// Asks the device for the game that a description is about.
public static partial class GameInfoExtensions
{
    /// <summary>Whether the game is on this device. Always false where the platform can't tell.</summary>
    public static bool IsAppInstalled(this GameInfo gameInfo)
    {
        bool knowsInstalledApps = Platform.Current.Kind == PlatformKind.Android;
        if (!knowsInstalledApps || gameInfo.BundleIdentifier is null) return false;
        return CrossPromo.ApplicationHandler.IsAppInstalled(gameInfo.BundleIdentifier);
    }

    /// <summary>Opens the game if it is installed.</summary>
    /// <returns>Whether it was opened.</returns>
    public static bool TryOpenApp(this GameInfo gameInfo) =>
        gameInfo.IsAppInstalled() && CrossPromo.ApplicationHandler.OpenApp(gameInfo.BundleIdentifier!);
}
