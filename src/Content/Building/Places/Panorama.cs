namespace Content;

/// <summary>What goes on from end to end of a place.</summary>
internal static class Panorama
{
    /// <summary>Repeats a tile along the ground line, or so far above it, as far as the scenery goes.</summary>
    public static Piece StripAlong(this Piece piece, Place place, Picture tile, float raised = 0) =>
        piece.Strip(tile, place.GroundLine - raised, place.Width + 2 * place.PastTheEnds, left: -place.PastTheEnds);
}
