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
            """{"LastRoomName":"Home","DeleteAllIndex":1,"showMainMenuPhoneNotification":false,"queuedTaskId":"","savedPhoneTaskInfos":"""
            + """[{"taskId":"Pizza","bundleId":"app","gotoScreenType":7,"showIntermediaryScreen":true}]}""",
            File.ReadAllText(OwnPath));
    }

    [Fact]
    public void What_is_written_at_once_survives_a_kill_and_the_rest_goes_with_the_next_save()
    {
        // These are written at once.
        Saves.IsDaytime = false;
        Saves.SetMiniGameHighScore("Snake", 9);
        Saves.SetMiniGameHighScore("Snake", 4); // the last score counts, even if it is lower

        // This is written with the next save.
        Saves.SetJsonRoomAmbient(new FlatLightRoomAmbientInfo("Home", 0.5f));

        KillAndRestart();
        Assert.False(Saves.IsDaytime);
        Assert.Equal(4, Saves.GetMiniGameHighScore("Snake"));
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

        // What the file doesn't say is as in a new world, and the phone task without further details is dropped.
        Assert.Equal("", Saves.GoToRoomNameJSON);
        Assert.False(Saves.IsSkinBought(new SkinTag { Name = "Red" }));
        Assert.Empty(SharedJson["phoneTasksInfo"]!.AsArray());
    }

    [Fact]
    public void A_wipe_keeps_only_the_json_files_the_asset_file_and_the_lock()
    {
        const string NO_ERROR = ""; // what the calls for custom files return if all went well
        Assert.Equal(NO_ERROR, Saves.SaveCustomJson("Tails", new BuildVersionInfo("fish", "2")));
        File.WriteAllText($"{Saves.GetRootPath()}/Notes.JSON", "");

        Saves.DeleteSaveFiles();

        Assert.Equal(
            ["CommonSave.json", "DiskAssets.asset", "DiskAssets.lock", "Notes.JSON", "GameData.json", "TempNameTails.json"],
            Disk.GetFiles(Saves.GetRootPath(), SearchOption.AllDirectories).Select(Path.GetFileName));
        Assert.True(File.Exists($"{Saves.GetRootPath()}/TempNameTails.json")); // in the root folder, and not in that of the game
        Assert.Equal("", Saves.LastLoadedRoom);

        // The custom file can still be read. There is none with the other name.
        var read = new BuildVersionInfo();
        Assert.Equal(NO_ERROR, Saves.LoadCustomJson("Tails", read));
        Assert.Equal("fish", read.bundleId);
        Assert.NotEqual(NO_ERROR, Saves.LoadCustomJson("Fins", read));
    }

    [Fact]
    public void A_skin_is_bought_once_and_delivered_when_it_is_owned()
    {
        SkinTag red = new() { Name = "Red" };
        SkinTag blue = new() { Name = "Blue" };
        Saves.SkinStateInfos = [new SkinStateInfo("Sofa", ["Blue"], selectedIndex: 0)];

        foreach (string tag in new[] { "Red", "Red", "Blue" }) Saves.BuySkin(new SkinBoughtInfo(tag, "Home", "app"));

        // The sofa has the blue skin already, so that only the red one is on its way.
        Assert.Equal("Red", Assert.Single(Saves.BoughtSkins).skinTag);
        Assert.False(Saves.IsSkinDelivered(red));
        Assert.True(Saves.IsSkinDelivered(blue));

        Saves.DeleteJsonSkin(red);
        Assert.False(Saves.IsSkinBought(red));
        Assert.True(Saves.IsSkinBought(blue));
    }

    [Fact]
    public void Purchases_and_the_daily_gift_are_kept()
    {
        var kite = new KeyTag { Name = "Kite" };
        Saves.UnlockDraggable(kite);
        Assert.True(Saves.IsDraggableBought(kite));
        Assert.False(Saves.IsDraggableDelivered(kite));
        Saves.SetDeliveredStatus(kite, delivered: true);

        // The day of the last gift can only be set once the index of the gift has been read. That is -1 before the first gift.
        Saves.DailyGiftTimer = "too early";
        Assert.Equal(-1, Saves.DailyGiftIndex);
        Assert.Equal(-1, Saves.DailyGiftIndex);
        Assert.Equal("", Saves.DailyGiftTimer);
        Saves.DailyGiftIndex = 2;
        Saves.AutoSetDailyGiftTimer(); // to today

        KillAndRestart();

        Assert.True(Saves.IsDraggableDelivered(new KeyTag { Name = "Kite" }));
        Assert.Equal(2, Saves.DailyGiftIndex);
        Assert.Equal(Time.LocalNow.ToShortDateString(), Saves.DailyGiftTimer);
        Assert.Single(SharedJson["dailyGiftIndexes"]!.AsArray());
    }

    [Fact]
    public void Phone_tasks_are_listed_once_and_end_in_one_app_or_in_all()
    {
        Saves.SavePhoneTask("Own", "", ScreenType.Home, showIntermediaryScreen: false, limitToTargetGame: true);
        Saves.SavePhoneTask("Taxi", "", ScreenType.Home, showIntermediaryScreen: false, limitToTargetGame: false);
        Saves.SavePhoneTask("Taxi", "", ScreenType.Apps, showIntermediaryScreen: false, limitToTargetGame: false);
        Assert.Equal(["Taxi", "Own"], Saves.GetPhoneTasks().Select(task => task.taskId));
        Assert.False(Saves.PhoneTaskExistsInJson("Own")); // the file that all apps share doesn't have it

        // The taxi is called in two apps. When it ends in one of them, it goes on in the other.
        foreach (string app in new[] { Device.AppIdentifier, "sister", "sister" }) Saves.SaveVehicleTaskInfo("Taxi", app);
        Assert.Equal("Taxi", Saves.GetNextTaskForCurrentGame()?.taskId);
        Saves.EndShareableTask("Taxi", Device.AppIdentifier);
        Assert.Null(Saves.GetNextTaskForCurrentGame());
        Assert.True(Saves.PhoneTaskIsActive("Taxi"));

        Saves.RemoveVehicleTaskInfo("Taxi", Device.AppIdentifier);
        Assert.False(Saves.PhoneTaskIsActive("Taxi"));
        Assert.True(Saves.PhoneTaskWasCalledAtLeastOnce("Taxi"));
    }
}
