namespace Content;

/// <summary>
/// One end of the way between two places. A green arrow leads to the other end. People and things that are carried here from the other
/// place arrive in front of the door.
/// </summary>
/// <remarks>
/// As everywhere in content, an x or y is in pixels, and y counts downwards. What is called a height counts upwards from the threshold.
/// </remarks>
/// <param name="To">The place behind the door, which needs a doorway back to this one.</param>
/// <param name="X">The middle of the threshold.</param>
/// <param name="Y">The y of the threshold.</param>
/// <param name="Look">Adds the pictures of the door, with positions from its threshold. Null if the scenery shows the door already.</param>
public sealed record Doorway(PlaceDefinition To, float X, float Y, Action<Piece>? Look = null)
{
    // Pixels.
    private const float TOUCH_WIDTH = 130; // of the arrow, and of the door below it
    private const float ARROW_RADIUS = 45;
    private const float REACH_BELOW_THRESHOLD = 90; // how far below the threshold a thing can be held to go through the door
    private const float ARRIVAL_HEIGHT = 70; // above the door's foot
    private const float STANDING_HEIGHT = 130; // from the feet of somebody who arrives to their pivot
    private const float HEADROOM = 298; // from the point of arrival up to an arrow that no tall head hides

    // The door stands this far below its threshold, so that it is drawn in front of things on the threshold. Its parts are as much higher.
    private const float FOOT_BELOW_THRESHOLD = 2;

    private readonly (float X, float Y)? _arrival;

    /// <summary>Height of the arrow above the threshold.</summary>
    public float ArrowHeight { get; init; } = 368;

    /// <summary>Degrees by which the arrow is turned clockwise from pointing right: 90 for stairs that lead down.</summary>
    public float ArrowTurn { get; init; }

    /// <summary>Height of the door's pictures above the threshold, for a door at the top of some stairs.</summary>
    public float LookHeight { get; init; }

    /// <summary>Half the width of the door's shadow, if it stands on the floor: see <see cref="Stage.AddFurniture"/>.</summary>
    public float ShadowRadius { get; init; }

    /// <summary>
    /// Whether somebody can be put down in front of the door. They then go through it only if they are held over the arrow.
    /// </summary>
    public bool LetsPeopleStay { get; init; }

    /// <summary>What is seen through the door, or through its pane, on a fair day: see <see cref="WindowViews"/>.</summary>
    public Picture? View { get; init; }

    /// <summary>
    /// Where people and things from the other place arrive, from the door's foot. By default, that is in front of the door, or beside it if
    /// <see cref="ArrivesAside"/> is set.
    /// </summary>
    public (float X, float Y) Arrival
    {
        get => _arrival ?? UsualArrival;
        init => _arrival = value;
    }

    /// <summary>
    /// Lets people and things arrive this many pixels to the right of the door, with their feet at the height of its threshold. This is for
    /// an arrow that is so low that people in front of the door would hide it, and for a door on a landing, from whose edge they would
    /// fall.
    /// </summary>
    public float? ArrivesAside { get; init; }

    /// <summary>The name by which props find the point of arrival: see <see cref="Piece.FindableAs"/>.</summary>
    public string? ArrivalMark { get; init; }

    /// <summary>An icon behind the door's round window. At night, it is as bright or dark as the child left the other room.</summary>
    private Picture? Sign { get; init; }

    private (float X, float Y) UsualArrival
    {
        get
        {
            if (ArrivesAside is { } x) return (x, -STANDING_HEIGHT);

            // People arrive just above the door's foot, or as far below as it takes for a tall head not to hide the arrow, which is the way
            // back.
            float arrowY = -ArrowHeight;
            return (0, MathF.Max(-ARRIVAL_HEIGHT, arrowY + HEADROOM));
        }
    }

    /// <summary>Makes a shut door in a white frame.</summary>
    /// <param name="sign">An icon that tells a child what is behind the door.</param>
    public static Doorway Indoors(PlaceDefinition to, float x, Picture? sign = null)
    {
        Doorway shut = Framed(to, x, door =>
            AddCatFlap(door.Layers(Pictures.LivingRoom.DoorClosed, Pictures.LivingRoom.DoorFrame).AddGroup("Cat flap")));
        return shut with { Sign = sign };
    }

    /// <summary>Makes a door in a white frame that stands open to the outdoors.</summary>
    public static Doorway ToOutdoors(PlaceDefinition to, float x)
    {
        Doorway open = Framed(to, x, door => door.Layers(Pictures.LivingRoom.DoorFrame, Pictures.LivingRoom.DoorOpen));
        return open with { View = Pictures.Views.Door };
    }

    private static Doorway Framed(PlaceDefinition to, float x, Action<Piece> look)
    {
        const float THRESHOLD_Y = Board.FLOOR_Y + 4; // just in front of the wall
        return new(to, x, THRESHOLD_Y, look) { ArrowHeight = 392 }; // above the round window
    }

    /// <summary>Adds what is seen through the door to the scenery.</summary>
    internal void Paint(Backdrop scenery)
    {
        if (View is not null) scenery.AddWindowView(View, X, Y - LookHeight);
        if (Sign is not null) DoorSigns.Add(Sign, scenery.Location, To, X, thresholdY: Y, doorFootY: Y + FOOT_BELOW_THRESHOLD);
    }

    /// <summary>Adds the door itself, with its arrow and its point of arrival.</summary>
    internal void Build(Stage room, Place here)
    {
        Doorway back = Array.Find(To.Place.Doorways, other => other.To.Place == here)
            ?? throw new InvalidOperationException($"{here.Name} has a door to {To.Name}, but none leads back. Add it there.");

        Piece door = room.AddFurniture($"Door to {To.Name}", X, Y + FOOT_BELOW_THRESHOLD, ShadowRadius);
        Piece opening = door.AddGroup("Opening", 0, -FOOT_BELOW_THRESHOLD);
        Piece look = door.AddGroup("Look", 0, -FOOT_BELOW_THRESHOLD - LookHeight);
        Look?.Invoke(look);
        AddArrival(door);
        RoomNavigatorWithPosition way = AddArrow(door).LeadsTo(To, back.X, ArrowTurn);

        // A tap on any part of the door leads on, too. The opening takes the taps beside the door's pictures: on what is seen through the
        // door, or on a door that the scenery shows.
        AddTouchArea(opening, look);
        LeadOnAtTaps(opening, way);
        if (Look is not null) LeadOnAtTaps(look, way);
    }

    private void AddArrival(Piece door)
    {
        Piece arrival = door.AddGroup("Arrival", Arrival.X, Arrival.Y);
        arrival.Add<RoomSpawnPoint>().originalRoom = To;
        if (ArrivalMark is not null) arrival.FindableAs(ArrivalMark);
    }

    private Piece AddArrow(Piece door)
    {
        Piece arrow = door.AddGroup($"To {To.Name}", 0, -ArrowHeight - FOOT_BELOW_THRESHOLD).Glowing()
            .TouchArea(0, 0, TOUCH_WIDTH, 2 * ARROW_RADIUS);
        if (LetsPeopleStay) return arrow;

        // What is held anywhere in front of the door goes through. The box reaches below the threshold, so that a thing that lies there is
        // in it already, and is not taken through as soon as a finger lifts it.
        float height = ArrowHeight - ARROW_RADIUS + REACH_BELOW_THRESHOLD;
        arrow.GameObject.AddTrigger(Board.Box(0, ARROW_RADIUS + height / 2, TOUCH_WIDTH, height));
        return arrow;
    }

    /// <summary>Makes the opening take touches up to the arrow, as wide as the door and its view, but no narrower than the arrow.</summary>
    private void AddTouchArea(Piece opening, Piece look)
    {
        var rightEdge = new Vector2(Board.Units(TOUCH_WIDTH / 2), 0);
        Vector2[] doorCorners = Board.CornersOf(look.Outline);
        Vector2[] viewCorners = Board.CornersOf(View?.DrawnArea ?? default);
        Rect whole = Board.Around([-rightEdge, rightEdge, .. doorCorners, .. viewCorners]);
        opening.TouchArea(Board.Pixels(whole.Center.X), -ArrowHeight / 2, Board.Pixels(whole.Width), ArrowHeight);
    }

    private static void LeadOnAtTaps(Piece part, RoomNavigatorWithPosition way) =>
        part.Tapped().Does(way.TapAnimation, way.LoadRoom).PlaysTravelSound();

    private static void AddCatFlap(Piece flap)
    {
        Piece open = flap.AddGroup("Open").Layers(Pictures.LivingRoom.DoorFlapOpen);
        open.Put(Icons.CatFace, 0, -24).ScaledToWidth(50);
        flap.TouchArea(0, -52, width: 76, height: 72).Pressed().ShowsBriefly(open, seconds: 1.2f).Wobbles(open).Sounds(Sounds.Animal.Cat);
    }
}
