using Framework.Actions;
using Framework.Extensions;
using static Content.Pictures.Bedroom;
using static Content.Pictures.Playroom;
using Doll = Content.Pictures.Characters.Doll;

namespace Content;

/// <summary>What lies about on the floor, and the toys that have a life of their own.</summary>
internal static class BedroomToys
{
    public static void AddFloorToys(this Stage room)
    {
        room.Rug(Rug, 1310, 694);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1110, 706, high: 50).Tapped.Hops();
        room.Person(Cast.Noor, 1310, 738);
        room.Toy(Pillow, Stuff.Cloth, 1450, 722).Tapped.Puffs(Puff.Dust, 0, -40);
        room.Toy(BabyBottle, Stuff.Plastic, 2010, 712).Sipped();
        room.Toy(Icons.Duck, Stuff.Plastic, 2290, 720, high: 60).Named("Squeaky duck").Squeezable();

        room.Rug(Rug, 3690, 700);
        room.Toy(Icons.YoYo, Stuff.Wood, 3150, 728, high: 52).Says(Sounds.Tap.Spin).Tapped.Hops();
        room.Toy(Pillow, Stuff.Cloth, 3290, 724).Named("Whoopee pillow").Says(Sounds.Body.Toot).Tapped.Puffs(Puff.Dust, 50, -20);
        room.Toy(Icons.NestingDolls, Stuff.Wood, 4030, 728, high: 50).Says(Sounds.Voice.Baby.Giggle).Tapped.Swings();

        room.Toy(Icons.Drum, Stuff.Wood, 4500, 730, high: 60).Says(Sounds.Play.Drum, Sounds.Play.DrumRoll);
        room.Toy(Icons.Trumpet, Stuff.Metal, 4620, 704, high: 66).StandingOn(20).ShadowMoved(-18, 0)
            .Says(Sounds.Play.Trumpet).Tapped.Puffs(Puff.Notes, 0, -50);
        room.AddCar(4330, 734);
        room.AddWand(5190, 740);
        room.AddRobot(5520, 746);
    }

    /// <summary>At a tap the lid opens and the rabbit dances to the tune, until the next tap.</summary>
    public static void AddMusicBox(this ToyHolder holder, float x)
    {
        Piece shut = null!;
        Toy box = holder.Toy("Music box", Stuff.Wood, x, 0, look => shut = look.Put(MusicBoxClosed)).Says(Sounds.Door.LidOpen);
        Piece open = box.Look.Thing("Open").Layers(MusicBoxOpen), dancer = open.Put(MusicBoxDancer, 0, -30);
        box.Refit().Tapped.Flips(box.Root.Switch().Hides(shut).Shows(open).Sways(dancer, degrees: 14)
            .Streams(Puff.Notes, 0, -80, perSecond: 1));

        DraggableActionAudioControl tune = box.Root.Add<DraggableActionAudioControl>();
        (tune.triggerType, tune.control) =
            (TriggerType.TapToggle, new() { clip = Sounds.Music.MusicBox, loop = true, lockController = true });
    }

    /// <summary>It squeaks as soon as a finger presses it.</summary>
    private static void Squeezable(this Toy toy)
    {
        DraggableActionAudioControl squeak = toy.Says(Sounds.Animal.Duck).Root.Add<DraggableActionAudioControl>();
        (squeak.triggerType, squeak.control) =
            (TriggerType.PointerDownUp, new() { clip = Sounds.Toy.Squeak, lockController = true });
    }

    /// <summary>She sits, sleeps and wears a hat as people do.</summary>
    public static void AddClothDoll(this ToyHolder holder)
    {
        const float SIZE = 0.56f, SEAT = 12;
        Piece head = null!;
        Toy doll = holder.Toy("Cloth doll", Stuff.Plush, 0, 0, look =>
        {
            Piece hips = look.Thing("Hips", 0, -SEAT).Scaled(SIZE);
            hips.Put(Doll.LegSitting, -15, 0).Mirrored();
            hips.Put(Doll.LegSitting, 15, 0);
            hips.Put(Doll.Torso);
            hips.Put(Doll.Arm, -18, -52).Mirrored().Turned(24);
            hips.Put(Doll.Arm, 18, -52).Turned(-24);
            head = hips.Thing("Head", 0, -64).Scaled(0.92f).Layers(Doll.Head, Doll.Hair);
        });
        doll.Doll().Says(Sounds.Voice.Baby.Giggle).Tapped.Swings(head).Puffs(Puff.Hearts, 0, -120);
        new Holder(head.Thing("Hat Socket", 0, -92), Board.Box(0, -10, 260, 220), SocketTagValues.CHARACTER_HAT).Swapping()
            .Sounding(Sounds.Handle.Dress);
    }

    private static void AddCar(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        Toy car = room.Toy("Toy car", Stuff.Wood, x, y, look =>
            wheels = [look.Layers(CarBody).Put(CarWheel, -32, -15), look.Put(CarWheel, 34, -15)]);
        car.Says(Sounds.Vehicle.Honk).Rolls(wheels);
    }

    /// <summary>It waves at a tap, and never says the same thing twice running.</summary>
    private static void AddRobot(this Stage room, float x, float y)
    {
        Piece left = null!, right = null!, head = null!;
        Toy robot = room.Toy("Robot", Stuff.Metal, x, y, look =>
        {
            (left, right) = (look.Thing("Left arm", -31, -58), look.Thing("Right arm", 31, -58).Layers(RobotArm));
            left.Put(RobotArm).Mirrored();
            head = look.Layers(RobotBody).Put(RobotHead, 0, -75);
        });
        DataHolderAudio phrases = head.Add<DataHolderAudio>();
        phrases.values = [.. Sounds.Toy.RobotPhrases.Clips()];
        robot.Says(Sounds.Switch.Button).Tapped.Swings(head).Swings(left, degrees: -110).Swings(right, degrees: 110)
            .Event.WireCall(() => phrases.PlayRandom(1, true, false));
    }
}
