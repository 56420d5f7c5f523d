namespace Framework.Core;

/// <summary>Opens an app's page in the device's app store.</summary>
[Saved]
public class StoreHandler : BaseManager<StoreHandler>
{
    /// <param name="appId">The app's bundle identifier.</param>
    public void OpenStore(string appId) => Platform.OpenUrl($"market://details?id={appId}");
}
