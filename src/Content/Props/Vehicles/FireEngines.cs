using Content.Household;
using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// A fire engine with two seats, a hose and a locker. It stands in the fire station until the phone calls it into the street.
/// </summary>
public static class FireEngines
{
    /// <summary>The button of the phone that calls the fire engine.</summary>
    public static readonly PhoneTask Task = new("fire_engine", AppFireEngine, engine => AddParts(engine)) { Order = 4 };

    private const string PLACE = "Fire engine's place"; // the name by which the game finds the place at each visit

    /// <summary>Adds the component that sends the fire engine out, at each visit. The game finds this field by itself.</summary>
    private static readonly Fitting _station = Fitting.AtEachVisit<VehicleStation>(PLACE, (station, _) =>
    {
        station.taskId = Task.Id;
        station.roadY = CalledVehicles.RoadHeight;
    });

    /// <summary>
    /// Adds the fire engine to its station, with the firefighter at the wheel. Add the station's door after it, so that the door hides it.
    /// </summary>
    public static Piece AddFireEngine(this Piece station, float x, float y)
    {
        Piece place = station.AddGroup(PLACE, x, y).FindableAs(PLACE);
        Piece engine = Piece.Wrap(Task.MakeRoot(place.Transform));
        AddParts(engine).AddPerson(Cast.Firefighter);
        engine.Transform.LocalPosition = Vector3.Zero; // AddParts has put it on the road
        return engine;
    }

    /// <summary>Builds the fire engine on an empty object. The parts are drawn in this order, from back to front.</summary>
    /// <returns>The driver's seat.</returns>
    private static Holder AddParts(Piece engine)
    {
        Piece body = engine.AddBody(shadowRadius: 250).Layers(FireEngineBack);
        Piece cabin = body.AddPassengerCabin();
        Holder driverSeat = cabin.AddCabSeat(66, outer: Side.Right).HidesAbove(VehicleParts.LOW_ROOF);
        Holder passengerSeat = cabin.AddCabSeat(210, outer: Side.Left).HidesAbove(VehicleParts.LOW_ROOF);
        body.Layers(FireEngineFront).WobblesWhenPressed(Sounds.Tap.Metal);
        body.AddGroup("Hose reel", -70, -205).TouchArea(0, 0, width: 96, height: 96)
            .Pulled().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, 30);

        SimpleVehicleTask task = engine.Add<SimpleVehicleTask>();
        task.doorAnimators = [body.AddVehicleDoor(FireEngineDoorClosed, FireEngineDoorHalf, FireEngineDoorOpen)];
        task.sockets = [driverSeat.Socket, passengerSeat.Socket];
        task.characterTag = Cast.Firefighter.Tag;
        task.doorOpenSound = Sounds.CalledVehicle.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        task.AddDrive(
            engine, body, new Wheels(Pictures.Street.FireEngineWheel, RearX: -168, FrontX: 172, Y: -42),
            new Horn(Sounds.CalledVehicle.FireEngineHorn, X: 250, Y: -92), engine: Sounds.Vehicle.TruckEngine);
        body.AddLocker(); // may come after AddDrive, as its pictures lie within those of the body
        return driverSeat;
    }

    /// <summary>Adds a locker behind a door. A fire extinguisher lies in it.</summary>
    private static void AddLocker(this Piece body)
    {
        Switch open = body.AddDoor(
            Pictures.Street.FireEngineLockerClosed, Pictures.Street.FireEngineLockerOpen, sounds: DoorSounds.Drawer);
        Surface shelf = body.AddShelf(left: -250, right: -162, y: -160);
        shelf.AddToy(HouseholdThings.FireExtinguisher, -206);
        open.Shows(shelf);
    }
}
