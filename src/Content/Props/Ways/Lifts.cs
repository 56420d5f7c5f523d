using static Content.Pictures.Lift;

namespace Content.Ways;

/// <summary>One floor of a house with a lift.</summary>
/// <param name="X">Where the lift stands on that floor, in pixels.</param>
/// <param name="Button">The button that leads to that floor.</param>
/// <param name="LitButton">The button while the lift goes to that floor.</param>
/// <param name="Display">What the lift shows above its doors while the cabin is on that floor.</param>
public sealed record LiftFloor(PlaceDefinition Place, float X, Picture Button, Picture LitButton, Picture Display);

/// <summary>
/// Lifts of houses whose floors are places of their own. Each floor has a lift, but all share the inside of the cabin, which has room for
/// two people with their pets and things. See <see cref="Elevator"/> for how a ride works.
/// </summary>
public static class Lifts
{
    private const string PASSENGERS = "Lift/Passengers"; // the name by which the inside of the cabin is found

    // Pixels from the lift's foot.
    private const float DISPLAY_Y = -506;
    private const float BUTTON_Y = -421;
    private const float FIRST_BUTTON_X = -114;
    private const float BUTTON_SPACING = 76;

    private const float CABIN_WIDTH = 264; // pixels
    private const float RIDE_DISTANCE = 370; // pixels until the cabin is out of sight
    private const float DOOR_DISTANCE = 118; // pixels that each half of the door slides aside

    private static readonly float[] _standingXs = [-62, 62]; // people stand far enough apart for both faces to be seen

    private static readonly Asset<ShareableRoomTag> _cabin = new("Lift/Cabin", () => new ShareableRoomTag { Name = "Lift cabin" });

    // Fills the cabin at each visit to a floor where it is empty: its shared inside is on another floor, or was lost. A spare inside seems
    // to come from the lowest floor, since nobody tells it another one. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _spareInside = Fitting.FillWhenEmpty(PASSENGERS, AddInside);

    /// <summary>Adds the lift of one floor.</summary>
    /// <param name="here">The place to which the lift is added.</param>
    /// <param name="floors">All floors, from the lowest up.</param>
    public static void AddLift(this Stage room, PlaceDefinition here, float y, params LiftFloor[] floors)
    {
        int level = Array.FindIndex(floors, floor => floor.Place == here);
        LiftFloor floor = floors[level];
        Piece lift = room.AddFurniture("Lift", floor.X, y, shadowRadius: 160);
        Elevator elevator = lift.Add<Elevator>();
        elevator.cabinMovingSound = Sounds.Lifts.Running;
        elevator.doorsOpeningSound = Sounds.Door.Sliding;
        elevator.arrivedSound = Sounds.Lifts.Arrived;

        Piece shaft = lift.AddGroup("Shaft").WithMask(Mask).ClipsContentsToMasks().Layers(Shaft);
        elevator.AddCabin(shaft, level);
        elevator.AddDoors(shaft);
        lift.Put(Frame).WobblesWhenTapped(Sounds.Tap.Metal);
        lift.AddDisplay(elevator, floor);
        elevator.floorButtons =
            [.. floors.Select((target, index) => lift.AddButton(elevator, target, FIRST_BUTTON_X + index * BUTTON_SPACING))];

        // Catches touches on the whole lift, frame and all. The elevator shows this only while the cabin moves.
        Piece blocker = lift.AddGroup("Blocker").TouchArea(0, DISPLAY_Y / 2, CABIN_WIDTH + 56, -DISPLAY_Y);
        elevator.blockerClickable = blocker.Hidden().GameObject;
    }

    /// <param name="level">The index of the floor on which a new cabin is.</param>
    private static void AddCabin(this Elevator elevator, Piece shaft, int level)
    {
        Piece cabin = shaft.AddGroup("Cabin");
        Piece wall = cabin.Put(CabinBack);
        wall.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        cabin.Put(CabinFront); // behind the passengers in spite of its name: the ceiling would cut off the hair of tall people
        elevator.intergameRoomTransferHandler = cabin.AddPassengers();
        cabin.GameObject.GetComponentBelow<ElevatorShareable>()!.lastFloorIndex = level;
        elevator.cabinTransform = cabin.Transform;
        elevator.cabinBottomYPos = Board.Units(-RIDE_DISTANCE);
        elevator.cabinTopYPos = Board.Units(RIDE_DISTANCE);
    }

    /// <summary>Adds both halves of the door, which are open at first.</summary>
    private static void AddDoors(this Elevator elevator, Piece shaft)
    {
        elevator.leftDoorTransform = shaft.Put(DoorLeft).Transform;
        elevator.rightDoorTransform = shaft.Put(DoorRight).Transform;

        // The least and the greatest x of each half. The left half is open at its least x, and the right one at its greatest.
        elevator.leftDoorMinMaxXPos = new Vector2(Board.Units(-DOOR_DISTANCE), 0);
        elevator.rightDoorMinMaxXPos = new Vector2(0, Board.Units(DOOR_DISTANCE));
        elevator.SetDoorsToOpenedState();
    }

    /// <summary>Adds the component that loads the shared inside of the cabin at each visit, and a first inside.</summary>
    private static IntergameRoomTransferHandler AddPassengers(this Piece cabin)
    {
        Piece passengers = cabin.AddGroup("Passengers").FindableAs(PASSENGERS);
        IntergameRoomTransferHandler loader = passengers.Add<IntergameRoomTransferHandler>();
        loader.shareable = _cabin;
        passengers.AddInside();
        return loader;
    }

    /// <summary>Adds the shared inside of the cabin. Pets and things stand in front of the people.</summary>
    private static void AddInside(this Piece passengers)
    {
        Piece inside = passengers.AddGroup("Places");
        ElevatorShareable shared = inside.Add<ElevatorShareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = _cabin;

        // All spots have the same zone: whatever is let go anywhere in the cabin gets a free one.
        ZoneSocketDistributor zone = Holder.AddZone<ZoneSocketDistributor>(inside, Board.Box(0, -118, CABIN_WIDTH, height: 260));
        Holder[] people = [.. _standingXs.Select(x => AddSpot("Standing place", x, -12, SocketTagValues.AREA_CHARACTER_STANDING))];
        Holder[] things = [.. _standingXs.Select(x => AddSpot("Luggage", x, -3, SocketTagValues.AREA_PET_SITTING, SocketTagValues.SHELF))];
        inside.Add<SocketAutoDiscarder>().sockets = [.. people.Concat(things).Select(spot => spot.Socket)];

        Holder AddSpot(string name, float x, float y, params SocketTag?[] tags) =>
            new Holder(inside.AddGroup(name, x, y), zone, tags).HoldsByTheFoot().RequiresExactAim();
    }

    /// <summary>Adds a display that shows the floor, or the direction while the cabin moves.</summary>
    private static void AddDisplay(this Piece lift, Elevator elevator, LiftFloor floor)
    {
        Piece here = lift.Put(floor.Display, 0, DISPLAY_Y);
        Piece up = lift.Put(DisplayUp, 0, DISPLAY_Y);
        Piece down = lift.Put(DisplayDown, 0, DISPLAY_Y);
        lift.When(elevator.StartedGoingUp).Hides(here).Shows(up.Hidden());
        lift.When(elevator.StartedGoingDown).Hides(here).Shows(down.Hidden());
        lift.When(elevator.Stopped).Hides(up).Hides(down).Shows(here);
    }

    private static Elevator.FloorButton AddButton(this Piece lift, Elevator elevator, LiftFloor target, float x)
    {
        Piece button = lift.AddGroup($"To {target.Place.Name}", x, BUTTON_Y).Layers(target.Button);
        Piece lit = button.Put(target.LitButton).Hidden();
        button.TouchArea(0, 0, BUTTON_SPACING, height: 90);
        button.Tapped().Wobbles().Sounds(Sounds.Switch.Button).Shows(lit);
        lift.When(elevator.Stopped).Hides(lit);
        return new()
        {
            roomName = target.Place.Name,
            startingPercentage = target.X / target.Place.Place.Width, // where the view begins on that floor
            clickable = button.Clickable,
        };
    }
}
