namespace Framework.Extensions;

/// <summary>A suit with sleeves and legs that only babies wear. It takes the place of all other clothes.</summary>
[Saved]
public class BabyOutfit : Outfit
{
    // The object for clothes on the baby's torso has a copy of the suit below it. Below that copy are two parts, with these indexes.
    private const int TOP = 0;
    private const int PANTS_AREA = 1;

    public bool disableBabyPantsArea; // the pants area is hidden, because the baby has a fish tail there

    private protected override bool CoversWholeBody => true;

    private Transform? ClothesOnTorso => character.OrNone()?.outfitData.torso.OrNone();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (disableBabyPantsArea) DisableBabyPantsAreaClone();
    }

    /// <inheritdoc/>
    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        base.Equip(characterBase, socket);
        if (disableBabyPantsArea) DisableBabyPantsAreaClone();
    }

    /// <summary>Whether the suit may go into a socket. It may lie, hang or be held anywhere, but only babies wear it.</summary>
    public override bool ShouldBeReceived(SocketBase socket, ZoneEventData? zone, DraggableEventData? draggable)
    {
        CharacterBase? wearer = WearerAt(socket);
        return wearer is null || wearer.age == CharacterAge.Baby;
    }

    /// <summary>
    /// Hides the pants area on the baby. It stays hidden through all changes of pose, until <see cref="Outfit.UnlockAutoClonesUpdate"/> is
    /// called.
    /// </summary>
    public void DisableBabyPantsAreaClone()
    {
        if (character == null) character = GetComponentAbove<CharacterController>(includeInactive: true);
        if (ClothesOnTorso is not { } clothes) return;
        foreach (Transform part in clothes.GetComponentsBelow<Transform>())
        {
            if (part == clothes) continue;
            ShowChild(part, TOP, true);
            ShowChild(part, PANTS_AREA, false);
        }
        ShowChild(clothes, 0, true);
        LockAutoClonesUpdate();
    }

    /// <summary>
    /// Shows the pants area on the baby. Call <see cref="Outfit.UnlockAutoClonesUpdate"/> too, so that the suit follows each pose again.
    /// </summary>
    public void EnableBabyPantsAreaClone()
    {
        if (ClothesOnTorso is not { Children: [var suit, ..] }) return;
        suit.GameObject.IsActiveSelf = true;
        ShowChild(suit, TOP, true);
        ShowChild(suit, PANTS_AREA, true);
    }

    /// <summary>Shows or hides a child, if there is one with that index.</summary>
    private static void ShowChild(Transform parent, int index, bool isShown) =>
        parent.Children.ElementAtOrDefault(index)?.GameObject.IsActiveSelf = isShown;
}
