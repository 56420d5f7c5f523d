using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A hot plate that stands on a worktop: one ring of a stove, by itself.</summary>
public static class HotPlates
{
    public static Holder AddHotPlate(this Piece worktop, float x, float y)
    {
        Piece plate = worktop.Thing("Hot plate", x, y).Shadow(64, 5).Layers(HotPlate);
        return plate.AddRing(0, -41, knobX: 0, knobY: -14);
    }
}
