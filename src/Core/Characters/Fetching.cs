namespace Framework.Extensions;

/// <summary>Fetches somebody by name, from wherever the child left them: another room, the strip of people, or this room.</summary>
internal static class Fetching
{
    /// <summary>None if nobody has that name.</summary>
    public static CharacterController? Find(Room room, CharacterTag? tag)
    {
        if (tag == null) return null;
        return room.RoomSaver.LoadCharacter(tag)?.GetComponent<CharacterController>()
            ?? InStrip()?.Find(IsWanted)
            ?? Scenes.FindComponents<CharacterController>(includeInactive: true).Find(IsWanted);

        bool IsWanted(CharacterController person) => person != null && person.GetComponent<Shareable>()?.shareableTag == tag;
    }

    /// <summary>They stand there at once, free of whatever held them.</summary>
    public static void BringInto(Room room, CharacterController person, Vector2 place)
    {
        person.FindOwn<SpecialSeeds>()?.ResetEffects();
        SocketHandlerBase? handler = person.GetComponent<DraggableSocketHandler>();
        handler?.IsEnabled = true; // the strip had switched it off
        person.SetNullParent();
        Scenes.Move(person.GameObject, room.SaveScene);
        person.Transform.Position = place.WithZ(0);
        person.GameObject.IsActiveSelf = true;
        handler?.DiscardFromCurrentSocket(drop: true);
        person.ChangeBodyState(CharacterState.Standing);
        if (person.GetComponent<Shareable>()?.shareableTag is CharacterTag tag)
            ManagerRunner.Find<RoomManager>()?.AddCharacterToLoadedList(tag);
    }

    /// <summary>They fall down there, and the child may put them into the strip.</summary>
    public static void DropInto(Room room, CharacterController person, Vector2 place)
    {
        BringInto(room, person, place);
        person.showInMenu = true;
        person.GetComponent<Draggable>()?.BeginFall();
    }

    private static List<CharacterController>? InStrip() =>
        ManagerRunner.Find<MenuManager>()?.menuCharacter.OrNone()?.GetLoadedCharacters;
}
