namespace Framework.Core;

/// <summary>Names one character.</summary>
[Saved]
public class CharacterTag : ShareableTag;
