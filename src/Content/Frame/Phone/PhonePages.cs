using static Content.Pictures.Ui;

namespace Content;

/// <summary>The phone's pages, of which one is seen at a time.</summary>
internal static class PhonePages
{
    private const int COLUMNS = 3;
    private const int LEFT = 14;
    private const int ROW_TOP = 22;
    private const int ROW_BELOW_BANNER = 136;
    private const float CELL = 98;
    private const float COLUMN_GAP = 6;
    private const float ROW_GAP = 10;
    private const float APP = 96;
    private const float CONTACT = 152;

    private static readonly Picture[] _pizzas =
        [PizzaCheese, PizzaSalami, PizzaMushroom, PizzaPepper, PizzaPineapple, PizzaHeart];

    public static void AddPages(this Widget phone)
    {
        phone.AddFirstPage();
        phone.AddContacts();
        phone.AddGamesToSendTo();
        phone.AddPizzas();
        phone.AddStorePage();
        phone.AddPage<TooltipsScreen>(ScreenType.Tooltips, Pictures.Ui.PhoneScreen).Page
            .Part("Text").Sized(280, 400).Write(34, Palette.Plum);
    }

    private static void AddFirstPage(this Widget phone)
    {
        (Widget page, MixedScreen screen) = phone.AddPage<MixedScreen>(ScreenType.Mixed, Pictures.Ui.PhoneScreen);
        screen.isDefaultScreen = true;
        page.Put(PhoneDock, 0, 172).Apart();
        page.InRows(ROW_TOP);
        screen.buttonsParent = page.GameObject;
        screen.contactsScreenReference = PhoneButtons.Contacts;
        screen.santaButtonPrefab = PhoneButtons.Sleigh;

        (Widget ways, AppsScreen others) = phone.AddPage<AppsScreen>(ScreenType.Apps, PhoneScreenTravel);
        ways.InRows(ROW_TOP).ChildAlignment = TextAnchor.UpperCenter; // for there is mostly one
        page.AddToDock<CustomScreenUIButton>(AppHouses).screenInfo = others;
    }

    private static void AddContacts(this Widget phone)
    {
        (Widget page, ContactsScreen screen) = phone.AddPage<ContactsScreen>(ScreenType.Contacts, PhoneScreenPeople);
        GridLayoutGroup rows = page.Add<GridLayoutGroup>();
        rows.CellSize = new Vector2(CONTACT);
        rows.Padding = new RectOffset(LEFT, LEFT, LEFT, 0);
        screen.iconsParent = page.GameObject;
        screen.contactsButtonPrefab = PhoneButtons.Contact;
    }

    private static void AddGamesToSendTo(this Widget phone)
    {
        (Widget page, InstalledGamesScreen screen) =
            phone.AddPage<InstalledGamesScreen>(ScreenType.InstalledGames, PhoneScreenTravel);
        Widget vehicle = page.Put(PhoneBanner, 0, -204).Apart().Put(AppTaxi);
        screen.topBanner = vehicle.Image;
        vehicle.Image.PreservesAspect = true;

        page.InRows(ROW_BELOW_BANNER).ChildAlignment = TextAnchor.UpperCenter; // offline there is but one
        foreach (GamesData.MinimalGameData game in Catalogue.Games)
        {
            if (game.identifier == Platform.Current.AppIdentifier || GamePictures.IconOf(game.identifier) is not { } icon) continue;
            AppSelectUIButton button = page.AddButton<AppSelectUIButton>(icon);
            button.gameId = game.id;
            button.icon!.RectTransform.SizeDelta = new Vector2(APP);
        }
    }

    private static void AddPizzas(this Widget phone)
    {
        Widget page = phone.AddPage<PhoneScreen>(ScreenType.Pizza, PhoneScreenPizza).Page;
        foreach ((int index, Picture pizza) in _pizzas.Index())
        {
            PizzaSelectUIButton button = page.AddButton<PizzaSelectUIButton>(pizza, index % 2 * 150 - 75, index / 2 * 156 - 170);
            button.index = index;
            button.Transform.LocalScale = new Vector3(1.5f, 1.5f, 1);
        }
    }

    private static void AddStorePage(this Widget phone)
    {
        (Widget page, GoToStoreScreen screen) = phone.AddPage<GoToStoreScreen>(ScreenType.GoToStore, Pictures.Ui.PhoneScreen);
        screen.backgroundImage = page.Image;
        screen.gameIcon = page.Put(AppHouses, 0, -110).Sized(200, 200).Image;
        screen.unlockText = page.AddNote();
        screen.okText = page.AddNote();
        screen.button = page.Put(ButtonYes, 0, 160).Pressable();
        screen.audioClip = Sounds.Phone.Tap;
    }

    private static Text AddNote(this Widget page) =>
        page.Say(Texts.COMING_SOON, 34, Palette.Plum, 0, 40).Sized(280, 80).GameObject.GetRequiredComponent<Text>();

    private static (Widget Page, T Screen) AddPage<T>(this Widget phone, ScreenType type, Picture background)
        where T : PhoneScreen, new()
    {
        Widget page = phone.Put(background).Named($"{type} page");
        T screen = page.Add<T>();
        screen.screenType = type;
        return (page, screen);
    }

    /// <summary>Lines up all buttons that are put on the page, or that the phone makes there.</summary>
    private static GridLayoutGroup InRows(this Widget page, int top)
    {
        GridLayoutGroup rows = page.Add<GridLayoutGroup>();
        rows.CellSize = new Vector2(CELL);
        rows.Spacing = new Vector2(COLUMN_GAP, ROW_GAP);
        rows.Constraint = GridConstraint.FixedColumnCount;
        rows.ConstraintCount = COLUMNS;
        rows.Padding = new RectOffset(LEFT, LEFT, top, 0);
        return rows;
    }
}
