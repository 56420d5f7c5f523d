using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// A counter with a menu: what is ordered comes out from under a silver lid, rides along on a belt, and waits until the next
/// one is ordered.
/// </summary>
public static class OrderCounters
{
    private const string COUNTER = "Order counter";
    private const string ORDER = "Order counter/Order";
    private const string ROW = "Order counter/Row";
    private const string LID = "Order counter/Lid";
    private const float TILE = 200; // pixels
    private const float TOP = -118; // pixels
    private const float BELT = -140; // pixels
    private const float DISHES = -146; // pixels
    // From the lid.
    private const float FIRST_STOP = 140;
    private const float END = 350;
    private const float RUNS_FOR = 1.4f; // seconds: until a dish is at the first stop

    private static readonly Picture[] _menu = [SpaghettiOctopus1, JellyMedusa1, SandwichBoat1, BreadTurtle1, BiscuitsShell1, IcePearl1];

    private static readonly Fitting _works = Fitting.Of<CorvelleFoodSpawner>(COUNTER, (counter, props) =>
    {
        counter.foodPrefabs = [.. _menu.Select(SeaDishes.Fresh)];
        counter.holdingSpawner = props.Find<HoldingSimpleSpawner>(LID);
        counter.scrollable = props.Find<Scrollable>(ROW);
        counter.okClikable = props.Find<Clickable>(ORDER);
        counter.hasConveyor = true;
        counter.firstStepXLocal = Board.Units(FIRST_STOP);
        counter.secondStepXLocal = Board.Units(END);
    });

    /// <param name="x">The middle of its left tile of four.</param>
    /// <param name="behind">Adds who stands behind it; positions count from its middle.</param>
    /// <returns>Its free top.</returns>
    public static Surface AddOrderCounter(this Stage room, float x, float y, Action<Piece> behind)
    {
        const float LEFT = -1.5f * TILE;
        const float HALF = 2 * TILE;

        Piece counter = room.Stand(COUNTER, x - LEFT, y, shadow: HALF + 10).Marked(COUNTER);
        behind(counter);
        Piece front = counter.Thing("Front");
        for (int i = 0; i < 4; i++) front.Put(Counter, LEFT + i * TILE);
        front.Put(CounterEndLeft, -HALF);
        front.Put(CounterEndRight, HALF);
        front.Answers(Sounds.Tap.Wood);

        Surface top = counter.Shelf(LEFT + 90, LEFT + 270, TOP);
        Piece lid = counter.AddBelt(LEFT + 340);
        Moment ordered = counter.RoundButton(ButtonOk, ButtonOkPressed, LEFT, -56).Sounds(Sounds.Bell.Desk).Hops(lid, height: 26);
        ordered.CountsAsTap().Owner.Scaled(1.24f).Marked(ORDER);
        Scrollable row = counter.AddDishMenu(LEFT, TOP - 81, DishMenus.Show, _menu).Row;
        Fittings.Mark(row.GameObject, ROW);
        return top;
    }

    /// <returns>The lid at its start.</returns>
    private static Piece AddBelt(this Piece counter, float x)
    {
        Switch running = counter.Switch().Loops(Sounds.Handle.Rolling, 0.4f);
        running.Lasts(RUNS_FOR);
        for (int i = 0; i < 4; i++) running.Flickers(counter.Put(Belt1, x - 10 + i * 100, BELT), 0.1f, Belt1, Belt2, Belt3, Belt4);
        counter.Put(BeltEndLeft, x - 60, BELT);
        counter.Put(BeltEndRight, x + 340, BELT);
        counter.Shelf(x - 60, x + END - 20, DISHES);

        Piece start = counter.Thing("Under the lid", x, DISHES).Marked(LID);
        Holder dishes = new Holder(start, Board.Box(175, 75, 400, 240), SeaDishes.InMachine)
            .For(SocketBase.UNLIMITED).WithoutPreview().Closed();
        HoldingSimpleSpawner kitchen = dishes.Add<HoldingSimpleSpawner>();
        kitchen.item = SeaDishes.Fresh(_menu[0]);
        kitchen.spawnTransform = start.Transform;
        kitchen.beginFallAfter = false;
        kitchen.spawnTimeLimit = 0;
        kitchen.onlySpawnInEmptyTransforms = false;
        kitchen.destroyAfterSeconds = Supplies.COPIES_LAST;
        kitchen.ItemSpawned.Wire(running.State.Execute);

        Piece lid = counter.Thing("Lid", x, DISHES);
        lid.Put(Cloche).Scaled(0.9f);
        lid.Pressed().Hops(height: 16).Sounds(Sounds.Tap.Metal);
        return lid;
    }
}
