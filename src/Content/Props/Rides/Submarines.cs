using Content.Toys;
using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A playground submarine to sit on, with fish behind its portholes, a flag, and a balloon that is tied to it.</summary>
public static class Submarines
{
    private static readonly Asset<AnimatorController> _waving = Animating.Define("Flag", () =>
        new AnimationClip("Waving") { Loops = true }.Frames(AnimationClip.ITSELF, 0.14f, Flag1, Flag2, Flag3, Flag4));

    // A finger that touches the tied balloon gets a loose one like it.
    private static readonly Asset<GameObject> _balloon = Toy.Template("Submarine's balloon",
        () => Balloons.NewHeliumBalloon(Balloons.ROSE, Pictures.Home.BalloonRound));

    /// <summary>Adds the submarine by the middle of its foot.</summary>
    /// <returns>The captain's seat.</returns>
    public static Holder AddSubmarine(this Stage room, float x, float y)
    {
        Piece boat = room.AddFurniture("Submarine", x, y, shadowRadius: 250).IgnoredByLamps().Glowing(amount: 0.4f);

        // Flag and balloon are added first, so that the submarine hides their lower ends.
        boat.AddFlag(-56, -310);
        boat.AddBalloon(196, -204);
        boat.Layers(Submarine).AddSnowOnEdge(left: -78, right: 98, y: -314).TouchArea(-14, -120, width: 560, height: 220)
            .Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, -280, -130);
        Piece tower = boat.AddGroup("Tower", 10, -300).TouchArea(0, 0, width: 170, height: 150);
        tower.Pressed().Sounds(Sounds.Bell.Desk).Puffs(Puff.Bubbles, 96, -74);
        boat.AddPorthole(-110, Icons.TropicalFish, seconds: 2.2f);
        boat.AddPorthole(110, Icons.Blowfish, seconds: 3.1f);

        Holder seat = boat.AddSeat(-140, -226); // added after the portholes, so that the legs hang in front of them
        boat.AddSeat(136, -222);
        boat.AddShelf(left: -190, right: 130, y: -226);
        return seat;
    }

    /// <summary>Adds a porthole. The fish behind it swims to and fro, and swells up for a moment at a touch on the glass.</summary>
    /// <param name="seconds">How long the fish swims from one side to the other.</param>
    private static void AddPorthole(this Piece boat, float x, Picture fish, float seconds)
    {
        const float SWIMMING_REACH = 44; // pixels to either side, where the fish is partly out of sight

        Piece porthole = boat.AddGroup("Porthole", x, -128).Glowing(amount: 0.7f).Layers(PortholeSea).WithMask(PortholeSea);

        // The fish is moved, mirrored and blown up at the same time, so each needs an object of its own.
        Piece swimmer = porthole.AddPivot("Fish", SWIMMING_REACH);
        Piece facing = swimmer.AddPivot("Facing");
        Piece body = facing.AddPivot("Body");
        SpriteRenderer drawnFish = body.Put(fish, 0, 24).ScaledToHeight(50).ClippedToMask().Renderer;

        // Each picture that is put on the porthole is in front of those before. This gives the fish its turn, as it isn't put there
        // directly.
        drawnFish.SortingOrder = porthole.Transform.ChildCount;
        porthole.Put(PortholeRim);

        // The fish swims to the left, turns round, swims to the right and turns round again.
        ActionTransform swimsLeft = Motions.Slide(swimmer, Board.Offset(-2 * SWIMMING_REACH, 0), seconds, EaseType.EaseInOut);
        ActionTransform swimsRight = Motions.SlideHome(swimmer, seconds, EaseType.EaseInOut);
        porthole.Always().Alternates(swimsLeft, swimsRight);
        Transform fishTurn = facing.Transform;
        swimsLeft.m_transform.ExecuteEnded!.WireSet(() => fishTurn.LocalScale, new Vector3(-1, 1, 1));
        swimsRight.m_transform.ExecuteEnded!.WireSet(() => fishTurn.LocalScale, Vector3.One);

        Switch swollen = porthole.AddSwitch().Runs(Motions.Grow(body, factor: 1.9f, seconds: 0.4f));
        Moment knocked = porthole.TouchArea(0, 0, width: 140, height: 140).Pressed().Sounds(Sounds.Tap.Glass).Puffs(Puff.Bubbles);
        knocked.TurnsOn(swollen).Sounds(Sounds.Toy.Inflate).After(seconds: 1.5f).TurnsOff(swollen).Sounds(Sounds.Body.Toot);
    }

    /// <summary>Adds the flag by the foot of its pole.</summary>
    private static void AddFlag(this Piece boat, float x, float y)
    {
        Piece pole = boat.AddGroup("Flag", x, y);
        Piece cloth = pole.Put(Flag1, -2, -144);
        cloth.Add<Animator>().Controller = _waving;
        pole.Layers(FlagPole).Pressed().Swings(degrees: 8).Sounds(Sounds.ToyMusic.Trumpet).Puffs(Puff.Confetti, -40, -110);
    }

    /// <summary>
    /// Adds a balloon that tugs at its string. A touch knocks it aside, and gives the finger another balloon like it. The position is where
    /// the string is tied to the submarine.
    /// </summary>
    private static void AddBalloon(this Piece boat, float x, float y)
    {
        // In pixels.
        const float STRING_LENGTH = 200; // from the middle of the balloon
        const float SLACK = 6; // the radius of the circle in which the string's lower end can move; the position is the top of this circle

        Piece balloon = boat.AddGroup("Tied balloon", x, y - STRING_LENGTH);
        balloon.AddString(STRING_LENGTH + 2 * SLACK); // so long that its end always stays behind the submarine

        Rigidbody2D body = balloon.Layers(BalloonTied).Add<Rigidbody2D>();
        body.GravityScale = -0.8f; // the balloon rises, a little slower than things fall
        body.LinearDrag = 1.2f;
        DistanceJoint2D tie = balloon.Add<DistanceJoint2D>();
        tie.Anchor = Board.Offset(0, STRING_LENGTH);
        tie.ConnectedAnchor = boat.Transform.ToWorld(Board.Offset(x, y + SLACK)); // in the world, as the submarine has no body
        tie.AutoConfigureDistance = false;
        tie.MaxDistanceOnly = true;
        tie.Distance = Board.Units(SLACK);

        var knock = new Vector2(2.6f, 0); // an impulse to the right
        balloon.Dispenses(_balloon).Sounds(Sounds.Toy.Squeak).Event.WireCall(() => body.AddForce(knock, ForceMode2D.Impulse));
    }

    /// <param name="endY">The lower end of the string, in pixels below the middle of the balloon.</param>
    private static void AddString(this Piece balloon, float endY)
    {
        const float KNOT_Y = 60; // the upper end, at the foot of the balloon

        Piece cord = balloon.AddGroup("String");
        LineRenderer line = cord.Add<LineRenderer>();
        line.SetPoints([Board.Offset(0, KNOT_Y).WithZ(0), Board.Offset(0, endY).WithZ(0)]);
        line.UsesWorldSpace = false;
        line.StartWidth = 0.025f;
        line.EndWidth = 0.05f;
        line.StartColor = Palette.Cream;
        line.EndColor = Palette.Cream;
        cord.Add<FlatLightLine>();
    }
}
