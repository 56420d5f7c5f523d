namespace Framework.Core;

/// <summary>Says which character this is, of whom the world should hold only one.</summary>
[Saved]
public class CharacterClone : ShareableClone
{
    public CharacterTag? characterTag;

    public override ShareableTag? ShareableTag => characterTag;
}
