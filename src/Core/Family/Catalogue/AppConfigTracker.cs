namespace Framework.Core;

/// <summary>
/// Loads the list of the family's games from the web host. <see cref="GamesData"/> replaces its built-in list by this one.
/// </summary>
public sealed class AppConfigTracker(IFileClient fileClient) : ConfigTracker(fileClient, "app");
