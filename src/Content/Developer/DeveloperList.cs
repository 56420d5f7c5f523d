namespace Content;

/// <summary>
/// A list on the developer page of what the game has sent to the outside world, such as reports. The page shows each list that is declared
/// in a static readonly field.
/// </summary>
/// <param name="Listen">Makes the device call an action with each new line of the list.</param>
public sealed record DeveloperList(string Name, Action<LocalPlatform, Action<string>> Listen);
