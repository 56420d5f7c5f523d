using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>
/// Builds the simplest menus that work: the main menu with its buttons in a row, the panel that resets the world, and the
/// people strip at the lower edge. The canvas has 1024 × 768 pixels. Positions count from its centre.
/// </summary>
internal static class MenuScene
{
    /// <summary>How long a finger must hold the reset panel.</summary>
    public const float HOLD_SECONDS = 1;

    // Names of the main menu's buttons. Each says where in the row the button is, counted from 0.
    public const string ENTRANCE_BUTTON = "Button 8";
    public const string MAIN_MENU_BUTTON = "Button 9";
    public const string PHONE_BUTTON = "Button 13";

    /// <summary>The name of the button that unfolds the main menu.</summary>
    public const string UNFOLD_BUTTON = "Toggle";

    private const string WEATHER_BUTTON = "Button 12";
    private const int BUTTON_COUNT = 14;
    private const float BUTTON_SPACING = 64; // pixels

    private const float SCREEN_WIDTH = 1024; // pixels
    private const float LOWER_EDGE_Y = -384; // pixels
    private const float STRIP_HEIGHT = 276; // pixels

    /// <summary>Builds the menus into the main scene.</summary>
    /// <returns>The manager of the menus, and those of the phone and the sounds, which it uses.</returns>
    public static ManagerBase[] Build()
    {
        _ = new GameObject(MenuCharacterBase.COMPONENTS_HOLDER_NAME);
        Canvas canvas = new GameObject(ManagerRunner.UI_CANVAS_NAME_ON_MAIN_SCENE).AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.GameObject.AddComponent<CanvasScaler>();
        AddStrip(canvas.Transform);
        AddMainMenu(canvas.Transform);
        AddResetPanel(canvas.Transform);
        MenuResetButton arrowButton = AddPart("Arrow button", parent: null).AddComponent<MenuResetButton>();
        AddPart("Arrow", arrowButton.Transform);

        var sounds = new SoundManagerData { gameStartSound = Silence.Clip("jingle"), gameMainMusic = Silence.Clip("music") };
        return
        [
            new MenuManager { menuManagerData = CreatePictures(), resetButton = arrowButton },
            new PhoneSystemManager { phoneUI = BuildPhone() },
            new SoundManager { soundManagerData = sounds },
        ];
    }

    public static Sprite CreateSprite(string name, int width = 100, int height = 100)
    {
        Sprite sprite = Sprite.Create(new Texture2D(width, height), new Rect(0, 0, width, height), new Vector2(0.5f));
        sprite.Name = name;
        return sprite;
    }

    /// <summary>Creates the pictures of the buttons. A button without a picture stays hidden.</summary>
    private static MenuManagerData CreatePictures()
    {
        var pictures = new MenuManagerData { weatherSprites = [CreateSprite("sun")], resetTimerSprite = CreateSprite("ring") };
        pictures.charMaleAdult = pictures.charFemaleAdult = pictures.charFav = CreateSprite("category");
        pictures.backSprite = pictures.hubSprite = CreateSprite("way back");
        pictures.phoneSystemSprite = CreateSprite("phone");
        pictures.phoneSystemNotificationSprite = CreateSprite("ringing");
        return pictures;
    }

    private static PhoneUI BuildPhone()
    {
        PhoneUI phone = new GameObject("Phone") { IsActiveSelf = false }.AddComponent<PhoneUI>();
        phone.notificationTaskIds = ["taxi"];
        phone.vehicleNavigationUI = new GameObject("Bar") { IsActiveSelf = false }.AddComponent<VehicleNavigatorUIButton>();
        phone.backButton = new GameObject("Back");
        phone.backgroundUIButton = new GameObject("Beside").AddComponent<Button>();
        return phone;
    }

    private static GameObject AddPart(string name, Transform? parent, float x = 0, float y = 0, float width = 60, float height = 60)
    {
        RectTransform rect = new GameObject(name, parent).AddComponent<RectTransform>();
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        return rect.GameObject;
    }

    private static Image AddImage(string name, Transform parent, float width = 60, float height = 60) =>
        AddPart(name, parent, width: width, height: height).AddComponent<Image>();

    private static void AddMainMenu(Transform canvas)
    {
        GameObject corner = AddPart("Main menu", canvas, -480, 340); // the upper left corner
        Transform row = AddPart("Buttons", corner.Transform).Transform;
        ContextMenuUIButton[] buttons = [.. Enumerable.Range(0, BUTTON_COUNT).Select(i => AddButton($"Button {i}", row))];

        ContextMenu radial = corner.AddComponent<ContextMenu>();
        radial.modules =
        [
            .. buttons.Select((button, i) =>
                new ContextMenuModule { interactionBase = button, position = new((i + 1) * BUTTON_SPACING, 0, 0) }),
        ];
        radial.closeMode = ContextMenu.CloseMode.Toggle;
        radial.sequencing = 0;
        MenuMain menu = corner.AddComponent<MenuMain>();
        menu.entranceButton = FindButton(ENTRANCE_BUTTON);
        menu.goToMainMenuButton = FindButton(MAIN_MENU_BUTTON);
        menu.phoneSystemButton = FindButton(PHONE_BUTTON);
        menu.weatherButton = FindButton(WEATHER_BUTTON); // stays hidden, because this scene has no weather
        AddButton(UNFOLD_BUTTON, corner.Transform).tapped.Wire(menu.Open);

        ContextMenuUIButton FindButton(string name) => buttons.Single(button => button.Name == name);
    }

    private static ContextMenuUIButton AddButton(string name, Transform parent)
    {
        GameObject button = AddImage(name, parent).GameObject;
        button.AddComponent<Button>();
        return button.AddComponent<ContextMenuUIButton>();
    }

    private static void AddResetPanel(Transform canvas)
    {
        GameObject panel = AddPart("Reset panel", canvas);
        AddImage("Ring", panel.Transform);
        AddImage("Back", panel.Transform);
        panel.AddComponent<MenuReset>().holdLength = HOLD_SECONDS;
    }

    private static void AddStrip(Transform canvas)
    {
        GameObject strip = AddPart("Strip", AddPart("Lower edge", canvas, 0, LOWER_EDGE_Y).Transform);
        AddImage("Background", strip.Transform, SCREEN_WIDTH, STRIP_HEIGHT).Transform.LocalY = -STRIP_HEIGHT / 2;
        strip.Layer = LayerTable.ZONE;
        strip.AddComponent<SortingGroup>().SortingOrder = 32500; // in front of everything in the room
        Things.AddTriggerBox(strip, SCREEN_WIDTH, STRIP_HEIGHT).Offset = new Vector2(0, -STRIP_HEIGHT / 2);
        strip.AddComponent<Zone>();

        ScrollView scroll = AddPart("Window", strip.Transform, 0, -STRIP_HEIGHT / 2, width: 300, height: 200).AddComponent<ScrollView>();
        HorizontalLayoutGroup row = AddPart("Row", scroll.Transform, width: 900, height: 200).AddComponent<HorizontalLayoutGroup>();
        row.ControlsChildHeight = false;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        scroll.Content = (RectTransform)row.Transform;
        scroll.ScrollsVertically = false;

        MenuCharacter menu = strip.AddComponent<MenuCharacter>();
        menu.elementsParent = row.Transform;
        menu.elementSample = CreatePhotographTemplate();
    }

    private static MenuCharacterElement CreatePhotographTemplate()
    {
        GameObject picture = AddPart("Picture", parent: null, height: 200);
        picture.IsActiveSelf = false;
        picture.AddComponent<LayoutElement>().PreferredWidth = 0;
        MenuCharacterElement element = picture.AddComponent<MenuCharacterElement>();
        element.captureImage = AddImage("Photograph", picture.Transform);
        element.FavouriteButton = AddPart("Star", picture.Transform, 0, -70).AddComponent<Button>();
        AddImage("On", element.FavouriteButton.Transform);
        AddImage("Off", element.FavouriteButton.Transform);
        return element;
    }
}
