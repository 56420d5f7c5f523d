using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The desk of a disc jockey. The first tap plays a song, to which the people on the dance floor dance. Each further tap plays the next
/// song, and a tap during the last song ends the music.
/// </summary>
[Saved]
public class DJStand : Prop
{
    public Clickable? clickable;
    public AudioClip[] audioClips = []; // the songs
    public LoudnessAudioControlBase? audioController; // plays the songs; after a load, it goes on with the last one by itself
    public CharacterDanceMoves? characterDanceMoves; // the dance floor
    public bool isOn; // there is music
    public int currentClipIndex; // of the song that is played

    protected override void Start()
    {
        if (audioController == null) return;
        WhenTapped(clickable, PlayNextSong);
        audioController.OnSoundStop += StopDancing;
        audioController.OnLoudnessReachedInterval += MakeMove;
        WhenGone(() => audioController?.OnSoundStop -= StopDancing);
        WhenGone(() => audioController?.OnLoudnessReachedInterval -= MakeMove);
        if (isOn) StartDancing();
    }

    /// <summary>Ends the music. The next tap begins with the first song again.</summary>
    public void TurnOff()
    {
        if (!isOn) return;
        isOn = false;
        currentClipIndex = 0;
        audioController.OrNone()?.StopSound(); // this also ends the dancing
    }

    private void PlayNextSong()
    {
        int next = isOn ? currentClipIndex + 1 : 0;
        TurnOff(); // also between two songs, since each song begins a new dance
        if (next >= audioClips.Length) return;

        isOn = true;
        currentClipIndex = next;
        audioController.OrNone()?.SetAudioClip(audioClips[next]);
        audioController.OrNone()?.StartSound();
        StartDancing();
    }

    private void StartDancing() => characterDanceMoves.OrNone()?.StartDancing();

    private void StopDancing() => characterDanceMoves.OrNone()?.StopDancing();

    /// <param name="loudnessInterval">The number of the interval in which the music is, which is also that of the move.</param>
    private void MakeMove(int loudnessInterval)
    {
        if (isOn) characterDanceMoves.OrNone()?.PlayMoveByIndex(loudnessInterval);
    }
}
