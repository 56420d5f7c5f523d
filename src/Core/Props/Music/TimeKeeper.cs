using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Keeps a drummer in time with the music in the room, whoever plays it. The drums are a recorded loop, which is played faster or slower
/// until its beat is that of the song.
/// </summary>
public class TimeKeeper : Behaviour
{
    private const float SECONDS_BETWEEN_CHECKS = 0.2f;
    private const float TOLERANCE = 0.04f; // seconds by which the drums may be off the beat
    private const float FASTEST_PACE = 1.5f; // times the recorded pace; to a faster song, the drums play only every other beat

    public float beat; // the recorded drums have a beat after each so many seconds
    public Dictionary<AudioClip, float> songs = []; // the songs that the drummer knows, and the seconds from beat to beat in each

    protected override void WhenEnabled() => StartRoutine(IE_KeepTime());

    private IEnumerator IE_KeepTime()
    {
        while (true)
        {
            yield return Wait.Seconds(SECONDS_BETWEEN_CHECKS);
            if (GetComponent<ActionAudioControl>()?.control.AudioController?.Source is not { IsPlaying: true } drums) continue;
            if (Audio.LatestToPlay(songs.Keys) is { Clip: { IsReady: true } song } player)
                Follow(drums, SecondsPlayed(player, song), songs[song]);
            else
                drums.Pitch = 1;
        }
    }

    private void Follow(AudioSource drums, float secondsOfSong, float beatOfSong)
    {
        float pace = beat / beatOfSong;
        while (pace > FASTEST_PACE) pace /= 2;
        drums.Pitch = pace;

        AudioClip loop = drums.Clip!;
        float position = secondsOfSong * pace % loop.Length; // where the drums should be in their loop
        float distance = MathF.Abs(position - SecondsPlayed(drums, loop));
        float distanceAroundLoop = MathF.Min(distance, loop.Length - distance);
        if (distanceAroundLoop < TOLERANCE) return;
        drums.Play(); // while a sound is playing, the speakers don't notice that its position was changed
        drums.SamplePosition = (int)(position * loop.Frequency);
    }

    private static float SecondsPlayed(AudioSource source, AudioClip clip) => source.SamplePosition / (float)clip.Frequency;
}
