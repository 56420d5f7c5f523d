namespace Framework.Core;

/// <summary>The name of one character, such as the grandmother. It is the same in every game of the family.</summary>
[Saved]
public sealed class CharacterTag : ShareableTag;
