using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// Boats that carry two people to another place. A touch on the arrow beside a boat sends it off. At the other place, the people arrive in
/// a boat of the same kind.
/// </summary>
public static class PassengerBoats
{
    private const float BENCH_Y = -42; // pixels from the keel
    private const float TRIP_SECONDS = 2.5f;
    private const float ARROW_SCALE = 0.76f;

    /// <summary>Adds a boat that hangs from davits at the side of a ship. Its arrow lets it down to the water.</summary>
    /// <param name="arrivalX">The x in the other place at which the view then is.</param>
    /// <param name="deck">The y of the deck on which the davits stand.</param>
    /// <returns>The arrow, and the bench on which people sit.</returns>
    public static (Piece Arrow, Holder Bench) AddLoweredBoat(
        this Stage room, PlaceDefinition to, float arrivalX, float x, float deck, float waterline)
    {
        // Pixels.
        const float KEEL_BELOW_DECK = 62;
        const float HOOK_X = 114; // of the davits, to either side of the middle
        const float HOOK_HEIGHT = 128; // above the deck
        const float RING_HEIGHT = 60; // of the rings on the boat that the ropes are tied to, above the keel
        const float ROPE_PICTURE_LENGTH = 100;

        float depth = waterline - 30;
        float wayDown = waterline - 6 - deck - KEEL_BELOW_DECK;
        Piece davits = room.AddFurniture("Davits", x, deck).DrawnAsIfAtY(depth).Layers(Davits);
        // The ropes reach down to the boat on the water. While it still hangs, it hides their lower part.
        float ropeLength = HOOK_HEIGHT + KEEL_BELOW_DECK + wayDown - RING_HEIGHT;
        foreach (float hookX in new float[] { -HOOK_X, HOOK_X })
            davits.Put(DavitRope, hookX, -HOOK_HEIGHT).Scaled(1, ropeLength / ROPE_PICTURE_LENGTH).IgnoredByFingers();

        Piece boat = room.AddFurniture("Lowered boat", x, deck + KEEL_BELOW_DECK).DrawnAsIfAtY(depth + 2);
        (ActionTransform trip, Holder bench) = boat.Carries(to, arrivalX, Board.Offset(0, wayDown));
        return (room.AddArrow(trip, x, deck + KEEL_BELOW_DECK + 76, turned: 90), bench);
    }

    /// <summary>Adds a boat on the water. The position is the middle of its keel. Its arrow sends it off to the right.</summary>
    /// <param name="bench">The name of the bench, by which <see cref="PassengerGates"/> finds it.</param>
    /// <returns>The movement that begins the trip.</returns>
    public static ActionTransform AddFerry(this Stage room, PlaceDefinition to, float arrivalX, string bench, float x, float y)
    {
        const float TRIP_DISTANCE = 420; // pixels

        (ActionTransform trip, _) = room.AddFurniture("Ferry", x, y).Carries(to, arrivalX, Board.Offset(TRIP_DISTANCE, 0), bench);
        room.AddArrow(trip, x + 220, y - 40, turned: 0);
        return trip;
    }

    /// <summary>
    /// Adds the point where everything from another place arrives. The first two people sit in a boat there, which is hidden at all other
    /// times.
    /// </summary>
    public static void AddArrivalBoat(this Stage room, PlaceDefinition from, float x, float y)
    {
        Piece boat = room.AddFurniture("Arrival boat", x, y).CastsShadow(radiusX: 150, radiusY: 9).Layers(ArrivalBoatBack);
        Holder bench = boat.AddBench(CorvelleSecondSkullIslandTraver.socketName);
        boat.Put(ArrivalBoatFront).KeepsTouchesFrom(bench).WobblesWhenPressed(Sounds.Tap.Wood);
        boat.Hidden();

        Piece arrival = room.AddGroup($"Arrival from {from.Name}", x, y + BENCH_Y);
        arrival.Add<RoomSpawnPoint>().originalRoom = from;
        arrival.Add<CorvelleSecondSkullIslandTraver>();
    }

    private static Holder AddBench(this Piece boat, string name)
    {
        Holder bench = boat.AddSeat(0, BENCH_Y, width: 260).Capacity(2);
        bench.Named(name);
        return bench;
    }

    /// <summary>Makes a piece a boat: it moves away, and then everybody on its bench is in the other place.</summary>
    /// <param name="way">How far the boat moves first, in units.</param>
    private static (ActionTransform Trip, Holder Bench) Carries(
        this Piece boat, PlaceDefinition to, float arrivalX, Vector2 way, string benchName = "Bench")
    {
        boat.Put(LoweringBoatBack);
        boat.AddContainer(0, BENCH_Y, width: 290, reachAbove: 60, reachBelow: 76);
        Holder bench = boat.AddBench(benchName);
        boat.Put(LoweringBoatFront).KeepsTouchesFrom(bench).WobblesWhenPressed(Sounds.Tap.Wood);

        RoomNavigatorWithPosition navigator =
            boat.AddGroup(CorvelleSecondPirateShipBoat.roomNavigatorName).Add<RoomNavigatorWithPosition>();
        navigator.goToRoom = to;
        navigator.startLocationXPosition = to.Place.Point(arrivalX, 0).X;

        ActionTransform trip = Motions.Slide(boat, way, TRIP_SECONDS, EaseType.EaseInOut);
        bench.Add<CorvelleSecondPirateShipBoat>().boatMovingDown = trip;
        return (trip, bench);
    }

    /// <param name="turned">Degrees by which the arrow is turned from pointing to the right.</param>
    private static Piece AddArrow(this Stage room, ActionTransform trip, float x, float y, float turned)
    {
        Piece arrow = room.AddFurniture("Boat's arrow", x, y).DrawnAsIfAtY(Board.HEIGHT).Glowing();
        arrow.Put(Pictures.Ui.DoorCircle).Scaled(ARROW_SCALE);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(ARROW_SCALE).Turned(turned);
        arrow.TouchArea(0, 0, width: 110, height: 110).Tapped().Wobbles().PlaysTravelSound().Sounds(Sounds.Harbour.Winch)
            .Does(trip.Execute);
        return arrow;
    }
}
