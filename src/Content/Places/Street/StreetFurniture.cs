using Content.Cooking;
using Content.Household;
using static Content.Pictures.Street;

namespace Content;

/// <summary>What stands on the pavement, from the letter box to the fountain.</summary>
internal static class StreetFurniture
{
    public static void AddLetterBoxWithMail(this Stage room, float x, float y)
    {
        room.AddLetterBox(x, y);
        room.Toy(Icons.Envelope, Stuff.Paper, x - 22, y + 44, high: 30).AsMail();
        room.Toy(Icons.LoveLetter, Stuff.Paper, x + 30, y + 50, high: 32).AsMail().Tapped.Puffs(Puff.Hearts, 0, -30);
        room.Toy(Icons.Package, Stuff.Paper, 486, 664, high: 54).AsMail().Says(Sounds.Tap.Rattle);
    }

    public static void AddBench(this Stage room, float x, float y)
    {
        (Holder left, Holder right) = room.Bench(x, y);
        left.Person(Cast.Edith);
        right.Person(Cast.Remy).Holds(Toy.LooseFood(Icons.ShavedIce, high: 56), Side.Right);
    }

    public static void AddBinWithLitter(this Stage room, float x, float y)
    {
        room.AddRaccoonBin(x, y);
        room.Food(Icons.Banana, x - 76, y + 36, high: 36);
        room.Toy(Icons.CannedFood, Stuff.LightMetal, x + 62, y + 26, high: 38);
        room.Toy(Icons.CupWithStraw, Stuff.Paper, x + 6, y + 46, high: 46).Says(Sounds.Food.Slurp).Holds(Drinks.Lemonade);
    }

    public static void AddBoats(this Holder basin)
    {
        basin.Toy(Icons.Duck, Stuff.Plastic, -96, high: 52).Mirrored().Says(Sounds.Animal.Duck);
        basin.Toy(Icons.Sailboat, Stuff.Wood, 88, high: 62);
    }

    public static void AddNewspaperStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Newspaper stand", x, y, shadow: 80).Layers(NewspaperStand).SnowCap(-86, 86, -218);
        stand.Answers(Sounds.House.Page).Shelf(-84, 84, -218).Toy(Icons.Dove, Stuff.Plush, 30, high: 54)
            .Says(Sounds.Animal.Wings).Tapped.Hops(height: 90, seconds: 0.8f);
        room.Toy(Icons.Newspaper, Stuff.Paper, x - 50, y + 44, high: 42);
        room.Toy(Icons.Coin, Stuff.LightMetal, x + 40, y + 50, high: 26).Coin().Tapped.Spins();
    }
}
