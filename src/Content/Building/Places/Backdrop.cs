namespace Content;

/// <summary>A place's scenery. It lies behind all that is furnished, but for things that are given a depth.</summary>
public sealed class Backdrop : Piece
{
    private const float WALL_EVERY = 500, SKY_EVERY = 700, HILLS_EVERY = 1400;

    private readonly Place _place;

    internal Backdrop(Place place) : base(new GameObject($"{place.Name} scenery"), Board.Point(0, 0))
    {
        _place = place;
        Add<FlatLightReceiver>().receiveSources = 0; // a lamp would light a whole wall at once
    }

    /// <inheritdoc/>
    public override Piece Thing(string name, float x = 0, float y = 0) => base.Thing(name, x, y).Lit();

    /// <summary>Repeats pictures along the ground line from end to end, back to front.</summary>
    public Backdrop Along(float every, params ReadOnlySpan<Picture> pictures)
    {
        foreach (Picture picture in pictures) Strip(picture, _place.GroundLine, _place.Width, every);
        return this;
    }

    /// <summary>The same for wallpaper, panels and skirting boards.</summary>
    public Backdrop Walls(params ReadOnlySpan<Picture> pictures) => Along(WALL_EVERY, pictures);

    /// <summary>The sky, the hills and the far town, which stands that much above the ground line.</summary>
    public Backdrop Horizon(float town = 30)
    {
        Along(SKY_EVERY, Pictures.Sky.SkyDay).Along(HILLS_EVERY, Pictures.Sky.HillsFar);
        Strip(Pictures.Sky.Town, _place.GroundLine - town, _place.Width, HILLS_EVERY);
        return Along(HILLS_EVERY, Pictures.Sky.HillsNear);
    }
}
