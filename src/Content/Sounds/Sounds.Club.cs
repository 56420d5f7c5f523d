using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Club
    {
        /// <summary>Behind some wall, somebody practises.</summary>
        public static readonly SoundAsset Day = Loop("club/day", 16, t => t.Wash(260, 0.03, 0.7)
            .Notes(Piano, 0.5, "C4 D4 E4 F4 G4 F4 E4 D4 | C4:2 -:6 | G4 A4 B4 C5 D5 C5 B4 A4 | G4:2 -:6", 0.12).Echo(0.6),
            Loudness.Faint);

        /// <summary>The town hums to itself, far below.</summary>
        public static readonly SoundAsset Night = Loop("club/night", 16, t => t.Wash(200, 0.04, 0.7)
            .Chords(Strings, 4, "Am F C G", "all", 0.14).Notes(Bass, 0.5, "A2 -:7 | F2 -:7 | C3 -:7 | G2 -:7", 0.1).Echo(0.5),
            Loudness.Faint);
    }
}
