using Content.Household;
using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A fire engine for two, with a hose and a locker. It stands in its station while nobody calls it.</summary>
public static class FireEngines
{
    public static readonly PhoneTask Called = new("fire_engine", AppFireEngine, engine => Build(engine)) { Place = 4 };

    private const string STATION = "Fire engine's place";

    private static readonly Fitting _station = Fitting.Of<VehicleStation>(STATION, (station, _) =>
    {
        station.taskId = Called.Id;
        station.roadHeight = CalledVehicles.RoadHeight;
    });

    /// <summary>Puts it where it starts; the station's door comes after it.</summary>
    public static Piece StandsFireEngine(this Piece station, float x, float y)
    {
        Piece place = station.Thing("Fire engine's place", x, y).Marked(STATION);
        Piece engine = Piece.Of(Called.MakeRoot(place.Transform));
        Build(engine).Person(Cast.Firefighter);
        engine.Transform.LocalPosition = Vector3.Zero;
        return engine;
    }

    /// <returns>The driver's seat.</returns>
    private static Holder Build(Piece engine)
    {
        Piece body = engine.Body(shadow: 250).Layers(FireEngineBack);
        Piece cabin = body.Cabin();
        Holder driver = cabin.CabSeat(66, outer: Side.Right).EndsAbove(VehicleParts.LOW_ROOF);
        Holder beside = cabin.CabSeat(210, outer: Side.Left).EndsAbove(VehicleParts.LOW_ROOF);
        body.Layers(FireEngineFront).Answers(Sounds.Tap.Metal);
        body.Thing("Hose reel", -70, -205).TouchArea(0, 0, 96, 96).Pulled().Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops, 0, 30);

        SimpleVehicleTask task = engine.Add<SimpleVehicleTask>();
        task.doorAnimators = [body.CarDoor(FireEngineDoorClosed, FireEngineDoorHalf, FireEngineDoorOpen)];
        task.sockets = [driver.Socket, beside.Socket];
        task.characterTag = Cast.Firefighter.Tag;
        task.doorOpenSound = Sounds.Called.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        task.OnWheels(engine, body, (Pictures.Street.FireEngineWheel, -168, 172, -42),
            (Sounds.Called.FireHorn, 250, -92), Sounds.Vehicle.TruckEngine);

        Switch shutter = body.Door(Pictures.Street.FireEngineLockerClosed, Pictures.Street.FireEngineLockerOpen, sounds: DoorSounds.Drawer);
        Surface locker = body.Shelf(-250, -162, -160);
        locker.Toy(HouseholdThings.FireExtinguisher, -206);
        shutter.Shows(locker);
        return driver;
    }
}
