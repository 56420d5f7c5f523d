using System.Runtime.InteropServices;

namespace Engine.Tests;

/// <summary>Tests what the speakers get. The test takes the place of the sound card, which asks the mixer for samples.</summary>
public class MixerTests() : GameTest(new GameSetup { Mixer = new Mixer() })
{
    private const int SAMPLES_PER_TICK = Mixer.FREQUENCY / 30;

    private Mixer Mixer => Game.Setup.Mixer!;

    [Theory]
    [InlineData(AudioRolloff.Linear, 360, 0.5f, 0.5f, 0.5f)]
    [InlineData(AudioRolloff.Linear, 360, 8, 0.25f, 0.25f)]
    [InlineData(AudioRolloff.Linear, 360, 20, 0, 0)]
    [InlineData(AudioRolloff.Linear, 0, 8, 0.05f, 0.25f)]
    [InlineData(AudioRolloff.Logarithmic, 360, -4, 0.125f, 0.125f)]
    [InlineData(AudioRolloff.Custom, 360, 8, 0.125f, 0.125f)]
    public void A_sound_fades_with_its_distance_in_the_plane(AudioRolloff rolloff, float spread, float x, float left, float right)
    {
        new GameObject("Camera").AddComponent<AudioListener>().Transform.Position = new Vector3(0, 0, -10); // z doesn't count
        AudioSource source = Play(Level(0.5f));
        source.SpatialBlend = 1;
        source.Rolloff = rolloff;
        source.Spread = spread;
        source.Transform.Position = new Vector3(x, 0, 0);

        AssertNear(new Vector2(left, right), Listen(2)[^1], 0.001f);
    }

    [Fact]
    public void Volumes_multiply_and_no_change_of_them_clicks()
    {
        AudioSource source = Play(Level(0.8f));
        List<Vector2> heard = [Listen(1)[^1]];

        // Changes, each with the level that is heard after it.
        (Action Change, float Level)[] steps =
        [
            (() => source.Volume = 0.5f, 0.4f),
            (() => source.MixerGroup = new AudioMixerGroup { Volume = 0.5f }, 0.2f),
            (() => Audio.MasterVolume = 0, 0),
            (() => Audio.MasterVolume = 0.5f, 0.1f),
            (() => source.IsMuted = true, 0),
            (() => source.IsMuted = false, 0.1f),
            (Game.Pause, 0),
            (Game.Resume, 0.1f),
            (source.Stop, 0),
        ];
        foreach ((Action change, float level) in steps)
        {
            change();
            heard.AddRange(Listen(2));
            Assert.Equal(level, heard[^1].X, 0.001f);
        }

        // A click would be a leap from one sample to the next.
        Assert.InRange(heard.Zip(heard.Skip(1), Vector2.Distance).Max(), 0, 0.005f);
    }

    [Fact]
    public void A_paused_sound_goes_on_where_it_was()
    {
        // The level rises from 0 to 1 within a second.
        Play(AudioClip.FromSamples("ramp", [.. Enumerable.Range(0, 8000).Select(i => i / 8000f)], channels: 1, 8000));
        Listen(9);
        Game.Pause();
        Listen(12);
        Game.Resume();
        Assert.InRange(Listen(3)[^1].X, 0.39f, 0.44f); // heard for 12 ticks in all, of 30
    }

    [Fact]
    public void Music_that_is_still_to_be_made_begins_once_it_is_heard()
    {
        using var recorded = new ManualResetEventSlim();
        AudioSource source = Play(AudioClip.FromRecipe("late", SoundRecipe.Loop(1, _ => recorded.Wait())));
        source.Loop = true;
        Listen(9);
        Assert.Equal(0, source.SamplePosition);

        recorded.Set();
        AwaitThreads(() => source.SamplePosition > 0);
    }

    [Fact]
    public void Pitch_changes_the_tone()
    {
        Play(Sine(400)).Pitch = 1.5f;
        Vector2[] heard = Listen(30);

        // A tone of 400 waves a second that is played 1.5 times as fast has 600.
        int waves = heard.Zip(heard.Skip(1)).Count(pair => pair.First.X < 0 && pair.Second.X >= 0);
        Assert.InRange(waves, 597, 601);
    }

    [Fact]
    public void Thirty_at_once_do_not_clip_and_the_level_comes_back_afterwards()
    {
        Play(Level(0.1f));
        AudioSource[] crowd = [.. Enumerable.Range(0, 30).Select(i => Play(Sine(200 + 37 * i)))];
        Assert.InRange(Listen(30).Max(frame => MathF.Abs(frame.X)), 0.8f, 1);

        foreach (AudioSource source in crowd) source.Stop();
        Assert.Equal(0.1f, Listen(40)[^1].X, 0.001f);
    }

    [Fact]
    public void Copies_that_begin_together_are_as_loud_as_the_loudest_until_the_last_one_ends()
    {
        AudioClip clip = Level(0.1f);
        AudioSource[] copies = [.. Enumerable.Range(0, 40).Select(_ => Play(clip))];
        copies[^1].Volume = 0.5f;
        Assert.Equal(0.1f, Listen(2)[^1].X, 0.001f);

        foreach (AudioSource copy in copies[1..]) copy.Stop();
        Assert.Equal(0.1f, Listen(2)[^1].X, 0.001f);

        Play(clip); // begins later, and so counts by itself
        Assert.Equal(0.2f, Listen(2)[^1].X, 0.001f);
    }

    [Fact]
    public void When_there_are_too_many_the_important_one_is_heard()
    {
        Play(Level(0.5f)).Priority = 0; // the most important
        for (int i = 0; i < 200; i++) Play(Level(0));
        Assert.Equal(0.5f, Listen(1)[^1].X, 0.001f);
    }

    [Fact]
    public void A_sound_that_is_not_rendered_yet_holds_up_neither_tick_nor_device()
    {
        using var mayRender = new ManualResetEventSlim();
        SoundRecipe slow = SoundRecipe.Loop(1, t =>
        {
            mayRender.Wait(TimeSpan.FromSeconds(20));
            t.Drone(200, 1, Timbre.Pure);
        });
        Play(AudioClip.FromRecipe("slow", slow));
        Assert.All(Listen(2), frame => Assert.Equal(Vector2.Zero, frame));

        mayRender.Set();
        Assert.True(SpinWait.SpinUntil(() => Listen(1).Any(frame => frame.X > 0.01f), TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void Starting_and_mixing_allocate_nothing()
    {
        AudioSource[] sources = [.. Enumerable.Range(0, 30).Select(_ => Play(Sine(300)))];
        float[] block = new float[960];

        void Round()
        {
            foreach (AudioSource source in sources) source.Play();
            Tick();
            Mixer.Fill(block);
        }

        Round(); // the first rounds may still allocate
        Round();
        AssertAllocatesNothing(Round);
    }

    /// <summary>Makes a sound that always has the same level.</summary>
    private static AudioClip Level(float level) => AudioClip.FromSamples("level", [level, level, level, level], channels: 1, 8000);

    /// <param name="pitch">Waves a second.</param>
    private static AudioClip Sine(int pitch) => AudioClip.FromSamples(
        "sine", [.. Enumerable.Range(0, 8000).Select(i => (float)(0.8 * Math.Sin(Math.Tau * pitch * i / 8000)))], 1, 8000);

    /// <summary>Plays a sound again and again.</summary>
    private static AudioSource Play(AudioClip clip)
    {
        AudioSource source = new GameObject(clip.Name).AddComponent<AudioSource>();
        source.Clip = clip;
        source.Loop = true;
        source.Play();
        return source;
    }

    /// <summary>Plays on, and returns what is heard meanwhile: x on the left, and y on the right.</summary>
    private Vector2[] Listen(int ticks)
    {
        var heard = new Vector2[ticks * SAMPLES_PER_TICK];
        for (int tick = 0; tick < ticks; tick++)
        {
            Tick();
            Span<Vector2> inTick = heard.AsSpan(tick * SAMPLES_PER_TICK, SAMPLES_PER_TICK);
            Mixer.Fill(MemoryMarshal.Cast<Vector2, float>(inTick));
        }
        return heard;
    }
}
