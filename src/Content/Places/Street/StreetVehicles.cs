using Framework.Extensions;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The parked vehicles. People sit between their backs and their fronts; a bonnet honks and wheels spin.</summary>
internal static class StreetVehicles
{
    private const float UNDER_THE_ROOF = 0.84f; // of a passenger's size: the biggest hair stays inside

    private static readonly DoorSounds _rolling = new(Sounds.Handle.Sliding, Sounds.Door.Gate);

    public static void AddScooter(this Stage room, float x, float y)
    {
        Piece scooter = room.Stand("Scooter", x, y, shadow: 112).Layers(PizzaScooterBack);
        scooter.Seat(-22, -104);
        scooter.Layers(PizzaScooterFront).Answers(Sounds.Tap.Spring).AddWheels(ScooterWheel, -74, 78, y: -25);
        scooter.Horn(64, -150, Sounds.Vehicle.Honk);

        Piece box = scooter.Thing("Pizza box", -118, -106);
        Switch lid = box.Door(PizzaScooterBoxClosed, PizzaScooterBoxOpen, isOpen: true,
            sounds: DoorSounds.Lid);
        Surface inside = box.Shelf(-42, 42, -72);
        inside.Food(Icons.Pizza, 6, high: 54);
        lid.Shows(inside);
    }

    public static void AddFireEngine(this Stage room)
    {
        Piece station = room.Stand("Fire station", StreetFronts.FIRE_STATION, Street.FRONTS);
        Piece engine = station.Thing("Fire engine", 0, -2).Shadow(250, 8).Layers(FireEngineBack);
        Piece cabin = engine.Cabin();
        cabin.CabSeat(66, outer: Side.Right).Person(Cast.Firefighter);
        cabin.CabSeat(210, outer: Side.Left);
        engine.Layers(FireEngineFront).Answers(Sounds.Tap.Metal).AddWheels(FireEngineWheel, -168, 172, y: -42);
        engine.Thing("Hose reel", -70, -205).TouchArea(0, 0, 96, 96).Pressed().Sounds(Sounds.Water.Squirt)
            .Puffs(Puff.Drops, 0, 30);
        engine.Horn(250, -92, Sounds.Vehicle.TruckHorn);
        Switch shutter =
            engine.Door(FireEngineLockerClosed, FireEngineLockerOpen, sounds: DoorSounds.Drawer);
        Surface locker = engine.Shelf(-250, -162, -160);
        locker.Toy(Icons.FireExtinguisher, Stuff.Metal, -206, high: 64).Says(Sounds.Kitchen.Steam)
            .Tapped.Puffs(Puff.Steam, -20, -60);
        shutter.Shows(locker);
        station.Door(FireStationDoorClosed, FireStationDoorOpen, isOpen: true, sounds: _rolling);

        Piece siren = station.Thing("Siren", -240, -434), flash = siren.Put(SirenOn).Glowing().Unmeasured();
        siren.Put(SirenOff);
        siren.Pressed().Sounds(Sounds.Vehicle.Siren).Wobbles().Flashes(flash, seconds: 2).Hops(engine, height: 10);
        flash.Renderer.SortingOrder = siren.Transform.ChildCount;

        room.Clothing(Clothes.FireHelmet, 2250, 640);
        room.Toy(Icons.Bucket, Stuff.LightMetal, 2356, 634, high: 52).Tapped.Puffs(Puff.Drops, 0, -44);
    }

    public static void AddCarInGarage(this Stage room)
    {
        const float X = StreetFronts.GARAGE;

        room.Stand("Garage", X, Street.FRONTS).Door(GarageDoorClosed, GarageDoorOpen, isOpen: true, sounds: _rolling);
        Piece car = room.Stand("Car", X + 10, 650, shadow: 216).Layers(CarBack);
        Piece cabin = car.Cabin();
        cabin.CabSeat(-94, outer: Side.Right);
        cabin.CabSeat(52, outer: Side.Left);
        Piece paint = car.Put(CarPaint).Tinted(Color.Hex(0x58c3c0));
        car.Layers(CarFront).Answers(Sounds.Tap.Spring).AddWheels(CarWheel, -128, 134, y: -37);
        car.SnowCap(-150, 104, -336).SnowCap(160, 214, -180);
        car.Horn(196, -124, Sounds.Vehicle.CarHorn);
        car.Thing("Exhaust", -214, -56).TouchArea(0, 0, 60, 70).Pressed().Sounds(Sounds.Vehicle.Vroom).Puffs(Puff.Dust, -20)
            .Wobbles(paint);

        room.Toy(Icons.Toolbox, Stuff.Metal, X + 290, 640, high: 56).Says(Sounds.Tap.Rattle);
        room.Toy(Wrench, Stuff.LightMetal, X + 130, 676);
        room.Toy(Hammer, Stuff.Metal, X + 226, 676);
        room.Toy(Icons.OilDrum, Stuff.Heavy, X + 370, 650, high: 72).Says(Sounds.Play.Drum);
        room.Toy(Icons.Sponge, Stuff.Cloth, X - 10, 676, high: 34).Says(Sounds.House.Scrub).Tapped.Puffs(Puff.Bubbles, 0, -30);
    }

    private static Piece Cabin(this Piece vehicle) => vehicle.Thing("Cabin", 0, -18).Scaled(UNDER_THE_ROOF);

    /// <summary>The outer hand lets go of what would poke through the glass; the inner one keeps its baby.</summary>
    private static Holder CabSeat(this Piece vehicle, float x, Side outer)
    {
        Holder seat = vehicle.Seat(x, -84);
        SocketElementsHandler cramped = seat.Add<SocketElementsHandler>();
        (cramped.context, cramped.activatingTags) = (SocketElementsHandler.ContextType.OnReceiving, seat.Socket.tags);
        cramped.modules = [new() { tags = [Figure.Hand(outer)!], effectType = SocketElementsHandlerModule.EffectType.Discard }];
        return seat;
    }

    private static void AddWheels(this Piece vehicle, Picture picture, float rear, float front, float y)
    {
        foreach (float x in (float[])[rear, front]) vehicle.Put(picture, x, y).Pressed().Spins(turns: 2).Sounds(Sounds.Tap.Spin);
    }

    private static void Horn(this Piece vehicle, float x, float y, SoundAsset sound) =>
        vehicle.Thing("Horn", x, y).TouchArea(0, 0, 70, 90).Pressed().Sounds(sound).Wobbles(vehicle).Puffs(Puff.Notes, 20, -20);
}
