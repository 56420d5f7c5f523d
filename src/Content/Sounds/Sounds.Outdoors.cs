namespace Content;

public static partial class Sounds
{
    public static class Vehicle
    {
        public static readonly SoundAsset CarEngine = Loop("vehicle/car-engine", 2, t => t.Motor(72, 18));
        public static readonly SoundAsset TruckEngine = Loop("vehicle/truck-engine", 2, t => t.Motor(50, 11, air: 0.5));

        public static readonly SoundAsset CarHorn = Once("vehicle/car-horn", 0.55, t => t
            .Notes(Instruments.Accordion, 0.16, "G4+B4 -:.3 G4+B4:2"));

        public static readonly SoundAsset TruckHorn = Once("vehicle/truck-horn", 1, t => t
            .Notes(Instruments.Trumpet, 0.24, "F3+A3 -:.2 F3+A3:2.8"));

        public static readonly SoundAsset ShipHorn = Once("vehicle/ship-horn", 1.8, t => t
            .Tone(1.7, [94, 98, 98, 94], 1, new(0.06, 0.25), Timbre.Buzzy)
            .Tone(1.7, [141, 147, 147, 141], 1, new(0.06, 0.25), Timbre.Reedy));

        public static readonly SoundAsset Metro = Once("vehicle/metro", 2.4, t => t
            .Noise(2.3, [260, 620, 300], 0.8, Envelope.Swell)
            .At(0.3).Repeat(6, 0.3, turn => t.Noise(0.07, 1300 - 300 * (turn % 2), 0.5, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Honk = Once("vehicle/honk", 0.55, t => t
            .Repeat(2, 0.25, _ => t.Tone(0.2, [340, 410, 370], 1, Envelope.Held, Timbre.Reedy)));

        public static readonly SoundAsset Door = Once("vehicle/door", 0.35, t => t
            .Thud(105, 0.6).Strike(Resonator.Metal, 210, 0.18, 0.4).At(0.04).Tick(800, 0.4));

        public static readonly SoundAsset Siren = Loop("vehicle/siren", 1.2, t => t.Notes(Instruments.Clarinet, 0.6, "A4 D5"));

        public static readonly SoundAsset Start = Once("vehicle/start", 1.4, t => t
            .Tone(0.5, [90, 110], 0.7, Envelope.Held, Timbre.Buzzy, tremolo: new(9, 0.9))
            .At(0.45).Tone(0.95, [70, 150, 110, 76], 1, Envelope.Gentle, Timbre.Buzzy, tremolo: new(21, 0.4)));

        public static readonly SoundAsset Vroom = Once("vehicle/vroom", 1.3, t => t
            .Tone(1.3, [75, 130, 190, 150, 100], 1, new(0.1, 0.7), Timbre.Buzzy, tremolo: new(26, 0.35))
            .Whoosh(1.3, [400, 900, 400], 0.3));

        public static readonly SoundAsset Brake = Once("vehicle/brake", 0.9, t => t
            .Tone(0.45, [1250, 1150, 900], 0.5, Envelope.Swell, Timbre.Round, new(33, 0.02)).At(0.4)
            .Noise(0.48, 3400, 0.6, Envelope.Puff),
            Loudness.Soft);
    }

    public static class Playground
    {
        public static readonly SoundAsset SwingCreak = Once("playground/swing-creak", 0.6, t => t
            .Creak(0.55, [170, 330, 260], 980), Loudness.Faint);

        public static readonly SoundAsset SeeSaw = Once("playground/see-saw", 0.7, t => t
            .Creak(0.4, [70, 150], 520, 0.3).At(0.42).Thud(130, 0.6).Knock(260, 0.7));

        public static readonly SoundAsset Kick = Once("playground/kick", 0.3, t => t
            .Thud(150).Strike(Resonator.Drumhead, 340, 0.25, 0.5));

        public static readonly SoundAsset Dig = Once("playground/dig", 0.45, t => t
            .Noise(0.35, [1500, 2800], 0.6, Envelope.Puff).Crackle(20, 0.35, 2200, 0.5), Loudness.Soft);

        public static readonly SoundAsset Swinging = Loop("playground/swinging", 2.4, t => t
            .Creak(0.55, [170, 330, 260], 980).At(1.2).Creak(0.5, [290, 220, 150], 860), Loudness.Faint);

        public static readonly SoundAsset Slide = Once("playground/slide", 1.1, t => t
            .Whoosh(1.05, [2200, 1400, 600], 0.6)
            .Tone(1.05, [900, 1200, 850, 560, 380], 0.6, Envelope.Gentle, vibrato: new(6, 0.015)));

        public static readonly SoundAsset Trampoline = Once("playground/trampoline", 0.6, t => t
            .Thud(110, 0.5).Tone(0.58, [110, 200, 330, 420], 1, new(0.02, 0.15, 2.5), Timbre.Reedy, new(14, 0.07)));
    }

    public static class Weather
    {
        public static readonly SoundAsset Rain = Loop("weather/rain", 8, t => t
            .Wash(3000, 0.5, 0.5, new(0.25, 0.12)).Wash(600, 0.2).Crackle(420, 8, 3000, 0.8)
            .Bubbles(26, 8, 1100, 2300, 0.3), Loudness.Hushed);

        public static readonly SoundAsset RainOnWindow = Loop("weather/rain-on-window", 8, t => t
            .Wash(750, 0.5, 0.7).Scatter(110, 8, _ => t.Tick(t.Random(600, 1300), t.Random(0.1, 0.5))), Loudness.Hushed);

        public static readonly SoundAsset Wind = Loop("weather/wind", 10, t => t
            .Wash([420, 640, 480, 820, 560, 420], 1, 5, new(0.2, 0.5)).Wash(280, 0.5, tremolo: new(0.3, 0.4)), Loudness.Faint);

        public static readonly SoundAsset Gust = Once("weather/gust", 1.8, t => t
            .Noise(1.8, [380, 850, 450], 1, Envelope.Swell, 4), Loudness.Soft);

        /// <summary>Far off and rolling: nothing that makes a small child jump.</summary>
        public static readonly SoundAsset[] Thunder = Takes("weather/thunder", 3.6, (t, size) => t
            .Noise(3.4, [260 * size, 130, 80], 1, new(0.15, 1.4, 1.5), tremolo: new(3.3 * size, 0.3))
            .Scatter(8, 1.7 * size, gone => t.Noise(0.7, t.Random(140, 420), 0.8 - 0.6 * gone, Envelope.Puff)).Echo(0.4));
    }

    /// <summary>The quiet sound of a place, by day and by night.</summary>
    public static class Ambience
    {
        public static readonly SoundAsset HomeDay = Place("home-day", t => Air(t).TickTock(12, 0.12)
            .At(2.2).Birdsong(2500, 3, 0.12).At(8.1).Birdsong(2900, 4, 0.1).Echo(0.2), Loudness.Hushed);

        public static readonly SoundAsset HomeNight =
            Place("home-night", t => Crickets(Air(t).TickTock(12, 0.08), 0.06).Echo(0.2), Loudness.Hushed);

        public static readonly SoundAsset BedroomDay = Place("bedroom-day", t => Birds(Air(t), 8, 0.3)
            .At(5).Notes(Instruments.Glockenspiel, 0.4, "G6 E6:2 A6", 0.2)
            .At(16).Notes(Instruments.Glockenspiel, 0.4, "E6 G6 C7:2", 0.2).Echo(0.3), seconds: 24);

        public static readonly SoundAsset BedroomNight = Place("bedroom-night", t => Crickets(Air(t), 0.05)
            .Chords(Instruments.Strings, 6, "C F Am G", "all", 0.2)
            .Notes(Instruments.MusicBox, 1.5, "E5 G5 C6:2 A5 F5 C5:2 E5 A5 C6:2 B5 G5 D5:2", 0.3).Echo(0.4), seconds: 24);

        public static readonly SoundAsset KitchenDay =
            Place("kitchen-day", t => Birds(Fridge(t), 3, 0.2).TickTock(12, 0.12).Echo(0.2), Loudness.Hushed);

        public static readonly SoundAsset KitchenNight =
            Place("kitchen-night", t => Drips(Crickets(Fridge(t), 0.05), 2).Echo(0.3));

        public static readonly SoundAsset BathroomDay = Place("bathroom-day", t => Birds(Drips(Air(t), 5), 2, 0.12).Echo(0.6));

        public static readonly SoundAsset BathroomNight =
            Place("bathroom-night", t => Crickets(Drips(Air(t), 3), 0.04).Echo(0.6));

        public static readonly SoundAsset GardenDay = Place("garden-day", t => Birds(Breeze(t), 9, 0.8).Echo(0.2));
        public static readonly SoundAsset GardenNight = Place("garden-night", t => Owl(Crickets(Breeze(t), 0.25)).Echo(0.3));
        public static readonly SoundAsset StreetDay = Place("street-day", t => Birds(FarCars(Breeze(t), 3), 4, 0.45).Echo(0.2));
        public static readonly SoundAsset StreetNight = Place("street-night", t => Crickets(FarCars(Air(t), 1), 0.16).Echo(0.3));

        public static readonly SoundAsset MountainDay = Place("mountain-day", t => Birds(Wind(t), 2, 0.25).Echo(0.6));
        public static readonly SoundAsset MountainNight = Place("mountain-night", t => Owl(Wind(t)).Echo(0.6));

        public static readonly SoundAsset CampDay = Place("camp-day", t => Embers(Birds(Crickets(Breeze(t), 0.07), 4, 0.3)).Echo(0.3));
        public static readonly SoundAsset CampNight = Place("camp-night", t => Embers(Owl(Crickets(Breeze(t), 0.2))).Echo(0.4));

        public static readonly SoundAsset HarbourDay = Place("harbour-day", t => Surf(Breeze(t)).Echo(0.2));
        public static readonly SoundAsset HarbourNight = Place("harbour-night", t => Crickets(Surf(Air(t)), 0.05).Echo(0.3));

        public static readonly SoundAsset PlaygroundDay = Place("playground-day", t => Birds(Breeze(t), 6, 0.6)
            .At(6.3).Repeat(4, 0.15, turn => t.Say(new(430, 1.4), "hii", 0.12, 1.2 - 0.07 * turn, 0.25)).Echo(0.4));

        public static readonly SoundAsset PlaygroundNight = Place("playground-night", t => Owl(Crickets(Breeze(t), 0.2))
            .At(9).Creak(0.6, [170, 300, 240], 980, 0.06).Echo(0.3));

        public static readonly SoundAsset ShopDay = Loop("ambience/shop-day", Songs.Shop, Loudness.Faint);

        public static readonly SoundAsset ShopNight = Place("shop-night", t => Fridge(t)
            .Chords(Instruments.Piano, 1, "F Dm Bb C F Am Gm C", "low mid top", 0.35).Echo(0.4), seconds: 24);

        private static SoundAsset Place(string name, Action<Tape> record, Loudness loudness = Loudness.Faint, double seconds = 12) =>
            Loop($"ambience/{name}", seconds, record, loudness);

        private static Tape Air(Tape t) => t.Wash(260, 0.035, 0.7);
        private static Tape Fridge(Tape t) => Air(t).Drone(100, 0.04, Timbre.Reedy, new(0.5, 0.15));
        private static Tape Wind(Tape t) => t.Wash([520, 900, 640, 520], 0.1, 1.2, new(0.09, 0.6));
        private static Tape Breeze(Tape t) => t.Wash([420, 600, 380, 420], 0.11, 1.5, new(0.17, 0.5))
            .Wash(2800, 0.025, tremolo: new(0.25, 0.7));
        private static Tape Surf(Tape t) => t.Wash([500, 1500, 800, 400], 0.16, 1.1, new(0.166, 0.9));
        private static Tape Owl(Tape t) => t.At(4).Hoot(0.25, 415, 0.3).At(4.45).Hoot(0.7, 392, 0.3);
        private static Tape Embers(Tape t) => t.At(0).Crackle(40, t.Length, 1700, 0.12);
        private static Tape Drips(Tape t, int count) => t.At(0).Bubbles(count, t.Length, 750, 1200, 0.8);

        private static Tape Birds(Tape t, int count, double level) =>
            t.At(0)
                .Scatter(count, t.Length, _ => t.Birdsong(t.Random(2100, 3300), (int)t.Random(2, 6), level * t.Random(0.4, 1)));

        private static Tape Crickets(Tape t, double level) => t.At(0)
            .Repeat(20, t.Length / 20, _ => t.Cricket(3800, level * t.Random(0.5, 1)))
            .Scatter(11, t.Length, _ => t.Cricket(4300, 0.4 * level));

        private static Tape FarCars(Tape t, int count) => t.At(0).Scatter(count, t.Length - 2, _ => t
            .Whoosh(4, [300, 620, 280], 0.25).Tone(4, [96, 94, 80, 78], 0.05, Envelope.Swell, Timbre.Reedy));
    }
}
