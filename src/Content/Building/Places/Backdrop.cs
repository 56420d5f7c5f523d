namespace Content;

/// <summary>A place's scenery. It lies behind all that is furnished, but for things that are given a depth.</summary>
public sealed class Backdrop : Piece
{
    internal Backdrop(Place place) : base(new GameObject(NameFor(place)), Board.Point(0, 0))
    {
        Location = place;
        Transform.X = place.LeftEnd;
        Add<FlatLightReceiver>().receiveSources = 0; // a lamp would light a whole wall at once
    }

    internal Place Location { get; }

    internal static string NameFor(Place place) => $"{place.Name} scenery";

    /// <inheritdoc/>
    public override Piece Thing(string name, float x = 0, float y = 0) => base.Thing(name, x, y).Lit();

    /// <summary>Repeats tiles along the ground line from end to end, back to front.</summary>
    public Backdrop Along(params ReadOnlySpan<Picture> tiles)
    {
        foreach (Picture tile in tiles) this.StripAlong(Location, tile);
        return this;
    }

    /// <summary>The sky with its sun there, the hills and the far town, which stands that much above the ground line.</summary>
    public Backdrop Horizon(float town = 30, float sunX = 470, float sunY = 72)
    {
        this.AddHeavens(sunX, sunY);
        Along(Pictures.Sky.HillsFar).SnowAllAlong(Pictures.Sky.HillsFarSnow);
        this.StripAlong(Location, Pictures.Sky.Town, raised: town);
        return Along(Pictures.Sky.HillsNear).SnowAllAlong(Pictures.Sky.HillsNearSnow);
    }
}
