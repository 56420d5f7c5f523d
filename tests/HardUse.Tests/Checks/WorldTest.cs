using Play;

namespace HardUse.Tests;

/// <summary>
/// The base of tests that play in a world in which every place has been visited. It remembers all things that content has put into the
/// places, which are called authored here, and checks that each of them goes on existing once.
/// </summary>
public abstract class WorldTest : PlayTest
{
    // Things that may disappear for ever: the hero loses a mask and a horn on the way to the skull island, and the snack machine keeps
    // coins.
    private static readonly string[] _mayGo = ["hero-mask", "hero-horn", "coin"];

    private readonly Dictionary<int, string> _authored = []; // the path of each thing, by its identifier in the saves
    private readonly int _people; // how many there are

    protected WorldTest()
    {
        foreach (RoomDefinition room in GameContent.Rooms)
        {
            GoTo(room);
            People.Meet(room.Value);
            RememberThings(room.Value);
        }
        _people = NumberOfPeople(Census.OfFiles(Saves.GetRoomsPath()), Census.OfShareables(Saves.GetSharablesPath()));
    }

    /// <summary>How many things must go on existing.</summary>
    protected int AuthoredThings => _authored.Count;

    private protected PeopleRules People { get; } = new();

    /// <summary>
    /// Asserts that the save files contain each authored thing once: in a room, on its way to one, or in the strip of people. Nobody may be
    /// missing or double either.
    /// </summary>
    /// <param name="when">Ends the sentences about what is wrong, as in "after a save".</param>
    protected void AssertEveryThingExistsOnce(string when)
    {
        Census rooms = Census.OfFiles(OnDisk(Saves.GetRoomsPath()));
        Census shared = Census.OfShareables(OnDisk(Saves.GetSharablesPath()));
        rooms.AssertNothingDoubled(when);
        Assert.True(_people == NumberOfPeople(rooms, shared), $"{_people} people have become {NumberOfPeople(rooms, shared)} {when}.");
        IEnumerable<int> lost = _authored.Keys.Except(rooms.Things.Concat(shared.Things).Select(thing => thing.Identifier));
        AssertNone(lost.Select(identifier => $"{_authored[identifier]} is lost."), when);
    }

    /// <summary>Remembers the authored things of a room that was just entered for the first time.</summary>
    private void RememberThings(Room room)
    {
        // The room's file was written before anything in the room has started. So it has none of the things that are made later.
        HashSet<int> written = [.. Census.OfFile(Saves.GetRoomFilePath(room.RoomIdentifier)).Things.Select(thing => thing.Identifier)];
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>(includeInactive: true))
        {
            int identifier = Rooms.AssetDatabase.GetIdentifier(thing.GameObject.InstanceId);
            bool mayGo = thing.destroyForever || Array.Exists(_mayGo, thing.Name.EndsWith);
            if (written.Contains(identifier) && !mayGo) _authored[identifier] = thing.Transform.Path;
        }
    }

    /// <summary>
    /// Counts people by a part that nobody else has. A copy of somebody has identifiers of its own, and so is found here, though not by the
    /// search for things that exist twice.
    /// </summary>
    private static int NumberOfPeople(params Census[] files) =>
        files.SelectMany(file => file.Things).Where(thing => thing.Name == "Wig Socket").DistinctBy(thing => thing.Identifier).Count();

    /// <summary>Returns the real path of a file. The game under the sea calls the folder of the game at home "Root".</summary>
    private string OnDisk(string path)
    {
        const string ROOT = "Root";
        bool isAtHome = path.StartsWith($"{ROOT}/", StringComparison.Ordinal);
        return isAtHome ? Device.FoldersOf(App.HOME).AppFiles + path[ROOT.Length..] : path;
    }
}
