namespace Content;

public static partial class Sounds
{
    public static class Insects
    {
        public static readonly SoundAsset Swarm = Loop("insect/swarm", 2, t => t.Repeat(3, 2 / 3.0, turn =>
            t.Tone(4 / 3.0, [210 + 30 * turn, 260, 225, 270], 0.5, Envelope.Swell, Timbre.Buzzy, new(11, 0.02))));
    }
}
