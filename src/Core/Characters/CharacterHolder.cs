namespace Framework.Extensions;

/// <summary>
/// Marks the spot of a room where one particular person waits at first. When the room is loaded for the first time, this component fetches
/// the person from the file in which each person is kept. Then it destroys itself, but not its object.
/// </summary>
[Saved]
public class CharacterHolder : Behaviour
{
    public CharacterTag characterTag = null!; // who it is
    public bool setTokinematic = true; // the person stays exactly here, and doesn't fall to the ground
    public bool setAsParent; // the person goes into the socket on this object

    private RoomManager? _roomManager;

    /// <summary>The person has come to this spot.</summary>
    public event Action<GameObject>? OnCharacterLoaded;

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    private void RoomManager_OnRoomLoaded(Room room)
    {
        if (_roomManager!.CharacterWasLoaded(characterTag) || IsAlreadyIn(room))
        {
            Debug.Log($"{characterTag.Name} was already loaded", this);
            DestroyNow(this);
            return;
        }
        if (LoadLatestCopy(room) is { } character)
        {
            Place(character);
            return;
        }

        // This component stays, and tries again at the next visit.
        Debug.LogWarning($"{GetType().Name} Can not load character with tag {characterTag.Name}", this);
    }

    /// <summary>Loads the person. If there are several files of them, only the one that was saved last counts.</summary>
    /// <returns>The person, or null if there is no file.</returns>
    private GameObject? LoadLatestCopy(Room room)
    {
        List<GameObject> copies = [.. room.RoomSaver.LoadCharacters(characterTag).OrderBy(LastSaved)];
        GameObject? latest = copies.LastOrDefault();
        foreach (GameObject copy in copies)
        {
            if (copy != latest) DestroyNow(copy);
        }
        return latest;
    }

    private static DateTime LastSaved(GameObject copy) => copy.GetComponent<ShareableClone>()?.LastSaved ?? default;

    private bool IsAlreadyIn(Room room) =>
        room.SaveScene.GetComponents<Shareable>(includeInactive: true).Exists(shared => shared.shareableTag == characterTag);

    private void Place(GameObject character)
    {
        if (character.OrNone()?.GetComponent<Draggable>() is not { } draggable)
        {
            Debug.LogWarning($"{GetType().Name} Could not load on stage character: {characterTag.Name}", this);
            return;
        }
        character.SetParent(this);
        character.Transform.Position = Transform.Position;
        character.IsActiveSelf = true;
        character.GetComponent<CharacterController>()?.ChangeBodyState(CharacterState.Standing); // they may have been saved in a bed
        bool isInSocket = setAsParent && TryToPutIntoSocket(draggable);
        if (isInSocket || setTokinematic) draggable.Rest();
        else draggable.ComeDown();
        OnCharacterLoaded?.Invoke(character);
        DestroyNow(this);
    }

    private bool TryToPutIntoSocket(Draggable character)
    {
        if (GetComponent<Socket>() is not { } socket) return false;

        // Sockets take what a finger lets go over their zone, so this describes such a moment.
        ZoneEventData over = ZoneEventData.CreateZoneEventData(socket.zone);
        DraggableEventData carried = DraggableEventData.CreateDraggableEventData(character);
        return socket.TryToReceive(character.GameObject, over, carried, setting: null);
    }
}
