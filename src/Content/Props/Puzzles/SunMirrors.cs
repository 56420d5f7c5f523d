using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A sun of stone that shines on the first of two mirrors. A finger turns the mirrors, until they lead the light to a gem on top of a
/// shrine. Then the curtain of the shrine opens, and a child can reach what is behind it.
/// </summary>
/// <remarks>
/// Both mirrors and the gem have a <see cref="CorvelleSecondSunPlay"/>. That of a mirror knows the next one, and lights it while the mirror
/// is turned towards it. That of the gem opens the curtain.
/// </remarks>
public static class SunMirrors
{
    private const float LIGHT_Y = -186; // pixels: the height of the sun's face and of the mirrors
    private const float GEM_Y = -352; // pixels from the foot of the shrine
    private const int GEM_ORDER = 50; // sorting order: in front of all other parts of the shrine

    // Where the first mirror stands, in pixels from the foot of the sun.
    private const float FIRST_MIRROR_X = 140;
    private const float FIRST_MIRROR_Y = 20;

    private const float MIRROR_RADIUS = 40; // pixels: a ray begins at the rim of its mirror
    private const float MIRROR_TOUCH_WIDTH = 132; // pixels
    private const float MIRROR_TURN = 125; // degrees: how far a mirror turns to either side of straight up
    private const float SECONDS_PER_CURTAIN_FRAME = 0.09f;

    private static readonly Puff _motes = new("Sunlight", new(RayMote1, RayMote2)
    {
        Count = 1,
        Size = 0.2f,
        Speed = 1.6f,
        Seconds = 1.1f,
        SpreadDegrees = 3,
        SpinDegreesPerSecond = 60,
        SortingOrder = 3,
    });

    /// <summary>Adds the sun by the middle of its foot. The mirrors and the shrine take up 640 pixels to its right.</summary>
    /// <returns>The holder behind the curtain, for what a child can find there.</returns>
    public static Holder AddSunMirrors(this Stage room, float x, float y)
    {
        (Target gem, Holder behindCurtain) = room.AddShrine(x + 488, y - 2);
        room.AddSun(x, y);

        // Each mirror needs to know what it has to light, so the last one comes first. At the beginning, neither is turned towards its
        // target.
        Target secondMirror = room.AddMirror(x + 280, y, gem, angle: -30, tolerance: 12);
        Target firstMirror = room.AddMirror(x + FIRST_MIRROR_X, y + FIRST_MIRROR_Y, secondMirror, angle: 25, tolerance: 14);
        firstMirror.Component.playParticleOnStart = true; // the sun always shines on it
        return behindCurtain;
    }

    private static void AddSun(this Stage room, float x, float y)
    {
        Piece sun = room.AddFurniture("Sun", x, y, shadowRadius: 56).Layers(SunStone).Glowing(amount: 0.5f);
        sun.WobblesWhenPressed(Sounds.Riddle.RayHitsMirror).Pressed().Puffs(Puff.Sparkles, 0, LIGHT_Y);
        sun.AddGroup("Sunshine", 0, LIGHT_Y).LightsSurroundings(reachInUnits: 3.5f);
        Piece sunbeam = sun.AddGroup("Sunbeam").Glowing().IgnoredByFingers();
        sunbeam.AddBeam(start: (0, LIGHT_Y), end: (FIRST_MIRROR_X, FIRST_MIRROR_Y + LIGHT_Y), gap: 30);
    }

    /// <summary>Adds a mirror by the middle of its foot.</summary>
    /// <param name="next">What the mirror has to light.</param>
    /// <param name="angle">How the mirror is turned at first, in degrees clockwise from straight up.</param>
    /// <param name="tolerance">By how many degrees the mirror may miss the middle of its target.</param>
    private static Target AddMirror(this Stage room, float x, float y, Target next, float angle, float tolerance)
    {
        Piece foot = room.AddFurniture("Sun mirror", x, y, shadowRadius: 42).Layers(MirrorFoot).WobblesWhenPressed(Sounds.Drop.Stone);
        Piece stand = foot.AddGroup("Mirror", 0, LIGHT_Y);
        Piece glass = stand.Put(Pictures.PuzzleIsland.Mirror);
        stand.TouchDisc(MIRROR_TOUCH_WIDTH).KeepsRoomFromSliding().Pressed().Sounds(Sounds.Tap.Glass);

        var toNext = new Way(next.X - x, next.Y - (y + LIGHT_Y));
        glass.AddRay(toNext.Length);
        glass.Turned(angle);

        CorvelleSecondSunPlay mirror = stand.Add<CorvelleSecondSunPlay>();
        float angleToTarget = 360 - toNext.AngleFromUp; // the component counts counter-clockwise
        mirror.nextMirror = next.Component;
        mirror.minActivateAngle = angleToTarget - tolerance;
        mirror.maxActivateAngle = angleToTarget + tolerance;
        mirror.minRotatingAngle = -MIRROR_TURN;
        mirror.maxRotatingAngle = MIRROR_TURN;
        mirror.touchingSound = stand.AddSoundPlayer(Sounds.Riddle.RayHitsMirror);
        return new Target(x, y + LIGHT_Y, mirror);
    }

    /// <summary>Adds the ray that a mirror throws, with all else that shines while the mirror is lit.</summary>
    private static void AddRay(this Piece glass, float length)
    {
        Piece ray = glass.AddGroup("Ray").Glowing().IgnoredByFingers().Hidden();
        ray.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder = 1;
        ray.AddBeam(start: (0, 0), end: (0, -length), MIRROR_RADIUS);
        ray.Put(MirrorLit);
        ray.Put(RayMote1, 0, -length).Scaled(1.7f); // the spot of light where the ray ends
        _motes.StreamFrom(ray, perSecond: 4);
    }

    /// <summary>Adds the shrine by the middle of its foot.</summary>
    /// <returns>The gem on top of the shrine, and the holder behind its curtain.</returns>
    private static (Target Gem, Holder BehindCurtain) AddShrine(this Stage room, float x, float y)
    {
        Piece shrine = room.AddFurniture("Shrine", x, y, shadowRadius: 146);
        Piece inside = shrine.AddGroup("Inside");

        // The gem must be the first picture, because CorvelleSecondSunPlay spins that one. All later ones would be drawn in front of it, if
        // it had no sorting order of its own.
        Piece gem = inside.Put(SunGem, 0, GEM_Y);
        gem.Renderer.SortingOrder = GEM_ORDER;
        gem.KeepsRoomFromSliding().WobblesWhenPressed(Sounds.Magic.Sparkle);
        inside.Put(ShrineBack);

        Piece treasure = inside.AddGroup("Treasure").Hidden();
        Holder behindCurtain = treasure.AddContainer(0, -26, width: 150, reachAbove: 170);
        Piece cloth = inside.AddGroup("Curtain", 0, -264);
        Piece[] positions = cloth.PutEach(Curtain1, Curtain2, Curtain3, Curtain4, Curtain5);
        inside.Put(ShrineFront);
        ActionGameObjectAnimator curtain = cloth.AddCurtain(positions, treasure, gem);

        CorvelleSecondSunPlay litGem = inside.Add<CorvelleSecondSunPlay>();
        litGem.isEndPoint = true;
        shrine.When(litGem.OnStartSpin).Sounds(Sounds.Riddle.GemTurns).Puffs(Puff.Sparkles, 0, GEM_Y);
        shrine.When(curtain.animationExecuteEnd).Sounds(Sounds.Riddle.CurtainOpens).Puffs(Puff.Confetti, 0, -300);
        return (new Target(x, y + GEM_Y, litGem), behindCurtain);
    }

    /// <summary>Adds the action that opens the curtain.</summary>
    /// <param name="positions">The cloth from shut to open.</param>
    /// <param name="treasure">What is behind the curtain.</param>
    private static ActionGameObjectAnimator AddCurtain(this Piece cloth, Piece[] positions, Piece treasure, Piece gem)
    {
        Piece shut = positions[0];
        shut.Put(MaskVines, 0, 190); // they show that no finger can open the curtain

        ActionGameObjectAnimator curtain = cloth.AddPartAnimation(SECONDS_PER_CURTAIN_FRAME, positions);

        // CorvelleSecondSunPlay finds this beside the curtain's action, and executes it when the light has left the gem.
        ActionConditions closing = cloth.Add<ActionConditions>();
        closing.If(When.Member((ActionGameObjectAnimator it) => it.isOn).OfSource.Yes, curtain.Revert);

        // Fingers reach the treasure whenever any picture but that of the shut curtain is shown.
        shut.When(shut.GetOrAdd<MonoBehaviourEvents>().onEnable).Hides(treasure);
        foreach (Piece open in positions[1..]) open.When(open.GetOrAdd<MonoBehaviourEvents>().onEnable).Shows(treasure);
        shut.Pressed().Wobbles().Sounds(Sounds.Door.CurtainClose).Wobbles(gem); // the gem shows what to do
        return curtain;
    }

    /// <summary>Adds the picture of a beam between two points.</summary>
    /// <param name="gap">How many pixels after the start the beam begins to be seen.</param>
    private static void AddBeam(this Piece owner, (float X, float Y) start, (float X, float Y) end, float gap)
    {
        var way = new Way(end.X - start.X, end.Y - start.Y);
        owner.Put(Pictures.PuzzleIsland.Ray, start.X + way.Right / way.Length * gap, start.Y + way.Down / way.Length * gap)
            .Turned(way.AngleFromRight).Scaled(Board.Units(way.Length - gap), 1); // the picture is one unit long, and points to the right
    }

    /// <summary>The way from one point to another, in pixels. Its angles are in degrees, and count clockwise.</summary>
    private readonly record struct Way(float Right, float Down)
    {
        public float Length => MathF.Sqrt(Right * Right + Down * Down);

        public float AngleFromUp => float.RadiansToDegrees(MathF.Atan2(Right, -Down));

        public float AngleFromRight => float.RadiansToDegrees(MathF.Atan2(Down, Right));
    }

    /// <summary>A mirror or the gem, on which another mirror can throw its ray.</summary>
    /// <param name="X">With <paramref name="Y"/>, where the ray meets it in the place, in pixels.</param>
    private sealed record Target(float X, float Y, CorvelleSecondSunPlay Component);
}
