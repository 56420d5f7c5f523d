namespace Content.Lights;

/// <summary>
/// Lets things that burn light others: a child holds a burning candle to another candle, a lantern or a fire for a moment, and that one
/// burns as well.
/// </summary>
public static class Flames
{
    private const string WICK = "Wick"; // the name of the area on anything that can be lit, to which a flame is held

    /// <summary>
    /// Makes a candle light others while it burns, and be lit by others while it doesn't. The position is that of its flame.
    /// </summary>
    /// <param name="burning">The switch that is on while the candle burns.</param>
    public static Toy LightsOthers(this Toy candle, Switch burning, float x, float y)
    {
        const float WICK_SIZE = 60; // pixels: width and height of the area to which a flame is held

        candle.UsedOnLure(WICK, tilt: 20, x, y); // degrees
        burning.Enables(candle.Root.GetOrAdd<DraggableInteractionsCustomizer>()); // so that only a burning candle lights others
        burning.Kindled(x, y, WICK_SIZE, WICK_SIZE).TurnsOn(burning);
        return candle;
    }

    /// <summary>
    /// Adds an area to which a flame can be held while a thing doesn't burn. The position is the middle of the area. The thing doesn't burn
    /// by itself then: the caller says what happens.
    /// </summary>
    /// <param name="burning">The switch that is on while the thing burns.</param>
    /// <returns>The moment at which a flame has been held there for a while.</returns>
    public static Moment Kindled(this Switch burning, float x, float y, float width, float height)
    {
        Piece wick = burning.Owner.AddLure(WICK, x, y, width, height);
        burning.Hides(wick);
        return wick.Used();
    }
}
