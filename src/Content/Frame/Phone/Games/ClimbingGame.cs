using static Content.Pictures.Phone;
using Kind = Framework.Extensions.PhoneJumpingNinjaPlatform.PlatformType;

namespace Content;

/// <summary>A child climbs up between two houses, past the windows of those who live there.</summary>
public static class ClimbingGame
{
    public static readonly PhoneTask Task = new("climb_game", Pictures.Ui.AppClimb, Build) { Order = 21, IsAdvertised = true };

    // Pixels from the middle of the screen.
    private const float STOREY = 240;
    private const float WALL = 270;
    private const float LEDGE_BELOW = 190;
    private const float FEET = 164;
    private const float LEDGE_MIDDLE = 75;
    private const int STOREYS = 5;
    private const float JUMPS_FOR = 0.32f; // seconds
    private const float JUMPS_HIGH = 120; // pixels
    // Back to front.
    private const int WALLS = 1;
    private const int LEDGES = 4;
    private const int CLIMBER = 5;
    private const int DUST = 6;
    private const float FACES_AFTER = 0.05f; // of a jump

    private static readonly Puff _dust = new("Climber's dust", new Puff.Recipe(Dust1, Dust2)
    {
        Count = 2,
        Size = 1,
        Speed = 0.3f,
        Seconds = 0.35f,
        Fan = 60,
        Order = DUST,
    });

    private static readonly Puff _crumbs = new("Ledge crumbs", new Puff.Recipe(LedgeWeak1Crumb)
    {
        Count = 3,
        Size = 1.2f,
        Speed = 1,
        Gravity = 0.8f,
        Seconds = 0.9f,
        Fan = 60,
        Spin = 60,
        Sizes = [(0, 1), (1, 0.8f)],
        Order = DUST,
    });

    private static readonly Puff _stars = new("Climber's stars", new Puff.Recipe(Icons.Star, Icons.Sparkles)
    {
        Count = 8,
        Size = 0.4f,
        Speed = 3,
        Gravity = 0.4f,
        Seconds = 0.8f,
        Fan = 80,
        Order = DUST,
    });

    private static void Build(Piece root)
    {
        (PhoneJumpingNinja game, Piece field) =
            root.AddPhoneGame<PhoneJumpingNinja>(ClimbStart, ClimbEnd, Sounds.PhoneGame.ClimbMusic);
        field.Put(ClimbSky).WithSortingOrder(0); // the walls hide its ends
        Piece climber = AddClimber(field, game, out Piece body);

        // The climber's own storey has one below it, and three above, the last of them out of sight.
        float top = FEET - LEDGE_BELOW - 3 * STOREY;
        game.wallsYLocalPositions = [.. Enumerable.Range(0, STOREYS + 1).Select(height => -Board.Units(top + height * STOREY))];
        game.walls = [.. (new int[] { 4, 0, 1, 2, 3 }).Select(height => AddStorey(field, top, height, body, climber))];
        game.platforms =
        [
            new() { type = Kind.Normal, platformSprite = LedgeNormal1 },
            new() { type = Kind.Weak, platformSprite = LedgeWeak1 },
            new() { type = Kind.Prohibited, platformSprite = LedgeForbidden1 },
        ];
    }

    private static PhoneJumpingNinjaWallPair AddStorey(Piece field, float top, int height, Piece body, Piece climber)
    {
        Piece storey = field.Joint("Storey", 0, top + height * STOREY);
        storey.Put(ClimbWallLeft, -WALL).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(WALLS);
        storey.Put(ClimbWallRight, WALL).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(WALLS);
        PhoneJumpingNinjaWallPair pair = storey.Add<PhoneJumpingNinjaWallPair>();
        pair.currentPositionIndex = height;
        pair.windowSpriteRenderers = [.. (new float[] { -330, -130, 130, 330 })
            .Select(x => storey.Put(ClimbWindow1, x + MathF.Sign(x) * WALL, 110).WithSortingOrder(WALLS + 1).Renderer)];
        pair.windowSprites = [ClimbWindow1, ClimbWindow2, ClimbWindow3, ClimbWindow4, ClimbWindow5, ClimbWindow6];
        pair.platforms = [AddLedge(storey, -1, body, climber), AddLedge(storey, 1, body, climber)];
        return pair;
    }

    private static PhoneJumpingNinjaPlatform AddLedge(Piece storey, int side, Piece body, Piece climber)
    {
        Piece ledge = storey.Joint("Ledge", side * WALL, LEDGE_BELOW);
        SpriteRenderer look = ledge.Put(LedgeNormal1).WithSortingOrder(LEDGES).Scaled(-side, 1).Renderer;
        PhoneJumpingNinjaPlatform platform = ledge.Add<PhoneJumpingNinjaPlatform>();
        platform.platformSpriteRenderer = look;

        Piece landing = ledge.Joint("Landing", -side * LEDGE_MIDDLE);
        ActionAudioControl landed = landing.Player(Sounds.PhoneGame.Land);
        ActionAudioControl cracked = landing.Player(Sounds.PhoneGame.Crumble);
        ActionAudioControl hurt = landing.Player(Sounds.PhoneGame.Ouch);
        platform.landingAudioControls = [landed, cracked, hurt];
        platform.landingParticleEntitys =
            [_dust.AddTo(landing.Joint("Dust")), _crumbs.AddTo(landing.Joint("Crumbs")), _stars.AddTo(landing.Joint("Stars"))];

        EventDelayer fall = climber.GameObject.GetRequiredComponent<EventDelayer>();
        (cracked.control.ExecuteStarted = new()).WireSet(() => look.Sprite, LedgeWeak1Cracked.Value).WireCall(() => fall.StartDelay(0));
        SpriteRenderer pose = body.Renderer;
        ActionSpriteAnimator poses = climber.GameObject.GetRequiredComponent<ActionSpriteAnimator>();
        (hurt.control.ExecuteStarted = new()).WireSet(() => look.Sprite, LedgeForbidden1Touched.Value).Wire(poses.Pause)
            .WireSet(() => pose.Sprite, ClimberFall.Value);
        return platform;
    }

    private static Piece AddClimber(Piece field, PhoneJumpingNinja game, out Piece body)
    {
        Piece climber = field.Joint("Climber", LEDGE_MIDDLE - WALL, FEET);
        body = climber.Put(ClimberStand1).WithSortingOrder(CLIMBER);
        Rigidbody2D weight = climber.Add<Rigidbody2D>();
        weight.BodyType = BodyType2D.Kinematic;
        weight.GravityScale = 2;
        weight.FreezeRotation = true;

        ActionSpriteAnimator poses = climber.Add<ActionSpriteAnimator>();
        // It lands a little after.
        poses.target = body.Transform;
        poses.changeInterval = JUMPS_FOR / 5;
        poses.rewindOnStart = true;
        poses.sprites = [ClimberStand1, ClimberJump2, ClimberJump2, ClimberJump3, ClimberJump3, ClimberLand, ClimberStand1];

        // Off a ledge that crumbles, unless a jump comes first.
        SpriteRenderer pose = body.Renderer;
        EventDelayer fall = climber.Add<EventDelayer>();
        fall.AddDelay(1).WireSet(() => pose.Sprite, ClimberFall.Value);
        poses.animationExecute.WireCall(() => fall.StopDelay(0));

        game.ninjaCharacter = climber.Transform;
        game.jumpingSpriteAnimator = poses;
        game.jumpToSideTransformCurves = Jump(climber, from: 1, to: -1);
        game.jumpUpOnLeftTransformCurves = Jump(climber, from: -1, to: -1);
        game.jumpUpOnRightTransformCurves = Jump(climber, from: 1, to: 1);
        return climber;
    }

    /// <summary>Up and back to the same height, where the next ledge has come meanwhile. Sides are −1 and 1.</summary>
    private static ActionTransformCurves Jump(Piece climber, int from, int to)
    {
        ActionTransformCurves jump = climber.Add<ActionTransformCurves>();
        jump.target = climber.Transform;
        jump.property = new ActionBasicProperty { duration = JUMPS_FOR };
        jump.curves.modules =
        [
            new()
            {
                type = AnimationType.LocalPosition,
                value = Peak(to),
                origin = Peak(from),
                curveExecute = new() { curveY = AnimationCurve.Through((0, 0), (0.45f, 1), (1, 0)) },
            },
            new()
            {
                type = AnimationType.FreeScale, // it looks where it jumps; a revert goes back to the right
                value = new Vector2(to, 1),
                curveExecute = new() { curveX = AnimationCurve.Through((0, 0), (FACES_AFTER, 1), (1, 1)) },
            },
        ];
        return jump;
    }

    private static Vector2 Peak(int side) => Board.Offset(side * (WALL - LEDGE_MIDDLE), FEET - JUMPS_HIGH);
}
