using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>
/// A hollow log full of insects, and a jar to collect them. At each touch of the log, an insect flies out. A touch on the insect catches
/// it, and puts it into the jar as a toy.
/// </summary>
public static class Insects
{
    private const float WING_BEAT_SECONDS = 0.07f;
    private const float FLYING_SPEED = 1.4f; // units a second
    private const float RESTING_SECONDS = 3; // at each goal

    // The hole in the log, from which the insects fly out, in pixels from the log's foot.
    private const float HOLE_X = -80;
    private const float HOLE_Y = -40;

    /// <summary>The tag by which the jar takes insects.</summary>
    private static readonly Asset<SocketTag> _jar = SocketTagValues.DefineTag("INSECT_JAR");

    /// <summary>Adds a log at this position, and its jar.</summary>
    /// <param name="jar">Where the jar stands.</param>
    /// <param name="goals">The points to which the insects fly. Each insect begins with the first one.</param>
    public static void AddInsects(this Stage room, float x, float y, (float X, float Y) jar, params (float X, float Y)[] goals)
    {
        Piece log = room.AddFurniture("Insect log", x, y, shadowRadius: 90);
        Piece wood = log.AddGroup("Wood").Layers(LogBack, LogFront);
        log.AddShelf(left: -78, right: 72, y: -76);
        Holder insideJar = room.AddJar(jar.X, jar.Y);

        Transform[] goalPoints = [.. goals.Select(goal => room.AddGroup("Insects' goal", goal.X, goal.Y).Transform)];
        Q20InsectSpawner home = log.Add<Q20InsectSpawner>();
        home.firstDestination = goalPoints[0];
        home.targetDestinations = goalPoints;
        home.parentTransform = insideJar.Transform; // a flying insect is a child of the jar into which it goes when it is caught
        home.insectsToSpawn = log.AddKinds();

        ActionTransform shaking = wood.AddShaking();
        home.actionTransform = shaking; // at the end of each, the spawner sends out an insect
        log.TouchArea(10, -46, width: 180, height: 100)
            .Pressed().Sounds(Sounds.Tap.Wood).Puffs(Puff.Leaves, -60, -50).Does(shaking.Execute);
    }

    /// <summary>Adds a movement that tilts the log. At its end, the log turns upright again.</summary>
    private static ActionTransform AddShaking(this Piece wood)
    {
        ActionTransform shaking = Motions.Turn(wood, degrees: 3, seconds: 0.15f, EaseType.EaseInOut);
        Motions.EndOf(shaking).Wire(shaking.Revert);
        return shaking;
    }

    /// <summary>Adds a jar for three insects. If it is full, the oldest one makes room for a new one.</summary>
    private static Holder AddJar(this Stage room, float x, float y)
    {
        Piece jar = room.AddFurniture("Insect jar", x, y, shadowRadius: 36).Layers(JarBack);
        Holder inside = jar.AddContainer(0, -12, width: 60, reachAbove: 110).TakesOnly(_jar).Capacity(3).DropsOldestWhenFull();
        jar.Put(JarFront);
        jar.TouchArea(0, -54, width: 80, height: 110).KeepsRoomFromSliding().WobblesWhenPressed(Sounds.Tap.Glass);
        return inside;
    }

    /// <summary>Adds a hidden insect of each kind to the log. Those that fly out are copies of these.</summary>
    private static Q20Insect[] AddKinds(this Piece log)
    {
        Q20Insect firefly = log.AddKind("Firefly", Firefly, FireflyFlying1, FireflyFlying2);
        Q20Insect ladybird = log.AddKind("Ladybird", Ladybird, LadybirdFlying1, LadybirdFlying2);
        Q20Insect dragonfly = log.AddKind("Dragonfly", Dragonfly, DragonflyFlying1, DragonflyFlying2);

        Piece glow = Piece.Wrap(firefly.GameObject).Glowing();
        glow.AtNight().Shows(glow.AddLight(14, -6, size: 0.4f));
        return [ladybird, firefly, dragonfly];
    }

    private static Q20Insect AddKind(this Piece log, string name, Picture caught, params Picture[] flying)
    {
        Piece insect = log.AddGroup(name, HOLE_X, HOLE_Y).Hidden();
        Piece inTheAir = insect.AddGroup("Flying");
        insect.Always().Animates(inTheAir.Put(flying[0]), WING_BEAT_SECONDS, flying);

        // The toy is a hidden part of the insect, and is copied with it. A touch on the copy shows the toy in place of what flies, and
        // Q20Insect puts the toy into the jar.
        Toy toy = Toy.FromPicture(caught, Stuff.Plastic).SoundsWhenTapped(Sounds.Animal.Cricket).FitsInto(_jar).VanishesLater();
        toy.PerchesOnHeads(toy.Outline.Min.Y); // with its lowest point on the head
        toy.Transform.SetParent(insect.Transform, keepWorld: false);
        ActionGameObjectSwap catching = insect.AddSwap(inTheAir, toy.Root);
        insect.TouchArea(0, -14, width: 100, height: 90).Pressed().Sounds(Sounds.Tap.Pop).Does(catching.Execute);

        Q20Insect flight = insect.Add<Q20Insect>();
        flight.draggableTransformer = catching;
        flight.draggableGo = toy.GameObject;
        flight.movementSpeed = FLYING_SPEED;
        flight.waitTimeToNextDestination = RESTING_SECONDS;
        flight.yCurve = AnimationCurve.EaseInOut(0, 0, 1, 1); // how it rises and sinks on its way
        return flight;
    }
}
