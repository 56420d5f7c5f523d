using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Calls the hero to this room. She takes off her mask and her horn on the way, so that everybody recognises her.</summary>
public class CorvelleThirdMenuCharacterPullMorrick : CorvelleThirdMenuCharacterPull
{
    public KeyTag? morrickMaskKeyTag;
    public KeyTag? morrickHornKeyTag;
    public ParticleSystemEntity? puff; // appears where she was, if she was in this room

    public override void TransferCharacter()
    {
        if (!CharacterFound || character == null) return;
        if (isOnScene && puff != null)
        {
            puff.Transform.Position = character.Transform.Position;
            puff.Play();
        }
        base.TransferCharacter();
        TakeOff(morrickMaskKeyTag);
        TakeOff(morrickHornKeyTag);
    }

    /// <summary>Removes the thing of this kind that she wears or carries, for good.</summary>
    private void TakeOff(KeyTag? kind)
    {
        Draggable? worn = character!.GetComponentsBelow<Draggable>().Find(thing => thing.keyTag != null && thing.keyTag == kind);
        worn?.DestroyMe(forever: true);
    }
}
