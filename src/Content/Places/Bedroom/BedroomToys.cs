using Content.Cooking;
using Content.Games;
using Content.Music;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The rugs, toys and people on the bedroom's floor.</summary>
internal static class BedroomToys
{
    public static void AddFloorToys(this Stage room)
    {
        room.AddRug(Rug, 1310, 694);
        room.AddToy(Balls.SoccerBall, 1226, 742);
        room.AddPerson(Cast.Noor, 1310, 738);
        room.AddToy(Pillow, Stuff.Cloth, 1400, 730).Tapped.Puffs(Puff.Dust, 0, -40);

        // What the baby has dropped out of the cot.
        room.AddToy(Playthings.Duck, 2110, 716, height: 74).Named("Squeaky duck").SqueaksWhenPressed();
        room.AddToy(Glassware.BabyBottle, 2050, 730).Holds(Drinks.Milk);

        room.AddRug(Rug, 3690, 700);
        room.AddToy(Pillow, Stuff.Cloth, 3190, 722).Named("Whoopee pillow")
            .SoundsWhenTapped(Sounds.Body.Toot).Tapped.Puffs(Puff.Dust, 50, -20);
        room.AddToy(Playthings.YoYo, 3246, 738);

        // A large and a small doll between two cars, as if they crossed a road.
        room.AddRemoteCar(3900, 734);
        room.AddToy(Playthings.NestingDolls, 4024, 724, height: 78);
        room.AddToy(Playthings.NestingDolls, 4066, 734).Named("Smallest doll").Tapped.Hops();
        room.AddToyCar(4160, 742);

        room.AddToy(ToyInstruments.Drum, 4274, 736, height: 84);
        room.AddPerson(Cast.Bodo, 4450, 744).Holds(ToyInstruments.Cornet, Side.Right);
        room.AddWand(5190, 740);
        room.AddRobot(5520, 746);
    }

    /// <summary>Makes a toy squeak as soon as a finger presses it.</summary>
    private static void SqueaksWhenPressed(this Toy toy)
    {
        DraggableActionAudioControl squeak = toy.SoundsWhenTapped(Sounds.Animal.Duck).Root.Add<DraggableActionAudioControl>();
        squeak.triggerType = TriggerType.PointerDownUp;
        squeak.control = new() { clip = Sounds.Toy.Squeak };
    }
}
