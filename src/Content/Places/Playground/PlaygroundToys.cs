using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Plants;
using Content.Rides;
using Content.Toys;

namespace Content;

/// <summary>
/// The toys that lie about in the playground: instruments on the little stage, cuddly animals to throw, a picnic, and what was left on the
/// ground.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
internal static class PlaygroundToys
{
    /// <summary>Adds a singer and three instruments. The x of each counts from the middle of the stage.</summary>
    public static void AddConcert(this Surface stage)
    {
        stage.Toy(ToyInstruments.Drum, -160);
        stage.Person(PlaygroundPeople.Salome, -30)
            .Holds(ToyInstruments.Microphone with { Says = [Sounds.Body.Hiccup, Sounds.Body.Toot] }, Side.Right);
        stage.Toy(ToyInstruments.Cornet, 90);
        stage.Toy(ToyInstruments.Accordion, 170);
    }

    /// <summary>Adds three cuddly animals beside the toy run, to throw into it.</summary>
    public static void AddAnimalsToThrow(this Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Pig, x, y - 4);
        room.Toy(CuddlyToys.Penguin, x + 72, y + 6);
        room.Toy(CuddlyToys.Ewe, x + 142, y);
    }

    public static void AddPicnic(this Stage room, float x, float y)
    {
        room.Bench(x, y + 16).Right.Person(PlaygroundPeople.Amelie).Carries(PlaygroundPeople.Piet, Side.Right);
        room.PicnicBlanket(Pictures.Campsite.PicnicBlanket, x + 360, y + 14);
        room.Toy(Bags.Backpack, x + 260, y - 14);
        room.Toy(Glassware.BabyBottle, x + 316, y - 8).Holds(Drinks.Milk);
        room.Toy(Dishes.Sandwich, x + 380, y + 10);
        room.Toy(Foods.Watermelon, x + 440, y);
        room.Toy(Icons.Ant, Stuff.Plastic, x + 506, y + 12, height: 34).Says(Sounds.Animal.Cricket).Alive().Tapped.Hops();
    }

    public static void AddThingsOnGround(this Stage room)
    {
        room.AddKickScooter(334, 708);
        room.Clothing(Clothes.Helmet, 448, 742);
        room.Toy(Balls.SoccerBall, 1380, 724);

        // Below the squirrel's tree.
        room.Toy(Flowers.MapleLeaf, 1640, 736);
        room.Toy(Foods.Chestnut, 1772, 750);
        room.Toy(CuddlyToys.LadyBeetle, 1606, 746);

        room.Pet(Species.Cat, 4510, 736);
        room.Pet(Species.Dog, 2690, 720, Pictures.Farm.CollarRed).LookingLeft();
        room.Toy(Playthings.FlyingDisc, 2764, 740);
        room.Clothing(Clothes.RollerSkates, 3370, 722);
        room.Toy(Icons.Bubbles, Stuff.Plastic, 3304, 742, height: 52).Says(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -40);

        // Before the little stage.
        room.Toy(CuddlyToys.Hedgehog, 5846, 722).Says(Sounds.Body.Sneeze);
        room.Toy(Flowers.Rose, 5786, 736);
    }
}
