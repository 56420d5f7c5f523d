using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Plants;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>
/// What grows and stands between the riddles of the puzzle island: palms, bushes, rocks and vines, a sleeping stone head, and a rope bridge
/// and steps with monkeys on them.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the island; those of leaves and coconuts count from the foot of their palm.
/// </remarks>
internal static class PuzzleIslandNature
{
    private static readonly Puff _petals = new(
        "Hibiscus petals",
        new(Icons.Hibiscus)
        {
            Count = 4,
            Size = 0.26f,
            Speed = 0.7f,
            Gravity = 0.35f,
            Seconds = 1.1f,
            SpreadDegrees = 80,
            SpinDegreesPerSecond = 120,
        });

    // What a child can take out of the scenery: flowers, eggs from the nest, and the monkey that swings on a vine.
    private static readonly Asset<GameObject> _hibiscus = Flowers.Hibiscus.Template("Picked hibiscus");
    private static readonly Asset<GameObject>[] _eggs = [NewEgg("Blue", 0x9fdcf0), NewEgg("Pink", 0xffd0dc), NewEgg("Yellow", 0xfff0b4)];
    private static readonly Asset<GameObject> _takenMonkey = Toy.Template("Swinging monkey", () =>
        SittingAnimals.New("Swinging monkey", Sounds.PuzzleIsland.Monkey, size: 0.6f, MonkeySit, MonkeyCatch1, MonkeyCatch2));

    public static void AddPuzzleIslandNature(this Stage room)
    {
        room.AddFurniture("Palm", PuzzleIsland.STEPS_X + 92, 596, shadowRadius: 36)
            .GrowsPalm(Palm1, Palm1Snow, leaves: (30, -460), coconuts: (33, -411));
        room.AddFurniture("Palm", 4452, 596, shadowRadius: 36).GrowsPalm(Palm2, Palm2Snow, leaves: (-30, -360), coconuts: (-35, -311));
        room.AddSleepingStoneHead(562);
        room.AddRopeBridge(918, 282);
        room.AddSteps(PuzzleIsland.STEPS_X, 608);
        room.AddBush(Fern, 2110, 600, size: 0.8f, Puff.Leaves);
        room.AddBush(HibiscusBush, 2452, 600, size: 0.62f, _petals).Dispenses(_hibiscus);
        room.AddBush(BigLeaf, 4200, 602, size: 0.8f, Puff.Leaves);
        room.AddRock(Rock1, 1420, 660, height: 60);
        room.AddRock(Rock2, 4444, 700, height: 32);
        room.AddRock(Rock2, 3130, 640, height: 32);

        room.AddLog(4238, 734);
        room.AddMonkeyOnCave();
        room.AddVines();
    }

    private static void AddLog(this Stage room, float x, float y)
    {
        Piece log = room.AddFurniture("Log", x, y, shadowRadius: 90).Layers(LogSeat).WobblesWhenPressed(Sounds.Tap.Wood);
        log.AddChair(0, -80, width: 170).AddPerson(PuzzleIslanders.Professor).Holds(Telescopes.MagnifyingGlass);
    }

    private static void AddMonkeyOnCave(this Stage room)
    {
        Piece caveRoof = room.AddGroup("Cave's roof", PuzzleIsland.CAVE_X + 10, 416);
        caveRoof.DrawnAsIfAtY(PuzzleIsland.FOOT_Y + 1); // just in front of the cave
        Moment monkeyTapped = caveRoof.AddMonkey("Sleeping monkey", 0, 0, size: 0.72f, MonkeyAsleep, MonkeySit);
        monkeyTapped.Puffs(Puff.Leaves, 0, -20);
    }

    /// <summary>Adds a bush that rustles at a touch.</summary>
    /// <param name="leaves">What flies up from the bush then.</param>
    private static Piece AddBush(this Stage room, Picture look, float x, float y, float size, Puff leaves)
    {
        Piece bush = room.AddFurniture(look.Value.Name, x, y).AddGroup("Leaves").Scaled(size).Layers(look);
        bush.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(leaves, 0, -60);
        return bush;
    }

    /// <summary>Adds a rock on which things stand, <paramref name="height"/> pixels above its foot.</summary>
    private static void AddRock(this Stage room, Picture look, float x, float y, float height) =>
        room.AddFurniture(look.Value.Name, x, y, shadowRadius: 40).Layers(look).WobblesWhenPressed(Sounds.Drop.Stone)
            .AddShelf(left: -32, right: 26, y: -height);

    private static Asset<GameObject> NewEgg(string name, int color) => Toy.Template($"{name} egg", () =>
    {
        Toy egg = Eggs.White.New();
        egg.FirstPicture.Tinted(Color.Hex(color));
        return egg;
    });

    /// <summary>Adds a sleeping stone head. It smiles at the first tap, laughs at the next, and then sleeps again.</summary>
    private static void AddSleepingStoneHead(this Stage room, float x)
    {
        Piece head = room.AddFurniture("Sleepy head", x, PuzzleIsland.FOOT_Y, shadowRadius: 120);
        Piece face = head.Put(StoneHeadSleep);
        head.Tapped().Cycles(face, StoneHeadSleep, StoneHeadSmile, StoneHeadLaugh).Wobbles().Sounds(Sounds.PuzzleIsland.Stone)
            .Puffs(Puff.Dust, 0, -300);

        Holder mouth = head.AddMouth(0, -74, width: 130, height: 80).WithoutPreview();
        mouth.HeldOver.Wobbles(head); // as soon as food is held there

        // On top of the head there is a nest, and room for things and for a child.
        Piece nest = head.AddGroup("Nest", -38, -332).TouchArea(0, 0, width: 90, height: 44);
        nest.Dispenses(_eggs).Sounds(Sounds.Tap.Rustle);
        head.AddShelf(left: -84, right: 78, y: -322);
        head.AddFoothold(30, -322).ForChildren();
    }

    /// <summary>Adds a rope bridge high up, on which four children, a monkey and things can be. It sways at a touch.</summary>
    private static void AddRopeBridge(this Stage room, float x, float y)
    {
        Piece bridge = room.AddGroup("Rope bridge", x, y).DrawnAsIfAtY(610); // in front of the totems, which stand below it
        Piece back = bridge.AddGroup("Rope behind").Layers(BridgeBack);
        back.TouchArea(0, 30, width: 640, height: 60).Pressed().Swings(bridge, degrees: 2).Sounds(Sounds.PuzzleIsland.Rope);
        bridge.AddFoothold(-98, 26).ForChildren().AddPerson(PuzzleIslanders.Swinger);
        bridge.AddFoothold(90, 28).ForChildren().AddPerson(PuzzleIslanders.Balancer);
        bridge.AddMonkey("Bridge monkey", 236, 18, size: 0.6f, MonkeySit, MonkeyCatch1, MonkeyCatch2);

        // The bridge sags in the middle, so it takes three level boards.
        bridge.AddShelf(left: -290, right: -190, y: 16).MadeOf(Grounds.Wood);
        bridge.AddShelf(left: -190, right: 190, y: 27).MadeOf(Grounds.Wood);
        bridge.AddShelf(left: 190, right: 290, y: 16).MadeOf(Grounds.Wood);
        bridge.AddFoothold(-196, 18).ForChildren();
        bridge.AddFoothold(-4, 30).ForChildren();
        bridge.Put(BridgeFront);
    }

    /// <summary>Adds steps of stone, with a monkey on the upper one and a bowl of fruit on the lower one.</summary>
    private static void AddSteps(this Stage room, float x, float y)
    {
        Piece steps = room.AddFurniture("Steps", x, y, shadowRadius: 150).Layers(Steps);
        steps.AddShelf(left: -146, right: -84, y: -42);
        steps.AddShelf(left: -76, right: 72, y: -130);
        steps.AddMonkey("Hungry monkey", -6, -132, size: 0.9f, MonkeyEat1, MonkeyEat2).Sounds(Sounds.Food.Munch[0]);
        Piece bowl = steps.AddGroup("Fruit bowl", 88, -44);
        bowl.Layers(FruitBowlBack);
        Holder fruit = bowl.AddContainer(0, -22, width: 110, reachAbove: 70);
        fruit.AddToy(Foods.Pineapple, -22);
        fruit.AddToy(Foods.Mango, 4);
        fruit.AddToy(Foods.Banana, 26);
        bowl.AddGroup("Rim").Layers(FruitBowlFront);
    }

    /// <summary>Adds a monkey that a child can take off its place. At each tap it takes the next of its poses.</summary>
    /// <returns>The moment of a tap.</returns>
    private static Moment AddMonkey(this Piece place, string name, float x, float y, float size, params Picture[] poses) =>
        place.AddAnimalSpot(x, y).AddToy(SittingAnimals.New(name, Sounds.PuzzleIsland.Monkey, size, poses)).Tapped;

    private static void AddVines(this Stage room)
    {
        Piece garland = room.AddGroup("Garland", 1650, 0).Layers(Garland);
        garland.Dispenses(_hibiscus).Swings(degrees: 3).Sounds(Sounds.Tap.Rustle).Puffs(_petals, 0, 50);
        room.AddVine(Vine1, 3620);
        room.AddVine(Vine2, 3690);
        room.AddVine(Vine1, 4290);
        room.AddSwingingMonkey(3060);
    }

    /// <summary>Adds a monkey that swings on a vine at each touch, and that a child can take.</summary>
    private static void AddSwingingMonkey(this Stage room, float x)
    {
        Piece vine = room.AddGroup("Monkey's vine", x, -10).Layers(Vine1);
        Piece monkey = vine.AddGroup("Swinging monkey", 4, 108);
        Piece body = monkey.Put(MonkeySwing1).Scaled(0.8f);
        monkey.Eats();
        monkey.Pressed().Cycles(body, MonkeySwing1, MonkeySwing2).Swings(vine, degrees: 24, seconds: 2.4f)
            .Sounds(Sounds.PuzzleIsland.Monkey);
        monkey.CanBePulledOut(_takenMonkey);
    }

    /// <summary>Adds a vine that gives a flower at a touch. A monkey can sit at its lower end.</summary>
    private static void AddVine(this Stage room, Picture look, float x)
    {
        Piece vine = room.AddGroup(look.Value.Name, x, -10).Layers(look);
        vine.Dispenses(_hibiscus).Swings(degrees: 10).Sounds(Sounds.Tap.Rustle).Puffs(_petals, 0, 150);

        float lowerEnd = -Board.Pixels(look.DrawnArea.Min.Y);
        vine.AddAnimalSpot(0, lowerEnd - 16).RequiresExactAim();
    }
}
