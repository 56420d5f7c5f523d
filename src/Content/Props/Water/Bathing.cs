namespace Content.Water;

/// <summary>Water that is seen from above or from its front, and in which one stands.</summary>
internal static class Bathing
{
    // Pixels from the hips up.
    private const float UNDER_WATER = 24;
    private const float REACH = 145;

    /// <summary>Adds a place where one of the people bathes, in it to the hips, by the point of those.</summary>
    /// <param name="below">How far below it their hips may be let go: less than 0 where others stand before the water.</param>
    public static void BathingPlace(this Piece water, float x, float y, float width, float below = 65) =>
        new Holder(water.Thing("Bath", x, y), Board.Box(0, (below - REACH) / 2, width, REACH + below))
            .Taking(SocketTagValues.AREA_CHARACTER_STANDING).TakesByPivot().EndsBelow(-UNDER_WATER).Bathes().GivenByFinger.Puffs(Puff.Drops);
}
