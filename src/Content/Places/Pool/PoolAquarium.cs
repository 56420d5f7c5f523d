using Content.Art;
using Content.Household;
using Content.Shops;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>The dusky hall round the corner, with all that swims behind glass.</summary>
internal static class PoolAquarium
{
    private const float LEFT = Pool.AQUARIUM;

    public static void AddAquarium(this Stage room)
    {
        // Both are more alive than pictures ought to be.
        room.Ornament(PortholeWhale, LEFT + 1840, 250).Pressed().Swings().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, -20)
            .Puffs(Puff.Drops, 20, -40);
        room.Ornament(PortholeOctopus, LEFT + 2060, 210).Pressed().Wobbles().Sounds(Sounds.Body.Hiccup).Puffs(Puff.Bubbles);

        room.AddPhotoBoard(LEFT + 416, 600);
        room.AddFishTank(LEFT + 960, 602);
        room.AddJellyTank(LEFT + 1562, 602);
        AddSeaAnimals(room.AddTouchTub(LEFT + 1966, 612));
        room.ShellSeat(LEFT + 2340, 610).Person(AquariumPeople.Ottilie);
        AddSouvenirs(room);

        room.Person(AquariumPeople.Thabo, LEFT + 1356, 716).Holds(Toy.LooseFood(Icons.Pretzel, high: 40), Side.Right);
        room.Person(AquariumPeople.Fumi, LEFT + 1742, 724);
        room.AddFishFood(LEFT + 1110, 726);
        AddToys(room);
    }

    private static void AddSeaAnimals(Holder tub)
    {
        tub.Toy(StarfishCoral, Stuff.Plush, -110).Says(Sounds.Toy.Squeak);
        tub.Toy(ShellPink, Stuff.Stone, -20);
        tub.Toy(Turtle, Stuff.Plush, 90).Tapped.Hops();
    }

    private static void AddSouvenirs(Stage room)
    {
        (Surface table, Surface shelf) = room.AddSouvenirStand(LEFT + 2690, 620, shelfY: 330);
        table.Toy(Icons.Octopus, Stuff.Plush, -110, high: 56).Doll();
        table.Toy(Icons.Dolphin, Stuff.Plush, -45, high: 54);
        table.AddFishFood(22);
        table.Toy(Icons.Penguin, Stuff.Plush, 100, high: 58).Doll();
        shelf.Toy(StarfishViolet, Stuff.Stone, -90);
        shelf.Toy(ShellSpiral, Stuff.Stone, -20).Says(Sounds.Water.Bubbles);
        shelf.Toy(Seahorse, Stuff.Plush, 50);
        shelf.Toy(ShellBlue, Stuff.Stone, 104);
    }

    private static void AddToys(Stage room)
    {
        // A school trip has put its things down to look, and its lunch.
        Backpacks.New().On(room, LEFT + 700, 722);
        room.Toy(Icons.Camera, Stuff.Plastic, LEFT + 640, 738, high: 50).Says(Sounds.House.Camera);
        room.Toy(Icons.OpenBook, Stuff.Book, LEFT + 768, 740, high: 44).Says(Sounds.House.Page);
        room.Toy(Icons.Otter, Stuff.Plush, LEFT + 822, 734, high: 64).Tapped.Spins();
        room.Scatter(
        [
            (Icons.FrenchFries, 62, LEFT + 930, 724), (Icons.Sandwich, 44, LEFT + 884, 742), (Icons.Pretzel, 40, LEFT + 962, 744),
        ]);

        // The souvenirs have a circus of their own.
        room.Toy(Icons.Seal, Stuff.Plush, LEFT + 2090, 728, high: 74).Tapped.Hops();
        room.Toy(Icons.Squid, Stuff.Plush, LEFT + 2154, 738, high: 56);
        room.Toy(Icons.Lobster, Stuff.Plush, LEFT + 2034, 742, high: 52).Tapped.Hops();
        room.Food(Icons.SoftIceCream, LEFT + 1826, 740, high: 54);
        room.Toy(Icons.Whale, Stuff.Plush, LEFT + 2840, 734, high: 66).Says(Sounds.Toy.Squeak);
        room.Toy(StarfishSun, Stuff.Stone, LEFT + 2780, 742);
    }
}
