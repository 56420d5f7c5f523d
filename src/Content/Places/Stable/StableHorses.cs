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
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class StableHorses
{
    public static void AddHorses(this Stage room)
    {
        room.AddCarrotStall("Pony's stall", 850, 600)
            .Take(CastleHorses.NewPony("Pony", Color.Hex(0xffe0b8), Color.Hex(0xd98a55)));
        room.AddHorseStall("Horse's stall", 1170, 600, StallSignStar)
            .Take(CastleHorses.NewHorse("Brown horse", Color.Hex(0xc99a7c), Color.Hex(0x6b4a55)));

        room.AddHorseWash(1560, 636).Take(CastleHorses.NewHorse("White horse", Color.White, Color.Hex(0x9fd0f5)));
        room.Rug(ShowCarpet, 1980, 660);
        room.AddUnicorn(1966, 658);
        room.AddPaintButton(2190, 704);

        room.Person(StablePeople.Tarquin, 1815, 740);
        Person groom = room.Person(StablePeople.Gwendolyn, 1128, 736);
        groom.Holds(Toy.Loose(HorseBrush, Stuff.Wood).Says(Sounds.House.Scrub).Wipes().Tickles());
        room.Person(StablePeople.Hamish, 712, 738).Holds(HorseStalls.NewCarrot(height: 56));
    }

    /// <summary>Adds what hangs on the walls of the stable: lanterns, rosettes, a loft with hay, and a rack with tack.</summary>
    public static void AddTack(this Stage room)
    {
        room.AddStableLantern(690);
        room.AddStableLantern(1010);

        float[] rosetteXs = [780, 850, 920, 1136, 1206];
        foreach (float x in rosetteXs) room.Thing("Nail", x, 104).Hook(0, 0).Toy(FairPrizes.Rosette);

        Piece loft = room.Thing("Hay loft", 1560, 190);
        loft.Put(HayLoft);
        Piece hay = loft.Thing("Hay", -60, -50).TouchArea(0, 0, width: 260, height: 90);
        hay.Dispenses(HorseStalls.Hay).Sounds(Sounds.Tap.Rustle);
        Surface edge = loft.Shelf(left: -230, right: 230, y: -10);
        edge.Toy(CuddlyToys.Owl, 140);
        edge.Toy(Hens.White, -170);

        Piece rack = room.Thing("Saddle rack", 1980, 210).Layers(SaddleRack);
        rack.Hook(-74, 20).Toy(Horseshoe, Stuff.Metal).Hangs();
        rack.Hook(10, 20).Take(HorseFigure.NewHeaddress(HorseBow).WornRoundTheNeck(width: 62));
        rack.Hook(94, 20).Toy(Horses.BlueSaddle);
        room.AddSaddleStand(120, 688);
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
        room.Toy(Pictures.Farm.HayFork, Stuff.Wood, 34, y - 10).FallsOver();
        room.Toy(HouseholdThings.Broom, x - 62, y - 14).Leaning(-8);
        room.Toy(HayHeaps.Bale, x, y);
        room.Toy(CuddlyToys.Mouse, x - 34, y + 44);
        room.Toy(CuddlyToys.Cat, x + 40, y + 62);
    }

    private static void AddFeed(Stage room, float x, float y)
    {
        Holder basket = room.Toy(Baskets.Wicker, x, y).Inside;
        basket.Take(HorseStalls.NewCarrot(height: 58), -42);
        basket.Toy(Foods.RedApple, -8);
        basket.Take(HorseStalls.NewCarrot(height: 58), 20);
        basket.Toy(Foods.GreenApple, 44);
        room.Toy(Foods.EarOfCorn, x - 92, y + 2);
    }

    private static void AddWashThings(Stage room, float x, float y)
    {
        Holder bucket = room.Toy(Buckets.Bucket, x, y).Named("Wash bucket").Inside;
        bucket.Toy(Sponges.Sponge, -14);
        bucket.Toy(Sponges.Soap, 16);
        room.Take(CastleHorses.NewShampoo(), x + 58, y - 6);
    }

    /// <summary>Adds a suitcase with a plume and a horseshoe for the unicorn.</summary>
    private static void AddUnicornsSuitcase(Stage room, float x, float y)
    {
        Holder suitcase = room.Toy(Bags.CoralSuitcase, x, y).Inside;
        suitcase.Take(HorseFigure.NewHeaddress(HorsePlume), -34);
        suitcase.Toy(Horseshoe, Stuff.Metal, 24).Says(Sounds.Magic.Sparkle).Tapped.Spins();
    }
}
