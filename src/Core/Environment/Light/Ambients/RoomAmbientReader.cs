namespace Framework.Extensions;

/// <summary>Tells how dark a room, this or another, was when the child last left it.</summary>
[Saved]
public class RoomAmbientReader : Behaviour
{
    public SceneType hierarchy; // only the save format asks for it
    public Room? room;
    public string? roomName; // counts where no room is set

    protected ManagerRunner? managerRunner;
    protected SaveManager? saveManager;

    public enum SceneType { Static = 0, Save = 1 }

    protected override void WhenCreated()
    {
        if (room == null && string.IsNullOrEmpty(roomName))
        {
            Debug.LogWarning(
                $"{GetType().Name} no room or room name reference. Flatlight receivers will not be overiden for {Name}", this);
            return;
        }
        managerRunner = ManagerRunner.FindManagerRunner();
        saveManager = managerRunner?.GetManager<SaveManager>();
    }

    /// <summary>From 0, bright or never visited, to 1, dark.</summary>
    public float GetAmbientValue() => saveManager?.GetJsonRoomAmbient(room.OrNone()?.Name ?? roomName ?? "") ?? 0;
}
