using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Buttons and menus.</summary>
    public static class Ui
    {
        public static readonly SoundAsset Click = Once("ui/click", seconds: 0.16, tape => tape
            .Strike(Resonator.Bar, hertz: 880, ring: 0.16).Tick(hertz: 1300, level: 0.25), Loudness.Soft);

        public static readonly SoundAsset Back = Once("ui/back", seconds: 0.3, tape => tape
            .Strike(Resonator.Bar, hertz: 784, ring: 0.15)
            .AtSecond(0.07).Strike(Resonator.Bar, hertz: 587, ring: 0.22), Loudness.Soft);

        public static readonly SoundAsset Open = Once("ui/open", seconds: 0.75, tape => tape
            .Notes(Marimba, beatSeconds: 0.05, "C5 E5 G5 C6").Whoosh(seconds: 0.22, hertz: [700, 2200], level: 0.2), Loudness.Soft);

        public static readonly SoundAsset Close = Once("ui/close", seconds: 0.7, tape => tape
            .Notes(Marimba, beatSeconds: 0.05, "G5 E5 C5").Whoosh(seconds: 0.2, hertz: [2000, 700], level: 0.2), Loudness.Soft);

        public static readonly SoundAsset Disabled = Once("ui/disabled", seconds: 0.3, tape => tape
            .Repeat(2, interval: 0.11, _ => tape.Strike(Resonator.Bar, hertz: 247, ring: 0.18)), Loudness.Soft);

        public static readonly SoundAsset Swipe = Once("ui/swipe", seconds: 0.22, tape => tape
            .Whoosh(seconds: 0.22, hertz: [900, 2400]), Loudness.Faint);

        public static readonly SoundAsset Favourite = Once("ui/favourite", seconds: 1.1, tape => tape
            .Notes(MusicBox, beatSeconds: 0.07, "E6 A6"), Loudness.Soft);

        public static readonly SoundAsset Travel = Once("ui/travel", seconds: 1, tape => tape
            .Whoosh(seconds: 0.5, hertz: [400, 1800], level: 0.5)
            .AtSecond(0.1).Twinkle(count: 5, interval: 0.06, lowestHertz: 523, level: 0.5), Loudness.Soft);

        public static readonly SoundAsset Holding = Once("ui/holding", seconds: 3.2, tape => tape
            .Repeat(20, interval: 0.15, step => tape
                .Strike(Resonator.Bar, hertz: 330 * Math.Pow(2, step / 12.0), ring: 0.3)), Loudness.Soft);
    }

    /// <summary>Magic, surprises, success and failure.</summary>
    public static class Magic
    {
        public static readonly SoundAsset Sparkle = Once("magic/sparkle", seconds: 1, tape => tape
            .Twinkle(count: 7, interval: 0.045, lowestHertz: 1047)
            .Echo(share: 0.3), Loudness.Soft);

        public static readonly SoundAsset Appear = Once("magic/appear", seconds: 0.7, tape => tape
            .Bubble(hertz: 440)
            .AtSecond(0.06).Twinkle(count: 3, interval: 0.05, lowestHertz: 1047, level: 0.4));

        public static readonly SoundAsset Vanish = Once("magic/vanish", seconds: 0.45, tape => tape
            .Noise(seconds: 0.4, hertz: [1600, 500], level: 0.7, Envelope.Puff)
            .Tone(seconds: 0.3, hertz: [900, 300], level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Grow = Once("magic/grow", seconds: 0.9, tape => tape
            .Tone(seconds: 0.5, hertz: [260, 380, 784], level: 0.6, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 12, Depth: 0.03))
            .AtSecond(0.45).Strike(Resonator.Tine, hertz: 1047, ring: 0.45));

        public static readonly SoundAsset Surprise = Once("magic/surprise", seconds: 1.3, tape => tape
            .Bubble(hertz: 330)
            .AtSecond(0.08).Notes(Glockenspiel, beatSeconds: 0.08, "G5 C6 E6+G6", level: 0.6)
            .Echo(share: 0.2));

        public static readonly SoundAsset Success = Once("magic/success", seconds: 1.4, tape => tape
            .Notes(Marimba, beatSeconds: 0.11, "C5 E5 G5 E5+G5+C6")
            .Notes(Glockenspiel, beatSeconds: 0.11, "-:3 C6", level: 0.5)
            .Echo(share: 0.2));

        public static readonly SoundAsset Oops = Once("magic/oops", seconds: 1, tape => tape
            .Notes(Clarinet, beatSeconds: 0.2, "E4 Eb4 D4:2.5"), Loudness.Soft);

        public static readonly SoundAsset Sunrise = Once("magic/sunrise", seconds: 1.8, tape => tape
            .Notes(Flute, beatSeconds: 0.14, "C5 E5 G5 C6:3")
            .AtSecond(0.8).Birdsong(hertz: 2800, chirps: 3, level: 0.25)
            .Echo(share: 0.3));

        public static readonly SoundAsset Nightfall = Once("magic/nightfall", seconds: 2.2, tape => tape
            .Notes(MusicBox, beatSeconds: 0.2, "C6 G5 E5 C5").Notes(Strings, beatSeconds: 1.3, "C4+G4", level: 0.5)
            .Echo(share: 0.4), Loudness.Soft);
    }

    /// <summary>Daily gifts and presents.</summary>
    public static class Gift
    {
        public static readonly SoundAsset Popup = Once("gift/popup", seconds: 1.3, tape => tape
            .Bubble(hertz: 392)
            .AtSecond(0.08).Twinkle(count: 6, interval: 0.07, lowestHertz: 784, level: 0.6)
            .Echo(share: 0.25));

        public static readonly SoundAsset Unwrap = Once("gift/unwrap", seconds: 0.9, tape => tape
            .Crackle(count: 60, within: 0.6, hertz: 2700, level: 0.6)
            .AtSecond(0.66).Tone(seconds: 0.12, hertz: [330, 820, 1000]));

        public static readonly SoundAsset Collect = Once("gift/collect", seconds: 1.1, tape => tape
            .Whoosh(seconds: 0.3, hertz: [600, 2400], level: 0.3).Notes(Marimba, beatSeconds: 0.07, "G5 A5 C6 E6+G6").Echo(share: 0.2));

        public static readonly SoundAsset Fanfare = Once("gift/fanfare", seconds: 2.8, tape => tape
            .Notes(Trumpet, beatSeconds: 0.13, "G4 G4 G4 E4+C5:3 F4+A4:1.5 G4+B4:1.5 E4+G4+C5+E5:7")
            .Notes(Bass, beatSeconds: 0.13, "-:3 C3:3 F2:1.5 G2:1.5 C3:7", level: 0.5)
            .AtSecond(1.17).Twinkle(count: 9, interval: 0.05, lowestHertz: 1047, level: 0.2).Noise(seconds: 1.2, hertz: 5200, level: 0.1)
            .Echo(share: 0.3));
    }

    /// <summary>Songs that are heard in more than one place, and the music of the menus.</summary>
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

        /// <summary>Plays with the first picture of the game: the first bar of the main music, and a last chord.</summary>
        public static readonly SoundAsset Splash = Once("music/splash", seconds: 2.6, tape => tape
            .Notes(Marimba, beatSeconds: 0.3, "E5:.5 G5:.5 G5 A5:.5 B5:.5 C6:2")
            .Notes(Glockenspiel, beatSeconds: 0.3, "-:3 C6+E6+G6", level: 0.25)
            .Notes(Ukulele, beatSeconds: 0.3, "G3+C4+E4:2 G3+B3+D4 G3+C4+E4+G4:2", level: 0.3)
            .Notes(Bass, beatSeconds: 0.3, "C3:2 G2 C3:3", level: 0.5)
            .Echo(share: 0.3));

        public static readonly SoundAsset GameStart = Once("music/game-start", seconds: 1.7, tape => tape
            .Twinkle(count: 8, interval: 0.05, lowestHertz: 523, level: 0.6)
            .AtSecond(0.4).Notes(Marimba, beatSeconds: 1, "C5+E5+G5+C6", level: 0.6)
            .Notes(Bass, beatSeconds: 0.8, "C3", level: 0.6)
            .Echo(share: 0.3));

        private static SoundAsset Song(string name, Song song, Loudness loudness) => Loop($"music/{name}", song, loudness);
    }
}
