namespace Content;

/// <summary>
/// The scenery of a place, such as its walls and the sky. It is built anew at every visit, never saved, and drawn behind all furniture,
/// except for parts with a depth of their own: see <see cref="Posing.DrawnAsIfAtY"/>.
/// </summary>
public sealed class Backdrop : Piece
{
    internal Backdrop(Place place) : base(new GameObject(NameFor(place)), Board.Point(0, 0))
    {
        Location = place;
        Transform.X = place.LeftEnd;
        Add<FlatLightReceiver>().receiveSources = 0; // no lamps: each would light a whole wall at once
    }

    internal Place Location { get; }

    internal static string NameFor(Place place) => $"{place.Name} scenery";

    /// <inheritdoc/>
    public override Piece AddGroup(string name, float x = 0, float y = 0) => base.AddGroup(name, x, y).LitByLamps();

    /// <summary>
    /// Covers the place from end to end with strips of these tiles, back to front. The pivot of each tile is on the ground line.
    /// </summary>
    public Backdrop AddFullWidthStrips(params ReadOnlySpan<Picture> tiles)
    {
        foreach (Picture tile in tiles) this.AddFullWidthStrip(Location, tile);
        return this;
    }

    /// <summary>Adds the sky with its sun, hills and a town in the distance.</summary>
    /// <param name="townHeight">Height of the town above the ground line.</param>
    public Backdrop AddHorizon(float townHeight = 30, float sunX = 470, float sunY = 72)
    {
        this.AddSky(sunX, sunY);
        AddFullWidthStrips(Pictures.Sky.HillsFar).AddSnowStrip(Pictures.Sky.HillsFarSnow);
        this.AddFullWidthStrip(Location, Pictures.Sky.Town, raised: townHeight);
        return AddFullWidthStrips(Pictures.Sky.HillsNear).AddSnowStrip(Pictures.Sky.HillsNearSnow);
    }
}
