using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>A fire engine for two, with a hose and a locker.</summary>
public static class FireEngines
{
    public static (Piece Body, Holder Driver, Surface Locker) AddFireEngine(this Piece station, float x, float y)
    {
        Piece engine = station.Thing("Fire engine", x, y).Shadow(250, 8).Layers(FireEngineBack);
        Piece cabin = engine.Cabin();
        Holder driver = cabin.CabSeat(66, outer: Side.Right);
        cabin.CabSeat(210, outer: Side.Left);
        engine.Layers(FireEngineFront).Answers(Sounds.Tap.Metal).AddWheels(FireEngineWheel, -168, 172, y: -42);
        engine.Thing("Hose reel", -70, -205).TouchArea(0, 0, 96, 96).Pressed().Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops, 0, 30);
        engine.Horn(250, -92, Sounds.Vehicle.TruckHorn);

        Switch shutter = engine.Door(FireEngineLockerClosed, FireEngineLockerOpen, sounds: DoorSounds.Drawer);
        Surface locker = engine.Shelf(-250, -162, -160);
        shutter.Shows(locker);
        return (engine, driver, locker);
    }
}
