using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A hood over a stove. Each tap makes its fan stronger and lights a lamp. Once all are lit, a tap switches it off.</summary>
public static class ExhaustHoods
{
    // Pixels from the middle of the hood's lower edge.
    private const float STEAM_Y = 100; // over the stove, from where the steam rises into the hood
    private const float BUTTON_Y = -92;
    private const float LAMP_Y = -54;

    public static void AddHood(this Stage room, float x, float y)
    {
        Piece hood = room.AddGroup("Hood", x, y);
        ParticleSystemEntity steam = Puff.Steam.StreamFrom(hood.AddGroup("Steam", 0, STEAM_Y));
        steam.autoPlay = false;
        hood.Layers(Hood);
        Piece off = hood.Put(HoodButtonOff, 0, BUTTON_Y);
        Piece on = hood.Put(HoodButtonOn, 0, BUTTON_Y).Hidden();
        ExhaustHood fan = hood.Add<ExhaustHood>(); // answers taps on the hood
        fan.offButton = off.GameObject;
        fan.onButton = on.GameObject;
        foreach (float lampX in new float[] { -34, 0, 34 })
        {
            hood.Put(HoodLampOff, lampX, LAMP_Y);
            fan.powerIndicators.Add(hood.Put(HoodLampOn, lampX, LAMP_Y).Hidden().GameObject);
        }
        hood.Pressed().Wobbles();

        hood.Add<ActionParticleSystemControl>().target = steam.Transform; // the fan starts and stops the steam with this
        fan.defaultLifeTime = 0.6f; // seconds for which the steam lasts while one lamp is lit
        fan.defaultVolume = 0.4f; // while one lamp is lit
        fan.fanLoop = hood.AddSoundPlayer(Sounds.Kitchen.Fan);
        fan.fanSwitch = hood.AddSoundPlayer(Sounds.Switch.Button);
    }
}
