using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// A counter with a menu. An ordered dish comes out from under a silver lid, rides along on a belt, and stops there. At the next order it
/// rides on, and drops off the belt's end.
/// </summary>
public static class OrderCounters
{
    // The names by which the parts of the counter are found at each visit. Saved rooms contain them, so they can't be changed.
    private const string COUNTER = "Order counter";
    private const string ORDER_BUTTON = "Order counter/Order";
    private const string MENU = "Order counter/Row";
    private const string LID = "Order counter/Lid";

    private const int TILE_COUNT = 4;
    private const int BELT_PARTS = 4;

    // Pixels from the middle of the counter's foot. Negative y are above the foot.
    private const float TILE_WIDTH = 200;
    private const float LEFT_TILE_X = -(TILE_COUNT - 1) / 2f * TILE_WIDTH; // also the middle of the menu and of its button
    private const float LID_X = LEFT_TILE_X + 340;
    private const float TOP_Y = -118;
    private const float MENU_Y = TOP_Y - 81;
    private const float ORDER_BUTTON_Y = -56;
    private const float BELT_Y = -140;
    private const float DISH_Y = -146; // the feet of the dishes on the belt

    // The way of a dish: pixels to the right of the lid, under which it appears.
    private const float BELT_PART_WIDTH = 100;
    private const float BELT_START = -60;
    private const float FIRST_STOP = 140;
    private const float BELT_END = BELT_START + BELT_PARTS * BELT_PART_WIDTH;
    private const float DROP = BELT_END + 10; // where a dish drops off the belt

    private static readonly Picture[] _menu = [SpaghettiOctopus1, JellyMedusa1, SandwichBoat1, BreadTurtle1, BiscuitsShell1, IcePearl1];

    // Nothing reads this field. Declaring it makes the counter work at each visit.
    private static readonly Fitting _counter = Fitting.AtEachVisit<CorvelleFoodSpawner>(COUNTER, (counter, props) =>
    {
        counter.foodPrefabs = [.. _menu.Select(SeaDishes.TemplateOf)];
        counter.holdingSpawner = props.Find<HoldingSimpleSpawner>(LID);
        counter.scrollable = props.Find<Scrollable>(MENU);
        counter.okClikable = props.Find<Clickable>(ORDER_BUTTON);
        counter.hasConveyor = true;
        counter.firstStepXLocal = Board.Units(FIRST_STOP);
        counter.secondStepXLocal = Board.Units(DROP);
    });

    /// <summary>Adds a counter of four tiles.</summary>
    /// <param name="x">The middle of the left tile.</param>
    /// <param name="behind">Adds the people behind the counter. Their positions count from the middle of the counter.</param>
    /// <returns>The free part of the counter's top.</returns>
    public static Surface AddOrderCounter(this Stage room, float x, float y, Action<Piece> behind)
    {
        const float HALF_WIDTH = TILE_COUNT * TILE_WIDTH / 2;

        float middleX = x - LEFT_TILE_X;
        Piece counter = room.AddFurniture(COUNTER, middleX, y, shadowRadius: HALF_WIDTH + 10).FindableAs(COUNTER);
        behind(counter);
        Piece front = counter.AddGroup("Front");
        for (int i = 0; i < TILE_COUNT; i++) front.Put(Counter, LEFT_TILE_X + i * TILE_WIDTH);
        front.Put(CounterEndLeft, -HALF_WIDTH);
        front.Put(CounterEndRight, HALF_WIDTH);
        front.WobblesWhenPressed(Sounds.Tap.Wood);

        Surface top = counter.AddShelf(left: LEFT_TILE_X + 90, right: LEFT_TILE_X + 270, y: TOP_Y);
        counter.AddBelt();
        Piece lid = counter.AddLid();
        Moment ordered = counter.AddRoundButton(ButtonOk, ButtonOkPressed, LEFT_TILE_X, ORDER_BUTTON_Y);
        ordered.Sounds(Sounds.Bell.Desk).Hops(lid, height: 26).CountsAsTap();
        ordered.Owner.Scaled(1.24f).FindableAs(ORDER_BUTTON);
        Scrollable menu = counter.AddDishMenu(LEFT_TILE_X, MENU_Y, DishMenus.AddPicture, _menu).Row;
        FindableObjects.MakeFindable(menu.GameObject, MENU);
        return top;
    }

    /// <summary>Adds the belt. It runs until a new dish is at its first stop.</summary>
    private static void AddBelt(this Piece counter)
    {
        Switch running = counter.AddSwitch().Loops(Sounds.Handling.Rolling, volume: 0.4f);
        running.TurnsOffAfter(Board.Units(FIRST_STOP) / CorvelleFoodSpawner.SPEED_TO_FIRST_STOP);
        for (int i = 0; i < BELT_PARTS; i++)
        {
            Piece part = counter.Put(Belt1, LID_X + BELT_START + (i + 0.5f) * BELT_PART_WIDTH, BELT_Y);
            running.Animates(part, secondsEach: 0.1f, Belt1, Belt2, Belt3, Belt4);
        }
        counter.Put(BeltEndLeft, LID_X + BELT_START, BELT_Y);
        counter.Put(BeltEndRight, LID_X + BELT_END, BELT_Y);
        counter.AddShelf(left: LID_X + BELT_START, right: LID_X + BELT_END - 10, y: DISH_Y);
        counter.AddDishMaker(running);
    }

    /// <summary>Adds the lid that covers the beginning of the belt.</summary>
    private static Piece AddLid(this Piece counter)
    {
        Piece lid = counter.AddGroup("Lid", LID_X, DISH_Y);
        lid.Put(Cloche).Scaled(0.9f);
        lid.Pressed().Hops(height: 16).Sounds(Sounds.Tap.Metal);
        return lid;
    }

    /// <summary>Adds what makes a new dish under the lid at each order, and holds all dishes on the belt.</summary>
    /// <param name="running">Is turned on for each dish, to let the belt run for a while.</param>
    private static void AddDishMaker(this Piece counter, Switch running)
    {
        Piece start = counter.AddGroup("Under the lid", LID_X, DISH_Y).FindableAs(LID);
        Rect wholeBelt = Board.Box(DROP / 2, 75, width: DROP + 50, height: 240); // from the lid to the drop, and a little beyond both
        Holder dishes = new Holder(start, wholeBelt, SeaDishes.MachineTag)
            .Capacity(SocketBase.UNLIMITED).WithoutPreview().ClosedToFingers();
        HoldingSimpleSpawner maker = dishes.Add<HoldingSimpleSpawner>();
        maker.item = SeaDishes.TemplateOf(_menu[0]); // CorvelleFoodSpawner replaces this by the dish that is ordered
        maker.MakesProductsAt(start.Transform);
        maker.onlySpawnInEmptyTransforms = false; // the dishes on the belt don't keep a new one from coming
        maker.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        maker.ItemSpawned.Wire(running.State.Execute);
    }
}
