using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Toys;

namespace Content;

/// <summary>What the children have left lying about.</summary>
internal static class PlaygroundToys
{
    /// <summary>A hedgehog has come to her song, and has brought a rose.</summary>
    public static void AddConcert(this Surface stage)
    {
        stage.Toy(Icons.Drum, Stuff.Wood, -160, high: 66).Says(Sounds.Play.DrumRoll).Tapped.Puffs(Puff.Notes, 0, -60);
        stage.Person(PlaygroundPeople.Salome, -30)
            .Holds(Toy.Loose(Icons.Microphone, Stuff.Plastic, high: 50).Says(Sounds.Body.Hiccup, Sounds.Body.Toot), Side.Right);
        stage.Toy(Icons.Trumpet, Stuff.LightMetal, 90, high: 56).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -50);
        stage.Toy(Icons.Accordion, Stuff.Wood, 170, high: 60).Says(Sounds.Play.Accordion).Tapped.Puffs(Puff.Notes, 0, -60);
    }

    /// <summary>They queue for the toy run.</summary>
    public static void AddAnimalsToThrow(this Stage room, float x, float y)
    {
        room.Toy(Icons.Pig, Stuff.Plush, x, y - 4, high: 72).Says(Sounds.Animal.Pig).Tapped.Hops();
        room.Toy(Icons.Penguin, Stuff.Plush, x + 72, y + 6, high: 76).Says(Sounds.Animal.Duck).Tapped.Swings();
        room.Toy(Icons.Ewe, Stuff.Plush, x + 142, y, high: 62).Says(Sounds.Animal.Sheep).Tapped.Hops();
    }

    public static void AddPicnic(this Stage room, float x, float y)
    {
        room.Bench(x, y + 16).Right.Person(PlaygroundPeople.Amelie).Carries(PlaygroundPeople.Piet, Side.Right);
        room.Rug(Pictures.Campsite.PicnicBlanket, x + 300, y + 14);
        Backpacks.New().On(room, x + 200, y - 14);
        room.Toy(Icons.BabyBottle, Stuff.Plastic, x + 256, y - 8, high: 52).Holds(Drinks.Milk);
        Dishes.NewSandwich().On(room, x + 320, y + 10);
        room.Food(Icons.Watermelon, x + 380, y, high: 58);
        room.Toy(Icons.Ant, Stuff.Plastic, x + 446, y + 12, high: 34).Says(Sounds.Animal.Cricket).Tapped.Hops(); // it has smelt that
    }

    public static void AddWhatLiesAbout(this Stage room)
    {
        room.Toy(Icons.KickScooter, Stuff.LightMetal, 390, 708, high: 116).Says(Sounds.Bell.Bicycle);
        room.Clothing(Clothes.Helmet, 448, 742);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1380, 724, high: 56).Says(Sounds.Playground.Kick).Bouncy().Tapped.Hops(height: 110);

        // What the squirrel has put by.
        room.Toy(Icons.MapleLeaf, Stuff.Plant, 1640, 736, high: 54).Tapped.Spins();
        room.Food(Icons.Chestnut, 1772, 750, high: 38);
        room.Toy(Icons.LadyBeetle, Stuff.Plastic, 1606, 746, high: 34)
            .Says(Sounds.Animal.Wings).Tapped.Hops(height: 140, seconds: 1);

        room.Pet(Species.Cat, 4510, 736);
        room.Pet(Species.Dog, 2690, 720, Pictures.Farm.CollarRed).LookingLeft();
        room.Toy(Icons.FlyingDisc, Stuff.Plastic, 2764, 740, high: 40)
            .Says(Sounds.Handle.Throw).Tapped.Hops(height: 130, seconds: 0.9f);
        room.Clothing(Clothes.RollerSkates, 3370, 722);
        room.Toy(Icons.Bubbles, Stuff.Plastic, 3304, 742, high: 52).Says(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -40);
        room.Toy(Icons.Hedgehog, Stuff.Plush, 5846, 722, high: 64).Says(Sounds.Body.Sneeze).Tapped.Spins();
        room.Toy(Icons.Rose, Stuff.Plant, 5786, 736, high: 64).Tapped.Puffs(Puff.Hearts, 0, -50);
    }
}
