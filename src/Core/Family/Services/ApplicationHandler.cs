namespace Framework.Core;

/// <summary>
/// Finds out whether other apps are installed on the device, and opens them. An app is known by its bundle identifier. Each method has two
/// names, which do the same.
/// </summary>
public static class ApplicationHandler
{
    /// <inheritdoc cref="IsApplicationInstalled"/>
    public static bool IsAppInstalled(string identifier) => IsApplicationInstalled(identifier);

    /// <summary>Returns whether an app is installed. If the device doesn't reveal that, the app counts as missing.</summary>
    public static bool IsApplicationInstalled(string bundleIdentifier) => Platform.Current.IsAppInstalled(bundleIdentifier) == true;

    /// <inheritdoc cref="OpenApplication"/>
    public static bool OpenApp(string identifier) => OpenApplication(identifier);

    /// <inheritdoc cref="IPlatform.OpenApp"/>
    public static bool OpenApplication(string bundleIdentifier) => Platform.Current.OpenApp(bundleIdentifier);
}
