using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Quorrel.Tests;

/// <summary>A test in a game that has a save folder and an open asset database, but none of the game's own types.</summary>
public abstract class LibraryTest : GameTest
{
    protected LibraryTest()
    {
        SerializationMappings.WaitUntilComplete();
        AppFileInterface.FileInterface = Files = new SimpleFileInterface(Device.Folders.AppFiles);
        OpenDatabase();
    }

    protected SimpleFileInterface Files { get; }

    protected RuntimeAssetDatabase Database { get; private set; }

    protected string AssetFile => Files.RootPath + "/DiskAssets.asset";

    public override void Dispose()
    {
        Database.UnlockDatabaseFile();
        base.Dispose();
    }

    /// <summary>Returns the bytes of some words, as they are in a file: four for each.</summary>
    protected static byte[] Words(params int[] words) => [.. MemoryMarshal.AsBytes(words.AsSpan())];

    /// <summary>Lists assets that an app brings, with the hashes by which the asset file knows them.</summary>
    protected static ResourcesContainer ContainerOf(params (Object Asset, int Hash)[] assets) => new()
    {
        Entries = [.. assets.Select(each => new ResourcesContainer.ContainerEntry { Asset = each.Asset, Hash = each.Hash })],
    };

    /// <summary>Makes a picture in which each pixel is redder than the last.</summary>
    protected static Texture2D Picture(string name, int width, int height, bool hasMips = false)
    {
        var texture = new Texture2D(width, height, hasMips) { Name = name };
        texture.SetPixels([.. Enumerable.Range(0, width * height).Select(i => new ByteColor((byte)i, 2, 3, 255))]);
        return texture;
    }

    protected static Toy NewToy(string name, Component? parent = null) =>
        new GameObject(name, parent?.Transform).AddComponent<Toy>();

    protected RuntimeAssetDatabase NewDatabase() => new(AssetFile, Files.RootPath + "/DiskAssets.lock");

    /// <summary>Goes on as another app, which knows only what is in the files.</summary>
    /// <param name="changeAssetFile">Returns what is to be in the asset file by then. By default, it stays as it is.</param>
    protected void SwitchApp(Func<byte[], byte[]>? changeAssetFile = null)
    {
        Database.UnlockDatabaseFile();
        SpriteProvider.ResetCache();
        if (changeAssetFile is not null) File.WriteAllBytes(AssetFile, changeAssetFile(File.ReadAllBytes(AssetFile)));
        OpenDatabase();
    }

    protected int IdentifierOf(Object obj) => Database.GetIdentifier(obj.InstanceId);

    /// <summary>Saves some objects, with all that is below them.</summary>
    /// <returns>The body of a file, without its header.</returns>
    protected byte[] Save(params Component[] roots)
    {
        var stream = new MemoryStream();
        RuntimePrefab.SerializeGameObjects(stream, new SerializationWriter(0), Database, [.. roots.Select(root => root.GameObject)]);
        return stream.ToArray();
    }

    /// <param name="unlinked">
    /// Gets the objects that were appended to the file, and belong to none of the roots. By default, they are not loaded.
    /// </param>
    /// <returns>The roots.</returns>
    protected GameObject?[] Load(byte[] body, SimpleList<GameObject>? unlinked = null) =>
        RuntimePrefab.DeserializeGameObjects(new SerializationReader(body), Database, out _, unlinked);

    protected Toy LoadToy(byte[] body) => Load(body)[0]!.GetRequiredComponent<Toy>();

    [MemberNotNull(nameof(Database))]
    private void OpenDatabase()
    {
        Database = NewDatabase();
        Assert.True(Database.TryLockDatabaseFile());
        Database.LoadChanges();
    }
}
