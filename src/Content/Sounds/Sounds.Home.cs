using static Engine.Resonator;

namespace Content;

public static partial class Sounds
{
    /// <summary>Whatever opens and shuts.</summary>
    public static class Door
    {
        public static readonly SoundAsset Open = Once("door/open", 0.65, t => t
            .Tick(820).At(0.06).Tick(620, 0.7).At(0.12).Creak(0.45, [90, 170, 230], 640, 0.25));

        public static readonly SoundAsset Close = Once("door/close", 0.5, t => t
            .Whoosh(0.16, 500, 0.2).At(0.12).Thud(110).Knock(220, 0.8).At(0.17).Tick(900, 0.5));

        public static readonly SoundAsset Knock = Once("door/knock", 0.6, t => t
            .Repeat(3, 0.17, _ => t.Knock(300).Thud(150, 0.3)));

        public static readonly SoundAsset Locked = Once("door/locked", 0.4, t => t
            .Repeat(3, 0.09, turn => t.Tick(600 + 70 * turn).Knock(260, 0.5)));

        public static readonly SoundAsset Unlock = Once("door/unlock", 0.5, t => t
            .Creak(0.15, 40, 1500, 0.5).At(0.2).Tick(700).Strike(Metal, 1100, 0.25, 0.4));

        public static readonly SoundAsset CupboardOpen = Once("door/cupboard-open", 0.35, t => t
            .Knock(520).At(0.04).Creak(0.24, [150, 280], 860, 0.16), Loudness.Soft);

        public static readonly SoundAsset CupboardClose = Once("door/cupboard-close", 0.28, t => t
            .Knock(310).Thud(160, 0.4).At(0.05).Tick(800, 0.3));

        public static readonly SoundAsset DrawerOpen = Once("door/drawer-open", 0.5, t => t
            .Noise(0.3, [380, 720], 0.5, Envelope.Gentle, 2, new(32, 0.5)).At(0.27).Knock(430, 0.7), Loudness.Soft);

        public static readonly SoundAsset DrawerClose = Once("door/drawer-close", 0.45, t => t
            .Noise(0.24, [720, 380], 0.4, Envelope.Gentle, 2, new(32, 0.5)).At(0.21).Knock(280).Thud(150, 0.4));

        public static readonly SoundAsset CurtainOpen = Once("door/curtain-open", 0.6, t => t
            .Whoosh(0.5, [1200, 2800]).Clatter(Plastic, 9, 0.45, 1900, 0.05), Loudness.Soft);

        public static readonly SoundAsset CurtainClose = Once("door/curtain-close", 0.6, t => t
            .Whoosh(0.5, [2600, 1000]).Clatter(Plastic, 9, 0.45, 1700, 0.05), Loudness.Soft);

        public static readonly SoundAsset LidOpen = Once("door/lid-open", 0.2, t => t
            .Tick(680, 0.7).At(0.02).Bubble(380), Loudness.Soft);

        public static readonly SoundAsset LidClose = Once("door/lid-close", 0.25, t => t
            .Strike(Plastic, 400, 0.14).Thud(190, 0.5).At(0.06).Tick(440, 0.3));

        public static readonly SoundAsset Sliding = Once("door/sliding", 0.8, t => t
            .Whoosh(0.65, [350, 800, 500]).At(0.58).Thud(170, 0.6), Loudness.Soft);

        public static readonly SoundAsset Gate = Once("door/gate", 0.9, t => t
            .Strike(Metal, 760, 0.3, 0.6).At(0.1).Creak(0.7, [260, 420, 330], 1100, 0.2), Loudness.Soft);

        public static readonly SoundAsset FridgeOpen = Once("door/fridge-open", 0.6, t => t
            .Bubble(170).Noise(0.3, [500, 1500], 0.3, Envelope.Puff).At(0.14).Clatter(Glass, 3, 0.15, 1900, 0.25));

        public static readonly SoundAsset FridgeClose = Once("door/fridge-close", 0.5, t => t
            .Thud(115, 1.5).Noise(0.14, [900, 300], 0.5).At(0.06).Clatter(Glass, 2, 0.1, 1900, 0.2));
    }

    public static class Switch
    {
        public static readonly SoundAsset On = Once("switch/on", 0.12, t => t
            .Tick(950, 0.6).At(0.035).Tick(1350).Knock(480, 0.3), Loudness.Soft);

        public static readonly SoundAsset Off = Once("switch/off", 0.12, t => t
            .Tick(1100, 0.6).At(0.035).Tick(760).Knock(360, 0.3), Loudness.Soft);

        public static readonly SoundAsset Button = Once("switch/button", 0.16, t => t
            .Knock(620).At(0.07).Tick(1000, 0.4), Loudness.Soft);

        public static readonly SoundAsset Knob = Once("switch/knob", 0.25, t => t
            .Repeat(3, 0.06, turn => t.Tick(1000 + 90 * turn)), Loudness.Soft);

        public static readonly SoundAsset Lamp = Once("switch/lamp", 0.5, t => t
            .Tick(1200).At(0.04).Strike(Tine, 1047, 0.45, 0.4), Loudness.Soft);

        public static readonly SoundAsset Lever = Once("switch/lever", 0.45, t => t
            .Creak(0.22, 30, 700, 0.6).At(0.24).Knock(300));

        public static readonly SoundAsset Beep = Once("switch/beep", 0.16, t => t
            .Tone(0.15, 1319, 1, Envelope.Held, Timbre.Round), Loudness.Soft);
    }

    public static class Bell
    {
        public static readonly SoundAsset Desk = Once("bell/desk", 1.8, t => t.Strike(Resonator.Bell, 1319, 1.8).Tick(900, 0.3));

        public static readonly SoundAsset Hand = Once("bell/hand", 1.6, t => t
            .Repeat(4, 0.15, turn => t.Strike(Resonator.Bell, 1175, 1.1, 1 - 0.3 * (turn % 2))));

        public static readonly SoundAsset Door = Once("bell/door", 2.2, t => t
            .Strike(Chime, 659, 1.6).At(0.45).Strike(Chime, 523, 1.75).Echo(0.2));

        public static readonly SoundAsset Shop = Once("bell/shop", 1.4, t => t
            .Notes(Instruments.Glockenspiel, 0.07, "G6 E6 C7 G6 E6"), Loudness.Soft);

        public static readonly SoundAsset Tower = Once("bell/tower", 3.5, t => t.Strike(Resonator.Bell, 330, 3.5).Echo(0.3));

        public static readonly SoundAsset Jingle = Once("bell/jingle", 0.8, t => t
            .Clatter(Metal, 16, 0.45, 2600, 0.3), Loudness.Soft);

        public static readonly SoundAsset WindChimes = Once("bell/wind-chimes", 2.6, t => t
            .Notes(Instruments.Glockenspiel, 0.13, "A6 E6:2 G6 D6:.5 C7:2.5 E6 A6").Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Bicycle = Once("bell/bicycle", 1.2, t => t
            .Repeat(2, 0.28, _ => t.Repeat(4, 0.035, _ => t.Strike(Resonator.Bell, 2093, 0.8))), Loudness.Soft);
    }

    public static class Clock
    {
        public static readonly SoundAsset Ticking = Loop("clock/ticking", 2, t => t.TickTock(2), Loudness.Faint);
        public static readonly SoundAsset TickTock = Once("clock/tick-tock", 1.7, t => t.TickTock(2), Loudness.Soft);

        public static readonly SoundAsset Chimes = Once("clock/chimes", 3, t => t
            .Notes(Instruments.Glockenspiel, 0.42, "E5 C5 D5 G4").Echo(0.3));

        public static readonly SoundAsset WindUp = Once("clock/wind-up", 0.9, t => t
            .Repeat(3, 0.3, _ => t.Creak(0.18, 45, 1300)), Loudness.Soft);

        public static readonly SoundAsset Cuckoo = Once("clock/cuckoo", 1.7, t => t
            .Tick(700, 0.4).At(0.1).Repeat(2, 0.75, _ => t.Hoot(0.18, 740).At(0.24).Hoot(0.32, 587)).Echo(0.15));

        public static readonly SoundAsset Alarm = Loop("clock/alarm", 1.2, t => t
            .Repeat(14, 0.055, turn => t.Strike(Resonator.Bell, turn % 2 == 0 ? 1568 : 1760, 0.35)));
    }

    public static class Water
    {
        public static readonly SoundAsset Drip = Once("water/drip", 0.35, t => t.Bubble(880).Echo(0.3), Loudness.Soft);
        public static readonly SoundAsset Bubbles = Once("water/bubbles", 0.8, t => t.Bubbles(10, 0.65, 350, 1000));

        public static readonly SoundAsset Squirt = Once("water/squirt", 0.35, t => t
            .Noise(0.28, [1400, 3400], 0.7, Envelope.Puff, 3).Bubbles(3, 0.15, 600, 1100), Loudness.Soft);

        public static readonly SoundAsset Spray = Once("water/spray", 0.4, t => t
            .Noise(0.38, [4200, 5200], 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Running = Loop("water/running", 3, t => t
            .Wash(2100, 0.3, 0.7).Bubbles(150, 3, 600, 1900, 0.5));

        public static readonly SoundAsset Pouring = Loop("water/pouring", 2, t => t.Wash(1300, 0.12).Bubbles(60, 2, 350, 1000));
        public static readonly SoundAsset Shower = Loop("water/shower", 3, t => t.Wash(3800, 1, 0.6).Crackle(160, 3, 2500, 0.8));
        public static readonly SoundAsset Boiling = Loop("water/boiling", 3, t => t.Wash(420, 0.2).Bubbles(55, 3, 200, 620));

        public static readonly SoundAsset Splash = Once("water/splash", 1, t => t
            .Bubble(190).Noise(0.7, [800, 2400, 3000], 0.8, Envelope.Puff, 0.7).At(0.12).Bubbles(16, 0.7, 500, 1700, 0.5));

        public static readonly SoundAsset Fill = Once("water/fill", 1.5, t => t
            .Noise(1.4, [700, 1700], 0.2, Envelope.Gentle, 4)
            .Scatter(30, 1.3, full => t.Bubble((350 + 600 * full) * t.Random(0.9, 1.2), 0.6)));

        public static readonly SoundAsset Drain = Once("water/drain", 1.7, t => t
            .Whoosh(1.5, [900, 350], 0.3).Scatter(13, 1.4, gone => t.Bubble((480 - 280 * gone) * t.Random(0.9, 1.15))));

        public static readonly SoundAsset Flush = Once("water/flush", 2.8, t => t
            .Tick(520).At(0.08).Noise(2.2, [700, 1700, 1100, 450], 0.7, new(0.2, 1.2), 0.9, new(6, 0.2))
            .Bubbles(40, 1.8, 400, 1200, 0.4).At(1.8).Bubbles(6, 0.7, 170, 380, 0.8));
    }

    public static class Kitchen
    {
        public static readonly SoundAsset FridgeHum = Loop("kitchen/fridge-hum", 2, t => t
            .Drone(100, 1, Timbre.Reedy, new(1, 0.1)).Wash(500, 0.15), Loudness.Faint);

        public static readonly SoundAsset Sizzle = Loop("kitchen/sizzle", 3, t => t.Wash(5200, 0.4).Crackle(130, 3, 4200));

        public static readonly SoundAsset Blender = Loop("kitchen/blender", 2, t => t
            .Motor(190, 13, air: 0.6).Bubbles(20, 2, 300, 700, 0.6));

        public static readonly SoundAsset Fan = Loop("kitchen/fan", 2, t => t
            .Wash(600, 1, 0.7, new(14, 0.2)).Drone(120, 0.3, Timbre.Round));

        public static readonly SoundAsset Ding = Once("kitchen/ding", 1.5, t => t
            .Strike(Chime, 1568, 1.5).Strike(Chime, 1572, 1.3, 0.4));

        public static readonly SoundAsset Stir = Once("kitchen/stir", 0.9, t => t
            .Repeat(4, 0.17, turn => t.Strike(China, 1500 + 120 * (turn % 2), 0.3)), Loudness.Soft);

        public static readonly SoundAsset Shake = Once("kitchen/shake", 0.5, t => t
            .Repeat(3, 0.14, _ => Instruments.Shaker(t, 0, 0, 1)), Loudness.Soft);

        public static readonly SoundAsset Steam = Once("kitchen/steam", 1, t => t
            .Noise(1, [3000, 4600], 1, new(0.08, 0.5, 1)), Loudness.Soft);

        public static readonly SoundAsset Toaster = Once("kitchen/toaster", 0.6, t => t
            .Tick(640).Strike(Metal, 880, 0.3, 0.4)
            .Tone(0.5, [240, 520, 600], 0.6, timbre: Timbre.Hollow, vibrato: new(22, 0.07)));

        public static readonly SoundAsset Kettle = Once("kitchen/kettle", 2, t => t
            .Noise(2, 3200, 0.2, Envelope.Swell)
            .Tone(2, [1100, 1500, 1600, 1580], 1, new(0.7, 0.4), vibrato: new(7, 0.008)), Loudness.Soft);
    }

    public static class Food
    {
        public static readonly SoundAsset[] Bite = Takes("food/bite", 0.3, (t, size) => t
            .Crackle(16, 0.16, 1900 * size, fading: 0.7).Thud(200 * size, 0.5));

        public static readonly SoundAsset[] Munch = Takes("food/munch", 0.65, (t, size) => t
            .Repeat(3, 0.19, _ => t.Crackle(6, 0.07, 1300 * size, 0.5).Say(new(220 * size, 1.2), "amm", 0.15, [1.1, 0.9], 0.7)));

        public static readonly SoundAsset[] Gulp = Takes("food/gulp", 0.7, (t, size) => t
            .Repeat(3, 0.2, turn => t.Tone(0.15, Contour.Through(300, 170, 400) * (size + 0.08 * turn), 1, new(0.01, 0.04, 1.5),
                Timbre.Round)));

        public static readonly SoundAsset Slurp = Once("food/slurp", 0.6, t => t
            .Noise(0.55, [700, 1200, 2600], 1, Envelope.Gentle, 6, new(28, 0.7)), Loudness.Soft);
    }

    public static class House
    {
        public static readonly SoundAsset Fire = Loop("house/fire", 5, t => t
            .Wash(240, 0.35, tremolo: new(0.6, 0.3)).Wash(1500, 0.04).Crackle(46, 5, 2300));

        public static readonly SoundAsset Ignite = Once("house/ignite", 0.9, t => t
            .Crackle(10, 0.12, 3200, 0.5).At(0.1).Noise(0.75, [220, 700, 300], 1, new(0.08, 0.3, 2)));

        public static readonly SoundAsset BlowOut = Once("house/blow-out", 0.4, t => t
            .Noise(0.38, [1300, 600], 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Vacuum = Loop("house/vacuum", 2, t => t
            .Wash(1100, 1, 0.8).Drone(330, 0.3, Timbre.Reedy));

        public static readonly SoundAsset HairDryer = Loop("house/hair-dryer", 2, t => t
            .Wash(1900, 1, 0.6).Drone(470, 0.15, Timbre.Round));

        public static readonly SoundAsset Machine = Loop("house/machine", 2, t => t
            .Motor(110, 8).Repeat(8, 0.25, _ => t.Tick(700, 0.6)));

        public static readonly SoundAsset Scrub = Once("house/scrub", 0.75, t => t
            .Repeat(4, 0.17, turn => t.Whoosh(0.17, 2600 + 900 * (turn % 2))), Loudness.Soft);

        public static readonly SoundAsset Snip = Once("house/snip", 0.4, t => t
            .Repeat(2, 0.18, _ => t.Whoosh(0.07, [3000, 5000], 0.5).At(0.06).Tick(1800)), Loudness.Soft);

        public static readonly SoundAsset Page = Once("house/page", 0.4, t => t
            .Whoosh(0.3, [1500, 3400], 0.6).At(0.18).Crackle(5, 0.14, 2600, 0.6), Loudness.Soft);

        public static readonly SoundAsset Camera = Once("house/camera", 0.25, t => t
            .Tick(1500).Noise(0.05, 3500, 0.4).At(0.09).Tick(1050).Noise(0.07, 2600, 0.4));

        public static readonly SoundAsset Static = Once("house/static", 0.3, t => t
            .Noise(0.28, 2400, 1, Envelope.Held, 0.5).Tone(0.28, [1400, 600, 1100], 0.4, Envelope.Swell), Loudness.Soft);

        public static readonly SoundAsset WashingMachine = Loop("house/washing-machine", 3, t => t
            .Drone(84, 0.4, Timbre.Reedy, new(1, 0.4)).Wash(800, 0.6, tremolo: new(1, 0.8)).Bubbles(24, 3, 250, 700, 0.6));
    }

    public static class Shop
    {
        public static readonly SoundAsset Scan = Once("shop/scan", 0.16, t => t
            .Tone(0.14, 1760, 1, Envelope.Held), Loudness.Soft);

        public static readonly SoundAsset Coins = Once("shop/coins", 0.8, t => t
            .Clatter(Metal, 8, 0.4, 2100, 0.35), Loudness.Soft);

        public static readonly SoundAsset Receipt = Once("shop/receipt", 0.8, t => t
            .Repeat(3, 0.24, _ => t.Creak(0.18, 140, 1400)), Loudness.Soft);

        public static readonly SoundAsset Till = Once("shop/till", 1.4, t => t
            .Tick(640).At(0.07).Knock(330).Clatter(Metal, 4, 0.1, 2000, 0.15).At(0.18).Strike(Resonator.Bell, 1760, 1.2, 0.8));
    }
}
