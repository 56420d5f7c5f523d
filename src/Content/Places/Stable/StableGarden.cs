using Content.Castle;
using Content.Cooking;
using Content.Household;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Campsite;
using static Content.Pictures.Stable;

namespace Content;

/// <summary>The garden beside the castle's stable, with its bushes, roses, a fountain and a maze, the visitors, and a picnic.</summary>
/// <remarks>Positions are pixels from the upper left corner of the place; those of parts count from the foot of their prop.</remarks>
internal static class StableGarden
{
    public static void AddCastleGarden(this Stage room)
    {
        room.AddRoseArch(2470, 602);
        room.AddPerson(StablePeople.Rosalie, 2470, 640).Holds(Topiary.NewRose(RosePink), Side.Right);
        Holder fountain = room.AddSwanFountain(2780, 640);
        fountain.AddToy(Playthings.Duck, -60);
        room.AddSheddingTree(3100, 624);
        Holder[] hidingPlaces = room.AddHedgeMaze(3520, 648);
        hidingPlaces[0].AddPerson(StablePeople.Dagny);
        Holder[] benchSeats = room.AddGardenBench(3964, 650);
        benchSeats[0].AddPerson(StablePeople.Percival);

        room.AddPottedBush(TopiaryBalls, 2996, 634, Puff.Leaves);
        room.AddPottedBush(TopiaryHeart, 2330, 650, Puff.Hearts);
        room.AddRedRoses(2620, 716);
        room.AddWhiteRoses(2840, 712);
        room.AddPinkRoses(3500, 716);

        AddFlowerBasket(room, 2392, 742);
        room.AddToy(CuddlyToys.Snail, 2716, 742);
        AddPicnic(room, 3100, 744);
        AddRace(room, 3680, 722);
    }

    /// <summary>Adds a basket of cut flowers beside the girl in the rose arch.</summary>
    private static void AddFlowerBasket(Stage room, float x, float y)
    {
        Holder basket = room.AddToy(Baskets.Wicker, x, y).Inside;
        basket.AddToy(Topiary.NewRose(RoseRed), -38);
        basket.AddToy(Flowers.Sunflower);
        basket.AddToy(Flowers.Bouquet, 36);
    }

    /// <summary>Adds a toy hare and a toy tortoise that race each other.</summary>
    private static void AddRace(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Rabbit, x, y);
        room.AddToy(CuddlyToys.Turtle, x + 84, y + 20);
    }

    private static void AddPicnic(Stage room, float x, float y)
    {
        room.AddPicnicBlanket(PicnicBlanket, x, y);
        room.AddToy(Belongings.Umbrella, x + 196, y - 24);
        Holder basket = room.AddToy(Baskets.Wicker, x - 62, y - 12).Inside;
        basket.AddToy(Foods.BaguetteBread, -34);
        basket.AddToy(Foods.Pear, 4);
        basket.AddToy(Foods.GreenApple, 38);
        room.AddToy(Foods.Shortcake, x + 46, y - 8);
        room.AddToy(CuddlyToys.Hedgehog, x + 106, y + 2);
        room.AddToy(Playthings.Kite, x + 244, y - 8);
    }
}
