namespace Framework.Core;

/// <summary>Names one look that a thing can be given.</summary>
[Saved]
public sealed class SkinTag : ShareableTag;
