using Framework.Actions;

namespace Framework.Custom;

/// <summary>Has a loop of drums keep time with the song that sounds in the room, whoever plays it.</summary>
public class TimeKeeper : Behaviour
{
    private const float LISTENS_EVERY = 0.2f; // seconds
    private const float OFF_THE_BEAT = 0.04f; // seconds
    private const float FASTEST = 1.5f; // times their own pace; a quicker song gets every other beat

    public float beat; // seconds, of the drums
    public Dictionary<AudioClip, float> songs = []; // the beat of each song that the drummer knows

    protected override void WhenEnabled() => StartRoutine(IE_KeepTime());

    private IEnumerator IE_KeepTime()
    {
        while (true)
        {
            yield return Wait.Seconds(LISTENS_EVERY);
            if (GetComponent<ActionAudioControl>()?.control.AudioController?.Source is not { IsPlaying: true } drums) continue;
            if (Audio.LatestToPlay(songs.Keys) is { Clip: { IsReady: true } song } player)
                Follow(drums, player.SamplePosition / (float)song.Frequency, songs[song]);
            else drums.Pitch = 1;
        }
    }

    private void Follow(AudioSource drums, float played, float beatOfSong)
    {
        float pace = beat / beatOfSong;
        while (pace > FASTEST) pace /= 2;
        drums.Pitch = pace;

        AudioClip loop = drums.Clip!;
        float there = played * pace % loop.Length;
        float away = MathF.Abs(there - drums.SamplePosition / (float)loop.Frequency);
        if (MathF.Min(away, loop.Length - away) < OFF_THE_BEAT) return;
        drums.Play(); // in mid-sound, the speakers keep their place
        drums.SamplePosition = (int)(there * loop.Frequency);
    }
}
