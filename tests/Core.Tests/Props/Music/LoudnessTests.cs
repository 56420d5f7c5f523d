using Framework.Extensions;

namespace Core.Tests;

/// <summary>Tests the player that tells others how loud its music is. Three bands of loudness have the numbers 0 to 2.</summary>
public class LoudnessTests : FrameworkTest
{
    private const int SAMPLES_PER_SECOND = 10240; // so each measurement of the music spans a tenth of a second
    private const float SECONDS_PER_PART = 0.3f; // of the song, each with a loudness of its own

    private readonly List<string> _events = [];

    [Fact]
    public void It_tells_silence_and_the_bands_in_time_with_the_music_until_that_ends()
    {
        LoudnessAudioControlBase player = BuildPlayer(CreateSong(0, 0.2f, 0.5f, 0.8f, 0.9f));
        player.StartSound();
        WaitSeconds(5 * SECONDS_PER_PART + 0.5f);

        IEnumerable<string> changes = _events.Where((raised, i) => i == 0 || raised != _events[i - 1]);
        Assert.Equal(["start", "silence", "0", "1", "2", "stop"], changes);
    }

    [Fact]
    public void Started_twice_hidden_and_shown_it_still_listens_once()
    {
        LoudnessAudioControlBase player = BuildPlayer(CreateSong(0.9f, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        player.StartSound();
        WaitSeconds(0.5f);
        player.StartSound();
        player.GameObject.IsActiveSelf = false;
        WaitSeconds(0.5f);
        player.GameObject.IsActiveSelf = true;
        _events.Clear();

        WaitSeconds(1);
        Assert.InRange(_events.Count(raised => raised == "silence"), 6, 10); // one for each measurement, and not two
    }

    private static AudioClip CreateSong(params float[] loudnessOfParts)
    {
        const int SAMPLES_PER_PART = (int)(SECONDS_PER_PART * SAMPLES_PER_SECOND);
        float[] samples = [.. loudnessOfParts.SelectMany(loudness => Enumerable.Repeat(loudness, SAMPLES_PER_PART))];
        return AudioClip.FromSamples("song", samples, channels: 1, SAMPLES_PER_SECOND);
    }

    private LoudnessAudioControlBase BuildPlayer(AudioClip song)
    {
        LoudnessAudioControlBase player = Build(() =>
        {
            var player = new GameObject("Player").AddComponent<LoudnessAudioControlBase>();
            player.loudnessIntervals = [new(), new(), new()];
            player.SetAudioClip(song);
            return player;
        });
        player.OnSoundStart += () => _events.Add("start");
        player.OnSilentSound += () => _events.Add("silence");
        player.OnLoudnessReachedInterval += band => _events.Add($"{band}");
        player.OnSoundStop += () => _events.Add("stop");
        return player;
    }
}
