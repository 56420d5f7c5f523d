using Framework.UI;

namespace Framework.Extensions;

/// <summary>Fetches somebody by name, from wherever the child left them: another room, the strip of people, or this room.</summary>
internal static class Fetching
{
    /// <summary>Somebody is about to be fetched, and whatever has changed them where they are undoes that.</summary>
    public static event Action<CharacterController>? Leaving;

    /// <summary>People of other rooms whom the strip of people shows: no file gives them to anybody else meanwhile.</summary>
    public static IEnumerable<CharacterController> Borrowed =>
        Strip?.CharacterHolder.GetComponentsBelow<CharacterController>(includeInactive: true) ?? [];

    private static MenuCharacter? Strip => ManagerRunner.Find<MenuManager>()?.menuCharacter.OrNone();

    /// <summary>None if nobody has that name.</summary>
    public static CharacterController? Find(Room room, CharacterTag? tag)
    {
        if (tag == null) return null;
        return room.RoomSaver.LoadCharacter(tag)?.GetComponent<CharacterController>()
            ?? Strip?.GetLoadedCharacters.Find(IsWanted)
            ?? Scenes.FindComponents<CharacterController>(includeInactive: true).Find(IsWanted);

        bool IsWanted(CharacterController person) => person != null && person.GetComponent<Shareable>()?.shareableTag == tag;
    }

    /// <summary>They stand there at once, free of whatever held them.</summary>
    public static void BringInto(Room room, CharacterController person, Vector2 place)
    {
        Guarded.CallEach(Leaving, person, person);
        DraggableSocketHandler? handler = person.GetComponent<DraggableSocketHandler>();
        handler?.IsEnabled = true; // the strip had switched it off
        handler?.snapDisabled = false; // no zone notices that they leave it
        person.SetNullParent();
        Scenes.Move(person.GameObject, room.SaveScene);
        person.Transform.Position = place.WithZ(0);
        person.GameObject.IsActiveSelf = true;
        person.GetComponent<Draggable>()?.BeFree();
        foreach (Draggable thing in person.GetComponentsBelow<Draggable>(includeInactive: true))
        {
            if (thing.IsRespawning) thing.TryToRespawn(); // used up in their hand, it grows back at home, and not where they go
        }
        handler?.LeaveSocket(drop: true);
        person.ChangeBodyState(CharacterState.Standing);
        if (person.GetComponent<Shareable>()?.shareableTag is CharacterTag tag)
            ManagerRunner.Find<RoomManager>()?.AddCharacterToLoadedList(tag);
    }

    /// <summary>They fall down there, beside whoever stands there, and the child may put them into the strip.</summary>
    public static void DropInto(Room room, CharacterController person, Vector2 place)
    {
        BringInto(room, person, place);
        person.showInMenu = true;
        person.GetComponent<Draggable>()?.ComeDown();
    }

    [WhenGameEnds]
    private static void Reset() => Leaving = null;
}
