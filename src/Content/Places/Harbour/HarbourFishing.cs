using Content.Animals;
using Content.Household;
using Content.Water;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The boats, and all that one needs to catch a fish.</summary>
internal static class HarbourFishing
{
    private const float EDGE = 1850;
    private const float ROD_HOLDER = 2100;
    private const float ADRIFT = 3820;
    private const float ROWING_BOAT = 4440;
    private const float KAYAK = 4790;

    public static void AddFishing(this Stage room, Sea sea)
    {
        room.FishIn(sea.School);

        Holder edge = room.Thing("Pier's edge", EDGE, Harbour.PIER - 6).AtDepth(Harbour.PIER + 2).FishingPlace().Seat(0, 0);
        edge.Person(HarbourAnglers.OnThePier).Holds(Rods.NewLongRod(Bait.Special));
        room.Thing("Anglers' place", ROD_HOLDER, Harbour.PIER - 26).AtDepth(Harbour.PIER + 1).AddRodHolder(0, 0)
            .Take(Rods.NewShortRod(Bait.Special));

        sea.Surface.Toy(Baskets.FishCrate, ADRIFT - HarbourSea.DEEP_ENOUGH);
        (Holder left, Holder right) = sea.Surface.AddRowingBoat(ROWING_BOAT - HarbourSea.DEEP_ENOUGH);
        right.Person(HarbourAnglers.InTheRowingBoat).Holds(Toy.Loose(Oar, Stuff.Wood).Named("Oar").FallsOver())
            .Holds(FishingGear.NewNet(), Side.Right);
        left.Pet(Species.Dog);
        sea.Surface.AddKayak(KAYAK - HarbourSea.DEEP_ENOUGH).Person(HarbourAnglers.InTheKayak).Holds(Rods.NewLongRod(Bait.Special));
    }

    public static void AddFishingGear(this Surface pier)
    {
        pier.Toy(FishingGear.Bucket, 1636 - Harbour.PIER_LEFT);
        pier.Take(FishingGear.NewBaitBox(Bait.Worm, Bait.Shrimp, Bait.Bread, Bait.Weed), 1984 - Harbour.PIER_LEFT);
    }
}
