using static Content.Pictures.Phone;
using LedgeKind = Framework.Extensions.PhoneJumpingNinjaPlatform.PlatformType;

namespace Content;

/// <summary>
/// A game on the toy phone: a child climbs up between two houses, past the windows of the people who live there. A tap makes the climber
/// jump to the next ledge on the left or on the right. Some ledges break off, and others can't be stood on.
/// </summary>
/// <remarks>
/// The climber always lands at the same height. It is the houses that move down, by one storey at each jump. Positions are in pixels from
/// the middle of the screen, and the sides are -1 for the left house and 1 for the right one.
/// </remarks>
public static class ClimbingGame
{
    public static readonly PhoneTask Task = new("climb_game", Pictures.Ui.AppClimb, Build) { Order = 21, IsAdvertised = true };

    private const float WALL_X = 270;
    private const float STOREY_HEIGHT = 240;
    private const float LEDGE_Y = 190; // below the middle of the storey
    private const float LEDGE_MIDDLE = 75; // from the wall: where the climber lands
    private const float FEET_Y = 164; // of the climber

    private const float JUMP_SECONDS = 0.32f;
    private const float JUMP_HEIGHT = 120;

    // The indices of the ready-made delays of the climber. There is only one.
    private const int FALLING_DELAY = 0;

    // Sorting orders. The sky has 0, and particles are in front of everything else.
    private const int WALLS = 1;
    private const int WINDOWS = 2;
    private const int LEDGES = 4;
    private const int CLIMBER = 5;
    private const int PARTICLES = 6;

    private static readonly Puff _dust = new("Climber's dust", new Puff.Recipe(Dust1, Dust2)
    {
        Count = 2,
        Size = 1,
        Speed = 0.3f,
        Seconds = 0.35f,
        SpreadDegrees = 60,
        SortingOrder = PARTICLES,
    });

    private static readonly Puff _crumbs = new("Ledge crumbs", new Puff.Recipe(LedgeWeak1Crumb)
    {
        Count = 3,
        Size = 1.2f,
        Speed = 1,
        Gravity = 0.8f,
        Seconds = 0.9f,
        SpreadDegrees = 60,
        SpinDegreesPerSecond = 60,
        Sizes = [(0, 1), (1, 0.8f)],
        SortingOrder = PARTICLES,
    });

    private static readonly Puff _stars = new("Climber's stars", new Puff.Recipe(Icons.Star, Icons.Sparkles)
    {
        Count = 8,
        Size = 0.4f,
        Speed = 3,
        Gravity = 0.4f,
        Seconds = 0.8f,
        SpreadDegrees = 80,
        SortingOrder = PARTICLES,
    });

    private static void Build(Piece root)
    {
        (PhoneJumpingNinja game, Piece field) =
            root.AddPhoneGame<PhoneJumpingNinja>(ClimbStart, ClimbEnd, Sounds.PhoneGame.ClimbMusic);
        field.Put(ClimbSky).WithSortingOrder(0); // the walls hide its ends
        Climber climber = AddClimber(field, game);
        AddStoreys(field, game, climber);
        game.platforms =
        [
            new() { type = LedgeKind.Normal, platformSprite = LedgeNormal1 },
            new() { type = LedgeKind.Weak, platformSprite = LedgeWeak1 },
            new() { type = LedgeKind.Prohibited, platformSprite = LedgeForbidden1 },
        ];
    }

    private static Climber AddClimber(Piece field, PhoneJumpingNinja game)
    {
        Piece root = field.AddPivot("Climber", LEDGE_MIDDLE - WALL_X, FEET_Y);
        Piece body = root.Put(ClimberStand1).WithSortingOrder(CLIMBER);
        Rigidbody2D weight = root.Add<Rigidbody2D>();
        weight.BodyType = BodyType2D.Kinematic; // the game makes it dynamic when the climber falls
        weight.GravityScale = 2;
        weight.FreezeRotation = true;

        // The pictures of a jump. There are two more than fit into it, so that the landing is seen a little after the jump has ended.
        ActionSpriteAnimator jumpPictures = root.Add<ActionSpriteAnimator>();
        jumpPictures.target = body.Transform;
        jumpPictures.changeInterval = JUMP_SECONDS / 5;
        jumpPictures.rewindOnStart = true;
        jumpPictures.sprites = [ClimberStand1, ClimberJump2, ClimberJump2, ClimberJump3, ClimberJump3, ClimberLand, ClimberStand1];

        // A second after a ledge has cracked, the climber looks as if falling. A jump in time prevents this.
        SpriteRenderer look = body.Renderer;
        EventDelayer delays = root.Add<EventDelayer>();
        delays.AddDelay(1).WireSet(() => look.Sprite, ClimberFall.Value);
        jumpPictures.animationExecute.WireCall(() => delays.StopDelay(FALLING_DELAY));

        game.ninjaCharacter = root.Transform;
        game.jumpingSpriteAnimator = jumpPictures;
        game.jumpToSideTransformCurves = AddJump(root, fromSide: 1, toSide: -1); // played backwards, it leads from left to right
        game.jumpUpOnLeftTransformCurves = AddJump(root, fromSide: -1, toSide: -1);
        game.jumpUpOnRightTransformCurves = AddJump(root, fromSide: 1, toSide: 1);
        return new Climber(look, jumpPictures, delays);
    }

    /// <summary>
    /// Adds a jump. It goes up and down again to the same height, where the next ledge has arrived meanwhile.
    /// </summary>
    private static ActionTransformCurves AddJump(Piece climber, int fromSide, int toSide)
    {
        const float TURNED_TIME = 0.05f; // as a share of the jump: by then, the climber looks to the side of the jump

        ActionTransformCurves jump = climber.Add<ActionTransformCurves>();
        jump.target = climber.Transform;
        jump.property = new ActionBasicProperty { duration = JUMP_SECONDS };
        jump.curves.modules =
        [
            new()
            {
                type = AnimationType.LocalPosition,
                value = HighestPoint(toSide),
                origin = HighestPoint(fromSide),
                curveExecute = new() { curveY = AnimationCurve.Through((0, 0), (0.45f, 1), (1, 0)) },
            },
            new()
            {
                type = AnimationType.FreeScale, // mirrors the climber; played backwards, it ends with the usual look to the right
                value = new Vector2(toSide, 1),
                curveExecute = new() { curveX = AnimationCurve.Through((0, 0), (TURNED_TIME, 1), (1, 1)) },
            },
        ];
        return jump;

        static Vector2 HighestPoint(int side) => Board.Offset(side * (WALL_X - LEDGE_MIDDLE), FEET_Y - JUMP_HEIGHT);
    }

    /// <summary>
    /// Adds five storeys: the climber's own one, one below it, and three above, the highest of which is out of sight. A storey that has
    /// left the screen at the bottom comes back at the top.
    /// </summary>
    private static void AddStoreys(Piece field, PhoneJumpingNinja game, Climber climber)
    {
        const int STOREYS = 5;
        const float TOP_Y = FEET_Y - LEDGE_Y - 3 * STOREY_HEIGHT; // of the highest storey

        // There is one more height than storeys, below the screen. Storeys go there before they come back at the top.
        game.wallsYLocalPositions =
            [.. Enumerable.Range(0, STOREYS + 1).Select(heightIndex => -Board.Units(TOP_Y + heightIndex * STOREY_HEIGHT))];

        // The climber starts on the last storey of this list and goes through it backwards. So the one below the climber, which will be
        // the highest one by then, comes first.
        int[] heightIndices = [4, 0, 1, 2, 3];
        game.walls = [.. heightIndices.Select(index => AddStorey(field, TOP_Y + index * STOREY_HEIGHT, index, climber))];
    }

    /// <param name="heightIndex">Which of the game's heights the storey starts at. 0 is the highest.</param>
    private static PhoneJumpingNinjaWallPair AddStorey(Piece field, float y, int heightIndex, Climber climber)
    {
        Piece storey = field.AddPivot("Storey", 0, y);
        storey.Put(ClimbWallLeft, -WALL_X).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(WALLS);
        storey.Put(ClimbWallRight, WALL_X).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(WALLS);
        PhoneJumpingNinjaWallPair pair = storey.Add<PhoneJumpingNinjaWallPair>();
        pair.currentPositionIndex = heightIndex;
        float[] windowXs = [-600, -400, 400, 600];
        pair.windowSpriteRenderers = [.. windowXs.Select(x => storey.Put(ClimbWindow1, x, 110).WithSortingOrder(WINDOWS).Renderer)];
        pair.windowSprites = [ClimbWindow1, ClimbWindow2, ClimbWindow3, ClimbWindow4, ClimbWindow5, ClimbWindow6];
        pair.platforms = [AddLedge(storey, side: -1, climber), AddLedge(storey, side: 1, climber)];
        return pair;
    }

    /// <summary>Adds a ledge, with what is seen and heard when the climber lands on it. The game chooses its kind by chance.</summary>
    private static PhoneJumpingNinjaPlatform AddLedge(Piece storey, int side, Climber climber)
    {
        Piece ledge = storey.AddPivot("Ledge", side * WALL_X, LEDGE_Y);
        SpriteRenderer ledgeLook = ledge.Put(LedgeNormal1).WithSortingOrder(LEDGES).Scaled(-side, 1).Renderer;
        PhoneJumpingNinjaPlatform platform = ledge.Add<PhoneJumpingNinjaPlatform>();
        platform.platformSpriteRenderer = ledgeLook;

        // Both lists are in the order of the three kinds: normal, weak and prohibited.
        Piece landing = ledge.AddPivot("Landing", -side * LEDGE_MIDDLE);
        ActionAudioControl landed = landing.AddSoundPlayer(Sounds.PhoneGame.Land);
        ActionAudioControl cracked = landing.AddSoundPlayer(Sounds.PhoneGame.Crumble);
        ActionAudioControl hurt = landing.AddSoundPlayer(Sounds.PhoneGame.Ouch);
        platform.landingAudioControls = [landed, cracked, hurt];
        platform.landingParticleEntitys =
            [_dust.AddTo(landing.AddPivot("Dust")), _crumbs.AddTo(landing.AddPivot("Crumbs")), _stars.AddTo(landing.AddPivot("Stars"))];

        // The pictures change together with the sounds.
        (SpriteRenderer climberLook, ActionSpriteAnimator jumpPictures, EventDelayer delays) = climber;
        cracked.control.ExecuteStarted = new FrameworkEvent().WireSet(() => ledgeLook.Sprite, LedgeWeak1Cracked.Value)
            .WireCall(() => delays.StartDelay(FALLING_DELAY));
        hurt.control.ExecuteStarted = new FrameworkEvent().WireSet(() => ledgeLook.Sprite, LedgeForbidden1Touched.Value)
            .Wire(jumpPictures.Pause).WireSet(() => climberLook.Sprite, ClimberFall.Value);
        return platform;
    }

    /// <param name="Look">Shows the climber.</param>
    /// <param name="JumpPictures">Changes that picture during a jump.</param>
    /// <param name="Delays">Makes the climber look as if falling, a second after a ledge has cracked.</param>
    private sealed record Climber(SpriteRenderer Look, ActionSpriteAnimator JumpPictures, EventDelayer Delays);
}
