using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>A round window in which one dish of several is seen, with arrows that slide in the next.</summary>
internal static class DishMenus
{
    // Pixels, from the middle of the window.
    private const float APART = 130;
    private const float DISH_BELOW = 42;
    private const float ARROWS = 100;
    private const float FITS_AT = 0.88f; // of a dish's size
    private const float COOKS_FOR = 0.8f; // seconds, until the window has the next

    extension(Piece machine)
    {
        /// <summary>Adds a framed window, by its middle.</summary>
        public (Scrollable Row, Piece Back, Piece On) AddDishMenu(
            float x, float y, Action<Piece, Picture> serve, params Picture[] dishes)
        {
            Piece menu = machine.Thing("Menu", x, y).Layers(MenuBack);
            Scrollable row = menu.AddDishRow(0, 0, serve, dishes);
            menu.Put(MenuFront).Answers(Sounds.Tap.Glass);
            (Piece back, Piece on) = menu.AddArrows(row, -ARROWS, ARROWS, 0);
            return (row, back, on);
        }

        /// <summary>Adds what is behind the glass of a machine that has a window of its own.</summary>
        /// <param name="serve">Puts one dish on its page, by the dish's foot.</param>
        public Scrollable AddDishRow(float x, float y, Action<Piece, Picture> serve, params Picture[] dishes)
        {
            Piece window = machine.Thing("Window", x, y).MasksTo(MenuBack).MasksAll();
            Piece row = window.Thing("Dishes", 0, DISH_BELOW);
            foreach (Picture dish in dishes) serve(row.Thing(dish.Value.Name).Scaled(FITS_AT), dish);
            Scrollable scrolling = row.Add<Scrollable>();
            scrolling.spacing = Board.Units(APART);
            scrolling.loop = true;
            scrolling.duration = 0.3f;
            scrolling.scrollStart = Sounds.Handle.Throw;
            scrolling.scrollVolume = 0.6f;
            return scrolling;
        }

        public (Piece Back, Piece On) AddArrows(Scrollable row, float left, float right, float y) =>
            (machine.RoundButton(ArrowLeft, ArrowLeftPressed, left, y).Does(row.PreviousPage).Owner,
            machine.RoundButton(ArrowRight, ArrowRightPressed, right, y).Does(row.NextPage).Owner);
    }

    /// <summary>A real dish, and always another once that is served. What is eaten of the first one grows back there.</summary>
    public static void Stock(Piece page, Picture dish)
    {
        Holder store = new Holder(page, Board.Box(0, -30, 60, 60), SeaDishes.InMachine)
            .For(SocketBase.UNLIMITED).WithoutPreview().Closed();
        store.Socket.disableElements = true; // it is behind glass
        store.Take(SeaDishes.New(dish));

        Piece row = Piece.Of(page.Transform.Parent!.GameObject); // pages out of sight may be asleep
        HoldingSimpleSpawner cook = row.Add<HoldingSimpleSpawner>();
        cook.item = SeaDishes.Fresh(dish);
        cook.spawnTransform = page.Transform;
        cook.beginFallAfter = false;
        cook.spawnTimeLimit = 0;
        cook.destroyAfterSeconds = Supplies.COPIES_LAST;
        row.When(store.Socket.handlerRemoved).After(COOKS_FOR).Does(cook.SpawnItem);
        row.AfterLoad().Does(cook.SpawnItem);
    }

    /// <summary>Only a picture of it.</summary>
    public static void Show(Piece page, Picture dish) => page.Put(dish);
}
