namespace Framework.Extensions;

/// <summary>A figure that only shows clothes.</summary>
public class CharacterMannequin : CharacterBase;
