using System.Text.Json.Nodes;

namespace Core.Tests;

/// <summary>
/// Tests the saved state that belongs to no room. CommonSave.json is shared by all games of the family, and each game has a
/// GameData.json of its own.
/// </summary>
public class SaveManagerTests : RoomTest
{
    private static JsonObject SharedJson => JsonNode.Parse(File.ReadAllText(Saves.GetCommonPath()))!.AsObject();

    private static string OwnPath => $"{Saves.GetGamePath()}/GameData.json";

    [Fact]
    public void The_files_have_the_names_and_keys_that_the_other_apps_expect()
    {
        Assert.EndsWith("/Talloway-0.0.1/Rooms/-5.room", Saves.GetRoomFilePath(-5));
        Assert.Equal(
            "DeleteAllIndex SaveIndex JsonSharingVersion GoToRoomInfo buildVersionInfos dailyGiftIndexes IsDayTime "
            + "weatherStateIndex boughtSkins roomAmbients skinStateInfos gotSkinsFromGames roomsWithSkins "
            + "unlockedDraggablesStatus shareableVehicleTasksInfos phoneTasksInfo savedPhoneTaskInfos phoneTaskVehiclesCalled "
            + "phoneMiniGameHighscoresInfo metroDestinationBundleId",
            string.Join(' ', SharedJson.Select(entry => entry.Key)));

        Saves.SavePhoneTask("Pizza", "app", ScreenType.Pizza, showIntermediaryScreen: true, limitToTargetGame: true);
        Assert.Equal(
            """{"LastRoomName":"Home","DeleteAllIndex":1,"showMainMenuPhoneNotification":false,"queuedTaskId":"","savedPhone"""
            + """TaskInfos":[{"taskId":"Pizza","bundleId":"app","gotoScreenType":7,"showIntermediaryScreen":true}]}""",
            File.ReadAllText(OwnPath));
    }

    [Fact]
    public void What_is_written_at_once_survives_a_kill_and_the_rest_goes_with_the_next_save()
    {
        Saves.IsDaytime = false;
        Saves.SetMiniGameHighScore("Snake", 9);
        Saves.SetMiniGameHighScore("Snake", 4);
        Saves.SetJsonRoomAmbient(new FlatLightRoomAmbientInfo("Home", 0.5f));
        KillAndRestart();
        Assert.Equal((false, 4), (Saves.IsDaytime, Saves.GetMiniGameHighScore("Snake")));
        Assert.False(Saves.IsRoomAmbientInJson("Home"));

        Saves.SetJsonRoomAmbient(new FlatLightRoomAmbientInfo("Home", 0.5f));
        Saves.SetJsonRoomAmbient(new FlatLightRoomAmbientInfo("Home", 0.25f));
        Restart();
        Assert.Equal(0.25f, Assert.Single(Saves.RoomAmbients).roomAmbient);
    }

    [Fact]
    public void The_same_hour_and_weather_are_not_written_again()
    {
        File.Delete(Saves.GetCommonPath());
        Saves.IsDaytime = Saves.IsDaytime;
        Saves.WeatherStateIndex = Saves.WeatherStateIndex;
        Assert.False(File.Exists(Saves.GetCommonPath()));

        Saves.WeatherStateIndex++;
        Assert.Equal(Saves.WeatherStateIndex, (int)SharedJson["weatherStateIndex"]!);
    }

    [Theory]
    [InlineData("{\"SaveIndex\":3,\"IsDay")]
    [InlineData("{\"DeleteAllIndex\":\"many\"}")]
    [InlineData("\0\0\0\0")]
    public void A_damaged_file_is_set_aside_and_costs_no_room(string text)
    {
        Chair.X = 3;
        string[] files = [Saves.GetCommonPath(), OwnPath];
        Game.Dispose();
        foreach (string file in files) File.WriteAllText(file, text);

        Restart();

        Assert.Equal(2, ExpectError("is set aside"));
        Assert.Equal(3, Chair.X);
        Assert.All(files, file => Assert.Equal(text, File.ReadAllText(file + ".old")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"GoToRoomInfo":null,"buildVersionInfos":null,"boughtSkins":[null],"phoneTasksInfo":[{"taskId":"a"}]}""")]
    public void An_empty_or_sparse_file_is_taken_as_it_is(string text)
    {
        string file = Saves.GetCommonPath();
        Game.Dispose();
        File.WriteAllText(file, text);

        Restart();

        Assert.Equal("", Saves.GoToRoomNameJSON);
        Assert.False(Saves.IsSkinBought(new SkinTag { Name = "Red" }));
        Assert.Empty(SharedJson["phoneTasksInfo"]!.AsArray());
    }

    [Fact]
    public void A_wipe_keeps_only_the_json_files_the_asset_file_and_the_lock()
    {
        Assert.Equal("", Saves.SaveCustomJson("Tails", new BuildVersionInfo("fish", "2")));
        File.WriteAllText($"{Saves.GetRootPath()}/Notes.JSON", "");

        Saves.DeleteSaveFiles();

        Assert.Equal(
            ["CommonSave.json", "DiskAssets.asset", "DiskAssets.lock", "Notes.JSON", "GameData.json", "TempNameTails.json"],
            Disk.GetFiles(Saves.GetRootPath(), SearchOption.AllDirectories).Select(Path.GetFileName));
        Assert.True(File.Exists($"{Saves.GetRootPath()}/TempNameTails.json"));
        Assert.Equal("", Saves.LastLoadedRoom);

        var read = new BuildVersionInfo();
        Assert.Equal(("", "fish"), (Saves.LoadCustomJson("Tails", read), read.bundleId));
        Assert.NotEqual("", Saves.LoadCustomJson("Fins", read));
    }

    [Fact]
    public void A_skin_is_bought_once_and_delivered_when_it_is_owned()
    {
        SkinTag red = new() { Name = "Red" };
        SkinTag blue = new() { Name = "Blue" };
        Saves.SkinStateInfos = [new SkinStateInfo("Sofa", ["Blue"], 0)];

        foreach (string tag in new[] { "Red", "Red", "Blue" }) Saves.BuySkin(new SkinBoughtInfo(tag, "Home", "app"));

        Assert.Equal("Red", Assert.Single(Saves.BoughtSkins).skinTag);
        Assert.Equal((false, true), (Saves.IsSkinDelivered(red), Saves.IsSkinDelivered(blue)));
        Saves.DeleteJsonSkin(red);
        Assert.Equal((false, true), (Saves.IsSkinBought(red), Saves.IsSkinBought(blue)));
    }

    [Fact]
    public void Purchases_and_the_daily_gift_are_kept()
    {
        var kite = new KeyTag { Name = "Kite" };
        Saves.UnlockDraggable(kite);
        Assert.Equal((true, false), (Saves.IsDraggableBought(kite), Saves.IsDraggableDelivered(kite)));
        Saves.SetDeliveredStatus(kite, delivered: true);
        Saves.DailyGiftTimer = "too early"; // is ignored until the index has been read
        Assert.Equal((-1, -1, ""), (Saves.DailyGiftIndex, Saves.DailyGiftIndex, Saves.DailyGiftTimer));
        Saves.DailyGiftIndex = 2;
        Saves.AutoSetDailyGiftTimer();

        KillAndRestart();

        Assert.True(Saves.IsDraggableDelivered(new KeyTag { Name = "Kite" }));
        Assert.Equal((2, Time.LocalNow.ToShortDateString()), (Saves.DailyGiftIndex, Saves.DailyGiftTimer));
        Assert.Single(SharedJson["dailyGiftIndexes"]!.AsArray());
    }

    [Fact]
    public void Phone_tasks_are_listed_once_and_end_in_one_app_or_in_all()
    {
        Saves.SavePhoneTask("Own", "", ScreenType.Home, showIntermediaryScreen: false, limitToTargetGame: true);
        Saves.SavePhoneTask("Taxi", "", ScreenType.Home, showIntermediaryScreen: false, limitToTargetGame: false);
        Saves.SavePhoneTask("Taxi", "", ScreenType.Apps, showIntermediaryScreen: false, limitToTargetGame: false);
        Assert.Equal(["Taxi", "Own"], Saves.GetPhoneTasks().Select(task => task.taskId));
        Assert.False(Saves.PhoneTaskExistsInJson("Own"));

        foreach (string app in new[] { Device.AppIdentifier, "sister", "sister" }) Saves.SaveVehicleTaskInfo("Taxi", app);
        Assert.Equal("Taxi", Saves.GetNextTaskForCurrentGame()?.taskId);
        Saves.EndShareableTask("Taxi", Device.AppIdentifier);
        Assert.Equal((null, true), (Saves.GetNextTaskForCurrentGame(), Saves.PhoneTaskIsActive("Taxi")));
        Saves.RemoveVehicleTaskInfo("Taxi", Device.AppIdentifier);
        Assert.Equal((false, true), (Saves.PhoneTaskIsActive("Taxi"), Saves.PhoneTaskWasCalledAtLeastOnce("Taxi")));
    }
}
