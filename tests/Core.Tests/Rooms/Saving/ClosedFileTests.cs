namespace Core.Tests;

/// <summary>
/// Tests saved files that the game may not write to, or not even open, for example because they were copied from elsewhere.
/// </summary>
public class ClosedFileTests : RoomTest
{
    [Theory]
    [InlineData(".json")]
    [InlineData(".room")]
    [InlineData(".share")]
    public void Files_that_can_only_be_read_are_played_on(string ending)
    {
        StartNewWorld(() =>
        {
            _ = new GameObject("Chair");
            new GameObject("Nora").AddComponent<Shareable>();
        });
        Chair.X = 3;
        Disk.ReadOnly = ending;
        Restart();
        Assert.Equal(3, Chair.X);

        Chair.X = 5;
        LeaveAndComeBack();
        Assert.Equal(5, Chair.X);
    }

    [Fact]
    public void A_person_whose_file_is_closed_keeps_no_room_from_being_left()
    {
        StartNewWorld(home: null, outside: () => new GameObject("Nora").AddComponent<Shareable>());
        GoTo(World.Outside);
        GoTo(World.Home);
        Disk.Forbidden = ".share";
        GoTo(World.Menu);
        ExpectError("No access");
    }

    [Theory]
    [InlineData("CommonSave.json", "cannot be read")]
    [InlineData("DiskAssets.asset", "cannot be opened")]
    public void A_start_that_cannot_get_at_the_world_says_so_and_leaves_it_alone(string file, string reason)
    {
        Game.Dispose();
        string path = Assert.Single(Directory.GetFiles(Device.Folders.Root, file, SearchOption.AllDirectories));
        byte[] saved = File.ReadAllBytes(path);
        Disk.Forbidden = file;

        RestartGame();
        Tick(3);
        AllowErrors("");
        Game.Dispose();
        Assert.Contains(reason, Device.Failure);
        Assert.Equal(saved, File.ReadAllBytes(path));
    }

    [Fact]
    public void A_return_to_a_world_that_stays_closed_ends_the_game()
    {
        Game.Pause();
        Disk.Forbidden = "DiskAssets.asset";
        Game.Resume();
        WaitSeconds(2);
        Assert.Null(Device.Failure); // the game still tries to open the file

        WaitSeconds(2);
        Assert.Contains("cannot be opened", Device.Failure);
    }

    [Fact]
    public void A_read_that_fails_once_at_a_return_costs_nothing()
    {
        Chair.X = 3;
        Game.Pause();
        Disk.Unreadable = "DiskAssets.asset";
        Game.Resume();
        WaitSeconds(1);
        Assert.Null(Disk.Unreadable); // the read has failed

        LeaveAndComeBack();
        Assert.Equal(3, Chair.X);
    }
}
