using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// Boats that carry two people to another place. A touch on the arrow beside a boat sends it off. At the other place, the people arrive in
/// a boat of the same kind.
/// </summary>
public static class PassengerBoats
{
    private const float BENCH_Y = -42; // pixels from the keel
    private const float DAVIT_HEIGHT = 128; // pixels from the deck up to the hooks of the davits, on which the ropes hang
    private const float TRIP_SECONDS = 2.5f;
    private const float ARROW_SCALE = 0.76f;

    /// <summary>Adds a boat that hangs from davits at the side of a ship. Its arrow lets it down to the water.</summary>
    /// <param name="arrivalX">The x of the middle of the view after the trip, in the other place.</param>
    /// <param name="deck">The y of the deck on which the davits stand.</param>
    /// <param name="waterline">The y of the water below the ship.</param>
    /// <returns>The arrow, and the bench on which people sit.</returns>
    public static (Piece Arrow, Holder Bench) AddLoweredBoat(
        this Stage room, PlaceDefinition to, float arrivalX, float x, float deck, float waterline)
    {
        // Pixels.
        const float KEEL_BELOW_DECK = 62;
        const float KEEL_ABOVE_WATERLINE = 6; // once the boat is down
        const float RING_HEIGHT = 60; // of the rings on the boat that the ropes are tied to, above the keel

        float keelY = deck + KEEL_BELOW_DECK;
        float wayDown = waterline - KEEL_ABOVE_WATERLINE - keelY;

        // Davits and boat are drawn behind all that floats in the water, and the boat in front of the davits.
        float davitsDepth = waterline - 30;
        float boatDepth = davitsDepth + 2;

        // The ropes reach down to the boat on the water. While it still hangs, it hides their lower part.
        float ropeLength = DAVIT_HEIGHT + KEEL_BELOW_DECK + wayDown - RING_HEIGHT;
        room.AddDavits(x, deck, ropeLength).DrawnAsIfAtY(davitsDepth);

        Piece boat = room.AddFurniture("Lowered boat", x, keelY).DrawnAsIfAtY(boatDepth);
        Holder bench = boat.AddHull("Bench");
        ActionTransform trip = boat.AddTrip(bench, to, arrivalX, Board.Offset(0, wayDown));
        return (room.AddArrow(trip, x, keelY + 76, turned: 90), bench);
    }

    /// <summary>Adds the davits by the middle of their feet on the deck, with a rope on each.</summary>
    private static Piece AddDavits(this Stage room, float x, float deck, float ropeLength)
    {
        const float HOOK_X = 114; // pixels to either side of the middle
        const float ROPE_PICTURE_LENGTH = 100; // pixels

        Piece davits = room.AddFurniture("Davits", x, deck).Layers(Davits);
        foreach (float hookX in new float[] { -HOOK_X, HOOK_X })
            davits.Put(DavitRope, hookX, -DAVIT_HEIGHT).Scaled(1, ropeLength / ROPE_PICTURE_LENGTH).IgnoredByFingers();
        return davits;
    }

    /// <summary>Adds a boat on the water. The position is the middle of its keel. Its arrow sends it off to the right.</summary>
    /// <param name="arrivalX">The x of the middle of the view after the trip, in the other place.</param>
    /// <param name="benchName">The name by which <see cref="PassengerGates"/> finds the bench.</param>
    /// <returns>The movement that begins the trip.</returns>
    public static ActionTransform AddFerry(this Stage room, PlaceDefinition to, float arrivalX, string benchName, float x, float y)
    {
        const float TRIP_DISTANCE = 420; // pixels, until the other place is shown

        Piece boat = room.AddFurniture("Ferry", x, y);
        Holder bench = boat.AddHull(benchName);
        ActionTransform trip = boat.AddTrip(bench, to, arrivalX, Board.Offset(TRIP_DISTANCE, 0));
        room.AddArrow(trip, x + 220, y - 40, turned: 0);
        return trip;
    }

    /// <summary>
    /// Adds the point where everything from another place arrives. The first two people sit in a boat there, and all others stand on the
    /// ground. The boat is hidden at all other times.
    /// </summary>
    public static void AddArrivalBoat(this Stage room, PlaceDefinition from, float x, float y)
    {
        Piece boat = room.AddFurniture("Arrival boat", x, y).CastsShadow(radiusX: 150, radiusY: 9).Layers(ArrivalBoatBack);
        Holder bench = boat.AddBench(CorvelleSecondSkullIslandTraver.socketName);
        boat.Put(ArrivalBoatFront).KeepsTouchesFrom(bench).WobblesWhenPressed(Sounds.Tap.Wood);
        boat.Hidden();

        Piece arrival = room.AddGroup($"Arrival from {from.Name}", x, y + BENCH_Y);
        arrival.Add<RoomSpawnPoint>().originalRoom = from;
        arrival.Add<CorvelleSecondSkullIslandTraver>(); // seats people on the bench, and shows and hides the boat
    }

    private static Holder AddBench(this Piece boat, string name)
    {
        Holder bench = boat.AddSeat(0, BENCH_Y, width: 260).Capacity(2);
        bench.Named(name);
        return bench;
    }

    /// <summary>Adds what the lowered boat and the ferry have in common: the pictures, with room for things and people.</summary>
    /// <returns>The bench for the people.</returns>
    private static Holder AddHull(this Piece boat, string benchName)
    {
        boat.Put(LoweringBoatBack);
        boat.AddContainer(0, BENCH_Y, width: 290, reachAbove: 60, reachBelow: 76);
        Holder bench = boat.AddBench(benchName);
        boat.Put(LoweringBoatFront).KeepsTouchesFrom(bench).WobblesWhenPressed(Sounds.Tap.Wood);
        return bench;
    }

    /// <summary>Adds the movement of a boat, at the end of which everybody on its bench is in the other place.</summary>
    /// <param name="way">How far the boat moves, in units.</param>
    private static ActionTransform AddTrip(this Piece boat, Holder bench, PlaceDefinition to, float arrivalX, Vector2 way)
    {
        // When the boat has moved, CorvelleSecondPirateShipBoat on the bench calls the navigator, which it finds by this name.
        Piece wayOut = boat.AddGroup(CorvelleSecondPirateShipBoat.roomNavigatorName);
        RoomNavigatorWithPosition navigator = wayOut.Add<RoomNavigatorWithPosition>();
        navigator.goToRoom = to;
        navigator.startLocationXPosition = to.Place.Point(arrivalX, 0).X;

        ActionTransform trip = Motions.Slide(boat, way, TRIP_SECONDS, EaseType.EaseInOut);
        bench.Add<CorvelleSecondPirateShipBoat>().boatMovingDown = trip;
        return trip;
    }

    /// <summary>Adds the arrow that sends off a boat.</summary>
    /// <param name="turned">Degrees by which the arrow is turned clockwise from pointing to the right.</param>
    private static Piece AddArrow(this Stage room, ActionTransform trip, float x, float y, float turned)
    {
        Piece arrow = room.AddFurniture("Boat's arrow", x, y).DrawnAsIfAtY(Board.HEIGHT).Glowing(); // in front of everybody
        arrow.Put(Pictures.Ui.DoorCircle).Scaled(ARROW_SCALE);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(ARROW_SCALE).Turned(turned);
        Moment tapped = arrow.TouchArea(0, 0, width: 110, height: 110).Tapped();
        tapped.Wobbles().PlaysTravelSound().Sounds(Sounds.Harbour.Winch).Does(trip.Execute);
        return arrow;
    }
}
