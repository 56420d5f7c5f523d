using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A hot plate that stands on a worktop: one ring of a stove, by itself.</summary>
public static class HotPlates
{
    public static Holder AddHotPlate(this Piece worktop, float x, float y)
    {
        Piece plate = worktop.Thing("Hot plate", x, y).Shadow(64, 5).Layers(HotPlate);
        return plate.AddRing(0, -41, plate.Thing("Front", -34, -18).Scaled(0.62f).AddKnob(0, 0));
    }
}
