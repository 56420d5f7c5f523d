namespace Content;

/// <summary>
/// A place that a child can walk into. It says what it is like, paints what never changes, and furnishes the rest; floor,
/// doors, light and its quiet sound follow from that. Positions are <see cref="Board"/> pixels.
/// </summary>
public abstract class Place
{
    /// <summary>Names the room and its files: it never changes. Some props know their place by a name of its own.</summary>
    public virtual string Name => Folder;

    /// <summary>Where its code lies, and what <c>--room</c> calls it.</summary>
    public string Folder => GetType().Name;

    public abstract float Width { get; }

    /// <summary>Where its left end lies in the world, in units.</summary>
    public virtual float LeftEnd => 0;

    /// <summary>How far sky and ground go on past either end, for whatever takes the camera there.</summary>
    public virtual float PastTheEnds => 0;

    /// <summary>The middle of the view for a child who comes through no door.</summary>
    public virtual float Start => 0;

    /// <summary>
    /// What a prop shows of it beyond its width and height, such as a sky: corners are given by <see cref="Point"/>.
    /// </summary>
    public virtual Rect[] FurtherViews => [];

    /// <summary>What the view only passes where two of its walls meet.</summary>
    public virtual (float Left, float Right)? Corner => null;

    public virtual bool IsOutdoors => false;

    /// <summary>What part of it has a roof, if it is outdoors: it neither rains nor snows there, and lamps light it as a room.</summary>
    public virtual (float Left, float Right)? Sheltered => null;

    /// <summary>Where the ground meets the wall, the fence or the house fronts.</summary>
    public virtual float GroundLine => Board.FLOOR_LINE;

    public abstract Asset<ColliderMaterial> Underfoot { get; }

    public abstract (SoundAsset Day, SoundAsset Night) QuietSound { get; }

    /// <summary>Its ends of the ways to other places, each of which has a door back.</summary>
    public abstract Doorway[] Doorways { get; }

    protected virtual Asset<Texture2D>[] LoadingTips => [Tips.Door, Tips.Tap, Tips.Open];

    /// <summary>For a static readonly field, which makes it a room of the game.</summary>
    public PlaceDefinition Define() => new(this, MakeRoom, BuildScenery, BuildThings);

    /// <summary>A point of its board in the world.</summary>
    public Vector2 Point(float x, float y) => Board.Point(x, y) + new Vector2(LeftEnd, 0);

    /// <summary>A whole view of it by its middle, for <see cref="FurtherViews"/>.</summary>
    public Rect ViewAt(float x, float y) => Rect.FromCorners(
        Point(x - Board.VIEW / 2, y + Board.HEIGHT / 2), Point(x + Board.VIEW / 2, y - Board.HEIGHT / 2));

    /// <summary>Adds what is never saved: walls, sky, lettering. It is made anew at each visit, and holds no toys.</summary>
    protected abstract void Paint(Backdrop scenery);

    /// <summary>Adds all that a child can move or change. It is made at the first visit, and loaded ever after.</summary>
    protected abstract void Furnish(Stage room);

    protected virtual Room NewRoom() => new();

    private Room MakeRoom()
    {
        Room room = NewRoom();
        room.LeftLimit = LeftEnd;
        room.RightLimit = Point(Width, 0).X;
        room.UpperLimit = Board.Units(Board.HEIGHT);
        room.CameraPositionInRoom = Start / Width;
        room.FurtherViews = FurtherViews;
        if (Corner is var (left, right)) room.Corner = (Point(left, 0).X, Point(right, 0).X);
        if (Sheltered is var (from, to)) room.Sheltered = (Point(from, 0).X, Point(to, 0).X);
        room.menuPreset = MenuPreset.GamePlay;
        room.environmentType = IsOutdoors ? EnvironmentType.Outdoors : EnvironmentType.Indoors;
        room.tooltips = RoomTooltip.Of(LoadingTips);
        room.Fitter = Fitting.FitAll;
        return room;
    }

    private void BuildScenery()
    {
        var scenery = new Backdrop(this);
        Paint(scenery);
        foreach (Doorway doorway in Doorways) doorway.Paint(scenery);

        Piece quiet = scenery.Thing("Quiet sound");
        quiet.AtNight().Hides(Humming(quiet.Thing(SantaVehicleTask.QUIET_BY_DAY), QuietSound.Day))
            .Shows(Humming(quiet.Thing(SantaVehicleTask.QUIET_BY_NIGHT), QuietSound.Night));
        SoundAsset rain = IsOutdoors ? Sounds.Weather.Rain : Sounds.Weather.RainOnWindow;
        quiet.InWeather(WeatherState.rain).Shows(Humming(quiet.Thing("Rain"), rain));
        if (IsOutdoors) scenery.ExposeToWeather();
    }

    private void BuildThings()
    {
        var room = new Stage(this);
        Furnish(room);
        foreach (Doorway doorway in Doorways) doorway.Build(room, this);
        room.Ground.AddLostProperty(Board.Units(Doorways is [var first, ..] ? first.X : Width / 2));
        room.Ground.Lay();
        Fitting.FitAll(new Fittings(room.GameObject.Scene));
        if (!IsOutdoors) return;

        room.ExposeToWeather();
        room.RememberWeatherOn(Name);
        room.RememberWeatherOn(Backdrop.NameFor(this));
    }

    private static Piece Humming(Piece piece, SoundAsset sound)
    {
        AudioSource source = piece.Add<AudioSource>();
        source.Clip = sound;
        source.Loop = true;
        source.PlayOnStart = true;
        source.SpatialBlend = 0;
        return piece;
    }
}
