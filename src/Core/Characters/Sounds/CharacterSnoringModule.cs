using Framework.Actions;
using Snorer = Framework.Core.SoundManager.SnoringSoundType;

namespace Framework.Extensions;

/// <summary>Makes a sleeper snore from time to time, in a voice that suits their age and gender.</summary>
public class CharacterSnoringModule : RandomIntervalAudioModule
{
    private CharacterController? _characterController;

    public void Setup(CharacterController character)
    {
        _characterController = character;
        target = character.Transform;
    }

    public override void PlaySound()
    {
        audioClip = SoundManager is { } sounds ? GetRandomAudioClip(sounds) : null;
        base.PlaySound();
    }

    public AudioClip? GetRandomAudioClip(SoundManager soundManager)
    {
        if (soundManager.GetSnoreSoundData(GetSnoringSoundType()) is not { Length: > 0 } snores) return null;
        return snores[Chance.Range(0, snores.Length)].clip;
    }

    public Snorer GetSnoringSoundType() => (_characterController?.age, _characterController?.gender) switch
    {
        (CharacterAge.Adult, CharacterGender.Male) => Snorer.AdultMale,
        (CharacterAge.Adult, CharacterGender.Female) => Snorer.AdultFemale,
        (CharacterAge.Teen, CharacterGender.Male) => Snorer.TeenMale,
        (CharacterAge.Teen, CharacterGender.Female) => Snorer.TeenFemale,
        (CharacterAge.Child, CharacterGender.Male) => Snorer.ChildMale,
        (CharacterAge.Child, CharacterGender.Female) => Snorer.ChildFemale,
        _ => Snorer.Babies,
    };
}
