namespace Framework.Extensions;

/// <summary>The moods that people can have. Buttons, faces and voices are listed in this order.</summary>
public enum CharacterEmotionType { Laugh, Smile, Normal, Wonder, Angry, Cry }

/// <summary>
/// The face of a person. It shows their mood, which the child chooses, and says something to go with it. It blinks from time to time, and
/// shuts its eyes in bed.
/// </summary>
[Saved]
public sealed partial class CharacterFace : Behaviour
{
    // How long the eyes are shut in a blink, in seconds.
    public const float BLINK_TIME_MIN = 0.1f;
    public const float BLINK_TIME_MAX = 0.3f;

    // From one blink to the next, in seconds.
    public const float BLINK_PAUSE_MIN = 2;
    public const float BLINK_PAUSE_MAX = 6;

    private const float RISE_OF_WONDERING_BROWS = 0.01f; // units

    public FrameworkEvent blink = new(); // the same as OnBlink, but for content
    public VisualData visualData = new();
    public SpriteRenderer? tears;
    public int currentEmotion = -1; // the person's mood, as an index of emotions; -1 in a new face
    public Emotion?[] emotions = []; // one for each CharacterEmotionType, in that order

    private CharacterController? _characterController;
    private float _emotionSoundPitchOffset; // 0 for the usual voice

    public enum EyesType { Default, Closed, Laughing }

    /// <summary>The eyes have shut for a blink.</summary>
    public event Action? OnBlink;

    public bool isSleeping => Character?.isSleeping ?? false;

    public bool isCrying => currentEmotion == (int)CharacterEmotionType.Cry;

    private CharacterController? Character
    {
        get
        {
            if (_characterController == null) _characterController = GetComponentAbove<CharacterController>(includeInactive: true);
            return _characterController;
        }
    }

    protected override void WhenCreated()
    {
        // A save may hold null for these.
        visualData ??= new();
        emotions ??= [];
        if (currentEmotion < 0) currentEmotion = (int)CharacterEmotionType.Normal;
        ChangeEmotion(currentEmotion, silent: true);
        if (visualData.eyesClose == null) ReportMissingPicture("ClosedEyes");
        if (visualData.eyesLaugh == null) ReportMissingPicture("LaughingEyes");
    }

    /// <summary>Gives the person a mood, and shows it in their face. If the face doesn't know the mood, nothing happens.</summary>
    /// <param name="silent">Whether the person says nothing about it.</param>
    public void ChangeEmotion(int emotionIndex, bool silent)
    {
        if (emotions.ElementAtOrDefault(emotionIndex) is { } emotion) ChangeEmotion(emotion, silent);
    }

    /// <inheritdoc cref="ChangeEmotion(int, bool)"/>
    public void ChangeEmotion(CharacterEmotionType emotionType, bool silent)
    {
        foreach (Emotion? emotion in emotions)
        {
            if (emotion?.type == emotionType) ChangeEmotion(emotion, silent);
        }
    }

    /// <inheritdoc cref="ChangeEmotion(int, bool)"/>
    public void ChangeEmotion(Emotion emotion, bool silent)
    {
        int index = Array.IndexOf(emotions, emotion);
        if (index >= 0) currentEmotion = index;
        float eyebrowsY = visualData.eyebrowsPosition;
        if (emotion.type == CharacterEmotionType.Wonder) eyebrowsY += RISE_OF_WONDERING_BROWS;
        visualData.eyebrows.OrNone()?.Transform.LocalPosition = new Vector3(0, eyebrowsY, 0);
        VisualData.ChangeSprite(visualData.eyebrows, emotion.eyebrows);
        VisualData.ChangeSprite(visualData.mouthInner, emotion.mouthInner);
        VisualData.ChangeSprite(visualData.mouthOuter, emotion.mouthOuter);
        ChangeEyes();
        if (!silent && Character is { } character) Speak(emotion.type, character);
    }

    /// <summary>Shows the eyes and the tears that suit the person's mood, or shut eyes if the person is asleep.</summary>
    public void ChangeEyes()
    {
        tears.OrNone()?.IsEnabled = isCrying;
        StopBlinking();
        if (isSleeping)
        {
            CloseEyes();
        }
        else if (currentEmotion == (int)CharacterEmotionType.Laugh)
        {
            ChangeEyes(EyesType.Laughing);
        }
        else
        {
            OpenEyes();
            StartBlinking();
        }
    }

    /// <summary>Shows the eyes in a certain way, until the mood changes or the person blinks.</summary>
    public void ChangeEyes(EyesType type)
    {
        switch (type)
        {
            case EyesType.Default: VisualData.ChangeSprite(visualData.eyes, visualData.eyesOpen); break;
            case EyesType.Closed: VisualData.ChangeSprite(visualData.eyes, visualData.eyesClose); break;
            case EyesType.Laughing: VisualData.ChangeSprite(visualData.eyes, visualData.eyesLaugh); break;
        }
    }

    /// <summary>Makes the person blink at regular intervals, whose length is drawn by lot.</summary>
    public void StartBlinking()
    {
        StopBlinking();
        float pause = Chance.Range(BLINK_PAUSE_MIN, BLINK_PAUSE_MAX);
        CallRepeatedly(nameof(Blink), first: pause, interval: pause);
    }

    public void StopBlinking()
    {
        CancelCalls(nameof(OpenEyes));
        CancelCalls(nameof(Blink));
    }

    public void Blink()
    {
        CloseEyes();
        CallLater(nameof(OpenEyes), Chance.Range(BLINK_TIME_MIN, BLINK_TIME_MAX));
        EventPair.Raise(OnBlink, blink);
    }

    public void CloseEyes() => ChangeEyes(EyesType.Closed);

    public void OpenEyes() => ChangeEyes(EyesType.Default);

    /// <summary>Changes the voice until the next call, as helium does.</summary>
    /// <param name="offset">1 makes the voice an octave higher, and 0 makes it as usual.</param>
    public void SetEmotionPitchOffset(float offset) => _emotionSoundPitchOffset = offset;

    private void Speak(CharacterEmotionType type, CharacterController character)
    {
        CharacterData? kind = character.characterData.OrNone();
        if (kind?.emotionsAudio?.ElementAtOrDefault((int)type).OrNone() is not { } voice)
        {
            Debug.LogWarning(
                $"No audio assigned to emotion <b>{type}</b> for <b>{kind?.Name}</b> on <b>{character.Name}</b>",
                character.GameObject);
            return;
        }
        this.PlayHere(voice)?.Pitch = 1 + _emotionSoundPitchOffset;
    }

    private void ReportMissingPicture(string eyes) =>
        Debug.LogError($"Null sprite found for {eyes} on Character <b>{Character?.Name}</b>.", this);
}
