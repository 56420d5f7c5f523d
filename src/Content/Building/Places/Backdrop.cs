namespace Content;

/// <summary>A place's scenery. It lies behind all that is furnished, but for things that are given a depth.</summary>
public sealed class Backdrop : Piece
{
    private const float WALL_EVERY = 500, HILLS_EVERY = 1400;

    internal Backdrop(Place place) : base(new GameObject(NameFor(place)), Board.Point(0, 0))
    {
        Location = place;
        Add<FlatLightReceiver>().receiveSources = 0; // a lamp would light a whole wall at once
    }

    internal Place Location { get; }

    internal static string NameFor(Place place) => $"{place.Name} scenery";

    /// <inheritdoc/>
    public override Piece Thing(string name, float x = 0, float y = 0) => base.Thing(name, x, y).Lit();

    /// <summary>Repeats pictures along the ground line from end to end, back to front.</summary>
    public Backdrop Along(float every, params ReadOnlySpan<Picture> pictures)
    {
        foreach (Picture picture in pictures) Strip(picture, Location.GroundLine, Location.Width, every);
        return this;
    }

    /// <summary>The same for wallpaper, panels and skirting boards.</summary>
    public Backdrop Walls(params ReadOnlySpan<Picture> pictures) => Along(WALL_EVERY, pictures);

    /// <summary>The sky with its sun there, the hills and the far town, which stands that much above the ground line.</summary>
    public Backdrop Horizon(float town = 30, float sunX = 470, float sunY = 72)
    {
        this.AddHeavens(sunX, sunY);
        Along(HILLS_EVERY, Pictures.Sky.HillsFar).SnowAllAlong(Pictures.Sky.HillsFarSnow, HILLS_EVERY);
        Strip(Pictures.Sky.Town, Location.GroundLine - town, Location.Width, HILLS_EVERY);
        return Along(HILLS_EVERY, Pictures.Sky.HillsNear).SnowAllAlong(Pictures.Sky.HillsNearSnow, HILLS_EVERY);
    }

    /// <summary>What is seen through a window with its pivot there, at this hour and in this weather.</summary>
    public Piece WindowView(Outlook outlook, float x, float y) => outlook.AddTo(Thing("Window", x, y));

    /// <summary>None of it can be carried, so a finger that moves on the sun, a cloud or a tree slides the room.</summary>
    internal void LetFingersSlide()
    {
        foreach (Clickable part in GameObject.GetComponentsBelow<Clickable>(includeInactive: true))
            part.shouldIgnoreBackground = false;
    }
}
