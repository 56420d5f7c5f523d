using static Content.Pictures.SeaBed;
using static Content.Pictures.ShipDeck;

namespace Content.Ways;

/// <summary>
/// A diving bell that sinks on a rope from a ship to the bottom of the sea, and rises again. Two people can sit in it, and look out of its
/// window. Each of the two places has a bell of its own.
/// </summary>
public static class DivingBells
{
    // Pixels from the bell's foot.
    private const float RING_Y = -366; // where the rope is tied
    private const float ARROW_Y = -326;

    // Angles of the arrow, in degrees clockwise from pointing right.
    private const float DOWN = 90;
    private const float UP = -90;

    // Lengths of the rope above the ring, in pixels.
    private const float ROPE_ON_SHIP = 24;
    private const float ROPE_ON_SEA_BED = 218;

    private const float ARRIVAL_DISTANCE = 150; // pixels from the bell to where people from the other place fall down
    private const float DEPARTURE_SECONDS = 0.4f; // from the touch until the bell moves

    // Both voyages end out of view.
    private static readonly Asset<AnimatorController> _sinking = Voyage("Diving bell sinks", ROPE_ON_SHIP, distance: 500);
    private static readonly Asset<AnimatorController> _rising = Voyage("Diving bell rises", ROPE_ON_SEA_BED, distance: -900);

    /// <summary>Adds a bell that hangs beyond a ship's rail, and the davit that it hangs from. The position is the davit's foot.</summary>
    /// <param name="arrivalX">The x in the other place that the child sees first.</param>
    /// <param name="railDepth">The depth at which the rail is drawn. It hides the bell's lower half.</param>
    public static void AddHoistedBell(
        this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y, float railDepth)
    {
        const float PULLEY_Y = -464;

        float ringYInRoom = y + PULLEY_Y + ROPE_ON_SHIP;
        Piece bell = room.AddGroup("Diving bell", x, ringYInRoom - RING_Y).DrawnAsIfAtY(railDepth - 1);
        bell.AddBell(ROPE_ON_SHIP, _sinking, new VesselRoute(here, x, to, arrivalX), arrowAngle: DOWN);

        Piece davit = room.AddFurniture("Davit", x, y).Layers(DivingDavit);
        davit.AddArrival(to, ARRIVAL_DISTANCE, -70);
        davit.AddGroup("Valve", 128, 4).Layers(DivingValve)
            .Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, -60, -330);
    }

    /// <summary>Adds a bell that stands at the bottom of the sea.</summary>
    /// <param name="arrivalX">The x in the other place that the child sees first.</param>
    public static void AddLandedBell(this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y)
    {
        const float FOOT_Y = -22; // on top of the landing

        room.AddGroup("Landing", x, y).DrawnAsIfAtY(y - 1).Layers(BellLanding).AddArrival(to, ARRIVAL_DISTANCE, -10);
        Piece bell = room.AddGroup("Diving bell", x, y + FOOT_Y).DrawnAsIfAtY(y);
        bell.AddBell(ROPE_ON_SEA_BED, _rising, new VesselRoute(here, x, to, arrivalX), arrowAngle: UP);
    }

    private static void AddBell(
        this Piece bell, float ropeLength, Asset<AnimatorController> animation, VesselRoute route, float arrowAngle)
    {
        const float BENCH_Y = -108;
        const float ROOF_Y = -330;
        const float PASSENGER_SCALE = 0.62f;
        const float PICTURE_STRETCH = 1.3f; // the bell's pictures are too narrow for two faces side by side

        bell.AddGroup("Rope", 0, RING_Y - ropeLength).Layers(BellRope);
        Piece ride = bell.AddGroup("Ride");
        Piece back = ride.AddGroup($"To {route.To.Name}").Layers(DivingBellBack).Scaled(PICTURE_STRETCH, 1);

        // The bench is scaled with everybody on it. What would stick out of the bell above or below is hidden.
        Piece bench = ride.AddGroup("Bench", 0, BENCH_Y).Scaled(PASSENGER_SCALE);
        Holder leftSeat = AddSeat(-72);
        Holder rightSeat = AddSeat(72);
        Holder things = ride.AddContainer(0, -104, width: 170, reachAbove: 180);
        ride.Put(DivingBellFront).Scaled(PICTURE_STRETCH, 1);

        // A tap on the bell does the same as one on the arrow.
        NavigatorWithAnimation navigator = bell.AddVoyage(animation, [leftSeat, rightSeat, things], ARROW_Y, route, arrowAngle);
        back.TouchArea(0, -180, width: 216, height: 340).Tapped().Does(navigator.Navigate).PlaysTravelSound();

        Holder AddSeat(float x)
        {
            // In pixels of the scaled bench.
            const float BENCH_TO_ROOF = (BENCH_Y - ROOF_Y) / PASSENGER_SCALE;
            const float BENCH_TO_FOOT = -BENCH_Y / PASSENGER_SCALE;

            return bench.AddSeat(x, 0).WithHighZone(middleY: -120, width: 144).HidesAbove(BENCH_TO_ROOF).HidesBelow(BENCH_TO_FOOT);
        }
    }

    /// <summary>Animates a voyage: the bell moves down or up, and its rope grows or shrinks with it.</summary>
    /// <param name="ropeLength">Length of the rope before the voyage, in pixels.</param>
    /// <param name="distance">Pixels that the bell sinks; less than 0 if it rises.</param>
    private static Asset<AnimatorController> Voyage(string name, float ropeLength, float distance) => new($"Animations/{name}", () =>
    {
        const float ARRIVAL_SECONDS = NavigatorWithAnimation.TravelDurationConstant;
        const float ROPE_PICTURE_LENGTH = 100; // pixels

        Vector2 ropeBefore = new(1, ropeLength / ROPE_PICTURE_LENGTH);

        // Less than 0 for the bell that rises. This isn't seen, because the rope then points up from the upper edge of the view.
        Vector2 ropeAfter = new(1, (ropeLength + distance) / ROPE_PICTURE_LENGTH);
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip(NavigatorWithAnimation.BACK_STATE)
            .Position("Ride", (0, Vector2.Zero)).Scale("Rope", (0, ropeBefore)).Active(Vessels.ARROW_PATH, (0, true)));
        controller.AddState(new AnimationClip(NavigatorWithAnimation.DEPARTURE_STATE)
            .Position("Ride", (DEPARTURE_SECONDS, Vector2.Zero), (ARRIVAL_SECONDS, Board.Offset(0, distance), Ease.InQuad))
            .Scale("Rope", (DEPARTURE_SECONDS, ropeBefore), (ARRIVAL_SECONDS, ropeAfter, Ease.InQuad))
            .Active(Vessels.ARROW_PATH, (0, true), (DEPARTURE_SECONDS, false)));
        return controller;
    });
}
