using Content;
using Framework.UI;

namespace Play;

public class AnalyticsTests : PlayTest
{
    [Fact]
    public void Rooms_menus_and_their_buttons_are_reported_under_names_without_blanks()
    {
        GoTo(Kitchen.Definition);
        Pass(0.5f);
        Assert.Contains("screen_view room_name=Kitchen", Device.Events);

        MenuMain menu = ManagerRunner.Find<MenuManager>()!.menuMain!;
        menu.Open();
        Pass(1);
        Assert.Contains("Menu_Open", Device.Events);
        menu.dayNightButton!.Tap();
        Assert.Equal($"Menu_{menu.dayNightButton.Name.Replace("Menu Button ", "").Replace(' ', '_')}", Device.Events[^1]);
        Assert.DoesNotContain(Device.Events, line => line.StartsWith("Menu_Menu"));
    }

    [Fact]
    public void A_service_that_comes_too_late_hears_nothing()
    {
        Device.Analytics = new TestAnalytics { Check = new TaskCompletionSource<AnalyticsStatus>().Task };
        RestartGame();
        GoTo(Kitchen.Definition);
        Pass(6);
        Assert.Empty(Device.Events);
        ExpectError("did not answer");
    }
}
