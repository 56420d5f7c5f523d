using static Content.Pictures.Bathroom;

namespace Content.Water;

/// <summary>A tap: a touch lets it run for a moment.</summary>
public static class Taps
{
    /// <param name="fall">How far the water falls, in units.</param>
    public static void AddTap(this Piece furniture, float x, float y, float fall)
    {
        Piece water = furniture.Put(TapWater, x + 40, y - 30).Scaled(1, fall);
        furniture.Put(Tap, x, y).Pressed().Wobbles().Sounds(Sounds.Water.Fill).Flashes(water, seconds: 1.4f);
    }
}
