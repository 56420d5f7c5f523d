using Content.Animals;
using Content.Cooking;
using Content.Household;

namespace Content;

/// <summary>What the children have left lying about.</summary>
internal static class PlaygroundToys
{
    public static void AddInstruments(this Surface stage)
    {
        stage.Toy(Icons.Drum, Stuff.Wood, -120, high: 66).Says(Sounds.Play.DrumRoll).Tapped.Puffs(Puff.Notes, 0, -60);
        stage.Toy(Icons.Microphone, Stuff.Plastic, -30, high: 50).Says(Sounds.Body.Hiccup, Sounds.Body.Toot);
        stage.Toy(Icons.Trumpet, Stuff.LightMetal, 50, high: 56).Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -50);
        stage.Toy(Icons.Accordion, Stuff.Wood, 134, high: 60).Says(Sounds.Play.Accordion).Tapped.Puffs(Puff.Notes, 0, -60);
    }

    public static void AddAnimalsToThrow(this Stage room, float x, float y)
    {
        room.Toy(Icons.Pig, Stuff.Plush, x - 110, y, high: 56).Says(Sounds.Animal.Pig).Tapped.Hops();
        room.Toy(Icons.Penguin, Stuff.Plush, x, y + 14, high: 64).Says(Sounds.Animal.Duck).Tapped.Swings();
        room.Toy(Icons.Ewe, Stuff.Plush, x + 120, y + 4, high: 56).Says(Sounds.Animal.Sheep).Tapped.Hops();
    }

    public static void AddPicnic(this Stage room, float x, float y)
    {
        room.Bench(x, y);
        Dishes.NewSandwich().On(room, x + 174, y + 14);
        room.Food(Icons.Watermelon, x + 246, y - 10, high: 44);
        room.Toy(Icons.BabyBottle, Stuff.Plastic, x + 300, y + 20, high: 48).Holds(Drinks.Milk);
        room.Toy(Icons.Backpack, Stuff.Cloth, x - 176, y + 18, high: 66).Hangs().Says(Sounds.Handle.Zip);
        room.Toy(Icons.Ant, Stuff.Plastic, x + 364, y + 6, high: 28).Says(Sounds.Animal.Cricket).Tapped.Hops();
    }

    public static void AddWhatLiesAbout(this Stage room)
    {
        room.Toy(Icons.KickScooter, Stuff.LightMetal, 376, 712, high: 110).Says(Sounds.Bell.Bicycle);
        room.Clothing(Clothes.Helmet, 1860, 748);
        room.Food(Icons.Chestnut, 452, 738, high: 30);
        room.Toy(Icons.MapleLeaf, Stuff.Plant, 930, 700, high: 36).Tapped.Spins();
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1380, 724, high: 56).Says(Sounds.Playground.Kick).Tapped.Hops(height: 110);
        room.Toy(Icons.LadyBeetle, Stuff.Plastic, 1490, 668, high: 30)
            .Says(Sounds.Animal.Wings).Tapped.Hops(height: 140, seconds: 1);
        room.Pet(Species.Cat, 4510, 736);
        room.Pet(Species.Dog, 2690, 720, Pictures.Farm.CollarRed).LookingLeft();
        room.Toy(Icons.FlyingDisc, Stuff.Plastic, 3290, 736, high: 40)
            .Says(Sounds.Handle.Throw).Tapped.Hops(height: 130, seconds: 0.9f);
        room.Clothing(Clothes.RollerSkates, 3380, 690);
        room.Toy(Icons.Bubbles, Stuff.Plastic, 3460, 744, high: 46).Says(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -40);
        room.Toy(Icons.Hedgehog, Stuff.Plush, 5830, 720, high: 52).Says(Sounds.Body.Sneeze).Tapped.Spins();
        room.Toy(Icons.Rose, Stuff.Plant, 5740, 690, high: 54).Tapped.Puffs(Puff.Hearts, 0, -50);
    }
}
