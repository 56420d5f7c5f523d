using Content.Household;
using static Content.Pictures.Cellar;

namespace Content;

/// <summary>Washing day: the chute with its trolley, the washing machine, the iron, and a pipe that leaks.</summary>
internal static class CellarLaundry
{
    public const float CHUTE_X = 430;

    private const float CHUTE_SILL_Y = 376;

    public static void AddLaundryFromBathroom(this Backdrop scenery) =>
        scenery.LaundryArrivesFrom(Bathroom.Definition, CHUTE_X, CHUTE_SILL_Y);

    public static void AddCellarLaundry(this Stage room)
    {
        Holder trolley = room.AddLaundryTrolley(CHUTE_X, 626);
        room.AddLaundryChute(CHUTE_X, CHUTE_SILL_Y, trolley);
        trolley.AddClothing(Clothes.Socks.Left, 84); // a single sock, so as not to hide whoever sits in the trolley
        AddLaundryBasket(room, 576, 734);

        Surface machine = room.AddWashingMachine(700, 606);
        machine.AddToy(Towels.Coral, -56);
        machine.AddToy(WashingMachines.Soap, 30);
        Surface shelf = room.AddShelfForThree(700, 222);
        shelf.AddFood(JamBerry, -94);
        shelf.AddFood(JamApricot, 0);
        shelf.AddFood(JamPlum, 94);

        room.AddLeakingPipe(866, 234, sectionCount: 2, valveX: 116, puddleDepth: 400);
        room.AddPerson(CellarPeople.Wanda, 930, 722).Holds(LeakingPipes.Wrench, Side.Right);

        Surface board = room.AddIroningBoard(1320, 640);
        board.AddToy(Towels.Yellow, -74);
        board.AddIron(40);
        room.AddNarrowShelf(1290, 300).AddToy(Sponges.Soap, height: 44);
        room.AddPerson(CellarPeople.Irina, 1450, 626);

        // Beside the puddle under the pipe.
        room.AddToy(Buckets.Bucket, 1040, 728).Tapped.Puffs(Puff.Bubbles, 0, -60);
        room.AddToy(WashingMachines.Cloth, 1106, 744);
    }

    /// <summary>Adds a basket of dirty clothes, in which a baby can hide.</summary>
    private static void AddLaundryBasket(Stage room, float x, float y)
    {
        Holder basket = room.AddToy(Baskets.Laundry, x, y).Inside;
        basket.AddClothing(Clothes.Jeans, -26);
        basket.AddClothing(Clothes.Tee.In(0x6fbf5a), 26);
        basket.AddHidingPlaceAmongThings(0, 8, bottom: 40).ForBabies();
    }
}
