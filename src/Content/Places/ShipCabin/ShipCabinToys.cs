using Content.Animals;
using Content.Cooking;
using Content.Pirates;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>What the crew has left lying about, and who plays with it.</summary>
internal static class ShipCabinToys
{
    public static void AddCabinToys(this Stage room)
    {
        room.AddSailorsChest(266, 648);
        room.AddTeaBarrel(1312, 640);
        room.AddNavigatorsShelf(1852, 316);
        room.AddProvisions("Ship's bread", 690, 736, (Icons.CheeseWedge, 38), (Icons.Bread, 40), (Icons.RedApple, 34));
        room.AddThingsOnTheFloor();
        room.AddCrewBelow();
    }

    private static void AddSailorsChest(this Stage room, float x, float y)
    {
        Holder clothes = room.AddSeaChest(x, y);
        clothes.Clothing(Clothes.PirateHat, -30);
        clothes.Clothing(Clothes.Eyepatch, 50);
        clothes.Toy(Icons.Socks, Stuff.Cloth, 52, high: 46);
    }

    private static void AddTeaBarrel(this Stage room, float x, float y)
    {
        Piece barrel = room.Stand("Tea barrel", x, y, shadow: 50).Layers(Pictures.ShipDeck.Barrel).Answers(Sounds.Tap.Wood);
        Surface top = barrel.Shelf(-40, 40, -102);
        top.Toy(Icons.Teapot, Stuff.China, -14, high: 44).Holds(Drinks.Tea);
        top.Toy(Icons.Candle, Stuff.Plastic, 28, high: 50);
    }

    private static void AddNavigatorsShelf(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Navigator's shelf", x, y);
        board.Put(Pictures.GhostRoom.Shelf).Scaled(0.84f).Answers(Sounds.Tap.Wood);
        Surface shelf = board.Shelf(-104, 104, 0);
        shelf.Toy(Icons.ClosedBook, Stuff.Book, -84, high: 48);
        shelf.Toy(Icons.HourglassDone, Stuff.Wood, -30, high: 56).Tapped.Spins(turns: 2, seconds: 1.4f);
        shelf.Toy(Icons.Telescope, Stuff.Metal, 26, high: 50);
        shelf.Toy(Icons.SpiralShell, Stuff.Stone, 80, high: 40).Says(Sounds.Weather.Wind);
    }

    private static void AddThingsOnTheFloor(this Stage room)
    {
        room.Toy(Icons.TeddyBear, Stuff.Plush, 430, 700, high: 64).Doll();
        room.Toy(Icons.Mouse, Stuff.Plush, 590, 742, high: 40).Says(Sounds.Toy.Squeak)
            .Tapped.Hops(height: 10, sideways: 70, seconds: 0.8f);
        room.Toy(Icons.Luggage, Stuff.Plastic, 860, 700, high: 76).Says(Sounds.Handle.Zip);
        room.Toy(Icons.Violin, Stuff.Wood, 1090, 726, high: 70).Says(Sounds.Studio.Violin).Tapped.Puffs(Puff.Notes, 0, -60);
        room.Toy(Icons.OldKey, Stuff.Metal, 1220, 738, high: 44).Tapped.Spins();
        room.Toy(Icons.GameDie, Stuff.Plastic, 1460, 742, high: 34).Tapped.Spins(turns: 3);
        room.Toy(Icons.Scroll, Stuff.Paper, 1680, 702, high: 54);
        room.Toy(Icons.Feather, Stuff.Plant, 1960, 726, high: 46);
        room.Toy(Icons.Oyster, Stuff.Stone, 3120, 734, high: 46);
        room.Toy(Icons.Yarn, Stuff.Cloth, 3420, 742, high: 38).Tapped.Spins();
        room.Pet(Species.Cat, 3520, 730);
        room.Toy(Icons.Basket, Stuff.Wood, 4010, 706, high: 56);
        room.Food(Icons.Grapes, 4230, 738, high: 46);
        room.Toy(Icons.Broom, Stuff.Wood, 4430, 716, high: 110).Says(Sounds.House.Scrub);
    }

    private static void AddCrewBelow(this Stage room)
    {
        room.Person(ShipCabinPeople.CabinBoy, 2140, 732)
            .Holds(Toy.Loose(Icons.Accordion, Stuff.Wood, high: 52).Says(Sounds.Play.Accordion));
        room.Person(ShipCabinPeople.DeckGirl, 3270, 734);
        room.Person(ShipCabinPeople.LittlePirate, 3690, 734).Holds(GemBlue, Stuff.Glass);
        room.Person(ShipCabinPeople.GhostWatcher, 4120, 730)
            .Holds(Toy.Loose(Icons.Flashlight, Stuff.Metal, high: 40).Says(Sounds.Switch.On));
    }
}
