using Content.Cooking;

namespace Content.Plants;

/// <summary>Palms that rustle at a touch, and have always one more coconut for a finger.</summary>
public static class Palms
{
    private static readonly Asset<GameObject> _coconut = Foods.Coconut.Template("Picked coconut");

    /// <summary>Draws one on what stands there, before whoever sits in its leaves already.</summary>
    /// <param name="leaves">Their middle, in pixels from the foot of the trunk.</param>
    /// <param name="coconuts">The same of what grows below them.</param>
    /// <returns>A touch on its leaves.</returns>
    public static Moment GrowsPalm(this Piece palm, Picture look, Picture snow, (float X, float Y) leaves, (float X, float Y) coconuts)
    {
        palm.Layers(look).SnowCovers(snow);
        Moment rustles = palm.TouchArea(leaves.X, leaves.Y, 280, 170).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle)
            .Puffs(Puff.Leaves, leaves.X, leaves.Y + 30);
        palm.Thing("Coconuts", coconuts.X, coconuts.Y).TouchArea(0, 0, 76, 60)
            .Dispenses(_coconut).Wobbles(palm).Sounds(Sounds.Tap.Rustle);
        palm.Shelf(leaves.X - 80, leaves.X + 80, leaves.Y).MadeOf(Grounds.Grass);
        palm.Seat(leaves.X - 70, coconuts.Y + 34, width: 200); // so low that no head is out of sight
        return rustles;
    }
}
