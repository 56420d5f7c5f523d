using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>Lockers, cabins and a shower, and what everybody has brought along.</summary>
internal static class PoolChanging
{
    // That high, it fits into the basket.
    private const float FOOT = 602;
    private const float NOODLE = 38;

    public static void AddChangingRooms(this Stage room)
    {
        (Holder[] lockers, Moment[] rattled, Surface top) = room.AddLockers(370, FOOT);
        AddLockedUpThings(lockers);
        top.Toy(Towels.Yellow, -80);
        top.Clothing(Clothes.DivingMask, 0);
        top.Toy(Beverages.BeverageBox, 80);

        (Holder first, _) = room.AddCabin(604, FOOT, CabinDoorCoralClosed, CabinDoorCoralOpen, Icons.Otter);
        first.Person(PoolPeople.Emil);
        (_, Holder hook) = room.AddCabin(756, FOOT, CabinDoorSeaClosed, CabinDoorSeaOpen, Icons.Seal);
        hook.Toy(Towels.Yellow);
        (_, hook) = room.AddCabin(908, FOOT, CabinDoorSunClosed, CabinDoorSunOpen, Icons.Penguin);
        hook.Clothing(BathingClothes.Swimsuit);

        room.AddButtonShower(1066, FOOT).Person(PoolPeople.Lolo);
        AddBenchWithClothes(room);
        AddFloats(room);
        AddBands(room, rattled);
        AddThingsOnTheFloor(room);
    }

    private static void AddLockedUpThings(Holder[] lockers)
    {
        lockers[0].Clothing(Clothes.Sneakers);
        lockers[1].Toy(CuddlyToys.TeddyBear);
        lockers[2].Toy(Bags.Handbag).Inside.Toy(Cosmetics.HairPick);
        lockers[3].Toy(Cosmetics.Lotion);
        lockers[4].Toy(Playthings.Trophy);
        lockers[5].Toy(Foods.Banana);
    }

    private static void AddBenchWithClothes(Stage room)
    {
        Surface bench = room.AddPoolBench(1290, 626);
        bench.Clothing(BathingClothes.Trunks, -100);
        bench.Clothing(BathingClothes.SwimShirt, -30);
        bench.Clothing(BathingClothes.BabySwimsuit, 40);
        bench.Clothing(BathingClothes.SwimCap, 104);
    }

    private static void AddFloats(Stage room)
    {
        Holder basket = room.AddFloatBasket(112, 724);
        basket.Toy(NoodlePink, Stuff.Plastic, 4, high: NOODLE).Says(Sounds.Tap.Boing);
        basket.Toy(Kickboard, Stuff.Plastic, -40);
        basket.Toy(CuddlyToys.SpoutingWhale, 44);
        room.Toy(NoodleGreen, Stuff.Plastic, 1180, 696, high: NOODLE).Says(Sounds.Tap.Boing);
        room.Toy(SwimRings.Coral, 1110, 724);
        room.Toy(SwimRings.RedBed, 1320, 732);
    }

    /// <summary>The right one jumps up when its locker is found shut.</summary>
    private static void AddBands(Stage room, Moment[] rattled)
    {
        foreach ((int i, LockerBand band) in LockerBand.All.Index())
            rattled[i].Hops(room.Take(band.New(), 250 + 56 * (i % 3), 650 + 44 * (i / 3)).Look, height: 60, seconds: 0.7f);
    }

    private static void AddThingsOnTheFloor(Stage room)
    {
        AddDivingThings(room, 276, 738);
        AddBallGame(room, 760, 736);
        AddSwimmingLesson(room, 976, 742);
    }

    private static void AddDivingThings(Stage room, float x, float y)
    {
        room.Clothing(BathingClothes.Flippers, x, y - 4);
        room.Toy(ArmBand, Stuff.Plastic, x + 96, y + 2).WornRoundAnArm(wide: 34, higher: 20).Says(Sounds.Toy.Squeak);
        room.Toy(ArmBand, Stuff.Plastic, x + 138, y - 10).Named("arm-band 2").WornRoundAnArm(wide: 34, higher: 20).Says(Sounds.Toy.Squeak);
    }

    private static void AddBallGame(Stage room, float x, float y)
    {
        room.Toy(Balls.BeachBall, x, y - 6);
        room.Toy(Balls.Volleyball, x - 62, y + 6);
        room.Toy(Playthings.FlyingDisc, x - 108, y);
    }

    /// <summary>The turtle is the fastest. Somebody has taken the time.</summary>
    private static void AddSwimmingLesson(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Turtle, x + 46, y + 4);
        room.Toy(CuddlyToys.Dolphin, x, y - 4);
        room.Toy(Icons.Stopwatch, Stuff.Metal, x - 46, y + 4, high: 42).Says(Sounds.Clock.TickTock).Tapped.Hops(height: 22);
    }
}
