namespace Content;

/// <summary>
/// One end of the way between two places, by the middle of its threshold. Its green arrow leads to the other end, and what is
/// carried here from there falls to the floor before it.
/// </summary>
/// <param name="Look">Adds its pictures, from the threshold; none where the scenery shows a door already.</param>
public sealed record Doorway(PlaceDefinition To, float X, float Y, Action<Piece>? Look = null)
{
    private const float TOUCH_WIDTH = 130;
    private const float ARROW = 45;
    private const float BELOW_THRESHOLD = 90;
    private const float ARRIVAL_HEIGHT = 70;
    private const float ON_THEIR_FEET = 130;
    private const float WINDOW_HEIGHT = 272;
    private const float TALL_HEAD = 298; // above what it arrives by, with the arrow's own lower half

    private readonly (float X, float Y)? _arrival;

    /// <summary>How far above the threshold the arrow is.</summary>
    public float ArrowHeight { get; init; } = 368;

    /// <summary>How far its arrow is turned from pointing right, clockwise: 90 for stairs that lead down.</summary>
    public float ArrowTurn { get; init; }

    /// <summary>How far above the threshold its pictures are put, if it is up some stairs.</summary>
    public float Raised { get; init; }

    /// <summary>Half the width of its shadow, if it stands on the floor: see <see cref="Stage.Stand"/>.</summary>
    public float Shadow { get; init; }

    /// <summary>What is carried goes through only at the arrow: whoever is held before the door stays here.</summary>
    public bool LetsPeopleStay { get; init; }

    /// <summary>What is seen through it, or through its pane, on a fair day: see <see cref="Outlooks"/>.</summary>
    public Picture? View { get; init; }

    /// <summary>
    /// Where things from there arrive, from the threshold: just above it, or so much nearer that no tall head hides the arrow, the way
    /// back, unless said otherwise.
    /// </summary>
    public (float X, float Y) Arrival
    {
        get => _arrival ?? (0, MathF.Max(-ARRIVAL_HEIGHT, TALL_HEAD - ArrowHeight));
        init => _arrival = value;
    }

    /// <summary>
    /// How far to its side they arrive instead, on the height of the threshold: for a very low arrow, which they would hide all the
    /// same, and for a landing, before which they would fall.
    /// </summary>
    public float ArrivesAside { init => Arrival = (value, -ON_THEIR_FEET); }

    /// <summary>By which that point is found, for what fetches them.</summary>
    public string? ArrivalMark { get; init; }

    /// <summary>What is seen through its round window: at night, in the light that the child left on there.</summary>
    private Picture? Sign { get; init; }

    /// <summary>A shut door in a white frame.</summary>
    /// <param name="sign">An icon that tells a child what is behind it.</param>
    public static Doorway Indoors(PlaceDefinition to, float x, Picture? sign = null)
    {
        Doorway shut = Framed(to, x, door =>
            AddCatFlap(door.Layers(Pictures.LivingRoom.DoorClosed, Pictures.LivingRoom.DoorFrame).Thing("Cat flap")));
        return shut with { Sign = sign };
    }

    /// <summary>A door in a white frame that stands open to the outdoors.</summary>
    public static Doorway Outward(PlaceDefinition to, float x)
    {
        Doorway open = Framed(to, x, door => door.Layers(Pictures.LivingRoom.DoorFrame, Pictures.LivingRoom.DoorOpen));
        return open with { View = Pictures.Views.Door };
    }

    private static Doorway Framed(PlaceDefinition to, float x, Action<Piece> look) =>
        new(to, x, Board.FLOOR_LINE + 4, look) { ArrowHeight = 392 };

    /// <summary>Adds what is seen through it.</summary>
    internal void Paint(Backdrop scenery)
    {
        if (View is not null) scenery.WindowView(View, X, Y - Raised);
        if (Sign is null) return;

        // Not a part of the scenery, which has this room's light.
        Piece view = Piece.Place($"View of {To.Name}");
        view.Transform.X = scenery.Location.LeftEnd;
        Piece window = view.Thing("Window", X, Y - WINDOW_HEIGHT).AtDepth(Y + 3);
        PutView(window.Thing("By day"), Sign);

        // Only at night: a room that was left dark is not dark any more once the sun is up.
        Piece night = window.Thing("By night");
        Piece[] seen = PutView(night, Sign);
        window.AllNight().Shows(night);
        FlatLightRoomAmbientOverider light = window.Add<FlatLightRoomAmbientOverider>();
        light.roomName = To.Name;
        light.renderersToChange = [.. seen.Select(picture => picture.Renderer)];
    }

    internal void Build(Stage room, Place here)
    {
        Doorway back = Array.Find(To.Place.Doorways, other => other.To.Place == here)
            ?? throw new InvalidOperationException($"{here.Name} has a door to {To.Name}, but none leads back. Add it there.");

        Piece door = room.Stand($"Door to {To.Name}", X, Y + 2, Shadow);
        Piece opening = door.Thing("Opening", 0, -2);
        Piece look = door.Thing("Look", 0, -2 - Raised);
        Look?.Invoke(look);
        Piece arrival = door.Thing("Arrival", Arrival.X, Arrival.Y);
        arrival.Add<RoomSpawnPoint>().originalRoom = To;
        if (ArrivalMark is not null) arrival.Marked(ArrivalMark);

        Piece arrow = door.Thing($"To {To.Name}", 0, -ArrowHeight - 2).Glowing().TouchArea(0, 0, TOUCH_WIDTH, 2 * ARROW);
        if (!LetsPeopleStay)
        {
            // The whole door takes what is carried. What lies before it is in there already, and so not dragged in as it is lifted.
            float height = ArrowHeight - ARROW + BELOW_THRESHOLD;
            arrow.GameObject.AddTrigger(Board.Box(0, ARROW + height / 2, TOUCH_WIDTH, height));
        }
        RoomNavigatorWithPosition navigator = arrow.LeadsTo(To, back.X, ArrowTurn);

        // A tap leads on anywhere: on its pictures, and between them on what is seen through it or painted by the scenery.
        var side = new Vector2(Board.Units(TOUCH_WIDTH / 2), 0);
        Rect whole = Board.Around([-side, side, .. Board.CornersOf(look.Outline), .. Board.CornersOf(View?.DrawnArea ?? default)]);
        Opens(opening.TouchArea(Board.Pixels(whole.Center.X), -ArrowHeight / 2, Board.Pixels(whole.Width), ArrowHeight));
        if (Look is not null) Opens(look);

        void Opens(Piece part) => part.Tapped().Does(navigator.TapAnimation, navigator.LoadRoom).Whooshes();
    }

    private static Piece[] PutView(Piece view, Picture sign) =>
        [view.Put(Pictures.LivingRoom.DoorPane), view.Put(sign, 0, 28).Wide(62)];

    private static void AddCatFlap(Piece flap)
    {
        Piece open = flap.Thing("Open").Layers(Pictures.LivingRoom.DoorFlapOpen);
        open.Put(Icons.CatFace, 0, -24).Wide(50);
        flap.TouchArea(0, -52, 76, 72).Pressed().Flashes(open, seconds: 1.2f).Wobbles(open).Sounds(Sounds.Animal.Cat);
    }
}
