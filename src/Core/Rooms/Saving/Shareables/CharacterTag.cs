namespace Framework.Core;

/// <summary>Names one character.</summary>
[Saved]
public sealed class CharacterTag : ShareableTag;
