using static Content.Pictures.Plants;

namespace Content.Animals;

/// <summary>A hollow log full of insects: shake it and one flies out. At a touch it is caught, and sits in the jar.</summary>
public static class Insects
{
    private const float WING_BEAT = 0.07f; // seconds
    private const float FLIES_AT = 1.4f; // units a second
    private const float RESTS_FOR = 3; // seconds

    private static readonly Asset<SocketTag> _jar = SocketTagValues.DefineTag("INSECT_JAR");

    /// <param name="jar">Where the jar stands.</param>
    /// <param name="goals">Where the insects fly, first of all to the first.</param>
    public static void AddInsects(this Stage room, float x, float y, (float X, float Y) jar, params (float X, float Y)[] goals)
    {
        Piece log = room.Stand("Insect log", x, y, shadow: 90);
        Piece body = log.Thing("Wood").Layers(LogBack, LogFront);
        log.Shelf(-78, 72, -76);
        Piece glass = room.Stand("Insect jar", jar.X, jar.Y, shadow: 36).Layers(JarBack);
        Holder inside = glass.Container(0, -12, 60, reach: 110).Taking(_jar).Capacity(3).Swapping();
        glass.Put(JarFront);
        glass.TouchArea(0, -54, 80, 110).KeepsTheFinger().Answers(Sounds.Tap.Glass);

        Transform[] places = [.. goals.Select(goal => room.Thing("Insects' goal", goal.X, goal.Y).Transform)];
        Q20InsectSpawner home = log.Add<Q20InsectSpawner>();
        home.firstDestination = places[0];
        home.targetDestinations = places;
        home.parentTransform = inside.Transform;
        Q20Insect firefly = log.AddInsect("Firefly", Firefly, FireflyFlying1, FireflyFlying2);
        home.insectsToSpawn =
        [
            log.AddInsect("Ladybird", Ladybird, LadybirdFlying1, LadybirdFlying2), firefly,
            log.AddInsect("Dragonfly", Dragonfly, DragonflyFlying1, DragonflyFlying2),
        ];
        Piece glow = Piece.Wrap(firefly.GameObject).Glowing();
        glow.AtNight().Shows(glow.Light(14, -6, size: 0.4f));

        home.actionTransform = Motions.Turn(body, 3, seconds: 0.15f, EaseType.EaseInOut);
        (home.actionTransform.m_transform.ExecuteEnded ??= new()).Wire(home.actionTransform.Revert);
        log.TouchArea(10, -46, 180, 100).Pressed().Sounds(Sounds.Tap.Wood).Puffs(Puff.Leaves, -60, -50)
            .Does(home.actionTransform.Execute);
    }

    // Hidden in the log, as that from which those that fly are copied.
    private static Q20Insect AddInsect(this Piece log, string name, Picture caught, params Picture[] flying)
    {
        Piece insect = log.Thing(name, -80, -40).Hidden();
        Piece air = insect.Thing("Flying");
        insect.Always().Flickers(air.Put(flying[0]), WING_BEAT, flying);
        Toy toy = Toy.Loose(caught, Stuff.Plastic).Says(Sounds.Animal.Cricket).Tagged(_jar).VanishesLater();
        toy.PerchesOnHeads(toy.Outline.Min.Y);
        toy.Transform.SetParent(insect.Transform, keepWorld: false);
        ActionGameObjectSwap swap = insect.Swap(air, toy.Root);
        insect.TouchArea(0, -14, 100, 90).Pressed().Sounds(Sounds.Tap.Pop).Does(swap.Execute);

        Q20Insect habits = insect.Add<Q20Insect>();
        habits.draggableTransformer = swap;
        habits.draggableGo = toy.GameObject;
        habits.movementSpeed = FLIES_AT;
        habits.waitTimeToNextDestination = RESTS_FOR;
        habits.yCurve = AnimationCurve.EaseInOut(0, 0, 1, 1);
        return habits;
    }
}
