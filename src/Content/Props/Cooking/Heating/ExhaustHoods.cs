using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A hood over a stove. Each tap makes its fan stronger and lights a lamp. Once all are lit, a tap switches it off.</summary>
public static class ExhaustHoods
{
    public static void AddHood(this Stage room, float x, float y)
    {
        Piece hood = room.AddGroup("Hood", x, y);
        ParticleSystemEntity steam = Puff.Steam.StreamFrom(hood.AddGroup("Steam", 0, 100));
        steam.autoPlay = false;
        hood.Layers(Hood);
        Piece off = hood.Put(HoodButtonOff, 0, -92);
        Piece on = hood.Put(HoodButtonOn, 0, -92).Hidden();
        ExhaustHood fan = hood.Add<ExhaustHood>();
        fan.offButton = off.GameObject;
        fan.onButton = on.GameObject;
        foreach (float lampX in new float[] { -34, 0, 34 })
        {
            hood.Put(HoodLampOff, lampX, -54);
            fan.powerIndicators.Add(hood.Put(HoodLampOn, lampX, -54).Hidden().GameObject);
        }
        hood.Pressed().Wobbles();

        hood.Add<ActionParticleSystemControl>().target = steam.Transform;
        fan.defaultLifeTime = 0.6f;
        fan.defaultVolume = 0.4f;
        fan.fanLoop = hood.AddSoundPlayer(Sounds.Kitchen.Fan);
        fan.fanSwitch = hood.AddSoundPlayer(Sounds.Switch.Button);
    }
}
