using static Content.Pictures.Garden;
using static Content.Pictures.Street;

namespace Content;

/// <summary>The trees behind the fence, and all who live in the garden without being asked.</summary>
internal static class GardenWildlife
{
    public const float APPLE_TREE = 2260;

    public static void AddGardenTrees(this Backdrop scenery)
    {
        scenery.AddTree(TreeApple, APPLE_TREE, Sounds.Animal.Hen);
        scenery.AddTree(TreeBirch, 2990, Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 3880, Sounds.Animal.Bird);
    }

    /// <summary>Ripe apples to pick, which can be put back. Each hides a small one that is painted on the tree.</summary>
    public static void AddApples(this Stage room, float x)
    {
        Piece twigs = room.Thing("Apple tree", x, Board.FLOOR_LINE).AtDepth(594); // or the shed takes the finger
        (float, float)[] apples = [(-24, -382), (52, -350), (96, -304), (20, -300), (-86, -316), (-40, -268)];
        foreach ((float appleX, float appleY) in apples) twigs.Hook(appleX, appleY - 21).Food(Icons.RedApple, high: 40).Hangs();
    }

    public static void AddBirdHouse(this Stage room, float x, float y)
    {
        Piece house = room.Stand("Bird house", x, y, shadow: 34).Layers(BirdHouse);
        Piece chick = house.Thing("Chick", 0, -206).Hidden();
        chick.Put(Icons.FrontFacingBabyChick).High(46);
        house.TouchArea(-6, -250, 100, 100)
            .Pressed().Wobbles().Sounds(Sounds.Animal.Chick).Flashes(chick, 1).Hops(chick, height: 14);
        house.Edge(0, -90, 180).Pressed().Swings(house, degrees: 4).Sounds(Sounds.Tap.Wood);
        house.Shelf(-60, 62, -182).Toy(Icons.Bird, Stuff.Plush, 44, high: 36).Says(Sounds.Animal.Bird).Tapped.Hops();
    }

    public static void AddBeeHive(this Stage room, float x, float y)
    {
        Piece hive = room.Stand("Bee hive", x, y, shadow: 76);
        Switch open = hive.Door(BeeHiveClosed, BeeHiveOpen, sounds: new(Sounds.Animal.Bee, Sounds.Door.LidClose));
        Piece inside = hive.Thing("Honey");
        inside.Shelf(-40, 40, -52).Toy(Icons.HoneyPot, Stuff.China, high: 50).Tasty();
        open.Shows(inside).TurnedOn.Puffs(Puff.Hearts, 0, -140);

        foreach ((float beeX, float beeY, float seconds) in new[] { (-60, -170, 1.7f), (50, -200, 2.3f) })
        {
            Piece flight = hive.Thing("Flight", 0, -60), bee = flight.Thing("Bee", beeX, beeY + 60);
            bee.Put(Icons.Honeybee).High(28);
            flight.Always().Sways(flight, degrees: 14, seconds);
            bee.Pressed().Spins().Sounds(Sounds.Animal.Bee);
        }
    }

    /// <summary>A knock on it brings up who dug it.</summary>
    public static void AddMolehill(this Backdrop scenery, float x, float y)
    {
        Piece hill = scenery.Thing("Molehill", x, y).AtDepth(y), digger = hill.Thing("Digger", 0, -14).Hidden();
        digger.Put(Icons.Hedgehog).High(54);
        hill.Put(Molehill);
        hill.Pressed().Sounds(Sounds.Playground.Dig).Puffs(Puff.Soil, 0, -20).Flashes(digger, 1.4f).Hops(digger, height: 36)
            .After(0.6f).Sounds(Sounds.Body.Sneeze);
    }

    public static void AddButterfly(this Backdrop scenery, float x, float y)
    {
        Piece butterfly = scenery.Thing("Butterfly", x, y).AtDepth(y), wings = butterfly.Thing("Wings");
        wings.Put(Icons.Butterfly).High(36);
        butterfly.Always().Sways(wings, degrees: 16, seconds: 0.9f);
        butterfly.Pressed().Hops(height: 220, sideways: 70, seconds: 1.8f).Sounds(Sounds.Animal.Wings).Puffs(Puff.Sparkles);
    }
}
