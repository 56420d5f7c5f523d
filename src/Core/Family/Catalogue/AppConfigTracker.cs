namespace Framework.Core;

/// <summary>Follows the configuration that lists the family's apps.</summary>
public sealed class AppConfigTracker(IFileClient fileClient) : ConfigTracker(fileClient, "app");
