namespace Framework.Core;

/// <summary>Says which character this is, so that only the newest of several copies stays in the world.</summary>
[Saved]
public class CharacterClone : ShareableClone
{
    public CharacterTag? characterTag;

    public override ShareableTag? ShareableTag => characterTag;
}
