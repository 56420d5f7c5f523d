using Content.Animals;
using Content.Cooking;
using Content.Plants;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>Sheep and a pig before a white fence.</summary>
internal static class FarmMeadow
{
    private const float RAIL = 240; // pixels from post to post

    public static void AddRails(this Backdrop scenery, float x, int count)
    {
        Piece rails = scenery.Thing("Rails", x, 592);
        for (int i = 0; i < count; i++) rails.Put(RailFence, i * RAIL);
        rails.Put(RailPost, count * RAIL);
    }

    public static void AddMeadowAnimals(this Stage room, float x)
    {
        room.Take(Sheep.NewSheep(), x, 640);
        room.Take(Sheep.NewSheep(isShorn: true), x + 150, 690);
        room.Person(FarmPeople.Granny, x + 290, 650).Holds(Sheep.NewWool());
        room.AddMudPuddle(x + 470, 744);
        room.AddScarecrow(x + 640, 616);
        room.Take(Pigs.NewPig(), x + 470, 732);
        room.Toy(Icons.Goat, Stuff.Plush, x - 60, 740, high: 90).Says(Sounds.Farm.Goat).Tapped.Hops();
        room.Toy(Icons.Goose, Stuff.Plush, x + 250, 744, high: 70).Says(Sounds.Farm.Goose).Tapped.Hops();
    }

    public static void AddWhatLiesInTheMeadow(this Stage room)
    {
        room.Food(Icons.RedApple, 1650, 744, high: 38);
        room.Food(Icons.Carrot, 1720, 748, high: 46);
        room.Mug(1900, 746); // for the milk can
        room.Food(Icons.LeafyGreen, 1980, 744, high: 50);
        room.Food(Icons.EarOfCorn, 3020, 744, high: 60);
        room.Toy(Icons.Sunflower, Stuff.Plant, 2680, 744, high: 66);
        room.Toy(Icons.FourLeafClover, Stuff.Plant, 3700, 748, high: 34).Says(Sounds.Magic.Sparkle);
        room.Toy(Icons.Snail, Stuff.Plastic, 4720, 746, high: 36).Says(Sounds.Toy.WhistleDown);
        room.Food(Icons.HoneyPot, 3860, 744, high: 46);
        room.Toy(HayRoll, Stuff.Plant, 4820, 660, high: 84).Rolls().Bulky();
    }
}
