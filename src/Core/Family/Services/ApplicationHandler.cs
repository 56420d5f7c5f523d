namespace Framework.Core;

/// <summary>Finds out whether other apps are installed on the device, and opens them. An app is known by its bundle identifier.</summary>
public static class ApplicationHandler
{
    /// <inheritdoc cref="IsApplicationInstalled"/>
    public static bool IsAppInstalled(string identifier) => IsApplicationInstalled(identifier);

    /// <summary>Whether an app is installed. Returns false if the device doesn't tell.</summary>
    public static bool IsApplicationInstalled(string bundleIdentifier) => Platform.Current.IsAppInstalled(bundleIdentifier) == true;

    /// <inheritdoc cref="OpenApplication"/>
    public static bool OpenApp(string identifier) => OpenApplication(identifier);

    /// <inheritdoc cref="IPlatform.OpenApp"/>
    public static bool OpenApplication(string bundleIdentifier) => Platform.Current.OpenApp(bundleIdentifier);
}
