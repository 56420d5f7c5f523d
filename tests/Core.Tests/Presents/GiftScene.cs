namespace Core.Tests;

/// <summary>
/// The managers and assets of a game with daily gifts and with skins, which are looks for furniture. All seven gifts of the
/// week are the same object, which the test adds with <see cref="AddGift"/>. They are offered only at home.
/// </summary>
public sealed class GiftScene
{
    private const int GAME_ID = 7;

    private static readonly Guid _giftId = new("6f1c8f0e-52f7-4a39-9c55-0d3b1a7e4c21");

    public static readonly Asset<SkinTag> Plain = DefineSkinTag("Plain");
    public static readonly Asset<SkinTag> Striped = DefineSkinTag("Striped");
    public static readonly Asset<SkinTag> Dotted = DefineSkinTag("Dotted");

    public static readonly Asset<AppInfo> Family = new("Family", () => new AppInfo { appInfo = [new() { GameId = GAME_ID }] });

    private static readonly Asset<DailyGiftUnbox> _unbox = new("Unbox", () =>
        new GameObject("Unbox").AddComponent<AudioSource>().GameObject.AddComponent<DailyGiftUnbox>());

    private static readonly Asset<DailyGiftMenu> _popup = new("Popup", BuildPopup);

    private static readonly Asset<Button> _button = new("Button", () =>
    {
        Image face = AddImage("Skins button", null);
        AddImage("Badge", face.Transform);
        return face.GameObject.AddComponent<Button>();
    });

    public static Asset[] Assets =>
        [Plain, Striped, Dotted, Family, .. AppFamily.CreateAssets((GAME_ID, LocalPlatform.DEFAULT_APP)), _unbox, _popup, _button];

    public bool HasGifts { get; set; } = true;

    public bool HasSkinsManager { get; set; } = true;

    /// <summary>Whether the manager of skins has the list of all skins.</summary>
    public bool HasCatalogue { get; set; } = true;

    /// <summary>The name of the room in which the gift lies.</summary>
    public string GiftRoom { get; set; } = "Home";

    /// <summary>Makes an object the gift of each day.</summary>
    public static T AddGift<T>(GameObject holder) where T : DailyGiftBase
    {
        T gift = holder.AddComponent<T>();
        gift.Guid = _giftId;
        gift.appStatusController = holder.AddComponent<AppStatusController>();
        gift.appStatusController.appInfoData = Family;
        return gift;
    }

    /// <summary>Creates the managers of gifts and skins, and builds the canvas that they need in the main scene.</summary>
    public ManagerBase[] BuildManagers()
    {
        const int LAYER_COUNT = 4; // of the canvas; the game adds the gifts' window to the last one
        var canvas = new GameObject(ManagerRunner.UI_CANVAS_NAME_ON_MAIN_SCENE);
        for (int layer = 0; layer < LAYER_COUNT; layer++) _ = new GameObject("Layer", canvas.Transform);

        var gift = new Gift { reference = new(_giftId), scene = Resources.Load<Room>($"Rooms/{GiftRoom}")!.SaveHierarchy };
        Room home = Resources.Load<Room>("Rooms/Home")!;
        var week = new DailyGiftManagerData { menuPrefab = _popup, primalDelay = 1, roomsWithGifts = [home] };
        week.day1 = week.day2 = week.day3 = week.day4 = week.day5 = week.day6 = week.day7 = gift;
        var apps = new AppManager();
        var gifts = new DailyGiftManager { enableDailyGifts = HasGifts, data = week };
        if (!HasSkinsManager) return [apps, gifts];

        var catalogue = new SkinsManagerData
        {
            menuButton = _button,
            skins = [new() { skinTag = Plain }, new() { skinTag = Striped }, new() { skinTag = Dotted }],
        };
        return [apps, gifts, new SkinsManager { data = HasCatalogue ? catalogue : null!, dailyGiftUnbox = _unbox }];
    }

    private static Asset<SkinTag> DefineSkinTag(string name) => new($"Skins/{name}", () => new SkinTag { Name = name });

    private static Image AddImage(string name, Transform? parent) => new GameObject(name, parent).AddComponent<Image>();

    private static DailyGiftMenu BuildPopup()
    {
        DailyGiftMenu popup = AddImage("Popup", null).GameObject.AddComponent<DailyGiftMenu>();
        Transform panel = AddImage("Panel", popup.Transform).Transform;
        popup.giftParent = new GameObject("Week", panel).Transform;
        for (int day = 0; day < DailyGiftManagerData.DAY_COUNT; day++)
        {
            Transform card = AddImage("Day", popup.giftParent).Transform;
            AddImage("Shine", card);
            AddImage("Gift", card);
            AddImage("Check", card);
        }
        popup.collectButton = AddImage("Collect", panel).GameObject.AddComponent<Button>();
        popup.collectLaterButton = AddImage("Later", panel).GameObject.AddComponent<Button>();
        return popup;
    }
}
