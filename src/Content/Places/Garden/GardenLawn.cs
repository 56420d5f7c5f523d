using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>The lawn, with the washing line, the paddling pool, the lounger, and toys.</summary>
internal static class GardenLawn
{
    /// <summary>Adds the line with a sheet and clothes. At a touch of the sheet, a cat looks out from behind it.</summary>
    public static void AddWashingLine(this Stage room, float x, float y)
    {
        Piece line = room.AddFurniture("Washing line", x, y).CastsShadow(radiusX: 230, radiusY: 7).Layers(ClothesLine)
            .WobblesWhenPressed(Sounds.Tap.Jiggle);

        // A cat hides behind the sheet.
        Piece cat = line.Put(Icons.CatFace, -98, -160).ScaledToHeight(70);
        line.Put(BedSheet, -98, -252).Pressed().Swings(degrees: 9).Sounds(Sounds.Weather.Gust).Peeks(cat, 0, -82)
            .After(seconds: 0.3f).Sounds(Sounds.Animal.Cat);

        line.AddHook(52, -244).AddClothing(Clothes.Tee.In(0x6fbf5a));
        line.AddHook(156, -248).AddClothing(Clothes.DuckSuit);

        // The pegs are in front of the sheet and the clothes.
        line.Put(ClothesPeg, -160, -253);
        line.Put(ClothesPeg, -34, -248);
        line.Put(ClothesPeg, 52, -248);
        line.Put(ClothesPeg, 156, -252);
    }

    public static void AddPaddlingPoolWithOtto(this Stage room, float x, float y)
    {
        (Holder bather, Surface water) = room.AddPaddlingPool(x, y);
        bather.AddPerson(Cast.Otto);
        water.AddToy(Playthings.Duck, 96).Shadowless();
        water.AddToy(Playthings.Sailboat, -110).Shadowless();
    }

    public static void AddLounger(this Stage room, float x, float y)
    {
        room.AddSunLounger(x, y).AddPerson(Cast.Amir).Holds(Beverages.TropicalDrink);
        room.AddToy(Reading.OpenBook, x + 120, y + 44);
    }

    public static void AddThingsInGrass(this Stage room)
    {
        room.AddToy(Balls.SoccerBall, 1060, 730);
        room.AddToy(Playthings.RacingCar, 510, 732);
        room.AddToy(CuddlyToys.Snail, 1510, 742);
        room.AddToy(Foods.Mushroom, 4874, 736);
    }
}
