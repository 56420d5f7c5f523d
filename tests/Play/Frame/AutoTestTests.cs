using Content;
using Framework.Diagnostics;

namespace Play;

public class AutoTestTests : PlayTest
{
    private string[] FormerWorlds => Directory.GetDirectories(Device.Folders.AppFiles, "* until *");

    private IEnumerable<string> Printed => Logged.Select(line => line.Message).Where(line => line.StartsWith("[AutoTest]"));

    [Theory, InlineData(AutoTestUI.NavigationType.RoomManager), InlineData(AutoTestUI.NavigationType.RoomNavigators)]
    public void A_pass_sees_each_room_takes_a_gift_and_keeps_the_world_that_it_makes_new(AutoTestUI.NavigationType way)
    {
        // The play button leads to the room that was played last, which is also the next of the list, and has a way to itself.
        GoTo(Street.Definition);
        GoTo(MainMenu.Definition);
        string[] saved = Directory.GetFiles(Saves.GetRoomsPath());
        Assert.NotEmpty(saved);

        Start(way, MainMenu.Definition, Street.Definition, LivingRoom.Definition, Kitchen.Definition);
        WaitUntil(() => Printed.Any(line => line.Contains("All tests completed!")), maxSeconds: 120);
        Assert.Matches("Unique rooms loaded:4 Characters loaded:[1-9][0-9]+ Gift collected:True <<<<<$", Printed.Last());
        Assert.Equal(2, Printed.Count(line => line.Contains("Starting navigation")));

        string world = Assert.Single(FormerWorlds);
        IEnumerable<string> kept = Directory.GetFiles(world, "*", SearchOption.AllDirectories).Select(file => Path.GetFileName(file));
        Assert.Empty(saved.Select(file => Path.GetFileName(file)).Except(kept));
    }

    [Fact]
    public void An_error_stops_it_and_a_warning_does_not()
    {
        AwaitRoom(MainMenu.Definition);
        Start(AutoTestUI.NavigationType.RoomManager, MainMenu.Definition, LivingRoom.Definition, Kitchen.Definition);
        AwaitRoom(LivingRoom.Definition);
        Debug.LogWarning("The kettle is hot.");
        AwaitRoom(Kitchen.Definition);
        Debug.LogError("The kettle is gone.");
        ExpectError("The kettle is gone.");

        WaitSeconds(3); // for the change that was under way
        Room here = Rooms.CurrentRoom!;
        WaitSeconds(5);
        Assert.Equal(here, Rooms.CurrentRoom);
        Assert.Single(Printed, line => line.Contains("Stopping all tests"));
    }

    [Fact]
    public void It_begins_again_until_it_is_stopped_and_keeps_only_the_first_world()
    {
        GoTo(Street.Definition);
        AutoTestUI runner = Start(AutoTestUI.NavigationType.RoomManager, MainMenu.Definition, Street.Definition, LivingRoom.Definition);
        runner.infiniteLoop = true;
        WaitUntil(() => Count("Reset auto test complete") == 2, maxSeconds: 120);
        Assert.Single(FormerWorlds);

        // Stopped on the way to the main menu, it doesn't reset the world there.
        WaitUntil(() => Count("Starting reset") == 3, maxSeconds: 120);
        runner.stopButton!.Clicked.Invoke();
        AwaitRoom(MainMenu.Definition);
        WaitSeconds(5);
        Assert.Equal(2, Count("Reset auto test complete"));
    }

    private int Count(string words) => Printed.Count(line => line.Contains(words));

    private AutoTestUI Start(AutoTestUI.NavigationType way, params RoomDefinition[] rooms)
    {
        Device.IsDevelopment = true;
        Rooms.Rooms = [.. rooms.Select(room => room.Value)];
        AutoTestUI runner = new GameObject("Runner").AddComponent<AutoTestUI>();
        runner.navigationType = way;
        runner.dailyGiftDelay = 1;
        runner.startButton = runner.GameObject.AddComponent<Button>();
        runner.stopButton = new GameObject("Stop").AddComponent<Button>();
        Tick(2);
        runner.startButton.Clicked.Invoke();
        return runner;
    }
}
