using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A disc jockey's desk: a touch plays the first song, and the floor dances; each of the next ones goes on by a song.</summary>
[Saved]
public class DJStand : Prop
{
    public Clickable? clickable;
    public AudioClip[] audioClips = [];
    public LoudnessAudioControlBase? audioController;
    public CharacterDanceMoves? characterDanceMoves;
    public bool isOn;
    public int currentClipIndex;

    protected override void Start()
    {
        if (audioController == null) return;
        WhenTapped(clickable, StepOn);
        audioController.OnSoundStop += StopDancing;
        audioController.OnLoudnessReachedInterval += Dance;
        WhenGone(() => audioController?.OnSoundStop -= StopDancing);
        WhenGone(() => audioController?.OnLoudnessReachedInterval -= Dance);
        TryStartingDance();
    }

    /// <summary>The next touch begins with the first song again.</summary>
    public void TurnOff()
    {
        if (!isOn) return;
        isOn = false;
        currentClipIndex = 0;
        audioController.OrNone()?.StopSound();
    }

    private void StepOn()
    {
        int next = isOn ? currentClipIndex + 1 : 0;
        TurnOff();
        if (next >= audioClips.Length) return;

        isOn = true;
        currentClipIndex = next;
        audioController.OrNone()?.SetAudioClip(audioClips[next]);
        audioController.OrNone()?.StartSound();
        TryStartingDance(); // the last song's end has stopped it
    }

    private void TryStartingDance()
    {
        if (isOn) characterDanceMoves.OrNone()?.StartDancing();
    }

    private void StopDancing() => characterDanceMoves.OrNone()?.StopDancing();

    private void Dance(int loudness)
    {
        if (isOn) characterDanceMoves.OrNone()?.PlayMoveByIndex(loudness);
    }
}
