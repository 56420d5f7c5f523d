using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A crib that can call a baby. It chooses one by chance, from this room, another room or the strip of people, which is a menu. Other props
/// can call people of any kind in the same way.
/// </summary>
[Saved]
public class TransferCharacterToSocket : Behaviour
{
    private const int BABIES = 6; // the index of the babies' category in the strip of people

    public Socket socket = null!; // where the called person appears
    public CharacterType selectedCharacterType; // the kinds of people that may be called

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

    /// <summary>Calls a person into the socket.</summary>
    /// <returns>False if the socket is full, or if there is nobody to call.</returns>
    public bool GetRandomCharacterAndAddItToSocket()
    {
        if (socket.Count > 0 || ManagerRunner.Find<RoomManager>() is not { CurrentRoom: { } room } rooms) return false;

        List<CharacterController> peopleHere = Scenes.FindComponents<CharacterController>();
        peopleHere.RemoveAll(person => person.GetComponent<Draggable>() is { IsInHand: true });
        List<CharacterController> babiesElsewhere = room.RoomSaver.LoadCharactersForCategory(BABIES, loadFavorites: false)
            .ConvertAll(baby => baby.GetRequiredComponent<CharacterController>());
        CharacterController[] candidates =
            [.. peopleHere.Concat(babiesElsewhere).Concat(Fetching.Borrowed).Where(IsSelected)];
        CharacterController? chosen = candidates.Length > 0 ? candidates[Chance.Range(0, candidates.Length)] : null;

        // The other babies were loaded from where they live only to choose among them, and still live there.
        foreach (CharacterController baby in babiesElsewhere)
        {
            if (baby != chosen) room.RoomSaver.DestroyButKeepFile(baby.GameObject);
        }
        if (babiesElsewhere.Count > 0) rooms.CleanInstancesCache();
        return chosen is not null && AddToSocket(chosen, room);
    }

    private bool IsSelected(CharacterController person) => selectedCharacterType.HasFlag(FindType(person));

    /// <summary>Finds the flag of a person. Each age has two flags: first male, then female.</summary>
    private static CharacterType FindType(CharacterController person)
    {
        int flagOfGender = person.gender == CharacterGender.Female ? 2 : 1;
        return (CharacterType)(flagOfGender << (2 * (int)person.age));
    }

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
