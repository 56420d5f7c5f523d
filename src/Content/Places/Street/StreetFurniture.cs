using Content.Cooking;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// What stands on the pavement of the street, with the people and the things there: a letter box, a bench, a bin, a fountain and a
/// newspaper stand.
/// </summary>
internal static class StreetFurniture
{
    /// <summary>Adds the letter box, with a parcel and two letters on the ground before it.</summary>
    public static void AddLetterBoxWithMail(this Stage room, float x, float y)
    {
        room.AddLetterBox(x, y);
        room.AddToy(LetterBoxes.Parcel, x + 72, y + 32);
        room.AddToy(LetterBoxes.Letter, x - 2, y + 46);
        room.AddToy(LetterBoxes.LoveLetter, x + 56, y + 53);
    }

    public static void AddBench(this Stage room, float x, float y)
    {
        (Holder left, Holder right) = room.AddBenchForTwo(x, y);
        left.AddPerson(Cast.Edith);
        right.AddPerson(Cast.Remy).Holds(Foods.ShavedIce, Side.Right);
    }

    public static void AddBinWithLitter(this Stage room, float x, float y)
    {
        room.AddRaccoonBin(x, y);
        room.AddToy(Foods.CannedFood, x + 58, y + 18);
        room.AddToy(Beverages.CupWithStraw, x + 32, y + 34);
        room.AddToy(Foods.Banana, x + 66, y + 44);
    }

    /// <param name="basin">The basin of the fountain.</param>
    public static void AddBoats(this Holder basin)
    {
        basin.AddToy(Playthings.Duck, -96).Mirrored();
        basin.AddToy(Playthings.Sailboat, 88);
    }

    /// <summary>Adds a stand with a dove on its roof, which can sit on people's heads.</summary>
    public static void AddNewspaperStand(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Newspaper stand", x, y, shadowRadius: 80).Layers(NewspaperStand);
        stand.AddSnowOnEdge(left: -86, right: 86, y: -218);
        Surface roof = stand.WobblesWhenPressed(Sounds.House.Page).AddShelf(left: -84, right: 84, y: -218);
        Toy dove = roof.AddToy(Icons.Dove, Stuff.Plush, 30, height: 54).SoundsWhenTapped(Sounds.Animal.Wings);
        dove.BehavesLikeAnimal().PerchesOnHeads();
        dove.Tapped.Hops(height: 90, seconds: 0.8f);

        room.AddToy(Reading.Newspaper, x - 62, y + 40);
        room.AddCoin(x - 28, y + 50);
    }
}
