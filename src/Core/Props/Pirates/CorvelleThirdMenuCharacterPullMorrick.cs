using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Calls Morrick, the hero, to this room. She arrives without her mask and her horn, so that everybody recognises her.</summary>
public class CorvelleThirdMenuCharacterPullMorrick : CorvelleThirdMenuCharacterPull
{
    public KeyTag? morrickMaskKeyTag;
    public KeyTag? morrickHornKeyTag;
    public ParticleSystemEntity? puff; // appears where she was, if she was in this room already

    public override void TransferCharacter()
    {
        if (!CharacterFound || character == null) return;
        if (isOnScene && puff != null)
        {
            puff.Transform.Position = character.Transform.Position;
            puff.Play();
        }
        base.TransferCharacter();
        DestroyWorn(character, morrickMaskKeyTag);
        DestroyWorn(character, morrickHornKeyTag);
    }

    /// <summary>Destroys the thing of this kind that a person wears or carries.</summary>
    private static void DestroyWorn(CharacterController person, KeyTag? kind)
    {
        if (kind == null) return;
        Draggable? worn = person.GetComponentsBelow<Draggable>().Find(thing => thing.keyTag == kind);
        worn?.DestroyMe(forever: true);
    }
}
