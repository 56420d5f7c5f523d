using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// An arcade machine with a basketball hoop and three balls. A ball that is let go anywhere near the board slides into the hoop, falls
/// through the net, and lands among the other balls. After a coin is paid, the machine counts the balls for a while.
/// </summary>
public static class BasketballMachines
{
    private const int PLAY_SECONDS = 45;
    private const float BALL_MASS = 0.2f; // so light that a small child can throw a ball up to the hoop
    private const float SCREEN_Y = -446; // pixels

    // The walls that lead a ball through the hoop, from the front:
    //
    //   \             /   BOARD_TOP_Y: the upper end of the funnel
    //    \ - - - - - /    LID_Y
    //     \         /
    //      \_     _/      RIM_Y: the lower end of the funnel, and the upper end of the chute
    //        |   |
    //        |   |
    //          ^          NET_END_Y: the tip of the wedge
    //        /   \        EXIT_Y: the lower end of the wedge
    //
    // Heights are pixels from the foot of the machine.
    private const float BOARD_TOP_Y = -440;
    private const float LID_Y = -400;
    private const float RIM_Y = -300;
    private const float NET_END_Y = -212;
    private const float EXIT_Y = -186;

    // Widths are pixels from the middle of the hoop to either side.
    private const float FUNNEL_RADIUS = 130; // at its upper end
    private const float NET_RADIUS = 14;
    private const float EXIT_RADIUS = 30;
    private const float OPENING_RADIUS = 85; // within which a ball is caught

    private static readonly Asset<PhysicsMaterial2D> _smooth = new("Physics/Smooth", () => new() { Friction = 0 });
    private static readonly Asset<PhysicsMaterial2D> _rough = new("Physics/Rough", () => new() { Friction = 1 });

    // One for each ball. Their frictions differ, so that the balls leave the net at different speeds, and don't come to hide one another.
    private static readonly Asset<PhysicsMaterial2D>[] _leathers = [NewLeather(0), NewLeather(0.8f), NewLeather(0.45f)];

    public static void AddBasketballMachine(this Stage room, float x, float y)
    {
        const float BALL_SPACING = 70;

        Piece machine = room.AddFurniture("Basketball machine", x, y, shadowRadius: 130).Layers(BasketGameBack);
        Surface tray = machine.AddShelf(left: -104, right: 104, y: -94).MadeOf(Grounds.Wood);
        for (int i = 0; i < _leathers.Length; i++) tray.AddToy(NewBall(_leathers[i]), BALL_SPACING * (i - 1));
        machine.Layers(BasketGameFront).WobblesWhenTapped(Sounds.Tap.Rattle);

        BasketBallArcadeGame game = machine.Add<BasketBallArcadeGame>();
        game.playTime = PLAY_SECONDS;
        game.gameOverSound = machine.AddSoundPlayer(Sounds.Basketball.TimeIsUp);
        game.gameOverParticle = Puff.Confetti.AddTo(machine.AddGroup("Confetti", 0, SCREEN_Y));
        machine.AddScreenAndCoinSlot(game);

        // A ball that falls through the hoop is drawn at y + 1: in front of the machine at y, and behind the net at y + 2.
        Piece hoop = room.AddGroup("Hoop", x, y).DrawnAsIfAtY(y + 2).Layers(BasketGameHoop);
        hoop.AddOpening(ballOrder: Board.OrderAt(y + 1));
        hoop.AddWalls();
        hoop.AddNet(game);
    }

    private static Asset<PhysicsMaterial2D> NewLeather(float friction) =>
        new($"Physics/Leather {friction}", () => new() { Friction = friction });

    private static Toy NewBall(PhysicsMaterial2D leather)
    {
        Toy ball = Toy.FromPicture(Basketball, Stuff.Ball).ReturnsHome();
        ball.Draggable.draggableRigidbody2D.Mass = BALL_MASS;
        ball.Draggable.supportCollider.SharedMaterial = leather;
        ball.Root.Add<DataHolderString>().values = [BallDetector.stringRequiredForBall];
        return ball;
    }

    /// <summary>Adds the screen, which shows the time and the score during a game, and the coin slot, which is lit meanwhile.</summary>
    private static void AddScreenAndCoinSlot(this Piece machine, BasketBallArcadeGame game)
    {
        const float DIGITS_X = 57; // to either side of the middle
        const int DIGITS_SIZE = 44;

        Piece screen = machine.Put(BasketGameDisplayOff, 0, SCREEN_Y);
        (Holder slot, Switch paid) = machine.AddCoinSlot(0, -54);
        game.timerText = machine.AddDigits("", -DIGITS_X, SCREEN_Y, DIGITS_SIZE);
        game.scoreText = machine.AddDigits("", DIGITS_X, SCREEN_Y, DIGITS_SIZE);
        game.coinSocket = slot.Socket;
        game.onOffScreen = screen.Add<ActionSpriteSwap>();
        game.onOffScreen.original = BasketGameDisplayOff;
        game.onOffScreen.swap = BasketGameDisplayOn;
        paid.Shows(Piece.Wrap(game.timerText.GameObject)).Shows(Piece.Wrap(game.scoreText.GameObject));
        machine.When(game.onOffScreen.OnExecuteEnd).TurnsOn(paid);
        machine.When(game.onOffScreen.OnRevertEnd).TurnsOff(paid);
    }

    /// <summary>Adds the area in which a ball is caught. From there on, the ball meets only the walls of the hoop.</summary>
    private static void AddOpening(this Piece hoop, int ballOrder)
    {
        Piece opening = hoop.AddGroup("Opening");
        opening.GameObject.Layer = LayerTable.FLOOR; // on which the detector notices balls
        opening.GameObject.AddTrigger(Board.Box(0, (BOARD_TOP_Y + EXIT_Y) / 2, width: 2 * OPENING_RADIUS, height: EXIT_Y - BOARD_TOP_Y));
        opening.Add<BallDetector>().ballSortingOrder = ballOrder;
    }

    /// <summary>Adds the walls that lead a ball through the hoop, whether it comes from above or is thrown up from below.</summary>
    private static void AddWalls(this Piece hoop)
    {
        const float WEDGE_TIP_X = 3; // not in the middle, or a ball could come to rest on the tip
        const float NET_WALL_END_Y = NET_END_Y - 14; // leaves a way out above the wedge

        // Two slopes lead down to the rim. A ball flies through them from below, until the lid stops it.
        Piece funnel = hoop.AddWall(
            "Funnel", [(-FUNNEL_RADIUS, BOARD_TOP_Y), (-NET_RADIUS, RIM_Y)], [(NET_RADIUS, RIM_Y), (FUNNEL_RADIUS, BOARD_TOP_Y)]);
        funnel.SolidFrom(above: true);
        funnel.Add<BasketballCollision>().actionAudioControl = funnel.AddSoundPlayer(Sounds.Basketball.Rim);

        // At the end of the net, a wedge stops the ball and turns it aside.
        Piece wedge = hoop.AddWall("Wedge", [(-EXIT_RADIUS, EXIT_Y), (WEDGE_TIP_X, NET_END_Y), (EXIT_RADIUS, EXIT_Y)]);
        wedge.Add<ColliderSetBallVelocityZero>();
        wedge.GameObject.GetRequiredComponent<EdgeCollider2D>().SharedMaterial = _rough;
        hoop.AddWall("Chute", [(-NET_RADIUS, RIM_Y), (-NET_RADIUS, NET_WALL_END_Y)], [(NET_RADIUS, RIM_Y), (NET_RADIUS, NET_WALL_END_Y)]);
        hoop.AddWall("Lid", [(-FUNNEL_RADIUS, LID_Y), (FUNNEL_RADIUS, LID_Y)])
            .SolidFrom(above: false).Add<ColliderSetBallVelocityZero>();
    }

    /// <summary>Adds the area in the net in which a ball counts.</summary>
    private static void AddNet(this Piece hoop, BasketBallArcadeGame game)
    {
        Piece net = hoop.AddGroup("Net");
        net.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        net.GameObject.AddTrigger(Board.Box(0, (RIM_Y + NET_END_Y) / 2, width: 2 * NET_RADIUS, height: 20));

        // The first component counts the ball, and the second one plays the sound.
        BasketballCollision2 counter = net.Add<BasketballCollision2>();
        counter.basketballArcadeGameScript = game;
        counter.cooldownForBall = 1.2f; // seconds
        BasketballCollision swish = net.Add<BasketballCollision>();
        swish.actionAudioControl = net.AddSoundPlayer(Sounds.Basketball.Score);
        swish.detectTriggerCollision = true;
    }

    /// <summary>Adds a wall that only a ball in the hoop meets. It consists of lines, each of which is given by its points.</summary>
    private static Piece AddWall(this Piece hoop, string name, params (float X, float Y)[][] lines)
    {
        Piece wall = hoop.AddGroup(name);
        wall.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        foreach ((float X, float Y)[] points in lines)
        {
            EdgeCollider2D line = wall.Add<EdgeCollider2D>();
            line.Points = [.. points.Select(point => Board.Offset(point.X, point.Y))];
            line.SharedMaterial = _smooth;
        }
        return wall;
    }

    /// <summary>Makes a wall stop balls that come from above, or from below, and lets all others through.</summary>
    private static Piece SolidFrom(this Piece wall, bool above)
    {
        foreach (EdgeCollider2D line in wall.GameObject.GetComponents<EdgeCollider2D>()) line.UsedByEffector = true;
        wall.Add<PlatformEffector2D>().RotationalOffset = above ? 0 : 180;
        return wall;
    }
}
