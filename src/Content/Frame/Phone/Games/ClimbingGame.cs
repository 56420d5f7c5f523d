using static Content.Pictures.Phone;
using LedgeKind = Framework.Extensions.PhoneJumpingNinjaPlatform.PlatformType;

namespace Content;

/// <summary>
/// A game on the toy phone: a child climbs up between two houses, past the windows of the people who live there. A tap makes the climber
/// jump to the next ledge on the left or on the right. Some ledges break off, and others can't be stood on.
/// </summary>
/// <remarks>
/// The climber always lands at the same height. It is the houses that move down, by one storey at each jump. Positions are in pixels to the
/// right and down from the middle of the screen. A side is -1 for the left house, and 1 for the right one.
/// </remarks>
public static class ClimbingGame
{
    public static readonly PhoneTask Task = new("climb_game", Pictures.Ui.AppClimb, Build) { Order = 21, IsAdvertised = true };

    private const float WALL_X = 270;
    private const float STOREY_HEIGHT = 240;
    private const float LEDGE_Y = 190; // below the upper edge of a storey
    private const float WINDOW_Y = 110; // below the upper edge of a storey
    private const float LANDING_SPOT = 75; // distance from the wall to the middle of the ledge, where the climber lands
    private const float FEET_Y = 164; // where the climber stands

    private const float JUMP_SECONDS = 0.32f;
    private const float JUMP_HEIGHT = 120;

    // Sorting orders, back to front. The sky has 0.
    private const int WALL_ORDER = 1;
    private const int WINDOW_ORDER = 2;
    private const int LEDGE_ORDER = 4;
    private const int CLIMBER_ORDER = 5;
    private const int PARTICLE_ORDER = 6;

    private static readonly Puff _dust = new("Climber's dust", new Puff.Recipe(Dust1, Dust2)
    {
        Count = 2,
        Size = 1,
        Speed = 0.3f,
        Seconds = 0.35f,
        SpreadDegrees = 60,
        SortingOrder = PARTICLE_ORDER,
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
        SortingOrder = PARTICLE_ORDER,
    });

    private static readonly Puff _stars = new("Climber's stars", new Puff.Recipe(Icons.Star, Icons.Sparkles)
    {
        Count = 8,
        Size = 0.4f,
        Speed = 3,
        Gravity = 0.4f,
        Seconds = 0.8f,
        SpreadDegrees = 80,
        SortingOrder = PARTICLE_ORDER,
    });

    private static void Build(Piece root)
    {
        (PhoneJumpingNinja game, Piece field) =
            root.AddPhoneGame<PhoneJumpingNinja>(ClimbStart, ClimbEnd, Sounds.PhoneGame.ClimbMusic);
        field.Put(ClimbSky).WithSortingOrder(0); // the walls hide its ends
        Climber climber = AddClimber(field, game);
        AddStoreys(field, game, climber);
        game.platforms = // the pictures of the three kinds of ledges
        [
            new() { type = LedgeKind.Normal, platformSprite = LedgeNormal1 },
            new() { type = LedgeKind.Weak, platformSprite = LedgeWeak1 },
            new() { type = LedgeKind.Prohibited, platformSprite = LedgeForbidden1 },
        ];
    }

    private static Climber AddClimber(Piece field, PhoneJumpingNinja game)
    {
        Piece root = field.AddPivot("Climber", LANDING_SPOT - WALL_X, FEET_Y);
        Piece body = root.Put(ClimberStand1).WithSortingOrder(CLIMBER_ORDER);
        Rigidbody2D weight = root.Add<Rigidbody2D>();
        weight.BodyType = BodyType2D.Kinematic; // the game makes it dynamic when the climber falls
        weight.GravityScale = 2;
        weight.FreezeRotation = true;

        ActionSpriteAnimator jumpPictures = AddJumpPictures(root, body);
        var climber = new Climber(body.Renderer, jumpPictures, new FallingLook(root, body.Renderer));
        climber.FallingLook.PreventedBy(jumpPictures.animationExecute);

        game.ninjaCharacter = root.Transform;
        game.jumpingSpriteAnimator = jumpPictures;
        game.jumpToSideTransformCurves = AddJump(root, fromSide: 1, toSide: -1);
        game.jumpUpOnLeftTransformCurves = AddJump(root, fromSide: -1, toSide: -1);
        game.jumpUpOnRightTransformCurves = AddJump(root, fromSide: 1, toSide: 1);
        return climber;
    }

    private static ActionSpriteAnimator AddJumpPictures(Piece climber, Piece body)
    {
        // Seven pictures for a jump that lasts as long as five. So the landing is still seen a moment after the jump has ended.
        const int PICTURES_WITHIN_JUMP = 5;
        ActionSpriteAnimator jumpPictures = climber.Add<ActionSpriteAnimator>();
        jumpPictures.target = body.Transform;
        jumpPictures.changeInterval = JUMP_SECONDS / PICTURES_WITHIN_JUMP;
        jumpPictures.rewindOnStart = true;
        jumpPictures.sprites = [ClimberStand1, ClimberJump2, ClimberJump2, ClimberJump3, ClimberJump3, ClimberLand, ClimberStand1];
        return jumpPictures;
    }

    /// <summary>
    /// Adds a jump. It goes up and down again to the same height, where the next ledge has arrived meanwhile. The game plays the jump from
    /// right to left backwards for the way from left to right, so that jump must fit both.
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
                value = LandingXAndPeakY(toSide),
                origin = LandingXAndPeakY(fromSide),

                // x goes all the way to the landing. y goes up to the peak, and back to where it was.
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

        static Vector2 LandingXAndPeakY(int side) => Board.Offset(side * (WALL_X - LANDING_SPOT), FEET_Y - JUMP_HEIGHT);
    }

    /// <summary>
    /// Adds five storeys: the climber's own one, one below it, and three above, the highest of which is out of sight. A storey that has
    /// left the screen at the bottom comes back at the top.
    /// </summary>
    private static void AddStoreys(Piece field, PhoneJumpingNinja game, Climber climber)
    {
        const int STOREYS = 5;

        // Heights are numbered from the top.
        const int CLIMBERS_HEIGHT = 3;
        const int HEIGHT_BELOW_CLIMBER = 4;
        const float TOP_Y = FEET_Y - LEDGE_Y - CLIMBERS_HEIGHT * STOREY_HEIGHT; // of the highest storey

        // There is one more height than storeys, below the screen. Storeys go there before they come back at the top.
        game.wallsYLocalPositions =
            [.. Enumerable.Range(0, STOREYS + 1).Select(heightIndex => -Board.Units(TOP_Y + heightIndex * STOREY_HEIGHT))];

        // The climber starts on the last storey of this list, and goes through the list backwards. So the storey below the climber comes
        // first: by the time that it is needed, it has come back at the top.
        int[] heightIndices = [HEIGHT_BELOW_CLIMBER, 0, 1, 2, CLIMBERS_HEIGHT];
        game.walls = [.. heightIndices.Select(index => AddStorey(field, TOP_Y + index * STOREY_HEIGHT, index, climber))];
    }

    /// <param name="y">The upper edge of the storey.</param>
    /// <param name="heightIndex">Which of the game's heights the storey starts at. 0 is the highest.</param>
    private static PhoneJumpingNinjaWallPair AddStorey(Piece field, float y, int heightIndex, Climber climber)
    {
        Piece storey = field.AddPivot("Storey", 0, y);
        storey.Put(ClimbWallLeft, -WALL_X).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(WALL_ORDER);
        storey.Put(ClimbWallRight, WALL_X).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(WALL_ORDER);
        PhoneJumpingNinjaWallPair pair = storey.Add<PhoneJumpingNinjaWallPair>();
        pair.currentPositionIndex = heightIndex;
        float[] windowXs = [-600, -400, 400, 600];
        pair.windowSpriteRenderers =
            [.. windowXs.Select(x => storey.Put(ClimbWindow1, x, WINDOW_Y).WithSortingOrder(WINDOW_ORDER).Renderer)];
        pair.windowSprites = [ClimbWindow1, ClimbWindow2, ClimbWindow3, ClimbWindow4, ClimbWindow5, ClimbWindow6];
        pair.platforms = [AddLedge(storey, side: -1, climber), AddLedge(storey, side: 1, climber)];
        return pair;
    }

    /// <summary>Adds a ledge, with what is seen and heard when the climber lands on it. The game chooses its kind by chance.</summary>
    private static PhoneJumpingNinjaPlatform AddLedge(Piece storey, int side, Climber climber)
    {
        Piece ledge = storey.AddPivot("Ledge", side * WALL_X, LEDGE_Y);
        SpriteRenderer ledgeLook = ledge.Put(LedgeNormal1).WithSortingOrder(LEDGE_ORDER).Scaled(-side, 1).Renderer;
        PhoneJumpingNinjaPlatform platform = ledge.Add<PhoneJumpingNinjaPlatform>();
        platform.platformSpriteRenderer = ledgeLook;

        // Both lists are in the order of the three kinds: normal, weak and prohibited.
        Piece landing = ledge.AddPivot("Landing", -side * LANDING_SPOT);
        ActionAudioControl landed = landing.AddSoundPlayer(Sounds.PhoneGame.Land);
        ActionAudioControl cracked = landing.AddSoundPlayer(Sounds.PhoneGame.Crumble);
        ActionAudioControl hurt = landing.AddSoundPlayer(Sounds.PhoneGame.Ouch);
        platform.landingAudioControls = [landed, cracked, hurt];
        platform.landingParticleEntitys =
            [_dust.AddTo(landing.AddPivot("Dust")), _crumbs.AddTo(landing.AddPivot("Crumbs")), _stars.AddTo(landing.AddPivot("Stars"))];

        // When the climber lands, the game plays the sound for this kind of ledge. The start of that sound also changes the pictures.
        (SpriteRenderer climberLook, ActionSpriteAnimator jumpPictures, FallingLook fallingLook) = climber;
        cracked.control.ExecuteStarted = new FrameworkEvent().WireSet(() => ledgeLook.Sprite, LedgeWeak1Cracked.Value);
        fallingLook.StartedBy(cracked.control.ExecuteStarted);
        hurt.control.ExecuteStarted = new FrameworkEvent().WireSet(() => ledgeLook.Sprite, LedgeForbidden1Touched.Value)
            .Wire(jumpPictures.Pause).WireSet(() => climberLook.Sprite, ClimberFall.Value);
        return platform;
    }

    /// <param name="Look">Shows the climber.</param>
    /// <param name="JumpPictures">Changes that picture during a jump.</param>
    private sealed record Climber(SpriteRenderer Look, ActionSpriteAnimator JumpPictures, FallingLook FallingLook);

    /// <summary>Makes the climber look as if falling, a second after a ledge has cracked. A jump in time prevents this.</summary>
    private sealed class FallingLook
    {
        private const int DELAY_INDEX = 0; // of the component's only delay

        private readonly EventDelayer _delays;

        public FallingLook(Piece climber, SpriteRenderer look)
        {
            _delays = climber.Add<EventDelayer>();
            _delays.AddDelay(1).WireSet(() => look.Sprite, ClimberFall.Value);
        }

        public void StartedBy(FrameworkEvent ledgeCracks) => ledgeCracks.WireCall(() => _delays.StartDelay(DELAY_INDEX));

        public void PreventedBy(FrameworkEvent jumpStarts) => jumpStarts.WireCall(() => _delays.StopDelay(DELAY_INDEX));
    }
}
