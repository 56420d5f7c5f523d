using Content;
using Framework.UI;

namespace Play;

public class StartupTests : PlayTest
{
    private static UIScreenManager Popups => UIScreenManager.Instance!;

    private static bool IsSplashPlaying => Scenes.FindComponent<SplashAnimation>() is { IsPlaying: true };

    [Fact]
    public void The_splash_plays_over_the_main_scene_and_leaves_nothing_behind_for_the_menu()
    {
        WaitSeconds(1);
        Assert.True(IsSplashPlaying);
        Assert.True(Find<AudioSource>("Splash").IsPlaying);
        Assert.NotNull(Camera.Main!.TargetTexture);
        Assert.Null(Scenes.FindComponent<MainMenuNavigator>(includeInactive: true));

        AwaitRoom(MainMenu.Definition);
        Assert.Null(Scenes.FindObject("Splash"));
        Assert.Null(Camera.Main.TargetTexture);
        Assert.NotNull(ManagerRunner.FindManagerRunner()!.GetUIParent());
    }

    [Fact]
    public void The_splash_shows_the_whole_title_on_a_very_wide_screen()
    {
        Screen.Resize(3840, 1080);
        WaitSeconds(2);
        Transform title = Scenes.FindObject("Splash")!.Transform.FindChild("Title")!.GetChild(0);
        Assert.InRange(((RectTransform)title).WorldRect.Max.Y, 0, 1080);
    }

    [Fact]
    public void The_cloud_behind_the_title_is_shaded_only_from_below()
    {
        const int WIDTH = 800; // pixels
        const int HEIGHT = 264; // pixels
        const int TOP = 150; // pixels
        var pixels = new byte[WIDTH * HEIGHT * 4];
        Pictures.Splash.Title.Pixels.Paint(pixels, WIDTH, HEIGHT);
        Assert.DoesNotContain(pixels[..(WIDTH * TOP * 4)].Chunk(4), pixel => pixel[3] == 255 && pixel[0] < 230);
    }

    [Fact]
    public void Every_manager_of_the_framework_runs()
    {
        Tick();
        IEnumerable<Type> all = typeof(ManagerBase).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ManagerBase)) && !type.IsAbstract);
        Assert.Empty(all.Except(ManagerRunner.FindManagerRunner()!.RuntimeManagers.Select(manager => manager.GetType())));
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(99, false)]
    public void A_full_disk_shows_its_popup_until_there_is_space(int megabytes, bool starts)
    {
        Device.FreeMegabytes = megabytes;
        WaitSeconds(1);
        Assert.Equal(starts, IsSplashPlaying);
        Assert.Equal(starts, ManagerRunner.FindManagerRunner() != null);
        Assert.Equal(starts, Popups.PopupNoSpace.IsHidden);
        if (starts) return;

        ExpectError("The device doesn't have enough space");
        TapOnScreen(Popups.PopupNoSpace.Exit.Transform.PositionXY);
        Assert.False(Popups.PopupNoSpace.IsHidden);
        ExpectError("The device doesn't have enough space");

        Device.FreeMegabytes = 100;
        TapOnScreen(Popups.PopupNoSpace.Exit.Transform.PositionXY);
        Assert.True(Popups.PopupNoSpace.IsHidden);
        AwaitRoom(MainMenu.Definition);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Another_app_of_the_family_starts_once_on_the_core_apps_files_or_else_on_its_own(bool hasCoreApp)
    {
        Device.AppIdentifier = App.SEA;
        Device.InstalledApps = hasCoreApp ? [App.SEA, App.HOME] : [App.SEA];
        AwaitRoom(MainMenu.Definition);
        Assert.Single(Logged, line => line.Message == "StartLoad");
        Assert.Equal(hasCoreApp, AppFileInterface.FileInterface is AndroidCoreAppFileInterface);
    }

    [Fact]
    public void After_a_reload_all_is_there_once_and_the_version_still_shows_in_the_menu_only()
    {
        GoTo(LivingRoom.Definition);
        UIVersion label = Find<UIVersion>();
        Assert.False(label.Text.IsEnabled);

        ManagerRunner.FindManagerRunner()!.ReloadGame();
        Tick();
        AwaitRoom(MainMenu.Definition);
        Assert.Same(label, Find<UIVersion>());
        Assert.Same(Popups, Find<UIScreenManager>());
        Assert.True(label.Text.IsEnabled);
        Assert.Matches(@"^v\d+\.\d+-s1-\d+-a$", label.Text.Value);

        Rooms.SaveUnloadAndGoToRoom(LivingRoom.Definition, RoomManager.DEFAULT_LOCATION);
        Assert.True(Find<LoadingScreenHandler>().IsVisible);
        AwaitRoom(LivingRoom.Definition);
        Assert.False(label.Text.IsEnabled);
    }

    [Fact]
    public void Asked_for_a_room_the_game_goes_on_to_it_once()
    {
        StartGame(GameContent.GoingOnTo(LivingRoom.Definition));
        AwaitRoom(LivingRoom.Definition);
        PressBack();
        AwaitRoom(MainMenu.Definition);
        AssertStaysIn(MainMenu.Definition, seconds: 1);
    }
}
