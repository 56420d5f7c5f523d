using static Engine.Resonator;

namespace Content;

public static partial class Sounds
{
    /// <summary>Doors, drawers, curtains and lids.</summary>
    public static class Door
    {
        public static readonly SoundAsset Open = Once("door/open", seconds: 0.65, tape => tape
            .Tick(hertz: 820)
            .AtSecond(0.06).Tick(hertz: 620, level: 0.7)
            .AtSecond(0.12).Creak(seconds: 0.45, slipsPerSecond: [90, 170, 230], hertz: 640, level: 0.25));

        public static readonly SoundAsset Close = Once("door/close", seconds: 0.5, tape => tape
            .Whoosh(seconds: 0.16, hertz: 500, level: 0.2)
            .AtSecond(0.12).Thud(hertz: 110).Knock(hertz: 220, level: 0.8)
            .AtSecond(0.17).Tick(hertz: 900, level: 0.5));

        public static readonly SoundAsset Knock = Once("door/knock", seconds: 0.6, tape => tape
            .Repeat(3, interval: 0.17, _ => tape.Knock(hertz: 300).Thud(hertz: 150, level: 0.3)));

        public static readonly SoundAsset Locked = Once("door/locked", seconds: 0.4, tape => tape
            .Repeat(3, interval: 0.09, turn => tape.Tick(hertz: 600 + 70 * turn).Knock(hertz: 260, level: 0.5)));

        public static readonly SoundAsset Unlock = Once("door/unlock", seconds: 0.5, tape => tape
            .Creak(seconds: 0.15, slipsPerSecond: 40, hertz: 1500, level: 0.5)
            .AtSecond(0.2).Tick(hertz: 700).Strike(Metal, hertz: 1100, ring: 0.25, level: 0.4));

        public static readonly SoundAsset CupboardOpen = Once("door/cupboard-open", seconds: 0.35, tape => tape
            .Knock(hertz: 520)
            .AtSecond(0.04).Creak(seconds: 0.24, slipsPerSecond: [150, 280], hertz: 860, level: 0.16), Loudness.Soft);

        public static readonly SoundAsset CupboardClose = Once("door/cupboard-close", seconds: 0.28, tape => tape
            .Knock(hertz: 310).Thud(hertz: 160, level: 0.4)
            .AtSecond(0.05).Tick(hertz: 800, level: 0.3));

        public static readonly SoundAsset DrawerOpen = Once("door/drawer-open", seconds: 0.5, tape => tape
            .Noise(seconds: 0.3, hertz: [380, 720], level: 0.5, Envelope.Gentle, sharpness: 2, tremolo: new(Rate: 32, Depth: 0.5))
            .AtSecond(0.27).Knock(hertz: 430, level: 0.7), Loudness.Soft);

        public static readonly SoundAsset DrawerClose = Once("door/drawer-close", seconds: 0.45, tape => tape
            .Noise(seconds: 0.24, hertz: [720, 380], level: 0.4, Envelope.Gentle, sharpness: 2, tremolo: new(Rate: 32, Depth: 0.5))
            .AtSecond(0.21).Knock(hertz: 280).Thud(hertz: 150, level: 0.4));

        public static readonly SoundAsset CurtainOpen = Once("door/curtain-open", seconds: 0.6, tape => tape
            .Whoosh(seconds: 0.5, hertz: [1200, 2800]).Clatter(Plastic, count: 9, within: 0.45, hertz: 1900, ring: 0.05), Loudness.Soft);

        public static readonly SoundAsset CurtainClose = Once("door/curtain-close", seconds: 0.6, tape => tape
            .Whoosh(seconds: 0.5, hertz: [2600, 1000]).Clatter(Plastic, count: 9, within: 0.45, hertz: 1700, ring: 0.05), Loudness.Soft);

        public static readonly SoundAsset LidOpen = Once("door/lid-open", seconds: 0.2, tape => tape
            .Tick(hertz: 680, level: 0.7)
            .AtSecond(0.02).Bubble(hertz: 380), Loudness.Soft);

        public static readonly SoundAsset LidClose = Once("door/lid-close", seconds: 0.25, tape => tape
            .Strike(Plastic, hertz: 400, ring: 0.14).Thud(hertz: 190, level: 0.5)
            .AtSecond(0.06).Tick(hertz: 440, level: 0.3));

        public static readonly SoundAsset Sliding = Once("door/sliding", seconds: 0.8, tape => tape
            .Whoosh(seconds: 0.65, hertz: [350, 800, 500])
            .AtSecond(0.58).Thud(hertz: 170, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Gate = Once("door/gate", seconds: 0.9, tape => tape
            .Strike(Metal, hertz: 760, ring: 0.3, level: 0.6)
            .AtSecond(0.1).Creak(seconds: 0.7, slipsPerSecond: [260, 420, 330], hertz: 1100, level: 0.2), Loudness.Soft);

        public static readonly SoundAsset FridgeOpen = Once("door/fridge-open", seconds: 0.6, tape => tape
            .Bubble(hertz: 170).Noise(seconds: 0.3, hertz: [500, 1500], level: 0.3, Envelope.Puff)
            .AtSecond(0.14).Clatter(Glass, count: 3, within: 0.15, hertz: 1900, ring: 0.25));

        public static readonly SoundAsset FridgeClose = Once("door/fridge-close", seconds: 0.5, tape => tape
            .Thud(hertz: 115, level: 1.5).Noise(seconds: 0.14, hertz: [900, 300], level: 0.5)
            .AtSecond(0.06).Clatter(Glass, count: 2, within: 0.1, hertz: 1900, ring: 0.2));
    }

    /// <summary>Switches, buttons and levers.</summary>
    public static class Switch
    {
        public static readonly SoundAsset On = Once("switch/on", seconds: 0.12, tape => tape
            .Tick(hertz: 950, level: 0.6)
            .AtSecond(0.035).Tick(hertz: 1350).Knock(hertz: 480, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Off = Once("switch/off", seconds: 0.12, tape => tape
            .Tick(hertz: 1100, level: 0.6)
            .AtSecond(0.035).Tick(hertz: 760).Knock(hertz: 360, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Button = Once("switch/button", seconds: 0.16, tape => tape
            .Knock(hertz: 620)
            .AtSecond(0.07).Tick(hertz: 1000, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Knob = Once("switch/knob", seconds: 0.25, tape => tape
            .Repeat(3, interval: 0.06, turn => tape.Tick(hertz: 1000 + 90 * turn)), Loudness.Soft);

        public static readonly SoundAsset Lamp = Once("switch/lamp", seconds: 0.5, tape => tape
            .Tick(hertz: 1200)
            .AtSecond(0.04).Strike(Tine, hertz: 1047, ring: 0.45, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Lever = Once("switch/lever", seconds: 0.45, tape => tape
            .Creak(seconds: 0.22, slipsPerSecond: 30, hertz: 700, level: 0.6)
            .AtSecond(0.24).Knock(hertz: 300));

        public static readonly SoundAsset Beep = Once("switch/beep", seconds: 0.16, tape => tape
            .Tone(seconds: 0.15, hertz: 1319, level: 1, Envelope.Held, Timbre.Round), Loudness.Soft);
    }

    public static class Bell
    {
        public static readonly SoundAsset Desk = Once("bell/desk", seconds: 1.8, tape => tape
            .Strike(Resonator.Bell, hertz: 1319, ring: 1.8).Tick(hertz: 900, level: 0.3));

        public static readonly SoundAsset Hand = Once("bell/hand", seconds: 1.6, tape => tape
            .Repeat(4, interval: 0.15, turn => tape.Strike(Resonator.Bell, hertz: 1175, ring: 1.1, level: 1 - 0.3 * (turn % 2))));

        public static readonly SoundAsset Door = Once("bell/door", seconds: 2.2, tape => tape
            .Strike(Chime, hertz: 659, ring: 1.6)
            .AtSecond(0.45).Strike(Chime, hertz: 523, ring: 1.75)
            .Echo(share: 0.2));

        public static readonly SoundAsset Shop = Once("bell/shop", seconds: 1.4, tape => tape
            .Notes(Instruments.Glockenspiel, beatSeconds: 0.07, "G6 E6 C7 G6 E6"), Loudness.Soft);

        public static readonly SoundAsset Tower = Once("bell/tower", seconds: 3.5, tape => tape
            .Strike(Resonator.Bell, hertz: 330, ring: 3.5)
            .Echo(share: 0.3));

        public static readonly SoundAsset Jingle = Once("bell/jingle", seconds: 0.8, tape => tape
            .Clatter(Metal, count: 16, within: 0.45, hertz: 2600, ring: 0.3), Loudness.Soft);

        public static readonly SoundAsset WindChimes = Once("bell/wind-chimes", seconds: 2.6, tape => tape
            .Notes(Instruments.Glockenspiel, beatSeconds: 0.13, "A6 E6:2 G6 D6:.5 C7:2.5 E6 A6")
            .Echo(share: 0.3), Loudness.Soft);

        public static readonly SoundAsset Bicycle = Once("bell/bicycle", seconds: 1.2, tape => tape
            .Repeat(2, interval: 0.28, _ => tape.Repeat(4, interval: 0.035, _ => tape.Strike(Resonator.Bell, hertz: 2093, ring: 0.8))),
        Loudness.Soft);
    }

    public static class Clock
    {
        public static readonly SoundAsset Ticking = Loop("clock/ticking", seconds: 2, tape => tape
            .TickTock(seconds: 2), Loudness.Faint);
        public static readonly SoundAsset TickTock = Once("clock/tick-tock", seconds: 1.7, tape => tape
            .TickTock(seconds: 2), Loudness.Soft);

        public static readonly SoundAsset Chimes = Once("clock/chimes", seconds: 3, tape => tape
            .Notes(Instruments.Glockenspiel, beatSeconds: 0.42, "E5 C5 D5 G4")
            .Echo(share: 0.3));

        public static readonly SoundAsset WindUp = Once("clock/wind-up", seconds: 0.9, tape => tape
            .Repeat(3, interval: 0.3, _ => tape.Creak(seconds: 0.18, slipsPerSecond: 45, hertz: 1300)), Loudness.Soft);

        public static readonly SoundAsset Cuckoo = Once("clock/cuckoo", seconds: 1.7, tape => tape
            .Tick(hertz: 700, level: 0.4)
            .AtSecond(0.1)
            .Repeat(2, interval: 0.75, _ => tape.Hoot(seconds: 0.18, hertz: 740).AtSecond(0.24).Hoot(seconds: 0.32, hertz: 587))
            .Echo(share: 0.15));

        public static readonly SoundAsset Alarm = Loop("clock/alarm", seconds: 1.2, tape => tape
            .Repeat(14, interval: 0.055, turn => tape.Strike(Resonator.Bell, hertz: turn % 2 == 0 ? 1568 : 1760, ring: 0.35)));
    }

    public static class Water
    {
        public static readonly SoundAsset Drip = Once("water/drip", seconds: 0.35, tape => tape
            .Bubble(hertz: 880).Echo(share: 0.3), Loudness.Soft);
        public static readonly SoundAsset Bubbles = Once("water/bubbles", seconds: 0.8, tape => tape
            .Bubbles(count: 10, within: 0.65, lowestHertz: 350, highestHertz: 1000));

        public static readonly SoundAsset Squirt = Once("water/squirt", seconds: 0.35, tape => tape
            .Noise(seconds: 0.28, hertz: [1400, 3400], level: 0.7, Envelope.Puff, sharpness: 3)
            .Bubbles(count: 3, within: 0.15, lowestHertz: 600, highestHertz: 1100), Loudness.Soft);

        public static readonly SoundAsset Spray = Once("water/spray", seconds: 0.4, tape => tape
            .Noise(seconds: 0.38, hertz: [4200, 5200], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Running = Loop("water/running", seconds: 3, tape => tape
            .Wash(hertz: 2100, level: 0.3, sharpness: 0.7)
            .Bubbles(count: 150, within: 3, lowestHertz: 600, highestHertz: 1900, level: 0.5));

        public static readonly SoundAsset Pouring = Loop("water/pouring", seconds: 2, tape => tape
            .Wash(hertz: 1300, level: 0.12).Bubbles(count: 60, within: 2, lowestHertz: 350, highestHertz: 1000));
        public static readonly SoundAsset Shower = Loop("water/shower", seconds: 3, tape => tape
            .Wash(hertz: 3800, level: 1, sharpness: 0.6).Crackle(count: 160, within: 3, hertz: 2500, level: 0.8));
        public static readonly SoundAsset Boiling = Loop("water/boiling", seconds: 3, tape => tape
            .Wash(hertz: 420, level: 0.2).Bubbles(count: 55, within: 3, lowestHertz: 200, highestHertz: 620));

        public static readonly SoundAsset Splash = Once("water/splash", seconds: 1, tape => tape
            .Bubble(hertz: 190).Noise(seconds: 0.7, hertz: [800, 2400, 3000], level: 0.8, Envelope.Puff, sharpness: 0.7)
            .AtSecond(0.12).Bubbles(count: 16, within: 0.7, lowestHertz: 500, highestHertz: 1700, level: 0.5));

        public static readonly SoundAsset Fill = Once("water/fill", seconds: 1.5, tape => tape
            .Noise(seconds: 1.4, hertz: [700, 1700], level: 0.2, Envelope.Gentle, sharpness: 4)
            .Scatter(count: 30, within: 1.3, progress => tape.Bubble(hertz: (350 + 600 * progress) * tape.Random(0.9, 1.2), level: 0.6)));

        public static readonly SoundAsset Drain = Once("water/drain", seconds: 1.7, tape => tape
            .Whoosh(seconds: 1.5, hertz: [900, 350], level: 0.3)
            .Scatter(count: 13, within: 1.4, progress => tape.Bubble(hertz: (480 - 280 * progress) * tape.Random(0.9, 1.15))));

        public static readonly SoundAsset Flush = Once("water/flush", seconds: 2.8, tape => tape
            .Tick(hertz: 520)
            .AtSecond(0.08)
            .Noise(seconds: 2.2, hertz: [700, 1700, 1100, 450], level: 0.7, new(Attack: 0.2, Release: 1.2), sharpness: 0.9,
                tremolo: new(Rate: 6, Depth: 0.2))
            .Bubbles(count: 40, within: 1.8, lowestHertz: 400, highestHertz: 1200, level: 0.4)
            .AtSecond(1.8).Bubbles(count: 6, within: 0.7, lowestHertz: 170, highestHertz: 380, level: 0.8));
    }

    public static class Kitchen
    {
        public static readonly SoundAsset FridgeHum = Loop("kitchen/fridge-hum", seconds: 2, tape => tape
            .Drone(hertz: 100, level: 1, Timbre.Reedy, tremolo: new(Rate: 1, Depth: 0.1)).Wash(hertz: 500, level: 0.15), Loudness.Faint);

        public static readonly SoundAsset Sizzle = Loop("kitchen/sizzle", seconds: 3, tape => tape
            .Wash(hertz: 5200, level: 0.4).Crackle(count: 130, within: 3, hertz: 4200));

        public static readonly SoundAsset Blender = Loop("kitchen/blender", seconds: 2, tape => tape
            .Motor(hertz: 190, beatsPerSecond: 13, air: 0.6)
            .Bubbles(count: 20, within: 2, lowestHertz: 300, highestHertz: 700, level: 0.6));

        public static readonly SoundAsset Fan = Loop("kitchen/fan", seconds: 2, tape => tape
            .Wash(hertz: 600, level: 1, sharpness: 0.7, tremolo: new(Rate: 14, Depth: 0.2))
            .Drone(hertz: 120, level: 0.3, Timbre.Round));

        public static readonly SoundAsset Ding = Once("kitchen/ding", seconds: 1.5, tape => tape
            .Strike(Chime, hertz: 1568, ring: 1.5).Strike(Chime, hertz: 1572, ring: 1.3, level: 0.4));

        public static readonly SoundAsset Stir = Once("kitchen/stir", seconds: 0.9, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Strike(China, hertz: 1500 + 120 * (turn % 2), ring: 0.3)), Loudness.Soft);

        public static readonly SoundAsset Shake = Once("kitchen/shake", seconds: 0.5, tape => tape
            .Repeat(3, interval: 0.14, _ => Instruments.Shaker(tape, hertz: 0, seconds: 0, level: 1)), Loudness.Soft);

        public static readonly SoundAsset Steam = Once("kitchen/steam", seconds: 1, tape => tape
            .Noise(seconds: 1, hertz: [3000, 4600], level: 1, new(Attack: 0.08, Release: 0.5, Decay: 1)), Loudness.Soft);

        public static readonly SoundAsset Toaster = Once("kitchen/toaster", seconds: 0.6, tape => tape
            .Tick(hertz: 640).Strike(Metal, hertz: 880, ring: 0.3, level: 0.4)
            .Tone(seconds: 0.5, hertz: [240, 520, 600], level: 0.6, timbre: Timbre.Hollow, vibrato: new(Rate: 22, Depth: 0.07)));

        public static readonly SoundAsset Kettle = Once("kitchen/kettle", seconds: 2, tape => tape
            .Noise(seconds: 2, hertz: 3200, level: 0.2, Envelope.Swell)
            .Tone(seconds: 2, hertz: [1100, 1500, 1600, 1580], level: 1, new(Attack: 0.7, Release: 0.4),
                vibrato: new(Rate: 7, Depth: 0.008)),
        Loudness.Soft);
    }

    public static class Food
    {
        public static readonly SoundAsset[] Bite = Takes("food/bite", seconds: 0.3, (tape, factor) => tape
            .Crackle(count: 16, within: 0.16, hertz: 1900 * factor, fading: 0.7).Thud(hertz: 200 * factor, level: 0.5));

        public static readonly SoundAsset[] Munch = Takes("food/munch", seconds: 0.65, (tape, factor) => tape
            .Repeat(3, interval: 0.19, _ => tape
                .Crackle(count: 6, within: 0.07, hertz: 1300 * factor, level: 0.5)
                .Say(new(Hertz: 220 * factor, FormantScale: 1.2), "amm", seconds: 0.15, pitchFactor: [1.1, 0.9], level: 0.7)));

        public static readonly SoundAsset[] Gulp = Takes("food/gulp", seconds: 0.7, (tape, factor) => tape
            .Repeat(3, interval: 0.2, turn => tape
                .Tone(seconds: 0.15, hertz: Contour.Through(300, 170, 400) * (factor + 0.08 * turn), level: 1,
                    new(Attack: 0.01, Release: 0.04, Decay: 1.5), Timbre.Round)));

        public static readonly SoundAsset Slurp = Once("food/slurp", seconds: 0.6, tape => tape
            .Noise(seconds: 0.55, hertz: [700, 1200, 2600], level: 1, Envelope.Gentle, sharpness: 6, tremolo: new(Rate: 28, Depth: 0.7)),
            Loudness.Soft);
    }

    public static class House
    {
        public static readonly SoundAsset Fire = Loop("house/fire", seconds: 5, tape => tape
            .Wash(hertz: 240, level: 0.35, tremolo: new(Rate: 0.6, Depth: 0.3)).Wash(hertz: 1500, level: 0.04)
            .Crackle(count: 46, within: 5, hertz: 2300));

        public static readonly SoundAsset Ignite = Once("house/ignite", seconds: 0.9, tape => tape
            .Crackle(count: 10, within: 0.12, hertz: 3200, level: 0.5)
            .AtSecond(0.1).Noise(seconds: 0.75, hertz: [220, 700, 300], level: 1, new(Attack: 0.08, Release: 0.3, Decay: 2)));

        public static readonly SoundAsset BlowOut = Once("house/blow-out", seconds: 0.4, tape => tape
            .Noise(seconds: 0.38, hertz: [1300, 600], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Vacuum = Loop("house/vacuum", seconds: 2, tape => tape
            .Wash(hertz: 1100, level: 1, sharpness: 0.8).Drone(hertz: 330, level: 0.3, Timbre.Reedy));

        public static readonly SoundAsset HairDryer = Loop("house/hair-dryer", seconds: 2, tape => tape
            .Wash(hertz: 1900, level: 1, sharpness: 0.6).Drone(hertz: 470, level: 0.15, Timbre.Round));

        public static readonly SoundAsset Machine = Loop("house/machine", seconds: 2, tape => tape
            .Motor(hertz: 110, beatsPerSecond: 8).Repeat(8, interval: 0.25, _ => tape.Tick(hertz: 700, level: 0.6)));

        public static readonly SoundAsset Scrub = Once("house/scrub", seconds: 0.75, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Whoosh(seconds: 0.17, hertz: 2600 + 900 * (turn % 2))), Loudness.Soft);

        public static readonly SoundAsset Snip = Once("house/snip", seconds: 0.4, tape => tape
            .Repeat(2, interval: 0.18, _ => tape
                .Whoosh(seconds: 0.07, hertz: [3000, 5000], level: 0.5).AtSecond(0.06).Tick(hertz: 1800)), Loudness.Soft);

        public static readonly SoundAsset Page = Once("house/page", seconds: 0.4, tape => tape
            .Whoosh(seconds: 0.3, hertz: [1500, 3400], level: 0.6)
            .AtSecond(0.18).Crackle(count: 5, within: 0.14, hertz: 2600, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Camera = Once("house/camera", seconds: 0.25, tape => tape
            .Tick(hertz: 1500).Noise(seconds: 0.05, hertz: 3500, level: 0.4)
            .AtSecond(0.09).Tick(hertz: 1050).Noise(seconds: 0.07, hertz: 2600, level: 0.4));

        public static readonly SoundAsset Static = Once("house/static", seconds: 0.3, tape => tape
            .Noise(seconds: 0.28, hertz: 2400, level: 1, Envelope.Held, sharpness: 0.5)
            .Tone(seconds: 0.28, hertz: [1400, 600, 1100], level: 0.4, Envelope.Swell), Loudness.Soft);

        public static readonly SoundAsset WashingMachine = Loop("house/washing-machine", seconds: 3, tape => tape
            .Drone(hertz: 84, level: 0.4, Timbre.Reedy, tremolo: new(Rate: 1, Depth: 0.4))
            .Wash(hertz: 800, level: 0.6, tremolo: new(Rate: 1, Depth: 0.8))
            .Bubbles(count: 24, within: 3, lowestHertz: 250, highestHertz: 700, level: 0.6));
    }

    public static class Shop
    {
        public static readonly SoundAsset Scan = Once("shop/scan", seconds: 0.16, tape => tape
            .Tone(seconds: 0.14, hertz: 1760, level: 1, Envelope.Held), Loudness.Soft);

        public static readonly SoundAsset Coins = Once("shop/coins", seconds: 0.8, tape => tape
            .Clatter(Metal, count: 8, within: 0.4, hertz: 2100, ring: 0.35), Loudness.Soft);

        public static readonly SoundAsset Receipt = Once("shop/receipt", seconds: 0.8, tape => tape
            .Repeat(3, interval: 0.24, _ => tape.Creak(seconds: 0.18, slipsPerSecond: 140, hertz: 1400)), Loudness.Soft);

        public static readonly SoundAsset Till = Once("shop/till", seconds: 1.4, tape => tape
            .Tick(hertz: 640)
            .AtSecond(0.07).Knock(hertz: 330).Clatter(Metal, count: 4, within: 0.1, hertz: 2000, ring: 0.15)
            .AtSecond(0.18).Strike(Resonator.Bell, hertz: 1760, ring: 1.2, level: 0.8));
    }
}
