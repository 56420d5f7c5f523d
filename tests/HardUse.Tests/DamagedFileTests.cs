using System.Text;
using System.Text.Json;

namespace HardUse.Tests;

/// <summary>
/// Tests that the game reads or refuses its own files if they are damaged. Damaged files of rooms and assets are tested with the save
/// library.
/// </summary>
public class DamagedFileTests : WorldTest
{
    [Theory]
    [InlineData(typeof(CommonData))]
    [InlineData(typeof(SaveManager.UniqueData))]
    public void A_damaged_json_file_is_read_or_refused_and_then_changes_nothing(Type record)
    {
        string file = record == typeof(CommonData) ? Saves.GetCommonPath() : $"{Saves.GetGamePath()}/GameData.json";
        byte[] soundFile = File.ReadAllBytes(file);
        string untouched = Json.Write(Activator.CreateInstance(record)!);

        foreach ((int seed, byte[] bytes) in Mutations.DamagedCopiesOf(soundFile))
        {
            object read = Activator.CreateInstance(record)!;
            Exception? error = Record.Exception(() => Json.Overwrite(Encoding.UTF8.GetString(bytes), read));
            Assert.True(error is null || (error is JsonException && Json.Write(read) == untouched), $"Seed {seed}: {error}");
        }
    }

    [Fact]
    public void A_damaged_file_of_a_person_is_loaded_or_passed_over()
    {
        GoTo(MainMenu.Definition);
        RoomSaver saver = Rooms.CurrentRoom!.RoomSaver;
        string folder = Saves.GetSharablesPath();

        // Only the smallest file of a person stays, so that a test of many kinds of damage is fast.
        string smallest = saver.LoadCharacters()
            .Select(person => $"{folder}/{person.GetRequiredComponent<Shareable>().NameAndExtensionOnDisk}")
            .MinBy(file => new FileInfo(file).Length)!;
        foreach (string other in Directory.GetFiles(folder, "*.share").Where(file => file != smallest)) File.Delete(other);
        saver.EmptyShareablesDictionary();
        int loaded = 0;
        int passedOver = 0;

        foreach ((int seed, byte[] bytes) in Mutations.DamagedCopiesOf(File.ReadAllBytes(smallest)))
        {
            File.WriteAllBytes(smallest, bytes);
            List<GameObject> people = [];
            Exception? error = Record.Exception(() => people = saver.LoadCharacters());
            Assert.True(error is null, $"Seed {seed}: {error}");
            if (people.Count > 0) loaded++;
            else passedOver++;

            people.ForEach(Object.DestroyNow);
            saver.EmptyShareablesDictionary();
            Tick();
            ForgetLog(); // it has an error about each file that was passed over
        }

        Assert.True(loaded > 0 && passedOver > 0, $"{loaded} loaded, {passedOver} passed over.");
    }
}
