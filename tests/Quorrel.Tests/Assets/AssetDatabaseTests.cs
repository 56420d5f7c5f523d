namespace Quorrel.Tests;

/// <summary>
/// Tests the asset database: it gives each object and asset the identifier under which files refer to it. The asset file keeps copies of
/// pictures and sounds, so that another app of the family, which lacks them, can load things that show them.
/// </summary>
/// <remarks>
/// Objects get identifiers from 1 up, and assets from −1 down. The file begins with two words, the last identifiers of both kinds. An entry
/// for each asset follows: its kind (0 without a copy, 1 for a picture, 2 for a sound), its hash and its copy.
/// </remarks>
public class AssetDatabaseTests : LibraryTest
{
    private const int HEADER_BYTES = 2 * sizeof(int);
    private const int BARE_ENTRY_BYTES = sizeof(byte) + sizeof(int); // the kind and the hash of an asset without a copy
    private const int SAMPLE_RATE = 8000; // of all sounds, in samples a second

    [Fact]
    public void The_bytes_of_the_file_are_those_of_the_format()
    {
        Assert.Equal(new byte[HEADER_BYTES], ReadFile());
        Texture2D texture = Picture("ab", 1, 1);
        texture.WrapV = TextureWrap.Repeat;
        ResourcesContainer container = ContainerOf((texture, 11), (new ToyTag(), 12), (Clip("ab", 1, -1), 13));

        Database.LoadContainerDatas(container);
        Database.LoadContainerDatas(container); // once more changes nothing

        // An object gets the identifier 1, and keeps it.
        const int SOME_INSTANCE = -999;
        Assert.Equal(1, Database.GetIdentifier(SOME_INSTANCE));
        Assert.Equal(1, Database.GetIdentifier(SOME_INSTANCE));

        byte[] expected =
        [
            .. Words(1, -3), // the last identifiers of objects and of assets

            1, .. Words(11, 30, 26), // a picture, its hash, the length of the copy, and that of the copy's header
            .. Words(4), .. "a\0b\0"u8, // the length of its name, and the name
            1, 0, 1, 0, // its width and height
            0, 1, 0, 1, 0, 4, // anisotropic level, three ways of wrapping, mips, and the format of its pixels
            .. Words(4), 0, 2, 3, 255, // the length of its pixels, and the pixels

            0, .. Words(12), // an asset without a copy, and its hash

            2, .. Words(13, 25, 21), // a sound, its hash, the length of the copy, and that of the copy's header
            .. Words(4), .. "a\0b\0"u8,
            .. Words(2), 1, .. Words(SAMPLE_RATE), // the numbers of samples and of channels, and the rate
            0xFF, 0x7F, 0x01, 0x80, // a sample of 1 and one of -1
        ];
        Assert.Equal(expected, ReadFile());
        Assert.Equal([-1, -2, -3], container.Entries.Select(entry => IdentifierOf(entry.Asset!)));
    }

    [Fact]
    public void An_app_that_lacks_an_asset_gets_its_copy_once_and_saves_it_under_the_same_identifier()
    {
        Texture2D original = Picture("large", 600, 500, hasMips: true); // longer than the working buffer
        AudioClip stereo = AudioClip.FromSamples("squeak", [0.5f, -0.5f, 1, 0], channels: 2, SAMPLE_RATE);
        Database.LoadContainerDatas(ContainerOf((original, 11), (stereo, 12), (new ToyTag(), 13)));
        SwitchApp();

        // The picture comes back whole, and is loaded only once, unless somebody destroys it.
        Texture2D texture = Assert.IsType<Texture2D>(Database.GetCachedDiskAsset(-1));
        Assert.Equal(("large", original.MipCount, false), (texture.Name, texture.MipCount, texture.IsReadable));
        Assert.Equal(original.GetPixels(), texture.ReadableCopy().GetPixels());
        Assert.Same(texture, Database.GetCachedDiskAsset(-1));
        Assert.Equal(-1, IdentifierOf(texture));
        Object.DestroyNow(texture);
        Assert.True(Database.GetCachedDiskAsset(-1) != null);

        // The sound comes back with samples of 16 bits, in which 0.5 is 16383 / 32767.
        AudioClip clip = Assert.IsType<AudioClip>(Database.GetCachedDiskAsset(-2));
        var samples = new float[4];
        clip.ReadSamples(samples);
        Assert.Equal((2, 2, SAMPLE_RATE), (clip.Channels, clip.SampleCount, clip.Frequency));
        Assert.Equal([16383 / 32767f, -16383 / 32767f, 1, 0], samples);

        // The tag has no copy, and no other asset was ever stored.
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
        // The format has only one byte for the number of channels.
        AudioClip choir = AudioClip.FromSamples("choir", new float[256], channels: 256, SAMPLE_RATE);
        Database.LoadContainerDatas(ContainerOf((choir, 11), (Picture("next", 1, 1), 12)));
        const int SECOND_ENTRY = HEADER_BYTES + BARE_ENTRY_BYTES;
        Assert.Equal([0, .. Words(11)], ReadFile()[HEADER_BYTES..SECOND_ENTRY]);
        Assert.Equal([1, .. Words(12)], ReadFile()[SECOND_ENTRY..(SECOND_ENTRY + BARE_ENTRY_BYTES)]);
        Assert.Contains(Logged, line => line.Message.StartsWith("Could not serialize choir"));

        // Other apps write such an entry as a sound whose copy is 0 bytes long.
        SwitchApp(file => [.. file[..HEADER_BYTES], 2, .. Words(11, 0), .. file[SECOND_ENTRY..]]);
        Assert.Null(Database.GetCachedDiskAsset(-1));
        Assert.Equal("next", Database.GetCachedDiskAsset(-2)!.Name);
    }

    [Fact]
    public void The_counter_is_on_disk_before_a_file_with_new_identifiers_is_closed()
    {
        var disk = new FlushRecorder();
        AppFileInterface.FileInterface = new SimpleFileInterface(Files.RootPath, disk);
        SwitchApp();
        Toy toy = NewToy("toy");

        Save(toy);
        Save(toy);

        Assert.Equal(Words(3, 0), Assert.Single(disk.Flushed)); // the toy, its object and its transform; and no asset
    }

    [Fact]
    public void What_an_interrupted_append_left_is_overwritten()
    {
        Database.LoadContainerDatas(ContainerOf((new ToyTag(), 11)));
        SwitchApp(file => [.. file, 1, .. Words(12, 5000), .. new byte[40]]); // a picture of which 40 of 5000 bytes were written

        Database.LoadContainerDatas(ContainerOf((new ToyTag(), 13)));

        Assert.Equal([.. Words(0, -2), 0, .. Words(11), 0, .. Words(13)], ReadFile());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(HEADER_BYTES + BARE_ENTRY_BYTES)]
    public void What_the_file_has_lost_while_it_was_let_go_is_written_back(int bytesLeft)
    {
        ToyTag tag = new();
        ToyTag late = new();
        Database.LoadContainerDatas(ContainerOf((tag, 11), (Picture("ab", 1, 1), 12), (new ToyTag(), 13)));
        IdentifierOf(NewToy("toy")); // gives the toy an identifier, which the file counts
        byte[] whole = ReadFile();
        Database.UnlockDatabaseFile();
        byte[] left = bytesLeft == 0 ? [] : [.. Words(0, -1), .. whole[HEADER_BYTES..bytesLeft]]; // the header counts one asset
        File.WriteAllBytes(AssetFile, left);

        Assert.True(Database.TryLockDatabaseFile());
        Database.LoadChanges();
        Assert.Equal(whole, ReadFile());

        Database.LoadContainerDatas(ContainerOf((late, 14)));
        Assert.Equal((-1, -4), (IdentifierOf(tag), IdentifierOf(late)));
        Assert.Same(tag, Database.GetLocalAsset(-1));
    }

    [Fact]
    public void Counted_but_missing_entries_keep_their_identifiers()
    {
        SwitchApp(_ => Words(0, -1)); // one asset, without an entry
        Assert.Null(Database.GetCachedDiskAsset(-1));

        Database.LoadContainerDatas(ContainerOf((new ToyTag(), 13)));

        Assert.Equal([.. Words(0, -2), 0, .. Words(0), 0, .. Words(13)], ReadFile());
    }

    [Fact]
    public void A_file_that_is_unreadable_within_its_entries_is_the_read_error_and_stays_until_it_is_reset()
    {
        byte[] cut = [.. Words(9, -1), 1, .. Words(11, 30), 26]; // a picture of 30 bytes, of which there is one
        Assert.Throws<DamagedDataException>(() => SwitchApp(_ => cut));
        Assert.Equal(cut, ReadFile());

        Database.DeleteExistingDataAndReset();
        Assert.Equal(new byte[HEADER_BYTES], ReadFile());
    }

    [Fact]
    public void Two_apps_take_turns_and_neither_lowers_what_the_other_wrote()
    {
        Toy toy = NewToy("toy");
        RuntimeAssetDatabase other = NewDatabase();

        // While this app has the file, the other one can do nothing.
        Assert.False(other.TryLockDatabaseFile());
        other.DeleteExistingDataAndReset();
        ExpectError("Could not DeleteExistingDataAndReset because not locked!");
        Assert.Equal(1, IdentifierOf(toy));
        Database.UnlockDatabaseFile();

        // The other app goes on counting.
        Assert.True(other.TryLockDatabaseFile());
        other.LoadChanges();
        Assert.Equal(2, other.GetIdentifier(toy.InstanceId));
        other.LoadContainerDatas(ContainerOf((Picture("theirs", 1, 1), 11)));
        other.UnlockDatabaseFile();

        // This app finds what the other one has written.
        Assert.True(Database.TryLockDatabaseFile());
        Assert.Equal(Words(2, -1), ReadFile()[..HEADER_BYTES]);
        Database.LoadChanges();
        Assert.Equal("theirs", Database.GetCachedDiskAsset(-1)!.Name);

        // Even if the file counts from 0 again, this app gives no identifier twice.
        Database.UnlockDatabaseFile();
        File.WriteAllBytes(AssetFile, [.. Words(0), .. File.ReadAllBytes(AssetFile)[sizeof(int)..]]);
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
        // "Aa" and "BB" are a well-known pair with the same hash.
        Resources.Add(new Asset<ToyTag>("Tags/Aa", () => new ToyTag()), new Asset<ToyTag>("Tags/BB", () => new ToyTag()));
        InvalidOperationException error = Assert.Throws<InvalidOperationException>(ResourcesContainer.CreateForAllAssets);
        Assert.Contains("'Tags/BB' from 'Tags/Aa'", error.Message);
    }

    private static AudioClip Clip(string name, params float[] samples) =>
        AudioClip.FromSamples(name, samples, channels: 1, SAMPLE_RATE);

    /// <summary>Reads the asset file. It is locked while the database is open, so this unlocks it for a moment.</summary>
    private byte[] ReadFile()
    {
        Database.UnlockDatabaseFile();
        byte[] bytes = File.ReadAllBytes(AssetFile);
        Assert.True(Database.TryLockDatabaseFile());
        return bytes;
    }

    /// <summary>Keeps what was in a file each time that it was flushed to the disk.</summary>
    private sealed class FlushRecorder : LocalFileSystem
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
