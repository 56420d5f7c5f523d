using System.IO.Compression;
using Content;

namespace Play;

/// <summary>
/// The save folder of each release must always load. To keep another, play every place with <c>./play --saves FOLDER</c> and
/// zip what is in that folder into this one. Never replace one: mend the game instead.
/// </summary>
public class KeptSaveTests : PlaceTest
{
    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "KeptSaves");

    public static TheoryData<string> EveryRelease => [.. new DirectoryInfo(_folder).GetFiles("*.zip").Select(zip => zip.Name)];

    [Theory, MemberData(nameof(EveryRelease))]
    public void A_world_of_an_earlier_release_opens_with_all_its_things_pictures_and_wiring(string release)
    {
        GoTo(MainMenu.Definition);
        string roomsFolder = ManagerRunner.Find<SaveManager>()!.GetRoomsPath();
        Game.Dispose();
        Directory.Delete(Device.Folders.Root, recursive: true);
        ZipFile.ExtractToDirectory(Path.Combine(_folder, release), Device.Folders.Root);
        Census kept = Census.OfFiles(roomsFolder);

        RestartGame();
        foreach (PlaceDefinition place in Places)
        {
            Enter(place);
            AssertNone(new RoomAudit(place).BrokenReferences());
        }
        GoTo(MainMenu.Definition);

        Assert.NotEmpty(kept.Things);
        Census.OfFiles(roomsFolder).AssertKeepsAllOf(kept);
    }
}
