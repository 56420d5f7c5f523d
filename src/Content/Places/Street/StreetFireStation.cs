using Content.Animals;
using Content.Household;
using Content.Vehicles;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The fire engine in its station, and beside it the firemen's dog and tools.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the street; those of parts of the station count from the middle of its foot.
/// </remarks>
internal static class StreetFireStation
{
    private static readonly DoorSounds _rollingDoor = new(Sounds.Handling.Sliding, Sounds.Door.Gate);

    /// <summary>Adds the fire station with the engine behind its rolling door, and a siren that makes the engine hop.</summary>
    public static void AddFireStation(this Stage room)
    {
        Piece station = room.AddFurniture("Fire station", StreetFronts.FIRE_STATION_X, Street.FRONT_Y);
        Piece engine = station.AddFireEngine(0, -2);

        // The door comes after the engine, which it hides while it is shut.
        station.AddDoor(
            FireStationDoorClosed, FireStationDoorOpen, isOpen: true, sounds: _rollingDoor,
            inside: bay => bay.AtNight().Shows(bay.AddLight(0, -200, size: 0.65f)));

        Piece siren = station.AddGroup("Siren", -240, -434);
        siren.Put(SirenOff);
        Piece flash = siren.Put(SirenOn).Glowing().IgnoredByFingers();
        siren.Pressed().Sounds(Sounds.Vehicle.Siren).Wobbles().ShowsBriefly(flash, seconds: 2).Hops(engine, height: 10);

        // Beside the station: its extinguisher, a helmet, and the firemen's dog with a bone.
        room.AddToy(HouseholdThings.FireExtinguisher, 2640, 636);
        room.AddClothing(Clothes.FireHelmet, 2588, 652);
        room.AddPet(Species.Dog, 2490, 672, Pictures.Farm.CollarRed).LookingLeft();
        room.AddToy(Bone, Stuff.Wood, 2404, 670).Fetched();
    }
}
