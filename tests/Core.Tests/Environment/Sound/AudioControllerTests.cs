namespace Core.Tests;

/// <summary>
/// An <see cref="AudioController"/> plays one sound, and raises events at its start and its end. The sound here lasts a second.
/// </summary>
public class AudioControllerTests : SoundTest
{
    private readonly AudioController _sound;
    private int _starts;
    private int _ends;

    public AudioControllerTests()
    {
        _sound = Manager.Allocate(BellSound, lockController: true, is3D: false);
        _sound.OnSoundStart += _ => _starts++;
        _sound.OnSoundEnd += _ => _ends++;
    }

    private (bool IsPlaying, int Starts, int Ends) State => (_sound.IsPlaying, _starts, _ends);

    [Fact]
    public void A_delayed_loop_reports_its_start_at_once_and_its_end_after_one_length()
    {
        _sound.Loop = true;
        _sound.Play(delay: 2);
        WaitSeconds(1.9f);
        Assert.Equal((false, 1, 0), State);

        WaitSeconds(1);
        Assert.Equal((true, 1, 0), State);

        WaitSeconds(3);
        Assert.Equal((true, 1, 1), State); // the end was announced, and the loop plays on
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void Stopping_takes_the_end_back_only_if_it_was_playing(float delay, int ends)
    {
        _sound.Play(delay);
        WaitSeconds(0.5f);
        _sound.Stop();
        WaitSeconds(0.8f);
        Assert.False(_sound.IsPlaying);
        WaitSeconds(2);
        Assert.Equal(ends, _ends);
    }

    [Fact]
    public void It_destroys_itself_after_its_last_sound_even_if_stopped()
    {
        _sound.DestroyWhenFinished = true;

        _sound.Play();
        WaitSeconds(1.2f);
        _sound.Play();
        _sound.Stop();
        WaitSeconds(1.4f);
        Assert.True(_sound != null);

        WaitSeconds(0.2f);
        Assert.True(_sound == null);
    }

    [Fact]
    public void A_fade_out_stops_it_and_leaves_its_volume()
    {
        _sound.Volume = 0.6f;

        _sound.FadeOut();
        WaitSeconds(0.3f);
        Assert.Equal(0.3f, _sound.Source!.Volume, 0.05f);
        WaitSeconds(0.4f);
        Assert.Equal((false, 0.6f), (_sound.IsPlaying, _sound.Volume));
    }

    [Fact]
    public void A_fade_in_ends_a_fade_out()
    {
        _sound.Loop = true;

        _sound.FadeOut();
        WaitSeconds(0.5f);
        _sound.FadeIn();
        WaitSeconds(2);
        Assert.Equal((true, 1, 2), (_sound.IsPlaying, _sound.Volume, _starts));
    }

    [Fact]
    public void Played_again_it_ends_a_fade_out_and_is_as_loud_as_before()
    {
        _sound.Loop = true;
        _sound.Volume = 0.6f;

        _sound.FadeOut();
        WaitSeconds(0.3f);
        _sound.Play();
        WaitSeconds(1);
        Assert.Equal((true, 0.6f), (_sound.IsPlaying, _sound.Volume));
    }

    [Fact]
    public void Under_a_hidden_thing_it_is_announced_but_not_heard()
    {
        _sound.Parent = new GameObject("Cupboard") { IsActiveSelf = false }.Transform;
        _sound.Play();
        Assert.Equal((false, 1, 0), State);
    }

    [Theory]
    [InlineData(false, 0.5f, 0.75f)]
    [InlineData(false, 2, 0)]
    [InlineData(true, 2, 0.25f)]
    public void Shown_again_it_is_as_far_as_if_it_had_been_heard(bool loops, float hiddenFor, float position)
    {
        var radio = new GameObject("Radio");
        _sound.Parent = radio.Transform;
        _sound.Loop = loops;

        _sound.Play();
        WaitSeconds(0.25f);
        radio.IsActiveSelf = false;
        WaitSeconds(hiddenFor);
        Assert.False(_sound.IsPlaying);
        radio.IsActiveSelf = true;
        float seconds = (float)_sound.Source!.SamplePosition / BellSound.Frequency;
        Assert.Equal(position, seconds, 0.04f);

        radio.IsActiveSelf = false;
        _sound.Stop();
        radio.IsActiveSelf = true;
        Assert.False(_sound.IsPlaying);
    }

    [Fact]
    public void Settings_out_of_range_are_replaced()
    {
        _sound.Volume = 1.7f;
        _sound.MinDistance = 500;
        _sound.MaxDistance = 600;
        _sound.Spread = 1.5f;
        _sound.Rolloff = 7;
        Assert.Equal((1, 1, 500, 0, 0), (_sound.Volume, _sound.MinDistance, _sound.MaxDistance, _sound.Spread, _sound.Rolloff));

        _sound.Volume = -0.2f;
        _sound.Spread = 0.5f;
        _sound.Rolloff = 1;
        Assert.Equal((0, 180, AudioRolloff.Logarithmic), (_sound.Volume, _sound.Spread, _sound.Source!.Rolloff));
    }
}
