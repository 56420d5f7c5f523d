using System.Globalization;
using Quorrel;

namespace Support;

/// <summary>
/// Lists where each object of the world is: in the file of a room, or in the room that is open, the live room. With this, tests check that
/// nothing is lost and nothing exists twice.
/// </summary>
/// <remarks>
/// Each person also has a shareable file, which is a second copy on purpose, and so isn't counted. Somebody who was fetched from such a
/// file is still in the file of their old room until the live room is next saved. So take a census after that save.
/// </remarks>
public sealed class Census
{
    public const string LIVE = "the live room";

    private const byte FULL_RECORD = 0; // the first byte in the record of an object that is saved there, and not only referred to
    private const int SHAREABLE_NUMBERS = 4; // words at the beginning of a shareable file

    private readonly List<Thing> _things = [];

    private Census(IEnumerable<string> files)
    {
        foreach (string file in files) CountFile(file);
    }

    public IReadOnlyList<Thing> Things => _things;

    /// <summary>
    /// Counts what is in the files of all rooms. That is what the game would find if it were killed now and started again.
    /// </summary>
    public static Census OfFiles(string roomsFolder) => new(FilesIn(roomsFolder));

    /// <summary>Counts what is in the file of one room.</summary>
    public static Census OfFile(string file) => new([file]);

    /// <summary>
    /// Counts people, and what they carry, in their shareable files. People who are only in the strip of people are in no other file.
    /// </summary>
    public static Census OfShareables(string shareablesFolder) => new(Directory.GetFiles(shareablesFolder, "*.share"));

    /// <summary>
    /// Counts the world as the child has it now: the live room itself in place of its files, and the files of all other rooms.
    /// </summary>
    public static Census Of(string roomsFolder, int liveRoomIdentifier, Scene liveScene, RuntimeAssetDatabase database)
    {
        string liveRoomName = liveRoomIdentifier.ToString(CultureInfo.InvariantCulture);
        var census = new Census(FilesIn(roomsFolder).Where(file => Path.GetFileNameWithoutExtension(file) != liveRoomName));
        foreach (GameObject root in liveScene.GetRoots()) census.CountLive(root, database);
        return census;
    }

    /// <summary>Asserts that no object exists twice.</summary>
    /// <param name="when">What the reader of a failure needs to find the moment again, such as a seed.</param>
    public void AssertNothingDoubled(string when = "")
    {
        IEnumerable<Thing> doubled =
            _things.GroupBy(thing => thing.Identifier).Where(copies => copies.Count() > 1).SelectMany(copies => copies);
        AssertNone("Doubled", when, doubled);
    }

    /// <summary>
    /// Asserts that everything of an earlier census is still there, and exists only once. There may be new things as well.
    /// </summary>
    /// <inheritdoc cref="AssertNothingDoubled"/>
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
        if (Path.GetExtension(file) is ".room" or ".share") reader.IgnoreField(); // the name of the room, or the tag of the person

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

    /// <summary>An object of the world, with its saved identifier.</summary>
    /// <param name="Place">The name of the file in which the object is, or <see cref="LIVE"/>.</param>
    public readonly record struct Thing(int Identifier, string Name, string Place);
}
