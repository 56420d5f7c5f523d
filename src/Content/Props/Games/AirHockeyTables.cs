using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// An air hockey table. Children push a puck with two pushers, and try to get it into the goals at both ends of the field. A green button
/// begins a match, in which the goals are counted, and a red one ends it.
/// </summary>
public static class AirHockeyTables
{
    // The field, in pixels from the foot of the table. The goals take up its whole left and right edges.
    private const float LEFT = -168;
    private const float RIGHT = 168;
    private const float TOP = -232;
    private const float BOTTOM = -126;
    private const float WALL_THICKNESS = 50;

    private const float SCORE_Y = -362; // pixels from the foot of the table
    private const float PUCK_DRAG = 0.7f; // stops a puck that was served before it reaches a goal by itself

    // AirHokey serves the puck from a fixed height above the rink's pivot. So the pivot is lower than the middle of the field.
    private const float SERVE_Y = -180; // pixels from the foot of the table: about the middle of the field
    private const float PUCK_Y = -22.5f; // pixels from the rink's pivot
    private const float RINK_PIVOT_Y = SERVE_Y - PUCK_Y;

    // By these names, the puck knows what it has hit: a pusher has exactly the first name, and a bumper's name contains the second one. The
    // constants of AirHokeyPuck are named wrongly.
    private const string PUSHER = AirHokeyPuck.puckName;
    private const string BUMPER = AirHokeyPuck.pusherName;

    private static readonly Asset<PhysicsMaterial2D> _ice = new("Physics/Ice", () => new() { Bounciness = 0.95f, Friction = 0 });

    public static void AddAirHockey(this Stage room, float x, float y)
    {
        // Each part is drawn in front of those that are added before it.
        Piece table = room.AddFurniture("Air hockey", x, y, shadowRadius: 212).Layers(AirHockeyPosts);
        table.Put(AirHockeyDisplayOff, 0, SCORE_Y);
        Piece scoreBoard = table.AddGroup("Score", 0, SCORE_Y);
        table.Layers(AirHockey).WobblesWhenTapped(Sounds.Tap.Wood);
        AirHokey game = table.AddRink();
        table.AddField();
        table.Layers(AirHockeyGoals);

        (game.leftScoreDisplay, game.rightScoreDisplay) = scoreBoard.AddScores();
        game.TurnOn = table.AddButton(AirHockeyButtonOn, AirHockeyButtonOnPressed, -40);
        game.TurnOff = table.AddButton(AirHockeyButtonOff, AirHockeyButtonOffPressed, 40);
        game.scoreSound = Sounds.AirHockey.Goal;
        game.GameObject.AddComponent<AudioSource>().PlayOnStart = false;
    }

    /// <summary>Adds the puck, and the goals and bumpers that it touches.</summary>
    /// <returns>The game, which notices when the puck touches a goal. The saved name of its type is misspelt.</returns>
    private static AirHokey AddRink(this Piece table)
    {
        Piece rink = table.AddGroup("Rink", 0, RINK_PIVOT_Y);
        rink.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // the layer of puck and pushers, which touch nothing else
        AirHokey game = rink.Add<AirHokey>();
        game.puck = rink.AddPuck().Transform;
        rink.AddGoals();
        rink.AddBumper($"{BUMPER} above", isUpper: true);
        rink.AddBumper($"{BUMPER} below", isUpper: false);
        return game;
    }

    /// <summary>Adds the surface of the table, with the two pushers on it.</summary>
    private static void AddField(this Piece table)
    {
        // The pushers start out of the way of a puck that is served to the left or right. Otherwise it would bounce off them into the goals
        // again and again.
        var field = new Field(table.AddGroup("Field"));
        field.AddToy(NewPusher(AirHockeyPusherTeal), -108, -150);
        field.AddToy(NewPusher(AirHockeyPusherRed), 108, -210);
        table.AddShelf(LEFT, RIGHT, BOTTOM); // a thing that is let go over a pusher falls past it, and lands here instead of on the floor
    }

    /// <summary>Adds the two scores, which are shown only during a match. The lit board behind them is a part of the left one.</summary>
    private static (TextMesh Left, TextMesh Right) AddScores(this Piece scoreBoard)
    {
        const float DIGITS_X = 64; // to either side of the middle
        const int DIGITS_SIZE = 46;

        TextMesh left = scoreBoard.AddDigits("00", -DIGITS_X, 0, DIGITS_SIZE);
        TextMesh right = scoreBoard.AddDigits("00", DIGITS_X, 0, DIGITS_SIZE);
        Piece.Wrap(left.GameObject).Put(AirHockeyDisplayOn, DIGITS_X).Renderer.SortingOrder = -1;
        left.GameObject.IsActiveSelf = false;
        right.GameObject.IsActiveSelf = false;
        return (left, right);
    }

    private static Clickable AddButton(this Piece table, Picture up, Picture down, float x) =>
        table.AddButton(up, down, x, -80).Sounds(Sounds.Switch.Button).Owner.Clickable;

    private static Piece AddPuck(this Piece rink)
    {
        Piece puck = rink.AddGroup("Puck", 0, PUCK_Y).Layers(AirHockeyPuck).Sliding(width: 40, height: 24);
        Rigidbody2D body = puck.Add<Rigidbody2D>();
        body.GravityScale = 0;
        body.LinearDrag = PUCK_DRAG;
        body.FreezeRotation = true;
        body.CollisionDetection = CollisionDetection2D.Continuous;
        body.SleepMode = SleepMode2D.NeverSleep;

        AirHokeyPuck behaviour = puck.Add<AirHokeyPuck>();
        behaviour.audioClips = [.. Sounds.AirHockey.Hits.Clips()];
        behaviour.hitAudioSource = puck.Add<AudioSource>();
        behaviour.hitAudioSource.PlayOnStart = false;
        behaviour.slideAudioSource = puck.Add<AudioSource>();
        behaviour.slideAudioSource.PlayOnStart = false;
        behaviour.slideAudioSource.Clip = Sounds.AirHockey.Slide;
        return puck;
    }

    private static Toy NewPusher(Picture picture)
    {
        Toy pusher = Toy.FromPicture(picture, Stuff.Plastic).Shadowless().ReturnsHome();
        Piece collider = pusher.Root.AddGroup(PUSHER).Sliding(width: 58, height: 32);
        collider.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        return pusher;
    }

    /// <summary>
    /// Gives a puck or a pusher a smooth round shape. It bumps only into others with such a shape, and into the walls of the rink.
    /// </summary>
    private static Piece Sliding(this Piece thing, float width, float height)
    {
        thing.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        CapsuleCollider2D shape = thing.Add<CapsuleCollider2D>();
        shape.Direction = CapsuleDirection2D.Horizontal;
        shape.Size = new Vector2(Board.Units(width), Board.Units(height));
        shape.SharedMaterial = _ice;
        return thing;
    }

    /// <summary>
    /// Adds a wall at either end of the field, as a goal. Both are on the rink's own object: whatever the puck touches there counts as a
    /// goal. So the bumpers have objects of their own.
    /// </summary>
    private static void AddGoals(this Piece rink)
    {
        float middleY = (TOP + BOTTOM) / 2 - RINK_PIVOT_Y;
        float height = BOTTOM - TOP + 2 * WALL_THICKNESS;
        rink.GameObject.AddWall(Board.Box(LEFT - WALL_THICKNESS / 2, middleY, WALL_THICKNESS, height));
        rink.GameObject.AddWall(Board.Box(RIGHT + WALL_THICKNESS / 2, middleY, WALL_THICKNESS, height));
    }

    /// <summary>Adds a wall at the upper or lower edge of the field, which pushes the puck back.</summary>
    private static void AddBumper(this Piece rink, string name, bool isUpper)
    {
        // A bumper pushes the puck away from its pivot. So the pivot is far behind the wall, or the puck would be pushed to the side.
        const float PIVOT_BEHIND_EDGE = 400;

        float edgeY = isUpper ? TOP : BOTTOM;
        int outwards = isUpper ? -1 : 1; // the direction away from the field
        Piece bumper = rink.AddGroup(name, 0, edgeY - RINK_PIVOT_Y + outwards * PIVOT_BEHIND_EDGE);
        bumper.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        float wallY = outwards * (WALL_THICKNESS / 2 - PIVOT_BEHIND_EDGE);
        bumper.GameObject.AddWall(Board.Box(0, wallY, RIGHT - LEFT + 2 * WALL_THICKNESS, WALL_THICKNESS));
    }

    private static void AddWall(this GameObject owner, Rect box)
    {
        BoxCollider2D wall = owner.AddComponent<BoxCollider2D>();
        wall.Offset = box.Center;
        wall.Size = box.Size;
        wall.SharedMaterial = _ice;
    }

    /// <summary>
    /// The surface of the table. Pushers and other toys stay on it wherever they are let go, while those on a shelf stand in one line.
    /// </summary>
    private sealed class Field : ToyHolder
    {
        public Field(Piece surface) : base(surface.GameObject)
        {
            GameObject.Layer = LayerTable.NON_FLOOR; // things land here as on any furniture
            GameObject.AddTrigger(Board.Box(0, (TOP + BOTTOM) / 2, RIGHT - LEFT, BOTTOM - TOP));
            Add<PlacementCollider>();
        }

        internal override void Settle(Toy toy) =>
            toy.Draggable.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(toy.FootY);
    }
}
