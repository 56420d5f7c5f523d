using Content.Cooking;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>What lies about on the floor.</summary>
internal static class BedroomToys
{
    public static void AddFloorToys(this Stage room)
    {
        room.Rug(Rug, 1310, 694);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1110, 706, high: 50).Tapped.Hops();
        room.Person(Cast.Noor, 1310, 738);
        room.Toy(Pillow, Stuff.Cloth, 1450, 722).Tapped.Puffs(Puff.Dust, 0, -40);
        room.Toy(BabyBottle, Stuff.Plastic, 2010, 712).Holds(Drinks.Milk);
        room.Toy(Icons.Duck, Stuff.Plastic, 2290, 720, high: 60).Named("Squeaky duck").Squeezable();

        room.Rug(Rug, 3690, 700);
        room.Toy(Icons.YoYo, Stuff.Wood, 3150, 728, high: 52).Says(Sounds.Tap.Spin).Tapped.Hops();
        room.Toy(Pillow, Stuff.Cloth, 3290, 724).Named("Whoopee pillow").Says(Sounds.Body.Toot).Tapped.Puffs(Puff.Dust, 50, -20);
        room.Toy(Icons.NestingDolls, Stuff.Wood, 4030, 728, high: 50).Says(Sounds.Voice.Baby.Giggle).Tapped.Swings();

        room.Toy(Icons.Drum, Stuff.Wood, 4500, 730, high: 60).Says(Sounds.Play.Drum, Sounds.Play.DrumRoll);
        Toy trumpet = Toy.Loose(Icons.Trumpet, Stuff.Metal, high: 66).Says(Sounds.Play.Trumpet);
        trumpet.Tapped.Puffs(Puff.Notes, 0, -50);
        room.Person(Cast.Bodo, 4610, 744).Holds(trumpet, Side.Right);
        room.AddToyCar(4330, 734);
        room.AddRemoteCar(3900, 734);
        room.AddWand(5190, 740);
        room.AddRobot(5520, 746);
    }

    /// <summary>It squeaks as soon as a finger presses it.</summary>
    private static void Squeezable(this Toy toy)
    {
        DraggableActionAudioControl squeak = toy.Says(Sounds.Animal.Duck).Root.Add<DraggableActionAudioControl>();
        (squeak.triggerType, squeak.control) =
            (TriggerType.PointerDownUp, new() { clip = Sounds.Toy.Squeak, lockController = true });
    }
}
