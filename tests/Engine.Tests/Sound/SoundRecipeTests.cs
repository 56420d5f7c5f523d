namespace Engine.Tests;

/// <summary>Tests sounds and music that code makes.</summary>
public class SoundRecipeTests
{
    [Fact]
    public void Written_music_is_played_at_its_pitches_and_lengths()
    {
        List<(double Pitch, double Seconds)> played = [];
        Instrument listener = (_, hertz, seconds, _) => played.Add((Math.Round(hertz), seconds));

        // A beat is half a second. The number after a colon is the length in beats, and "-" is a rest.
        _ = SoundRecipe.Once(1, t => t.Notes(listener, 0.5, "A4 -:2 | C4+F#4:.5 Bb2:3")).ReadSamples();

        Assert.Equal([(440, 0.5), (262, 0.25), (370, 0.25), (117, 1.5)], played);
        Assert.Throws<FormatException>(() => Tape.PitchOf("H4"));
    }

    [Theory]
    [InlineData(0.01)]
    [InlineData(50)]
    public void The_loudness_is_the_one_asked_for_whatever_the_layers_levels(double level)
    {
        SoundRecipe recipe = SoundRecipe.Loop(1, t => t.Drone(1000, level, Timbre.Pure), Loudness.Soft);
        double decibels = 10 * Math.Log10(recipe.ReadSamples().Average(sample => sample * sample));
        Assert.Equal(-23, decibels, tolerance: 0.5);
    }

    [Fact]
    public void What_rings_past_a_loops_end_is_heard_at_its_start()
    {
        // The tone begins at 0.9 seconds of a loop of 1 second, and lasts for 0.3 seconds.
        float[] samples = SoundRecipe.Loop(1, t => t.AtSecond(0.9).Tone(0.3, 440, 1, Envelope.Held)).ReadSamples();
        Assert.True(samples[..1000].Max() > 0.05f);
        Assert.True(samples[10000..20000].Max() < 0.001f);
    }
}
