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
            .AtSecond(0.2).Tick(hertz: 700).Strike(Resonator.Metal, hertz: 1100, ring: 0.25, level: 0.4));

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
            .Whoosh(seconds: 0.5, hertz: [1200, 2800])
            .Clatter(Resonator.Plastic, count: 9, within: 0.45, hertz: 1900, ring: 0.05), Loudness.Soft);

        public static readonly SoundAsset CurtainClose = Once("door/curtain-close", seconds: 0.6, tape => tape
            .Whoosh(seconds: 0.5, hertz: [2600, 1000])
            .Clatter(Resonator.Plastic, count: 9, within: 0.45, hertz: 1700, ring: 0.05), Loudness.Soft);

        public static readonly SoundAsset LidOpen = Once("door/lid-open", seconds: 0.2, tape => tape
            .Tick(hertz: 680, level: 0.7)
            .AtSecond(0.02).Bubble(hertz: 380), Loudness.Soft);

        public static readonly SoundAsset LidClose = Once("door/lid-close", seconds: 0.25, tape => tape
            .Strike(Resonator.Plastic, hertz: 400, ring: 0.14).Thud(hertz: 190, level: 0.5)
            .AtSecond(0.06).Tick(hertz: 440, level: 0.3));

        public static readonly SoundAsset Sliding = Once("door/sliding", seconds: 0.8, tape => tape
            .Whoosh(seconds: 0.65, hertz: [350, 800, 500])
            .AtSecond(0.58).Thud(hertz: 170, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Gate = Once("door/gate", seconds: 0.9, tape => tape
            .Strike(Resonator.Metal, hertz: 760, ring: 0.3, level: 0.6)
            .AtSecond(0.1).Creak(seconds: 0.7, slipsPerSecond: [260, 420, 330], hertz: 1100, level: 0.2), Loudness.Soft);

        public static readonly SoundAsset FridgeOpen = Once("door/fridge-open", seconds: 0.6, tape => tape
            .Bubble(hertz: 170).Noise(seconds: 0.3, hertz: [500, 1500], level: 0.3, Envelope.Puff)
            .AtSecond(0.14).Clatter(Resonator.Glass, count: 3, within: 0.15, hertz: 1900, ring: 0.25));

        public static readonly SoundAsset FridgeClose = Once("door/fridge-close", seconds: 0.5, tape => tape
            .Thud(hertz: 115, level: 1.5).Noise(seconds: 0.14, hertz: [900, 300], level: 0.5)
            .AtSecond(0.06).Clatter(Resonator.Glass, count: 2, within: 0.1, hertz: 1900, ring: 0.2));
    }
}
