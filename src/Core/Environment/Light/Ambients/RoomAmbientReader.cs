namespace Framework.Extensions;

/// <summary>Reads from the save how dark another room was when the child last left it.</summary>
[Saved]
public class RoomAmbientReader : Behaviour
{
    public SceneType hierarchy; // only the save format asks for it

    // The other room. The name only counts if `room` isn't set.
    public Room? room;
    public string? roomName;

    protected ManagerRunner? managerRunner;
    protected SaveManager? saveManager;

    public enum SceneType { Static = 0, Save = 1 }

    protected override void WhenCreated()
    {
        // Without a room, this finds no save manager, and GetAmbientValue always returns 0.
        if (room == null && string.IsNullOrEmpty(roomName))
        {
            Debug.LogWarning(
                $"{GetType().Name} no room or room name reference. Flatlight receivers will not be overiden for {Name}", this);
            return;
        }
        managerRunner = ManagerRunner.FindManagerRunner();
        saveManager = managerRunner?.GetManager<SaveManager>();
    }

    /// <summary>Returns how dark the other room is, from 0 (bright, or never visited) to 1 (as dark as at night).</summary>
    public float GetAmbientValue()
    {
        string name = room.OrNone()?.Name ?? roomName ?? "";
        return saveManager?.GetJsonRoomAmbient(name) ?? 0;
    }
}
