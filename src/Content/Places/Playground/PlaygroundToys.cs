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
/// Positions are pixels from the upper left corner of the playground. Whatever has a larger y is drawn in front.
/// </remarks>
internal static class PlaygroundToys
{
    /// <summary>Adds a singer and three instruments. The x of each counts from the middle of the stage.</summary>
    public static void AddConcert(this Surface stage)
    {
        stage.AddToy(ToyInstruments.Drum, -160);
        ToyKind funnyMicrophone = ToyInstruments.Microphone with { TapSounds = [Sounds.Body.Hiccup, Sounds.Body.Toot] };
        stage.AddPerson(PlaygroundPeople.Salome, -30).Holds(funnyMicrophone, Side.Right);
        stage.AddToy(ToyInstruments.Cornet, 90);
        stage.AddToy(ToyInstruments.Accordion, 170);
    }

    /// <summary>Adds three cuddly animals beside the toy run, to throw into it.</summary>
    public static void AddAnimalsToThrow(this Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Pig, x, y - 4);
        room.AddToy(CuddlyToys.Penguin, x + 72, y + 6);
        room.AddToy(CuddlyToys.Ewe, x + 142, y);
    }

    /// <summary>Adds a bench with a mother and her baby, and beside it a blanket with food, which an ant has found.</summary>
    public static void AddPicnic(this Stage room, float x, float y)
    {
        Person mother = room.AddBenchForTwo(x, y + 16).Right.AddPerson(PlaygroundPeople.Amelie);
        mother.Carries(PlaygroundPeople.Piet, Side.Right);
        room.AddPicnicBlanket(Pictures.Campsite.PicnicBlanket, x + 360, y + 14);
        room.AddToy(Bags.Backpack, x + 260, y - 14);
        room.AddToy(Glassware.BabyBottle, x + 316, y - 8).Holds(Drinks.Milk);
        room.AddToy(Dishes.Sandwich, x + 380, y + 10);
        room.AddToy(Foods.Watermelon, x + 440, y);
        room.AddToy(Icons.Ant, Stuff.Plastic, x + 506, y + 12, height: 34).SoundsWhenTapped(Sounds.Animal.Cricket)
            .BehavesLikeAnimal().Tapped.Hops();
    }

    /// <summary>Adds toys, clothes and two pets that are scattered over the whole playground.</summary>
    public static void AddPlaygroundToys(this Stage room)
    {
        room.AddKickScooter(334, 708);
        room.AddClothing(Clothes.Helmet, 448, 742);
        room.AddToy(Balls.SoccerBall, 1380, 724);

        // Below the squirrel's tree.
        room.AddToy(Flowers.MapleLeaf, 1640, 736);
        room.AddToy(Foods.Chestnut, 1772, 750);
        room.AddToy(CuddlyToys.LadyBeetle, 1606, 746);

        room.AddPet(Species.Cat, 4510, 736);
        room.AddPet(Species.Dog, 2690, 720, Pictures.Farm.CollarRed).LookingLeft();
        room.AddToy(Playthings.FlyingDisc, 2764, 740);
        room.AddClothing(Clothes.RollerSkates, 3370, 722);
        room.AddToy(Icons.Bubbles, Stuff.Plastic, 3304, 742, height: 52)
            .SoundsWhenTapped(Sounds.Water.Bubbles).Tapped.Puffs(Puff.Bubbles, 0, -40);

        // Before the little stage.
        room.AddToy(CuddlyToys.Hedgehog, 5846, 722).SoundsWhenTapped(Sounds.Body.Sneeze);
        room.AddToy(Flowers.Rose, 5786, 736);
    }
}
