using static Content.Pictures.FairyHouse;
using static Content.Pictures.Mountain;

namespace Content.Fairies;

/// <summary>
/// A fairy who sits on a carpet. At a touch she hops onto a mushroom, and a touch on that mushroom throws her on to another one. After a
/// few hops she rests. Once the child has tickled her enough, she flies back to her carpet.
/// </summary>
/// <remarks>
/// <see cref="CorvelleSecondFairy"/>, the "hopper", decides where she goes. This is the course of events:
/// <list type="number">
/// <item>A touch on the fairy at home calls <c>StartMovement</c>. She flies to a mushroom.</item>
/// <item>When she has landed there, <c>EnableCollider2D</c> switches on the area in which a finger touches that mushroom.</item>
/// <item>A touch on the mushroom makes it spring. Then <c>MoveToNext</c> sends her on to another mushroom, or lets her rest.</item>
/// <item>While she rests, each touch on her calls <c>TapCount</c>. After the last one, she flies home.</item>
/// </list>
/// </remarks>
public static class HoppingFairies
{
    // Where the fairy's feet are, in pixels from the pivot of a mushroom and of the carpet.
    private const float MUSHROOM_TOP_Y = -56;
    private const float CARPET_TOP_Y = -12;

    private const float HOP_SECONDS = 0.55f;
    private const float RETURN_SECONDS = 1.1f;
    private const float WING_BEAT_SECONDS = 0.12f;

    private static readonly Puff _hopSparks =
        new("Hop", new(HopSpark1, HopSpark2, HopSpark3) { Count = 6, Size = 0.2f, Speed = 1.6f, Gravity = 0.2f, SpreadDegrees = 80 });

    private static readonly Color _dressColor = Color.Hex(0x8fd6f5);

    /// <summary>Adds the fairy, her carpet and the mushrooms.</summary>
    /// <param name="x">The x of the carpet.</param>
    /// <param name="y">The y of the carpet.</param>
    /// <param name="spots">
    /// The mushrooms, of which there are at most as many as notes of the fairy house. Each has pictures at rest, pressed down and springing
    /// up, and the position where it grows.
    /// </param>
    public static void AddHoppingFairy(this Stage room, float x, float y, params (Picture[] Looks, float X, float Y)[] spots)
    {
        var mushrooms = new Mushroom[spots.Length];
        foreach ((int i, (Picture[] looks, float mushroomX, float mushroomY)) in spots.Index())
        {
            Piece root = room.AddGroup("Mushroom", mushroomX, mushroomY);
            mushrooms[i] = new Mushroom(root, looks, Top: room.ToLocalUnits(mushroomX, mushroomY + MUSHROOM_TOP_Y));
        }
        (Piece carpet, Piece lyingCarpet) = room.AddCarpet(x, y);

        Piece fairy = room.AddFurniture("Hopping fairy", x, y + CARPET_TOP_Y).DrawnAsIfAtY(y + 2); // in front of the carpet
        Piece body = fairy.AddGroup("Body");
        (Piece standing, Piece sitting) = fairy.AddPoses(body);

        // While she rests on a mushroom, each touch tickles her. The hopper enables this area then, and it is disabled when she comes home.
        CorvelleSecondFairy hopper = fairy.Add<CorvelleSecondFairy>();
        fairy.TouchArea(0, -46, width: 96, height: 110).Pressed().Spins(body, seconds: 0.6f)
            .Sounds(Sounds.FairyHouse.Giggle).Puffs(Puff.Hearts, 0, -90).Does(hopper.TapCount);
        Collider2D tickleArea = fairy.Clickable.clickableCollider;
        tickleArea.IsEnabled = false;

        // While she sits on the carpet, a touch sends her off.
        Piece start = fairy.AddGroup("Start").TouchArea(0, -34, width: 110, height: 90);
        Switch isHome = carpet.AddSwitch(isOn: true).Shows(start).Shows(sitting).Hides(standing);
        Moment leavesHome = fairy.When(start.Pressed().Event);
        leavesHome.Sounds(Sounds.FairyHouse.Giggle).TurnsOff(isHome).Does(hopper.StartMovement);
        Moment comesHome = isHome.TurnedOn;
        comesHome.Sounds(Sounds.Tap.Cushion).Wobbles(lyingCarpet).Event.WireSet(() => tickleArea.IsEnabled, false);

        Flight wayHome = fairy.AddFlight(room.ToLocalUnits(x, y + CARPET_TOP_Y), RETURN_SECONDS);
        hopper.MoveToCarpet = wayHome.Movement;
        wayHome.Begins.Sounds(Sounds.Animal.Wings);
        wayHome.Ends.TurnsOn(isHome);
        hopper.AddFlightsToMushrooms(fairy, body, mushrooms);
        hopper.AddSprings(body, mushrooms);
    }

    /// <summary>Adds the carpet, which flies up for a moment at a touch.</summary>
    /// <returns>The carpet, and its picture while it lies on the ground.</returns>
    private static (Piece Carpet, Piece Lying) AddCarpet(this Stage room, float x, float y)
    {
        Piece carpet = room.AddFurniture("Fairy's carpet", x, y, shadowRadius: 90);
        Piece lying = carpet.Put(CarpetLying);
        Piece flying = carpet.Put(CarpetFlying, 0, -6);
        carpet.TouchArea(0, -6, width: 180, height: 60)
            .Pressed().ShowsBriefly(flying, seconds: 0.8f, inPlaceOf: lying).Wobbles().Sounds(Sounds.FairyHouse.FlyingCarpet);
        return (carpet, lying);
    }

    /// <summary>Adds the fairy's pictures. Of standing and sitting, one is hidden at any time.</summary>
    private static (Piece Standing, Piece Sitting) AddPoses(this Piece fairy, Piece body)
    {
        Piece standing = body.AddGroup("Standing");
        Piece sitting = body.AddGroup("Sitting");
        Piece standingWings = standing.Put(FairyWings1, 0, -32);
        Piece sittingWings = sitting.Put(FairyWings1, 0, -14);
        standing.Layers(FairyStanding).Put(FairyDressPetalsStanding).Tinted(_dressColor);
        sitting.Layers(FairySitting).Put(FairyDressPetalsSitting).Tinted(_dressColor);
        fairy.Glowing(amount: 0.5f).Always().Animates(standingWings, WING_BEAT_SECONDS, FairyWings1, FairyWings2)
            .Animates(sittingWings, 3 * WING_BEAT_SECONDS, FairyWings1, FairyWings2);
        return (standing, sitting);
    }

    /// <summary>Adds the fairy's flight to each mushroom, in the order of the mushrooms.</summary>
    private static void AddFlightsToMushrooms(this CorvelleSecondFairy hopper, Piece fairy, Piece body, Mushroom[] mushrooms)
    {
        // Each flight goes straight to its mushroom. Meanwhile, her body hops up and down, which makes the way an arc.
        ActionTransformPunch hop = Motions.Hop(body, Board.Offset(0, -80), HOP_SECONDS);
        hopper.actionTransforms = new ActionTransformCurves[mushrooms.Length];
        Flight[] flights = Array.ConvertAll(mushrooms, mushroom => fairy.AddFlight(mushroom.Top, HOP_SECONDS));
        foreach ((int i, Flight flight) in flights.Index())
        {
            hopper.actionTransforms[i] = flight.Movement;
            flight.Begins.Sounds(Sounds.Animal.Wings, volume: 0.6f).Puffs(_hopSparks).Does(hop.Execute);
            flight.Ends.Event.WireCall(() => hopper.EnableCollider2D(true)); // of the mushroom on which she has landed
        }
    }

    /// <summary>
    /// Adds the animation in which each mushroom springs, and the area that a finger touches for that, in the order of the mushrooms.
    /// </summary>
    private static void AddSprings(this CorvelleSecondFairy hopper, Piece body, Mushroom[] mushrooms)
    {
        hopper.actionAnimators = new ActionSpriteAnimator[mushrooms.Length];
        foreach ((int i, Mushroom mushroom) in mushrooms.Index())
            hopper.actionAnimators[i] = mushroom.Root.AddAnimatedPicture(secondsEach: 0.1f, mushroom.Looks);

        hopper.colliders = new Collider2D[mushrooms.Length];
        foreach ((int i, Mushroom mushroom) in mushrooms.Index())
            hopper.colliders[i] = mushroom.Root.AddSpringArea(hopper, body, hopper.actionAnimators[i], Sounds.FairyHouse.MushroomNotes[i]);
    }

    /// <summary>Adds an action that flies the fairy to a point, in units from her parent's pivot.</summary>
    private static Flight AddFlight(this Piece fairy, Vector2 to, float seconds)
    {
        AnimationCurve gently = AnimationCurve.Through((0, 0), (0.5f, 0.5f), (1, 1));
        ActionTransformCurves movement = Motions.Travel(fairy, to - fairy.Transform.LocalXY, seconds, gently, gently);
        FrameworkEvent begins = new();
        FrameworkEvent ends = new();
        movement.curves.ExecuteStarted = begins;
        movement.curves.ExecuteEnded = ends;
        return new Flight(movement, fairy.When(begins), fairy.When(ends));
    }

    /// <summary>
    /// Makes a mushroom wobble at a touch, and adds the area that throws the fairy on when a finger touches it. This area is enabled only
    /// while she stands on the mushroom.
    /// </summary>
    /// <param name="body">The fairy's body, which sinks a little before the mushroom springs.</param>
    /// <param name="spring">The animation in which the mushroom springs.</param>
    private static Collider2D AddSpringArea(
        this Piece mushroom, CorvelleSecondFairy hopper, Piece body, ActionSpriteAnimator spring, SoundAsset note)
    {
        mushroom.Pressed().Wobbles().Sounds(note);
        mushroom.AddChair(0, MUSHROOM_TOP_Y, width: 130); // people can sit on mushrooms as well
        Piece landing = mushroom.AddGroup("Landing").TouchArea(0, -70, width: 140, height: 170);
        Moment touched = landing.Pressed();
        touched.Hops(body, height: -16, seconds: 0.2f).Sounds(Sounds.FairyHouse.Spring).Sounds(note).Does(spring.Execute);
        Moment throwsHerOff = landing.When(spring.animationExecuteEnd);
        throwsHerOff.Event.WireCall(() => hopper.EnableCollider2D(false)); // of this mushroom
        throwsHerOff.Does(hopper.MoveToNext);
        Collider2D area = landing.Clickable.clickableCollider;
        area.IsEnabled = false;
        return area;
    }

    /// <summary>A way of the fairy, and its two ends.</summary>
    private sealed record Flight(ActionTransformCurves Movement, Moment Begins, Moment Ends);

    /// <param name="Looks">The pictures of the mushroom at rest, pressed down and springing up.</param>
    /// <param name="Top">Where the fairy's feet land, in units from the pivot of the room.</param>
    private sealed record Mushroom(Piece Root, Picture[] Looks, Vector2 Top);
}
