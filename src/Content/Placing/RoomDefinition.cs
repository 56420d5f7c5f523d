namespace Content;

/// <summary>A room and its two scenes. The game finds every room that is declared in a static readonly field of any class.</summary>
public class RoomDefinition : Asset<Room>
{
    /// <summary>Lists all assets of the game. Saves refer to assets by this list.</summary>
    private static readonly Asset<ResourcesContainer> _container = new("Container", ResourcesContainer.CreateForAllAssets);

    /// <param name="name">Part of the names of saved files, and so never changed.</param>
    /// <param name="settings">Makes the room, with its limits and its kind.</param>
    /// <param name="scenery">Builds, at each visit, what is never saved.</param>
    /// <param name="things">Builds, at the first visit, what is saved from then on.</param>
    public RoomDefinition(string name, Func<Room> settings, Action scenery, Action things)
        : this(name, settings, new SceneDefinition($"Scenes/{name}Scenery", scenery), new($"Scenes/{name}", things))
    {
    }

    // This second constructor only gives names to the two scenes, each of which is needed twice.
    private RoomDefinition(string name, Func<Room> settings, SceneDefinition scenery, SceneDefinition things)
        : base($"Rooms/{name}", () => WithScenes(settings(), scenery, things))
    {
        Name = name;
        Scenes = [scenery, things];
    }

    public string Name { get; }

    /// <summary>The name of the folder with the room's code. The option <c>--room</c> takes this name.</summary>
    public virtual string Folder => Name;

    /// <summary>The scenery, and then the things.</summary>
    public IReadOnlyList<SceneDefinition> Scenes { get; }

    private static Room WithScenes(Room room, SceneDefinition scenery, SceneDefinition things)
    {
        room.StaticHierarchy = scenery;
        room.SaveHierarchy = things;
        room.ContainerNoRef = ObjectPath.To(_container);
        return room;
    }
}
