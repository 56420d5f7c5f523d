using Content;

namespace Play;

public class DeveloperPageTests : PlayTest
{
    private const string BAKERY = "talloway.bakery";

    [Fact]
    public void It_switches_the_outside_world_and_the_next_start_finds_what_that_asks_for()
    {
        LocalPlatform device = StartOnComputer();
        Flip("Internet");
        Flip("Talloway Bakery installed");
        Flip("Analytics, from the next start on");
        Assert.Equal((Reachability.Local, true), (device.Reachability, device.InstalledApps!.Contains(BAKERY)));
        Assert.Equal(ServicesManager.State.Initialized, ServicesManager.Instance!.AnalyticsLoadState);

        device = StartOnComputer();
        ExpectError("Not all dependencies could be resolved");
        Assert.Equal((Reachability.None, true), (device.Reachability, device.InstalledApps!.Contains(BAKERY)));
        Assert.Equal(ServicesManager.State.InitializationError, ServicesManager.Instance!.AnalyticsLoadState);
    }

    [Fact]
    public void No_player_has_it()
    {
        AwaitRoom(MainMenu.Definition);
        Assert.DoesNotContain(Scenes.FindComponents<Canvas>(), canvas => canvas.Name == "Developer page");
    }

    private LocalPlatform StartOnComputer()
    {
        var device = new LocalPlatform(Device.Folders)
        {
            IsDevelopment = true,
            InstalledApps = [App.IDENTIFIER, App.SEA],
            Web = new WebTransport(ExampleHostTests.Folder),
        };
        StartGame(GameContent.Setup with { Platform = device });
        AwaitRoom(MainMenu.Definition);
        return device;
    }

    private void Flip(string name) => TapOnScreen(Find<Toggle>(name).Transform.PositionXY + new Vector2(20, -10));
}
