using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>The plainest working menus: a row of buttons along the top, the reset panel in the middle, and the strip.</summary>
internal static class MenuScene
{
    public const float HOLD_SECONDS = 1; // seconds

    /// <summary>The names of those buttons of the main menu that tests use, after their places in its row.</summary>
    public const string ENTRANCE_BUTTON = "Button 8";
    public const string MAIN_MENU_BUTTON = "Button 9";
    public const string PHONE_BUTTON = "Button 13";

    private const float STRIP_HEIGHT = 276;

    /// <summary>Builds them into the main scene, and gives their manager and those that it talks to.</summary>
    public static ManagerBase[] Build()
    {
        _ = new GameObject(MenuCharacterBase.COMPONENTS_HOLDER_NAME);
        Canvas canvas = new GameObject(ManagerRunner.UI_CANVAS_NAME_ON_MAIN_SCENE).AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.GameObject.AddComponent<CanvasScaler>();
        AddStrip(canvas.Transform);
        AddMainMenu(canvas.Transform);
        AddResetPanel(canvas.Transform);

        var data = new MenuManagerData { weatherSprites = [CreateSprite("sun")], resetTimerSprite = CreateSprite("ring") };
        data.charMaleAdult = data.charFemaleAdult = data.charFav = data.backSprite = data.hubSprite = CreateSprite("button");
        data.phoneSystemSprite = CreateSprite("phone");
        data.phoneSystemNotificationSprite = CreateSprite("ringing");
        MenuResetButton arrowButton = AddPart("Arrow button", null).AddComponent<MenuResetButton>();
        AddPart("Arrow", arrowButton.Transform);

        PhoneUI phone = new GameObject("Phone") { IsActiveSelf = false }.AddComponent<PhoneUI>();
        phone.notificationTaskIds = ["taxi"];
        phone.vehicleNavigationUI = new GameObject("Bar") { IsActiveSelf = false }.AddComponent<VehicleNavigatorUIButton>();
        phone.backButton = new GameObject("Back");
        phone.backgroundUIButton = new GameObject("Beside").AddComponent<Button>();
        var sounds = new SoundManagerData { gameStartSound = Silence.Clip("jingle"), gameMainMusic = Silence.Clip("music") };
        return
        [
            new MenuManager { menuManagerData = data, resetButton = arrowButton },
            new PhoneSystemManager { phoneUI = phone },
            new SoundManager { soundManagerData = sounds },
        ];
    }

    public static Sprite CreateSprite(string name, int width = 100, int height = 100)
    {
        Sprite sprite = Sprite.Create(new Texture2D(width, height), new Rect(0, 0, width, height), new Vector2(0.5f));
        sprite.Name = name;
        return sprite;
    }

    private static GameObject AddPart(string name, Transform? parent, float x = 0, float y = 0, float width = 60, float height = 60)
    {
        RectTransform rect = new GameObject(name, parent).AddComponent<RectTransform>();
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        return rect.GameObject;
    }

    private static Image AddImage(string name, Transform parent, float width = 60, float height = 60) =>
        AddPart(name, parent, 0, 0, width, height).AddComponent<Image>();

    private static void AddMainMenu(Transform canvas)
    {
        GameObject corner = AddPart("Main menu", canvas, -480, 340);
        Transform row = AddPart("Buttons", corner.Transform).Transform;
        ContextMenuUIButton[] buttons = [.. Enumerable.Range(0, 14).Select(i => AddButton($"Button {i}", row))];

        ContextMenu radial = corner.AddComponent<ContextMenu>();
        radial.modules =
            [.. buttons.Select((it, i) => new ContextMenuModule { interactionBase = it, position = new(64 * (i + 1), 0, 0) })];
        radial.closeMode = ContextMenu.CloseMode.Toggle;
        radial.sequencing = 0;
        MenuMain menu = corner.AddComponent<MenuMain>();
        menu.entranceButton = buttons[8];
        menu.goToMainMenuButton = buttons[9];
        menu.phoneSystemButton = buttons[13];
        menu.weatherButton = buttons[12]; // and there is no weather
        AddButton("Toggle", corner.Transform).tapped.Wire(menu.Open);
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
        GameObject strip = AddPart("Strip", AddPart("Bottom edge", canvas, 0, -384).Transform);
        AddImage("Background", strip.Transform, 1024, STRIP_HEIGHT).Transform.LocalY = -STRIP_HEIGHT / 2;
        strip.Layer = LayerTable.ZONE;
        strip.AddComponent<SortingGroup>().SortingOrder = 32500;
        Things.AddTriggerBox(strip, 1024, STRIP_HEIGHT).Offset = new Vector2(0, -STRIP_HEIGHT / 2);
        strip.AddComponent<Zone>();

        ScrollView scroll = AddPart("Window", strip.Transform, 0, -STRIP_HEIGHT / 2, 300, 200).AddComponent<ScrollView>();
        HorizontalLayoutGroup row = AddPart("Row", scroll.Transform, 0, 0, 900, 200).AddComponent<HorizontalLayoutGroup>();
        row.ControlsChildHeight = false;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        scroll.Content = (RectTransform)row.Transform;
        scroll.ScrollsVertically = false;

        MenuCharacter menu = strip.AddComponent<MenuCharacter>();
        menu.elementsParent = row.Transform;
        menu.elementSample = SamplePicture();
    }

    private static MenuCharacterElement SamplePicture()
    {
        GameObject picture = AddPart("Picture", null, height: 200);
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
