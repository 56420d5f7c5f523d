using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>The toys, the food and the luggage in the pirate ship's cabin, and the people on its floor.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the cabin; the x of things in or on furniture counts from its middle.
/// </remarks>
internal static class ShipCabinToys
{
    public static void AddCabinToys(this Stage room)
    {
        AddChestOfClothes(room, 372, 660);
        AddTeaBarrel(room, 1312, 640);
        AddNavigatorsShelf(room, 1852, 316);
        AddFoodWithMouse(room, 640, 728);
        AddCaptainsLuggage(room, 1236, 716);
        AddScroll(room, 1716, 724);
        AddCat(room, 3530, 730);
        room.AddToy(HouseholdThings.Broom, 4434, 700); // by the ghosts' door
        AddBasket(room, 4020, 716);
        AddCrewOnFloor(room);
    }

    /// <summary>Adds a chest with a sailor's clothes. One of his socks lies beside the captain's bed.</summary>
    private static void AddChestOfClothes(Stage room, float x, float y)
    {
        Holder clothes = room.AddSeaChest(x, y);
        clothes.AddClothing(Clothes.PirateHat, -30);
        clothes.AddClothing(Clothes.Socks.Right, 57);
        clothes.AddClothing(Clothes.Eyepatch, 50);
        room.AddClothing(Clothes.Socks.Left, x + 540, y + 78);
    }

    private static void AddTeaBarrel(Stage room, float x, float y)
    {
        Piece barrel = room.AddFurniture("Tea barrel", x, y, shadowRadius: 50).Layers(Pictures.ShipDeck.Barrel)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = barrel.AddShelf(left: -40, right: 40, y: -102);
        top.AddToy(Beverages.Teapot, -18);
        top.AddToy(Candles.Candle, 20);
    }

    private static void AddNavigatorsShelf(Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Navigator's shelf", x, y);
        board.Put(Pictures.GhostRoom.Shelf).Scaled(0.84f).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface shelf = board.AddShelf(left: -104, right: 104, y: 0);
        shelf.AddToy(Reading.ClosedBook, -84);
        shelf.AddToy(Treasures.Hourglass, -30);
        shelf.AddToy(Telescopes.Telescope, 26, height: 50);
        shelf.AddToy(SeaFinds.SpiralShell, 80);
    }

    private static void AddFoodWithMouse(Stage room, float x, float y)
    {
        room.AddProvisions("Ship's bread", x, y, Foods.CheeseWedge, Foods.Bread, Foods.RedApple);
        room.AddToy(CuddlyToys.Mouse, x - 76, y + 12);
    }

    /// <summary>Adds a suitcase, a violin and a teddy bear beside the captain's bed.</summary>
    private static void AddCaptainsLuggage(Stage room, float x, float y)
    {
        room.AddToy(Bags.BlueSuitcase, x, y);
        room.AddToy(ToyInstruments.Violin, x - 98, y + 14);
        room.AddToy(CuddlyToys.TeddyBear, x + 98, y + 16);
    }

    private static void AddScroll(Stage room, float x, float y)
    {
        room.AddToy(Treasures.Scroll, x, y - 8);
        room.AddToy(Playthings.Feather, x + 44, y + 4);
        room.AddToy(ToyDice.Die, x - 42, y + 12);
    }

    /// <summary>Adds a cat with a ball of wool, before the barrel in which a fish swims.</summary>
    private static void AddCat(Stage room, float x, float y)
    {
        room.AddPet(Species.Cat, x, y);
        room.AddToy(Playthings.Yarn, x - 70, y + 14);
    }

    /// <summary>Adds a basket, and grapes beside it.</summary>
    private static void AddBasket(Stage room, float x, float y)
    {
        room.AddToy(Baskets.Wicker, x, y);
        room.AddToy(Foods.Grapes, x + 46, y + 22);
    }

    private static void AddCrewOnFloor(Stage room)
    {
        room.AddPerson(ShipCabinPeople.CabinBoy, 2140, 732).Holds(ToyInstruments.Accordion);
        room.AddPerson(ShipCabinPeople.DeckGirl, 3270, 734);
        room.AddPerson(ShipCabinPeople.LittlePirate, 3690, 734).Holds(GemBlue, Stuff.Glass);
        room.AddPerson(ShipCabinPeople.GhostWatcher, 4120, 730).Holds(Torches.Torch);
    }
}
