using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Plants;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>What grows and stands on the puzzle island between its riddles, and the monkeys in it.</summary>
internal static class IslandStones
{
    private static readonly Puff _petals = new(
        "Hibiscus petals",
        new(Icons.Hibiscus) { Count = 4, Size = 0.26f, Speed = 0.7f, Gravity = 0.35f, Seconds = 1.1f, Fan = 80, Spin = 120 });

    private static readonly Asset<GameObject> _hibiscus = Flowers.Hibiscus.Template("Picked hibiscus");
    private static readonly Asset<GameObject>[] _eggs = [NewEgg("Blue", 0x9fdcf0), NewEgg("Pink", 0xffd0dc), NewEgg("Yellow", 0xfff0b4)];

    private static readonly Asset<GameObject> _monkey = Toy.Template(
        "Swinging monkey", () => SittingAnimals.New("Swinging monkey", Sounds.Isle.Monkey, size: 0.6f, MonkeySit, MonkeyCatch1, MonkeyCatch2));

    public static void AddIslandStones(this Stage room)
    {
        room.Stand("Palm", PuzzleIsland.STEPS + 92, 596, shadow: 36).GrowsPalm(Palm1, Palm1Snow, leaves: (30, -460), coconuts: (33, -411));
        room.Stand("Palm", 4452, 596, shadow: 36).GrowsPalm(Palm2, Palm2Snow, leaves: (-30, -360), coconuts: (-35, -311));
        room.AddSleepyHead(562);
        room.AddRopeBridge(918, 282);
        room.AddSteps(PuzzleIsland.STEPS, 608);
        room.AddBush(Fern, 2110, 600, 0.8f, Puff.Leaves);
        room.AddBush(HibiscusBush, 2452, 600, 0.62f, _petals).Dispenses(_hibiscus);
        room.AddBush(BigLeaf, 4200, 602, 0.8f, Puff.Leaves);
        room.AddRock(Rock1, 1420, 660, high: 60);
        room.AddRock(Rock2, 4444, 700, high: 32);
        room.AddRock(Rock2, 3130, 640, high: 32);
        Piece log = room.Stand("Log", 4238, 734, shadow: 90).Layers(LogSeat).Answers(Sounds.Tap.Wood);
        log.Chair(0, -80, width: 170).Person(PuzzleIslanders.Professor).Holds(Telescopes.MagnifyingGlass);
        room.Thing("Cave's roof", PuzzleIsland.CAVE + 10, 416).AtDepth(605)
            .AddMonkey("Sleeping monkey", 0, 0, 0.72f, MonkeyAsleep, MonkeySit).Puffs(Puff.Leaves, 0, -20);
        room.AddVines();
    }

    private static Piece AddBush(this Stage room, Picture look, float x, float y, float size, Puff leaves) =>
        room.Stand(look.Value.Name, x, y).Thing("Leaves").Scaled(size).Layers(look)
            .Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(leaves, 0, -60).Owner;

    private static void AddRock(this Stage room, Picture look, float x, float y, float high) =>
        room.Stand(look.Value.Name, x, y, shadow: 40).Layers(look).Answers(Sounds.Drop.Stone).Shelf(-32, 26, -high);

    private static Asset<GameObject> NewEgg(string name, int color) => Toy.Template($"{name} egg", () =>
    {
        Toy egg = Eggs.White.New();
        egg.FirstPicture.Tinted(Color.Hex(color));
        return egg;
    });

    // It wakes up a little at each knock, and falls asleep again. It eats even so.
    private static void AddSleepyHead(this Stage room, float x)
    {
        Piece head = room.Stand("Sleepy head", x, 604, shadow: 120);
        Piece face = head.Put(StoneHeadSleep);
        head.Tapped().Cycles(face, StoneHeadSleep, StoneHeadSmile, StoneHeadLaugh).Wobbles().Sounds(Sounds.Isle.Stone)
            .Puffs(Puff.Dust, 0, -300);
        head.AddMouth(0, -74, width: 130, height: 80).WithoutPreview().Entered.Wobbles(head);
        head.Thing("Nest", -38, -332).TouchArea(0, 0, 90, 44).Dispenses(_eggs).Sounds(Sounds.Tap.Rustle);
        head.Shelf(-84, 78, -322);
        head.Footing(30, -322).ForChildren();
    }

    private static void AddRopeBridge(this Stage room, float x, float y)
    {
        Piece bridge = room.Thing("Rope bridge", x, y).AtDepth(610);
        Piece back = bridge.Thing("Rope behind").Layers(BridgeBack);
        back.TouchArea(0, 30, 640, 60).Pressed().Swings(bridge, degrees: 2).Sounds(Sounds.Isle.Rope);
        bridge.Footing(-98, 26).ForChildren().Person(PuzzleIslanders.Swinger);
        bridge.Footing(90, 28).ForChildren().Person(PuzzleIslanders.Balancer);
        bridge.AddMonkey("Bridge monkey", 236, 18, 0.6f, MonkeySit, MonkeyCatch1, MonkeyCatch2);
        foreach ((float left, float right, float sag) in (ReadOnlySpan<(float, float, float)>)[(-290, -190, 16), (-190, 190, 27), (190, 290, 16)])
            bridge.Shelf(left, right, sag).MadeOf(Grounds.Wood);
        bridge.Footing(-196, 18).ForChildren();
        bridge.Footing(-4, 30).ForChildren();
        bridge.Put(BridgeFront);
    }

    private static void AddSteps(this Stage room, float x, float y)
    {
        Piece steps = room.Stand("Steps", x, y, shadow: 150).Layers(Steps);
        steps.Shelf(-146, -84, -42);
        steps.Shelf(-76, 72, -130);
        steps.AddMonkey("Hungry monkey", -6, -132, 0.9f, MonkeyEat1, MonkeyEat2).Sounds(Sounds.Food.Munch[0]);
        Piece bowl = steps.Thing("Fruit bowl", 88, -44);
        bowl.Layers(FruitBowlBack);
        Holder fruit = bowl.Container(0, -22, 110, reach: 70);
        fruit.Toy(Foods.Pineapple, -22);
        fruit.Toy(Foods.Mango, 4);
        fruit.Toy(Foods.Banana, 26);
        bowl.Thing("Rim").Layers(FruitBowlFront);
    }

    private static Moment AddMonkey(this Piece place, string name, float x, float y, float size, params Picture[] poses) =>
        place.AnimalPlace(x, y).Take(SittingAnimals.New(name, Sounds.Isle.Monkey, size, poses)).Tapped;

    private static void AddVines(this Stage room)
    {
        Piece garland = room.Thing("Garland", 1650, 0).Layers(Garland);
        garland.Dispenses(_hibiscus).Swings(degrees: 3).Sounds(Sounds.Tap.Rustle).Puffs(_petals, 0, 50);
        room.AddVine(Vine1, 3620);
        room.AddVine(Vine2, 3690);
        room.AddVine(Vine1, 4290);

        // It swings as long as the child likes.
        Piece vine = room.Thing("Monkey's vine", 3060, -10).Layers(Vine1);
        Piece monkey = vine.Thing("Swinging monkey", 4, 108);
        Piece body = monkey.Put(MonkeySwing1).Scaled(0.8f);
        monkey.Eats().Pressed()
            .Cycles(body, MonkeySwing1, MonkeySwing2).Swings(vine, degrees: 24, seconds: 2.4f).Sounds(Sounds.Isle.Monkey);
        monkey.ComesAlong(_monkey);
    }

    private static void AddVine(this Stage room, Picture look, float x)
    {
        Piece vine = room.Thing(look.Value.Name, x, -10).Layers(look);
        vine.Dispenses(_hibiscus).Swings(degrees: 10).Sounds(Sounds.Tap.Rustle).Puffs(_petals, 0, 150);
        vine.AnimalPlace(0, -Board.Pixels(look.DrawnArea.Min.Y) - 16).Choosy();
    }
}
