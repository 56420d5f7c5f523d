using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The round menu in the upper left corner of the screen. A tap on its toggle button lets the other buttons fly out and settle on three
/// arcs around the corner. They open the people strip, the toy phone and the sticker book, lead to the street and to the main menu, and
/// change the hour and the weather.
/// </summary>
internal static class RoundMenu
{
    private const float INSET = 62; // pixels from the corner of the screen to the middle of the toggle button, right and down

    // The distances of the three arcs from the corner of the screen, in pixels.
    private const float INNER_ARC = 186;
    private const float MIDDLE_ARC = 306;
    private const float OUTER_ARC = 430;

    private const float BUTTON_SCALE = 0.92f; // the buttons that fly out are a little smaller than the toggle button

    private const string FAVOURITES = "Favourites";
    private const string STREET = "Street";
    private const string HOME = "Home";
    private const string BOOK = "Book";
    private const string DAY_AND_NIGHT = "Day and night";
    private const string WEATHER = "Weather";
    private const string PHONE = "Phone";

    // The buttons in the order in which they fly out, and the places where they settle: 0 degrees is the upper edge of the screen, and 90
    // the left one. The order must be that in which MenuManagerData.SetupMainMenu gives them their pictures. First come the
    // MenuMain.CHARACTER_BUTTONS_COUNT buttons that open the people strip, each for another kind of people.
    private static readonly (string Name, float Arc, float Degrees)[] _buttons =
    [
        ("Men", OUTER_ARC, 8), ("Women", OUTER_ARC, 22.8f), ("Big boys", OUTER_ARC, 37.6f), ("Big girls", OUTER_ARC, 52.4f),
        ("Boys", OUTER_ARC, 67.2f), ("Girls", OUTER_ARC, 82),
        ("Babies", MIDDLE_ARC, 9), (FAVOURITES, MIDDLE_ARC, 27),
        (STREET, INNER_ARC, 45), (HOME, INNER_ARC, 15), (BOOK, MIDDLE_ARC, 45),
        (DAY_AND_NIGHT, MIDDLE_ARC, 63), (WEATHER, MIDDLE_ARC, 81),
        (PHONE, INNER_ARC, 75),
    ];

    public static void AddRoundMenu(this Widget layer)
    {
        Widget corner = layer.AddPart("Round menu", INSET, INSET).AnchoredAt(0, 1);
        Widget holder = corner.AddPart("Buttons");
        Widget background = holder.Put(RadialFan, -INSET, -INSET); // in the very corner of the screen
        ContextMenuUIButton[] buttons = [.. _buttons.Select(button => holder.AddButton(button.Name, BUTTON_SCALE))];

        ContextMenu flight = corner.AddFlight(buttons);
        background.SpreadWhileOpen(flight);
        layer.Add<ManagerEvents>().menuModules =
            [.. Enumerable.Range(0, MenuMain.CHARACTER_BUTTONS_COUNT).Select(category => background.AddRing(category))];

        MenuMain menu = corner.Add<MenuMain>();
        menu.favouritesButton = Find(FAVOURITES);
        menu.phoneSystemButton = Find(PHONE);
        menu.entranceButton = Find(STREET);
        menu.goToMainMenuButton = Find(HOME);
        menu.dayNightButton = Find(DAY_AND_NIGHT);
        menu.weatherButton = Find(WEATHER);
        menu.stickerBookButton = Find(BOOK);
        menu.mainMenuButton = corner.AddButton("Toggle", scale: 1); // must stay the last child: the menu manager finds it by that
        menu.mainMenuButton.tapped.Wire(menu.Open);

        ContextMenuUIButton Find(string name) => buttons.Single(button => button.Name == name);
    }

    /// <summary>Adds a button without a picture. The menu manager gives it one.</summary>
    private static ContextMenuUIButton AddButton(this Widget parent, string name, float scale)
    {
        Widget face = parent.Put(ButtonRing).Named(name);
        face.Rect.SizeDelta *= scale;
        face.AsButton();
        return face.Add<ContextMenuUIButton>();
    }

    /// <summary>Adds what moves the buttons out of the toggle button to their places, and back.</summary>
    private static ContextMenu AddFlight(this Widget corner, ContextMenuUIButton[] buttons)
    {
        var toggleButton = new Vector2(INSET, -INSET); // from the corner of the screen

        ContextMenu flight = corner.Add<ContextMenu>();
        flight.modules = [.. buttons.Index().Select(button => new ContextMenuModule
        {
            interactionBase = button.Item,
            position = (PlaceOf(button.Index) - toggleButton).WithZ(0),
        })];
        flight.duration = 0.25f; // seconds
        flight.sequencing = 0.02f; // seconds from one button to the next
        flight.autoClose = 20; // seconds

        // Only the toggle button closes the menu. If any tap did, choosing a kind of people would close it, and the people strip with it.
        flight.closeMode = ContextMenu.CloseMode.Toggle;
        flight.clickAnimation = AnimationCurve.Through((0, 0), (0.4f, 1.8f), (1, 0)); // a tapped button swells and shrinks back
        return flight;
    }

    /// <summary>Returns where a button settles, in pixels to the right and up from the corner of the screen.</summary>
    private static Vector2 PlaceOf(int buttonIndex)
    {
        (_, float arc, float degrees) = _buttons[buttonIndex];
        (float sine, float cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cosine, -sine) * arc;
    }

    /// <summary>Lets the fan-shaped background grow out of the corner when the menu opens, and shrink when it closes.</summary>
    private static void SpreadWhileOpen(this Widget background, ContextMenu menu)
    {
        const string IS_OPEN = "Spread"; // a flag of the animation

        // Seconds.
        const float SPREADING = 0.15f;
        const float FOLDING = 0.4f;

        var controller = new AnimatorController();
        AnimatorState folded = controller.AddState(new AnimationClip("Folded").Scale(AnimationClip.ITSELF, (0, 0f)));
        AnimatorState spread = controller.AddState(new AnimationClip("Spread").Scale(AnimationClip.ITSELF, (0, 1f)));
        folded.LeadsTo(spread).When(IS_OPEN).Blending(SPREADING);
        spread.LeadsTo(folded).When(IS_OPEN, isSet: false).Blending(FOLDING);

        Animator animator = background.Scaled(0).Add<Animator>();
        animator.Controller = controller;
        menu.Opened.WireCall(() => animator.SetBool(IS_OPEN, true));
        menu.Closed.WireCall(() => animator.SetBool(IS_OPEN, false));
    }

    /// <summary>Adds a green ring around a button, visible while the people strip shows that kind of people.</summary>
    /// <param name="category">The kind of people, which is also the index of the button.</param>
    /// <returns>What shows and hides the ring.</returns>
    private static ManagerEvents.MenuModule AddRing(this Widget background, int category)
    {
        Vector2 place = PlaceOf(category);
        GameObject ring = background.Put(ButtonRingChosen, place.X, -place.Y).GameObject; // Put counts downwards
        ring.IsActiveSelf = false;
        return new ManagerEvents.MenuModule
        {
            type = ManagerEvents.MenuModule.Type.Character,
            characterMenuIndex = category,
            events1 = new FrameworkEvent().WireSet(() => ring.IsActiveSelf, true), // when the strip opens
            events2 = new FrameworkEvent().WireSet(() => ring.IsActiveSelf, false), // when it closes
        };
    }
}
