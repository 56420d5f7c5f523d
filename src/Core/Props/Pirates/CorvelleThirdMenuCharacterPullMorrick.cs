using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Calls the hero, who comes as everybody knows her: without mask and horn.</summary>
public class CorvelleThirdMenuCharacterPullMorrick : CorvelleThirdMenuCharacterPull
{
    public KeyTag? morrickMaskKeyTag;
    public KeyTag? morrickHornKeyTag;
    public ParticleSystemEntity? puff; // where she was, if one could see her there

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

    private void TakeOff(KeyTag? kind) => character!.GetComponentsBelow<Draggable>()
        .Find(thing => thing.keyTag != null && thing.keyTag == kind)?.DestroyMe(forever: true);
}
