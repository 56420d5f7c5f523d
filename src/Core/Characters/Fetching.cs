using Framework.UI;

namespace Framework.Extensions;

/// <summary>
/// Finds a person by name wherever the child left them, and brings them into the current room. They may be in this room, in another one, or
/// in the strip of people at the edge of the screen.
/// </summary>
internal static class Fetching
{
    /// <summary>
    /// A person is about to be brought somewhere else. Whatever has changed them where they are, such as a machine, undoes that now.
    /// </summary>
    public static event Action<CharacterController>? Leaving;

    /// <summary>
    /// The people of other rooms who are in the strip of people. They are in the game already, so a room can't load them from their files.
    /// </summary>
    public static IEnumerable<CharacterController> Borrowed =>
        Strip?.CharacterHolder.GetComponentsBelow<CharacterController>(includeInactive: true) ?? [];

    private static MenuCharacter? Strip => ManagerRunner.Find<MenuManager>()?.menuCharacter.OrNone();

    /// <summary>Finds a person, and loads them from their file if they aren't in the game.</summary>
    /// <returns>The person, or null if nobody has that tag.</returns>
    public static CharacterController? Find(Room room, CharacterTag? tag)
    {
        if (tag == null) return null;
        return room.RoomSaver.LoadCharacter(tag)?.GetComponent<CharacterController>()
            ?? Strip?.GetLoadedCharacters.Find(IsWanted)
            ?? Scenes.FindComponents<CharacterController>(includeInactive: true).Find(IsWanted);

        bool IsWanted(CharacterController person) => person != null && person.GetComponent<Shareable>()?.shareableTag == tag;
    }

    /// <summary>
    /// Puts a person at a place in the room, standing and free of whatever held them. The caller then seats them, gives them to a finger,
    /// or lets them come down.
    /// </summary>
    public static void BringInto(Room room, CharacterController person, Vector2 place)
    {
        Guarded.CallEach(Leaving, person);
        DraggableSocketHandler? handler = person.GetComponent<DraggableSocketHandler>();
        handler?.IsEnabled = true; // the strip of people had switched it off
        handler?.snapDisabled = false; // a socket that lets somebody go sets this until they have left its zone, as they do now
        MoveInto(room, person, place);
        person.GetComponent<Draggable>()?.BeFree();
        SendUsedUpThingsHome(person);
        handler?.ForceOutOfSocket(drop: true);
        person.ChangeBodyState(CharacterState.Standing);
        if (person.GetComponent<Shareable>()?.shareableTag is CharacterTag tag)
            ManagerRunner.Find<RoomManager>()?.AddCharacterToLoadedList(tag);
    }

    private static void MoveInto(Room room, CharacterController person, Vector2 place)
    {
        person.SetNullParent();
        Scenes.Move(person.GameObject, room.SaveScene);
        person.Transform.Position = place.WithZ(0);
        person.GameObject.IsActiveSelf = true;
    }

    /// <summary>
    /// Brings a person into the room and lets them fall to the ground, beside anybody who stands there. From now on, the child may put them
    /// into the strip of people.
    /// </summary>
    public static void DropInto(Room room, CharacterController person, Vector2 place)
    {
        BringInto(room, person, place);
        person.showInMenu = true;
        person.GetComponent<Draggable>()?.ComeDown();
    }

    /// <summary>
    /// Lets things that were used up in the person's hand, such as food, grow back at once. That way they do so where they came from, and
    /// not in the room to which the person goes.
    /// </summary>
    private static void SendUsedUpThingsHome(CharacterController person)
    {
        foreach (Draggable thing in person.GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (thing.IsRespawning) thing.TryToRespawn();
        }
    }

    [WhenGameEnds]
    private static void Reset() => Leaving = null;
}
