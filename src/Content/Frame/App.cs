using Framework.UI;

namespace Content;

/// <summary>
/// The two games of the family, one at home and one under the sea. This program is either of them: the platform says which one, by the
/// identifier of the running app. Both play in the same saved world.
/// </summary>
public static class App
{
    /// <summary>The identifier of the game at home. This is the core app, which keeps the saved world for the whole family.</summary>
    public const string HOME = GameInformations.DEFAULT_CORE_APP;
    public const string HOME_GAME_NAME = "Home";
    public const int HOME_GAME_ID = 2001;

    /// <summary>The identifier of the game under the sea. Once it is installed, the child gets a gift.</summary>
    public const string SEA = "talloway.sea";
    public const string SEA_GAME_NAME = "Sea";
    public const int SEA_GAME_ID = 2002;

    // The version of the saved world. Raising it replaces the world of every player by a new one at the next start: see ARCHITECTURE.md.
    private const string BUILD_VERSION = "23";

    private static readonly DateTime _released = new(2026, 12, 31, 0, 0, 0, DateTimeKind.Utc); // only the developer page shows it

    public static readonly Asset<GameInformations> Informations = new(GameInformations.RESOURCE_NAME, () => new GameInformations
    {
        AppGroup = "talloway",
        GameId = IsSea ? SEA_GAME_ID : HOME_GAME_ID,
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
    /// The games with their icons, in the order of the catalogue. Saved things refer to a game by its index in this list, and have 0 where
    /// no game was chosen. So the order must never change.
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

    /// <summary>The games that play in the same saved world. The one that keeps it must come first.</summary>
    public static readonly Asset<SharingInfo> Sharing = new("SharingInfo", () => new SharingInfo
    {
        GamesData =
        [
            new() { Identifier = HOME, BuildVersion = BUILD_VERSION, GameName = HOME_GAME_NAME },
            new() { Identifier = SEA, BuildVersion = BUILD_VERSION, GameName = SEA_GAME_NAME },
        ],
    });

    /// <summary>Whether this program is the game under the sea, and not the one at home.</summary>
    public static bool IsSea => Platform.Current.AppIdentifier == SEA;

    /// <summary>The index of the running game in the <see cref="Sharing"/> list.</summary>
    public static int SharingIndex => Sharing.Value.GamesData.FindIndex(game => game.Identifier == (IsSea ? SEA : HOME));

    /// <summary>Returns where a child arrives who opens a game from the other one. It is the spot that the game's icon shows.</summary>
    /// <returns>The place, and the position of the view in it: 0 at the left end, 1 at the right one.</returns>
    public static (PlaceDefinition To, float Start) ArrivalIn(int gameId) => gameId == SEA_GAME_ID
        ? (SeaBed.Definition, SeaBed.BUBBLE_X / SeaBed.Definition.Place.Width)
        : (LivingRoom.Definition, 0);

    /// <summary>Returns the index of a game in the <see cref="Family"/> list, or -1 if it is not there.</summary>
    public static int IndexInFamily(int gameId) => Family.Value.appInfo!.FindIndex(game => game.GameId == gameId);
}
