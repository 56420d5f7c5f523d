using Framework.UI;

namespace Content;

/// <summary>The two apps that this program can be, and which of them it is.</summary>
public static class App
{
    /// <summary>The core app, which keeps the world that all of them share.</summary>
    public const string IDENTIFIER = GameInformations.DEFAULT_CORE_APP;
    public const string GAME_NAME = "Home";
    public const int GAME_ID = 2001;

    /// <summary>The family's app under the sea, which sends a gift once it is installed.</summary>
    public const string SEA = "talloway.sea";
    public const string SEA_GAME_NAME = "Sea";
    public const int SEA_GAME_ID = 2002;

    // A higher one gives every family a new world in place of the one that they have played in.
    private const string BUILD_VERSION = "23";

    private static readonly DateTime _released = new(2026, 12, 31, 0, 0, 0, DateTimeKind.Utc);

    public static readonly Asset<GameInformations> Informations = new(GameInformations.RESOURCE_NAME, () => new GameInformations
    {
        AppGroup = "talloway",
        GameId = IsSea ? SEA_GAME_ID : GAME_ID,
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

    /// <summary>
    /// Its games, in the catalogue's order. Saved things name them by their places in this list, and mean the first where none is
    /// chosen.
    /// </summary>
    public static readonly Asset<AppInfo> Family = new("AppInfo", () => new AppInfo
    {
        appInfo =
        [
            .. Catalogue.Games.Select(game => new AppInfoData
            {
                GameId = game.id,
                nameLocalizationKey = Texts.GAME_TITLE,
                Icon = GamePictures.IconOf(game.identifier),
                SampleImages = [.. GamePictures.SamplesOf(game.identifier).Select(sample => (Sprite)sample!)],
            }),
        ],
    });

    /// <summary>Where the saves lie.</summary>
    public static readonly Asset<SharingInfo> Sharing = new("SharingInfo", () => new SharingInfo
    {
        GamesData =
        [
            new() { Identifier = IDENTIFIER, BuildVersion = BUILD_VERSION, GameName = GAME_NAME },
            new() { Identifier = SEA, BuildVersion = BUILD_VERSION, GameName = SEA_GAME_NAME },
        ],
    });

    /// <summary>The place of the app that is being played in the <see cref="Sharing"/> list.</summary>
    public static int SharingIndex => IsSea ? 1 : 0;

    /// <summary>Where a child arrives in that game who has followed its picture: what is seen on that is there.</summary>
    /// <returns>The place, and where the view is, as a fraction of its width.</returns>
    public static (PlaceDefinition To, float Start) ArrivalIn(int gameId) => gameId == SEA_GAME_ID
        ? (SeaBed.Definition, SeaBed.BUBBLE_X / SeaBed.Definition.Place.Width)
        : (LivingRoom.Definition, 0);

    public static int PlaceInFamily(int gameId) => Family.Value.appInfo!.FindIndex(game => game.GameId == gameId);

    public static bool IsSea => Platform.Current.AppIdentifier == SEA;
}
