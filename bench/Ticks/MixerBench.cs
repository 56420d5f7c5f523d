namespace Bench;

/// <summary>Measures thirty sounds at once, each at its own pitch and at its own point of a room.</summary>
public class MixerBench : GameBench
{
    private const int SOUNDS = 30;
    private const float SPACING = 0.4f; // units between the sounds

    private readonly Mixer _mixer = new();
    private readonly float[] _tenMilliseconds = new float[Mixer.FREQUENCY / 100 * Mixer.CHANNELS];

    [GlobalSetup]
    public void StartSounds()
    {
        StartGame(new GameSetup { Mixer = _mixer });
        new GameObject("Camera").AddComponent<AudioListener>();
        AudioClip clip = NewHum();
        for (int i = 0; i < SOUNDS; i++)
        {
            AudioSource source = new GameObject("Sound").AddComponent<AudioSource>();
            source.Clip = clip;
            source.Loop = true;
            source.SpatialBlend = 1; // the sound comes from its position
            source.Pitch = 0.7f + 0.02f * i;
            source.Transform.Position = new Vector3(SPACING * i, 0, 0);
            source.Play();
        }
        Game.Tick();
    }

    [Benchmark]
    public void Tick() => Game.Tick();

    [Benchmark]
    public void MixTenMilliseconds() => _mixer.Fill(_tenMilliseconds);

    private static AudioClip NewHum()
    {
        const double SECONDS = 1;
        const double HERTZ = 220;
        SoundRecipe hum = SoundRecipe.Loop(SECONDS, tape => tape.Drone(HERTZ, level: 1, Timbre.Reedy));
        return AudioClip.FromSamples("hum", hum.ReadSamples(), channels: 1, Tape.FREQUENCY);
    }
}
