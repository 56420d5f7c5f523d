/*
 * Renders the sounds of the library and lists each fault that SoundFaults.In finds in them. A
 * second test tries that judge itself on cosine tones, which have one fault at most. The others
 * check that resource paths lead to the very clips of the library, and that the sound tables leave
 * none of the checked types empty.
 */
using static Framework.Core.SoundManager;

namespace Content.Tests;

public class SoundLibraryTests : GameTest
{
    /// <summary>
    /// The sounds are read in parallel, so the faults come in no fixed order.
    /// </summary>
    [Fact]
    public void No_sound_is_silent_clips_or_clicks() =>
        FaultList.AssertNone(Sounds.All.AsParallel().SelectMany(sound =>
            SoundFaults.In(sound.Recipe.ReadSamples(), sound.Recipe.Loops).Select(fault => $"{sound} {fault}")));

    [Fact]
    public void The_ear_finds_each_fault()
    {
        const int LENGTH = 3200; // samples: a tenth of a second
        const int CYCLES = 40; // whole ones, so that a loop has no seam

        Assert.Empty(SoundFaults.In(Tone(0.3f, CYCLES), loops: true));
        Assert.Equal(["is silent"], SoundFaults.In(Tone(0.001f, CYCLES), loops: true));
        Assert.Equal(["clips"], SoundFaults.In(Tone(1, CYCLES), loops: true));
        Assert.Equal(["clicks at 0.000 s"], SoundFaults.In(Tone(0.3f, CYCLES), loops: false)); // it starts at full height
        Assert.Equal(["clicks at 0.000 s"], SoundFaults.In(Tone(0.3f, CYCLES + 0.25f), loops: true)); // the seam doesn't fit
        // Sample 800 is a crest, after ten cycles of 80 samples. The next one falls from 0.3 to
        // about 0.27, so the wave bends sharply at 800, and 800 / 32000 is 0.025. The jump back
        // near 1600 isn't reported, because the search stops at the first click.
        Assert.Equal(["clicks at 0.025 s"], SoundFaults.In(Tone(0.3f, CYCLES, gainAt: DropInTheMiddle), loops: true));

        static float[] Tone(float level, float cycles, Func<int, float>? gainAt = null) =>
            [.. Enumerable.Range(0, LENGTH).Select(i => level * (gainAt?.Invoke(i) ?? 1) * MathF.Cos(MathF.Tau * cycles * i / LENGTH))];

        static float DropInTheMiddle(int i) => i is > LENGTH / 4 and < LENGTH / 2 ? 0.9f : 1;
    }

    [Fact]
    public void Every_sound_is_found_under_a_path_of_its_own()
    {
        Resources.Add(Sounds.All); // refuses a path that is taken
        Assert.Same(Sounds.Voice.Baby.Cry.Value, Resources.Load<AudioClip>("Sounds/voice/baby/cry"));
        Assert.Same(Sounds.Ground.Wood[1].Value, Resources.Load<AudioClip>("Sounds/ground/wood-2")); // paths count from 1
    }

    [Fact]
    public void The_tables_have_a_sound_for_every_material_mouthful_and_sleeper()
    {
        SoundManager manager = SoundTables.Manager;
        // Types are compared by number: those from Custom on need no clip here.
        Assert.All(Enum.GetValues<DefaultDropSounds>().Where(type => type < DefaultDropSounds.Custom),
            type => Assert.NotNull(manager.GetDropData(type)?.clip));
        Assert.All(Enum.GetValues<DefaultConsumeSounds>().Where(type => type < DefaultConsumeSounds.Custom),
            type => Assert.NotNull(manager.GetFoodSoundData(type)?.GetClip()));
        Assert.All(Enum.GetValues<SnoringSoundType>(), type => Assert.Single(manager.GetSnoreSoundData(type)));
    }
}
