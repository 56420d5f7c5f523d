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
    private const float FASTEST_PACE = 1.5f; // how many times faster than recorded the drums may be played

    public float beat; // seconds from one beat to the next in the recorded drums
    public Dictionary<AudioClip, float> songs = []; // the songs that the drummer knows, with the seconds from one beat to the next in each

    protected override void WhenEnabled() => StartRoutine(IE_KeepTime());

    private IEnumerator IE_KeepTime()
    {
        while (true)
        {
            yield return Wait.Seconds(SECONDS_BETWEEN_CHECKS);
            AudioSource? drums = GetComponent<ActionAudioControl>()?.control.AudioController?.Source;
            if (drums is not { IsPlaying: true }) continue;
            AudioSource? player = Audio.LatestToPlay(songs.Keys);
            if (player is { Clip: { IsReady: true } song }) Follow(drums, SecondsPlayed(player, song), songs[song]);
            else drums.Pitch = 1; // as they were recorded
        }
    }

    /// <summary>Plays the drums at the pace of a song, and puts them on its beat. Both recordings have to begin with a beat.</summary>
    /// <param name="secondsPlayed">How much of the song has been played.</param>
    /// <param name="beatOfSong">Seconds from one beat of the song to the next.</param>
    private void Follow(AudioSource drums, float secondsPlayed, float beatOfSong)
    {
        float pace = beat / beatOfSong;
        while (pace > FASTEST_PACE) pace /= 2; // then the drums play only every other beat of the song
        drums.Pitch = pace;

        AudioClip loop = drums.Clip!;
        float position = secondsPlayed * pace % loop.Length; // where the drums should be in their loop, in seconds
        float distance = MathF.Abs(position - SecondsPlayed(drums, loop));
        float distanceAroundLoop = MathF.Min(distance, loop.Length - distance);
        if (distanceAroundLoop < TOLERANCE) return;
        drums.Play(); // begins anew, since the speakers notice a new position only at the beginning of a sound
        drums.SamplePosition = (int)(position * loop.Frequency);
    }

    private static float SecondsPlayed(AudioSource source, AudioClip clip) => source.SamplePosition / (float)clip.Frequency;
}
