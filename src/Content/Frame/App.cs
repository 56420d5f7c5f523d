using Framework.UI;

namespace Content;

/// <summary>Who this app is in its family: the core app, which keeps the world that all of them share.</summary>
public static class App
{
    public const string IDENTIFIER = GameInformations.DEFAULT_CORE_APP;
    public const string GAME_NAME = "Home";
    public const int GAME_ID = 1;

    /// <summary>The family's app under the sea, which sends a gift once it is installed.</summary>
    public const string SEA = "talloway.sea";
    public const int SEA_GAME_ID = 2001;

    private static readonly DateTime _released = new(2026, 12, 26, 0, 0, 0, DateTimeKind.Utc);

    public static readonly Asset<GameInformations> Informations = new(GameInformations.RESOURCE_NAME, () => new GameInformations
    {
        AppGroup = "talloway",
        GameId = GAME_ID,
        Version = typeof(App).Assembly.GetName().Version!.ToString(2),
        DateOfBuild = _released.ToBinary(),
        UITextures = new UITextureSelector
        {
            PopupTextures =
            {
                Background = new UITexture { Sprite = Pictures.Ui.Panel },
                ButtonOk = new UITexture { Sprite = Pictures.Ui.ButtonYes },
                ButtonCancel = new UITexture { Sprite = Pictures.Ui.ButtonClose },
            },
        },
    });

    /// <summary>This app comes first, so that it is the one meant wherever none is chosen.</summary>
    public static readonly Asset<AppInfo> Family = new("AppInfo", () => new AppInfo
    {
        appInfo = [new() { GameId = GAME_ID, nameLocalizationKey = Texts.GAME_TITLE }, new() { GameId = SEA_GAME_ID }],
    });

    /// <summary>Where the saves lie. A higher build version has the next start lay every place anew, for every child.</summary>
    public static readonly Asset<SharingInfo> Sharing = new("SharingInfo", () => new SharingInfo
    {
        GamesData = [new() { Identifier = IDENTIFIER, BuildVersion = "2", GameName = GAME_NAME }],
    });

    internal static void AddCatalogue() =>
        new GameObject(nameof(GamesData)).AddComponent<GamesData>().Games = new() { [GAME_ID] = IDENTIFIER, [SEA_GAME_ID] = SEA };
}
