namespace Content;

/// <summary>A room and its two scenes. The game finds every room that is declared in a static readonly field.</summary>
public class RoomDefinition : Asset<Room>
{
    /// <summary>All assets of the game, for saved things to refer to.</summary>
    private static readonly Asset<ResourcesContainer> _container = new("Container", ResourcesContainer.CreateForAllAssets);

    /// <param name="name">Part of the names of saved files, and so never changed.</param>
    /// <param name="settings">Makes the room, with its limits and its kind.</param>
    /// <param name="scenery">Builds, at each visit, what is never saved.</param>
    /// <param name="things">Builds, at the first visit, what is saved from then on.</param>
    public RoomDefinition(string name, Func<Room> settings, Action scenery, Action things)
        : this(name, settings, new SceneDefinition($"Scenes/{name}Scenery", scenery), new($"Scenes/{name}", things))
    {
    }

    private RoomDefinition(string name, Func<Room> settings, SceneDefinition scenery, SceneDefinition things)
        : base($"Rooms/{name}", () => WithScenes(settings(), scenery, things))
    {
        Name = name;
        Scenes = [scenery, things];
    }

    public string Name { get; }

    /// <summary>The folder with the room's code, by which <c>--room</c> calls it, too.</summary>
    public virtual string Folder => Name;

    public IReadOnlyList<SceneDefinition> Scenes { get; }

    private static Room WithScenes(Room room, SceneDefinition scenery, SceneDefinition things)
    {
        room.StaticHierarchy = scenery;
        room.SaveHierarchy = things;
        room.ContainerNoRef = ObjectPath.To(_container);
        return room;
    }
}
