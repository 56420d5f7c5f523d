namespace Framework.Core;

/// <summary>Names the app of the family that a thing belongs to.</summary>
[Saved]
public class AppStatusController : Behaviour
{
    public AppInfo appInfoData = null!;
    public int currentSelectedIndex;
    public FrameworkEvent? Init;

    public string BundleId => Selected?.BundleId ?? "";

    public bool IsAppInstalled => Selected is { } app && Apps?.IsAppInstalled(app.GameId) == true;

    /// <inheritdoc cref="AppManager.IsAppKnownToBeMissing"/>
    public bool IsAppKnownToBeMissing => Selected is { } app && Apps?.IsAppKnownToBeMissing(app.GameId) == true;

    private static AppManager? Apps => ManagerRunner.Find<AppManager>();

    private AppInfoData? Selected => appInfoData.OrNone()?.appInfo?.ElementAtOrDefault(currentSelectedIndex);
}
