using Content.Animals;
using Content.Castle;
using Content.Cooking;
using Content.Household;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.Stable;

namespace Content;

/// <summary>
/// The inside of the castle's stable: the horses in their stalls, the place where they are washed, their tack, and their food.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class StableHorses
{
    public static void AddHorses(this Stage room)
    {
        room.AddCarrotStall("Pony's stall", 850, 600)
            .AddToy(CastleHorses.NewPony("Pony", coat: Color.Hex(0xffe0b8), mane: Color.Hex(0xd98a55)));
        room.AddHorseStall("Horse's stall", 1170, 600, StallSignStar)
            .AddToy(CastleHorses.NewHorse("Brown horse", coat: Color.Hex(0xc99a7c), mane: Color.Hex(0x6b4a55)));

        room.AddHorseWash(1560, 636).AddToy(CastleHorses.NewHorse("White horse", coat: Color.White, mane: Color.Hex(0x9fd0f5)));
        room.AddRug(ShowCarpet, 1980, 660);
        room.AddUnicorn(1966, 658); // on the carpet
        room.AddPaintButton(2190, 704);

        room.AddPerson(StablePeople.Tarquin, 1815, 740);
        Person groom = room.AddPerson(StablePeople.Gwendolyn, 1128, 736);
        groom.Holds(Toy.FromPicture(HorseBrush, Stuff.Wood).SoundsWhenTapped(Sounds.House.Scrub).Wipes().Tickles());
        room.AddPerson(StablePeople.Hamish, 712, 738).Holds(HorseStalls.NewCarrot(height: 56));
    }

    /// <summary>Adds what hangs on the walls of the stable: lanterns, rosettes, a loft with hay, and a rack with tack.</summary>
    public static void AddTack(this Stage room)
    {
        room.AddStableLantern(690);
        room.AddStableLantern(1010);

        float[] rosetteXs = [780, 850, 920, 1136, 1206];
        foreach (float x in rosetteXs) room.AddGroup("Nail", x, 104).AddHook(0, 0).AddToy(FairPrizes.Rosette);

        AddHayLoft(room, 1560, 190);
        Piece rack = room.AddGroup("Saddle rack", 1980, 210).Layers(SaddleRack);
        rack.AddHook(-74, 20).AddToy(Horseshoe, Stuff.Metal).HangsOnHooks();
        rack.AddHook(10, 20).AddToy(HorseFigure.NewHeaddress(HorseBow).WornRoundTheNeck(width: 62));
        rack.AddHook(94, 20).AddToy(Horses.BlueSaddle);
        room.AddSaddleStand(120, 688);
    }

    /// <summary>Adds a loft from which a child takes hay, with a toy owl and a hen on its edge.</summary>
    private static void AddHayLoft(Stage room, float x, float y)
    {
        Piece loft = room.AddGroup("Hay loft", x, y);
        loft.Put(HayLoft);
        Piece hay = loft.AddGroup("Hay", -60, -50).TouchArea(0, 0, width: 260, height: 90);
        hay.Dispenses(HorseStalls.Hay).Sounds(Sounds.Tap.Rustle);
        Surface edge = loft.AddShelf(left: -230, right: 230, y: -10);
        edge.AddToy(CuddlyToys.Owl, 140);
        edge.AddToy(Hens.White, -170);
    }

    public static void AddStableToys(this Stage room)
    {
        AddHayCorner(room, 246, 650);
        AddFeed(room, 862, 742);
        AddWashThings(room, 1610, 740);
        AddUnicornsSuitcase(room, 2084, 742);
    }

    /// <summary>Adds a bale of hay with tools, and a toy cat that watches a toy mouse.</summary>
    private static void AddHayCorner(Stage room, float x, float y)
    {
        room.AddToy(Pictures.Farm.HayFork, Stuff.Wood, x - 212, y - 10).FallsOver();
        room.AddToy(HouseholdThings.Broom, x - 62, y - 14).Leaning(-8);
        room.AddToy(HayHeaps.Bale, x, y);
        room.AddToy(CuddlyToys.Mouse, x - 34, y + 44);
        room.AddToy(CuddlyToys.Cat, x + 40, y + 62);
    }

    private static void AddFeed(Stage room, float x, float y)
    {
        Holder basket = room.AddToy(Baskets.Wicker, x, y).Inside;
        basket.AddToy(HorseStalls.NewCarrot(height: 58), -42);
        basket.AddToy(Foods.RedApple, -8);
        basket.AddToy(HorseStalls.NewCarrot(height: 58), 20);
        basket.AddToy(Foods.GreenApple, 44);
        room.AddToy(Foods.EarOfCorn, x - 92, y + 2);
    }

    private static void AddWashThings(Stage room, float x, float y)
    {
        Holder bucket = room.AddToy(Buckets.Bucket, x, y).Named("Wash bucket").Inside;
        bucket.AddToy(Sponges.Sponge, -14);
        bucket.AddToy(Sponges.Soap, 16);
        room.AddToy(CastleHorses.NewShampoo(), x + 58, y - 6);
    }

    /// <summary>Adds a suitcase with a plume and a horseshoe for the unicorn.</summary>
    private static void AddUnicornsSuitcase(Stage room, float x, float y)
    {
        Holder suitcase = room.AddToy(Bags.CoralSuitcase, x, y).Inside;
        suitcase.AddToy(HorseFigure.NewHeaddress(HorsePlume), -34);
        suitcase.AddToy(Horseshoe, Stuff.Metal, 24).SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Spins();
    }
}
