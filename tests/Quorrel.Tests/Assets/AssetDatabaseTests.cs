namespace Quorrel.Tests;

public class AssetDatabaseTests : LibraryTest
{
    private byte[] FileBytes
    {
        get
        {
            Database.UnlockDatabaseFile();
            byte[] bytes = File.ReadAllBytes(AssetFile);
            Assert.True(Database.TryLockDatabaseFile());
            return bytes;
        }
    }

    [Fact]
    public void The_bytes_of_the_file_are_those_of_the_format()
    {
        Assert.Equal(new byte[8], FileBytes);
        Texture2D texture = Picture("ab", 1, 1);
        texture.WrapV = TextureWrap.Repeat;
        ResourcesContainer container = ContainerOf((texture, 11), (new ToyTag(), 12), (Clip("ab", 1, -1), 13));

        Database.LoadContainerDatas(container);
        Database.LoadContainerDatas(container);
        Assert.Equal((1, 1), (Database.GetIdentifier(-999), Database.GetIdentifier(-999)));

        byte[] expected =
        [
            .. Words(1, -3),
            1, .. Words(11, 30, 26, 4), .. "a\0b\0"u8, 1, 0, 1, 0, 0, 1, 0, 1, 0, 4, .. Words(4), 0, 2, 3, 255,
            0, .. Words(12),
            2, .. Words(13, 25, 21, 4), .. "a\0b\0"u8, .. Words(2), 1, .. Words(8000), 0xFF, 0x7F, 0x01, 0x80,
        ];
        Assert.Equal(expected, FileBytes);
        Assert.Equal([-1, -2, -3], container.Entries.Select(entry => IdentifierOf(entry.Asset!)));
    }

    [Fact]
    public void An_app_that_lacks_an_asset_gets_its_copy_once_and_saves_it_under_the_same_identifier()
    {
        Texture2D original = Picture("large", 600, 500, hasMips: true); // longer than the working buffer
        AudioClip stereo = AudioClip.FromSamples("squeak", [0.5f, -0.5f, 1, 0], channels: 2, 8000);
        Database.LoadContainerDatas(ContainerOf((original, 11), (stereo, 12), (new ToyTag(), 13)));
        SwitchApp();

        Texture2D texture = Assert.IsType<Texture2D>(Database.GetCachedDiskAsset(-1));
        Assert.Equal(("large", original.MipCount, false), (texture.Name, texture.MipCount, texture.IsReadable));
        Assert.Equal(original.GetPixels(), texture.ReadableCopy().GetPixels());
        Assert.Same(texture, Database.GetCachedDiskAsset(-1));
        Assert.Equal(-1, IdentifierOf(texture));
        Object.DestroyNow(texture);
        Assert.True(Database.GetCachedDiskAsset(-1) != null);

        AudioClip clip = Assert.IsType<AudioClip>(Database.GetCachedDiskAsset(-2));
        var samples = new float[4];
        clip.ReadSamples(samples);
        Assert.Equal((2, 2, 8000), (clip.Channels, clip.SampleCount, clip.Frequency));
        Assert.Equal([16383 / 32767f, -16383 / 32767f, 1, 0], samples);

        Assert.All([-3, -4, 0, 1, int.MinValue], identifier => Assert.Null(Database.GetCachedDiskAsset(identifier)));
    }

    [Theory]
    [InlineData(1.2f, short.MaxValue)]
    [InlineData(-1.2f, short.MinValue)]
    public void A_peak_is_held_and_does_not_wrap(float sample, short stored) =>
        Assert.Equal(stored, AudioClipEncoder.ToStoredSample(sample));

    [Fact]
    public void A_clip_that_cannot_be_copied_leaves_a_short_entry_and_the_next_in_step()
    {
        AudioClip tooWide = AudioClip.FromSamples("choir", new float[256], channels: 256, 8000);
        Database.LoadContainerDatas(ContainerOf((tooWide, 11), (Picture("next", 1, 1), 12)));
        Assert.Equal([0, .. Words(11), 1, .. Words(12)], FileBytes[8..18]);
        Assert.Contains(Logged, line => line.Message.StartsWith("Could not serialize choir"));

        SwitchApp(file => [.. file[..8], 2, .. Words(11, 0), .. file[13..]]); // as other apps write it
        Assert.Null(Database.GetCachedDiskAsset(-1));
        Assert.Equal("next", Database.GetCachedDiskAsset(-2)!.Name);
    }

    [Fact]
    public void The_counter_is_on_disk_before_a_file_with_new_identifiers_is_closed()
    {
        var disk = new WatchedDisk();
        AppFileInterface.FileInterface = new SimpleFileInterface(Files.RootPath, disk);
        SwitchApp();
        Toy toy = NewToy("toy");

        Save(toy);
        Save(toy);

        Assert.Equal(Words(3, 0), Assert.Single(disk.Flushed));
    }

    [Fact]
    public void What_an_interrupted_append_left_is_overwritten()
    {
        Database.LoadContainerDatas(ContainerOf((new ToyTag(), 11)));
        SwitchApp(file => [.. file, 1, .. Words(12, 5000), .. new byte[40]]);

        Database.LoadContainerDatas(ContainerOf((new ToyTag(), 13)));

        Assert.Equal([.. Words(0, -2), 0, .. Words(11), 0, .. Words(13)], FileBytes);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(13)]
    public void What_the_file_has_lost_while_it_was_let_go_is_written_back(int bytesLeft)
    {
        ToyTag tag = new();
        ToyTag late = new();
        Database.LoadContainerDatas(ContainerOf((tag, 11), (Picture("ab", 1, 1), 12), (new ToyTag(), 13)));
        IdentifierOf(NewToy("toy"));
        byte[] whole = FileBytes;
        Database.UnlockDatabaseFile();
        File.WriteAllBytes(AssetFile, bytesLeft == 0 ? [] : [.. Words(0, -1), .. whole[8..bytesLeft]]);

        Assert.True(Database.TryLockDatabaseFile());
        Database.LoadChanges();
        Assert.Equal(whole, FileBytes);

        Database.LoadContainerDatas(ContainerOf((late, 14)));
        Assert.Equal((-1, -4), (IdentifierOf(tag), IdentifierOf(late)));
        Assert.Same(tag, Database.GetLocalAsset(-1));
    }

    [Fact]
    public void Counted_but_missing_entries_keep_their_identifiers()
    {
        SwitchApp(_ => Words(0, -1));
        Assert.Null(Database.GetCachedDiskAsset(-1));

        Database.LoadContainerDatas(ContainerOf((new ToyTag(), 13)));

        Assert.Equal([.. Words(0, -2), 0, .. Words(0), 0, .. Words(13)], FileBytes);
    }

    [Fact]
    public void A_file_that_is_unreadable_within_its_entries_is_the_read_error_and_stays_until_it_is_reset()
    {
        byte[] cut = [.. Words(9, -1), 1, .. Words(11, 30), 26];
        Assert.Throws<DamagedDataException>(() => SwitchApp(_ => cut));
        Assert.Equal(cut, FileBytes);

        Database.DeleteExistingDataAndReset();
        Assert.Equal(new byte[8], FileBytes);
    }

    [Fact]
    public void Two_apps_take_turns_and_neither_lowers_what_the_other_wrote()
    {
        Toy toy = NewToy("toy");
        RuntimeAssetDatabase other = NewDatabase();
        Assert.False(other.TryLockDatabaseFile());
        other.DeleteExistingDataAndReset();
        ExpectError("Could not DeleteExistingDataAndReset because not locked!");
        Assert.Equal(1, IdentifierOf(toy));
        Database.UnlockDatabaseFile();

        Assert.True(other.TryLockDatabaseFile());
        other.LoadChanges();
        Assert.Equal(2, other.GetIdentifier(toy.InstanceId));
        other.LoadContainerDatas(ContainerOf((Picture("theirs", 1, 1), 11)));
        other.UnlockDatabaseFile();

        Assert.True(Database.TryLockDatabaseFile());
        Assert.Equal(Words(2, -1), FileBytes[..8]);
        Database.LoadChanges();
        Assert.Equal("theirs", Database.GetCachedDiskAsset(-1)!.Name);

        Database.UnlockDatabaseFile();
        File.WriteAllBytes(AssetFile, [.. Words(0), .. File.ReadAllBytes(AssetFile)[4..]]);
        Assert.True(Database.TryLockDatabaseFile());
        Database.LoadChanges();
        Assert.Equal(3, IdentifierOf(toy.Transform));
    }

    [Fact]
    public void An_identifier_finds_the_living_object_and_the_dead_are_forgotten()
    {
        Toy old = NewToy("toy");
        int identifier = IdentifierOf(old);
        byte[] body = Save(old);
        Object.DestroyNow(old.GameObject);
        Assert.False(Database.FindObjectFromRuntimeIdentifier(identifier, out _));

        Toy loaded = LoadToy(body);
        Assert.True(Database.FindObjectFromRuntimeIdentifier(identifier, out Object? found) && found == loaded);
        Database.CleanInstancesCache();
        Assert.Equal((false, true), (Database.ContainsObject(old.InstanceId), Database.ContainsObject(loaded.InstanceId)));
    }

    [Fact]
    public void Two_paths_of_one_hash_are_refused()
    {
        Resources.Add(new Asset<ToyTag>("Tags/Aa", () => new ToyTag()), new Asset<ToyTag>("Tags/BB", () => new ToyTag()));
        InvalidOperationException error = Assert.Throws<InvalidOperationException>(ResourcesContainer.CreateForAllAssets);
        Assert.Contains("'Tags/BB' from 'Tags/Aa'", error.Message);
    }

    private static AudioClip Clip(string name, params float[] samples) => AudioClip.FromSamples(name, samples, 1, 8000);

    private sealed class WatchedDisk : LocalFileSystem
    {
        public List<byte[]> Flushed { get; } = [];

        public override void FlushToDisk(Stream stream)
        {
            var content = new MemoryStream();
            stream.Position = 0;
            stream.CopyTo(content);
            Flushed.Add(content.ToArray());
        }
    }
}
