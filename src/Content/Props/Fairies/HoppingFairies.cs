using static Content.Pictures.FairyHouse;
using static Content.Pictures.Mountain;

namespace Content.Fairies;

/// <summary>
/// A fairy with a carpet, who hops up onto mushrooms. Each mushroom throws her on to another. On the last she has to be tickled,
/// and then she flies down again.
/// </summary>
public static class HoppingFairies
{
    // Where she is, from their pivots.
    private const float ON_A_SPOT = -56;
    private const float ON_THE_CARPET = -12;
    private const float HOP = 0.55f; // seconds
    private const float WAY_DOWN = 1.1f; // seconds
    private const float SPRING_FRAME = 0.1f; // seconds
    private const float WING_BEAT = 0.12f; // seconds

    private static readonly Puff _sparks =
        new("Hop", new(HopSpark1, HopSpark2, HopSpark3) { Count = 6, Size = 0.2f, Speed = 1.6f, Gravity = 0.2f, Fan = 80 });

    private static readonly Color _dress = Color.Hex(0x8fd6f5);

    /// <param name="x">With y, where the carpet lies.</param>
    /// <param name="spots">The mushrooms' pictures, at rest, pressed down and springing up, and where they grow.</param>
    public static void AddHoppingFairy(this Stage room, float x, float y, params (Picture[] Looks, float X, float Y)[] spots)
    {
        Piece[] mushrooms = [.. spots.Select(spot => room.Thing("Mushroom", spot.X, spot.Y))];
        Piece carpet = room.Stand("Fairy's carpet", x, y, shadow: 90);
        Piece lying = carpet.Put(CarpetLying);
        Piece flying = carpet.Put(CarpetFlying, 0, -6);
        carpet.TouchArea(0, -6, 180, 60)
            .Pressed().Flashes(flying, 0.8f, inPlaceOf: lying).Wobbles().Sounds(Sounds.FairyHouse.Carpet);

        Piece fairy = room.Stand("Hopping fairy", x, y + ON_THE_CARPET).AtDepth(y + 2);
        Piece body = fairy.Thing("Body");
        (Piece standing, Piece sitting) = fairy.AddPoses(body);

        CorvelleSecondFairy hopper = fairy.Add<CorvelleSecondFairy>();
        fairy.TouchArea(0, -46, 96, 110).Pressed().Spins(body, seconds: 0.6f).Sounds(Sounds.FairyHouse.Giggle).Puffs(Puff.Hearts, 0, -90)
            .Does(hopper.TapCount);
        Collider2D tickled = fairy.Clickable.clickableCollider;
        tickled.IsEnabled = false;

        // While she sits on the carpet, a finger on her sends her up.
        Piece start = fairy.Thing("Start").TouchArea(0, -34, 110, 90);
        Switch isHome = carpet.Switch(isOn: true).Shows(start).Shows(sitting).Hides(standing);
        fairy.When(start.Pressed().Event).Sounds(Sounds.FairyHouse.Giggle).TurnsOff(isHome).Does(hopper.StartMovement);
        isHome.TurnedOn.Sounds(Sounds.Tap.Cushion).Wobbles(lying).Event.WireSet(() => tickled.IsEnabled, false);

        hopper.MoveToCarpet = fairy.Way(room.Local(x, y + ON_THE_CARPET), WAY_DOWN);
        fairy.When(hopper.MoveToCarpet.curves.ExecuteStarted = new()).Sounds(Sounds.Animal.Wings);
        fairy.When(hopper.MoveToCarpet.curves.ExecuteEnded = new()).TurnsOn(isHome);

        ActionTransformPunch arc = Motions.Hop(body, Board.Offset(0, -80), HOP);
        hopper.actionTransforms = [.. spots.Select(spot => fairy.Way(room.Local(spot.X, spot.Y + ON_A_SPOT), HOP))];
        foreach (ActionTransformCurves way in hopper.actionTransforms)
        {
            fairy.When(way.curves.ExecuteStarted = new()).Sounds(Sounds.Animal.Wings, 0.6f).Puffs(_sparks).Does(arc.Execute);
            (way.curves.ExecuteEnded = new()).WireCall(() => hopper.EnableCollider2D(true));
        }
        hopper.actionAnimators = [.. mushrooms.Zip(spots, (mushroom, spot) => mushroom.AddFilm(SPRING_FRAME, spot.Looks))];
        hopper.colliders = [.. mushrooms.Index().Select(spot => spot.Item.AddLanding(hopper, body, spot.Index))];
    }

    private static (Piece Standing, Piece Sitting) AddPoses(this Piece fairy, Piece body)
    {
        Piece standing = body.Thing("Standing");
        Piece sitting = body.Thing("Sitting");
        Piece wings = standing.Put(FairyWings1, 0, -32);
        Piece folded = sitting.Put(FairyWings1, 0, -14);
        standing.Layers(FairyStanding).Put(FairyDressPetalsStanding).Tinted(_dress);
        sitting.Layers(FairySitting).Put(FairyDressPetalsSitting).Tinted(_dress);
        fairy.Glowing(0.5f).Always()
            .Flickers(wings, WING_BEAT, FairyWings1, FairyWings2).Flickers(folded, 3 * WING_BEAT, FairyWings1, FairyWings2);
        return (standing, sitting);
    }

    private static ActionTransformCurves Way(this Piece fairy, Vector2 to, float seconds)
    {
        AnimationCurve gently = AnimationCurve.Through((0, 0), (0.5f, 0.5f), (1, 1));
        return Motions.Travel(fairy, to - fairy.Transform.LocalXY, seconds, gently, gently);
    }

    // What throws her on is there only while she is on it. Without her, the mushroom just wobbles.
    private static Collider2D AddLanding(this Piece mushroom, CorvelleSecondFairy hopper, Piece body, int index)
    {
        ActionSpriteAnimator cap = hopper.actionAnimators[index];
        mushroom.Pressed().Wobbles().Sounds(Sounds.FairyHouse.Notes[index]);
        mushroom.Chair(0, ON_A_SPOT, width: 130);
        Piece landing = mushroom.Thing("Landing").TouchArea(0, -70, 140, 170);
        landing.Pressed().Hops(body, height: -16, seconds: 0.2f)
            .Sounds(Sounds.FairyHouse.Spring).Sounds(Sounds.FairyHouse.Notes[index]).Does(cap.Execute);
        landing.When(cap.animationExecuteEnd).Event.WireCall(() => hopper.EnableCollider2D(false)).Wire(hopper.MoveToNext);
        Collider2D area = landing.Clickable.clickableCollider;
        area.IsEnabled = false;
        return area;
    }
}
