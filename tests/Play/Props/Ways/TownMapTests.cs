using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play.Ways;

public class TownMapTests : PlaceTest
{
    public TownMapTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Street.Definition);
    }

    private static TownMap Map => All<TownMap>()[0];

    private static StreetPopUp[] Windows => [.. Scenes.FindComponents<StreetPopUp>()];

    [Theory, InlineData(false), InlineData(true)]
    public void It_leads_to_the_door_of_a_game_that_is_there_and_tells_of_one_that_is_not(bool awaitsPictures)
    {
        if (awaitsPictures)
        {
            Device.Web = new HostWithoutPictures();
            Device.Reachability = Reachability.Local;
            Finish(MainThread.Until(() => GamesData.Instance!.FindAppById(App.HOME_GAME_ID)!.AssetOptions[0].Value != ""));
            LeaveAndComeBack();
        }

        MenuMain menu = ManagerRunner.Find<MenuManager>()!.menuMain!;
        menu.Open();
        WaitSeconds(1);
        Tap(Map.openClickable!);
        Assert.Equal((true, false), (IsUnfolded(), menu.GameObject.IsActiveSelf));
        Press(PlaceOf("talloway.zoo"));
        Assert.Single(Windows);

        Press(Map.quitButton!);
        Assert.Equal((false, 0, true), (IsUnfolded(), Windows.Length, menu.GameObject.IsActiveSelf));
        Tap(Map.openClickable!);
        Press(PlaceOf(App.SEA));
        Assert.Empty(Windows);
        Press(Map.destinationImage);
        Assert.False(IsUnfolded());
        WaitSeconds(2);
        Assert.True(menu.GameObject.IsActiveSelf);
        Assert.InRange(Part<Transform>("Bubble door").X - Camera.Main!.Transform.X, -7, 7);
    }

    [Fact]
    public void No_menu_or_gift_lies_on_it_after_a_pause()
    {
        Tap(Map.openClickable!);
        PauseAndResume();
        WaitSeconds(0.5f);
        Assert.False(ManagerRunner.Find<MenuManager>()!.menuMain!.GameObject.IsActiveSelf);
        Assert.True(ManagerRunner.Find<DailyGiftManager>()!.IsPaused);
    }

    [Fact]
    public void A_hand_that_was_still_on_its_stand_does_not_unfold_it_over_a_phone_game()
    {
        Finger hand = base.Press(Map.openClickable!);
        ManagerRunner.Find<PhoneSystemManager>()!.StartTask(BeeGame.Task.Id, "");
        WaitSeconds(1);
        hand.Up();
        WaitSeconds(1.5f);
        Assert.False(IsUnfolded());
    }

    [Fact]
    public void One_window_at_a_time_opens_at_a_sign_and_none_outlasts_a_pause()
    {
        Clickable sign = All<StreetPopUpHandler>()[0].clickables[0];
        Tap(sign);
        Tap(sign);
        Assert.Single(Windows);
        Game.Pause();
        Assert.Empty(Windows);
        Game.Resume();
        Tick(3);
        Tap(sign);
        Assert.Single(Windows);
    }

    [Fact]
    public void The_sign_at_the_bus_stop_calls_the_bus_unless_a_vehicle_is_there()
    {
        StreetBusMap stop = All<StreetBusMap>()[0];
        Tap(stop.openClickable);
        WaitUntil(() => Bus() is { VehicleState: ShareableVehicleTaskBase.State.Wait });
        Assert.Equal(stop.XPosition, Bus()!.Transform.X, tolerance: 0.1f);

        Tap(stop.openClickable);
        WaitSeconds(1);
        Assert.Equal(ShareableVehicleTaskBase.State.Wait, Bus()!.VehicleState);

        static BusVehicleTask? Bus() => Scenes.FindComponent<BusVehicleTask>();
    }

    private static bool IsUnfolded() => Map.GetRequiredComponent<Canvas>().IsEnabled;

    private static Button PlaceOf(string identifier) => Map.gameButtons.Single(button =>
        button.GetComponent<AppStatusController>()!.BundleId == identifier);

    private void Press(Component button)
    {
        TapOnScreen(Camera.Main!.WorldToScreen(button.Transform.Position).XY());
        WaitSeconds(0.3f);
    }

    /// <summary>It never comes to send one.</summary>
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
