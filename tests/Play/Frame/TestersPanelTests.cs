using Content;
using Framework.Custom;
using Framework.Diagnostics;

namespace Play;

public class TestersPanelTests : DeveloperTest
{
    // On the screen.
    private static readonly Vector2 _nowhere = new(300, 60);
    private static readonly Vector2 _alsoNowhere = new(400, 60);

    private static GameObject Panel => Find<ManualTest>().mainPanel;

    private static IEnumerable<string> Lines =>
        Find<ManualTest>().logContentParent.GetComponentsBelow<Text>().Select(line => line.Value);

    [Fact]
    public void It_opens_on_two_quick_presses_or_two_quick_taps_of_a_second_finger()
    {
        StartOnComputer();
        Button sign = Find<ManualTest>().toggleButton;
        sign.Clicked.Invoke();
        WaitSeconds(0.6f);
        sign.Clicked.Invoke();
        Assert.False(Panel.IsActiveSelf);
        WaitSeconds(0.3f);
        sign.Clicked.Invoke();
        Assert.True(Panel.IsActiveSelf);
        sign.Clicked.Invoke();
        Assert.False(Panel.IsActiveSelf);

        Finger resting = FingerDownOnScreen(_nowhere);
        TapOnScreen(_alsoNowhere);
        WaitSeconds(0.5f);
        TapOnScreen(_alsoNowhere);
        Assert.False(Panel.IsActiveSelf);
        TapOnScreen(_alsoNowhere);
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
        string sent = Lines.First();
        Assert.Matches("^[1-9][0-9]+ Draggables transferred$", sent);

        PressButton("Throw away");
        PressButton("What was sent here");
        WaitSeconds(2);
        PressButton("LivingRoom");
        AwaitRoom(LivingRoom.Definition);
        Assert.Equal([sent.Replace("Draggables transferred", "Came back to respawn")], Lines);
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
        Scenes.FindComponents<RoomNavigator>().Find(way => way.goToRoom?.Name == "Shop")!.goToRoom = Rooms.CurrentRoom;
        Find<ManualTest>().TransferModuleClicked();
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
        PressButton("Pretend");
        Tick(2);
        AppSimulationElement[] rows = [.. Scenes.FindComponents<AppSimulationElement>()];
        Assert.Equal(Catalogue.Games.Count(), rows.Length);
        rows[^1].simulatedInstalledToggle.IsOn = true;
        PressButton("Pretend");
        PressButton("Pretend");
        Assert.Equal((false, true), (rows[^1].RealIsInstalled, rows[^1].SimulatedIsInstalled));
        Assert.True(rows[0].RealIsInstalled);
    }
}
