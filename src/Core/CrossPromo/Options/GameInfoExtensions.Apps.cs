namespace Framework.Core;

public static partial class GameInfoExtensions
{
    /// <summary>Only mobile platforms know the apps of a family.</summary>
    public static bool IsAppInstalled(this GameInfo gameInfo) =>
        Platform.Current.Kind == PlatformKind.Android && gameInfo.BundleIdentifier is { } identifier
        && CrossPromo.ApplicationHandler.IsAppInstalled(identifier);

    /// <summary>False, and nothing happens, if the app is not installed.</summary>
    public static bool TryOpenApp(this GameInfo gameInfo) =>
        gameInfo.IsAppInstalled() && CrossPromo.ApplicationHandler.OpenApp(gameInfo.BundleIdentifier!);
}
