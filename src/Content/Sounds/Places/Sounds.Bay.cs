using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>In the pirate bay.</summary>
    public static class PirateBay
    {
        /// <summary>Waves that lap against wood, and now and then a rope that creaks.</summary>
        public static readonly SoundAsset Day = Loop("bay/day", 14, t => t
            .Wash(620, 0.05, 0.8, new(0.25, 0.6)).At(2).Birdsong(1500, 2, 0.12).At(5).Creak(1.4, [5, 9, 4], 210, 0.1)
            .At(9).Birdsong(1250, 3, 0.1).At(11.5).Creak(1.1, [4, 7], 180, 0.08), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("bay/night", 14, t => t
            .Wash(420, 0.05, 0.8, new(0.2, 0.6)).At(4).Creak(1.5, [4, 7, 3], 170, 0.08).At(10).Hoot(0.7, 392, 0.06), Loudness.Faint);

        /// <summary>Big soft wings, for as long as the ship flies.</summary>
        public static readonly SoundAsset Flying = Loop("bay/flying", 2.4, t => t
            .Repeat(4, 0.6, turn => t.Noise(0.5, turn % 2 == 0 ? [300, 900, 380] : [420, 700, 300], 0.7, Envelope.Swell)));

        /// <summary>A mouth without teeth shuts on nothing.</summary>
        public static readonly SoundAsset Snap = Once("bay/snap", 0.7, t => t
            .Tone(0.12, [300, 190], 0.8, Envelope.Held, Timbre.Round).At(0.14).Bubble(240)
            .At(0.3).Tone(0.32, [260, 330, 200], 0.5, vibrato: new(9, 0.05)));

        public static readonly SoundAsset Crocodile = Once("bay/crocodile", 0.9, t => t
            .Repeat(3, 0.24, turn => t.Say(new(115 + 15 * turn, 0.95, 0.4), "rao", 0.22, [1, 1.35, 0.9], tremolo: new(31, 0.6))));

        public static readonly SoundAsset Yawn = Once("bay/yawn", 1.6, t => t
            .Say(new(130, 0.95, 0.3), "haaaoum", 1.5, [1.1, 1.5, 1.35, 0.7], envelope: Envelope.Gentle));

        public static readonly SoundAsset Parrot = Once("bay/parrot", 0.8, t => t
            .Squawk("aea", 0.22, [1.2, 1.7, 1.2]).At(0.3).Squawk("aoea", 0.45, [1.4, 1.8, 1.5, 1]));

        public static readonly SoundAsset Pop = Once("bay/pop", 1.4, t => t
            .Thud(80, 1).Noise(0.3, [1800, 500], 0.6, Envelope.Puff).At(0.16).Twinkle(9, 0.07, 1400, 0.4));

        /// <summary>The rock with the face calls somebody.</summary>
        public static readonly SoundAsset Call = Once("bay/call", 1.9, t => t
            .Notes(Trumpet, 0.16, "C4 G4 C5:2 - G4 C5:4").Echo(0.35), Loudness.Soft);
    }
}
