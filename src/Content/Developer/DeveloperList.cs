namespace Content;

/// <summary>
/// What the game has said to the outside world, for the developer page to show. Declare it in a static readonly field, and the page
/// has it.
/// </summary>
/// <param name="Listen">Has the device tell of each new line.</param>
public sealed record DeveloperList(string Name, Action<LocalPlatform, Action<string>> Listen);
