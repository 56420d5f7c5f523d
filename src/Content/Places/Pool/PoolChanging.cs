using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>
/// The changing rooms of the swimming pool: lockers, cabins, a shower and a bench, with the clothes and toys of those who swim.
/// </summary>
internal static class PoolChanging
{
    private const float FOOT_Y = 602; // of the furniture
    private const float NOODLE_HEIGHT = 38; // so that it fits into the basket

    public static void AddChangingRooms(this Stage room)
    {
        // Each of the six lockers has a moment in which a finger finds it shut.
        (Holder[] lockers, Moment[] rattled, Surface top) = room.AddLockers(370, FOOT_Y);
        AddLockedUpThings(lockers);
        top.AddToy(Towels.Yellow, -80);
        top.AddClothing(Clothes.DivingMask, 0);
        top.AddToy(Beverages.BeverageBox, 80);

        (Holder coralCabin, _) = room.AddCabin(604, FOOT_Y, CabinDoorCoralClosed, CabinDoorCoralOpen, Icons.Otter);
        coralCabin.AddPerson(PoolPeople.Emil);
        (_, Holder seaCabinHook) = room.AddCabin(756, FOOT_Y, CabinDoorSeaClosed, CabinDoorSeaOpen, Icons.Seal);
        seaCabinHook.AddToy(Towels.Yellow);
        (_, Holder sunCabinHook) = room.AddCabin(908, FOOT_Y, CabinDoorSunClosed, CabinDoorSunOpen, Icons.Penguin);
        sunCabinHook.AddClothing(BathingClothes.Swimsuit);

        room.AddButtonShower(1066, FOOT_Y).AddPerson(PoolPeople.Lolo);
        AddBenchWithClothes(room);
        AddFloats(room);
        AddLockerBands(room, rattled);
        AddThingsOnTheFloor(room);
    }

    /// <param name="lockers">The insides of six lockers, row by row from the upper left one.</param>
    private static void AddLockedUpThings(Holder[] lockers)
    {
        lockers[0].AddClothing(Clothes.Sneakers);
        lockers[1].AddToy(CuddlyToys.TeddyBear);
        lockers[2].AddToy(Bags.Handbag).Inside.AddToy(Cosmetics.HairPick);
        lockers[3].AddToy(Cosmetics.Lotion);
        lockers[4].AddToy(Playthings.Trophy);
        lockers[5].AddToy(Foods.Banana);
    }

    private static void AddBenchWithClothes(Stage room)
    {
        Surface bench = room.AddPoolBench(1290, 626);
        bench.AddClothing(BathingClothes.Trunks, -100);
        bench.AddClothing(BathingClothes.SwimShirt, -30);
        bench.AddClothing(BathingClothes.BabySwimsuit, 40);
        bench.AddClothing(BathingClothes.SwimCap, 104);
    }

    private static void AddFloats(Stage room)
    {
        Holder basket = room.AddFloatBasket(112, 724);
        basket.AddToy(NoodlePink, Stuff.Plastic, 4, height: NOODLE_HEIGHT).SoundsWhenTapped(Sounds.Tap.Boing);
        basket.AddToy(Kickboard, Stuff.Plastic, -40);
        basket.AddToy(CuddlyToys.SpoutingWhale, 44);
        room.AddToy(NoodleGreen, Stuff.Plastic, 1180, 696, height: NOODLE_HEIGHT).SoundsWhenTapped(Sounds.Tap.Boing);
        room.AddToy(SwimRings.Coral, 1110, 724);
        room.AddToy(SwimRings.RedBed, 1320, 732);
    }

    /// <summary>
    /// Adds the wristbands that open the lockers, in two rows below them. When a finger finds a locker shut, its band hops.
    /// </summary>
    /// <param name="rattled">For each locker the moment in which it is found shut, in the order of <see cref="LockerBand.All"/>.</param>
    private static void AddLockerBands(Stage room, Moment[] rattled)
    {
        const int BANDS_IN_ROW = 3;
        const float COLUMN_WIDTH = 56;
        const float ROW_HEIGHT = 44;

        foreach ((int i, LockerBand band) in LockerBand.All.Index())
        {
            int row = i / BANDS_IN_ROW;
            int column = i % BANDS_IN_ROW;
            Toy placed = room.AddToy(band.New(), 250 + COLUMN_WIDTH * column, 650 + ROW_HEIGHT * row);
            rattled[i].Hops(placed.Look, height: 60, seconds: 0.7f);
        }
    }

    private static void AddThingsOnTheFloor(Stage room)
    {
        AddDivingThings(room, 276, 738);
        AddBallGame(room, 760, 736);
        AddSwimmingRace(room, 976, 742);
    }

    private static void AddDivingThings(Stage room, float x, float y)
    {
        room.AddClothing(BathingClothes.Flippers, x, y - 4);
        room.AddToy(ArmBand, Stuff.Plastic, x + 96, y + 2).WornRoundAnArm(width: 34, higher: 20).SoundsWhenTapped(Sounds.Toy.Squeak);
        room.AddToy(ArmBand, Stuff.Plastic, x + 138, y - 10).Named("arm-band 2").WornRoundAnArm(width: 34, higher: 20)
            .SoundsWhenTapped(Sounds.Toy.Squeak);
    }

    private static void AddBallGame(Stage room, float x, float y)
    {
        room.AddToy(Balls.BeachBall, x, y - 6);
        room.AddToy(Balls.Volleyball, x - 62, y + 6);
        room.AddToy(Playthings.FlyingDisc, x - 108, y);
    }

    /// <summary>Adds a toy turtle that races a toy dolphin, and a stopwatch.</summary>
    private static void AddSwimmingRace(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Turtle, x + 46, y + 4);
        room.AddToy(CuddlyToys.Dolphin, x, y - 4);
        room.AddToy(Icons.Stopwatch, Stuff.Metal, x - 46, y + 4, height: 42)
            .SoundsWhenTapped(Sounds.Clock.TickTock).Tapped.Hops(height: 22);
    }
}
