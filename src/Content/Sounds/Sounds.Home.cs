using static Engine.Resonator;

namespace Content;

public static partial class Sounds
{
    /// <summary>Doors, drawers, curtains and lids.</summary>
    public static class Door
    {
        public static readonly SoundAsset Open = Once("door/open", seconds: 0.65, tape => tape
            .Tick(820)
            .At(0.06).Tick(620, level: 0.7)
            .At(0.12).Creak(0.45, slipsPerSecond: [90, 170, 230], pitch: 640, level: 0.25));

        public static readonly SoundAsset Close = Once("door/close", seconds: 0.5, tape => tape
            .Whoosh(0.16, 500, level: 0.2)
            .At(0.12).Thud(110).Knock(220, level: 0.8)
            .At(0.17).Tick(900, level: 0.5));

        public static readonly SoundAsset Knock = Once("door/knock", seconds: 0.6, tape => tape
            .Repeat(3, interval: 0.17, _ => tape.Knock(300).Thud(150, level: 0.3)));

        public static readonly SoundAsset Locked = Once("door/locked", seconds: 0.4, tape => tape
            .Repeat(3, interval: 0.09, turn => tape.Tick(600 + 70 * turn).Knock(260, level: 0.5)));

        public static readonly SoundAsset Unlock = Once("door/unlock", seconds: 0.5, tape => tape
            .Creak(0.15, slipsPerSecond: 40, pitch: 1500, level: 0.5)
            .At(0.2).Tick(700).Strike(Metal, 1100, ring: 0.25, level: 0.4));

        public static readonly SoundAsset CupboardOpen = Once("door/cupboard-open", seconds: 0.35, tape => tape
            .Knock(520)
            .At(0.04).Creak(0.24, slipsPerSecond: [150, 280], pitch: 860, level: 0.16), Loudness.Soft);

        public static readonly SoundAsset CupboardClose = Once("door/cupboard-close", seconds: 0.28, tape => tape
            .Knock(310).Thud(160, level: 0.4)
            .At(0.05).Tick(800, level: 0.3));

        public static readonly SoundAsset DrawerOpen = Once("door/drawer-open", seconds: 0.5, tape => tape
            .Noise(0.3, [380, 720], level: 0.5, Envelope.Gentle, sharpness: 2, tremolo: new(Rate: 32, Depth: 0.5))
            .At(0.27).Knock(430, level: 0.7), Loudness.Soft);

        public static readonly SoundAsset DrawerClose = Once("door/drawer-close", seconds: 0.45, tape => tape
            .Noise(0.24, [720, 380], level: 0.4, Envelope.Gentle, sharpness: 2, tremolo: new(Rate: 32, Depth: 0.5))
            .At(0.21).Knock(280).Thud(150, level: 0.4));

        public static readonly SoundAsset CurtainOpen = Once("door/curtain-open", seconds: 0.6, tape => tape
            .Whoosh(0.5, [1200, 2800]).Clatter(Plastic, 9, within: 0.45, pitch: 1900, ring: 0.05), Loudness.Soft);

        public static readonly SoundAsset CurtainClose = Once("door/curtain-close", seconds: 0.6, tape => tape
            .Whoosh(0.5, [2600, 1000]).Clatter(Plastic, 9, within: 0.45, pitch: 1700, ring: 0.05), Loudness.Soft);

        public static readonly SoundAsset LidOpen = Once("door/lid-open", seconds: 0.2, tape => tape
            .Tick(680, level: 0.7)
            .At(0.02).Bubble(380), Loudness.Soft);

        public static readonly SoundAsset LidClose = Once("door/lid-close", seconds: 0.25, tape => tape
            .Strike(Plastic, 400, ring: 0.14).Thud(190, level: 0.5)
            .At(0.06).Tick(440, level: 0.3));

        public static readonly SoundAsset Sliding = Once("door/sliding", seconds: 0.8, tape => tape
            .Whoosh(0.65, [350, 800, 500])
            .At(0.58).Thud(170, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Gate = Once("door/gate", seconds: 0.9, tape => tape
            .Strike(Metal, 760, ring: 0.3, level: 0.6)
            .At(0.1).Creak(0.7, slipsPerSecond: [260, 420, 330], pitch: 1100, level: 0.2), Loudness.Soft);

        public static readonly SoundAsset FridgeOpen = Once("door/fridge-open", seconds: 0.6, tape => tape
            .Bubble(170).Noise(0.3, [500, 1500], level: 0.3, Envelope.Puff)
            .At(0.14).Clatter(Glass, 3, within: 0.15, pitch: 1900, ring: 0.25));

        public static readonly SoundAsset FridgeClose = Once("door/fridge-close", seconds: 0.5, tape => tape
            .Thud(115, level: 1.5).Noise(0.14, [900, 300], level: 0.5)
            .At(0.06).Clatter(Glass, 2, within: 0.1, pitch: 1900, ring: 0.2));
    }

    /// <summary>Switches, buttons and levers.</summary>
    public static class Switch
    {
        public static readonly SoundAsset On = Once("switch/on", seconds: 0.12, tape => tape
            .Tick(950, level: 0.6)
            .At(0.035).Tick(1350).Knock(480, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Off = Once("switch/off", seconds: 0.12, tape => tape
            .Tick(1100, level: 0.6)
            .At(0.035).Tick(760).Knock(360, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Button = Once("switch/button", seconds: 0.16, tape => tape
            .Knock(620)
            .At(0.07).Tick(1000, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Knob = Once("switch/knob", seconds: 0.25, tape => tape
            .Repeat(3, interval: 0.06, turn => tape.Tick(1000 + 90 * turn)), Loudness.Soft);

        public static readonly SoundAsset Lamp = Once("switch/lamp", seconds: 0.5, tape => tape
            .Tick(1200)
            .At(0.04).Strike(Tine, 1047, ring: 0.45, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Lever = Once("switch/lever", seconds: 0.45, tape => tape
            .Creak(0.22, slipsPerSecond: 30, pitch: 700, level: 0.6)
            .At(0.24).Knock(300));

        public static readonly SoundAsset Beep = Once("switch/beep", seconds: 0.16, tape => tape
            .Tone(0.15, 1319, level: 1, Envelope.Held, Timbre.Round), Loudness.Soft);
    }

    public static class Bell
    {
        public static readonly SoundAsset Desk = Once("bell/desk", seconds: 1.8, tape => tape
            .Strike(Resonator.Bell, 1319, ring: 1.8).Tick(900, level: 0.3));

        public static readonly SoundAsset Hand = Once("bell/hand", seconds: 1.6, tape => tape
            .Repeat(4, interval: 0.15, turn => tape.Strike(Resonator.Bell, 1175, ring: 1.1, level: 1 - 0.3 * (turn % 2))));

        public static readonly SoundAsset Door = Once("bell/door", seconds: 2.2, tape => tape
            .Strike(Chime, 659, ring: 1.6)
            .At(0.45).Strike(Chime, 523, ring: 1.75)
            .Echo(0.2));

        public static readonly SoundAsset Shop = Once("bell/shop", seconds: 1.4, tape => tape
            .Notes(Instruments.Glockenspiel, beat: 0.07, "G6 E6 C7 G6 E6"), Loudness.Soft);

        public static readonly SoundAsset Tower = Once("bell/tower", seconds: 3.5, tape => tape
            .Strike(Resonator.Bell, 330, ring: 3.5)
            .Echo(0.3));

        public static readonly SoundAsset Jingle = Once("bell/jingle", seconds: 0.8, tape => tape
            .Clatter(Metal, 16, within: 0.45, pitch: 2600, ring: 0.3), Loudness.Soft);

        public static readonly SoundAsset WindChimes = Once("bell/wind-chimes", seconds: 2.6, tape => tape
            .Notes(Instruments.Glockenspiel, beat: 0.13, "A6 E6:2 G6 D6:.5 C7:2.5 E6 A6")
            .Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Bicycle = Once("bell/bicycle", seconds: 1.2, tape => tape
            .Repeat(2, interval: 0.28, _ => tape.Repeat(4, interval: 0.035, _ => tape.Strike(Resonator.Bell, 2093, ring: 0.8))),
            Loudness.Soft);
    }

    public static class Clock
    {
        public static readonly SoundAsset Ticking = Loop("clock/ticking", seconds: 2, tape => tape
            .TickTock(2), Loudness.Faint);
        public static readonly SoundAsset TickTock = Once("clock/tick-tock", seconds: 1.7, tape => tape
            .TickTock(2), Loudness.Soft);

        public static readonly SoundAsset Chimes = Once("clock/chimes", seconds: 3, tape => tape
            .Notes(Instruments.Glockenspiel, beat: 0.42, "E5 C5 D5 G4")
            .Echo(0.3));

        public static readonly SoundAsset WindUp = Once("clock/wind-up", seconds: 0.9, tape => tape
            .Repeat(3, interval: 0.3, _ => tape.Creak(0.18, slipsPerSecond: 45, pitch: 1300)), Loudness.Soft);

        public static readonly SoundAsset Cuckoo = Once("clock/cuckoo", seconds: 1.7, tape => tape
            .Tick(700, level: 0.4)
            .At(0.1).Repeat(2, interval: 0.75, _ => tape.Hoot(0.18, 740).At(0.24).Hoot(0.32, 587))
            .Echo(0.15));

        public static readonly SoundAsset Alarm = Loop("clock/alarm", seconds: 1.2, tape => tape
            .Repeat(14, interval: 0.055, turn => tape.Strike(Resonator.Bell, turn % 2 == 0 ? 1568 : 1760, ring: 0.35)));
    }

    public static class Water
    {
        public static readonly SoundAsset Drip = Once("water/drip", seconds: 0.35, tape => tape
            .Bubble(880).Echo(0.3), Loudness.Soft);
        public static readonly SoundAsset Bubbles = Once("water/bubbles", seconds: 0.8, tape => tape
            .Bubbles(10, within: 0.65, lowest: 350, highest: 1000));

        public static readonly SoundAsset Squirt = Once("water/squirt", seconds: 0.35, tape => tape
            .Noise(0.28, [1400, 3400], level: 0.7, Envelope.Puff, sharpness: 3)
            .Bubbles(3, within: 0.15, lowest: 600, highest: 1100), Loudness.Soft);

        public static readonly SoundAsset Spray = Once("water/spray", seconds: 0.4, tape => tape
            .Noise(0.38, [4200, 5200], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Running = Loop("water/running", seconds: 3, tape => tape
            .Wash(2100, level: 0.3, sharpness: 0.7)
            .Bubbles(150, within: 3, lowest: 600, highest: 1900, level: 0.5));

        public static readonly SoundAsset Pouring = Loop("water/pouring", seconds: 2, tape => tape
            .Wash(1300, level: 0.12).Bubbles(60, within: 2, lowest: 350, highest: 1000));
        public static readonly SoundAsset Shower = Loop("water/shower", seconds: 3, tape => tape
            .Wash(3800, level: 1, sharpness: 0.6).Crackle(160, within: 3, pitch: 2500, level: 0.8));
        public static readonly SoundAsset Boiling = Loop("water/boiling", seconds: 3, tape => tape
            .Wash(420, level: 0.2).Bubbles(55, within: 3, lowest: 200, highest: 620));

        public static readonly SoundAsset Splash = Once("water/splash", seconds: 1, tape => tape
            .Bubble(190).Noise(0.7, [800, 2400, 3000], level: 0.8, Envelope.Puff, sharpness: 0.7)
            .At(0.12).Bubbles(16, within: 0.7, lowest: 500, highest: 1700, level: 0.5));

        public static readonly SoundAsset Fill = Once("water/fill", seconds: 1.5, tape => tape
            .Noise(1.4, [700, 1700], level: 0.2, Envelope.Gentle, sharpness: 4)
            .Scatter(30, within: 1.3, elapsed => tape.Bubble((350 + 600 * elapsed) * tape.Random(0.9, 1.2), level: 0.6)));

        public static readonly SoundAsset Drain = Once("water/drain", seconds: 1.7, tape => tape
            .Whoosh(1.5, [900, 350], level: 0.3)
            .Scatter(13, within: 1.4, elapsed => tape.Bubble((480 - 280 * elapsed) * tape.Random(0.9, 1.15))));

        public static readonly SoundAsset Flush = Once("water/flush", seconds: 2.8, tape => tape
            .Tick(520)
            .At(0.08)
            .Noise(2.2, [700, 1700, 1100, 450], level: 0.7, new(Attack: 0.2, Release: 1.2), sharpness: 0.9,
                tremolo: new(Rate: 6, Depth: 0.2))
            .Bubbles(40, within: 1.8, lowest: 400, highest: 1200, level: 0.4)
            .At(1.8).Bubbles(6, within: 0.7, lowest: 170, highest: 380, level: 0.8));
    }

    public static class Kitchen
    {
        public static readonly SoundAsset FridgeHum = Loop("kitchen/fridge-hum", seconds: 2, tape => tape
            .Drone(100, level: 1, Timbre.Reedy, tremolo: new(Rate: 1, Depth: 0.1)).Wash(500, level: 0.15), Loudness.Faint);

        public static readonly SoundAsset Sizzle = Loop("kitchen/sizzle", seconds: 3, tape => tape
            .Wash(5200, level: 0.4).Crackle(130, within: 3, pitch: 4200));

        public static readonly SoundAsset Blender = Loop("kitchen/blender", seconds: 2, tape => tape
            .Motor(190, beatsPerSecond: 13, air: 0.6)
            .Bubbles(20, within: 2, lowest: 300, highest: 700, level: 0.6));

        public static readonly SoundAsset Fan = Loop("kitchen/fan", seconds: 2, tape => tape
            .Wash(600, level: 1, sharpness: 0.7, tremolo: new(Rate: 14, Depth: 0.2))
            .Drone(120, level: 0.3, Timbre.Round));

        public static readonly SoundAsset Ding = Once("kitchen/ding", seconds: 1.5, tape => tape
            .Strike(Chime, 1568, ring: 1.5).Strike(Chime, 1572, ring: 1.3, level: 0.4));

        public static readonly SoundAsset Stir = Once("kitchen/stir", seconds: 0.9, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Strike(China, 1500 + 120 * (turn % 2), ring: 0.3)), Loudness.Soft);

        public static readonly SoundAsset Shake = Once("kitchen/shake", seconds: 0.5, tape => tape
            .Repeat(3, interval: 0.14, _ => Instruments.Shaker(tape, 0, 0, 1)), Loudness.Soft);

        public static readonly SoundAsset Steam = Once("kitchen/steam", seconds: 1, tape => tape
            .Noise(1, [3000, 4600], level: 1, new(Attack: 0.08, Release: 0.5, Decay: 1)), Loudness.Soft);

        public static readonly SoundAsset Toaster = Once("kitchen/toaster", seconds: 0.6, tape => tape
            .Tick(640).Strike(Metal, 880, ring: 0.3, level: 0.4)
            .Tone(0.5, [240, 520, 600], level: 0.6, timbre: Timbre.Hollow, vibrato: new(Rate: 22, Depth: 0.07)));

        public static readonly SoundAsset Kettle = Once("kitchen/kettle", seconds: 2, tape => tape
            .Noise(2, 3200, level: 0.2, Envelope.Swell)
            .Tone(2, [1100, 1500, 1600, 1580], level: 1, new(Attack: 0.7, Release: 0.4), vibrato: new(Rate: 7, Depth: 0.008)),
            Loudness.Soft);
    }

    public static class Food
    {
        public static readonly SoundAsset[] Bite = Takes("food/bite", seconds: 0.3, (tape, factor) => tape
            .Crackle(16, within: 0.16, pitch: 1900 * factor, fading: 0.7).Thud(200 * factor, level: 0.5));

        public static readonly SoundAsset[] Munch = Takes("food/munch", seconds: 0.65, (tape, factor) => tape
            .Repeat(3, interval: 0.19, _ => tape
                .Crackle(6, within: 0.07, pitch: 1300 * factor, level: 0.5)
                .Say(new(220 * factor, FormantScale: 1.2), "amm", 0.15, melody: [1.1, 0.9], level: 0.7)));

        public static readonly SoundAsset[] Gulp = Takes("food/gulp", seconds: 0.7, (tape, factor) => tape
            .Repeat(3, interval: 0.2, turn => tape
                .Tone(0.15, Contour.Through(300, 170, 400) * (factor + 0.08 * turn), level: 1,
                    new(Attack: 0.01, Release: 0.04, Decay: 1.5), Timbre.Round)));

        public static readonly SoundAsset Slurp = Once("food/slurp", seconds: 0.6, tape => tape
            .Noise(0.55, [700, 1200, 2600], level: 1, Envelope.Gentle, sharpness: 6, tremolo: new(Rate: 28, Depth: 0.7)), Loudness.Soft);
    }

    public static class House
    {
        public static readonly SoundAsset Fire = Loop("house/fire", seconds: 5, tape => tape
            .Wash(240, level: 0.35, tremolo: new(Rate: 0.6, Depth: 0.3)).Wash(1500, level: 0.04)
            .Crackle(46, within: 5, pitch: 2300));

        public static readonly SoundAsset Ignite = Once("house/ignite", seconds: 0.9, tape => tape
            .Crackle(10, within: 0.12, pitch: 3200, level: 0.5)
            .At(0.1).Noise(0.75, [220, 700, 300], level: 1, new(Attack: 0.08, Release: 0.3, Decay: 2)));

        public static readonly SoundAsset BlowOut = Once("house/blow-out", seconds: 0.4, tape => tape
            .Noise(0.38, [1300, 600], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Vacuum = Loop("house/vacuum", seconds: 2, tape => tape
            .Wash(1100, level: 1, sharpness: 0.8).Drone(330, level: 0.3, Timbre.Reedy));

        public static readonly SoundAsset HairDryer = Loop("house/hair-dryer", seconds: 2, tape => tape
            .Wash(1900, level: 1, sharpness: 0.6).Drone(470, level: 0.15, Timbre.Round));

        public static readonly SoundAsset Machine = Loop("house/machine", seconds: 2, tape => tape
            .Motor(110, beatsPerSecond: 8).Repeat(8, interval: 0.25, _ => tape.Tick(700, level: 0.6)));

        public static readonly SoundAsset Scrub = Once("house/scrub", seconds: 0.75, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Whoosh(0.17, 2600 + 900 * (turn % 2))), Loudness.Soft);

        public static readonly SoundAsset Snip = Once("house/snip", seconds: 0.4, tape => tape
            .Repeat(2, interval: 0.18, _ => tape.Whoosh(0.07, [3000, 5000], level: 0.5).At(0.06).Tick(1800)), Loudness.Soft);

        public static readonly SoundAsset Page = Once("house/page", seconds: 0.4, tape => tape
            .Whoosh(0.3, [1500, 3400], level: 0.6)
            .At(0.18).Crackle(5, within: 0.14, pitch: 2600, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Camera = Once("house/camera", seconds: 0.25, tape => tape
            .Tick(1500).Noise(0.05, 3500, level: 0.4)
            .At(0.09).Tick(1050).Noise(0.07, 2600, level: 0.4));

        public static readonly SoundAsset Static = Once("house/static", seconds: 0.3, tape => tape
            .Noise(0.28, 2400, level: 1, Envelope.Held, sharpness: 0.5)
            .Tone(0.28, [1400, 600, 1100], level: 0.4, Envelope.Swell), Loudness.Soft);

        public static readonly SoundAsset WashingMachine = Loop("house/washing-machine", seconds: 3, tape => tape
            .Drone(84, level: 0.4, Timbre.Reedy, tremolo: new(Rate: 1, Depth: 0.4))
            .Wash(800, level: 0.6, tremolo: new(Rate: 1, Depth: 0.8))
            .Bubbles(24, within: 3, lowest: 250, highest: 700, level: 0.6));
    }

    public static class Shop
    {
        public static readonly SoundAsset Scan = Once("shop/scan", seconds: 0.16, tape => tape
            .Tone(0.14, 1760, level: 1, Envelope.Held), Loudness.Soft);

        public static readonly SoundAsset Coins = Once("shop/coins", seconds: 0.8, tape => tape
            .Clatter(Metal, 8, within: 0.4, pitch: 2100, ring: 0.35), Loudness.Soft);

        public static readonly SoundAsset Receipt = Once("shop/receipt", seconds: 0.8, tape => tape
            .Repeat(3, interval: 0.24, _ => tape.Creak(0.18, slipsPerSecond: 140, pitch: 1400)), Loudness.Soft);

        public static readonly SoundAsset Till = Once("shop/till", seconds: 1.4, tape => tape
            .Tick(640)
            .At(0.07).Knock(330).Clatter(Metal, 4, within: 0.1, pitch: 2000, ring: 0.15)
            .At(0.18).Strike(Resonator.Bell, 1760, ring: 1.2, level: 0.8));
    }
}
