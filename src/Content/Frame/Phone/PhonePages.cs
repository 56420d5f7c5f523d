using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The pages of the toy phone. Only one of them is visible at a time. The first page shows vehicles and games, and its buttons lead to the
/// others. Positions are in pixels from the middle of the phone's screen.
/// </summary>
internal static class PhonePages
{
    private const int MARGIN = 14; // pixels between the edge of a page and its buttons
    private const int NOTE_WIDTH = 280; // of the texts on a page

    public static void AddPages(this Widget phone)
    {
        phone.AddFirstPage();
        phone.AddContactsPage();
        phone.AddGamesPage();
        phone.AddPizzaPage();
        phone.AddStorePage();
        phone.AddTooltipsPage();
    }

    /// <summary>Adds the page on which the phone opens, with a button for each vehicle and game. It leads to the travel page.</summary>
    private static void AddFirstPage(this Widget phone)
    {
        const int TOP = 22;

        (Widget firstPage, MixedScreen firstScreen) = phone.AddPage<MixedScreen>(ScreenType.Mixed, Pictures.Ui.PhoneScreen);
        firstScreen.isDefaultScreen = true;
        firstPage.Put(PhoneDock, 0, 172).KeptOutOfRows();
        firstPage.LineUpButtons(TOP);
        firstScreen.buttonsParent = firstPage.GameObject;
        firstScreen.contactsScreenReference = PhoneButtons.Contacts;
        firstScreen.santaButtonPrefab = PhoneButtons.Sleigh;

        AppsScreen travelPage = phone.AddTravelPage(TOP);
        firstPage.AddToDock<CustomScreenUIButton>(AppHouses).screenInfo = travelPage;
    }

    /// <summary>Adds the page with the ways to the family's other games.</summary>
    private static AppsScreen AddTravelPage(this Widget phone, int top)
    {
        (Widget page, AppsScreen screen) = phone.AddPage<AppsScreen>(ScreenType.Apps, PhoneScreenTravel);
        page.LineUpButtons(top).ChildAlignment = TextAnchor.UpperCenter; // there is mostly a single button
        return screen;
    }

    /// <summary>Adds the page with the people who come when they are called.</summary>
    private static void AddContactsPage(this Widget phone)
    {
        (Widget page, ContactsScreen screen) = phone.AddPage<ContactsScreen>(ScreenType.Contacts, PhoneScreenPeople);
        GridLayoutGroup rows = page.Add<GridLayoutGroup>();
        rows.CellSize = new Vector2(152); // framed faces are larger than the buttons of other pages
        rows.Padding = new RectOffset(MARGIN, MARGIN, MARGIN, 0);
        screen.iconsParent = page.GameObject;
        screen.contactsButtonPrefab = PhoneButtons.Contact;
    }

    /// <summary>Adds the page on which a child chooses to which game a vehicle is sent. A banner at the top shows the vehicle.</summary>
    private static void AddGamesPage(this Widget phone)
    {
        const int TOP = 136; // below the banner
        const float ICON_SIZE = 96;

        (Widget page, InstalledGamesScreen screen) =
            phone.AddPage<InstalledGamesScreen>(ScreenType.InstalledGames, PhoneScreenTravel);
        Widget vehicle = page.Put(PhoneBanner, 0, -204).KeptOutOfRows().Put(AppTaxi);
        screen.topBanner = vehicle.Image;
        vehicle.Image.PreservesAspect = true;

        page.LineUpButtons(TOP).ChildAlignment = TextAnchor.UpperCenter; // there is mostly a single button
        foreach ((GamesData.MinimalGameData game, Picture icon) in ToyPhone.OtherGames)
        {
            AppSelectUIButton button = page.AddButton<AppSelectUIButton>(icon);
            button.gameId = game.id;
            button.icon!.RectTransform.SizeDelta = new Vector2(ICON_SIZE);
        }
    }

    /// <summary>Adds the page on which a child chooses a pizza. There are three rows of two.</summary>
    private static void AddPizzaPage(this Widget phone)
    {
        const int COLUMNS = 2;
        const float COLUMN_WIDTH = 150;
        const float ROW_HEIGHT = 156;
        const float FIRST_COLUMN_X = -75;
        const float FIRST_ROW_Y = -170;
        const float PIZZA_SCALE = 1.5f; // pizzas are larger than the buttons of other pages

        // In the order of PizzaBoxes.Kinds: the phone orders a pizza by its index.
        Picture[] pizzas = [PizzaCheese, PizzaSalami, PizzaMushroom, PizzaPepper, PizzaPineapple, PizzaHeart];

        Widget page = phone.AddPage<PhoneScreen>(ScreenType.Pizza, PhoneScreenPizza).Page;
        foreach ((int index, Picture pizza) in pizzas.Index())
        {
            int column = index % COLUMNS;
            int row = index / COLUMNS;
            float x = FIRST_COLUMN_X + column * COLUMN_WIDTH;
            float y = FIRST_ROW_Y + row * ROW_HEIGHT;
            PizzaSelectUIButton button = page.AddButton<PizzaSelectUIButton>(pizza, x, y);
            button.index = index;
            button.Transform.LocalScale = new Vector3(PIZZA_SCALE, PIZZA_SCALE, 1);
        }
    }

    /// <summary>Adds the page for a game that is not installed. Its button leads to the store.</summary>
    private static void AddStorePage(this Widget phone)
    {
        (Widget page, GoToStoreScreen screen) = phone.AddPage<GoToStoreScreen>(ScreenType.GoToStore, Pictures.Ui.PhoneScreen);
        screen.backgroundImage = page.Image;
        screen.gameIcon = page.Put(AppHouses, 0, -110).Sized(200, 200).Image;
        screen.unlockText = page.AddNote(); // is never shown, but the screen can't do without it
        screen.okText = page.AddNote();
        screen.button = page.Put(ButtonYes, 0, 160).AsButton();
        screen.audioClip = Sounds.Phone.Tap;
    }

    private static Text AddNote(this Widget page)
    {
        Widget note = page.AddText(Texts.COMING_SOON, size: 34, Palette.Plum, x: 0, y: 40).Sized(NOTE_WIDTH, 80);
        return note.GameObject.GetRequiredComponent<Text>();
    }

    /// <summary>Adds the page that explains something to the child in words.</summary>
    private static void AddTooltipsPage(this Widget phone)
    {
        Widget page = phone.AddPage<TooltipsScreen>(ScreenType.Tooltips, Pictures.Ui.PhoneScreen).Page;
        page.AddPart("Text").Sized(NOTE_WIDTH, 400).AsText(size: 34, Palette.Plum);
    }

    /// <param name="type">What the page is for. The phone finds it by this.</param>
    /// <returns>The new page, and the component that runs it.</returns>
    private static (Widget Page, T Screen) AddPage<T>(this Widget phone, ScreenType type, Picture background)
        where T : PhoneScreen, new()
    {
        Widget page = phone.Put(background).Named($"{type} page");
        T screen = page.Add<T>();
        screen.screenType = type;
        return (page, screen);
    }

    /// <summary>Arranges the buttons of a page in rows of three, also those that the phone adds later.</summary>
    /// <param name="top">Where the first row begins, in pixels from the upper edge of the page.</param>
    private static GridLayoutGroup LineUpButtons(this Widget page, int top)
    {
        GridLayoutGroup rows = page.Add<GridLayoutGroup>();
        rows.CellSize = new Vector2(98);
        rows.Spacing = new Vector2(6, 10);
        rows.Constraint = GridConstraint.FixedColumnCount;
        rows.ConstraintCount = 3;
        rows.Padding = new RectOffset(MARGIN, MARGIN, top, 0);
        return rows;
    }
}
