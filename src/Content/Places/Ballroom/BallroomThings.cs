using Content.Beauty;
using Content.Cooking;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>What lies on the ballroom's floor: presents, a magician's things, clothes and food.</summary>
/// <remarks>Each group of things has its x and y in the ballroom, in pixels. Its things count from there.</remarks>
internal static class BallroomThings
{
    private static readonly ToyKind _heartBox = new(Icons.HeartWithRibbon, Stuff.Paper, Height: 60) { SetUp = BecomesShutBox };

    public static void AddBallroomThings(this Stage room)
    {
        room.AddPerson(BallroomPeople.Aurelio, 520, 730).Holds(BallroomBuffet.Punch);
        room.AddToy(Treasures.Ring, 334, 668); // lost in front of the stairs
        AddPresents(room, 668, 738);
        room.AddClothing(BallClothes.PrincesCrown, 930, 742); // in front of the empty throne
        AddMagicThings(room, 2640, 738);
        AddTriedOnClothes(room, 2900, 736);
        AddNestingDolls(room, 3460, 714);
        AddThingsBeforeBuffet(room, 4000, 742);
    }

    /// <summary>Adds the presents that the guest with the punch has brought: flowers, sweets, a toy frog and a letter.</summary>
    private static void AddPresents(Stage room, float x, float y)
    {
        room.AddToy(Flowers.Bouquet, x - 40, y - 26);
        room.AddToy(_heartBox, x + 82, y - 4).Inside.AddToy(Foods.Candy);
        room.AddToy(Presents.Frog, x + 22, y - 20, height: 92);
        room.AddToy(LetterBoxes.LoveLetter, x - 14, y + 2);
    }

    /// <summary>Makes the toy a box to put things into. Unlike other bags it starts shut, and shuts again when it is moved.</summary>
    private static void BecomesShutBox(Toy box)
    {
        Bag bag = box.BecomesBag(HeartBoxOpenBack, HeartBoxOpenFront, bottom: -32).Root.GetOrAdd<Bag>();
        bag.lidOpen!.IsActiveSelf = false;
        bag.lidClosed!.IsActiveSelf = true;
        bag.autoCloseWhenMoved = true;
    }

    /// <summary>Adds a hat out of which something peeks, a magic wand, and two instruments.</summary>
    private static void AddMagicThings(Stage room, float x, float y)
    {
        room.AddMagicHat(x, y, Sounds.Toy.Squeak).Tapped.Puffs(Puff.Sparkles, 0, -70);
        room.AddToy(Playthings.MagicWand, x + 116, y + 4);
        room.AddToy(ToyInstruments.Accordion, x - 220, y - 26);
        room.AddToy(ToyInstruments.Flute, x - 176, y);
    }

    /// <summary>Adds the clothes that somebody has tried on in front of the looking-glass and left on the floor.</summary>
    private static void AddTriedOnClothes(Stage room, float x, float y)
    {
        room.AddClothing(BallClothes.ButterflyMask, x - 24, y - 20);
        room.AddClothing(BallClothes.StarTiara, x + 140, y + 4);
        room.AddClothing(Clothes.PartyShoes, x + 22, y + 6);
        room.AddClothing(Clothes.BalletShoes, x + 320, y - 62);
        room.AddToy(Bags.Handbag, x + 64, y - 24).Inside.AddToy(Cosmetics.Lipstick);
    }

    /// <summary>Adds three nesting dolls in a row: a large one, one of the usual size, and a small one.</summary>
    private static void AddNestingDolls(Stage room, float x, float y)
    {
        room.AddToy(Playthings.NestingDolls, x, y, height: 76);
        room.AddToy(Playthings.NestingDolls, x + 52, y + 10);
        room.AddToy(Playthings.NestingDolls, x + 92, y + 18, height: 42);
    }

    /// <summary>Adds a basket of fruit, and a toy cat that waits for the mouse in the buffet's cake.</summary>
    private static void AddThingsBeforeBuffet(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Cat, x - 262, y - 4);
        Holder basket = room.AddToy(Baskets.Shopping, x, y).Named("Fruit basket").Inside;
        basket.AddToy(Foods.Grapes, -28);
        basket.AddToy(Foods.Strawberry, 22);
        room.AddToy(Foods.Cherries, x - 84, y + 2);
    }
}
