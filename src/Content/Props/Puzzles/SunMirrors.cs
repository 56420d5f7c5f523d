using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A sun of stone shines on the first of two mirrors. Turned right, they lead its light to the gem on top of a shrine, whose
/// curtain then opens. What lies behind it can be taken, and something else hidden there.
/// </summary>
public static class SunMirrors
{
    // Above the floor line, in pixels.
    private const float LIGHT = -186;
    private const float GEM = -352;
    // Of a mirror: where its ray begins; its touch area.
    private const float RIM = 40;
    private const float GLASS = 132;
    private const float TURNS_BY = 125; // degrees to either side of straight up
    private const float CURTAIN_STEP = 0.09f; // seconds

    private static readonly Puff _motes = new("Sunlight", new(RayMote1, RayMote2)
    {
        Count = 1,
        Size = 0.2f,
        Speed = 1.6f,
        Seconds = 1.1f,
        Fan = 3,
        Spin = 60,
        Order = 3,
    });

    /// <summary>Adds all of it, by the foot of the sun; it needs 640 pixels to the right of that.</summary>
    /// <returns>The place behind the curtain.</returns>
    public static Holder AddSunMirrors(this Stage room, float x, float y)
    {
        (float X, float Y) sun = (x, y + LIGHT);
        (float X, float Y) first = (x + 140, y + 20 + LIGHT);
        (float X, float Y) second = (x + 280, y + LIGHT);
        (float X, float Y) gem = (x + 488, y + GEM - 2);

        (CorvelleSecondSunPlay end, Holder niche) = room.AddShrine(gem.X, y - 2);
        Piece source = room.Stand("Sun", sun.X, y, shadow: 56).Layers(SunStone).Glowing(0.5f);
        source.Answers(Sounds.Riddle.Ray).Pressed().Puffs(Puff.Sparkles, 0, LIGHT);
        source.Thing("Sunshine", 0, LIGHT).Brightens(reach: 3.5f);
        source.Thing("Sunbeam").Glowing().IgnoredByFingers().Beam((0, LIGHT), (first.X - sun.X, first.Y - y), from: 30);

        CorvelleSecondSunPlay far = room.AddMirror(second, gem, end, looks: -30, spread: 12);
        CorvelleSecondSunPlay near = room.AddMirror(first, second, far, looks: 25, spread: 14);
        near.playParticleOnStart = true;
        return niche;
    }

    /// <param name="at">The middle of its glass.</param>
    /// <param name="looks">Clockwise from straight up, at first.</param>
    /// <param name="spread">How far it may be off the target, in degrees.</param>
    private static CorvelleSecondSunPlay AddMirror(
        this Stage room, (float X, float Y) at, (float X, float Y) target, CorvelleSecondSunPlay next, float looks, float spread)
    {
        Piece foot = room.Stand("Sun mirror", at.X, at.Y - LIGHT, shadow: 42).Layers(MirrorFoot).Answers(Sounds.Drop.Stone);
        Piece stand = foot.Thing("Mirror", 0, LIGHT);
        Piece glass = stand.Put(Pictures.PuzzleIsland.Mirror);
        stand.TouchDisc(GLASS).KeepsTheFinger().Pressed().Sounds(Sounds.Tap.Glass);

        (float X, float Y) way = (target.X - at.X, target.Y - at.Y);
        float length = MathF.Sqrt(way.X * way.X + way.Y * way.Y);
        Piece ray = glass.Thing("Ray").Glowing().IgnoredByFingers().Hidden();
        ray.GameObject.GetRequiredComponent<SortingGroup>().SortingOrder = 1;
        ray.Beam((0, 0), (0, -length), RIM);
        ray.Put(MirrorLit);
        ray.Put(RayMote1, 0, -length).Scaled(1.7f); // the spot of light that it throws
        _motes.StreamFrom(ray, perSecond: 4);
        glass.Turned(looks);

        CorvelleSecondSunPlay mirror = stand.Add<CorvelleSecondSunPlay>();
        float meets = 360 - float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y));
        mirror.nextMirror = next;
        mirror.minActivateAngle = meets - spread;
        mirror.maxActivateAngle = meets + spread;
        mirror.minRotatingAngle = -TURNS_BY;
        mirror.maxRotatingAngle = TURNS_BY;
        mirror.touchingSound = stand.Player(Sounds.Riddle.Ray);
        return mirror;
    }

    private static (CorvelleSecondSunPlay Gem, Holder Niche) AddShrine(this Stage room, float x, float y)
    {
        Piece shrine = room.Stand("Shrine", x, y, shadow: 146);
        Piece inside = shrine.Thing("Inside");
        Piece gem = inside.Put(SunGem, 0, GEM); // first, for its component looks for it
        gem.Renderer.SortingOrder = 50;
        gem.KeepsTheFinger().Answers(Sounds.Magic.Sparkle);
        inside.Put(ShrineBack);

        Piece treasure = inside.Thing("Treasure").Hidden();
        Holder niche = treasure.Container(0, -26, width: 150, reach: 170);
        Piece cloth = inside.Thing("Curtain", 0, -264);
        Piece[] looks = cloth.PutEach(Curtain1, Curtain2, Curtain3, Curtain4, Curtain5);
        inside.Put(ShrineFront);

        looks[0].Put(MaskVines, 0, 190); // no finger opens it

        ActionGameObjectAnimator curtain = cloth.Film(CURTAIN_STEP, looks);
        cloth.Add<ActionConditions>().AddCase(When.Member((ActionGameObjectAnimator it) => it.isOn).OfSource.Yes)
            .executeEvents!.Wire(curtain.Revert);
        looks[0].When(looks[0].GetOrAdd<MonoBehaviourEvents>().onEnable).Hides(treasure);
        foreach (Piece open in looks[1..]) open.When(open.GetOrAdd<MonoBehaviourEvents>().onEnable).Shows(treasure);
        looks[0].Pressed().Wobbles().Sounds(Sounds.Door.CurtainClose).Wobbles(gem);

        CorvelleSecondSunPlay end = inside.Add<CorvelleSecondSunPlay>();
        end.isEndPoint = true;
        shrine.When(end.OnStartSpin).Sounds(Sounds.Riddle.Gem).Puffs(Puff.Sparkles, 0, GEM);
        shrine.When(curtain.animationExecuteEnd).Sounds(Sounds.Riddle.Revealed).Puffs(Puff.Confetti, 0, -300);
        return (end, niche);
    }

    private static void Beam(this Piece owner, (float X, float Y) start, (float X, float Y) end, float from)
    {
        float x = end.X - start.X;
        float y = end.Y - start.Y;
        float length = MathF.Sqrt(x * x + y * y);
        owner.Put(Pictures.PuzzleIsland.Ray, start.X + x / length * from, start.Y + y / length * from)
            .Turned(float.RadiansToDegrees(MathF.Atan2(y, x))).Scaled(Board.Units(length - from), 1);
    }
}
