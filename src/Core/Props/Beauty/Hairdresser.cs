namespace Framework.Extensions;

/// <summary>Takes a hairstyle from head to head, but not what covers it, the beard below it, or the dark that it is in.</summary>
internal static class Hairdresser
{
    private const int PLACE_ON_THE_HEAD = 2; // among its parts

    public static CharacterHair Copy(CharacterHair hair, Transform head, Vector2 position)
    {
        CharacterHair copy = Object.Clone(hair, head);
        foreach (HidingGroup cover in copy.GetComponents<HidingGroup>()) Object.DestroyNow(cover);
        if (copy.GetComponent<FlatLightReceiver>() is { } receiver) Object.DestroyNow(receiver);
        foreach ((SpriteRenderer own, SpriteRenderer copied) in PicturesOf(hair).Zip(PicturesOf(copy)))
            copied.Color = own.GetUnlitColor();

        copy.facialHair = null;
        copy.facialShine = null;
        copy.SetSafeHair(false);
        copy.GameObject.IsActiveSelf = true;
        copy.Transform.LocalPosition = position.WithZ(0);
        return copy;
    }

    /// <summary>Somebody gets that style in place of their hair. Nothing happens to who has none.</summary>
    public static void Restyle(CharacterController person, CharacterHair style, Vector2 position, bool keepsColor)
    {
        if (person.FindOwn<CharacterHair>() is not { } old || old.Transform.Parent is not { } head) return;
        List<(HidingGroupMember Hood, Socket Place)> hoods = [.. HoodsOf(person)];
        foreach ((HidingGroupMember hood, _) in hoods) hood.OnRemovedFromSocket(null);

        CharacterHair hair = Copy(style, head, position);
        hair.Name = "Hair";
        if (head.GetComponentAbove<FlatLightReceiver>(includeInactive: true) is { } receiver)
        {
            receiver.CleanTargets();
            foreach (SpriteRenderer picture in PicturesOf(hair)) receiver.AddTarget(picture, picture.Color);
            receiver.Refresh();
        }
        if (keepsColor) hair.SetColor(old.color, 0);
        // The beard stays as it is.
        hair.facialHair = old.facialHair;
        hair.facialShine = old.facialShine;
        hair.originalHairColor = old.firstStart ? old.color : old.originalHairColor; // under a scarf it may never have started
        hair.firstStart = false;
        Object.DestroyNow(old.GameObject);
        hair.Transform.SiblingIndex = PLACE_ON_THE_HEAD;

        person.FindOwn<CharacterFace>()?.visualData.hair = hair;
        head.GetComponentBelow<ShampooReceiver>(includeInactive: true)?.spriteRenderer = hair.front;
        if (DraggableCharacterEffects.IsAffected(person, DraggableCharacterEffects.EffectType.SetSafeHair)) hair.SetSafeHair(true);
        foreach ((HidingGroupMember hood, Socket place) in hoods) hood.OnReceivedBySocket(place);
    }

    private static List<SpriteRenderer> PicturesOf(CharacterHair hair) =>
        hair.GetComponentsBelow<SpriteRenderer>(includeInactive: true);

    private static IEnumerable<(HidingGroupMember Hood, Socket Place)> HoodsOf(CharacterController person) =>
        from place in person.socketData.GetAllSockets()
        where place != null
        from worn in place.Elements
        where worn != null
        let hood = worn.GetComponent<HidingGroupMember>()
        where hood is not null
        select (hood, place);
}
