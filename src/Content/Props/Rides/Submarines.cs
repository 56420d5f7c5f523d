using Content.Toys;
using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A submarine to ride on, with fish behind its portholes, a flag on its tower and a balloon at its bow.</summary>
public static class Submarines
{
    private static readonly Asset<AnimatorController> _waving = Animating.Define("Flag", () =>
        new AnimationClip("Waving") { Loops = true }.Frames("", 0.14f, Flag1, Flag2, Flag3, Flag4));

    private static readonly Asset<GameObject> _balloon = Toy.Template("Submarine's balloon",
        () => Balloons.NewHeliumBalloon(Balloons.ROSE, Pictures.Home.BalloonRound));

    /// <returns>Where its captain sits.</returns>
    public static Holder AddSubmarine(this Stage room, float x, float y)
    {
        Piece boat = room.Stand("Submarine", x, y, shadow: 250).IgnoredByLamps().Glowing(0.4f);
        boat.AddFlag(-56, -310);
        boat.AddBalloon(196, -204);
        boat.Layers(Submarine).SnowCap(-78, 98, -314).TouchArea(-14, -120, 560, 220)
            .Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, -280, -130);
        boat.Thing("Tower", 10, -300).TouchArea(0, 0, 170, 150).Pressed().Sounds(Sounds.Bell.Desk).Puffs(Puff.Bubbles, 96, -74);
        boat.AddPorthole(-110, Icons.TropicalFish, seconds: 2.2f);
        boat.AddPorthole(110, Icons.Blowfish, seconds: 3.1f);

        Holder seat = boat.Seat(-140, -226); // a rider's legs hang before the porthole
        boat.Seat(136, -222);
        boat.Shelf(-190, 130, -226);
        return seat;
    }

    /// <summary>The fish swims to and fro, and swells up at a knock on the glass.</summary>
    private static void AddPorthole(this Piece boat, float x, Picture fish, float seconds)
    {
        const float SWIMS = 44; // pixels to either side: partly out of sight

        Piece porthole = boat.Thing("Porthole", x, -128).Glowing(0.7f).Layers(PortholeSea).MasksTo(PortholeSea);
        Piece swimmer = porthole.Joint("Fish", SWIMS);
        Piece facing = swimmer.Joint("Facing");
        Piece body = facing.Joint("Body");
        body.Put(fish, 0, 24).High(50).Masked().Renderer.SortingOrder = porthole.Transform.ChildCount;
        porthole.Put(PortholeRim);

        ActionTransform left = Motions.Slide(swimmer, Board.Offset(-2 * SWIMS, 0), seconds, EaseType.EaseInOut);
        ActionTransform right = Motions.Slide(swimmer, Vector2.Zero, seconds, EaseType.EaseInOut);
        porthole.Always().Alternates(left, right);
        Transform turned = facing.Transform;
        left.m_transform.ExecuteEnded!.WireSet(() => turned.LocalScale, new Vector3(-1, 1, 1));
        right.m_transform.ExecuteEnded!.WireSet(() => turned.LocalScale, Vector3.One);

        Switch swollen = porthole.Switch().Runs(Motions.Grow(body, factor: 1.9f, seconds: 0.4f));
        Moment knocked = porthole.TouchArea(0, 0, 140, 140).Pressed().Sounds(Sounds.Tap.Glass).Puffs(Puff.Bubbles);
        knocked.TurnsOn(swollen).Sounds(Sounds.Toy.Inflate).After(1.5f).TurnsOff(swollen).Sounds(Sounds.Body.Toot);
    }

    private static void AddFlag(this Piece boat, float x, float y)
    {
        Piece pole = boat.Thing("Flag", x, y);
        Piece cloth = pole.Put(Flag1, -2, -144);
        cloth.Add<Animator>().Controller = _waving;
        pole.Layers(FlagPole).Pressed().Swings(degrees: 8).Sounds(Sounds.Play.Trumpet).Puffs(Puff.Confetti, -40, -110);
    }

    /// <summary>It tugs at its string; a touch gives one like it, and knocks it aside.</summary>
    private static void AddBalloon(this Piece boat, float x, float y)
    {
        // Pixels below its middle.
        const float KNOT = 60;
        const float TIE = 200;
        const float SLACK = 6;

        Piece balloon = boat.Thing("Tied balloon", x, y - TIE);
        Piece cord = balloon.Thing("String");
        LineRenderer line = cord.Add<LineRenderer>();
        line.SetPoints([Board.Offset(0, KNOT).WithZ(0), Board.Offset(0, TIE + 2 * SLACK).WithZ(0)]);
        line.UsesWorldSpace = false;
        line.StartWidth = 0.025f;
        line.EndWidth = 0.05f;
        line.StartColor = line.EndColor = Palette.Cream;
        cord.Add<FlatLightLine>();

        Rigidbody2D body = balloon.Layers(BalloonTied).Add<Rigidbody2D>();
        body.GravityScale = -0.8f;
        body.LinearDrag = 1.2f;
        DistanceJoint2D tie = balloon.Add<DistanceJoint2D>();
        tie.Anchor = Board.Offset(0, TIE);
        tie.ConnectedAnchor = boat.Transform.ToWorld(Board.Offset(x, y + SLACK));
        tie.AutoConfigureDistance = false;
        tie.MaxDistanceOnly = true;
        tie.Distance = Board.Units(SLACK);
        var knock = new Vector2(2.6f, 0);
        balloon.Dispenses(_balloon).Sounds(Sounds.Toy.Squeak).Event.WireCall(() => body.AddForce(knock, ForceMode2D.Impulse));
    }
}
