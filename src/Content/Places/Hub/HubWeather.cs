using static Content.Pictures.Hub;

namespace Content;

/// <summary>The clouds that drift past in the dream, and a cloud that rains.</summary>
internal static class HubWeather
{
    private const float RAIN_SECONDS = 1.8f;
    private const float RAINBOW_SECONDS = 6;

    public static void AddDriftingClouds(this Backdrop scenery)
    {
        scenery.AddCloud(Cloud3, 380, 150, seconds: 34);
        scenery.AddCloud(Cloud1, 1000, 90, seconds: 26);
        scenery.AddCloud(Cloud2, 1500, 470, seconds: 38);
        scenery.AddCloud(Cloud3, 2200, 480, seconds: 30);
        scenery.AddCloud(Cloud1, 2560, 110, seconds: 42);
    }

    /// <summary>Adds a cloud that rains for a moment at a touch. Then a rainbow shows, and a tune plays.</summary>
    public static void AddRainCloud(this Stage room, float x, float y)
    {
        Piece sky = room.AddGroup("Rainbow", x, y).Glowing();
        Piece rainbow = sky.AddGroup("Bow").Scaled(0.75f).IgnoredByFingers();
        rainbow.Put(Rainbow);

        Piece cloud = room.AddGroup("Rain cloud", x, y - 170).Glowing(amount: 0.5f).Layers(RainCloud);
        cloud.AddChair(0, -26, width: 180);
        Switch raining = cloud.AddSwitch().Streams(Puff.Drops, -36, 20, perSecond: 9).Streams(Puff.Drops, 36, 20, perSecond: 9);
        raining.TurnsOffAfter(RAIN_SECONDS);
        raining.TurnedOff.ShowsBriefly(rainbow, RAINBOW_SECONDS).Wobbles(rainbow).PlaysNextTune(Sounds.Music.Lullaby)
            .Puffs(Puff.Sparkles, -186, 130)
            .Puffs(Puff.Sparkles, 186, 130);
        cloud.Pressed().Shakes(degrees: 4, seconds: 0.8f).Sounds(Sounds.Water.Shower).TurnsOn(raining);
    }

    private static void AddCloud(this Backdrop scenery, Picture look, float x, float y, float seconds) =>
        scenery.AddGroup("Cloud", x, y).Layers(look).Drifts(x: 60, y: 0, seconds);
}
