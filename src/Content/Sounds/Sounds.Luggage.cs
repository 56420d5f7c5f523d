namespace Content;

public static partial class Sounds
{
    /// <summary>The luggage belt at the station.</summary>
    public static class Luggage
    {
        public static readonly SoundAsset Belt = Loop("luggage/belt", seconds: 2, tape => tape
            .Drone(hertz: 88, level: 0.5, Timbre.Round, tremolo: new(Rate: 4, Depth: 0.2)).Wash(hertz: 420, level: 0.35)
            .Repeat(8, interval: 0.25, _ => tape.Tick(hertz: 500, level: 0.12)), Loudness.Faint);
    }
}
