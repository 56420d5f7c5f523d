using Content.Cooking;

namespace Content.Plants;

/// <summary>Palms. They rustle at a touch, a child can sit in their leaves, and there is always another coconut to pick.</summary>
public static class Palms
{
    private static readonly Asset<GameObject> _coconut = Foods.Coconut.Template("Picked coconut");

    /// <summary>
    /// Makes this piece a palm. An animal that hides in the leaves has to be added to the piece before, so that the leaves cover it.
    /// </summary>
    /// <param name="look">The palm, with its leaves and coconuts.</param>
    /// <param name="snow">The snow that lies on the palm in winter.</param>
    /// <param name="leaves">The middle of the leaves, in pixels from the foot of the trunk.</param>
    /// <param name="coconuts">The middle of the coconuts below the leaves, in pixels from the foot of the trunk.</param>
    /// <returns>The moment at which a finger touches the leaves.</returns>
    public static Moment GrowsPalm(this Piece palm, Picture look, Picture snow, (float X, float Y) leaves, (float X, float Y) coconuts)
    {
        palm.Layers(look).SnowCovers(snow);
        Moment rustles = palm.TouchArea(leaves.X, leaves.Y, width: 280, height: 170).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle)
            .Puffs(Puff.Leaves, leaves.X, leaves.Y + 30);
        Piece bunch = palm.AddGroup("Coconuts", coconuts.X, coconuts.Y).TouchArea(0, 0, width: 76, height: 60);
        bunch.Dispenses(_coconut).Wobbles(palm).Sounds(Sounds.Tap.Rustle);

        // Things can lie on the leaves, and one person can sit there. The seat is so low that the person's head is still in view.
        palm.AddShelf(left: leaves.X - 80, right: leaves.X + 80, leaves.Y).MadeOf(Grounds.Grass);
        palm.AddSeat(leaves.X - 70, coconuts.Y + 34, width: 200);
        return rustles;
    }
}
