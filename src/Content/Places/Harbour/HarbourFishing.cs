using Content.Animals;
using Content.Household;
using Content.Water;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The anglers on the pier and in their boats, with rods, nets and bait.</summary>
internal static class HarbourFishing
{
    private const float ANGLER_X = 1850;
    private const float ROD_HOLDER_X = 2100;
    private const float FLOATING_CRATE_X = 3820;
    private const float ROWING_BOAT_X = 4440;
    private const float KAYAK_X = 4790;

    public static void AddFishing(this Stage room, Sea sea)
    {
        room.FishIn(sea.School);

        Piece edge = room.AddGroup("Pier's edge", ANGLER_X, Harbour.PIER_Y - 6).DrawnAsIfAtY(Harbour.PIER_Y + 2).AllowsFishing();
        edge.AddSeat(0, 0).AddPerson(HarbourAnglers.PierAngler).Holds(Rods.NewLongRod(Bait.Special));
        Piece anglersPlace = room.AddGroup("Anglers' place", ROD_HOLDER_X, Harbour.PIER_Y - 26).DrawnAsIfAtY(Harbour.PIER_Y + 1);
        anglersPlace.AddRodHolder(0, 0).AddToy(Rods.NewShortRod(Bait.Special));

        // What floats on the sea.
        sea.Surface.AddToy(Baskets.FishCrate, HarbourSea.OnWater(FLOATING_CRATE_X));
        (Holder left, Holder right) = sea.Surface.AddRowingBoat(HarbourSea.OnWater(ROWING_BOAT_X));
        right.AddPerson(HarbourAnglers.RowingBoatAngler)
            .Holds(Toy.FromPicture(Oar, Stuff.Wood).Named("Oar").FallsOver(), Side.Left)
            .Holds(FishingGear.NewNet(), Side.Right);
        left.AddPet(Species.Dog);
        sea.Surface.AddKayak(HarbourSea.OnWater(KAYAK_X)).AddPerson(HarbourAnglers.KayakAngler).Holds(Rods.NewLongRod(Bait.Special));
    }

    public static void AddFishingGear(this Surface pier)
    {
        pier.AddToy(FishingGear.Bucket, HarbourPier.OnPier(1636));
        pier.AddToy(FishingGear.NewBaitBox(Bait.Worm, Bait.Shrimp, Bait.Bread, Bait.Weed), HarbourPier.OnPier(1984));
    }
}
