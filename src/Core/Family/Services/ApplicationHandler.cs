namespace Framework.Core;

/// <summary>Whether the device has another app, and opening it.</summary>
public static class ApplicationHandler
{
    public static bool IsAppInstalled(string identifier) => IsApplicationInstalled(identifier);

    /// <summary>False too if the device cannot tell.</summary>
    public static bool IsApplicationInstalled(string bundleIdentifier) => Platform.Current.IsAppInstalled(bundleIdentifier) == true;

    /// <inheritdoc cref="OpenApplication"/>
    public static bool OpenApp(string identifier) => OpenApplication(identifier);

    /// <inheritdoc cref="IPlatform.OpenApp"/>
    public static bool OpenApplication(string bundleIdentifier) => Platform.Current.OpenApp(bundleIdentifier);
}
