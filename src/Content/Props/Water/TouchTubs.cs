using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>A low tub of sea water, into which children put things and people. A tap on the water sends rings outwards.</summary>
public static class TouchTubs
{
    // The rings of which the water consists, from the innermost to the outermost.
    private static readonly (Picture Picture, Color Color)[] _rings =
    [
        (Ripple1, Color.Hex(0x93dff0)), (Ripple2, Color.Hex(0x84d4ea)), (Ripple3, Color.Hex(0x77cbe4)),
        (Ripple4, Color.Hex(0x6bc2df)), (Ripple5, Color.Hex(0x60b9d9)), (Ripple6, Color.Hex(0x56b0d3)),
    ];

    /// <returns>The water, in which things float.</returns>
    public static Holder AddTouchTub(this Stage room, float x, float y)
    {
        Piece tub = room.AddFurniture("Touch tub", x, y, shadowRadius: 215).Layers(TubBack);
        Piece water = tub.AddGroup("Water", 0, -104);
        List<SpriteRenderer> rings = [];
        foreach ((Picture picture, Color color) in _rings) rings.Add(AddRing(water, picture, color));
        water.TouchArea(0, 0, width: 340, height: 92).Tapped().Sounds(Sounds.Aquarium.Ripple).Puffs(Puff.Drops);

        LumaretRippleEffect effect = water.Add<LumaretRippleEffect>();
        effect.middle = [rings[0]];
        effect.middleOuter1 = [rings[1]];
        effect.middleOuter2 = [rings[2]];
        effect.outterOutside1 = [rings[3]];
        effect.outterOutside2 = [rings[4]];
        effect.outterOutside3 = [rings[5]];

        Holder floating = tub.AddContainer(0, -86, width: 320).FilledWithWater();
        floating.GivenByFinger.Puffs(Puff.Drops);
        tub.AddBathingPlace(-60, -60, width: 220);
        tub.Put(TubFront).WobblesWhenPressed(Sounds.Tap.Pop);
        return floating;
    }

    private static SpriteRenderer AddRing(Piece water, Picture picture, Color color)
    {
        Piece ring = water.Put(picture).Tinted(color);
        ring.AddTint(seconds: 0).tint.revertValue = color; // to which the ring returns after a flash
        return ring.Renderer;
    }
}
