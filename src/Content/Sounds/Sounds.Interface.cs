using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Buttons, menus and the phone.</summary>
    public static class Ui
    {
        public static readonly SoundAsset Click = Once("ui/click", 0.16, t => t
            .Strike(Resonator.Bar, 880, 0.16).Tick(1300, 0.25), Loudness.Soft);

        public static readonly SoundAsset Back = Once("ui/back", 0.3, t => t
            .Strike(Resonator.Bar, 784, 0.15).At(0.07).Strike(Resonator.Bar, 587, 0.22), Loudness.Soft);

        public static readonly SoundAsset Open = Once("ui/open", 0.75, t => t
            .Notes(Marimba, 0.05, "C5 E5 G5 C6").Whoosh(0.22, [700, 2200], 0.2), Loudness.Soft);

        public static readonly SoundAsset Close = Once("ui/close", 0.7, t => t
            .Notes(Marimba, 0.05, "G5 E5 C5").Whoosh(0.2, [2000, 700], 0.2), Loudness.Soft);

        public static readonly SoundAsset Disabled = Once("ui/disabled", 0.3, t => t
            .Repeat(2, 0.11, _ => t.Strike(Resonator.Bar, 247, 0.18)), Loudness.Soft);

        public static readonly SoundAsset Swipe = Once("ui/swipe", 0.22, t => t.Whoosh(0.22, [900, 2400]), Loudness.Faint);

        public static readonly SoundAsset Favourite = Once("ui/favourite", 1.1, t => t
            .Notes(MusicBox, 0.07, "E6 A6"), Loudness.Soft);

        public static readonly SoundAsset Travel = Once("ui/travel", 1, t => t
            .Whoosh(0.5, [400, 1800], 0.5).At(0.1).Twinkle(5, 0.06, 523, 0.5), Loudness.Soft);

        public static readonly SoundAsset Holding = Once("ui/holding", 3.2, t => t
            .Repeat(20, 0.15, step => t.Strike(Resonator.Bar, 330 * Math.Pow(2, step / 12.0), 0.3)), Loudness.Soft);
    }

    /// <summary>Things that appear, vanish and go well.</summary>
    public static class Magic
    {
        public static readonly SoundAsset Sparkle = Once("magic/sparkle", 1, t => t
            .Twinkle(7, 0.045, 1047).Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Appear = Once("magic/appear", 0.7, t => t
            .Bubble(440).At(0.06).Twinkle(3, 0.05, 1047, 0.4));

        public static readonly SoundAsset Vanish = Once("magic/vanish", 0.45, t => t
            .Noise(0.4, [1600, 500], 0.7, Envelope.Puff).Tone(0.3, [900, 300], 0.6), Loudness.Soft);

        public static readonly SoundAsset Grow =
            Once("magic/grow", 0.9, t => t
                .Tone(0.5, [260, 380, 784], 0.6, Envelope.Gentle, Timbre.Round, new(12, 0.03)).At(0.45)
                .Strike(Resonator.Tine, 1047, 0.45));

        public static readonly SoundAsset Surprise = Once("magic/surprise", 1.3, t => t
            .Bubble(330).At(0.08).Notes(Glockenspiel, 0.08, "G5 C6 E6+G6", 0.6).Echo(0.2));

        public static readonly SoundAsset Success = Once("magic/success", 1.4, t => t
            .Notes(Marimba, 0.11, "C5 E5 G5 E5+G5+C6").Notes(Glockenspiel, 0.11, "-:3 C6", 0.5).Echo(0.2));

        public static readonly SoundAsset Oops = Once("magic/oops", 1, t => t
            .Notes(Clarinet, 0.2, "E4 Eb4 D4:2.5"), Loudness.Soft);

        public static readonly SoundAsset Sunrise = Once("magic/sunrise", 1.8, t => t
            .Notes(Flute, 0.14, "C5 E5 G5 C6:3").At(0.8).Birdsong(2800, 3, 0.25).Echo(0.3));

        public static readonly SoundAsset Nightfall = Once("magic/nightfall", 2.2, t => t
            .Notes(MusicBox, 0.2, "C6 G5 E5 C5").Notes(Strings, 1.3, "C4+G4", 0.5).Echo(0.4), Loudness.Soft);
    }

    public static class Gift
    {
        public static readonly SoundAsset Popup = Once("gift/popup", 1.3, t => t
            .Bubble(392).At(0.08).Twinkle(6, 0.07, 784, 0.6).Echo(0.25));

        public static readonly SoundAsset Unwrap = Once("gift/unwrap", 0.9, t => t
            .Crackle(60, 0.6, 2700, 0.6).At(0.66).Tone(0.12, [330, 820, 1000]));

        public static readonly SoundAsset Collect = Once("gift/collect", 1.1, t => t
            .Whoosh(0.3, [600, 2400], 0.3).Notes(Marimba, 0.07, "G5 A5 C6 E6+G6").Echo(0.2));

        public static readonly SoundAsset Fanfare = Once("gift/fanfare", 2.8, t => t
            .Notes(Trumpet, 0.13, "G4 G4 G4 E4+C5:3 F4+A4:1.5 G4+B4:1.5 E4+G4+C5+E5:7")
            .Notes(Bass, 0.13, "-:3 C3:3 F2:1.5 G2:1.5 C3:7", 0.5)
            .At(1.17).Twinkle(9, 0.05, 1047, 0.2).Noise(1.2, 5200, 0.1).Echo(0.3));
    }

    public static class Music
    {
        public static readonly SoundAsset Main = Song("main", Songs.Main, Loudness.Normal);
        public static readonly SoundAsset MusicBox = Song("music-box", Songs.MusicBox, Loudness.Soft);
        public static readonly SoundAsset Lullaby = Song("lullaby", Songs.Lullaby, Loudness.Soft);
        public static readonly SoundAsset IceCream = Song("ice-cream", Songs.IceCream, Loudness.Soft);

        public static readonly SoundAsset[] Radio =
        [
            Song("radio-polka", Songs.Polka, Loudness.Normal),
            Song("radio-disco", Songs.Disco, Loudness.Normal),
            Song("radio-waltz", Songs.Waltz, Loudness.Normal),
        ];

        public static readonly SoundAsset[] Television =
        [
            Song("television-cartoon", Songs.Cartoon, Loudness.Soft),
            Song("television-space", Songs.Space, Loudness.Soft),
            Song("television-nature", Songs.Nature, Loudness.Soft),
        ];

        /// <summary>The first bar of the main music, and home to its key note.</summary>
        public static readonly SoundAsset Splash = Once("music/splash", 2.6, t => t
            .Notes(Marimba, 0.3, "E5:.5 G5:.5 G5 A5:.5 B5:.5 C6:2")
            .Notes(Glockenspiel, 0.3, "-:3 C6+E6+G6", 0.25)
            .Notes(Ukulele, 0.3, "G3+C4+E4:2 G3+B3+D4 G3+C4+E4+G4:2", 0.3)
            .Notes(Bass, 0.3, "C3:2 G2 C3:3", 0.5).Echo(0.3));

        public static readonly SoundAsset GameStart = Once("music/game-start", 1.7, t => t
            .Twinkle(8, 0.05, 523, 0.6).At(0.4).Notes(Marimba, 1, "C5+E5+G5+C6", 0.6).Notes(Bass, 0.8, "C3", 0.6).Echo(0.3));

        private static SoundAsset Song(string name, Song song, Loudness loudness) => Loop($"music/{name}", song, loudness);
    }
}
