namespace Framework.Extensions;

/// <summary>A suit with sleeves and legs that only babies wear. It takes the place of all other clothes.</summary>
[Saved]
public class BabyOutfit : Outfit
{
    // The copy of the suit on the baby's torso has two children, with these indexes.
    private const int TOP = 0;
    private const int PANTS_AREA = 1;

    public bool disableBabyPantsArea; // the pants area is hidden, because the baby has a fish tail there

    private Transform? CopiesOnTorso => character.OrNone()?.outfitData.torso.OrNone(); // the object that has the copies below it

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (disableBabyPantsArea) DisableBabyPantsAreaClone();
    }

    public override void Equip(CharacterBase? characterBase, Socket? socket = null)
    {
        base.Equip(characterBase, socket);
        if (disableBabyPantsArea) DisableBabyPantsAreaClone();
    }

    /// <summary>Whether the suit may go into a socket. It may go anywhere, but only babies wear it.</summary>
    public override bool ShouldBeReceived(SocketBase socket, ZoneEventData? zone, DraggableEventData? draggable) =>
        WearerAt(socket) is null or { age: CharacterAge.Baby };

    /// <summary>Hides the pants area. It stays hidden through all changes of pose until <c>UnlockAutoClonesUpdate</c> is called.</summary>
    public void DisableBabyPantsAreaClone()
    {
        if (character == null) character = GetComponentAbove<CharacterController>(includeInactive: true);
        if (CopiesOnTorso is not { } copies) return;
        foreach (Transform part in copies.GetComponentsBelow<Transform>())
        {
            if (part == copies) continue;
            ShowChild(part, TOP, true);
            ShowChild(part, PANTS_AREA, false);
        }
        ShowChild(copies, 0, true);
        LockAutoClonesUpdate();
    }

    public void EnableBabyPantsAreaClone()
    {
        if (CopiesOnTorso is not { Children: [var suit, ..] }) return;
        suit.GameObject.IsActiveSelf = true;
        ShowChild(suit, TOP, true);
        ShowChild(suit, PANTS_AREA, true);
    }

    private static void ShowChild(Transform parent, int index, bool isShown) =>
        parent.Children.ElementAtOrDefault(index)?.GameObject.IsActiveSelf = isShown;
}
