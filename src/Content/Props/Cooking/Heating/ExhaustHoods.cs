using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A hood over a stove: taps make its fan stronger, lamp by lamp, and then stop it.</summary>
public static class ExhaustHoods
{
    public static void AddHood(this Stage room, float x, float y)
    {
        Piece hood = room.Thing("Hood", x, y);
        ParticleSystemEntity steam = Puff.Steam.StreamFrom(hood.Thing("Steam", 0, 100));
        steam.autoPlay = false;
        hood.Layers(Hood);
        Piece off = hood.Put(HoodButtonOff, 0, -92);
        Piece on = hood.Put(HoodButtonOn, 0, -92).Hidden();
        ExhaustHood works = hood.Add<ExhaustHood>();
        works.offButton = off.GameObject;
        works.onButton = on.GameObject;
        foreach (float lamp in new float[] { -34, 0, 34 })
        {
            hood.Put(HoodLampOff, lamp, -54);
            works.powerIndicators.Add(hood.Put(HoodLampOn, lamp, -54).Hidden().GameObject);
        }
        hood.Pressed().Wobbles();

        hood.Add<ActionParticleSystemControl>().target = steam.Transform;
        works.defaultLifeTime = 0.6f;
        works.defaultVolume = 0.4f;
        works.fanLoop = hood.Player(Sounds.Kitchen.Fan);
        works.fanSwitch = hood.Player(Sounds.Switch.Button);
    }
}
