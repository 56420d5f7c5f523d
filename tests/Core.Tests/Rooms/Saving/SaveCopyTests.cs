namespace Core.Tests;

/// <summary>
/// Tests how a game that begins without a world copies that of another game of the family. In these tests, each saved file
/// only contains the name of the game that it comes from, or "own".
/// </summary>
public class SaveCopyTests : GameTest
{
    private const string VERSION = "World-1";
    private const string MARKER = SaveManager.CommonSaveFileName; // this file is copied last, so a save that has it is whole

    private readonly TestDisk _disk = new();

    public SaveCopyTests()
    {
        Device.Files = _disk;
        AppFileInterface.FileInterface = new SimpleFileInterface(Device.Folders.AppFiles);
    }

    private string OwnSave => SaveOf(Device.AppIdentifier);

    [Theory]
    [InlineData(PlatformKind.Android, false, 200, "second")]
    [InlineData(PlatformKind.Android, false, 100, "first")]
    [InlineData(PlatformKind.Android, true, 200, "own")]
    [InlineData(PlatformKind.Other, false, 200, null)]
    public void The_core_app_without_a_save_takes_the_newest(PlatformKind kind, bool hasOwn, int timeOfSecond, string? taken)
    {
        Device.Kind = kind;
        if (hasOwn) WriteSave(OwnSave, "own");
        Install("first", time: 100);
        Install("second", timeOfSecond);

        CopySave();

        Assert.Equal(taken, ReadRoomOf(OwnSave));
        Assert.Equal(taken is not null, Directory.Exists($"{OwnSave}/SharableObjects"));
    }

    [Theory]
    [InlineData(false, "own")]
    [InlineData(true, LocalPlatform.DEFAULT_APP)]
    public void Another_app_gives_its_save_to_a_core_app_that_has_none(bool coreHasOne, string kept)
    {
        Device.AppIdentifier = "sister";
        WriteSave(OwnSave, "own");
        Install(LocalPlatform.DEFAULT_APP, time: 0);
        if (!coreHasOne) Directory.Delete(SaveOf(LocalPlatform.DEFAULT_APP), recursive: true);
        Assert.True(FileInterfaceConnection.TryCreate(LocalPlatform.DEFAULT_APP, out FileInterfaceConnection? core));
        AppFileInterface.FileInterface = core!.FileInterface;

        CopySave();

        Assert.Equal(kept, ReadRoomOf(SaveOf(LocalPlatform.DEFAULT_APP)));
        core.Dispose();
    }

    [Fact]
    public void Names_that_leave_the_folder_and_apps_that_do_not_answer_are_passed_over()
    {
        Install("sister", time: 1);
        bool canContainBackslash = !OperatingSystem.IsWindows();
        if (canContainBackslash) File.WriteAllText($"{SaveOf("sister")}/..\\evil", ""); // a name that is a path on Windows
        Install("silent", time: 2);
        FileServiceSwitch.Turn("silent", on: false);

        CopySave();

        ExpectError("Failed to connect to:silent");
        if (canContainBackslash) ExpectError("leaves its folder");
        Assert.Empty(Directory.GetFiles(OwnSave, "*evil", SearchOption.AllDirectories));
        Assert.Equal("sister", ReadRoomOf(OwnSave));
    }

    [Theory]
    [InlineData(DiskFault.Full)]
    [InlineData(DiskFault.PowerCut)]
    public void Half_a_world_is_never_taken_for_a_whole_one(DiskFault fault)
    {
        Install("sister", time: 1);
        string marker = $"{OwnSave}/{MARKER}";
        int steps = 0;
        for (bool hasFailed = true; hasFailed; steps++)
        {
            _disk.Plan(fault, afterSteps: steps);
            CopySave();
            hasFailed = _disk.StruckAt is not null;
            _disk.Repair();
            AllowErrors(TestDisk.TROUBLE);

            // Without the marker, the next start sees that there is no world, and copies again.
            if (File.Exists(marker)) Assert.Equal(("sister", "sister"), (ReadRoomOf(OwnSave), File.ReadAllText(marker)));
            else Assert.True(hasFailed, "No world was copied.");
            if (!File.Exists(marker) && fault == DiskFault.Full)
                Assert.Empty(Directory.GetFiles(OwnSave, "*", SearchOption.AllDirectories)); // the game has cleaned up
            Directory.Delete(OwnSave, recursive: true);
        }
        Assert.True(steps > 4, $"Only {steps} steps reached the disk.");
    }

    private static void CopySave() => AndroidSaveDataHandler.CopySaveFiles(VERSION, MARKER);

    private static string? ReadRoomOf(string save) =>
        File.Exists($"{save}/Rooms/1.room") ? File.ReadAllText($"{save}/Rooms/1.room") : null;

    private static void WriteSave(string save, string text)
    {
        Directory.CreateDirectory($"{save}/Rooms");
        Directory.CreateDirectory($"{save}/SharableObjects");
        File.WriteAllText($"{save}/{MARKER}", text);
        File.WriteAllText($"{save}/Rooms/1.room", text);
    }

    private string SaveOf(string app) => $"{Device.FoldersOf(app).AppFiles}/{VERSION}";

    /// <summary>Installs a game with a saved world.</summary>
    /// <param name="time">When the world was saved, in seconds.</param>
    private void Install(string app, int time)
    {
        (Device.InstalledApps ??= []).Add(app);
        WriteSave(SaveOf(app), app);
        File.SetLastWriteTimeUtc($"{SaveOf(app)}/{MARKER}", DateTime.UnixEpoch.AddSeconds(time));
    }
}
