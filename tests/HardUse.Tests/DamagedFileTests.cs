using System.Text;
using System.Text.Json;

namespace HardUse.Tests;

/// <summary>The game's own files, damaged, through their readers. The save library tests room and asset files itself.</summary>
public class DamagedFileTests : WorldTest
{
    [Theory]
    [InlineData(typeof(CommonData))]
    [InlineData(typeof(SaveManager.UniqueData))]
    public void A_damaged_json_file_is_read_or_refused_and_then_changes_nothing(Type record)
    {
        string file = record == typeof(CommonData) ? Saves.GetCommonPath() : $"{Saves.GetGamePath()}/GameData.json";
        byte[] sound = File.ReadAllBytes(file);
        string untouched = Json.Write(Activator.CreateInstance(record)!);

        foreach ((int seed, byte[] bytes) in Mutations.Of(sound))
        {
            object read = Activator.CreateInstance(record)!;
            Exception? error = Record.Exception(() => Json.Overwrite(Encoding.UTF8.GetString(bytes), read));
            Assert.True(error is null || (error is JsonException && Json.Write(read) == untouched), $"Seed {seed}: {error}");
        }
    }
}
