namespace Content;

public static partial class Sounds
{
    /// <summary>Vehicles of the street and the sea. Those that the toy phone calls are in <see cref="CalledVehicle"/>.</summary>
    public static class Vehicle
    {
        public static readonly SoundAsset CarEngine = Loop("vehicle/car-engine", seconds: 2, tape => tape
            .Motor(hertz: 72, beatsPerSecond: 18));
        public static readonly SoundAsset TruckEngine = Loop("vehicle/truck-engine", seconds: 2, tape => tape
            .Motor(hertz: 50, beatsPerSecond: 11, air: 0.5));

        public static readonly SoundAsset CarHorn = Once("vehicle/car-horn", seconds: 0.55, tape => tape
            .Notes(Instruments.Accordion, beatSeconds: 0.16, "G4+B4 -:.3 G4+B4:2"));

        public static readonly SoundAsset TruckHorn = Once("vehicle/truck-horn", seconds: 1, tape => tape
            .Notes(Instruments.Trumpet, beatSeconds: 0.24, "F3+A3 -:.2 F3+A3:2.8"));

        public static readonly SoundAsset ShipHorn = Once("vehicle/ship-horn", seconds: 1.8, tape => tape
            .Tone(seconds: 1.7, hertz: [94, 98, 98, 94], level: 1, new(Attack: 0.06, Release: 0.25), Timbre.Buzzy)
            .Tone(seconds: 1.7, hertz: [141, 147, 147, 141], level: 1, new(Attack: 0.06, Release: 0.25), Timbre.Reedy));

        public static readonly SoundAsset Metro = Once("vehicle/metro", seconds: 2.4, tape => tape
            .Noise(seconds: 2.3, hertz: [260, 620, 300], level: 0.8, Envelope.Swell)
            .AtSecond(0.3)
            .Repeat(6, interval: 0.3, turn => tape
                .Noise(seconds: 0.07, hertz: 1300 - 300 * (turn % 2), level: 0.5, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Honk = Once("vehicle/honk", seconds: 0.55, tape => tape
            .Repeat(2, interval: 0.25, _ => tape.Tone(seconds: 0.2, hertz: [340, 410, 370], level: 1, Envelope.Held, Timbre.Reedy)));

        public static readonly SoundAsset Door = Once("vehicle/door", seconds: 0.35, tape => tape
            .Thud(hertz: 105, level: 0.6).Strike(Resonator.Metal, hertz: 210, ring: 0.18, level: 0.4)
            .AtSecond(0.04).Tick(hertz: 800, level: 0.4));

        public static readonly SoundAsset Siren = Loop("vehicle/siren", seconds: 1.2, tape => tape
            .Notes(Instruments.Clarinet, beatSeconds: 0.6, "A4 D5"));

        public static readonly SoundAsset Start = Once("vehicle/start", seconds: 1.4, tape => tape
            .Tone(seconds: 0.5, hertz: [90, 110], level: 0.7, Envelope.Held, Timbre.Buzzy, tremolo: new(Rate: 9, Depth: 0.9))
            .AtSecond(0.45)
            .Tone(seconds: 0.95, hertz: [70, 150, 110, 76], level: 1, Envelope.Gentle, Timbre.Buzzy, tremolo: new(Rate: 21, Depth: 0.4)));

        public static readonly SoundAsset Vroom = Once("vehicle/vroom", seconds: 1.3, tape => tape
            .Tone(seconds: 1.3, hertz: [75, 130, 190, 150, 100], level: 1, new(Attack: 0.1, Release: 0.7), Timbre.Buzzy,
                tremolo: new(Rate: 26, Depth: 0.35))
            .Whoosh(seconds: 1.3, hertz: [400, 900, 400], level: 0.3));

        public static readonly SoundAsset Brake = Once("vehicle/brake", seconds: 0.9, tape => tape
            .Tone(seconds: 0.45, hertz: [1250, 1150, 900], level: 0.5, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 33, Depth: 0.02))
            .AtSecond(0.4).Noise(seconds: 0.48, hertz: 3400, level: 0.6, Envelope.Puff), Loudness.Soft);
    }

    public static class Playground
    {
        public static readonly SoundAsset SwingCreak = Once("playground/swing-creak", seconds: 0.6, tape => tape
            .Creak(seconds: 0.55, slipsPerSecond: [170, 330, 260], hertz: 980), Loudness.Faint);

        public static readonly SoundAsset SeeSaw = Once("playground/see-saw", seconds: 0.7, tape => tape
            .Creak(seconds: 0.4, slipsPerSecond: [70, 150], hertz: 520, level: 0.3)
            .AtSecond(0.42).Thud(hertz: 130, level: 0.6).Knock(hertz: 260, level: 0.7));

        public static readonly SoundAsset Kick = Once("playground/kick", seconds: 0.3, tape => tape
            .Thud(hertz: 150).Strike(Resonator.Drumhead, hertz: 340, ring: 0.25, level: 0.5));

        public static readonly SoundAsset Dig = Once("playground/dig", seconds: 0.45, tape => tape
            .Noise(seconds: 0.35, hertz: [1500, 2800], level: 0.6, Envelope.Puff)
            .Crackle(count: 20, within: 0.35, hertz: 2200, level: 0.5), Loudness.Soft);

        public static readonly SoundAsset Swinging = Loop("playground/swinging", seconds: 2.4, tape => tape
            .Creak(seconds: 0.55, slipsPerSecond: [170, 330, 260], hertz: 980)
            .AtSecond(1.2).Creak(seconds: 0.5, slipsPerSecond: [290, 220, 150], hertz: 860), Loudness.Faint);

        public static readonly SoundAsset Slide = Once("playground/slide", seconds: 1.1, tape => tape
            .Whoosh(seconds: 1.05, hertz: [2200, 1400, 600], level: 0.6)
            .Tone(seconds: 1.05, hertz: [900, 1200, 850, 560, 380], level: 0.6, Envelope.Gentle, vibrato: new(Rate: 6, Depth: 0.015)));

        public static readonly SoundAsset Trampoline = Once("playground/trampoline", seconds: 0.6, tape => tape
            .Thud(hertz: 110, level: 0.5)
            .Tone(seconds: 0.58, hertz: [110, 200, 330, 420], level: 1, new(Attack: 0.02, Release: 0.15, Decay: 2.5), Timbre.Reedy,
                vibrato: new(Rate: 14, Depth: 0.07)));
    }

    public static class Weather
    {
        public static readonly SoundAsset Rain = Loop("weather/rain", seconds: 8, tape => tape
            .Wash(hertz: 3000, level: 0.5, sharpness: 0.5, tremolo: new(Rate: 0.25, Depth: 0.12))
            .Wash(hertz: 600, level: 0.2).Crackle(count: 420, within: 8, hertz: 3000, level: 0.8)
            .Bubbles(count: 26, within: 8, lowestHertz: 1100, highestHertz: 2300, level: 0.3), Loudness.Hushed);

        public static readonly SoundAsset RainOnWindow = Loop("weather/rain-on-window", seconds: 8, tape => tape
            .Wash(hertz: 750, level: 0.5, sharpness: 0.7)
            .Scatter(count: 110, within: 8, _ => tape.Tick(hertz: tape.Random(600, 1300), level: tape.Random(0.1, 0.5))), Loudness.Hushed);

        public static readonly SoundAsset Wind = Loop("weather/wind", seconds: 10, tape => tape
            .Wash(hertz: [420, 640, 480, 820, 560, 420], level: 1, sharpness: 5, tremolo: new(Rate: 0.2, Depth: 0.5))
            .Wash(hertz: 280, level: 0.5, tremolo: new(Rate: 0.3, Depth: 0.4)), Loudness.Faint);

        public static readonly SoundAsset Gust = Once("weather/gust", seconds: 1.8, tape => tape
            .Noise(seconds: 1.8, hertz: [380, 850, 450], level: 1, Envelope.Swell, sharpness: 4), Loudness.Soft);

        /// <summary>Thunder that rolls far off, so that no small child takes fright.</summary>
        public static readonly SoundAsset[] Thunder = Takes("weather/thunder", seconds: 3.6, (tape, factor) => tape
            .Noise(seconds: 3.4, hertz: [260 * factor, 130, 80], level: 1, new(Attack: 0.15, Release: 1.4, Decay: 1.5),
                tremolo: new(Rate: 3.3 * factor, Depth: 0.3))
            .Scatter(count: 8, within: 1.7 * factor, progress => tape
                .Noise(seconds: 0.7, hertz: tape.Random(140, 420), level: 0.8 - 0.6 * progress, Envelope.Puff))
            .Echo(share: 0.4));
    }

    /// <summary>The background sounds of places, by day and by night.</summary>
    public static class Ambience
    {
        public static readonly SoundAsset HomeDay = Place("home-day", tape => tape
            .QuietRoom().TickTock(seconds: 12, level: 0.12)
            .AtSecond(2.2).Birdsong(hertz: 2500, chirps: 3, level: 0.12)
            .AtSecond(8.1).Birdsong(hertz: 2900, chirps: 4, level: 0.1)
            .Echo(share: 0.2), Loudness.Hushed);

        public static readonly SoundAsset HomeNight = Place("home-night", tape => tape
            .QuietRoom().TickTock(seconds: 12, level: 0.08).Crickets(level: 0.06).Echo(share: 0.2), Loudness.Hushed);

        public static readonly SoundAsset BedroomDay = Place("bedroom-day", tape => tape
            .QuietRoom().Birds(count: 8, level: 0.3)
            .AtSecond(5).Notes(Instruments.Glockenspiel, beatSeconds: 0.4, "G6 E6:2 A6", level: 0.2)
            .AtSecond(16).Notes(Instruments.Glockenspiel, beatSeconds: 0.4, "E6 G6 C7:2", level: 0.2)
            .Echo(share: 0.3), seconds: 24);

        public static readonly SoundAsset BedroomNight = Place("bedroom-night", tape => tape
            .QuietRoom().Crickets(level: 0.05)
            .Chords(Instruments.Strings, beatSeconds: 6, "C F Am G", "all", level: 0.2)
            .Notes(Instruments.MusicBox, beatSeconds: 1.5, "E5 G5 C6:2 A5 F5 C5:2 E5 A5 C6:2 B5 G5 D5:2", level: 0.3)
            .Echo(share: 0.4), seconds: 24);

        public static readonly SoundAsset KitchenDay = Place("kitchen-day", tape => tape
            .HummingFridge().Birds(count: 3, level: 0.2).TickTock(seconds: 12, level: 0.12).Echo(share: 0.2), Loudness.Hushed);

        public static readonly SoundAsset KitchenNight = Place("kitchen-night", tape => tape
            .HummingFridge().Crickets(level: 0.05).DrippingTap(drops: 2).Echo(share: 0.3));

        public static readonly SoundAsset BathroomDay = Place("bathroom-day", tape => tape
            .QuietRoom().DrippingTap(drops: 5).Birds(count: 2, level: 0.12).Echo(share: 0.6));

        public static readonly SoundAsset BathroomNight = Place("bathroom-night", tape => tape
            .QuietRoom().DrippingTap(drops: 3).Crickets(level: 0.04).Echo(share: 0.6));

        public static readonly SoundAsset GardenDay = Place("garden-day", tape => tape
            .Breeze().Birds(count: 9, level: 0.8).Echo(share: 0.2));

        public static readonly SoundAsset GardenNight = Place("garden-night", tape => tape
            .Breeze().Crickets(level: 0.25).Owl().Echo(share: 0.3));

        public static readonly SoundAsset StreetDay = Place("street-day", tape => tape
            .Breeze().DistantCars(count: 3).Birds(count: 4, level: 0.45).Echo(share: 0.2));

        public static readonly SoundAsset StreetNight = Place("street-night", tape => tape
            .QuietRoom().DistantCars(count: 1).Crickets(level: 0.16).Echo(share: 0.3));

        public static readonly SoundAsset MountainDay = Place("mountain-day", tape => tape
            .MountainWind().Birds(count: 2, level: 0.25).Echo(share: 0.6));

        public static readonly SoundAsset MountainNight = Place("mountain-night", tape => tape.MountainWind().Owl().Echo(share: 0.6));

        public static readonly SoundAsset CampDay = Place("camp-day", tape => tape
            .Breeze().Crickets(level: 0.07).Birds(count: 4, level: 0.3).Embers().Echo(share: 0.3));

        public static readonly SoundAsset CampNight = Place("camp-night", tape => tape
            .Breeze().Crickets(level: 0.2).Owl().Embers().Echo(share: 0.4));

        public static readonly SoundAsset HarbourDay = Place("harbour-day", tape => tape.Breeze().Surf().Echo(share: 0.2));

        public static readonly SoundAsset HarbourNight = Place("harbour-night", tape => tape
            .QuietRoom().Surf().Crickets(level: 0.05).Echo(share: 0.3));

        /// <summary>By day: birds, and a child who laughs.</summary>
        public static readonly SoundAsset PlaygroundDay = Place("playground-day", tape => tape
            .Breeze().Birds(count: 6, level: 0.6)
            .AtSecond(6.3).Repeat(4, interval: 0.15, turn => tape
                .Say(new(Hertz: 430, FormantScale: 1.4), "hii", seconds: 0.12, pitchFactor: 1.2 - 0.07 * turn, level: 0.25))
            .Echo(share: 0.4));

        /// <summary>By night: an owl, crickets, and a swing that creaks.</summary>
        public static readonly SoundAsset PlaygroundNight = Place("playground-night", tape => tape
            .Breeze().Crickets(level: 0.2).Owl()
            .AtSecond(9).Creak(seconds: 0.6, slipsPerSecond: [170, 300, 240], hertz: 980, level: 0.06)
            .Echo(share: 0.3));

        public static readonly SoundAsset ShopDay = Loop("ambience/shop-day", Songs.Shop, Loudness.Faint);

        public static readonly SoundAsset ShopNight = Place("shop-night", tape => tape
            .HummingFridge().Chords(Instruments.Piano, beatSeconds: 1, "F Dm Bb C F Am Gm C", "low mid top", level: 0.35)
            .Echo(share: 0.4), seconds: 24);

        private static SoundAsset Place(string name, Action<Tape> record, Loudness loudness = Loudness.Faint, double seconds = 12) =>
            Loop($"ambience/{name}", seconds, record, loudness);
    }
}
