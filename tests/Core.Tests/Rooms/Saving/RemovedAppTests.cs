namespace Core.Tests;

/// <summary>
/// Tests what becomes of characters that another game of the family has brought into the world, once that game is removed.
/// </summary>
public class RemovedAppTests() : FrameworkTest(() => [new Catalogue()])
{
    private const int THIS_APP = 1;
    private const int SISTER_APP = 2;

    [Theory]
    [InlineData(SISTER_APP, false, false)]
    [InlineData(SISTER_APP, true, true)]
    [InlineData(SISTER_APP, null, true)]
    [InlineData(THIS_APP, false, true)]
    public void A_character_is_deleted_only_if_its_app_is_surely_gone(int app, bool? deviceSaysInstalled, bool stays)
    {
        Runner.GetManager<Catalogue>()!.DeviceSays = deviceSaysInstalled;
        StartNewWorld(() =>
        {
            var nora = new GameObject("Nora");
            nora.AddComponent<Shareable>().ShareOptions = ShareableFlags.Character;
            nora.AddComponent<MenuPage>();
            nora.AddComponent<AppStatusController>().appInfoData = new AppInfo { appInfo = [new() { GameId = app }] };
        });
        GoTo(World.Outside);

        List<GameObject> loaded = World.Outside.Room.RoomSaver.LoadCharacters();
        Tick();

        int expected = stays ? 1 : 0;
        Assert.Equal(
            (expected, expected, expected),
            (loaded.Count, FindAll<Shareable>().Count, Directory.GetFiles(Saves.GetSharablesPath()).Length));
    }

    /// <summary>Answers which games are installed as the test wants it.</summary>
    private sealed class Catalogue : AppManager
    {
        /// <summary>Whether the other game is installed; null if the device doesn't say.</summary>
        public bool? DeviceSays { get; set; }

        public override bool IsActiveGame(int gameId) => gameId == THIS_APP;

        public override bool IsAppKnownToBeMissing(int gameId) => !IsActiveGame(gameId) && DeviceSays == false;
    }
}
