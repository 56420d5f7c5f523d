using Framework.Extensions;

namespace Core.Tests;

public class LoudnessTests : FrameworkTest
{
    private const int SAMPLES_PER_SECOND = 10240; // a look at the music takes in a tenth of a second
    private const float SECONDS_PER_PART = 0.3f; // seconds

    private readonly List<string> _heard = [];

    [Fact]
    public void It_tells_silence_and_the_bands_in_time_with_the_music_until_that_ends()
    {
        LoudnessAudioControlBase player = BuildPlayer(CreateSong(0, 0.2f, 0.5f, 0.8f, 0.9f));
        player.StartSound();
        WaitSeconds(5 * SECONDS_PER_PART + 0.5f);

        Assert.Equal(["start", "silence", "0", "1", "2", "stop"], _heard.Where((it, i) => i == 0 || it != _heard[i - 1]));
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
        _heard.Clear();

        WaitSeconds(1);
        Assert.InRange(_heard.Count(it => it == "silence"), 6, 10);
    }

    private static AudioClip CreateSong(params float[] parts) => AudioClip.FromSamples("song",
        [.. parts.SelectMany(loudness => Enumerable.Repeat(loudness, (int)(SECONDS_PER_PART * SAMPLES_PER_SECOND)))], channels: 1, SAMPLES_PER_SECOND);

    private LoudnessAudioControlBase BuildPlayer(AudioClip song)
    {
        LoudnessAudioControlBase player = Build(() =>
        {
            var player = new GameObject("Player").AddComponent<LoudnessAudioControlBase>();
            player.loudnessIntervals = [new(), new(), new()];
            player.SetAudioClip(song);
            return player;
        });
        player.OnSoundStart += () => _heard.Add("start");
        player.OnSilentSound += () => _heard.Add("silence");
        player.OnLoudnessReachedInterval += band => _heard.Add($"{band}");
        player.OnSoundStop += () => _heard.Add("stop");
        return player;
    }
}
