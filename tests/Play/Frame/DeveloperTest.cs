using Content;

namespace Play;

/// <summary>A test of what is there in a development build only.</summary>
public abstract class DeveloperTest : PlayTest
{
    protected LocalPlatform StartOnComputer()
    {
        var device = new LocalPlatform(Device.Folders)
        {
            IsDevelopment = true,
            InstalledApps = [App.HOME, App.SEA],
            Web = new WebTransport(ExampleHostTests.Folder),
        };
        StartGame(GameContent.Setup with { Platform = device });
        AwaitRoom(MainMenu.Definition);
        return device;
    }

    /// <summary>Presses the last button that says so, also if it is out of view.</summary>
    protected static void PressButton(string words) => Scenes.FindComponents<Button>()
        .Last(button => button.GetComponentBelow<Text>()?.Value == words).Clicked.Invoke();
}
