namespace Content;

public static partial class Sounds
{
    /// <summary>Swarms of insects. Single ones are in <see cref="Animal"/>.</summary>
    public static class Insect
    {
        public static readonly SoundAsset Swarm = Loop("insect/swarm", seconds: 2, tape => tape
            .Repeat(3, interval: 2 / 3.0, turn => tape
                .Tone(seconds: 4 / 3.0, hertz: [210 + 30 * turn, 260, 225, 270], level: 0.5, Envelope.Swell, Timbre.Buzzy,
                    vibrato: new(Rate: 11, Depth: 0.02))));
    }
}
