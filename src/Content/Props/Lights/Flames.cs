namespace Content.Lights;

/// <summary>What burns lights whatever takes fire: its flame is held there for a moment.</summary>
public static class Flames
{
    private const string WICK = "Wick";

    /// <summary>It lights others with its flame at that point, and is lit by theirs.</summary>
    public static Toy PassesOn(this Toy candle, Switch burning, float x, float y)
    {
        const float REACH = 60; // pixels

        candle.UsedOver(WICK, tilt: 20, x, y);
        burning.Enables(candle.Root.GetOrAdd<DraggableInteractionsCustomizer>());
        burning.Kindled(x, y, REACH, REACH).TurnsOn(burning);
        return candle;
    }

    /// <summary>While this is out, a flame has been held to that box, given by its middle.</summary>
    public static Moment Kindled(this Switch burning, float x, float y, float width, float height)
    {
        Piece wick = burning.Owner.Lure(WICK, x, y, width, height);
        burning.Hides(wick);
        return wick.Used();
    }
}
