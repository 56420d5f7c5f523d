namespace Framework.Extensions;

/// <summary>A suit with sleeves and legs that only babies wear. It takes the place of all other clothes.</summary>
[Saved]
public class BabyOutfit : Outfit
{
    // The indexes of two parts below the copy of the suit on the baby's torso. A suit may lack either.
    private const int TOP = 0;
    private const int PANTS_AREA = 1;

    public bool disableBabyPantsArea; // the pants area is hidden, because the baby has a fish tail there

    private protected override bool CoversWholeBody => true;

    // The copy of the suit on the baby's torso. Those of former clothes may still be beside it, as they exist until the end of the frame.
    private Transform? CopyOnTorso => torsoClone?.FirstOrDefault().OrNone()?.Transform;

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
    /// Hides the pants area on the baby. A change of pose would show it again, so until <see cref="EnableBabyPantsAreaClone"/> is called,
    /// such changes neither show nor hide any part of the suit.
    /// </summary>
    public void DisableBabyPantsAreaClone()
    {
        ShowSuit(withPantsArea: false);
        LockAutoClonesUpdate();
    }

    /// <summary>Shows the pants area on the baby again, and lets changes of pose show and hide the parts of the suit.</summary>
    public void EnableBabyPantsAreaClone()
    {
        ShowSuit(withPantsArea: true);
        UnlockAutoClonesUpdate();
    }

    /// <summary>Shows the copy of the suit on the baby's torso, with or without its pants area.</summary>
    private void ShowSuit(bool withPantsArea)
    {
        if (CopyOnTorso is not { } suit) return;
        suit.GameObject.IsActiveSelf = true;
        ShowPart(suit, TOP, true);
        ShowPart(suit, PANTS_AREA, withPantsArea);
    }

    private static void ShowPart(Transform suit, int index, bool isShown) =>
        suit.Children.ElementAtOrDefault(index)?.GameObject.IsActiveSelf = isShown;
}
