using Framework.Extensions;

namespace Framework.Custom;

/// <summary>An empty crib that, when told to, has somebody in it: anybody of some kinds, from here or from elsewhere.</summary>
[Saved]
public class TransferCharacterToSocket : Behaviour
{
    private const int BABIES = 6; // in the strip of people

    public Socket socket = null!;
    public CharacterType selectedCharacterType; // those who may come

    [Flags]
    public enum CharacterType
    {
        adultMale = 1,
        adultFemale = 2,
        teenMale = 4,
        teenFemale = 8,
        kidMale = 16,
        kidFemale = 32,
        babyMale = 64,
        babyFemale = 128,
    }

    protected override void Start() => socket.receiveData.snapDuration = 0;

    /// <summary>False if the socket is taken, or if nobody of those kinds can come.</summary>
    public bool GetRandomCharacterAndAddItToSocket()
    {
        if (socket.Count > 0 || ManagerRunner.Find<RoomManager>() is not { CurrentRoom: { } room } rooms) return false;

        List<CharacterController> candidates = Scenes.FindComponents<CharacterController>();
        candidates.RemoveAll(person => person.GetComponent<Draggable>() is { IsInHand: true });
        List<CharacterController> babies = room.RoomSaver.LoadCharactersForCategory(BABIES, loadFavorites: false)
            .ConvertAll(baby => baby.GetRequiredComponent<CharacterController>());
        candidates = [.. candidates.Concat(babies).Concat(Fetching.Borrowed).Where(IsSelected)];
        CharacterController? chosen = candidates is [] ? null : candidates[Chance.Range(0, candidates.Count)];

        // The others stay where they live: kept here, they would be missing from the strip and from their own rooms.
        foreach (CharacterController baby in babies)
        {
            if (baby != chosen) room.RoomSaver.DestroyButKeepFile(baby.GameObject);
        }
        if (babies.Count > 0) rooms.CleanInstancesCache();
        return chosen is not null && AddToSocket(chosen, room);
    }

    private static CharacterType FlagOf(CharacterController person) =>
        (CharacterType)(((int)person.gender + 1) << (2 * (int)person.age));

    private bool IsSelected(CharacterController person) => selectedCharacterType.HasFlag(FlagOf(person));

    private bool AddToSocket(CharacterController person, Room room)
    {
        Fetching.BringInto(room, person, socket.Transform.PositionXY);
        Draggable body = person.GetRequiredComponent<Draggable>();
        var place = new ZoneEventData { Zone = socket.zone!, OverlapingColliders = [socket.zone!.zoneCollider] };
        if (!socket.TryToReceive(person.GameObject, place, DraggableEventData.CreateDraggableEventData(body), null)) return false;
        body.Rest();
        body.draggableRigidbody2D.IsSimulated = true;
        return true;
    }
}
