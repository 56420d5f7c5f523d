using static Content.Pictures.SeaBed;
using static Content.Pictures.ShipDeck;

namespace Content.Ways;

/// <summary>A bell that goes down on a rope from a ship to the bottom of the sea. Two who sit in it look out of its window.</summary>
public static class DivingBells
{
    // Pixels from its foot.
    private const float RING = -366;
    private const float ARROW = -326;
    // Pixels of rope.
    private const float HOISTED = 24;
    private const float LANDED = 218;
    private const float ASIDE = 150; // pixels from it to those who have come
    private const float SETS_OFF = 0.4f; // seconds

    private static readonly Asset<AnimatorController> _sinking = Voyage("Diving bell sinks", HOISTED, HOISTED + 500);
    private static readonly Asset<AnimatorController> _rising = Voyage("Diving bell rises", LANDED, LANDED - 900);

    /// <summary>Adds it beyond a ship's rail, hoisted up to a davit that has its foot there.</summary>
    /// <param name="rail">The depth of that, which hides the bell's lower half.</param>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    public static void AddHoistedBell(
        this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y, float rail)
    {
        const float PULLEY = -464;

        Piece bell = room.Thing("Diving bell", x, y + PULLEY + HOISTED - RING).AtDepth(rail - 1);
        bell.AddBell(HOISTED, _sinking, turned: 90, here, x, to, arrivalX);

        Piece davit = room.Stand("Davit", x, y).Layers(DivingDavit);
        davit.AddArrival(to, ASIDE, -70);
        davit.Thing("Valve", 128, 4).Layers(DivingValve)
            .Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, -60, -330);
    }

    /// <summary>Adds it where it stands at the bottom of the sea.</summary>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    public static void AddLandedBell(this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y)
    {
        const float FOOT = -22;

        room.Thing("Landing", x, y).AtDepth(y - 1).Layers(BellLanding).AddArrival(to, ASIDE, -10);
        Piece bell = room.Thing("Diving bell", x, y + FOOT).AtDepth(y);
        bell.AddBell(LANDED, _rising, turned: -90, here, x, to, arrivalX);
    }

    private static void AddBell(
        this Piece bell, float rope, Asset<AnimatorController> how, float turned, PlaceDefinition here, float x, PlaceDefinition to,
        float arrivalX)
    {
        // Of riders; of its picture, for two faces side by side.
        const float HIPS = -108;
        const float ROOF = -330;
        const float SIZE = 0.62f;
        const float WIDTH = 1.3f;

        bell.Thing("Rope", 0, RING - rope).Layers(BellRope);
        Piece ride = bell.Thing("Ride");
        Piece back = ride.Thing($"To {to.Name}").Layers(DivingBellBack).Scaled(WIDTH, 1);
        Piece bench = ride.Thing("Bench", 0, HIPS).Scaled(SIZE);
        Holder[] seats = [.. from place in new float[] { -72, 72 } select bench.Seat(place, 0).Roomy(-120, width: 144)
            .EndsAbove((HIPS - ROOF) / SIZE).EndsBelow(-HIPS / SIZE)];
        Holder things = ride.Container(0, -104, width: 170, reach: 180);
        ride.Put(DivingBellFront).Scaled(WIDTH, 1);
        NavigatorWithAnimation way = bell.Voyages(how, [.. seats, things], ARROW, here, x, to, arrivalX, turned);
        back.TouchArea(0, -180, 216, 340).Tapped().Does(way.Navigate).Whooshes(); // as good as the arrow
    }

    private static Asset<AnimatorController> Voyage(string name, float rope, float ropeInTheEnd) => new($"Animations/{name}", () =>
    {
        const float ARRIVES = NavigatorWithAnimation.TravelDurationConstant;
        const float ROPE_AS_DRAWN = 100;

        Vector2 before = new(1, rope / ROPE_AS_DRAWN);
        Vector2 after = new(1, ropeInTheEnd / ROPE_AS_DRAWN);
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Stop")
            .Position("Ride", (0, Vector2.Zero)).Scale("Rope", (0, before)).Active("Way on/Circle", (0, true)));
        controller.AddState(new AnimationClip("Start")
            .Position("Ride", (SETS_OFF, Vector2.Zero), (ARRIVES, Board.Offset(0, ropeInTheEnd - rope), Ease.InQuad))
            .Scale("Rope", (SETS_OFF, before), (ARRIVES, after, Ease.InQuad))
            .Active("Way on/Circle", (0, true), (SETS_OFF, false)));
        return controller;
    });
}
