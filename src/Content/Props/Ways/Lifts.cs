using static Content.Pictures.Lift;

namespace Content.Ways;

/// <summary>One floor of a house with a lift, and how that shows it.</summary>
/// <param name="X">Where the lift stands there.</param>
public sealed record LiftFloor(PlaceDefinition Place, float X, Picture Button, Picture LitButton, Picture Display);

/// <summary>Lifts: one cabin for all floors of a house, with room for two people, and their pets and things.</summary>
public static class Lifts
{
    private const string PASSENGERS = "Lift/Passengers";
    private const float OPENING = 264; // pixels
    private const float HEIGHT = 370; // pixels
    private const float DOOR_WAY = 118; // pixels
    private const float DISPLAY = -506;
    private const float BUTTONS = -421;
    private const float FIRST_BUTTON = -114;
    private const float BUTTON_EVERY = 76;

    // There is room for two faces. Pets and things come to stand before them.
    private static readonly float[] _places = [-62, 62];

    private static readonly Asset<ShareableRoomTag> _cabin = new("Lift/Cabin", () => new ShareableRoomTag { Name = "Lift cabin" });

    /// <summary>While the cabin is on another floor, this one's has no inside: for good, if that should be lost.</summary>
    private static readonly Fitting _spareInside = Fitting.Spare(PASSENGERS, AddStandingPlaces);

    /// <summary>Adds the lift as it is on one floor. It looks the same on each.</summary>
    /// <param name="floors">From the lowest up.</param>
    public static void AddLift(this Stage room, PlaceDefinition here, float y, params LiftFloor[] floors)
    {
        int level = Array.FindIndex(floors, floor => floor.Place == here);
        LiftFloor floor = floors[level];
        Piece lift = room.Stand("Lift", floor.X, y, shadow: 160);
        Elevator elevator = lift.Add<Elevator>();

        Piece inside = lift.Thing("Shaft").MasksTo(Mask).MasksAll().Layers(Shaft);
        Piece cabin = inside.Thing("Cabin");
        Piece wall = cabin.Put(CabinBack);
        wall.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        cabin.Put(CabinFront); // its ceiling would cut off tall people's hair
        elevator.intergameRoomTransferHandler = cabin.AddPassengers();
        cabin.GameObject.GetComponentBelow<ElevatorShareable>()!.lastFloorIndex = level; // until it has been elsewhere
        Piece left = inside.Put(DoorLeft);
        Piece right = inside.Put(DoorRight);
        lift.Put(Frame).Knocks(Sounds.Tap.Metal);

        elevator.cabinTransform = cabin.Transform;
        elevator.leftDoorTransform = left.Transform;
        elevator.rightDoorTransform = right.Transform;
        elevator.cabinBottomYPos = Board.Units(-HEIGHT);
        elevator.cabinTopYPos = Board.Units(HEIGHT);
        elevator.leftDoorMinMaxXPos = new Vector2(Board.Units(-DOOR_WAY), 0);
        elevator.rightDoorMinMaxXPos = new Vector2(0, Board.Units(DOOR_WAY));
        elevator.SetDoorsToOpenedState();
        elevator.cabinMovingSound = Sounds.Lifts.Running;
        elevator.doorsOpeningSound = Sounds.Door.Sliding;
        elevator.arrivedSound = Sounds.Lifts.Arrived;

        lift.AddDisplay(elevator, floor);
        elevator.floorButtons = [.. floors.Select((to, place) => lift.AddButton(elevator, to, FIRST_BUTTON + place * BUTTON_EVERY))];

        Piece blocker = lift.Thing("Blocker").TouchArea(0, DISPLAY / 2, OPENING + 56, -DISPLAY);
        elevator.blockerClickable = blocker.Hidden().GameObject;
    }

    private static IntergameRoomTransferHandler AddPassengers(this Piece cabin)
    {
        Piece passengers = cabin.Thing("Passengers").FindableAs(PASSENGERS);
        IntergameRoomTransferHandler shared = passengers.Add<IntergameRoomTransferHandler>();
        shared.shareable = _cabin;
        passengers.AddStandingPlaces();
        return shared;
    }

    private static void AddStandingPlaces(this Piece passengers)
    {
        Piece places = passengers.Thing("Places");
        ElevatorShareable shared = places.Add<ElevatorShareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = _cabin;
        ZoneSocketDistributor cabin = Holder.AddZone<ZoneSocketDistributor>(places, Board.Box(0, -118, OPENING, 260));
        Holder[] behind = [.. _places.Select(x => Place("Standing place", x, -12, SocketTagValues.AREA_CHARACTER_STANDING))];
        Holder[] before = [.. _places.Select(x => Place("Luggage", x, -3, SocketTagValues.AREA_PET_SITTING, SocketTagValues.SHELF))];
        places.Add<SocketAutoDiscarder>().sockets = [.. behind.Concat(before).Select(place => place.Socket)];

        Holder Place(string name, float x, float y, params SocketTag?[] tags) =>
            new Holder(places.Thing(name, x, y), cabin, tags).ByTheFoot().TakesByPivot();
    }

    private static void AddDisplay(this Piece lift, Elevator elevator, LiftFloor floor)
    {
        Piece here = lift.Put(floor.Display, 0, DISPLAY);
        Piece up = lift.Put(DisplayUp, 0, DISPLAY);
        Piece down = lift.Put(DisplayDown, 0, DISPLAY);
        lift.When(elevator.StartedGoingUp).Hides(here).Shows(up.Hidden());
        lift.When(elevator.StartedGoingDown).Hides(here).Shows(down.Hidden());
        lift.When(elevator.Stopped).Hides(up).Hides(down).Shows(here);
    }

    private static Elevator.FloorButton AddButton(this Piece lift, Elevator elevator, LiftFloor to, float x)
    {
        Piece button = lift.Thing($"To {to.Place.Name}", x, BUTTONS).Layers(to.Button);
        Piece lit = button.Put(to.LitButton).Hidden();
        button.TouchArea(0, 0, BUTTON_EVERY, 90);
        button.Tapped().Wobbles().Sounds(Sounds.Switch.Button).Shows(lit);
        lift.When(elevator.Stopped).Hides(lit);
        return new() { roomName = to.Place.Name, startingPercentage = to.X / to.Place.Place.Width, clickable = button.Clickable };
    }
}
