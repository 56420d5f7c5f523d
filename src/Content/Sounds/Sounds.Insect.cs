namespace Content;

public static partial class Sounds
{
    /// <summary>Swarms of insects. Single ones are in <see cref="Animal"/>.</summary>
    public static class Insect
    {
        /// <summary>Bees swarm: three buzzes that overlap, each begins a little higher than the one before.</summary>
        public static readonly SoundAsset Swarm = Loop("insect/swarm", seconds: 2, tape => tape
            .Repeat(3, interval: 2 / 3.0, buzz => tape
                .Tone(seconds: 4 / 3.0, hertz: [210 + 30 * buzz, 260, 225, 270], level: 0.5, Envelope.Swell, Timbre.Buzzy,
                    vibrato: new(Rate: 11, Depth: 0.02))));
    }
}
