using static Content.Pictures.Roof;
using Snow = Content.Pictures.Mountain;

namespace Content.Ways;

/// <summary>The cable car between the town house's roof and the mountain: two stations, and one cabin for both.</summary>
public static class Gondolas
{
    private const string SEATS = "Gondola/Seats";
    // Pixels from the middle of the bench.
    private const float SEAT = 64;
    private const float FLOOR = 78;
    private const float DOORS_MOVE_FOR = 0.3f; // seconds
    private const float SETS_OFF_AFTER = 0.7f; // seconds
    private const float TURN = 2; // seconds
    private const float ARROW = 0.76f;
    private const float CABLE = 2; // of its picture's length

    private static readonly Asset<ShareableRoomTag> _cabin = new("Gondola/Cabin", () => new ShareableRoomTag { Name = "Gondola" });

    /// <summary>While the seats are at the other station, this one's cabin has none: for good, if they should be lost.</summary>
    private static readonly Fitting _spareSeats = Fitting.Spare(SEATS, AddSeats);

    /// <summary>Adds the station in town, by its foot.</summary>
    public static void AddTownStation(this Stage room, PlaceDefinition to, float x, float y)
    {
        Piece station = room.Stand("Gondola station", x, y, shadow: 260).Layers(GondolaStationBack);
        station.LampInside(-300, size: 1.2f);
        Piece wheel = station.Put(GondolaWheel, -190, -470);
        station.Put(GondolaRope, 0, -470).IgnoredByFingers();

        Piece cabin = station.Thing("Clamp", 0, -470).Thing("Gondola").Layers(GondolaBack).WithSeats(GondolaInside, 0, 330);
        cabin.Put(GondolaFront);
        Piece shut = cabin.Put(GondolaDoorClosed);
        Piece open = cabin.Put(GondolaDoorOpen);
        station.Put(GondolaStationFront).IgnoredByLamps();
        station.SnowOnRoof(-290, 290, eavesY: -486, ridgeY: -592);
        Moment setOff = cabin.Travels(to, station, shut, open, end: Board.Offset(310, 58), arrow: (238, -330));
        Switch turning = station.Switch().Spins(wheel, TURN);
        setOff.TurnsOn(turning);
        station.When(cabin.GameObject.GetRequiredComponent<GondolaLift>().OnReset).TurnsOff(turning);
    }

    /// <summary>Adds the station on the mountain, by its foot.</summary>
    public static void AddMountainStation(this Stage room, PlaceDefinition to, float x, float y)
    {
        room.Thing("Cable", x, y - 454).Put(Snow.Cable).Turned(166.3f).Scaled(CABLE, 1); // on the wall: whatever stands hides its end
        Piece station = room.Stand("Gondola station", x, y, shadow: 300).Layers(Snow.StationBack);
        station.LampInside(-300, size: 1.2f);

        Piece cabin = station.Thing("Platform", 0, -22).Thing("Gondola");
        cabin.Put(Snow.GondolaArm, -8, -376);
        cabin.Layers(Snow.GondolaBack).WithSeats(Snow.GondolaInside, 0, -108);
        cabin.Put(Snow.GondolaFront);
        Piece shut = cabin.Doors("Shut doors", 36);
        Piece open = cabin.Doors("Open doors", 150, seen: 0.3f);
        station.Put(Snow.StationFront).IgnoredByLamps();
        cabin.Travels(to, station, shut, open, end: Board.Offset(-430, -176), arrow: (-226, -300));
    }

    /// <param name="seen">How much of their width, since they open outwards.</param>
    private static Piece Doors(this Piece cabin, string name, float apart, float seen = 1)
    {
        Piece doors = cabin.Thing(name);
        doors.Put(Snow.GondolaDoorLeft, -apart).Scaled(seen, 1);
        doors.Put(Snow.GondolaDoorRight, apart).Scaled(seen, 1);
        return doors;
    }

    // Nothing of those in it shows outside its walls and its roof.
    private static Piece WithSeats(this Piece cabin, Picture inside, float x, float y)
    {
        Piece place = cabin.Thing("Inside").MasksTo(inside).MasksAll().Thing("Seats", x, y).FindableAs(SEATS);
        place.Add<IntergameRoomTransferHandler>().shareable = _cabin;
        place.AddSeats();
        return cabin;
    }

    private static void AddSeats(this Piece place)
    {
        Piece bench = place.Thing("Bench");
        Shareable shared = bench.Add<Shareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = _cabin;
        foreach (float x in new float[] { -SEAT, SEAT }) bench.Seat(x, 0, width: 2 * SEAT + 2); // no gap between them
        bench.Spot(0, FLOOR, SocketTagValues.SHELF, Rides.Sledges.SledgeTag);
    }

    /// <param name="arrow">A touch there or on the cabin sends it off: gives that moment.</param>
    private static Moment Travels(
        this Piece cabin, PlaceDefinition to, Piece station, Piece shut, Piece open, Vector2 end, (float X, float Y) arrow)
    {
        ActionGameObjectAnimator doors = cabin.Film(DOORS_MOVE_FOR, shut, open);
        doors.Display(1, 0);

        GondolaLift gondola = cabin.Add<GondolaLift>();
        gondola.goToRoomName = to.Name;
        gondola.doorAnimator = doors;
        gondola.workingSoundAudioClip = Sounds.Lifts.Gondola;
        gondola.frontCabineEndLocalPosition = end;
        gondola.frontCabinMovementCurve = AnimationCurve.Through((0, 0), (0.5f, 0.4f), (1, 1));

        Piece way = station.Thing($"To {to.Name}", arrow.X, arrow.Y).Glowing();
        way.Put(Pictures.Ui.DoorCircle).Scaled(ARROW);
        way.Put(Pictures.Ui.DoorArrow).Scaled(arrow.X < 0 ? -ARROW : ARROW, ARROW);
        Moment setOff = way.TouchArea(0, 0, 100, 120).Tapped().Wobbles().Whooshes().Sounds(Sounds.Door.Sliding)
            .Does(doors.Revert);
        cabin.Tapped().Does(way.Clickable.SimulateTap);
        Moment back = station.When(gondola.OnReset).Does(gondola.OpenCabin);
        setOff.After(SETS_OFF_AFTER, unless: back).Does(gondola.StartMovingFrontCabin);

        // All of its way.
        Piece blocker = station.Thing("Blocker").TouchArea(arrow.X * 0.6f, -280, 750, 560);
        gondola.blockerClickable = blocker.Clickable;
        return setOff;
    }
}
