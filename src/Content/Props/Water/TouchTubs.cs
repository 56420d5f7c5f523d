using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>A low tub of sea water to reach into. A tap on the water sends rings outwards.</summary>
public static class TouchTubs
{
    private static readonly Color[] _water =
    [
        Color.Hex(0x93dff0), Color.Hex(0x84d4ea), Color.Hex(0x77cbe4), Color.Hex(0x6bc2df), Color.Hex(0x60b9d9), Color.Hex(0x56b0d3),
    ];

    /// <returns>Its water, in which things float.</returns>
    public static Holder AddTouchTub(this Stage room, float x, float y)
    {
        Piece tub = room.Stand("Touch tub", x, y, shadow: 215).Layers(TubBack);
        Piece water = tub.Thing("Water", 0, -104);
        Picture[] rings = [Ripple1, Ripple2, Ripple3, Ripple4, Ripple5, Ripple6];
        SpriteRenderer[][] ripples = [.. rings.Select((ring, i) => new SpriteRenderer[] { AddRing(water, ring, _water[i]) })];
        water.TouchArea(0, 0, 340, 92).Tapped().Sounds(Sounds.Aquarium.Ripple).Puffs(Puff.Drops);

        LumaretRippleEffect effect = water.Add<LumaretRippleEffect>();
        effect.middle = ripples[0];
        effect.middleOuter1 = ripples[1];
        effect.middleOuter2 = ripples[2];
        effect.outterOutside1 = ripples[3];
        effect.outterOutside2 = ripples[4];
        effect.outterOutside3 = ripples[5];

        Holder floating = tub.Container(0, -86, width: 320).Bathes();
        floating.GivenByFinger.Puffs(Puff.Drops);
        tub.BathingPlace(-60, -60, width: 220);
        tub.Put(TubFront).Answers(Sounds.Tap.Pop);
        return floating;
    }

    private static SpriteRenderer AddRing(Piece water, Picture ring, Color color)
    {
        Piece put = water.Put(ring).Tinted(color);
        put.Dye(0).tint.revertValue = color;
        return put.Renderer;
    }
}
