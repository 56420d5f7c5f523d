namespace Content.Water;

/// <summary>Water that is seen from above or from its front, and in which one stands.</summary>
internal static class Bathing
{
    private const float UNDER_WATER = 24; // pixels from the hips up

    /// <summary>Adds a place where one of the people bathes, in it to the hips, by the point of those.</summary>
    public static void BathingPlace(this Piece water, float x, float y, float width) =>
        new Holder(water.Thing("Bath", x, y), Board.Box(0, -40, width, 210), SocketTagValues.AREA_CHARACTER_STANDING)
            .Choosy().EndsBelow(-UNDER_WATER).Bathes().Given.Puffs(Puff.Drops);
}
