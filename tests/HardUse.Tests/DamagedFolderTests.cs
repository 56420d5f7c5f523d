using Framework.UI;
using Xunit.Abstractions;

namespace HardUse.Tests;

public class DamagedFolderTests(ITestOutputHelper output) : WorldTest
{
    private static readonly string[] _endings = [".room", ".share", ".json", ".ids", ".room", ".share", ".json", ".asset"];

    [Fact]
    public void With_any_one_file_damaged_the_game_opens_and_keeps_the_other_rooms()
    {
        string roomsFolder = Saves.GetRoomsPath();
        string sharedFolder = Saves.GetSharablesPath();
        Game.Dispose();
        Dictionary<string, byte[]> sound = Directory.GetFiles(Device.Folders.Root, "*", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).ToDictionary(file => file, File.ReadAllBytes);
        Census before = Census.OfFiles(roomsFolder);
        var dice = new Dice(Effort.Seed);

        for (int round = 0; round < Effort.DamagedFolders; round++)
        {
            string[] candidates = [.. sound.Keys.Where(file => file.EndsWith(_endings[round % _endings.Length]))];
            Assert.NotEmpty(candidates);
            string damaged = candidates[dice.Range(0, candidates.Length)];
            Restore(sound);
            File.WriteAllBytes(damaged, Mutations.Damage(sound[damaged], dice.Range(0, int.MaxValue)));
            string when = $"in round {round} of seed {Effort.Seed}, with {Path.GetFileName(damaged)} damaged";

            PlayWhatReads(damaged, when);

            if (MayResetTheWorld(damaged)) continue;
            string own = Path.ChangeExtension(Path.GetFileName(damaged), ".room");
            File.Delete(Path.Combine(roomsFolder, own));
            if (damaged.EndsWith(".share")) File.Delete(damaged);
            // What a lift fetches to the room that is visited also has a file of its own.
            IEnumerable<int> kept = Census.OfFiles(roomsFolder).Things.Concat(Census.OfShareables(sharedFolder).Things)
                .Select(thing => thing.Identifier);
            AssertNone(
                before.Things.Where(thing => thing.Place != own)
                    .ExceptBy(kept, thing => thing.Identifier).Select(it => $"{it} is lost."),
                when);
        }
        output.WriteLine($"{Effort.DamagedFolders} damaged save folders opened.");
    }

    // As the strip does it. All of them at once in one place would keep the physics busy for a minute.
    private static void MeetEverybody(RoomSaver files)
    {
        for (int category = 0; category < MenuCharacterBase.keys.Length; category++)
            files.LoadCharactersForCategory(category, loadFavorites: false).ForEach(files.DestroyButKeepFile);
    }

    private static bool MayResetTheWorld(string file) => file.EndsWith(".asset");

    private void Restore(Dictionary<string, byte[]> files)
    {
        foreach (string file in Directory.GetFiles(Device.Folders.Root, "*", SearchOption.AllDirectories)) File.Delete(file);
        foreach ((string file, byte[] bytes) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
    }

    // Damage may be logged, and may leave odd things in its own room; but the game must come up, and go on to another room.
    private void PlayWhatReads(string damaged, string when)
    {
        try
        {
            RestartGame();
            AwaitAnyRoom();
            if (damaged.EndsWith(".share")) MeetEverybody(Rooms.CurrentRoom!.RoomSaver);
            string name = Path.GetFileNameWithoutExtension(damaged);
            Room room = Array.Find(Rooms.Rooms, room => $"{room.RoomIdentifier}" == name)
                ?? Rooms.FindRoom(Room.RoomTypes.Entrance)!;
            if (!damaged.EndsWith(".share")) Rooms.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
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
}
