namespace Framework.Core;

/// <summary>Opens the store's page of an app.</summary>
[Saved]
public class StoreHandler : BaseManager<StoreHandler>
{
    public void OpenStore(string appId) => Platform.OpenUrl($"market://details?id={appId}");
}
