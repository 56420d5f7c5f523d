using System.Text;
using Content;
using Framework.UI;
using SkiaSharp;

namespace Play;

/// <summary>
/// Tests the adverts for the family's other games. The main menu shows them in a corner, and in a panel that leads to a page with all
/// games. The list of games and their pictures come from a web host, for which these tests use a folder.
/// </summary>
public class PromotionTests : PlayTest
{
    private const string DINOSAURS = "talloway.dinosaurs";

    private static CrossPromoSystem Promotion => CrossPromoSystem.Instance;

    [Fact]
    public void The_main_menu_has_a_corner_and_a_panel_with_games_that_a_child_may_not_have_yet()
    {
        StartWithHost();
        foreach (BaseBanner banner in new BaseBanner[] { Find<CornerBanner>(), Find<VerticalBanner>() })
        {
            Assert.Equal(4, banner.ShownGames.Count);
            Assert.DoesNotContain(banner.ShownGames, game => game.Info.BundleIdentifier == App.HOME || game.Info.IsAppInstalled());
        }
        Assert.Equal(DINOSAURS, Find<VerticalBanner>().ShownGames[0].Info.BundleIdentifier); // new games first

        MenuReset reset = ManagerRunner.Find<MenuManager>()!.menuReset!;
        bool isHeld = false;
        reset.OnResetBegin += () => isHeld = true;
        FingerDown(reset.Transform.PositionXY).Rest().Up();
        Assert.True(isHeld); // no banner covers the button

        Transform presents = Find<VerticalBannerWebViewElement>().GetComponentBelow<RawImage>()!.Transform;
        WaitUntil(() => presents.LocalScale.X != 1 || presents.LocalEulerAngles.Z != 0, maxSeconds: 6); // they wobble now and then

        // The banners are gone in a room, and the same ones are back in the main menu.
        GameObject corner = Find<CornerBanner>().GameObject;
        GoTo(Kitchen.Definition);
        Assert.Empty(Scenes.FindComponents<RawImage>());
        Assert.Equal(
            "cross_promo_state corner_banner=visible vertical_banner=visible internet_state=available",
            Assert.Single(Device.Events, line => line.StartsWith(CrossPromoManager.CrossPromoSystemStateEventName)));
        GoTo(MainMenu.Definition);
        WaitSeconds(0.5f);
        Assert.NotEmpty(Scenes.FindComponents<RawImage>());
        Assert.Same(corner, Find<CornerBanner>().GameObject);
    }

    [Fact]
    public void Without_a_host_there_is_nothing_to_see()
    {
        AwaitRoom(MainMenu.Definition);
        WaitSeconds(4);
        Assert.Empty(Scenes.FindComponents<RawImage>());
    }

    [Fact]
    public void A_host_that_keeps_silent_does_not_hold_up_the_games_that_are_known()
    {
        StartWithHost();
        Device.Web = new DeafWeb();
        RestartGame();
        AwaitRoom(MainMenu.Definition);
        Finish(MainThread.Until(() => Scenes.FindComponents<RawImage>().Exists(image => image.Texture != null)));
    }

    [Fact]
    public void The_frame_ends_at_the_size_of_its_picture_however_quickly_it_comes_and_goes()
    {
        StartWithHost();
        CornerBanner banner = Find<CornerBanner>();
        var frame = (RectTransform)Scenes.FindComponents<RectTransform>(includeInactive: true)
            .Single(part => part.Name == "Place" && part.Parent?.Name == "Corner");

        for (int change = 0; change < 30; change++)
        {
            banner.CanShow = !banner.CanShow;
            WaitSeconds(0.1f);
        }

        for (int look = 0; look < 6; look++)
        {
            Texture? shown = null;
            AwaitThreads(() => (shown = FindShownPicture()) is not null);
            WaitSeconds(1.9f);
            bool isStillShown = FindShownPicture() == shown; // otherwise, the next picture is on its way, and the frame is changing
            if (isStillShown) Assert.Equal(shown!.Width / shown.Height, MathF.Round(frame.Size.X / frame.Size.Y));
            WaitSeconds(0.5f);
        }

        Texture? FindShownPicture() => Scenes.FindComponents<RawImage>().Find(image =>
            image.Transform.IsChildOf(frame) && image.Texture != null && image.Color.A == 1)?.Texture;
    }

    [Fact]
    public void A_tap_on_the_corner_leads_to_the_game_that_is_seen_there_even_while_news_come()
    {
        StartWithHost();
        CornerBanner corner = Find<CornerBanner>();
        GameInfo? tapped = null;
        corner.ClickedGame += (_, game, _) => tapped = game.Info;
        AwaitThreads(() =>
        {
            corner.Clicked(); // does nothing while no game is shown
            return tapped is not null;
        });
        GameInfo? seen = tapped;

        // The host now lists only the sea game, whose picture is still to be fetched. Until then, the corner shows the game from before.
        Device.InstalledApps = [App.HOME]; // a game that is installed isn't shown
        GameInfoReference sea = new() { GameInfoKey = "games/sea.json" };
        corner.CrossPromoConfigTracker!.UpdateGroups(new() { Groups = [new() { GroupKey = "corner", Items = [sea, sea, sea, sea] }] });
        AwaitThreads(() => corner.ShownGames[0].Info.BundleIdentifier == App.SEA);
        corner.Clicked();
        Assert.Same(seen, tapped);
    }

    [Fact]
    public void A_large_picture_in_the_corner_leaves_the_play_button_free()
    {
        using var host = new TemporaryFolder();
        using var large = new SKBitmap(2000, 2000);
        CopyHost(host.Path, ".png", large.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        StartWithHost(host.Path);
        Tap(Find<MainMenuNavigator>().Transform.PositionXY);
        AwaitRoom(Street.Definition);
        Assert.Null(ParentalGate.Shown);
    }

    [Fact]
    public void The_page_of_all_games_closes_by_its_cross_the_back_key_and_a_change_of_rooms()
    {
        StartWithHost();
        Action[] waysToClose =
        [
            () => TapOnScreen(Find<Button>("Close page").Transform.PositionXY),
            PressBack,
            () => GoTo(Kitchen.Definition),
        ];
        foreach (Action close in waysToClose)
        {
            GoTo(MainMenu.Definition);
            OpenPage();
            close();
            WaitUntil(() => !Promotion.PromotionScreenSystem.IsVisible, maxSeconds: 1);
            Assert.False(Device.IsQuitRequested);
        }
    }

    [Fact]
    public void A_game_on_the_page_opens_at_once_if_it_is_there_and_past_a_grown_up_if_not()
    {
        Device.Language = SystemLanguage.French;
        StartWithHost();
        Device.InstalledApps = [App.HOME, App.SEA];
        OpenPage();
        PromotionScreenGameElement[] tiles = AwaitTiles();
        Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value == "Nouveautés");

        Tap(DINOSAURS); // isn't installed
        AwaitThreads(() => ParentalGate.Shown != null);
        Assert.Empty(Device.Pages);
        PressBack();
        WaitUntil(() => ParentalGate.Shown == null, maxSeconds: 1);
        Assert.True(Promotion.PromotionScreenSystem.IsVisible);

        Tap(App.SEA);
        WaitUntil(() => Device.OpenedApps.Count > 0, maxSeconds: 1);
        Assert.Null(ParentalGate.Shown);

        void Tap(string app) => TapOnScreen(
            tiles.Single(tile => tile.GameData!.Value.Info.BundleIdentifier == app).Transform.PositionXY);
    }

    [Fact]
    public void The_corner_with_pages_opens_the_game_that_was_tapped()
    {
        StartWithHost();
        Promotion.CarouselBannerSystem!.Show = true;
        CarouselBanner? banner = null;
        AwaitThreads(() => (banner = Scenes.FindComponent<CarouselBanner>(includeInactive: true)) is { ShownGames.Count: 4 });
        GameInfo? tapped = null;
        banner!.ClickedGame += (_, game, _) => tapped = game.Info;
        AwaitThreads(() =>
        {
            if (tapped is null) banner.Clicked(); // does nothing while no game is shown
            return tapped is not null;
        });
        AwaitThreads(() => Scenes.FindComponent<CarouselScreen>() is not null);
        CarouselScreen pages = Find<CarouselScreen>();
        WaitSeconds(0.2f);
        int index = pages.ShownGames.FindIndex(game => game.Info == tapped);
        Assert.Equal(index, pages.GetClosestIndex());

        for (int click = 0; click < 5; click++)
        {
            pages.NextClicked();
            WaitSeconds(1.5f);
        }
        Assert.Equal(3, pages.GetClosestIndex()); // the last of the four pages

        // A drag to the right leads one page back.
        DragOnScreen(Screen.Size * new Vector2(0.25f, 0.5f), Screen.Size * new Vector2(0.8f, 0.5f));
        WaitSeconds(2);
        Assert.Equal(2, pages.GetClosestIndex());
    }

    [Fact]
    public void A_game_whose_picture_cannot_be_read_is_passed_over()
    {
        using var host = new TemporaryFolder();
        CopyHost(host.Path, "/sea-banner.png", "no picture"u8);
        Device.InstalledApps = [App.HOME];
        StartWithHost(host.Path);
        Promotion.HorizontalBannerSystem!.Show = true;
        AwaitThreads(() => Scenes.FindComponent<HorizontalBanner>(includeInactive: true) is { ShownGames.Count: 4 });
        HorizontalBanner banner = Find<HorizontalBanner>();
        GameInfo? tapped = null;
        banner.ClickedGame += (_, game, _) => tapped = game.Info;
        Assert.Equal(App.SEA, banner.ShownGames[0].Info.BundleIdentifier);

        // The banner takes turns with its four games, but leaves out the first one, whose picture can't be read.
        foreach (int index in new int[] { 1, 2, 3, 1 })
        {
            AwaitThreads(() =>
            {
                banner.Clicked();
                return tapped == banner.ShownGames[index].Info;
            });
        }
        Promotion.CloseViews(); // the clicks have opened the parents' gate

        OpenPage();
        PromotionScreenHeader header = Find<PromotionScreenHeader>();
        AwaitThreads(() => header.GetActiveGame(out ResolvedGameInfo game) && game.Info.BundleIdentifier == DINOSAURS);
        WaitUntil(() => Find<RectTransform>("Waiting").LocalScale.X == 0, maxSeconds: 1);
        Assert.InRange(ExpectError("It is no picture"), 1, 2); // once in the banner and once on the page, and not at each turn
    }

    [Fact]
    public void The_panel_comes_without_the_pictures_that_a_host_has_lost_and_counts_the_games_that_are_seen()
    {
        using var host = new TemporaryFolder();
        CopyHost(host.Path, "/more.png", "no picture"u8);
        File.Delete($"{host.Path}/CrossPromo/pictures/dinosaurs-icon.png");
        StartWithHost(host.Path);
        AwaitThreads(() => Scenes.FindComponents<VerticalBannerElement>()
            .Count(tile => tile.GetComponentBelow<RawImage>()!.Texture != null) == 3);
        WaitSeconds(6);

        // The event that counts the games has one colon for each.
        string shown = Assert.Single(Device.Events, line => line.EndsWith("placement=verticalbanner.element"));
        Assert.Equal(3, shown.Count(letter => letter == ':'));
        ExpectError("It is no picture");
        ExpectError("status 404");
    }

    [Fact]
    public void A_game_that_is_listed_on_its_own_page_leaves_no_gap_there()
    {
        string file = $"Configs/{App.HOME}.json";
        var configuration = Json.Read<CrossPromoConfiguration>(File.ReadAllText($"{ExampleHostTests.Folder}/CrossPromo/{file}"));
        configuration.Groups[^1].Items.Insert(1, new() { GameInfoKey = "games/home.json" }); // the game that is running
        using var host = new TemporaryFolder();
        CopyHost(host.Path, file, Encoding.UTF8.GetBytes(Json.Write(configuration)));
        StartWithHost(host.Path);
        OpenPage();
        PromotionScreenGameElement[] tiles = AwaitTiles();
        ExpectError("You have this game talloway.home in promotion screen");

        var rowsFromTop = tiles.GroupBy(tile => MathF.Round(tile.Transform.PositionXY.Y)).OrderByDescending(row => row.Key);
        Assert.Equal([2, 5, 2], rowsFromTop.Select(row => row.Count())); // tiles in each row
    }

    [Fact]
    public void Texts_come_from_the_default_table_where_a_language_has_none_and_are_not_there_offline()
    {
        AwaitRoom(MainMenu.Definition);
        Translator offline = TranslationSystem.Instance!.Translator;
        Assert.False(Finish(offline.PreloadLanguageAsync(SystemLanguage.German)));
        StartWithHost();
        Translator translator = TranslationSystem.Instance!.Translator;
        Assert.True(Finish(translator.PreloadLanguageAsync(SystemLanguage.German)));
        Assert.Equal("Neu", Finish(translator.GetTranslationAsync(SystemLanguage.German, "section_new")));
        Assert.Equal("More to play", Finish(translator.GetTranslationAsync(SystemLanguage.German, "section_more")));
        Assert.Null(Finish(translator.GetTranslationAsync(SystemLanguage.German, "nothing")));
    }

    [Fact]
    public void Texts_that_a_host_in_trouble_has_not_sent_come_the_next_time()
    {
        using var host = new TemporaryFolder();
        CopyHost(host.Path);
        string table = $"{host.Path}/Translations/default.json";
        string away = $"{host.Path}/away";
        File.Move(table, away);

        StartWithHost(host.Path);
        Translator translator = TranslationSystem.Instance!.Translator;
        Assert.Null(Finish(translator.GetTranslationAsync(SystemLanguage.English, "section_more")));

        File.Move(away, table);
        Assert.Equal("More to play", Finish(translator.GetTranslationAsync(SystemLanguage.English, "section_more")));
        ExpectError("default.json answers with status 404");
    }

    /// <summary>Copies all files of the host into a folder, where a test can change them.</summary>
    private static void CopyHost(string folder)
    {
        foreach (string file in Directory.GetFiles(ExampleHostTests.Folder, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(folder, Path.GetRelativePath(ExampleHostTests.Folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>Copies the host, and gives some of its files another content.</summary>
    /// <param name="ending">How the names of the files end that are changed.</param>
    private static void CopyHost(string folder, string ending, ReadOnlySpan<byte> content)
    {
        CopyHost(folder);
        string list = $"{folder}/hosting.json";
        var hosting = Json.Read<DataHostingConfig>(File.ReadAllText(list));
        foreach (DataHostingConfig.FileInfo file in hosting.FileInfos.Where(file => file.Key.EndsWith(ending)))
        {
            File.WriteAllBytes($"{folder}/{file.Key}", content);
            file.Hash = ContentHash.Of(content);
        }
        File.WriteAllText(list, Json.Write(hosting));
    }

    /// <summary>Starts the game again with a host, and waits until the main menu shows its banners.</summary>
    /// <param name="host">The folder that stands for the host. By default, that is the example host.</param>
    private void StartWithHost(string? host = null)
    {
        Device.Web = new WebTransport(host ?? ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        Device.InstalledApps ??= [App.HOME, App.SEA];
        RestartGame();
        AwaitRoom(MainMenu.Definition);
        AwaitThreads(() => Scenes.FindComponents<BaseBanner>(includeInactive: true) is { Count: 2 } banners
            && banners.All(banner => banner.ShownGames.Count > 0));
        AwaitThreads(() => Scenes.FindComponents<RawImage>().Exists(image => image.Texture != null));
        WaitSeconds(3); // the panel unrolls
    }

    /// <summary>Waits until the page of all games shows its nine tiles.</summary>
    private PromotionScreenGameElement[] AwaitTiles()
    {
        PromotionScreenGameElement[] tiles = [];
        Finish(MainThread.Until(() =>
        {
            tiles = [.. Scenes.FindComponents<PromotionScreenGameElement>()];
            return tiles.Length == 9 && tiles.All(tile => !tile.IsWorking);
        }));
        return tiles;
    }

    /// <summary>Opens the page of all games from the panel in the main menu.</summary>
    private void OpenPage()
    {
        WaitSeconds(2);
        TapOnScreen(Find<VerticalBannerWebViewElement>().GetComponentBelow<RawImage>()!.Transform.PositionXY);
        AwaitThreads(() => Scenes.FindComponent<PromotionScreen>() is not null);
        WaitSeconds(0.5f);
    }

    /// <summary>A web that never answers.</summary>
    private sealed class DeafWeb : IWebTransport
    {
        public async Task<WebResponse> GetAsync(string url, CancellationToken cancellation = default)
        {
            await Task.Delay(Timeout.Infinite, cancellation);
            throw new IOException();
        }
    }
}
