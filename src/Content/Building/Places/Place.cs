namespace Content;

/// <summary>
/// A place that a child can walk into. Each place is a class that says what it is like, paints its scenery, and furnishes it. This base
/// class adds the floor, the doors, the light and the background sound. Unless it says otherwise, positions and sizes are pixels, to the
/// right and down from the upper left corner of the place (see <see cref="Board"/>).
/// </summary>
public abstract class Place
{
    /// <summary>
    /// The name of the room and of its saved files, which never changes. It is that of the folder, unless a component or the other game
    /// knows the place by another name.
    /// </summary>
    public virtual string Name => Folder;

    /// <summary>The folder with the place's code, by which <c>--room</c> calls it, too.</summary>
    public string Folder => GetType().Name;

    public abstract float Width { get; }

    /// <summary>The x of the place's left end in the world, in units.</summary>
    public virtual float LeftEnd => 0;

    /// <summary>How far sky and ground go on beyond either end, in pixels, for a prop that takes the camera there.</summary>
    public virtual float WidthBeyondEnds => 0;

    /// <summary>The x in the middle of the first view, for a child who doesn't come through a door.</summary>
    public virtual float FirstViewX => 0;

    /// <summary>
    /// Areas beyond the place's width and height to which a prop takes the camera, such as a sky: see <see cref="ViewAt"/>. Things there
    /// count as within a child's reach.
    /// </summary>
    public virtual Rect[] FurtherViews => [];

    /// <summary>The stretch around a corner between two walls. The view passes it, but never stops there.</summary>
    public virtual (float Left, float Right)? Corner => null;

    public virtual bool IsOutdoors => false;

    /// <summary>The stretch of an outdoor place that has a roof. It stays dry, and lamps light it like a room.</summary>
    public virtual (float Left, float Right)? Sheltered => null;

    /// <summary>The y at which the ground meets the wall, the fence or the houses.</summary>
    public virtual float GroundLineY => Board.FLOOR_Y;

    public abstract Asset<ColliderMaterial> GroundMaterial { get; }

    /// <summary>The background sounds, such as birds or traffic. One of them is always heard.</summary>
    public abstract (SoundAsset Day, SoundAsset Night) BackgroundSounds { get; }

    /// <summary>The doors to other places. Each of those places has a door back.</summary>
    public abstract Doorway[] Doorways { get; }

    /// <summary>Pictures for the loading screen, which show what one can do here.</summary>
    protected virtual Asset<Texture2D>[] LoadingTips => [Tips.Door, Tips.Tap, Tips.Open];

    /// <summary>Makes this place a room of the game. The result belongs in a static readonly field, where the game finds it.</summary>
    public PlaceDefinition Define() => new(this, MakeRoom, BuildScenery, BuildThings);

    /// <summary>Turns a position in this place into a point of the world, in units.</summary>
    public Vector2 Point(float x, float y) => Board.Point(x, y) + new Vector2(LeftEnd, 0);

    /// <summary>Turns an x in this place into an x of the world, in units.</summary>
    public float WorldX(float x) => Point(x, 0).X;

    /// <summary>The area of the world that a window shows when this position is in its middle, for <see cref="FurtherViews"/>.</summary>
    public Rect ViewAt(float x, float y) => Rect.FromCorners(
        Point(x - Board.VIEW_WIDTH / 2, y + Board.HEIGHT / 2), Point(x + Board.VIEW_WIDTH / 2, y - Board.HEIGHT / 2));

    /// <summary>Adds the scenery: walls, sky, lettering. It is built anew at each visit and never saved, so it can't hold toys.</summary>
    protected abstract void Paint(Backdrop scenery);

    /// <summary>
    /// Adds all that a child can move or change. It is built at the first visit, and loaded from a save at every later one.
    /// </summary>
    protected abstract void Furnish(Stage room);

    protected virtual Room NewRoom() => new();

    private Room MakeRoom()
    {
        Room room = NewRoom();
        room.LeftLimit = LeftEnd;
        room.RightLimit = WorldX(Width);
        room.UpperLimit = Board.Units(Board.HEIGHT);
        room.CameraPositionInRoom = FirstViewX / Width;
        room.FurtherViews = FurtherViews;
        if (Corner is { } corner) room.Corner = (WorldX(corner.Left), WorldX(corner.Right));
        if (Sheltered is { } roof) room.Sheltered = (WorldX(roof.Left), WorldX(roof.Right));
        room.menuPreset = MenuPreset.GamePlay;
        room.environmentType = IsOutdoors ? EnvironmentType.Outdoors : EnvironmentType.Indoors;
        room.tooltips = RoomTooltip.Of(LoadingTips);
        room.Fitter = Fitting.ApplyAll;
        return room;
    }

    private void BuildScenery()
    {
        var scenery = new Backdrop(this);
        Paint(scenery);
        foreach (Doorway doorway in Doorways) doorway.Paint(scenery);

        AddBackgroundSounds(scenery);
        if (IsOutdoors) scenery.ExposeToWeather();
    }

    private void AddBackgroundSounds(Backdrop scenery)
    {
        Piece background = scenery.AddGroup("Quiet sound");

        // Santa's sleigh finds these two by their names, and silences them while it is there.
        Switch night = background.AtNight();
        night.Hides(AddLoop(background, SantaVehicleTask.QUIET_BY_DAY, BackgroundSounds.Day));
        night.Shows(AddLoop(background, SantaVehicleTask.QUIET_BY_NIGHT, BackgroundSounds.Night));

        SoundAsset rain = IsOutdoors ? Sounds.Weather.Rain : Sounds.Weather.RainOnWindow;
        background.InWeather(WeatherState.rain).Shows(AddLoop(background, "Rain", rain));
    }

    /// <summary>Adds a sound that is heard all over the place, again and again while it is shown.</summary>
    private static Piece AddLoop(Piece parent, string name, SoundAsset sound)
    {
        Piece loop = parent.AddGroup(name);
        AudioSource source = loop.Add<AudioSource>();
        source.Clip = sound;
        source.Loop = true;
        source.PlayOnStart = true;
        source.SpatialBlend = 0;
        return loop;
    }

    private void BuildThings()
    {
        var room = new Stage(this);
        Furnish(room);
        foreach (Doorway doorway in Doorways) doorway.Build(room, this);
        float lostPropertyX = Doorways is [var firstDoor, ..] ? firstDoor.X : Width / 2; // where a child sees it on arrival
        room.Ground.AddLostProperty(Board.Units(lostPropertyX));
        room.Ground.Lay(); // after all furniture, as the floor leaves out what is behind that
        Fitting.ApplyAll(new FindableObjects(room.GameObject.Scene)); // last, since it completes what was built before
        if (!IsOutdoors) return;

        // Snow and puddles lie on the things as well as on the scenery, which is a scene of its own.
        room.ExposeToWeather();
        room.RememberWeatherOn(Name);
        room.RememberWeatherOn(Backdrop.NameFor(this));
    }
}
