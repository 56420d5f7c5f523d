using Content.Vehicles;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The fire engine in its station, with what lies about there.</summary>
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
}
