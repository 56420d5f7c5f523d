using static Content.Pictures.Bathroom;

namespace Content.Water;

/// <summary>Running water: a touch on its handle turns it on, and the next one off again.</summary>
public static class Taps
{
    /// <summary>For a tap that turns itself off: <c>AddTap(…).Lasts(A_FILL)</c>.</summary>
    public const float A_FILL = 1.4f; // seconds

    /// <summary>Makes a tap of its pictures; the water is there only while it runs.</summary>
    public static Switch AddTap(this Piece furniture, Piece handle, Piece water, SoundAsset sound, float volume = 1)
    {
        handle.Pressed().Wobbles().Sounds(Sounds.Switch.Knob);
        return furniture.Switch().FlippedBy(handle).Shows(water).Loops(sound, volume);
    }

    /// <summary>Adds a chrome one, which turns itself off.</summary>
    /// <param name="fall">How far the water falls, in units.</param>
    public static void AddTap(this Piece furniture, float x, float y, float fall)
    {
        Piece water = furniture.Put(TapWater, x + 40, y - 30).Scaled(1, fall);
        furniture.AddTap(furniture.Put(Tap, x, y), water, Sounds.Water.Running).Lasts(A_FILL);
    }
}
