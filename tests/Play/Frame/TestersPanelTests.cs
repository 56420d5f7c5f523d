using Content;
using Framework.Custom;
using Framework.Diagnostics;

namespace Play;

/// <summary>
/// Tests the panel for testers. It opens when its button is pressed twice quickly, or when a second finger taps twice quickly while the
/// first one rests. It can send all things to another room and throw them away there, and it lists the games of the family.
/// </summary>
public class TestersPanelTests : DeveloperTest
{
    // Two pixels of the screen at which there is no button.
    private static readonly Vector2 _emptySpot = new(300, 60);
    private static readonly Vector2 _otherEmptySpot = new(400, 60);

    private static GameObject Panel => Find<ManualTest>().mainPanel;

    /// <summary>The lines in the panel's log.</summary>
    private static IEnumerable<string> Lines =>
        Find<ManualTest>().logContentParent.GetComponentsBelow<Text>().Select(line => line.Value);

    [Fact]
    public void It_opens_on_two_quick_presses_or_two_quick_taps_of_a_second_finger()
    {
        StartOnComputer();
        Button button = Find<ManualTest>().toggleButton;
        button.Clicked.Invoke();
        WaitSeconds(0.6f); // too long: two presses have to come within 0.5 seconds
        button.Clicked.Invoke();
        Assert.False(Panel.IsActiveSelf);
        WaitSeconds(0.3f);
        button.Clicked.Invoke();
        Assert.True(Panel.IsActiveSelf);

        button.Clicked.Invoke(); // closes the panel
        Assert.False(Panel.IsActiveSelf);

        Finger resting = FingerDownOnScreen(_emptySpot);
        TapOnScreen(_otherEmptySpot);
        WaitSeconds(0.5f); // too long: two taps have to come within 0.4 seconds
        TapOnScreen(_otherEmptySpot);
        Assert.False(Panel.IsActiveSelf);
        TapOnScreen(_otherEmptySpot);
        Assert.True(Panel.IsActiveSelf);
        resting.Up();
    }

    [Fact]
    public void Things_are_sent_to_another_room_thrown_away_there_and_come_back()
    {
        StartOnComputer();
        GoTo(LivingRoom.Definition);
        Panel.IsActiveSelf = true;
        PressButton("Send all");
        PressButton("Kitchen");
        AwaitRoom(Kitchen.Definition);
        string report = Lines.First();
        Assert.Matches("^[1-9][0-9]+ Draggables transferred$", report); // at least ten things
        string count = report.Split(' ')[0];

        PressButton("Throw away");
        PressButton("What was sent here");
        WaitSeconds(2);
        PressButton("LivingRoom");
        AwaitRoom(LivingRoom.Definition);
        Assert.Equal([$"{count} Came back to respawn"], Lines);
    }

    [Fact]
    public void What_a_machine_sells_is_not_thrown_away_with_the_rest()
    {
        StartOnComputer();
        GoTo(Station.Definition);
        VendingMachine machine = Scenes.FindComponent<VendingMachine>()!;
        Find<ManualTest>().destroyAllButton.Clicked.Invoke();
        WaitSeconds(1);
        Assert.All(machine.machineItems.SelectMany(row => row.items), item => Assert.True(item != null));
    }

    [Fact]
    public void A_way_to_the_same_room_is_not_offered()
    {
        StartOnComputer();
        GoTo(Street.Definition);
        RoomNavigator doorToShop = Scenes.FindComponents<RoomNavigator>().Find(door => door.goToRoom?.Name == "Shop")!;
        doorToShop.goToRoom = Rooms.CurrentRoom; // the door now leads from the street into the street

        Find<ManualTest>().TransferModuleClicked(); // lists the rooms to which things can be sent
        IEnumerable<string> targets =
            Find<ManualTest>().transferModulePanel.GetComponentsBelow<Text>(includeInactive: true).Select(text => text.Value);
        Assert.Contains("LivingRoom", targets);
        Assert.DoesNotContain("Street", targets);
    }

    [Fact]
    public void An_app_that_is_only_pretended_stays_so_while_the_page_is_put_away()
    {
        StartOnComputer();
        Panel.IsActiveSelf = true;
        PressButton("Apps");
        Tick(2);
        PressButton("Pretend"); // shows the list of games
        Tick(2);
        AppSimulationElement[] rows = [.. Scenes.FindComponents<AppSimulationElement>()];
        Assert.Equal(Catalogue.Games.Count(), rows.Length);
        rows[^1].simulatedInstalledToggle.IsOn = true;

        PressButton("Pretend"); // hides the list
        PressButton("Pretend"); // shows it again
        Assert.False(rows[^1].RealIsInstalled);
        Assert.True(rows[^1].SimulatedIsInstalled);
        Assert.True(rows[0].RealIsInstalled);
    }
}
