using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A crib that can call a baby. It chooses one by chance, from this room, another room or the strip of people, which is a menu.
/// </summary>
[Saved]
public class TransferCharacterToSocket : Behaviour
{
    private const int BABY_CATEGORY = 6; // the page of the strip of people that shows the babies

    public Socket socket = null!; // where the called person appears
    public CharacterType selectedCharacterType; // the kinds of people that may be called; only babies can come from another room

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

    protected override void Start() => socket.receiveData.snapDuration = 0; // whoever is called doesn't glide into the socket

    /// <summary>Calls a person into the socket.</summary>
    /// <returns>False if the socket is full, or if there is nobody to call.</returns>
    public bool GetRandomCharacterAndAddItToSocket()
    {
        if (socket.Count > 0 || ManagerRunner.Find<RoomManager>() is not { CurrentRoom: { } room } rooms) return false;

        List<CharacterController> peopleHere = Scenes.FindComponents<CharacterController>();
        peopleHere.RemoveAll(person => person.GetComponent<Draggable>() is { IsInHand: true });
        List<CharacterController> babiesElsewhere = LoadBabiesElsewhere(room);
        IEnumerable<CharacterController> peopleInStrip = Fetching.Borrowed;
        CharacterController? chosen = ChooseFrom([.. peopleHere, .. babiesElsewhere, .. peopleInStrip]);
        foreach (CharacterController baby in babiesElsewhere)
        {
            if (baby != chosen) room.RoomSaver.DestroyButKeepFile(baby.GameObject); // they still live elsewhere
        }
        if (babiesElsewhere.Count > 0) rooms.CleanInstancesCache(); // forgets those who were just destroyed
        return chosen is not null && AddToSocket(chosen, room);
    }

    /// <summary>Loads all babies who live in other rooms, so that one of them can be chosen.</summary>
    private static List<CharacterController> LoadBabiesElsewhere(Room room) =>
        room.RoomSaver.LoadCharactersForCategory(BABY_CATEGORY, loadFavorites: false)
            .ConvertAll(baby => baby.GetRequiredComponent<CharacterController>());

    /// <summary>Chooses one of the people whose kind may be called, by chance. Returns null if there is none.</summary>
    private CharacterController? ChooseFrom(List<CharacterController> people)
    {
        List<CharacterController> candidates = people.FindAll(person => selectedCharacterType.HasFlag(FindType(person)));
        return candidates.Count > 0 ? candidates[Chance.Range(0, candidates.Count)] : null;
    }

    private static CharacterType FindType(CharacterController person)
    {
        bool isFemale = person.gender == CharacterGender.Female;
        return person.age switch
        {
            CharacterAge.Adult => isFemale ? CharacterType.adultFemale : CharacterType.adultMale,
            CharacterAge.Teen => isFemale ? CharacterType.teenFemale : CharacterType.teenMale,
            CharacterAge.Child => isFemale ? CharacterType.kidFemale : CharacterType.kidMale,
            _ => isFemale ? CharacterType.babyFemale : CharacterType.babyMale,
        };
    }

    /// <summary>Brings a person into this room and puts them into the socket.</summary>
    /// <returns>False if the socket doesn't take them. Then they stand in its place.</returns>
    private bool AddToSocket(CharacterController person, Room room)
    {
        Fetching.BringInto(room, person, socket.Transform.PositionXY);
        Draggable body = person.GetRequiredComponent<Draggable>();
        var place = new ZoneEventData { Zone = socket.zone!, OverlapingColliders = [socket.zone!.zoneCollider] };
        var carried = DraggableEventData.CreateDraggableEventData(body);
        if (!socket.TryToReceive(person.GameObject, place, carried, null)) return false;
        body.Rest();
        body.draggableRigidbody2D.IsSimulated = true;
        return true;
    }
}
