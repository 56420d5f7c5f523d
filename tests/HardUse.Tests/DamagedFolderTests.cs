using Framework.UI;
using Xunit.Abstractions;

namespace HardUse.Tests;

/// <summary>Tests that a single damaged file in the save folder spoils at most its own room.</summary>
public class DamagedFolderTests(ITestOutputHelper output) : WorldTest
{
    // The kinds of files that are damaged in turn. Frequent kinds come twice.
    private static readonly string[] _endings = [".room", ".share", ".json", ".ids", ".room", ".share", ".json", ".asset"];

    [Fact]
    public void With_any_one_file_damaged_the_game_opens_and_keeps_the_other_rooms()
    {
        string roomsFolder = Saves.GetRoomsPath();
        string sharedFolder = Saves.GetSharablesPath();
        Game.Dispose();
        Dictionary<string, byte[]> soundFiles = Directory.GetFiles(Device.Folders.Root, "*", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).ToDictionary(file => file, File.ReadAllBytes);
        Census before = Census.OfFiles(roomsFolder);
        var dice = new Dice(Effort.Seed);

        for (int round = 0; round < Effort.DamagedFolders; round++)
        {
            string[] candidates = [.. soundFiles.Keys.Where(file => file.EndsWith(_endings[round % _endings.Length]))];
            Assert.NotEmpty(candidates);
            string damaged = candidates[dice.Range(0, candidates.Length)];
            Restore(soundFiles);
            File.WriteAllBytes(damaged, Mutations.Damage(soundFiles[damaged], dice.Range(0, int.MaxValue)));
            string when = $"in round {round} of seed {Effort.Seed}, with {Path.GetFileName(damaged)} damaged";

            PlayWhatReads(damaged, when);

            if (MayResetWorld(damaged)) continue;

            // All things of the other rooms must be there: in a room, or in a file of their own, as what a lift has fetched.
            string ownRoom = Path.ChangeExtension(Path.GetFileName(damaged), ".room");
            File.Delete(Path.Combine(roomsFolder, ownRoom));
            if (damaged.EndsWith(".share")) File.Delete(damaged);
            IEnumerable<int> kept = Census.OfFiles(roomsFolder).Things.Concat(Census.OfShareables(sharedFolder).Things)
                .Select(thing => thing.Identifier);
            AssertNone(
                before.Things.Where(thing => thing.Place != ownRoom)
                    .ExceptBy(kept, thing => thing.Identifier).Select(it => $"{it} is lost."),
                when);
        }
        output.WriteLine($"{Effort.DamagedFolders} damaged save folders opened.");
    }

    /// <summary>
    /// Loads all people as the strip of people does: one group after another. All at once would keep the physics busy for a minute.
    /// </summary>
    private static void LoadEverybody(RoomSaver files)
    {
        for (int category = 0; category < MenuCharacterBase.keys.Length; category++)
            files.LoadCharactersForCategory(category, loadFavorites: false).ForEach(files.DestroyButKeepFile);
    }

    /// <summary>
    /// Returns whether the game may begin a new world if this file is damaged: it can't read any room without its list of assets.
    /// </summary>
    private static bool MayResetWorld(string file) => file.EndsWith(".asset");

    /// <summary>Puts the save folder back to how it was.</summary>
    private void Restore(Dictionary<string, byte[]> files)
    {
        foreach (string file in Directory.GetFiles(Device.Folders.Root, "*", SearchOption.AllDirectories)) File.Delete(file);
        foreach ((string file, byte[] bytes) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
    }

    /// <summary>
    /// Starts the game, and does what makes it read the damaged file. Errors may be logged, and the file's own room may be odd. But the
    /// game must open, and go on to another room.
    /// </summary>
    private void PlayWhatReads(string damaged, string when)
    {
        try
        {
            RestartGame();
            AwaitAnyRoom();
            if (damaged.EndsWith(".share")) LoadEverybody(Rooms.CurrentRoom!.RoomSaver);
            else Rooms.SaveUnloadAndGoToRoom(FindRoomOf(damaged), RoomManager.DEFAULT_LOCATION);
            WaitSeconds(1);
            ForgetLog();
            GoTo(MainMenu.Definition);
            Game.Dispose();
            ForgetLog();
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException($"The game does not go on {when}.", failure);
        }
    }

    /// <summary>Finds the room to which a file belongs, or the street if it belongs to none.</summary>
    private static Room FindRoomOf(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        return Array.Find(Rooms.Rooms, room => $"{room.RoomIdentifier}" == name) ?? Rooms.FindRoom(Room.RoomTypes.Entrance)!;
    }
}
