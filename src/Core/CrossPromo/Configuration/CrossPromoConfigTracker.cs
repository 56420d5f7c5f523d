namespace Framework.Core;

/// <summary>Loads the host's configuration of promoted games, and tells each banner when its group of games is there.</summary>
public sealed class CrossPromoConfigTracker(IFileClient fileClient) : ConfigTracker(fileClient, "cross promo");
