using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Has lamps follow whatever music sounds in the room, whoever plays it: of several players, the latest.</summary>
public class MusicFollower : Behaviour
{
    private const float LOOKS_EVERY = 0.2f; // seconds

    public LoudnessAudioControlBase lamps = null!;
    public HashSet<AudioClip> music = []; // the clips that count as music

    protected override void Start() => lamps.StopSound(); // saved lit, they would wait for music to end that nobody plays

    protected override void WhenEnabled() => StartRoutine(IE_Follow());

    private IEnumerator IE_Follow()
    {
        AudioSource? player = null;
        AudioClip? played = null;
        while (true)
        {
            yield return Wait.Seconds(LOOKS_EVERY);
            AudioSource? latest = Audio.LatestToPlay(music);
            if (latest == player && latest?.Clip == played) continue;
            player = latest;
            played = latest?.Clip;
            lamps.Follow(player);
        }
    }
}
