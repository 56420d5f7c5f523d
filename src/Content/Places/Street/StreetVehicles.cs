using Content.Vehicles;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The fire engine in its station and the car in the garage, with what lies about there.</summary>
internal static class StreetVehicles
{
    private static readonly DoorSounds _rolling = new(Sounds.Handle.Sliding, Sounds.Door.Gate);

    public static void AddFireEngine(this Stage room)
    {
        Piece station = room.Stand("Fire station", StreetFronts.FIRE_STATION, Street.FRONTS);
        Piece engine = station.StandsFireEngine(0, -2);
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
        room.AddCar(X + 10, 650);

        room.Toy(Icons.Toolbox, Stuff.Metal, X + 290, 640, high: 56).Says(Sounds.Tap.Rattle);
        room.Toy(Wrench, Stuff.LightMetal, X + 130, 676);
        room.Toy(Hammer, Stuff.Metal, X + 226, 676);
        room.Toy(Icons.OilDrum, Stuff.Heavy, X + 370, 650, high: 72).Says(Sounds.Play.Drum);
        room.Toy(Icons.Sponge, Stuff.Cloth, X - 10, 676, high: 34).Says(Sounds.House.Scrub).Tapped.Puffs(Puff.Bubbles, 0, -30);
    }
}
