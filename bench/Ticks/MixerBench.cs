namespace Bench;

/// <summary>Thirty sounds at once, all over a room and each at its own pitch.</summary>
public class MixerBench : GameBench
{
    private const int SOUNDS = 30;

    private readonly Mixer _mixer = new();
    private readonly float[] _tenMilliseconds = new float[Mixer.FREQUENCY / 100 * Mixer.CHANNELS];

    [GlobalSetup]
    public void StartSounds()
    {
        StartGame(new GameSetup { Mixer = _mixer });
        new GameObject("Camera").AddComponent<AudioListener>();
        SoundRecipe hum = SoundRecipe.Loop(1, t => t.Drone(220, 1, Timbre.Reedy));
        AudioClip clip = AudioClip.FromSamples("hum", hum.ReadSamples(), 1, Tape.FREQUENCY);
        for (int i = 0; i < SOUNDS; i++)
        {
            AudioSource source = new GameObject("Sound").AddComponent<AudioSource>();
            source.Clip = clip;
            source.Loop = true;
            source.SpatialBlend = 1;
            source.Pitch = 0.7f + 0.02f * i;
            source.Transform.Position = new Vector3(0.4f * i, 0, 0);
            source.Play();
        }
        Game.Tick();
    }

    [Benchmark]
    public void Tick() => Game.Tick();

    [Benchmark]
    public void MixTenMilliseconds() => _mixer.Fill(_tenMilliseconds);
}
