namespace Quorrel;

/// <summary>
/// Finds a saved material again among the game's own assets. In a game that doesn't have it, references to it become null.
/// </summary>
public sealed class MaterialProvider() : AssetProvider(order: 10, typeof(Material));
