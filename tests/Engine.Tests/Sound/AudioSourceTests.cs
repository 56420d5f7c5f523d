/*
 * Plays clips on an AudioSource and reads IsPlaying and SamplePosition after a known number of
 * ticks. As a tick is a thirtieth of a second, a position can be worked out from the ticks and the
 * pitch. The last tests read samples from clips directly, to see when a recipe is rendered and
 * what lies beyond a clip's ends.
 */
namespace Engine.Tests;

/// <summary>Tests when sounds play, in a game without speakers. By default, the sound is a second long, which is 30 ticks.</summary>
public class AudioSourceTests : GameTest
{
    private readonly AudioSource _source = new GameObject("Radio").AddComponent<AudioSource>();

    public AudioSourceTests() => _source.Clip = Silence.Clip("second");

    [Theory]
    [InlineData(1, 30)]
    [InlineData(2, 15)]
    [InlineData(0.5f, 60)]
    public void Plays_for_its_length_over_its_pitch(float pitch, int ticks)
    {
        _source.Pitch = pitch;
        _source.Play();

        Tick(ticks - 1);
        Assert.True(_source.IsPlaying);
        // Each tick moves on by pitch / 30 of the clip, and one tick is still missing. At pitch 2,
        // 14 ticks have passed, which makes 28/30 of the samples.
        Assert.Equal(Silence.FREQUENCY * (1 - pitch / 30), _source.SamplePosition, tolerance: 1.01f);

        Tick(2);
        Assert.Equal((false, 0), (_source.IsPlaying, _source.SamplePosition));
    }

    [Fact]
    public void What_varies_is_a_little_higher_or_lower_each_time_but_alike_within_one_tick()
    {
        AudioClip touch = AudioClip.FromRecipe("touch", SoundRecipe.Once(1, _ => { }, varies: true));
        AudioSource[] copies = [_source, new GameObject("Copy").AddComponent<AudioSource>()];
        List<float> pitches = [];
        for (int round = 0; round < 8; round++)
        {
            foreach (AudioSource copy in copies)
            {
                copy.Clip = touch;
                copy.Pitch = 1;
            }
            // Both copies start within the same tick, so they must get the same variation.
            foreach (AudioSource copy in copies) copy.Play();

            Tick();
            Assert.Equal(copies[0].SamplePosition, copies[1].SamplePosition);
            // At pitch 1, a tick covers Frequency / 30 samples, so this turns the distance of one
            // tick back into a pitch.
            pitches.Add(copies[0].SamplePosition * 30f / touch.Frequency); // the usual pitch is 1
        }

        Assert.Equal(8, pitches.Distinct().Count());
        Assert.All(pitches, pitch => Assert.InRange(pitch, 0.94f, 1.06f));
    }

    [Fact]
    public void A_loop_goes_round_stands_still_in_a_pause_and_restarts_when_played()
    {
        _source.Loop = true;
        _source.Play();
        WaitSeconds(2.5f);

        Game.Pause();
        // If the sound ran on in the pause, it would stand at 0.8 of the clip instead of 0.5.
        WaitSeconds(0.3f);
        Game.Resume();
        Assert.Equal(Silence.FREQUENCY / 2f, _source.SamplePosition, tolerance: 1.01f); // in the middle of the third round

        _source.Play();
        Assert.Equal((true, 0), (_source.IsPlaying, _source.SamplePosition));
    }

    [Fact]
    public void Sounds_only_while_switched_on_and_while_its_clip_exists()
    {
        _source.GameObject.IsActiveSelf = false;
        _source.Play();
        Assert.False(_source.IsPlaying);

        _source.GameObject.IsActiveSelf = true;
        // No second call of Play was needed after the object was switched on.
        Assert.True(_source.IsPlaying);

        _source.IsEnabled = false;
        Assert.False(_source.IsPlaying);

        _source.IsEnabled = true;
        // The source is enabled again, so only the missing clip can keep it silent.
        Object.DestroyNow(_source.Clip);
        Tick();
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void A_recipe_is_rendered_only_when_read_and_then_once()
    {
        int renderings = 0;
        // Counts its own renderings. The clip's length is known without one, and playing without
        // speakers doesn't cause one either.
        SoundRecipe recipe = SoundRecipe.Once(0.5, t => t.Tone(0.5, 440 * ++renderings));
        _source.Clip = AudioClip.FromRecipe("ping", recipe);
        _source.Play();
        Tick(3);
        Assert.Equal((0.5f, 0), (_source.Clip.Length, renderings));

        _source.Clip.ReadSamples(new float[8]);
        // A second clip of the same recipe uses the samples that are already there, so the count
        // stays at 1.
        AudioClip.FromRecipe("again", recipe).ReadSamples(new float[8]);
        Assert.Equal(1, renderings);

        // If nobody has heard the sound for long, its samples are freed. They are rendered again when they are needed.
        for (int i = 0; i < 10; i++)
        {
            Operation release = Resources.ReleaseUnused();
            WaitUntil(() => release.IsDone);
        }
        _source.Clip.ReadSamples(new float[8]);
        Assert.Equal(2, renderings);
    }

    /// <summary>
    /// The offset counts pairs of samples, one for each channel. 1 skips the pair (7, NaN). -1
    /// gives a silent pair first, then 7 cut to 1 and NaN turned into 0. The largest int mustn't
    /// overflow into a valid position.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 0.3f, 0.4f, 0, 0 })]
    [InlineData(-1, new[] { 0, 0, 1, 0f })]
    [InlineData(int.MaxValue, new[] { 0, 0, 0, 0f })]
    public void Reading_past_the_ends_gives_silence(int offset, float[] expected)
    {
        float[] buffer = [9, 9, 9, 9]; // all of these are overwritten

        // Samples lie between -1 and 1. One that is no number becomes silence.
        AudioClip.FromSamples("stereo", [7, float.NaN, 0.3f, 0.4f], channels: 2, 8000).ReadSamples(buffer, offset);
        Assert.Equal(expected, buffer.Select(sample => MathF.Round(sample, 4)));
    }
}
