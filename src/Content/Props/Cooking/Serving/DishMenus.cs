using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// The menus of the machines that make <see cref="SeaDishes"/>: a round window shows one dish of several, and arrows slide the next one in.
/// </summary>
internal static class DishMenus
{
    private const float DISH_SPACING = 130; // pixels
    private const float DISH_FOOT_Y = 42; // pixels below the middle of the window
    private const float ARROW_X = 100; // pixels from the middle of the window, on either side
    private const float DISH_SCALE = 0.88f; // at which dishes fit into the window
    private const float COOKING_SECONDS = 0.8f; // from when a dish is served until the next one is in the window

    extension(Piece machine)
    {
        /// <summary>Adds a window with a frame and two arrows. The position is the middle of the window.</summary>
        /// <param name="addDish">Puts a dish onto its page of the row: <see cref="AddDish"/> or <see cref="AddPicture"/>.</param>
        public (Scrollable Row, Piece LeftArrow, Piece RightArrow) AddDishMenu(
            float x, float y, Action<Piece, Picture> addDish, params Picture[] dishes)
        {
            Piece menu = machine.AddGroup("Menu", x, y).Layers(MenuBack);
            Scrollable row = menu.AddDishRow(0, 0, addDish, dishes);
            menu.Put(MenuFront).WobblesWhenPressed(Sounds.Tap.Glass);
            (Piece leftArrow, Piece rightArrow) = menu.AddArrows(row, -ARROW_X, ARROW_X, 0);
            return (row, leftArrow, rightArrow);
        }

        /// <summary>Adds the row of dishes alone, for a machine whose picture has a window already.</summary>
        /// <param name="addDish">Puts a dish onto its page of the row: <see cref="AddDish"/> or <see cref="AddPicture"/>.</param>
        public Scrollable AddDishRow(float x, float y, Action<Piece, Picture> addDish, params Picture[] dishes)
        {
            Piece window = machine.AddGroup("Window", x, y).WithMask(MenuBack).ClipsContentsToMasks();
            Piece row = window.AddGroup("Dishes", 0, DISH_FOOT_Y);
            foreach (Picture dish in dishes) addDish(row.AddGroup(dish.Value.Name).Scaled(DISH_SCALE), dish);
            Scrollable scrolling = row.Add<Scrollable>();
            scrolling.spacing = Board.Units(DISH_SPACING);
            scrolling.loop = true;
            scrolling.duration = 0.3f; // seconds from one dish to the next
            scrolling.scrollStart = Sounds.Handling.Throw;
            scrolling.scrollVolume = 0.6f;
            return scrolling;
        }

        /// <summary>Adds the two arrows that move a row of dishes.</summary>
        /// <param name="left">The x of the left arrow.</param>
        /// <param name="right">The x of the right arrow.</param>
        public (Piece LeftArrow, Piece RightArrow) AddArrows(Scrollable row, float left, float right, float y)
        {
            Piece leftArrow = machine.AddRoundButton(ArrowLeft, ArrowLeftPressed, left, y).Does(row.PreviousPage).Owner;
            Piece rightArrow = machine.AddRoundButton(ArrowRight, ArrowRightPressed, right, y).Does(row.NextPage).Owner;
            return (leftArrow, rightArrow);
        }
    }

    /// <summary>Puts a real dish into the row. When the machine serves this dish, a new copy soon takes its place in the window.</summary>
    /// <param name="page">The dish's page in the row.</param>
    public static void AddDish(Piece page, Picture dish)
    {
        Holder store = new Holder(page, Board.Box(0, -30, width: 60, height: 60), SeaDishes.MachineTag)
            .Capacity(SocketBase.UNLIMITED).WithoutPreview().ClosedToFingers();
        store.Socket.disableElements = true; // no finger reaches behind the glass
        store.AddToy(SeaDishes.NewDish(dish));

        // The cook is on the row, and not on the page, which may be switched off while it is out of sight.
        Piece row = Piece.Wrap(page.Transform.Parent!.GameObject);
        HoldingSimpleSpawner cook = row.Add<HoldingSimpleSpawner>();
        cook.item = SeaDishes.TemplateOf(dish);
        cook.MakesProductsAt(page.Transform);
        cook.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        row.When(store.Socket.handlerRemoved).After(COOKING_SECONDS).Does(cook.SpawnItem);

        // The room may have been left before the new copy had come. If the page has its dish, the cook makes none.
        row.AfterLoad().Does(cook.SpawnItem);
    }

    /// <summary>Puts only the picture of a dish into the row.</summary>
    /// <param name="page">The dish's page in the row.</param>
    public static void AddPicture(Piece page, Picture dish) => page.Put(dish);
}
