using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play.Ways;

/// <summary>
/// Tests the ways to other games of the family, which have their doors in the street. A map on a stand unfolds and shows them all. Where a
/// game is not installed, the map and the signs at the doors open a window about it. Here, only the games at home and under the sea are
/// installed.
/// </summary>
public class TownMapTests : PlaceTest
{
    public TownMapTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Street.Definition);
    }

    private static TownMap Map => All<TownMap>()[0];

    private static bool IsMapUnfolded => Map.GetRequiredComponent<Canvas>().IsEnabled;

    private static GameObject Menu => ManagerRunner.Find<MenuManager>()!.menuMain!.GameObject;

    /// <summary>The open windows about other games.</summary>
    private static StreetPopUp[] PopUps => [.. Scenes.FindComponents<StreetPopUp>()];

    [Theory, InlineData(false), InlineData(true)]
    public void It_leads_to_the_door_of_a_game_that_is_there_and_tells_of_one_that_is_not(bool awaitsPictures)
    {
        if (awaitsPictures) HearOfGamesWithoutPictures();
        ManagerRunner.Find<MenuManager>()!.menuMain!.Open();
        WaitSeconds(1);

        // The map hides the menu, and opens a window about a game that is not installed.
        Tap(Map.openClickable!);
        Assert.True(IsMapUnfolded);
        Assert.False(Menu.IsActiveSelf);
        TapButton(ButtonOf("talloway.zoo"));
        Assert.Single(PopUps);

        TapButton(Map.quitButton!);
        Assert.False(IsMapUnfolded);
        Assert.Empty(PopUps);
        Assert.True(Menu.IsActiveSelf);

        // An installed game has no window. The map leads to its door.
        Tap(Map.openClickable!);
        TapButton(ButtonOf(App.SEA));
        Assert.Empty(PopUps);
        TapButton(Map.destinationImage);
        Assert.False(IsMapUnfolded);
        WaitSeconds(2);
        Assert.True(Menu.IsActiveSelf);
        float distanceFromMiddle = Part<Transform>("Bubble door").X - Camera.Main!.Transform.X;
        Assert.InRange(distanceFromMiddle, -7, 7); // units: the door is in view
    }

    [Fact]
    public void No_menu_or_gift_lies_on_it_after_a_pause()
    {
        Tap(Map.openClickable!);
        PauseAndResume();
        WaitSeconds(0.5f);
        Assert.False(Menu.IsActiveSelf);
        Assert.True(ManagerRunner.Find<DailyGiftManager>()!.IsPaused);
    }

    [Fact]
    public void A_hand_that_was_still_on_its_stand_does_not_unfold_it_over_a_phone_game()
    {
        Finger finger = Press(Map.openClickable!);
        ManagerRunner.Find<PhoneSystemManager>()!.StartTask(BeeGame.Task.Id, "");
        WaitSeconds(1);
        finger.Up();
        WaitSeconds(1.5f);
        Assert.False(IsMapUnfolded);
    }

    [Fact]
    public void One_window_at_a_time_opens_at_a_sign_and_none_outlasts_a_pause()
    {
        Clickable sign = All<StreetPopUpHandler>()[0].clickables[0];
        Tap(sign);
        Tap(sign);
        Assert.Single(PopUps);
        Game.Pause();
        Assert.Empty(PopUps);
        Game.Resume();
        Tick(3);
        Tap(sign);
        Assert.Single(PopUps);
    }

    [Fact]
    public void The_sign_at_the_bus_stop_calls_the_bus_unless_a_vehicle_is_there()
    {
        StreetBusMap stop = All<StreetBusMap>()[0];
        Tap(stop.openClickable);
        WaitUntil(() => FindBus() is { VehicleState: ShareableVehicleTaskBase.State.Wait });
        Assert.Equal(stop.XPosition, FindBus()!.Transform.X, tolerance: 0.1f);

        Tap(stop.openClickable);
        WaitSeconds(1);
        Assert.Equal(ShareableVehicleTaskBase.State.Wait, FindBus()!.VehicleState);

        static BusVehicleTask? FindBus() => Scenes.FindComponent<BusVehicleTask>();
    }

    /// <summary>Finds the button on the map that stands for a game.</summary>
    private static Button ButtonOf(string game) =>
        Map.gameButtons.Single(button => button.GetComponent<AppStatusController>()!.BundleId == game);

    /// <summary>
    /// Connects the game to a web host that tells of all games, but never sends their pictures. The map then waits for these in vain.
    /// </summary>
    private void HearOfGamesWithoutPictures()
    {
        Device.Web = new HostWithoutPictures();
        Device.Reachability = Reachability.Local;

        // In the list that is built into the game, the name of each picture is empty. So the host's list has come as soon as there is a
        // name.
        Finish(MainThread.Until(() => GamesData.Instance!.FindAppById(App.HOME_GAME_ID)!.AssetOptions[0].Value != ""));
        LeaveAndComeBack();
    }

    private void TapButton(Component button)
    {
        TapOnScreen(Camera.Main!.WorldToScreen(button.Transform.Position).XY());
        WaitSeconds(0.3f);
    }

    /// <summary>A web host that never answers requests for pictures.</summary>
    private sealed class HostWithoutPictures : IWebTransport
    {
        private readonly WebTransport _host = new(ExampleHostTests.Folder);

        public async Task<WebResponse> GetAsync(string url, CancellationToken cancellation)
        {
            if (url.EndsWith(".png", StringComparison.Ordinal)) await Task.Delay(Timeout.Infinite, cancellation);
            return await _host.GetAsync(url, cancellation);
        }
    }
}
