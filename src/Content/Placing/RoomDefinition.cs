namespace Content;

/// <summary>A room and its two scenes. One that stands in a static readonly field is a room of the game.</summary>
public class RoomDefinition : Asset<Room>
{
    /// <summary>All that saved things may refer to: every asset of the game.</summary>
    private static readonly Asset<ResourcesContainer> _container = new("Container", ResourcesContainer.OfAllAssets);

    /// <param name="name">Names its files: it never changes.</param>
    /// <param name="settings">Makes the room with its limits and kind.</param>
    /// <param name="scenery">Builds what is never saved, at each visit.</param>
    /// <param name="things">Builds what is saved, at the first visit.</param>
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

    /// <summary>Where its code lies, and what <c>--room</c> calls it.</summary>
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
