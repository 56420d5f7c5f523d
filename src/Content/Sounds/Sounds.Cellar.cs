namespace Content;

public static partial class Sounds
{
    public static class Cellar
    {
        public static readonly SoundAsset Day = Loop("cellar/day", 12, t => Hum(t).At(4).Birdsong(2500, 3, 0.05).Echo(0.7),
            Loudness.Faint);

        public static readonly SoundAsset Night = Loop("cellar/night", 12, t => Hum(t)
            .At(0).Repeat(12, 1, _ => t.Cricket(3800, 0.04)).Echo(0.7), Loudness.Faint);

        private static Tape Hum(Tape t) => t.Wash(220, 0.04, 0.7).Drone(75, 0.03, Timbre.Reedy, new(0.4, 0.2))
            .At(0).Bubbles(4, 12, 500, 900, 0.5).At(0);
    }
}
