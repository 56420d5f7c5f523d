namespace Content;

/// <summary>Adds scenery that reaches from one end of a place to the other.</summary>
internal static class Panorama
{
    /// <summary>Covers the place from end to end with copies of one tile.</summary>
    /// <param name="raised">Height of the tiles above the ground line.</param>
    public static Piece AddFullWidthStrip(this Piece piece, Place place, Picture tile, float raised = 0) =>
        piece.AddTileStrip(tile, place.GroundLineY - raised, place.Width + 2 * place.WidthBeyondEnds, left: -place.WidthBeyondEnds);
}
