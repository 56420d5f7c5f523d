using static Content.Pictures.Roof;
using MountainPictures = Content.Pictures.Mountain;

namespace Content.Ways;

/// <summary>
/// The cable car between the roof of the town house and the mountain. Each place has a station with a cabin of its own, but both cabins
/// share one bench, with everybody who sits there.
/// </summary>
/// <remarks>
/// This is how the bench gets from one cabin to the other:
/// <list type="number">
/// <item>When the child leaves a station, the bench is saved in a file of its own, which has the name of <see cref="_cabin"/>.</item>
/// <item>When the child comes to a station, its <see cref="IntergameRoomTransferHandler"/> loads the bench from that file.</item>
/// <item>If there is no file yet, or if it is lost, the station has a new bench.</item>
/// </list>
/// </remarks>
public static class Gondolas
{
    private const string SEATS = "Gondola/Seats"; // the name by which the place for the bench is found
    private const float DOOR_SECONDS = 0.3f;
    private const float DEPARTURE_SECONDS = 0.7f; // from the tap until the cabin moves
    private const float LAMP_Y = -300; // pixels from the foot of a station

    private static readonly Asset<ShareableRoomTag> _cabin = new("Gondola/Cabin", () => new ShareableRoomTag { Name = "Gondola" });

    // Adds a new bench at each visit to a station that has none. The game finds this field by its type.
    private static readonly Fitting _spareBench = Fitting.FillWhenEmpty(SEATS, AddBench);

    /// <summary>Adds the station in town, with its foot at this position.</summary>
    public static void AddTownStation(this Stage room, PlaceDefinition to, float x, float y)
    {
        const float WHEEL_SECONDS = 2; // for each turn
        const float CABLE_Y = -470;

        Piece station = room.AddFurniture("Gondola station", x, y, shadowRadius: 260).Layers(GondolaStationBack);
        station.AddLampInside(LAMP_Y, size: 1.2f);
        Piece wheel = station.Put(GondolaWheel, -190, CABLE_Y);
        station.Put(GondolaRope, 0, CABLE_Y).IgnoredByFingers();

        Piece cabin = station.AddGroup("Clamp", 0, CABLE_Y).AddGroup("Gondola").Layers(GondolaBack);
        cabin.AddInside(GondolaInside, 0, 330); // below the cable, from which this cabin hangs
        cabin.Put(GondolaFront);
        Piece shut = cabin.Put(GondolaDoorClosed);
        Piece open = cabin.Put(GondolaDoorOpen);
        station.Put(GondolaStationFront).IgnoredByLamps();
        station.AddSnowOnRoof(left: -290, right: 290, eavesY: -486, ridgeY: -592);

        GondolaLift lift = cabin.AddLift(to, shut, open, rideEnd: Board.Offset(310, 58));
        Moment departure = station.AddDeparture(to, cabin, lift, arrowX: 238, arrowY: -330);
        Switch turning = station.AddSwitch().Spins(wheel, WHEEL_SECONDS);
        departure.TurnsOn(turning);
        station.When(lift.OnReset).TurnsOff(turning);
    }

    /// <summary>Adds the station on the mountain, with its foot at this position.</summary>
    public static void AddMountainStation(this Stage room, PlaceDefinition to, float x, float y)
    {
        const float CABLE_STRETCH = 2; // times the length of its picture
        const float CABLE_ANGLE = 166.3f; // degrees clockwise from pointing right: to the left, and down a little

        // The cable belongs to the wall, so that everything in the room hides its end.
        room.AddGroup("Cable", x, y - 454).Put(MountainPictures.Cable).Turned(CABLE_ANGLE).Scaled(CABLE_STRETCH, 1);
        Piece station = room.AddFurniture("Gondola station", x, y, shadowRadius: 300).Layers(MountainPictures.StationBack);
        station.AddLampInside(LAMP_Y, size: 1.2f);

        Piece cabin = station.AddGroup("Platform", 0, -22).AddGroup("Gondola");
        cabin.Put(MountainPictures.GondolaArm, -8, -376);
        cabin.Layers(MountainPictures.GondolaBack).AddInside(MountainPictures.GondolaInside, 0, -108); // above the platform
        cabin.Put(MountainPictures.GondolaFront);
        Piece shut = cabin.AddDoors("Shut doors", distance: 36);
        Piece open = cabin.AddDoors("Open doors", distance: 150, scale: 0.3f); // they open outwards, and are seen from the side
        station.Put(MountainPictures.StationFront).IgnoredByLamps();

        GondolaLift lift = cabin.AddLift(to, shut, open, rideEnd: Board.Offset(-430, -176));
        station.AddDeparture(to, cabin, lift, arrowX: -226, arrowY: -300);
    }

    /// <param name="distance">How far each of the two doors is from the middle, in pixels.</param>
    /// <param name="scale">The seen part of their width.</param>
    private static Piece AddDoors(this Piece cabin, string name, float distance, float scale = 1)
    {
        Piece doors = cabin.AddGroup(name);
        doors.Put(MountainPictures.GondolaDoorLeft, -distance).Scaled(scale, 1);
        doors.Put(MountainPictures.GondolaDoorRight, distance).Scaled(scale, 1);
        return doors;
    }

    /// <summary>Adds the inside of a cabin, with the bench that both stations share. The position is the middle of the bench.</summary>
    /// <param name="inside">The shape of the inside. Parts of people that would be outside the cabin are hidden.</param>
    private static void AddInside(this Piece cabin, Picture inside, float x, float y)
    {
        Piece seats = cabin.AddGroup("Inside").WithMask(inside).ClipsContentsToMasks().AddGroup("Seats", x, y).FindableAs(SEATS);
        seats.Add<IntergameRoomTransferHandler>().shareable = _cabin;
        seats.AddBench();
    }

    /// <summary>Adds a bench for two, with a spot on the floor for one thing.</summary>
    private static void AddBench(this Piece seats)
    {
        const float SEAT_X = 64;
        const float SEAT_WIDTH = 2 * SEAT_X + 2; // the zones of both seats touch, so that nobody can be let go between them
        const float FLOOR_Y = 78;

        Piece bench = seats.AddGroup("Bench");
        Shareable shared = bench.Add<Shareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder; // saves the bench in its own file
        shared.shareableTag = _cabin;
        bench.AddSeat(-SEAT_X, 0, SEAT_WIDTH);
        bench.AddSeat(SEAT_X, 0, SEAT_WIDTH);
        bench.AddSpot(0, FLOOR_Y, SocketTagValues.SHELF, Rides.Sledges.SledgeTag);
    }

    /// <summary>Adds the component that moves the cabin.</summary>
    /// <param name="rideEnd">Where the cabin's ride ends, in units from its start. It shrinks on the way, as if it went far off.</param>
    private static GondolaLift AddLift(this Piece cabin, PlaceDefinition to, Piece shutDoor, Piece openDoor, Vector2 rideEnd)
    {
        ActionGameObjectAnimator doors = cabin.AddPartAnimation(DOOR_SECONDS, shutDoor, openDoor);
        const int OPEN = 1; // the index of the open door
        doors.Display(OPEN, newDirection: 0); // a direction of 0 changes nothing

        GondolaLift lift = cabin.Add<GondolaLift>();
        lift.goToRoomName = to.Name;
        lift.doorAnimator = doors;
        lift.workingSoundAudioClip = Sounds.Lifts.Gondola;
        lift.frontCabineEndLocalPosition = rideEnd;
        lift.frontCabinMovementCurve = AnimationCurve.Through((0, 0), (0.5f, 0.4f), (1, 1)); // a little slower at first
        return lift;
    }

    /// <summary>
    /// Adds an arrow. A tap on the arrow or the cabin shuts the cabin's door, and then starts the ride. If the child stays here after all,
    /// the cabin comes back, and its door opens.
    /// </summary>
    /// <returns>The moment of the tap.</returns>
    private static Moment AddDeparture(this Piece station, PlaceDefinition to, Piece cabin, GondolaLift lift, float arrowX, float arrowY)
    {
        Piece arrow = station.AddArrow($"To {to.Name}", arrowX, arrowY);
        Moment departure = arrow.TouchArea(0, 0, width: 100, height: 120).Tapped();
        departure.Wobbles().PlaysTravelSound().Sounds(Sounds.Door.Sliding).Does(lift.doorAnimator!.Revert); // shuts the door
        cabin.Tapped().Does(arrow.Clickable.SimulateTap);

        // A pause of the game resets the cabin. If it comes between the tap and the start of the ride, the ride is called off.
        Moment cabinIsBack = station.When(lift.OnReset).Does(lift.OpenCabin);
        departure.After(DEPARTURE_SECONDS, unless: cabinIsBack).Does(lift.StartMovingFrontCabin);

        station.AddBlocker(lift, arrowX);
        return departure;
    }

    /// <summary>Adds an area that catches touches on the whole way of the cabin during a ride.</summary>
    private static void AddBlocker(this Piece station, GondolaLift lift, float arrowX)
    {
        float middleX = arrowX * 0.6f; // the way leads to the side on which the arrow is
        Piece blocker = station.AddGroup("Blocker").TouchArea(middleX, -280, width: 750, height: 560);
        lift.blockerClickable = blocker.Clickable;
    }

    /// <summary>Adds an arrow that points to the side of the station on which it is.</summary>
    private static Piece AddArrow(this Piece station, string name, float x, float y)
    {
        const float SCALE = 0.76f;

        Piece arrow = station.AddGroup(name, x, y).Glowing();
        bool pointsLeft = x < 0;
        arrow.Put(Pictures.Ui.DoorCircle).Scaled(SCALE);
        arrow.Put(Pictures.Ui.DoorArrow).Scaled(pointsLeft ? -SCALE : SCALE, SCALE);
        return arrow;
    }
}
