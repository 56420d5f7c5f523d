using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The button in the upper left corner, and the three arcs of buttons that spring out of it.</summary>
internal static class RoundMenu
{
    private const float INSET = 62; // of the toggle, from the corner round which the arcs run
    private const float INNER = 186;
    private const float MIDDLE = 306;
    private const float OUTER = 430;
    private const float BUTTON_SCALE = 0.92f;
    private const string SPREAD = "Spread";

    // In the order of the menu's modules; degrees run from the top of the screen down to its side.
    private static readonly (string Name, float Radius, float Degrees)[] _places =
    [
        ("Men", OUTER, 8), ("Women", OUTER, 22.8f), ("Big boys", OUTER, 37.6f), ("Big girls", OUTER, 52.4f),
        ("Boys", OUTER, 67.2f), ("Girls", OUTER, 82),
        ("Babies", MIDDLE, 9), ("Favourites", MIDDLE, 27),
        ("Street", INNER, 45), ("Home", INNER, 15), ("Book", MIDDLE, 45),
        ("Day and night", MIDDLE, 63), ("Weather", MIDDLE, 81),
        ("Phone", INNER, 75),
    ];

    public static void AddRoundMenu(this Widget layer)
    {
        Widget corner = layer.Part("Round menu", INSET, INSET).From(0, 1);
        Widget arcs = corner.Part("Buttons");
        Widget fan = arcs.Put(RadialFan, -INSET, -INSET);
        ContextMenuUIButton[] buttons = [.. _places.Select(place => arcs.AddButton(place.Name, BUTTON_SCALE))];

        ContextMenu radial = corner.Add<ContextMenu>();
        radial.modules = [.. buttons.Index().Select(each => new ContextMenuModule
        {
            interactionBase = each.Item,
            position = (FromCorner(each.Index) - new Vector2(INSET, -INSET)).WithZ(0),
        })];
        radial.duration = 0.25f;
        radial.sequencing = 0.02f;
        radial.autoClose = 20;
        radial.closeMode = ContextMenu.CloseMode.Toggle; // or choosing people would fold it, and so close the strip
        radial.clickAnimation = AnimationCurve.Through((0, 0), (0.4f, 1.8f), (1, 0));
        fan.SpreadWith(radial);
        layer.Add<ManagerEvents>().menuModules =
            [.. Enumerable.Range(0, MenuMain.CHARACTER_BUTTONS_COUNT).Select(category => fan.MarkWhileOpen(category))];

        MenuMain menu = corner.Add<MenuMain>();
        menu.favouritesButton = Button("Favourites");
        menu.phoneSystemButton = Button("Phone");
        menu.entranceButton = Button("Street");
        menu.goToMainMenuButton = Button("Home");
        menu.dayNightButton = Button("Day and night");
        menu.weatherButton = Button("Weather");
        menu.stickerBookButton = Button("Book");
        menu.mainMenuButton = corner.AddButton("Toggle", scale: 1);
        menu.mainMenuButton.tapped.Wire(menu.Open);

        ContextMenuUIButton Button(string name) => buttons.Single(button => button.Name == name);
    }

    private static Vector2 FromCorner(int module)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(_places[module].Degrees));
        return new Vector2(cos, -sin) * _places[module].Radius;
    }

    // The menu manager hands it its picture.
    private static ContextMenuUIButton AddButton(this Widget parent, string name, float scale)
    {
        Widget face = parent.Put(ButtonRing).Named(name);
        face.Rect.SizeDelta *= scale;
        face.Pressable();
        return face.Add<ContextMenuUIButton>();
    }

    private static void SpreadWith(this Widget fan, ContextMenu radial)
    {
        var controller = new AnimatorController();
        AnimatorState folded = controller.AddState(new AnimationClip("Folded").Scale("", (0, 0f)));
        AnimatorState spread = controller.AddState(new AnimationClip(SPREAD).Scale("", (0, 1f)));
        folded.LeadsTo(spread).When(SPREAD).Blending(0.15f);
        spread.LeadsTo(folded).When(SPREAD, isSet: false).Blending(0.4f);

        Animator animator = fan.Scaled(0).Add<Animator>();
        animator.Controller = controller;
        radial.Opened.WireCall(() => animator.SetBool(SPREAD, true));
        radial.Closed.WireCall(() => animator.SetBool(SPREAD, false));
    }

    // A green ring round the kind of people that the strip shows.
    private static ManagerEvents.MenuModule MarkWhileOpen(this Widget fan, int category)
    {
        Vector2 place = FromCorner(category);
        GameObject ring = fan.Put(ButtonRingChosen, place.X, -place.Y).GameObject;
        ring.IsActiveSelf = false;
        return new ManagerEvents.MenuModule
        {
            type = ManagerEvents.MenuModule.Type.Character,
            characterMenuIndex = category,
            events1 = new FrameworkEvent().WireSet(() => ring.IsActiveSelf, true),
            events2 = new FrameworkEvent().WireSet(() => ring.IsActiveSelf, false),
        };
    }
}
