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
    /// The people of other rooms who are in the strip of people. While they are there, they can't be loaded from their files.
    /// </summary>
    public static IEnumerable<CharacterController> Borrowed =>
        Strip?.CharacterHolder.GetComponentsBelow<CharacterController>(includeInactive: true) ?? [];

    private static MenuCharacter? Strip => ManagerRunner.Find<MenuManager>()?.menuCharacter.OrNone();

    /// <returns>The person, or null if nobody has that name.</returns>
    public static CharacterController? Find(Room room, CharacterTag? tag)
    {
        if (tag == null) return null;
        return room.RoomSaver.LoadCharacter(tag)?.GetComponent<CharacterController>()
            ?? Strip?.GetLoadedCharacters.Find(IsWanted)
            ?? Scenes.FindComponents<CharacterController>(includeInactive: true).Find(IsWanted);

        bool IsWanted(CharacterController person) => person != null && person.GetComponent<Shareable>()?.shareableTag == tag;
    }

    /// <summary>Puts a person at a place in the room, standing and free of whatever held them. They don't fall from there.</summary>
    public static void BringInto(Room room, CharacterController person, Vector2 place)
    {
        Guarded.CallEach(Leaving, person, person);
        DraggableSocketHandler? handler = person.GetComponent<DraggableSocketHandler>();
        handler?.IsEnabled = true; // the strip of people had switched it off
        handler?.snapDisabled = false; // this would stay on, because no zone notices that they leave it
        person.SetNullParent();
        Scenes.Move(person.GameObject, room.SaveScene);
        person.Transform.Position = place.WithZ(0);
        person.GameObject.IsActiveSelf = true;
        person.GetComponent<Draggable>()?.BeFree();
        SendUsedUpThingsHome(person);
        handler?.ForceOutOfSocket(drop: true);
        person.ChangeBodyState(CharacterState.Standing);
        if (person.GetComponent<Shareable>()?.shareableTag is CharacterTag tag)
            ManagerRunner.Find<RoomManager>()?.AddCharacterToLoadedList(tag);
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
