/*
 * Checks the services between game and computer against a real folder: the tests act through the
 * engine, then look at its answers or at the files on disk. The preferences tests call RestartGame
 * between writing and reading, so a value that comes back has been read from the file and wasn't
 * just kept in memory. They also damage the file, hold it open or make writing fail, and check
 * which values outlast that. Files, Data and PreferencesPath ask Device anew at each use, so the
 * state shared within a test is the device and its folders.
 */
using System.Globalization;

namespace Engine.Tests;

/// <summary>Tests what connects the game with the computer: preferences, files, locks, the language and web pages.</summary>
public class PlatformTests : GameTest
{
    private IFileSystem Files => Device.Files;

    private string Data => Device.Folders.PersistentData;

    /// <summary>
    /// Lies in the root folder and not in Data. The tests write to this path directly, so it must
    /// stay the one that the engine reads.
    /// </summary>
    private string PreferencesPath => $"{Device.Folders.Root}/preferences.json";

    [Fact]
    public void Preferences_are_written_at_once_and_outlast_the_game()
    {
        Preferences.SetText("music", "False");
        Preferences.SetInt("visits", 3);
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        RestartGame();

        Assert.Equal(("False", 3), (Preferences.GetText("music"), Preferences.GetInt("visits")));
        Assert.False(Preferences.Has("gone"));
        Assert.Equal(("", 7), (Preferences.GetText("visits"), Preferences.GetInt("music", 7))); // values of another type count as missing
    }

    /// <summary>
    /// The first text breaks off inside a string, and the second is valid JSON but no object with
    /// names.
    /// </summary>
    [Theory]
    [InlineData("{\"music\": \"Fal")]
    [InlineData("[1]")]
    public void Damaged_preferences_are_set_aside_and_start_afresh(string text)
    {
        File.WriteAllText(PreferencesPath, text);
        Preferences.SetInt("visits", 1);
        RestartGame();
        Assert.Equal(1, Preferences.GetInt("visits"));
        // The damaged text is kept unchanged beside the new file, so starting afresh loses
        // nothing.
        Assert.Equal(text, File.ReadAllText(PreferencesPath + ".old"));
    }

    [Fact]
    public void Preferences_that_cannot_be_opened_just_now_are_there_again_at_the_next_start()
    {
        Preferences.SetInt("stickers", 30);
        RestartGame();

        // They are first read while the file is open elsewhere.
        int stickers;
        // An open file can't be opened a second time, so this read fails and gives 0. The next
        // line therefore stores 1 and not 31.
        using (Files.Open(PreferencesPath)) stickers = Preferences.GetInt("stickers");
        Preferences.SetInt("stickers", stickers + 1);
        Assert.Equal(1, Preferences.GetInt("stickers"));

        RestartGame();
        // The 1 lived only in memory. Had it been written, it would have replaced the 30 that
        // merely couldn't be read for a moment.
        Assert.Equal(30, Preferences.GetInt("stickers"));
        ExpectError("cannot be opened");
    }

    [Fact]
    public void A_full_disk_leaves_the_old_preferences_whole()
    {
        Preferences.SetInt("visits", 1);
        // Has to be replaced before the restart, so that the new game writes its preferences
        // through the full disk.
        Device.Files = new FullDisk();
        RestartGame();
        Preferences.SetInt("visits", 2);
        ExpectError("preferences cannot be written");
        Assert.Equal(2, Preferences.GetInt("visits"));

        // FullDisk still reads as usual, so this start shows what is in the file: the 1 from
        // before, untouched by the write that failed.
        RestartGame();
        Assert.Equal(1, Preferences.GetInt("visits"));
    }

    [Fact]
    public void A_file_can_be_opened_at_once_after_a_move_onto_it_whether_that_worked_or_not()
    {
        var file = $"{Data}/room";
        Files.WriteWhole(file, [1]);
        // The source is missing, so the move fails. The target must keep its content, and no
        // handle may stay open on it, or opening it in the next line would throw.
        Assert.Throws<FileNotFoundException>(() => Files.Move($"{Data}/missing", file));
        using (Stream old = Files.Open(file)) Assert.Equal(1, old.ReadByte());

        Files.WriteWhole(file, [2]);
        using Stream replaced = Files.Open(file);
        Assert.Equal(2, replaced.ReadByte());
    }

    [Fact]
    public void Two_locks_on_one_file_conflict_until_one_is_let_go()
    {
        // Nothing has made the folder "new" yet, so the lock has to create it.
        IFileLock first = Files.OpenLock($"{Data}/new/lock");
        Assert.True(first.TryLock());

        using IFileLock second = Files.OpenLock($"{Data}/new/lock");
        Assert.False(second.TryLock());
        Assert.True(first.TryLock()); // it still has the lock

        first.Unlock();
        Assert.True(second.TryLock());

        second.Unlock();
        Assert.True(first.TryLock());

        // The first lock is held at this point and isn't unlocked. Disposing of it has to let it
        // go, or the second couldn't get it.
        first.Dispose();
        Assert.True(second.TryLock());
    }

    [Fact]
    public void Files_get_their_parents_are_exclusive_and_are_listed_by_name()
    {
        using (Files.Create($"{Data}/b/deep/room"))
        {
            Assert.Throws<IOException>(() => Files.Open($"{Data}/b/deep/room"));
        }
        // Made after the other file but listed before it, which shows that names decide the order
        // and not the time of creation.
        Files.WriteWhole($"{Data}/a", [1, 2]);

        Assert.Equal([$"{Data}/a", $"{Data}/b/deep/room"], Files.GetFiles(Data, SearchOption.AllDirectories));

        Files.DeleteDirectory($"{Data}/b");
        Files.DeleteFile($"{Data}/b/deep/room"); // is gone already, which is no error
        // Only folders are listed here: "a" is still there, but it is a file.
        Assert.Empty(Files.GetDirectories(Data));
    }

    [Fact]
    public void A_desktop_keeps_its_id_and_knows_its_free_space()
    {
        StartGame(new GameSetup { Platform = new LocalPlatform(Device.Folders) });
        var id = Platform.Current.DeviceId;
        // A new platform object on the same folders, so the id can't come from the memory of the
        // first one.
        StartGame(new GameSetup { Platform = new LocalPlatform(Device.Folders) });

        Assert.NotEmpty(id);
        Assert.Equal(id, Platform.Current.DeviceId);
        Assert.InRange(Platform.Current.FreeMegabytes, 1, int.MaxValue - 1);
    }

    /// <summary>
    /// A script in the name outweighs the region: zh-Hans-HK is simplified although Hong Kong
    /// writes traditional characters, while zh-TW has only its region to go by. A language that
    /// isn't known gives Unknown and no exception.
    /// </summary>
    [Theory]
    [InlineData("de-AT", SystemLanguage.German)]
    [InlineData("nb-NO", SystemLanguage.Norwegian)]
    [InlineData("zh-TW", SystemLanguage.ChineseTraditional)]
    [InlineData("zh-Hans-HK", SystemLanguage.ChineseSimplified)]
    [InlineData("sw-KE", SystemLanguage.Unknown)]
    public void The_language_follows_the_culture(string culture, SystemLanguage language) =>
        Assert.Equal(language, SystemLanguages.Of(new CultureInfo(culture)));

    /// <summary>
    /// Fails only when written data is flushed. Opening and reading work as in the base class.
    /// </summary>
    private sealed class FullDisk : LocalFileSystem
    {
        public override void FlushToDisk(Stream stream) => throw new IOException("No space left on device");
    }

    /// <summary>
    /// An address needs http or https, in upper or lower case, and something after it: "https:"
    /// alone is refused. What is refused, null included, throws nothing but logs one message.
    /// </summary>
    [Theory]
    [InlineData("https://example.com/games?id=a.b&from=home", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("market://details?id=talloway.sea", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xcalc", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("https:", false)]
    [InlineData("example.com", false)]
    [InlineData(null, false)]
    public void Only_web_pages_are_opened(string? url, bool opens)
    {
        Platform.OpenUrl(url);
        Assert.Equal(opens ? 1 : 0, Device.Pages.Count);
        Assert.Equal(opens ? 0 : 1, Logged.Count(line => line.Message.Contains("no web address")));
    }

    [Fact]
    public void Events_are_lines_of_a_file_that_does_not_grow_for_ever()
    {
        string path = $"{Data}/analytics.jsonl";
        var analytics = new LocalAnalytics(Files, path, isOnline: () => true);
        analytics.Send("unheard"); // before it collects anything
        analytics.IsCollecting = true;
        analytics.Send("click", new("placement", "Corner \"A\""), new("ab", -1));
        analytics.Send("install");

        string[] lines = File.ReadAllLines(path);
        Assert.EndsWith("""
            "event":"click","placement":"Corner \u0022A\u0022","ab":-1}
            """, lines[0]);
        Assert.EndsWith("""
            "event":"install"}
            """, lines[1]);

        File.WriteAllBytes(path, new byte[2 << 20]); // 2 megabytes
        analytics.Send("click");
        Assert.Single(File.ReadAllLines(path));
    }
}
