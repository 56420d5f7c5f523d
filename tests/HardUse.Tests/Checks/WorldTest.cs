using Play;

namespace HardUse.Tests;

/// <summary>A test on a world in which every place has been visited, and every authored thing counted.</summary>
public abstract class WorldTest : PlayTest
{
    // Called to the skull island, the hero comes without mask and horn, for good, and the snack machine keeps every coin.
    private static readonly string[] _mayGo = ["hero-mask", "hero-horn", "coin"];

    private readonly Dictionary<int, string> _authored = [];
    private readonly int _people;

    protected WorldTest()
    {
        foreach (RoomDefinition room in GameContent.Rooms)
        {
            GoTo(room);
            People.Meet(room.Value);
            // A first visit is written before anything has started, and so before any spawner has run.
            HashSet<int> written = [.. Census.OfFile(Saves.GetRoomFilePath(room.Value.RoomIdentifier)).Things
                .Select(thing => thing.Identifier)];
            foreach (Draggable thing in room.Value.SaveScene.GetComponents<Draggable>(includeInactive: true))
            {
                int identifier = Rooms.AssetDatabase.GetIdentifier(thing.GameObject.InstanceId);
                if (written.Contains(identifier) && !thing.destroyForever && !Array.Exists(_mayGo, thing.Name.EndsWith))
                    _authored[identifier] = thing.Transform.Path;
            }
        }
        _people = NumberOfPeople(Census.OfFiles(Saves.GetRoomsPath()), Census.OfShareables(Saves.GetSharablesPath()));
    }

    protected int AuthoredThings => _authored.Count;

    private protected PeopleRules People { get; } = new();

    /// <summary>Asserts that the files have each authored thing once: in a room, on its way to one, or in the strip.</summary>
    protected void AssertEveryThingExistsOnce(string when)
    {
        Census rooms = Census.OfFiles(OnDisk(Saves.GetRoomsPath()));
        Census shared = Census.OfShareables(OnDisk(Saves.GetSharablesPath()));
        rooms.AssertNothingDoubled(when);
        Assert.True(_people == NumberOfPeople(rooms, shared), $"{_people} people have become {NumberOfPeople(rooms, shared)} {when}.");
        IEnumerable<int> lost = _authored.Keys.Except(rooms.Things.Concat(shared.Things).Select(thing => thing.Identifier));
        AssertNone(lost.Select(identifier => $"{_authored[identifier]} is lost."), when);
    }

    // By what only a person has. A copy of somebody would be another thing, and so exist once.
    private static int NumberOfPeople(params Census[] files) =>
        files.SelectMany(file => file.Things).Where(thing => thing.Name == "Wig Socket").DistinctBy(thing => thing.Identifier).Count();

    // Another game of the family has its files from the core app, and calls their folder "Root".
    private string OnDisk(string path) => path.StartsWith("Root/", StringComparison.Ordinal)
        ? Device.FoldersOf(App.HOME).AppFiles + path["Root".Length..]
        : path;
}
