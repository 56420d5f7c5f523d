using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>The lawn, with the washing line, the paddling pool, the lounger, and toys.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class GardenLawn
{
    public static void AddWashingLine(this Stage room, float x, float y)
    {
        Piece line = room.Stand("Washing line", x, y).Shadow(radiusX: 230, radiusY: 7).Layers(ClothesLine).Answers(Sounds.Tap.Jiggle);

        // A cat hides behind the sheet.
        Piece cat = line.Put(Icons.CatFace, -98, -160).High(70);
        line.Put(BedSheet, -98, -252).Pressed().Swings(degrees: 9).Sounds(Sounds.Weather.Gust).Peeks(cat, 0, -82)
            .After(seconds: 0.3f).Sounds(Sounds.Animal.Cat);

        line.Hook(52, -244).Clothing(Clothes.Tee.In(0x6fbf5a));
        line.Hook(156, -248).Clothing(Clothes.DuckSuit);

        // The pegs are in front of the sheet and the clothes.
        line.Put(ClothesPeg, -160, -253);
        line.Put(ClothesPeg, -34, -248);
        line.Put(ClothesPeg, 52, -248);
        line.Put(ClothesPeg, 156, -252);
    }

    public static void AddPaddlingPoolWithOtto(this Stage room, float x, float y)
    {
        (Holder bather, Surface water) = room.AddPaddlingPool(x, y);
        bather.Person(Cast.Otto);
        water.Toy(Playthings.Duck, 96).Shadowless();
        water.Toy(Playthings.Sailboat, -110).Shadowless();
    }

    public static void AddLounger(this Stage room, float x, float y)
    {
        room.SunLounger(x, y).Person(Cast.Amir).Holds(Beverages.TropicalDrink);
        room.Toy(Reading.OpenBook, x + 120, y + 44);
    }

    public static void AddThingsInGrass(this Stage room)
    {
        room.Toy(Balls.SoccerBall, 1060, 730);
        room.Toy(Playthings.RacingCar, 510, 732);
        room.Toy(CuddlyToys.Snail, 1510, 742);
        room.Toy(Foods.Mushroom, 4874, 736);
    }
}
