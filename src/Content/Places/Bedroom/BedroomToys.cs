using Content.Cooking;
using Content.Games;
using Content.Music;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The rugs, toys and people on the bedroom's floor.</summary>
/// <remarks>Positions are pixels to the right and down, from the upper left corner of the place.</remarks>
internal static class BedroomToys
{
    public static void AddFloorToys(this Stage room)
    {
        room.Rug(Rug, 1310, 694);
        room.Toy(Balls.SoccerBall, 1226, 742);
        room.Person(Cast.Noor, 1310, 738);
        room.Toy(Pillow, Stuff.Cloth, 1400, 730).Tapped.Puffs(Puff.Dust, 0, -40);

        // What the baby has dropped out of the cot.
        room.Toy(Playthings.Duck, 2110, 716, height: 74).Named("Squeaky duck").Squeezable();
        room.Toy(Glassware.BabyBottle, 2050, 730).Holds(Drinks.Milk);

        room.Rug(Rug, 3690, 700);
        room.Toy(Pillow, Stuff.Cloth, 3190, 722).Named("Whoopee pillow").Says(Sounds.Body.Toot).Tapped.Puffs(Puff.Dust, 50, -20);
        room.Toy(Playthings.YoYo, 3246, 738);

        // A large and a small doll between two cars, as if they crossed a road.
        room.AddRemoteCar(3900, 734);
        room.Toy(Playthings.NestingDolls, 4024, 724, height: 78);
        room.Toy(Playthings.NestingDolls, 4066, 734).Named("Smallest doll").Tapped.Hops();
        room.AddToyCar(4160, 742);

        room.Toy(ToyInstruments.Drum, 4274, 736, height: 84);
        room.Person(Cast.Bodo, 4450, 744).Holds(ToyInstruments.Cornet, Side.Right);
        room.AddWand(5190, 740);
        room.AddRobot(5520, 746);
    }

    /// <summary>Makes a toy squeak as soon as a finger presses it.</summary>
    private static void Squeezable(this Toy toy)
    {
        DraggableActionAudioControl squeak = toy.Says(Sounds.Animal.Duck).Root.Add<DraggableActionAudioControl>();
        squeak.triggerType = TriggerType.PointerDownUp;
        squeak.control = new() { clip = Sounds.Toy.Squeak };
    }
}
