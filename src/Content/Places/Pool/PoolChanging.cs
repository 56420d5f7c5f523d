using Content.Household;
using Content.Water;
using static Content.Pictures.Bathroom;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>Lockers, cabins and a shower, and what everybody has brought along.</summary>
internal static class PoolChanging
{
    private const float FOOT = 602;

    public static void AddChangingRooms(this Stage room)
    {
        (Holder[] lockers, Surface top) = room.AddLockers(370, FOOT);
        AddLockedUpThings(lockers);
        top.Take(Towels.Folded(TowelFoldedSun), -80);
        top.Clothing(Clothes.DivingMask, 0);
        top.Toy(Icons.BeverageBox, Stuff.Paper, 80, high: 50).Says(Sounds.Food.Slurp);

        (Holder first, _) = room.AddCabin(604, FOOT, CabinDoorCoralClosed, CabinDoorCoralOpen, Icons.Otter);
        first.Person(PoolPeople.Emil);
        (_, Holder hook) = room.AddCabin(756, FOOT, CabinDoorSeaClosed, CabinDoorSeaOpen, Icons.Seal);
        hook.Toy(TowelHangingSun, Stuff.Cloth).Hangs();
        (_, hook) = room.AddCabin(908, FOOT, CabinDoorSunClosed, CabinDoorSunOpen, Icons.Penguin);
        hook.Clothing(BathingClothes.Swimsuit);

        room.AddButtonShower(1066, FOOT).Person(PoolPeople.Lolo);
        AddBenchWithClothes(room);
        AddFloats(room);
        AddThingsOnTheFloor(room);
    }

    private static void AddLockedUpThings(Holder[] lockers)
    {
        lockers[0].Toy(Icons.RunningShoe, Stuff.Cloth, high: 36);
        lockers[1].Toy(Icons.TeddyBear, Stuff.Plush, high: 66).Doll().Says(Sounds.Toy.Squeak);
        lockers[2].Toy(Icons.Handbag, Stuff.Cloth, high: 58).Says(Sounds.Handle.Zip);
        lockers[3].Toy(Icons.LotionBottle, Stuff.Plastic, high: 56).Says(Sounds.Water.Squirt);
        lockers[4].Toy(Icons.Trophy, Stuff.Metal, high: 60).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Confetti, 0, -50);
        lockers[5].Food(Icons.Banana, high: 42);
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
        basket.Toy(NoodlePink, Stuff.Plastic, 10).Says(Sounds.Tap.Boing);
        basket.Toy(Kickboard, Stuff.Plastic, -40);
        room.Toy(NoodleGreen, Stuff.Plastic, 1080, 700).Says(Sounds.Tap.Boing);
        SwimRing.Coral.On(room, 960, 726);
        SwimRing.RedBed.On(room, 1300, 736);
    }

    private static void AddThingsOnTheFloor(Stage room)
    {
        foreach ((int i, LockerBand band) in LockerBand.All.Index()) room.Take(band.New(), 230 + 62 * i, 650 + 12 * (i % 2));

        room.Toy(Pictures.Harbour.BeachBall, Stuff.Ball, 800, 732).Bouncy();
        room.Toy(Flippers, Stuff.Ball, 300, 728).Says(Sounds.Tap.Plop);
        room.Toy(ArmBand, Stuff.Plastic, 400, 724).Says(Sounds.Toy.Squeak);
        room.Toy(ArmBand, Stuff.Plastic, 456, 732).Named("arm-band 2").Says(Sounds.Toy.Squeak);

        room.Scatter(
        [
            (Icons.Turtle, Stuff.Plush, 44, Sounds.Tap.Cushion, 640, 664),
            (Icons.SpoutingWhale, Stuff.Plush, 60, Sounds.Water.Squirt, 748, 678),
            (Icons.Dolphin, Stuff.Plush, 56, Sounds.Water.Bubbles, 856, 664),
            (Icons.Stopwatch, Stuff.Metal, 44, Sounds.Clock.TickTock, 964, 678),
            (Icons.FlyingDisc, Stuff.Plastic, 30, Sounds.Handle.Throw, 1072, 664),
            (Icons.Volleyball, Stuff.Ball, 50, Sounds.Tap.Boing, 1180, 678),
            (Icons.RingBuoy, Stuff.Plastic, 58, Sounds.Tap.Boing, 1288, 664),
            (Icons.OpenBook, Stuff.Book, 40, Sounds.House.Page, 1396, 678),
        ]);

        room.Food(Icons.FrenchFries, 700, 738, high: 46);
        room.Food(Icons.Pretzel, 1400, 700, high: 34);
        room.Food(Icons.SoftIceCream, 540, 738, high: 54);
        room.Food(Icons.Sandwich, 610, 738, high: 36);
    }
}
