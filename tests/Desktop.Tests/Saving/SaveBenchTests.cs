using Framework.Diagnostics;

namespace Desktop.Tests;

/// <summary>Tests the buttons with which developers save and load objects by hand.</summary>
public class SaveBenchTests : GameTest
{
    /// <summary>A breakfast table, with buttons that write it to a file, read it back and delete the file.</summary>
    [GalleryScene]
    private static void SaveBench()
    {
        Stage.AddCamera(Color.Hex(0xbfe6f0));
        new GameObject("Bench").AddComponent<SerializeGameObjectTest>().targets = BreakfastScene.Build();
    }

    [Fact]
    public void What_is_written_is_read_back_as_often_as_one_likes()
    {
        Device.IsDevelopment = true;
        StartGame(Game.Setup with { Assemblies = [typeof(SerializeGameObjectTest).Assembly] });
        SaveBench();
        ExpectError("assets"); // the buttons' component says that it doesn't know the game's pictures
        Tick();
        Press("Deserialize");
        ExpectError("Nothing to load!");
        for (int turn = 1; turn <= 2; turn++)
        {
            Press("Serialize");
            Press("Deserialize");
            Assert.Equal(turn, Logged.Count(line => line.Message.StartsWith("Deserialized game object:")));
        }
        Press("Delete save file");
        Tick();
        Assert.DoesNotContain(Scenes.FindComponents<Text>(), text => text.Value == "Delete save file");
    }

    private void Press(string words)
    {
        Scenes.FindComponents<Text>().Single(text => text.Value == words).GetComponentAbove<Button>()!.Clicked.Invoke();
        Tick(2);
    }
}
