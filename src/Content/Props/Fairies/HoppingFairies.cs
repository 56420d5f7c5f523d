using static Content.Pictures.FairyHouse;
using static Content.Pictures.Mountain;

namespace Content.Fairies;

/// <summary>
/// A fairy who sits on a carpet. At a touch she hops onto a mushroom, and a touch on that mushroom throws her on to another. After a few
/// hops she rests, until she is tickled and flies back to her carpet.
/// </summary>
public static class HoppingFairies
{
    // How high the fairy's feet are above the pivots of a mushroom and of the carpet.
    private const float MUSHROOM_TOP_Y = -56;
    private const float CARPET_TOP_Y = -12;

    private const float HOP_SECONDS = 0.55f;
    private const float RETURN_SECONDS = 1.1f;
    private const float WING_BEAT_SECONDS = 0.12f;

    private static readonly Puff _sparks =
        new("Hop", new(HopSpark1, HopSpark2, HopSpark3) { Count = 6, Size = 0.2f, Speed = 1.6f, Gravity = 0.2f, Fan = 80 });

    private static readonly Color _dressColor = Color.Hex(0x8fd6f5);

    /// <param name="x">With <paramref name="y"/>, where the carpet lies.</param>
    /// <param name="spots">The mushrooms: their pictures at rest, pressed down and springing up, and where they grow.</param>
    public static void AddHoppingFairy(this Stage room, float x, float y, params (Picture[] Looks, float X, float Y)[] spots)
    {
        var mushrooms = new Piece[spots.Length];
        for (int i = 0; i < spots.Length; i++) mushrooms[i] = room.Thing("Mushroom", spots[i].X, spots[i].Y);
        Piece carpet = room.Stand("Fairy's carpet", x, y, shadow: 90);
        Piece lying = carpet.Put(CarpetLying);
        Piece flying = carpet.Put(CarpetFlying, 0, -6);
        carpet.TouchArea(0, -6, width: 180, height: 60)
            .Pressed().Flashes(flying, seconds: 0.8f, inPlaceOf: lying).Wobbles().Sounds(Sounds.FairyHouse.Carpet);

        Piece fairy = room.Stand("Hopping fairy", x, y + CARPET_TOP_Y).AtDepth(y + 2);
        Piece body = fairy.Thing("Body");
        (Piece standing, Piece sitting) = fairy.AddPoses(body);

        CorvelleSecondFairy hopper = fairy.Add<CorvelleSecondFairy>();
        fairy.TouchArea(0, -46, width: 96, height: 110).Pressed().Spins(body, seconds: 0.6f)
            .Sounds(Sounds.FairyHouse.Giggle).Puffs(Puff.Hearts, 0, -90).Does(hopper.TapCount);
        Collider2D tickleArea = fairy.Clickable.clickableCollider; // is on only while she rests
        tickleArea.IsEnabled = false;

        // While she sits on the carpet, a touch on her sends her off.
        Piece start = fairy.Thing("Start").TouchArea(0, -34, width: 110, height: 90);
        Switch isHome = carpet.Switch(isOn: true).Shows(start).Shows(sitting).Hides(standing);
        fairy.When(start.Pressed().Event).Sounds(Sounds.FairyHouse.Giggle).TurnsOff(isHome).Does(hopper.StartMovement);
        isHome.TurnedOn.Sounds(Sounds.Tap.Cushion).Wobbles(lying).Event.WireSet(() => tickleArea.IsEnabled, false);

        hopper.MoveToCarpet = fairy.AddFlight(room.Local(x, y + CARPET_TOP_Y), RETURN_SECONDS);
        fairy.When(hopper.MoveToCarpet.curves.ExecuteStarted = new()).Sounds(Sounds.Animal.Wings);
        fairy.When(hopper.MoveToCarpet.curves.ExecuteEnded = new()).TurnsOn(isHome);
        hopper.ConnectMushrooms(room, fairy, body, mushrooms, spots);
    }

    private static (Piece Standing, Piece Sitting) AddPoses(this Piece fairy, Piece body)
    {
        Piece standing = body.Thing("Standing");
        Piece sitting = body.Thing("Sitting");
        Piece standingWings = standing.Put(FairyWings1, 0, -32);
        Piece sittingWings = sitting.Put(FairyWings1, 0, -14);
        standing.Layers(FairyStanding).Put(FairyDressPetalsStanding).Tinted(_dressColor);
        sitting.Layers(FairySitting).Put(FairyDressPetalsSitting).Tinted(_dressColor);
        fairy.Glowing(0.5f).Always().Flickers(standingWings, WING_BEAT_SECONDS, FairyWings1, FairyWings2)
            .Flickers(sittingWings, 3 * WING_BEAT_SECONDS, FairyWings1, FairyWings2);
        return (standing, sitting);
    }

    /// <summary>Gives her, for each mushroom, a way there, the film of the mushroom that springs, and what throws her on.</summary>
    private static void ConnectMushrooms(
        this CorvelleSecondFairy hopper, Stage room, Piece fairy, Piece body, Piece[] mushrooms,
        (Picture[] Looks, float X, float Y)[] spots)
    {
        ActionTransformPunch jump = Motions.Hop(body, Board.Offset(0, -80), HOP_SECONDS);
        hopper.actionTransforms = new ActionTransformCurves[spots.Length];
        for (int i = 0; i < spots.Length; i++)
            hopper.actionTransforms[i] = fairy.AddFlight(room.Local(spots[i].X, spots[i].Y + MUSHROOM_TOP_Y), HOP_SECONDS);
        foreach (ActionTransformCurves flight in hopper.actionTransforms)
        {
            fairy.When(flight.curves.ExecuteStarted = new()).Sounds(Sounds.Animal.Wings, 0.6f).Puffs(_sparks).Does(jump.Execute);
            (flight.curves.ExecuteEnded = new()).WireCall(() => hopper.EnableCollider2D(true));
        }

        hopper.actionAnimators = new ActionSpriteAnimator[spots.Length];
        for (int i = 0; i < spots.Length; i++) hopper.actionAnimators[i] = mushrooms[i].AddFilm(secondsEach: 0.1f, spots[i].Looks);
        hopper.colliders = new Collider2D[spots.Length];
        for (int i = 0; i < spots.Length; i++) hopper.colliders[i] = mushrooms[i].AddSpring(hopper, body, i);
    }

    private static ActionTransformCurves AddFlight(this Piece fairy, Vector2 to, float seconds)
    {
        AnimationCurve gently = AnimationCurve.Through((0, 0), (0.5f, 0.5f), (1, 1));
        return Motions.Travel(fairy, to - fairy.Transform.LocalXY, seconds, gently, gently);
    }

    /// <summary>
    /// Adds what throws the fairy on when a finger touches the mushroom. It is there only while she is on it. Otherwise the mushroom just
    /// wobbles.
    /// </summary>
    private static Collider2D AddSpring(this Piece mushroom, CorvelleSecondFairy hopper, Piece body, int index)
    {
        ActionSpriteAnimator cap = hopper.actionAnimators[index];
        mushroom.Pressed().Wobbles().Sounds(Sounds.FairyHouse.Notes[index]);
        mushroom.Chair(0, MUSHROOM_TOP_Y, width: 130); // other people sit on mushrooms, too
        Piece landing = mushroom.Thing("Landing").TouchArea(0, -70, width: 140, height: 170);
        landing.Pressed().Hops(body, height: -16, seconds: 0.2f)
            .Sounds(Sounds.FairyHouse.Spring).Sounds(Sounds.FairyHouse.Notes[index]).Does(cap.Execute);
        landing.When(cap.animationExecuteEnd).Event.WireCall(() => hopper.EnableCollider2D(false)).Wire(hopper.MoveToNext);
        Collider2D area = landing.Clickable.clickableCollider;
        area.IsEnabled = false;
        return area;
    }
}
