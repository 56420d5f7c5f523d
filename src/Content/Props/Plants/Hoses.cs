using static Content.Pictures.Garden;

namespace Content.Plants;

/// <summary>A garden hose on its reel.</summary>
public static class Hoses
{
    public static void AddHose(this Stage room, float x, float y) =>
        room.Stand("Hose", x, y, shadow: 54).Layers(HoseReel)
            .Pressed().Wobbles().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 80, -20);
}
