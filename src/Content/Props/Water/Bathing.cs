namespace Content.Water;

/// <summary>Adds places in which people stand in water up to their hips, such as in a fountain.</summary>
internal static class Bathing
{
    // Pixels above the hips.
    private const float WATERLINE = 24; // whatever is lower is hidden by the water
    private const float ZONE_TOP = 145;

    /// <summary>Adds a place for one person. The position is that of their hips.</summary>
    /// <param name="below">
    /// How far below that position a finger may let go of somebody's hips, in pixels. It is less than 0 where others stand before the
    /// water, who would be taken into it otherwise.
    /// </param>
    public static void AddBathingPlace(this Piece water, float x, float y, float width, float below = 65)
    {
        Piece point = water.AddGroup("Bath", x, y);
        Rect zone = Board.Box(0, (below - ZONE_TOP) / 2, width, ZONE_TOP + below);
        Holder place = new Holder(point, zone).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING).RequiresExactAim();
        place.HidesBelow(-WATERLINE).FilledWithWater().GivenByFinger.Puffs(Puff.Drops);
    }
}
