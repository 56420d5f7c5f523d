/*
 * Checks doors to other apps at two levels. BuildAppDoor makes a controller with one face per
 * outcome, and its tests look at which face stays active and which event is raised.
 * FurnishWithAppDoor puts a working door into a new world, and its tests hold Teddy on it or tap
 * it, then compare the opened apps, the saved wish to be in a room, and where Teddy is. Both
 * helpers reset the installed apps first, so a test that wants other apps must change
 * Device.InstalledApps after calling them.
 */
namespace Core.Tests;

/// <summary>
/// Doors that lead into other apps of the family. Of the four apps here, one is running, one is installed, one can be installed, and one
/// isn't published yet.
/// </summary>
public class AppDoorTests() : TravelTest(() => [new PublishedApps()], [_family, _appList, _settings])
{
    // The numbers of the apps.
    private const int THIS_APP = 1;
    private const int INSTALLED = 2;
    private const int MISSING = 3;
    private const int TO_COME = 4;

    /// <summary>
    /// Ties the app list to the device: the same identifier stands in Device.InstalledApps and is
    /// expected in Device.OpenedApps.
    /// </summary>
    private const string SISTER = "talloway.sister";

    private static readonly Asset<AppSettings> _settings = new(AppSettings.RESOURCE_NAME, () => new AppSettings());

    /// <summary>
    /// The order of the entries matters, because doors pick their app by its index in this list.
    /// </summary>
    private static readonly Asset<AppInfo> _family = new("Family", () => new AppInfo
    {
        appInfo = [.. new[] { THIS_APP, INSTALLED, MISSING, TO_COME }.Select(id => new AppInfoData { GameId = id })],
    });

    private static readonly Asset<TextAsset> _appList = new("StreetData/data", () => new TextAsset($$"""
        [
            {"id": {{THIS_APP}}, "identifier": "{{LocalPlatform.DEFAULT_APP}}"},
            {"id": {{INSTALLED}}, "identifier": "{{SISTER}}"},
            {"id": {{MISSING}}, "identifier": "talloway.missing"},
            {"id": {{TO_COME}}, "identifier": "talloway.to-come"}
        ]
        """));

    private static AppNavigator AppDoor => Find<AppNavigator>();

    [Theory]
    [InlineData(THIS_APP, "Room")]
    [InlineData(INSTALLED, "App")]
    [InlineData(MISSING, "Store")]
    [InlineData(TO_COME, "Coming soon")]
    public void A_door_shows_what_has_become_of_its_app(int app, string expected)
    {
        // The handlers fill this list while the door is built, so an event that was raised twice
        // or for another face would show up as an extra entry.
        List<string> raised = [];
        AppNavigationController door = BuildAppDoor(app, raised);

        Assert.Equal([expected], door.Transform.Children.Where(face => face.GameObject.IsActiveSelf).Select(face => face.Name));
        Assert.Equal([expected], raised);
    }

    [Fact]
    public void A_way_to_the_store_that_names_no_app_stays_as_it_was()
    {
        List<string> raised = [];
        // Without the app face, appNavigator stays null. The three other faces must all stay
        // active, and no event may come.
        AppNavigationController door = BuildAppDoor(MISSING, raised, hasAppFace: false);

        Assert.Empty(raised);
        Assert.All(door.Transform.Children, face => Assert.True(face.GameObject.IsActiveSelf));
    }

    [Theory]
    [InlineData("Outside", false)]
    [InlineData("Home", true)]
    public void Another_app_opens_the_room_and_what_is_held_is_there(string room, bool isThisRoom)
    {
        FurnishWithAppDoor(room);
        HoldOnDoor(Teddy).Rest(frames: 45).Up();

        Assert.Equal([SISTER], Device.OpenedApps);
        Assert.Equal((room, 0.5f), (Saves.GoToRoomNameJSON, Saves.GoToRoomStartLocationJSON));
        Assert.Equal(isThisRoom, IsHere("Teddy"));
        // If the sister's room is another one than this, Teddy has already been moved there, and
        // only going to that room shows him.
        GoTo(isThisRoom ? World.Home : World.Outside);
        Assert.True(IsHere("Teddy"));
    }

    [Fact]
    public void An_app_that_is_gone_takes_nothing_along_and_its_door_still_answers()
    {
        FurnishWithAppDoor("Outside");
        // This has to follow FurnishWithAppDoor, which installs the sister again.
        Device.InstalledApps!.Clear();
        HoldOnDoor(Teddy).Rest(frames: 45).Up();

        Assert.Contains(Logged, line => line.Message.Contains($"AppNavigator## Can not open app {SISTER}"));
        Assert.Equal((true, ""), (IsHere("Teddy"), Saves.GoToRoomNameJSON));

        // The same door is used again, to show that the failed attempt has not blocked it. A tap
        // holds nothing, so Teddy stays.
        Device.InstalledApps.Add(SISTER);
        Tap(DoorAt);
        WaitSeconds(0.5f);
        Assert.Equal([SISTER], Device.OpenedApps);
        Assert.True(IsHere("Teddy"));
    }

    [Theory]
    [InlineData(false, 5000)]
    [InlineData(true, 50)] // too few for a save
    public void An_app_that_does_not_start_or_could_not_save_leaves_all_here_and_no_wish_to_be_elsewhere(bool starts, int freeMegabytes)
    {
        FurnishWithAppDoor("Outside");
        Build(Things.AddPopups);
        Device.StartsApps = starts;
        Device.FreeMegabytes = freeMegabytes;

        HoldOnDoor(Teddy).Rest(frames: 45).Up();
        Assert.Equal((World.Home.Room, "", true), (Rooms.CurrentRoom, Saves.GoToRoomNameJSON, IsHere("Teddy")));

        Device.StartsApps = true;
        Device.FreeMegabytes = 5000;
        Tap(DoorAt);
        WaitSeconds(0.5f);
        // A single entry proves that the failed attempt opened nothing: only the tap counts.
        Assert.Equal([SISTER], Device.OpenedApps);
    }

    // Builds a door with a face for each thing that it can be. It shows one of them, and raises an event with the same name.
    private AppNavigationController BuildAppDoor(int app, List<string> raised, bool hasAppFace = true)
    {
        InstallSister();
        AppNavigationController door = null!;
        Build(() =>
        {
            door = new GameObject("Door to an app").AddComponent<AppNavigationController>();
            door.appInfoData = _family;
            // The ids rise by one in the order of _family, so the distance from the first id is
            // the index: MISSING gives 3 - 1 = 2.
            door.currentSelectedIndex = app - THIS_APP;
            door.roomNavigator = Face("Room").AddComponent<RoomNavigator>();
            if (hasAppFace) door.appNavigator = Face("App").AddComponent<AppNavigator>();
            door.comingSoonGameObject = Face("Coming soon");
            door.goToStoreGameObject = Face("Store");
            // The handlers are attached within Build, since the test reads the list as soon as the
            // door is returned.
            door.OnRoomNavigatorActivated += () => raised.Add("Room");
            door.OnAppNavigatorActivated += () => raised.Add("App");
            door.OnComingSoonActivated += () => raised.Add("Coming soon");
            door.OnStoreNavigatorActivate += () => raised.Add("Store");
        });
        return door;

        GameObject Face(string name) => new(name, door.Transform);
    }

    // Replaces the door between the two rooms with one that leads into a room of the sister app.
    private void FurnishWithAppDoor(string room)
    {
        InstallSister();
        StartNewWorldWith();
        Build(() =>
        {
            // The old door has to go, or the room would have two.
            Object.DestroyNow(Find<RoomNavigator>().GameObject);
            AppNavigator door = BuildDoor<AppNavigator>(to: null);
            door.goToRoomName = room;
            door.startLocation = 0.5f;
            door.goToApp = door.GameObject.AddComponent<AppStatusController>();
            door.goToApp.appInfoData = _family;
            door.goToApp.currentSelectedIndex = INSTALLED - THIS_APP;
        });
    }

    /// <summary>
    /// The running app is not in this list, yet its door must show "Room".
    /// </summary>
    private void InstallSister() => Device.InstalledApps = [SISTER];

    private sealed class PublishedApps : AppManager
    {
        /// <summary>
        /// INSTALLED is not published either and still shows "App", so being installed is enough.
        /// TO_COME is neither, which leaves "Coming soon".
        /// </summary>
        public override bool IsAppPublished(int gameId) => gameId == MISSING;
    }
}
