using static Content.Pictures.Street;

namespace Content;

/// <summary>The way down to the metro, where trains go by.</summary>
internal static class StreetMetro
{
    private const float PASSES_EVERY = 9; // seconds
    private const float PASSES_FOR = 2.2f; // seconds
    private const float OUT_OF_SIGHT = 1.9f; // units from the middle of the arch

    public static void AddMetro(this Backdrop scenery, float x)
    {
        Piece metro = scenery.Front(x, Metro).Knocks(Sounds.Tap.Glass).LitAtNight(MetroLights)
            .SnowCap(-26, 26, -518).Eaves(-216, -100, -344).Eaves(100, 216, -344);
        metro.AddTrains();
        metro.Put(MetroDoorOpen);

        Piece sign = metro.Thing("Sign", 0, -468);
        sign.Put(Icons.Metro, 0, 29).High(58);
        sign.Pressed().Wobbles().Hops(height: 14).Sounds(Sounds.Vehicle.Metro);
        foreach (float side in new float[] { -236, 236 })
        {
            Piece lamp = metro.Thing("Lily", side, -286);
            Piece light = lamp.Put(Pictures.LivingRoom.LampLight).Scaled(0.3f).Unmeasured().OfLight();
            lamp.TouchArea(0, 0, 70, 90).Pressed().Sounds(Sounds.Switch.Lamp).Flashes(light, seconds: 1.4f);
        }
    }

    private static void AddTrains(this Piece metro)
    {
        Piece tunnel = metro.Thing("Tunnel").Glowing(0.8f);
        tunnel.MasksTo(MetroArch);
        tunnel.AllNight().Fades(tunnel.Thing("Light").Layers(MetroArch).Glowing());
        Piece train = tunnel.Thing("Train", 0, -100);
        train.Put(MetroTrain).Masked();
        train.GameObject.Animate(new AnimationClip("Passing") { Loops = true }.X("",
            (0, -OUT_OF_SIGHT), (PASSES_EVERY, -OUT_OF_SIGHT), (PASSES_EVERY + PASSES_FOR, OUT_OF_SIGHT, Ease.Linear)));
    }
}
