using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A basketball machine. A ball that comes anywhere near its board slides into the hoop, and back to the others. With a coin in,
/// the balls are counted for a while.
/// </summary>
public static class BasketballMachines
{
    private const int PLAY_TIME = 45; // seconds
    private const float LIGHT = 0.2f; // a small hand throws it up to the hoop
    private const float TRAY = -94;
    private const float SCREEN = -446;
    // Of the hoop, from the machine's foot.
    private const float BOARD_TOP = -440;
    private const float LID = -400;
    private const float RIM = -300;
    private const float NET_END = -212;
    private const float OUT = -186;
    private const float SPREAD = 30;
    private const float WEDGE_X = 3;
    private const float BALL_FOOT = 14;
    // To either side of its middle.
    private const float CATCHES = 85;
    private const float CHUTE = 14;
    private const float FUNNEL = 130;

    private static readonly Asset<PhysicsMaterial2D> _smooth = new("Physics/Smooth", () => new() { Friction = 0 });
    private static readonly Asset<PhysicsMaterial2D> _rough = new("Physics/Rough", () => new() { Friction = 1 });

    // Each ball leaves the net at a speed of its own, so that they don't hide each other.
    private static readonly Asset<PhysicsMaterial2D>[] _leathers =
        [.. new[] { 0, 0.8f, 0.45f }.Select(grip =>
            new Asset<PhysicsMaterial2D>($"Physics/Leather {grip}", () => new() { Friction = grip }))];

    public static void AddBasketballMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Basketball machine", x, y, shadow: 130).Layers(BasketGameBack);
        Surface tray = machine.Shelf(-104, 104, TRAY).MadeOf(Grounds.Wood);
        foreach ((int i, Asset<PhysicsMaterial2D> leather) in _leathers.Index()) tray.Take(NewBall(leather), 70 * (i - 1));
        machine.Layers(BasketGameFront).Knocks(Sounds.Tap.Rattle);

        BasketBallArcadeGame game = machine.Add<BasketBallArcadeGame>();
        game.playTime = PLAY_TIME;
        game.gameOverSound = machine.Player(Sounds.Basketball.TimeIsUp);
        game.gameOverParticle = Puff.Confetti.AddTo(machine.Thing("Confetti", 0, SCREEN));
        machine.AddScreen(game);

        // The ball that falls through is drawn between the machine and the net.
        Piece hoop = room.Thing("Hoop", x, y).AtDepth(y + 2).Layers(BasketGameHoop);
        hoop.AddPassage(Board.OrderAt(y + 1));
        hoop.AddNet(game);
    }

    private static Toy NewBall(PhysicsMaterial2D leather)
    {
        Toy ball = Toy.Loose(Basketball, Stuff.Ball).StaysInItsPlace();
        ball.Draggable.draggableRigidbody2D.Mass = LIGHT;
        ball.Draggable.supportCollider.SharedMaterial = leather;
        ball.Root.Add<DataHolderString>().values = [BallDetector.stringRequiredForBall];
        return ball;
    }

    private static void AddScreen(this Piece machine, BasketBallArcadeGame game)
    {
        const float FROM_MIDDLE = 57;
        const int SIZE = 44;

        Piece screen = machine.Put(BasketGameDisplayOff, 0, SCREEN);
        (Holder slot, Switch paid) = machine.CoinSlot(0, -54);
        game.timerText = machine.Digits("", -FROM_MIDDLE, SCREEN, SIZE);
        game.scoreText = machine.Digits("", FROM_MIDDLE, SCREEN, SIZE);
        game.coinSocket = slot.Socket;
        game.onOffScreen = screen.Add<ActionSpriteSwap>();
        game.onOffScreen.original = BasketGameDisplayOff;
        game.onOffScreen.swap = BasketGameDisplayOn;
        paid.Shows(Piece.Wrap(game.timerText.GameObject)).Shows(Piece.Wrap(game.scoreText.GameObject));
        machine.When(game.onOffScreen.OnExecuteEnd).TurnsOn(paid);
        machine.When(game.onOffScreen.OnRevertEnd).TurnsOff(paid);
    }

    /// <summary>Slopes on which balls slide into the hoop; from below they fly through them, up to a lid that stops them.</summary>
    private static void AddPassage(this Piece hoop, int ballOrder)
    {
        Piece opening = hoop.Thing("Opening");
        opening.GameObject.Layer = LayerTable.FLOOR;
        opening.GameObject.AddTrigger(Board.Box(0, (BOARD_TOP + OUT) / 2, 2 * CATCHES, OUT - BOARD_TOP));
        opening.Add<BallDetector>().ballSortingOrder = ballOrder;

        Piece funnel = hoop.Wall("Funnel", [(-FUNNEL, BOARD_TOP), (-CHUTE, RIM)], [(CHUTE, RIM), (FUNNEL, BOARD_TOP)])
            .SolidFrom(above: true);
        funnel.Add<BasketballCollision>().actionAudioControl = funnel.Player(Sounds.Basketball.Rim);

        // The net slows them down, and they fall to either side of it.
        Piece wedge = hoop.Wall("Wedge", [(-SPREAD, OUT), (WEDGE_X, NET_END), (SPREAD, OUT)]);
        wedge.Add<ColliderSetBallVelocityZero>();
        wedge.GameObject.GetRequiredComponent<EdgeCollider2D>().SharedMaterial = _rough;
        hoop.Wall("Chute", [(-CHUTE, RIM), (-CHUTE, NET_END - BALL_FOOT)], [(CHUTE, RIM), (CHUTE, NET_END - BALL_FOOT)]);
        hoop.Wall("Lid", [(-FUNNEL, LID), (FUNNEL, LID)]).SolidFrom(above: false).Add<ColliderSetBallVelocityZero>();
    }

    private static void AddNet(this Piece hoop, BasketBallArcadeGame game)
    {
        Piece net = hoop.Thing("Net");
        net.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        net.GameObject.AddTrigger(Board.Box(0, (RIM + NET_END) / 2, 2 * CHUTE, 20));
        BasketballCollision2 counter = net.Add<BasketballCollision2>();
        counter.basketballArcadeGameScript = game;
        counter.cooldownForBall = 1.2f;
        BasketballCollision swish = net.Add<BasketballCollision>();
        swish.actionAudioControl = net.Player(Sounds.Basketball.Score);
        swish.detectTriggerCollision = true;
    }

    /// <summary>Adds what only the ball in the hoop meets.</summary>
    private static Piece Wall(this Piece hoop, string name, params (float X, float Y)[][] edges)
    {
        Piece wall = hoop.Thing(name);
        wall.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        foreach ((float X, float Y)[] edge in edges)
        {
            EdgeCollider2D line = wall.Add<EdgeCollider2D>();
            line.Points = [.. edge.Select(point => Board.Offset(point.X, point.Y))];
            line.SharedMaterial = _smooth;
        }
        return wall;
    }
    private static Piece SolidFrom(this Piece wall, bool above)
    {
        foreach (EdgeCollider2D line in wall.GameObject.GetComponents<EdgeCollider2D>()) line.UsedByEffector = true;
        wall.Add<PlatformEffector2D>().RotationalOffset = above ? 0 : 180;
        return wall;
    }
}
