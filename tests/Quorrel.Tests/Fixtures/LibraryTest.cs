using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Quorrel.Tests;

/// <summary>A game with a save folder and a locked asset database.</summary>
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

    protected static byte[] Words(params int[] words) => [.. MemoryMarshal.AsBytes(words.AsSpan())];

    protected static ResourcesContainer ContainerOf(params (Object Asset, int Hash)[] assets) => new()
    {
        Entries = [.. assets.Select(each => new ResourcesContainer.ContainerEntry { Asset = each.Asset, Hash = each.Hash })],
    };

    protected static Texture2D Picture(string name, int width, int height, bool hasMips = false)
    {
        var texture = new Texture2D(width, height, hasMips) { Name = name };
        texture.SetPixels([.. Enumerable.Range(0, width * height).Select(i => new ByteColor((byte)i, 2, 3, 255))]);
        return texture;
    }

    protected static Toy NewToy(string name, Component? parent = null) =>
        new GameObject(name, parent?.Transform).AddComponent<Toy>();

    protected RuntimeAssetDatabase NewDatabase() => new(AssetFile, Files.RootPath + "/DiskAssets.lock");

    /// <summary>Goes on as an app that knows only what the files say, after changing the asset file if asked to.</summary>
    protected void SwitchApp(Func<byte[], byte[]>? changeAssetFile = null)
    {
        Database.UnlockDatabaseFile();
        SpriteProvider.ResetCache();
        if (changeAssetFile is not null) File.WriteAllBytes(AssetFile, changeAssetFile(File.ReadAllBytes(AssetFile)));
        OpenDatabase();
    }

    protected int IdentifierOf(Object obj) => Database.GetIdentifier(obj.InstanceId);

    protected byte[] Save(params Component[] roots)
    {
        var stream = new MemoryStream();
        RuntimePrefab.SerializeGameObjects(stream, new SerializationWriter(0), Database, [.. roots.Select(it => it.GameObject)]);
        return stream.ToArray();
    }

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
