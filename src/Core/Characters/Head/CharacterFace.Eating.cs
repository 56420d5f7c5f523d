namespace Framework.Extensions;

// At table it pulls faces. None of them is its mood, which it shows again afterwards, and after a load.
public partial class CharacterFace
{
    private const float SAVOURS = 1.4f; // seconds

    public void OpenMouth() => PullFace(CharacterEmotionType.Wonder);

    /// <summary>Its mouth shuts on a bite, and is open again after so many seconds.</summary>
    public void Chew(float seconds)
    {
        PullFace(CharacterEmotionType.Smile);
        CallLater(nameof(OpenMouth), seconds);
    }

    /// <summary>It is all eaten, and there is something to say about it.</summary>
    public void Swallow(bool isGood)
    {
        PullFace(isGood ? CharacterEmotionType.Laugh : CharacterEmotionType.Cry, silent: false);
        CallLater(nameof(StopEating), SAVOURS);
    }

    public void StopEating()
    {
        CancelCalls(nameof(OpenMouth));
        CancelCalls(nameof(StopEating));
        ChangeEmotion(currentEmotion, silent: true);
    }

    private void PullFace(CharacterEmotionType type, bool silent = true)
    {
        StopEating();
        if (isSleeping) return;
        int mood = currentEmotion;
        ChangeEmotion(type, silent);
        currentEmotion = mood;
    }
}
