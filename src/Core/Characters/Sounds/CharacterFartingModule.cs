using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Plays the noises of somebody who sits on a toilet.</summary>
public class CharacterFartingModule : RandomIntervalAudioModule
{
    public void Setup(CharacterController character) => target = character.Transform;

    public override void PlaySound()
    {
        audioClip = SoundManager is { } sounds ? GetAudioClip(sounds) : null;
        base.PlaySound();
    }

    public AudioClip? GetAudioClip(SoundManager soundManager) => soundManager.GetFartingSoundData()?.audioClip;
}
