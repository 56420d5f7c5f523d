namespace Framework.Extensions;

/// <summary>Copies hairstyles from one head to another.</summary>
internal static class Hairdresser
{
    private const int INDEX_ON_HEAD = 2; // the sibling index that new hair gets among the parts of a head

    /// <summary>
    /// Copies hair to another head. If a hat or a hood covers the hair, or if it is night, the copy still has the full shape and the
    /// colours of the day. A beard is not copied.
    /// </summary>
    /// <param name="position">Where the copy is on the head, in units.</param>
    public static CharacterHair Copy(CharacterHair hair, Transform head, Vector2 position)
    {
        CharacterHair copy = Object.Clone(hair, head);
        foreach (HidingGroup cover in copy.GetComponents<HidingGroup>()) Object.DestroyNow(cover);
        if (copy.GetComponent<FlatLightReceiver>() is { } receiver) Object.DestroyNow(receiver);
        foreach ((SpriteRenderer original, SpriteRenderer copied) in FindPictures(hair).Zip(FindPictures(copy)))
            copied.Color = original.GetUnlitColor(); // at night, the picture itself is darker

        // The beard is a part of the face and not of the hair, so it still belongs to the original.
        copy.facialHair = null;
        copy.facialShine = null;
        copy.SetSafeHair(isFlat: false); // a hat may press the original flat
        copy.GameObject.IsActiveSelf = true;
        copy.Transform.LocalPosition = position.WithZ(0);
        return copy;
    }

    /// <summary>Gives a person another hairstyle. Nothing happens if they have no hair.</summary>
    /// <param name="position">Where the new hair is on the head, in units.</param>
    /// <param name="keepsColor">Whether the new hair has the colour of the old one.</param>
    public static void Restyle(CharacterController person, CharacterHair style, Vector2 position, bool keepsColor)
    {
        if (person.FindOwn<CharacterHair>() is not { } oldHair || oldHair.Transform.Parent is not { } head) return;

        // A hood hides the hair. So all hoods show the old hair now, and hide the new one at the end, as if they were taken off meanwhile.
        List<(HidingGroupMember Hood, Socket Socket)> hoods = FindHoods(person);
        foreach ((HidingGroupMember hood, _) in hoods) hood.OnRemovedFromSocket(null);

        CharacterHair hair = Copy(style, head, position);
        LetDarkenAtNight(hair, head);
        if (keepsColor) hair.SetColor(oldHair.color, duration: 0); // colours only pictures that darken at night
        Replace(oldHair, hair);

        // The face and the foam of shampoo still refer to the old hair.
        person.FindOwn<CharacterFace>()?.visualData.hair = hair;
        head.GetComponentBelow<ShampooReceiver>(includeInactive: true)?.spriteRenderer = hair.front;

        // A hat that the person wears has pressed only the old hair flat.
        bool isPressedFlat = DraggableCharacterEffects.IsAffected(person, DraggableCharacterEffects.EffectType.SetSafeHair);
        if (isPressedFlat) hair.SetSafeHair(isFlat: true);

        foreach ((HidingGroupMember hood, Socket socket) in hoods) hood.OnReceivedBySocket(socket);
    }

    /// <summary>Puts new hair in the place of the old one, and destroys the old one.</summary>
    private static void Replace(CharacterHair oldHair, CharacterHair hair)
    {
        hair.Name = "Hair";
        TakeOver(oldHair, hair);
        Object.DestroyNow(oldHair.GameObject);
        hair.Transform.SiblingIndex = INDEX_ON_HEAD;
    }

    /// <summary>Lets new hair darken at night together with the rest of the person.</summary>
    private static void LetDarkenAtNight(CharacterHair hair, Transform head)
    {
        if (head.GetComponentAbove<FlatLightReceiver>(includeInactive: true) is not { } receiver) return;
        receiver.CleanTargets(); // forgets the pictures of hair that was replaced before
        foreach (SpriteRenderer picture in FindPictures(hair)) receiver.AddTarget(picture, picture.Color);
        receiver.Refresh();
    }

    /// <summary>Gives new hair the beard of the old one, and the colour that comes back when dye is washed out.</summary>
    private static void TakeOver(CharacterHair oldHair, CharacterHair hair)
    {
        hair.facialHair = oldHair.facialHair;
        hair.facialShine = oldHair.facialShine;

        // Hair notes its original colour when it first starts. Under a scarf it is switched off, and may never have started.
        bool knowsOriginalColor = !oldHair.firstStart;
        hair.originalHairColor = knowsOriginalColor ? oldHair.originalHairColor : oldHair.color;
        hair.firstStart = false; // or its first start would take the present dye for the original colour
    }

    private static List<SpriteRenderer> FindPictures(CharacterHair hair) =>
        hair.GetComponentsBelow<SpriteRenderer>(includeInactive: true);

    /// <summary>Finds the clothes of a person that hide something, such as a hood or a scarf, and the sockets that hold them.</summary>
    private static List<(HidingGroupMember Hood, Socket Socket)> FindHoods(CharacterController person)
    {
        List<(HidingGroupMember Hood, Socket Socket)> hoods = [];
        foreach (Socket? socket in person.socketData.GetAllSockets())
        {
            if (socket == null) continue;
            foreach (SocketHandlerBase worn in socket.Elements)
            {
                if (worn != null && worn.GetComponent<HidingGroupMember>() is { } hood) hoods.Add((hood, socket));
            }
        }
        return hoods;
    }
}
