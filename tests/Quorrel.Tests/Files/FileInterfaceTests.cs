/*
 * Checks path refusal, search filters, locks, change events and the queue of delayed actions,
 * against real files in a folder that LibraryTest sets up for each test. The tests act through
 * Files, and turn to File where they must see or make what lies outside the root. The last two
 * depend on Tick, which runs a frame: what was queued before it shows its effect only after it.
 */
namespace Quorrel.Tests;

/// <summary>Tests the file interface, through which all save files are reached. It never leaves its root folder.</summary>
public class FileInterfaceTests : LibraryTest
{
    private string Root => Files.RootPath;

    [Theory]
    [InlineData("/../outside")]
    [InlineData("/Rooms/..\\..\\outside")]
    [InlineData("-beside/outside")] // a folder whose name begins with that of the root
    [InlineData("/link/outside")]
    public void A_path_that_leaves_the_root_is_refused(string tail)
    {
        // A link in the root leads outside, to a folder with one file.
        File.CreateSymbolicLink(Root + "/link", Device.Folders.TemporaryCache);
        // Gives the final search something to find, should it follow the link.
        File.WriteAllText(Device.Folders.TemporaryCache + "/inside", "x");
        Action[] attempts =
        [
            () => Files.CreateFile(Root + tail),
            () => Files.DeleteFile(Root + tail),
            () => Files.WriteAllText(Root + tail, "x"),
            () => Files.ReadAllBytes(Root + tail),
            () => Files.ReplaceAllBytes(Root + tail, [1]),
            () =>
            {
                // The write and Finish stand in one action, so the refusal may come from either.
                using var sandbox = new FileInterfaceSandbox(Files);
                sandbox.WriteAllText(Root + tail, "x");
                sandbox.Finish();
            },
        ];
        Assert.All(attempts, attempt => Assert.Equal("Using bad path", Assert.Throws<IOException>(attempt).Message));
        // File.Exists follows ".." and the link, so this looks at the outside target itself.
        Assert.False(File.Exists(Root + tail));
        Assert.Empty(Files.GetDirectories(Root));
        Assert.Empty(Files.GetFiles(Root, "inside", SearchOption.AllDirectories));
    }

    [Fact]
    public void Files_are_filtered_by_their_end_and_directories_by_any_part()
    {
        // Neither Rooms nor inner exists yet, so the write has to create both.
        Files.WriteAllText(Root + "/Rooms/inner/a.room", "é");
        Files.ReplaceAllBytes(Root + "/Rooms/a.room.bak", []);

        Assert.Equal([0xC3, 0xA9], Files.ReadAllBytes(Root + "/Rooms/inner/a.room"));
        Assert.Equal([Root + "/Rooms/a.room.bak"], Files.GetFiles(Root + "/Rooms"));
        Assert.Equal([Root + "/Rooms/inner/a.room"], Files.GetFiles(Root, ".room", SearchOption.AllDirectories));
        // The name "inner" lacks the filter's text, and is found because its path has it.
        Assert.Equal([Root + "/Rooms", Root + "/Rooms/inner"], Files.GetDirectories(Root, "Rooms", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_lock_has_one_holder_until_it_is_disposed()
    {
        Files.WriteAllText(Root + "/a.lock", "old");
        ILockFile first = Files.CreateLockFile(Root + "/a.lock");
        // Creating the lock file has emptied it, but locks nothing yet: the second one below can
        // be created while the first holds the lock.
        Assert.Empty(Files.ReadAllBytes(Root + "/a.lock"));
        first.Lock();

        using ILockFile second = Files.CreateLockFile(Root + "/a.lock");
        Assert.Equal("Cannot lock file", Assert.Throws<IOException>(second.Lock).Message);
        // Releases the lock without a call of Unlock.
        first.Dispose();
        first.Dispose(); // twice does no harm
        second.Lock();
        Assert.Equal("Already disposed!", Assert.Throws<ObjectDisposedException>(first.Unlock).Message);
    }

    [Fact]
    public void Listeners_hear_of_each_change_on_the_main_thread_with_the_interface_that_is_current_by_then()
    {
        Tick(); // delivers the change that the test's setup has made
        var heard = new List<IFileInterface>();
        AppFileInterface.FileInterfaceChanged += heard.Add;

        AppFileInterface.FileInterface = Files;
        // Join makes the order certain: Files, which is already current, then "elsewhere", then
        // Files again. That is two changes, both delivered after the last assignment, so
        // "elsewhere" is never heard of.
        var worker = new Thread(() => AppFileInterface.FileInterface = new SimpleFileInterface("elsewhere"));
        worker.Start();
        worker.Join();
        AppFileInterface.FileInterface = Files;

        Assert.Empty(heard);
        Tick();
        Assert.Equal([Files, Files], heard);
    }

    [Fact]
    public void A_failing_action_leaves_the_rest_for_the_next_frame()
    {
        bool ran = false;
        ActionQueueRunner.Add(() => throw new InvalidOperationException("spilt"));
        ActionQueueRunner.Add(() => ran = true);

        Tick();
        // The exception ended the first frame's run, but left the second action in the queue.
        Assert.False(ran);
        Tick();
        Assert.True(ran);
        ExpectError("spilt");
    }
}
