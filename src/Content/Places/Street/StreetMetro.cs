using static Content.Pictures.Street;

namespace Content;

/// <summary>The way down to a metro station, of which the street has two. Trains pass by behind its arch.</summary>
internal static class StreetMetro
{
    private const float SECONDS_BETWEEN_TRAINS = 9;
    private const float PASSING_SECONDS = 2.2f;
    private const float HIDDEN_X = 1.9f; // units (100 pixels) from the middle of the arch, from where on a train is out of sight

    /// <summary>Adds the entrance to a station, with two lamps that look like lilies.</summary>
    public static void AddMetro(this Backdrop scenery, float x)
    {
        Piece metro = scenery.AddFront(x, Metro).WobblesWhenTapped(Sounds.Tap.Glass).LitAtNight(MetroLights)
            .AddSnowOnEdge(left: -26, right: 26, y: -518)
            .AddEaves(left: -216, right: -100, y: -344).AddEaves(left: 100, right: 216, y: -344);
        metro.AddTrains();
        metro.Put(MetroDoorOpen);

        Piece sign = metro.AddGroup("Sign", 0, -468);
        sign.Put(Icons.Metro, 0, 29).ScaledToHeight(58);
        sign.Pressed().Wobbles().Hops(height: 14).Sounds(Sounds.Vehicle.Metro);
        metro.AddLilyLamp(-236);
        metro.AddLilyLamp(236);
    }

    private static void AddLilyLamp(this Piece metro, float x)
    {
        Piece lamp = metro.AddGroup("Lily", x, -286);
        Piece light = lamp.Put(Pictures.LivingRoom.LampLight).Scaled(0.3f).IgnoredByFingers().MadeOfLight();
        lamp.TouchArea(0, 0, width: 70, height: 90).Pressed().Sounds(Sounds.Switch.Lamp).ShowsBriefly(light, seconds: 1.4f);
    }

    /// <summary>Adds the tunnel behind the arch, through which a train passes now and then.</summary>
    private static void AddTrains(this Piece metro)
    {
        Piece tunnel = metro.AddGroup("Tunnel").Glowing(amount: 0.8f);
        tunnel.WithMask(MetroArch);
        tunnel.AtNightInScenery().Fades(tunnel.AddGroup("Light").Layers(MetroArch).Glowing());
        Piece train = tunnel.AddGroup("Train", 0, -100);
        train.Put(MetroTrain).ClippedToMask();

        // The train waits out of sight on the left, and then drives past to the right.
        train.GameObject.Animate(new AnimationClip("Passing") { Loops = true }.X(AnimationClip.ITSELF,
            (0, -HIDDEN_X),
            (SECONDS_BETWEEN_TRAINS, -HIDDEN_X),
            (SECONDS_BETWEEN_TRAINS + PASSING_SECONDS, HIDDEN_X, Ease.Linear)));
    }
}
