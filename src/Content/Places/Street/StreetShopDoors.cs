using Content.Beauty;
using Content.Toys;
using Content.Ways;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The doors that lead to no other place, and what is kept behind them.</summary>
internal static class StreetShopDoors
{
    private const float LEAF_WAY = 88;

    /// <summary>It rings and slides open for whatever is held over its mat or stands on it.</summary>
    public static void AddHospitalDoor(this Stage room)
    {
        Piece door = room.Stand("Automatic door", StreetFronts.HOSPITAL, Street.FRONTS).Layers(HospitalCounter);
        Surface counter = door.Shelf(-84, 84, -130);
        counter.Clothing(Clothes.Stethoscope, -50);
        door.Shelf(-206, 206, -397); // its canopy: what falls there would vanish behind the door
        counter.Toy(Cosmetics.Plaster, 4).Says(Sounds.Body.Kiss);
        counter.Toy(CuddlyToys.TeddyBear, 56, high: 60).Says(Sounds.Body.Sneeze);

        Piece left = door.Put(HospitalDoorLeft);
        Piece right = door.Put(HospitalDoorRight);
        Switch open = door.Switch().FlippedBy(left, right).SlidesApart(left, right, LEAF_WAY, Sounds.Bell.Door);
        room.Rug(Pictures.Shop.DoorMat, StreetFronts.HOSPITAL, 642).Named("Mat").KeepsOpen(open);

        room.Toy(Bouquet, Stuff.Plant, StreetFronts.HOSPITAL + 180, 660).Tapped.Puffs(Puff.Hearts, 0, -60);
        room.Toy(Crutch, Stuff.LightMetal, StreetFronts.HOSPITAL + 216, 620).FallsOver();
    }
}
