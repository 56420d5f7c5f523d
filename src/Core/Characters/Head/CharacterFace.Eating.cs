namespace Framework.Extensions;

// The faces that people make while they eat. They don't change a person's mood, which is shown again afterwards.
public partial class CharacterFace
{
    private const float SECONDS_AFTER_MEAL = 1.4f; // the face shows for so long whether the food was good

    public void OpenMouth() => PullFace(CharacterEmotionType.Wonder);

    /// <summary>Shuts the mouth on a bite.</summary>
    /// <param name="seconds">After this time, the mouth opens for the next bite.</param>
    public void Chew(float seconds)
    {
        PullFace(CharacterEmotionType.Smile);
        CallLater(nameof(OpenMouth), seconds);
    }

    /// <summary>Shows and says how the food was, now that it is eaten up.</summary>
    public void Swallow(bool isGood)
    {
        PullFace(isGood ? CharacterEmotionType.Laugh : CharacterEmotionType.Cry, silent: false);
        CallLater(nameof(StopEating), SECONDS_AFTER_MEAL);
    }

    /// <summary>Shows the person's mood again, and cancels what the methods above have planned.</summary>
    public void StopEating()
    {
        CancelCalls(nameof(OpenMouth));
        CancelCalls(nameof(StopEating));
        ChangeEmotion(currentEmotion, silent: true);
    }

    /// <summary>Shows the face of a mood, without giving the person that mood. Somebody who sleeps keeps their sleeping face.</summary>
    private void PullFace(CharacterEmotionType type, bool silent = true)
    {
        StopEating(); // ends the last pulled face and its plans
        if (isSleeping) return;
        int mood = currentEmotion;
        ChangeEmotion(type, silent); // this also sets currentEmotion
        currentEmotion = mood;
    }
}
