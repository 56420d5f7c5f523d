namespace Framework.Core;

/// <summary>The name of a skin, which is a look that a thing can be given.</summary>
[Saved]
public sealed class SkinTag : ShareableTag;
