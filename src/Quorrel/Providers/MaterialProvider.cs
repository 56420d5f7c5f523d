namespace Quorrel;

/// <summary>A material comes back only if the app ships it.</summary>
public sealed class MaterialProvider() : AssetProvider(order: 10, typeof(Material));
