namespace Framework.Core;

/// <summary>Follows the configuration that says which apps are shown where.</summary>
public sealed class CrossPromoConfigTracker(IFileClient fileClient) : ConfigTracker(fileClient, "cross promo");
