namespace Framework.Core;

/// <summary>Says which character somebody is. Of several saved copies of one character, only the newest stays in the world.</summary>
[Saved]
public class CharacterClone : ShareableClone
{
    public CharacterTag? characterTag;

    public override ShareableTag? ShareableTag => characterTag;
}
