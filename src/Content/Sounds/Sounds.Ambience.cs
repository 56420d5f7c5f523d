using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The background sounds of places by day and by night, put together from <see cref="AmbienceLayers"/>. <see cref="Song"/> tells how
    /// notes are written.
    /// </summary>
    public static class Ambience
    {
        public static readonly SoundAsset HomeDay = Background("home-day", tape => tape
            .QuietRoom().TickTock(seconds: 12, level: 0.12)
            .AtSecond(2.2).Birdsong(hertz: 2500, chirps: 3, level: 0.12)
            .AtSecond(8.1).Birdsong(hertz: 2900, chirps: 4, level: 0.1)
            .Echo(share: 0.2), Loudness.Hushed);

        public static readonly SoundAsset HomeNight = Background("home-night", tape => tape
            .QuietRoom().TickTock(seconds: 12, level: 0.08).Crickets(level: 0.06).Echo(share: 0.2), Loudness.Hushed);

        public static readonly SoundAsset BedroomDay = Background("bedroom-day", tape => tape
            .QuietRoom().Birds(count: 8, level: 0.3)
            .AtSecond(5).Notes(Glockenspiel, beatSeconds: 0.4, "G6 E6:2 A6", level: 0.2)
            .AtSecond(16).Notes(Glockenspiel, beatSeconds: 0.4, "E6 G6 C7:2", level: 0.2)
            .Echo(share: 0.3), seconds: 24);

        public static readonly SoundAsset BedroomNight = Background("bedroom-night", tape => tape
            .QuietRoom().Crickets(level: 0.05)
            .Chords(Strings, beatSeconds: 6, "C F Am G", "all", level: 0.2)
            .Notes(MusicBox, beatSeconds: 1.5, "E5 G5 C6:2 A5 F5 C5:2 E5 A5 C6:2 B5 G5 D5:2", level: 0.3)
            .Echo(share: 0.4), seconds: 24);

        public static readonly SoundAsset KitchenDay = Background("kitchen-day", tape => tape
            .HummingFridge().Birds(count: 3, level: 0.2).TickTock(seconds: 12, level: 0.12).Echo(share: 0.2), Loudness.Hushed);

        public static readonly SoundAsset KitchenNight = Background("kitchen-night", tape => tape
            .HummingFridge().Crickets(level: 0.05).DrippingTap(drops: 2).Echo(share: 0.3));

        public static readonly SoundAsset BathroomDay = Background("bathroom-day", tape => tape
            .QuietRoom().DrippingTap(drops: 5).Birds(count: 2, level: 0.12).Echo(share: 0.6));

        public static readonly SoundAsset BathroomNight = Background("bathroom-night", tape => tape
            .QuietRoom().DrippingTap(drops: 3).Crickets(level: 0.04).Echo(share: 0.6));

        public static readonly SoundAsset GardenDay = Background("garden-day", tape => tape
            .Breeze().Birds(count: 9, level: 0.8).Echo(share: 0.2));

        public static readonly SoundAsset GardenNight = Background("garden-night", tape => tape
            .Breeze().Crickets(level: 0.25).Owl().Echo(share: 0.3));

        public static readonly SoundAsset StreetDay = Background("street-day", tape => tape
            .Breeze().DistantCars(count: 3).Birds(count: 4, level: 0.45).Echo(share: 0.2));

        public static readonly SoundAsset StreetNight = Background("street-night", tape => tape
            .QuietRoom().DistantCars(count: 1).Crickets(level: 0.16).Echo(share: 0.3));

        public static readonly SoundAsset MountainDay = Background("mountain-day", tape => tape
            .MountainWind().Birds(count: 2, level: 0.25).Echo(share: 0.6));

        public static readonly SoundAsset MountainNight = Background("mountain-night", tape => tape.MountainWind().Owl().Echo(share: 0.6));

        public static readonly SoundAsset CampDay = Background("camp-day", tape => tape
            .Breeze().Crickets(level: 0.07).Birds(count: 4, level: 0.3).Embers().Echo(share: 0.3));

        public static readonly SoundAsset CampNight = Background("camp-night", tape => tape
            .Breeze().Crickets(level: 0.2).Owl().Embers().Echo(share: 0.4));

        public static readonly SoundAsset HarbourDay = Background("harbour-day", tape => tape.Breeze().Surf().Echo(share: 0.2));

        public static readonly SoundAsset HarbourNight = Background("harbour-night", tape => tape
            .QuietRoom().Surf().Crickets(level: 0.05).Echo(share: 0.3));

        /// <summary>By day: birds, and a child who laughs.</summary>
        public static readonly SoundAsset PlaygroundDay = Background("playground-day", tape => tape
            .Breeze().Birds(count: 6, level: 0.6)
            .AtSecond(6.3).LaughingChild(level: 0.25)
            .Echo(share: 0.4));

        /// <summary>By night: an owl, crickets, and a swing that creaks.</summary>
        public static readonly SoundAsset PlaygroundNight = Background("playground-night", tape => tape
            .Breeze().Crickets(level: 0.2).Owl()
            .AtSecond(9).Creak(seconds: 0.6, slipsPerSecond: [170, 300, 240], hertz: 980, level: 0.06)
            .Echo(share: 0.3));

        public static readonly SoundAsset ShopDay = LoopSong("ambience/shop-day", Songs.Shop, Loudness.Faint);

        public static readonly SoundAsset ShopNight = Background("shop-night", tape => tape
            .HummingFridge().Chords(Piano, beatSeconds: 1, "F Dm Bb C F Am Gm C", "low mid top", level: 0.35)
            .Echo(share: 0.4), seconds: 24);

        /// <param name="seconds">The length after which the sound repeats.</param>
        private static SoundAsset Background(string name, Action<Tape> record, Loudness loudness = Loudness.Faint, double seconds = 12) =>
            Loop($"ambience/{name}", seconds, record, loudness);
    }
}
