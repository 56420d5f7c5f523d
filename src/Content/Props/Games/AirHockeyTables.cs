using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>An air hockey table: push the puck with a pusher into a goal. With its green button, the goals are counted.</summary>
public static class AirHockeyTables
{
    // Of the field; the goals take up both its ends.
    private const float LEFT = -168;
    private const float RIGHT = 168;
    private const float TOP = -232;
    private const float BOTTOM = -126;
    private const float RINK_Y = -157.5f; // the puck is served a little above it
    private const float WALL = 50;
    private const float FAR_OFF = 400;
    private const float SLOWS_DOWN = 0.7f; // a serve alone reaches no goal

    private static readonly Asset<PhysicsMaterial2D> _ice = new("Physics/Ice", () => new() { Bounciness = 0.95f, Friction = 0 });

    public static void AddAirHockey(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Air hockey", x, y, shadow: 212).Layers(AirHockeyPosts);
        table.Put(AirHockeyDisplayOff, 0, -362);
        Piece board = table.Thing("Score", 0, -362);
        table.Layers(AirHockey).Knocks(Sounds.Tap.Wood);

        Piece rink = table.Thing("Rink", 0, RINK_Y);
        rink.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        AirHokey game = rink.Add<AirHokey>();
        game.puck = rink.AddPuck().Transform;
        rink.AddGoals();
        rink.AddBumper($"{AirHokeyPuck.pusherName} above", TOP, -1);
        rink.AddBumper($"{AirHokeyPuck.pusherName} below", BOTTOM, 1);

        var field = new Field(table.Thing("Field"));
        field.Take(NewPusher(AirHockeyPusherTeal), -108, -150); // out of the puck's way, or it would score by itself for ever
        field.Take(NewPusher(AirHockeyPusherRed), 108, -210);
        table.Shelf(LEFT, RIGHT, BOTTOM); // what is let go over a pusher falls past it, but not off the table
        table.Layers(AirHockeyGoals);

        (game.leftScoreDisplay, game.rightScoreDisplay) = board.AddScores();
        game.TurnOn = table.Button(AirHockeyButtonOn, AirHockeyButtonOnPressed, -40, -80).Sounds(Sounds.Switch.Button).Owner.Clickable;
        game.TurnOff = table.Button(AirHockeyButtonOff, AirHockeyButtonOffPressed, 40, -80).Sounds(Sounds.Switch.Button).Owner.Clickable;
        game.scoreSound = Sounds.AirHockey.Goal;
        rink.Add<AudioSource>().PlayOnStart = false;
    }

    /// <summary>Both are there only during a match, and the lit panel behind them with the left one.</summary>
    private static (TextMesh Left, TextMesh Right) AddScores(this Piece board)
    {
        const float FROM_MIDDLE = 64;
        const int SIZE = 46;

        TextMesh left = board.Digits("00", -FROM_MIDDLE, 0, SIZE);
        TextMesh right = board.Digits("00", FROM_MIDDLE, 0, SIZE);
        Piece.Wrap(left.GameObject).Put(AirHockeyDisplayOn, FROM_MIDDLE).Renderer.SortingOrder = -1;
        left.GameObject.IsActiveSelf = right.GameObject.IsActiveSelf = false;
        return (left, right);
    }

    private static Piece AddPuck(this Piece rink)
    {
        Piece puck = rink.Thing("Puck", 0, -22.5f).Layers(AirHockeyPuck).Sliding(40, 24);
        Rigidbody2D body = puck.Add<Rigidbody2D>();
        body.GravityScale = 0;
        body.LinearDrag = SLOWS_DOWN;
        body.FreezeRotation = true;
        body.CollisionDetection = CollisionDetection2D.Continuous;
        body.SleepMode = SleepMode2D.NeverSleep;

        AirHokeyPuck sounds = puck.Add<AirHokeyPuck>();
        sounds.audioClips = [.. Sounds.AirHockey.Hits.Clips()];
        sounds.hitAudioSource = puck.Add<AudioSource>();
        sounds.slideAudioSource = puck.Add<AudioSource>();
        sounds.hitAudioSource.PlayOnStart = sounds.slideAudioSource.PlayOnStart = false;
        sounds.slideAudioSource.Clip = Sounds.AirHockey.Slide;
        return puck;
    }

    private static Toy NewPusher(Picture picture)
    {
        Toy pusher = Toy.Loose(picture, Stuff.Plastic).Shadowless().StaysInItsPlace();
        pusher.Root.Thing(AirHokeyPuck.puckName).Sliding(58, 32).Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        return pusher;
    }

    /// <summary>It meets only what slides and the rink's walls, also while a finger moves it.</summary>
    private static Piece Sliding(this Piece thing, float width, float height)
    {
        thing.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        CapsuleCollider2D shape = thing.Add<CapsuleCollider2D>();
        shape.Direction = CapsuleDirection2D.Horizontal;
        shape.Size = new Vector2(Board.Units(width), Board.Units(height));
        shape.SharedMaterial = _ice;
        return thing;
    }

    private static void AddGoals(this Piece rink)
    {
        float middle = (TOP + BOTTOM) / 2 - RINK_Y;
        float height = BOTTOM - TOP + 2 * WALL;
        rink.GameObject.AddWall(Board.Box(LEFT - WALL / 2, middle, WALL, height));
        rink.GameObject.AddWall(Board.Box(RIGHT + WALL / 2, middle, WALL, height));
    }

    /// <summary>It pushes away from its own middle. That lies far off, so that it pushes straight back into the field.</summary>
    private static void AddBumper(this Piece rink, string name, float edge, int side)
    {
        Piece bumper = rink.Thing(name, 0, edge - RINK_Y + side * FAR_OFF);
        bumper.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        bumper.GameObject.AddWall(Board.Box(0, side * (WALL / 2 - FAR_OFF), RIGHT - LEFT + 2 * WALL, WALL));
    }

    private static void AddWall(this GameObject owner, Rect box)
    {
        BoxCollider2D wall = owner.AddComponent<BoxCollider2D>();
        wall.Offset = box.Center;
        wall.Size = box.Size;
        wall.SharedMaterial = _ice;
    }

    /// <summary>Pushers, and all else that is put on the field, stay where they are let go.</summary>
    private sealed class Field : ToyHolder
    {
        public Field(Piece place) : base(place.GameObject)
        {
            GameObject.Layer = LayerTable.NON_FLOOR;
            GameObject.AddTrigger(Board.Box(0, (TOP + BOTTOM) / 2, RIGHT - LEFT, BOTTOM - TOP));
            Add<PlacementCollider>();
        }

        internal override void Settle(Toy toy) =>
            toy.Draggable.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(toy.Foot);
    }
}
