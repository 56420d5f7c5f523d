namespace Framework.Extensions;

/// <summary>
/// Marks the spot of a room where one particular person waits at first. When the room is loaded for the first time, it fetches them from
/// the file in which each person is kept, and destroys itself.
/// </summary>
[Saved]
public class CharacterHolder : Behaviour
{
    public CharacterTag characterTag = null!; // who it is
    public bool setTokinematic = true; // they stay exactly here, and don't fall to the ground
    public bool setAsParent; // they go into the socket on this object

    private RoomManager? _roomManager;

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
        List<GameObject> copies = [.. room.RoomSaver.LoadCharacters(characterTag).OrderBy(LastSaved)];
        if (copies.Count == 0)
        {
            Debug.LogWarning($"{GetType().Name} Can not load character with tag {characterTag.Name}", this);
            return;
        }
        GameObject latest = copies[^1];
        foreach (GameObject copy in copies)
        {
            if (copy != latest) DestroyNow(copy);
        }
        Place(latest);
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
        if (TryToPutIntoSocket(draggable) || setTokinematic) draggable.Rest();
        else draggable.ComeDown();
        OnCharacterLoaded?.Invoke(character);
        DestroyNow(this);
    }

    private bool TryToPutIntoSocket(Draggable character)
    {
        if (!setAsParent || GetComponent<Socket>() is not { } socket) return false;
        ZoneEventData over = ZoneEventData.CreateZoneEventData(socket.zone);
        DraggableEventData carried = DraggableEventData.CreateDraggableEventData(character);
        return socket.TryToReceive(character.GameObject, over, carried, setting: null);
    }
}
