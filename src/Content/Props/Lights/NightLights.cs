using static Content.Pictures.Bedroom;

namespace Content.Lights;

/// <summary>A rabbit that lights up at nightfall, wherever it has been carried to, and at a tap.</summary>
public static class NightLights
{
    public static void AddNightLight(this ToyHolder holder, float x)
    {
        Toy rabbit = holder.Toy(NightLightOff, Stuff.Plastic, x).Named("Night light").Says(Sounds.Switch.Lamp);
        Piece lit = rabbit.Look.Thing("Lit").Glowing().Layers(NightLightOn);
        lit.Light(0, -36, size: 0.45f);
        Switch shining = rabbit.Root.Switch().Shows(lit);
        rabbit.Tapped.Flips(shining);
        rabbit.Root.AtNight().Works(shining);
    }
}
