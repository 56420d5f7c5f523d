using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Makes lamps follow whatever music is heard in the room, from a radio, a piano or anything else. If several play, the lamps follow the
/// one that began last.
/// </summary>
public class MusicFollower : Behaviour
{
    private const float SECONDS_BETWEEN_CHECKS = 0.2f;

    public LoudnessAudioControlBase lamps = null!;
    public HashSet<AudioClip> music = []; // the clips that count as music

    protected override void Start() => lamps.StopSound(); // if they were saved while lit, no end of any music would turn them off

    protected override void WhenEnabled() => StartRoutine(IE_Follow());

    private IEnumerator IE_Follow()
    {
        AudioSource? player = null;
        AudioClip? played = null;
        while (true)
        {
            yield return Wait.Seconds(SECONDS_BETWEEN_CHECKS);
            AudioSource? latest = Audio.LatestToPlay(music);
            if (latest == player && latest?.Clip == played) continue;
            player = latest;
            played = latest?.Clip;
            lamps.Follow(player);
        }
    }
}
