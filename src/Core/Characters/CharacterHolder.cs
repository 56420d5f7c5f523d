namespace Framework.Extensions;

/// <summary>A spot where one particular person is to be found: it fetches them from their file, once, and is gone.</summary>
[Saved]
public class CharacterHolder : Behaviour
{
    public CharacterTag characterTag = null!;
    public bool setTokinematic = true; // off: they fall from here
    public bool setAsParent; // they go into the socket beside it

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
        foreach (GameObject older in copies[..^1]) DestroyNow(older);
        Place(copies[^1]);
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
        character.GetComponent<CharacterController>()?.ChangeBodyState(CharacterState.Standing); // whatever bed they were left in
        if (IsTakenBySocket(draggable) || setTokinematic) draggable.Rest();
        else draggable.ComeDown();
        OnCharacterLoaded?.Invoke(character);
        DestroyNow(this);
    }

    private bool IsTakenBySocket(Draggable character) => setAsParent && GetComponent<Socket>() is { } socket
        && socket.TryToReceive(character.GameObject, ZoneEventData.CreateZoneEventData(socket.zone),
            DraggableEventData.CreateDraggableEventData(character), setting: null);
}
