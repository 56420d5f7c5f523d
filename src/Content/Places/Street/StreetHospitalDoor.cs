using Content.Beauty;
using Content.Toys;
using Content.Ways;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The sliding door of the hospital in the street, the counter that is seen behind it, and what a visitor has left beside it.
/// </summary>
/// <remarks>
/// Parts of the door count in pixels to the right and down, from the middle of its foot, and are drawn in the order in which they are
/// added.
/// </remarks>
internal static class StreetHospitalDoor
{
    private const float SLIDING_DISTANCE = 88; // of each half of the door

    /// <summary>
    /// Adds a door that rings and slides open while something stands on its mat or is held over it. A touch opens it as well.
    /// </summary>
    public static void AddHospitalDoor(this Stage room)
    {
        Piece door = room.AddFurniture("Automatic door", StreetFronts.HOSPITAL_X, Street.FRONT_Y).Layers(HospitalCounter);
        Surface counter = door.AddShelf(left: -84, right: 84, y: -130);
        counter.AddClothing(Clothes.Stethoscope, -50);

        // The canopy. Without this shelf, what is let go there would land behind the door.
        door.AddShelf(left: -206, right: 206, y: -397);

        // A plaster that kisses, and a teddy bear with a cold.
        counter.AddToy(Cosmetics.Plaster, 4).SoundsWhenTapped(Sounds.Body.Kiss);
        counter.AddToy(CuddlyToys.TeddyBear, 56, height: 60).SoundsWhenTapped(Sounds.Body.Sneeze);

        Piece left = door.Put(HospitalDoorLeft);
        Piece right = door.Put(HospitalDoorRight);
        Switch open = door.AddSwitch().FlippedBy(left, right).SlidesApart(left, right, SLIDING_DISTANCE, Sounds.Bell.Door);
        room.AddRug(Pictures.Shop.DoorMat, StreetFronts.HOSPITAL_X, 642).Named("Mat").KeepsOpen(open);

        room.AddToy(Bouquet, Stuff.Plant, StreetFronts.HOSPITAL_X + 180, 660).Tapped.Puffs(Puff.Hearts, 0, -60);
        room.AddToy(Crutch, Stuff.LightMetal, StreetFronts.HOSPITAL_X + 216, 620).FallsOver();
    }
}
