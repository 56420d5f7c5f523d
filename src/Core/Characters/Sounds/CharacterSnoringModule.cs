using Framework.Actions;
using SnoreVoice = Framework.Core.SoundManager.SnoringSoundType;

namespace Framework.Extensions;

/// <summary>Makes a sleeper snore from time to time, in a voice that suits their age and gender.</summary>
public class CharacterSnoringModule : RandomIntervalAudioModule
{
    private CharacterController? _characterController;

    /// <summary>Sets who snores. This has to be called before the first sound.</summary>
    public void Setup(CharacterController character)
    {
        _characterController = character;
        target = character.Transform;
    }

    /// <inheritdoc/>
    /// <remarks>Each call chooses a snore, but only the first choice is heard until the module is released.</remarks>
    public override void PlaySound()
    {
        audioClip = SoundManager is { } sounds ? GetRandomAudioClip(sounds) : null;
        base.PlaySound();
    }

    /// <returns>One of the snores in the sleeper's voice, or null if there is none.</returns>
    public AudioClip? GetRandomAudioClip(SoundManager soundManager)
    {
        if (soundManager.GetSnoreSoundData(GetSnoringSoundType()) is not { Length: > 0 } snores) return null;
        return snores[Chance.Range(0, snores.Length)].clip;
    }

    public SnoreVoice GetSnoringSoundType() => (_characterController?.age, _characterController?.gender) switch
    {
        (CharacterAge.Adult, CharacterGender.Male) => SnoreVoice.AdultMale,
        (CharacterAge.Adult, CharacterGender.Female) => SnoreVoice.AdultFemale,
        (CharacterAge.Teen, CharacterGender.Male) => SnoreVoice.TeenMale,
        (CharacterAge.Teen, CharacterGender.Female) => SnoreVoice.TeenFemale,
        (CharacterAge.Child, CharacterGender.Male) => SnoreVoice.ChildMale,
        (CharacterAge.Child, CharacterGender.Female) => SnoreVoice.ChildFemale,
        _ => SnoreVoice.Babies, // boys and girls alike
    };
}
