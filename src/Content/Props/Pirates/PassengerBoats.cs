using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>Boats that carry two people to another place, and the boat in which they sit when they get there.</summary>
public static class PassengerBoats
{
    private const float BENCH = -42; // pixels
    private const float SECONDS = 2.5f;
    private const float ARROW = 0.76f;

    /// <summary>Adds a boat that hangs from its davits, by their feet on deck. Its arrow lets it down to the water.</summary>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    public static (Piece Arrow, Holder Bench) AddLoweredBoat(
        this Stage room, PlaceDefinition to, float arrivalX, float x, float deck, float waterline)
    {
        // Pixels: below the deck, beside the middle, above it.
        const float HANGS = 62;
        const float HOOKS = 114;
        const float HOOK_HEIGHT = 128;
        const float RINGS = 60;

        float depth = waterline - 30;
        float way = waterline - 6 - deck - HANGS;
        Piece davits = room.Stand("Davits", x, deck).AtDepth(depth).Layers(Davits);
        foreach (float side in new float[] { -HOOKS, HOOKS })
            davits.Put(DavitRope, side, -HOOK_HEIGHT).Scaled(1, (HOOK_HEIGHT + HANGS + way - RINGS) / 100).IgnoredByFingers();

        Piece boat = room.Stand("Lowered boat", x, deck + HANGS).AtDepth(depth + 2);
        (ActionTransform trip, Holder bench) = boat.Carries(to, arrivalX, Board.Offset(0, way));
        return (room.AddArrow(trip, x, deck + HANGS + 76, turned: 90), bench);
    }

    /// <summary>Adds a boat on the water, by its keel. Its arrow sends it off to the right.</summary>
    /// <param name="bench">Names the place where one sits.</param>
    /// <returns>What sends it off.</returns>
    public static ActionTransform AddFerry(this Stage room, PlaceDefinition to, float arrivalX, string bench, float x, float y)
    {
        const float WAY = 420;

        (ActionTransform trip, _) = room.Stand("Ferry", x, y).Carries(to, arrivalX, Board.Offset(WAY, 0), bench);
        room.AddArrow(trip, x + 220, y - 40, turned: 0);
        return trip;
    }

    /// <summary>
    /// Adds the spot where all that comes from there appears. Two of them sit in a boat, which is only there for them.
    /// </summary>
    public static void AddArrivalBoat(this Stage room, PlaceDefinition from, float x, float y)
    {
        Piece boat = room.Stand("Arrival boat", x, y).Shadow(150, 9).Layers(ArrivalBoatBack);
        Holder seat = boat.Bench(CorvelleSecondSkullIslandTraver.socketName);
        boat.Put(ArrivalBoatFront).Covers(seat).Answers(Sounds.Tap.Wood);
        boat.Hidden();

        Piece arrival = room.Thing($"Arrival from {from.Name}", x, y + BENCH);
        arrival.Add<RoomSpawnPoint>().originalRoom = from;
        arrival.Add<CorvelleSecondSkullIslandTraver>();
    }

    private static Holder Bench(this Piece boat, string name)
    {
        Holder bench = boat.Seat(0, BENCH, width: 260).Capacity(2);
        bench.Named(name);
        return bench;
    }

    private static (ActionTransform Trip, Holder Bench) Carries(
        this Piece boat, PlaceDefinition to, float arrivalX, Vector2 way, string bench = "Bench")
    {
        boat.Put(LoweringBoatBack);
        boat.Container(0, BENCH, width: 290, reach: 60, below: 76);
        Holder seats = boat.Bench(bench);
        boat.Put(LoweringBoatFront).Covers(seats).Answers(Sounds.Tap.Wood);

        RoomNavigatorWithPosition there = boat.Thing(CorvelleSecondPirateShipBoat.roomNavigatorName).Add<RoomNavigatorWithPosition>();
        there.goToRoom = to;
        there.startLocationXPosition = to.Place.Point(arrivalX, 0).X;

        ActionTransform trip = Motions.Slide(boat, way, SECONDS, EaseType.EaseInOut);
        seats.Add<CorvelleSecondPirateShipBoat>().boatMovingDown = trip;
        return (trip, seats);
    }

    private static Piece AddArrow(this Stage room, ActionTransform trip, float x, float y, float turned)
    {
        Piece arrow = room.Stand("Boat's arrow", x, y).AtDepth(Board.HEIGHT).Glowing();
        arrow.Put(Pictures.Ui.DoorCircle).Scaled(ARROW);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(ARROW).Turned(turned);
        arrow.TouchArea(0, 0, 110, 110).Tapped().Wobbles().Whooshes().Sounds(Sounds.Harbour.Winch).Does(trip.Execute);
        return arrow;
    }
}
