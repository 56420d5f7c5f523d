using Content;

namespace Play;

/// <summary>A test of the developer's pages, which only a development build has.</summary>
public abstract class DeveloperTest : PlayTest
{
    /// <summary>
    /// Starts the game as a developer does on a computer: both games of the family are installed, and the example host serves the web.
    /// </summary>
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

    /// <summary>Presses the last button with this label, even if it is out of view.</summary>
    protected static void PressButton(string label) => Scenes.FindComponents<Button>()
        .Last(button => button.GetComponentBelow<Text>()?.Value == label).Clicked.Invoke();
}
