using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>The toys, the clothes and the picnic in the grass.</summary>
/// <remarks>Each group of things has its x and y in the garden, in pixels. Its things count from there.</remarks>
internal static class FairyGardenThings
{
    public static void AddFairyGardenThings(this Stage room)
    {
        room.AddClothing(FairyGardenPeople.RoseWings, 1190, 752);
        room.AddClothing(FairyGardenPeople.MintWings, 3290, 756);
        room.AddToy(CrabBroom, Stuff.Wood, 3130, 690).Leaning(degrees: -12).SoundsWhenTapped(Sounds.House.Scrub);
        AddThingsInGrass(room);
        AddInstruments(room, 1544, 738);
        AddUnicorn(room, 2740, 736);
        AddLanternWithOwl(room, 3024, 742);
        AddMouseInPresent(room, 3640, 742);
        AddPicnic(room, 4070, 746);
        room.AddToy(Foods.Blueberries, 3150, 748); // by the lantern
    }

    private static void AddThingsInGrass(Stage room)
    {
        room.AddToy(CuddlyToys.Hedgehog, 390, 716, height: 58);
        room.AddToy(CuddlyToys.Hedgehog, 448, 728, height: 40);
        room.AddToy(Flowers.FourLeafClover, 96, 742);
        room.AddToy(CuddlyToys.HatchingChick, 1906, 744);
        room.AddToy(Baskets.Nest, 1982, 748); // away from where the fishing rod is cast
        room.AddToy(Balls.Softball, 1290, 752);
    }

    /// <summary>Adds two instruments beside the tulip in which a baby sits.</summary>
    private static void AddInstruments(Stage room, float x, float y)
    {
        room.AddToy(ToyInstruments.Violin, x, y - 6);
        room.AddToy(ToyInstruments.Flute, x + 54, y + 6);
    }

    /// <summary>Adds a toy unicorn between magic things.</summary>
    private static void AddUnicorn(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Unicorn, x, y - 10);
        room.AddToy(Playthings.CrystalBall, x + 66, y + 4);
        room.AddToy(Playthings.MagicWand, x + 112, y - 4);
        room.AddToy(Playthings.Feather, x - 56, y + 8);
    }

    /// <summary>Adds a paper lantern between an owl and a chipmunk.</summary>
    private static void AddLanternWithOwl(Stage room, float x, float y)
    {
        room.AddToy(NightLights.PaperLantern, x, y - 8);
        room.AddToy(CuddlyToys.Owl, x - 60, y);
        room.AddToy(CuddlyToys.Chipmunk, x + 64, y + 4);
    }

    private static void AddPicnic(Stage room, float x, float y)
    {
        room.AddPicnicBlanket(Pictures.Campsite.PicnicBlanket, x, y);
        room.AddToy(LeafUmbrella, Stuff.Plant, x - 280, y - 20).GrippedAt(0, -12)
            .SoundsWhenTapped(Sounds.Toy.Inflate).Tapped.Hops(height: 22);
        room.AddToy(Foods.Shortcake, x - 6, y - 18);
        room.AddToy(Foods.Pear, x + 46, y - 10);
        room.AddToy(Foods.Cherries, x - 58, y - 4);
        room.AddToy(Foods.Cookie, x + 22, y + 2);
        room.AddToy(Foods.Strawberry, x + 84, y - 2);
    }

    /// <summary>Adds a present with a mouse in it, between a crown and a kite.</summary>
    private static void AddMouseInPresent(Stage room, float x, float y)
    {
        room.AddToy(Presents.Mouse, x, y - 6);
        room.AddToy(Playthings.Kite, x + 76, y - 2);
        room.AddClothing(BallClothes.PrincesCrown, x - 74, y + 6);
    }
}
