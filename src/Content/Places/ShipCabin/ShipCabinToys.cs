using Content.Animals;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>What the crew has left lying about, and who plays with it.</summary>
internal static class ShipCabinToys
{
    public static void AddCabinToys(this Stage room)
    {
        room.Toy(Icons.Luggage, Stuff.Plastic, 300, 726, high: 76).Says(Sounds.Handle.Zip);
        room.Toy(Icons.TeddyBear, Stuff.Plush, 400, 730, high: 64).Doll();
        room.Toy(Icons.Mouse, Stuff.Plush, 560, 736, high: 40).Says(Sounds.Toy.Squeak)
            .Tapped.Hops(height: 10, sideways: 70, seconds: 0.8f);
        room.Food(Icons.CheeseWedge, 640, 738, high: 40);
        room.Toy(Icons.Socks, Stuff.Cloth, 480, 694, high: 46);
        room.Toy(Icons.Teapot, Stuff.China, 760, 738, high: 48).Says(Sounds.Water.Fill);
        room.Toy(Icons.Candle, Stuff.Plastic, 850, 728, high: 56);
        room.Food(Icons.RedApple, 926, 744, high: 36);
        room.Toy(Icons.Violin, Stuff.Wood, 1040, 730, high: 70).Says(Sounds.Studio.Violin).Tapped.Puffs(Puff.Notes, 0, -60);
        room.Toy(Icons.OldKey, Stuff.Metal, 1240, 732, high: 44).Tapped.Spins();
        room.Toy(Icons.HourglassDone, Stuff.Wood, 1330, 728, high: 60).Tapped.Spins(turns: 2, seconds: 1.4f);
        room.Toy(Icons.GameDie, Stuff.Plastic, 1440, 740, high: 34).Tapped.Spins(turns: 3);
        room.Toy(Icons.MagnifyingGlassTiltedLeft, Stuff.Glass, 1540, 732, high: 50);
        room.Toy(Icons.Scroll, Stuff.Paper, 1700, 732, high: 54);
        room.Toy(Icons.Telescope, Stuff.Metal, 1790, 738, high: 52);
        room.Toy(Icons.ClosedBook, Stuff.Book, 1930, 736, high: 48);
        room.Toy(Icons.Feather, Stuff.Plant, 2080, 738, high: 46);
        room.Toy(Icons.SpiralShell, Stuff.Stone, 2300, 738, high: 40).Says(Sounds.Weather.Wind);
        room.Clothing(Clothes.PirateHat, 660, 688);
        room.Toy(Icons.Oyster, Stuff.Stone, 3110, 742, high: 46);
        room.Toy(Icons.Yarn, Stuff.Cloth, 3390, 744, high: 38).Tapped.Spins();
        room.Pet(Species.Cat, 3520, 730);
        room.Food(Icons.Bread, 3600, 742, high: 42);
        room.Toy(Icons.Basket, Stuff.Wood, 4010, 730, high: 56);
        room.Food(Icons.Grapes, 4240, 738, high: 46);
        room.Toy(Icons.Flashlight, Stuff.Metal, 4340, 742, high: 40).Says(Sounds.Switch.On);
        room.Toy(Icons.Broom, Stuff.Wood, 4430, 730, high: 110).Says(Sounds.House.Scrub);
        room.Clothing(Clothes.Eyepatch, 1190, 684);
        room.Toy(Icons.Accordion, Stuff.Wood, 1130, 742, high: 52).Says(Sounds.Play.Guitar).Tapped.Puffs(Puff.Notes, 0, -50);

        room.Person(ShipCabinPeople.CabinBoy, 2140, 732);
        room.Person(ShipCabinPeople.DeckGirl, 3270, 734);
        room.Person(ShipCabinPeople.LittlePirate, 3690, 734).Holds(GemBlue, Stuff.Glass);
        room.Person(ShipCabinPeople.GhostWatcher, 4120, 730);
    }
}
