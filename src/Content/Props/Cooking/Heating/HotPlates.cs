using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A hot plate that stands on a worktop. It has a single ring, which works as those of a stove do.</summary>
public static class HotPlates
{
    /// <returns>The ring.</returns>
    public static Holder AddHotPlate(this Piece worktop, float x, float y)
    {
        Piece plate = worktop.AddGroup("Hot plate", x, y).CastsShadow(radiusX: 64, radiusY: 5).Layers(HotPlate);
        Switch knob = plate.AddGroup("Front", -34, -18).Scaled(0.62f).AddKnob(0, 0);
        return plate.AddRing(0, -41, knob);
    }
}
