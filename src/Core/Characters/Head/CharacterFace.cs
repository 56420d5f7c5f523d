namespace Framework.Extensions;

/// <summary>The moods, in the order of the buttons round a person.</summary>
public enum CharacterEmotionType { Laugh, Smile, Normal, Wonder, Angry, Cry }

/// <summary>A face that shows a mood and gives it a voice, blinks now and then, and keeps its eyes shut in bed.</summary>
[Saved]
public sealed partial class CharacterFace : Behaviour
{
    public const float BLINK_TIME_MIN = 0.1f; // seconds
    public const float BLINK_TIME_MAX = 0.3f; // seconds
    public const float BLINK_PAUSE_MIN = 2; // seconds
    public const float BLINK_PAUSE_MAX = 6; // seconds
    private const float WONDERING_BROWS_RISE = 0.01f; // units

    public FrameworkEvent blink = new();
    public VisualData visualData = new();
    public SpriteRenderer? tears;
    public int currentEmotion = -1;
    public Emotion?[] emotions = []; // in the order of their types: eyes and tears go by the index

    private CharacterController? _characterController;
    private float _emotionSoundPitchOffset;

    public enum EyesType { Default, Closed, Laughing }

    public event Action? OnBlink;

    public bool isSleeping => Character?.isSleeping ?? false;

    public bool isCrying => currentEmotion == (int)CharacterEmotionType.Cry;

    private CharacterController? Character =>
        _characterController = _characterController.OrNone() ?? GetComponentAbove<CharacterController>(includeInactive: true);

    protected override void WhenCreated()
    {
        // A file may hold neither.
        visualData = visualData ?? new();
        emotions = emotions ?? [];
        if (currentEmotion < 0) currentEmotion = (int)CharacterEmotionType.Normal;
        ChangeEmotion(currentEmotion, silent: true);
        if (visualData.eyesClose == null) ReportMissing("ClosedEyes");
        if (visualData.eyesLaugh == null) ReportMissing("LaughingEyes");
    }

    public void ChangeEmotion(int emotionIndex, bool silent)
    {
        if (emotions.ElementAtOrDefault(emotionIndex) is { } emotion) ChangeEmotion(emotion, silent);
    }

    public void ChangeEmotion(CharacterEmotionType emotionType, bool silent)
    {
        foreach (Emotion? emotion in emotions)
        {
            if (emotion?.type == emotionType) ChangeEmotion(emotion, silent);
        }
    }

    public void ChangeEmotion(Emotion emotion, bool silent)
    {
        if (Array.IndexOf(emotions, emotion) is >= 0 and var index) currentEmotion = index;
        float brows = visualData.eyebrowsPosition + (emotion.type == CharacterEmotionType.Wonder ? WONDERING_BROWS_RISE : 0);
        visualData.eyebrows.OrNone()?.Transform.LocalPosition = new Vector3(0, brows, 0);
        VisualData.ChangeSprite(visualData.eyebrows, emotion.eyebrows);
        VisualData.ChangeSprite(visualData.mouthInner, emotion.mouthInner);
        VisualData.ChangeSprite(visualData.mouthOuter, emotion.mouthOuter);
        ChangeEyes();
        if (!silent && Character is { } character) Speak(emotion.type, character);
    }

    /// <summary>Eyes and tears for the present mood.</summary>
    public void ChangeEyes()
    {
        tears.OrNone()?.IsEnabled = isCrying;
        StopBlinking();
        if (isSleeping) CloseEyes();
        else if (currentEmotion == (int)CharacterEmotionType.Laugh) ChangeEyes(EyesType.Laughing);
        else
        {
            OpenEyes();
            StartBlinking();
        }
    }

    public void ChangeEyes(EyesType type)
    {
        switch (type)
        {
            case EyesType.Default: VisualData.ChangeSprite(visualData.eyes, visualData.eyesOpen); break;
            case EyesType.Closed: VisualData.ChangeSprite(visualData.eyes, visualData.eyesClose); break;
            case EyesType.Laughing: VisualData.ChangeSprite(visualData.eyes, visualData.eyesLaugh); break;
        }
    }

    public void StartBlinking()
    {
        StopBlinking();
        float pause = Chance.Range(BLINK_PAUSE_MIN, BLINK_PAUSE_MAX);
        CallRepeatedly(nameof(Blink), pause, pause);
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

    public void SetEmotionPitchOffset(float offset) => _emotionSoundPitchOffset = offset;

    private void Speak(CharacterEmotionType type, CharacterController character)
    {
        CharacterData? kind = character.characterData.OrNone();
        if (kind?.emotionsAudio?.ElementAtOrDefault((int)type).OrNone() is { } voice)
        {
            this.PlayHere(voice)?.Pitch = 1 + _emotionSoundPitchOffset;
            return;
        }
        Debug.LogWarning(
            $"No audio assigned to emotion <b>{type}</b> for <b>{kind?.Name}</b> on <b>{character.Name}</b>",
            character.GameObject);
    }

    private void ReportMissing(string eyes) =>
        Debug.LogError($"Null sprite found for {eyes} on Character <b>{Character?.Name}</b>.", this);
}
