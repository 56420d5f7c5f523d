using System.Globalization;
using Quorrel;

namespace Support;

/// <summary>Where each scene object of the world is, by its saved identifier: in a room's file or in the live room.</summary>
/// <remarks>
/// Shareable files are not counted: they are second copies by design. A thing that was fetched from one is in its old
/// room's file too until the live room is next saved, so count after that save.
/// </remarks>
public sealed class Census
{
    public const string LIVE = "the live room";

    private const byte FULL_RECORD = 0;
    private const int SHAREABLE_NUMBERS = 4;

    private readonly List<Thing> _things = [];

    private Census(IEnumerable<string> files)
    {
        foreach (string file in files) CountFile(file);
    }

    public IReadOnlyList<Thing> Things => _things;

    /// <summary>What a start after a kill would find.</summary>
    public static Census OfFiles(string roomsFolder) => new(FilesIn(roomsFolder));

    /// <summary>What the file of a single room has.</summary>
    public static Census OfFile(string file) => new([file]);

    /// <summary>The second copies of people and what they carry, which are the only ones of those who are in the strip.</summary>
    public static Census OfShareables(string shareablesFolder) => new(Directory.GetFiles(shareablesFolder, "*.share"));

    /// <summary>The world as the child has it: the live room counts instead of its own files.</summary>
    public static Census Of(string roomsFolder, int liveRoomIdentifier, Scene liveScene, RuntimeAssetDatabase database)
    {
        string own = liveRoomIdentifier.ToString(CultureInfo.InvariantCulture);
        var census = new Census(FilesIn(roomsFolder).Where(file => Path.GetFileNameWithoutExtension(file) != own));
        foreach (GameObject root in liveScene.GetRoots()) census.CountLive(root, database);
        return census;
    }

    public void AssertNothingDoubled(string when = "") => AssertNone(
        "Doubled", when, _things.GroupBy(thing => thing.Identifier).Where(same => same.Count() > 1).SelectMany(same => same));

    /// <summary>Asserts that all of an earlier count is still there, once. New things may have joined it.</summary>
    public void AssertKeepsAllOf(Census earlier, string when = "")
    {
        AssertNothingDoubled(when);
        AssertNone("Lost", when, earlier._things.ExceptBy(_things.Select(thing => thing.Identifier), thing => thing.Identifier));
    }

    private static IEnumerable<string> FilesIn(string roomsFolder) =>
        Directory.GetFiles(roomsFolder).Where(file => Path.GetExtension(file) is ".room" or ".append").Order();

    private static void AssertNone(string what, string when, IEnumerable<Thing> things) =>
        FaultList.AssertNone(things.Select(thing => $"{what}: {thing}"), when);

    private void CountLive(GameObject gameObject, RuntimeAssetDatabase database)
    {
        if (gameObject.IsNeverSaved) return;
        _things.Add(new Thing(database.GetIdentifier(gameObject.InstanceId), gameObject.Name, LIVE));
        Transform transform = gameObject.Transform;
        for (int i = 0; i < transform.ChildCount; i++) CountLive(transform.GetChild(i).GameObject, database);
    }

    private void CountFile(string file)
    {
        var reader = new SerializationReader(File.ReadAllBytes(file));
        if (Path.GetExtension(file) == ".share") reader.OfsetPosition(SHAREABLE_NUMBERS * sizeof(int));
        if (Path.GetExtension(file) is ".room" or ".share") reader.IgnoreField(); // its name, or its tag

        long sceneObject = GameObjectSerialization.GetGameObjectSerializeData()!.TypeId;
        foreach (RecordHeader header in RecordHeader.ReadAll(reader, RecordHeader.ReadDeclaredCount(reader)))
        {
            if (header.Identifier == 0 || header.TypeId != sceneObject) continue;
            reader.SetPosition(header.LengthPosition + sizeof(int));
            if (reader.ReadByte() != FULL_RECORD) continue; // a template that something refers to
            reader.OfsetPosition(sizeof(int));
            _things.Add(new Thing(header.Identifier, reader.ReadStringField() ?? "", Path.GetFileName(file)));
        }
    }

    /// <param name="Place">A file's name, or <see cref="LIVE"/>.</param>
    public readonly record struct Thing(int Identifier, string Name, string Place);
}
