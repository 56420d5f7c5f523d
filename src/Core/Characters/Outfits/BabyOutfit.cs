namespace Framework.Extensions;

/// <summary>A suit that only a baby wears, in place of everything else.</summary>
[Saved]
public class BabyOutfit : Outfit
{
    // Among the children of a copy on the torso.
    private const int TOP = 0;
    private const int PANTS_AREA = 1;

    public bool disableBabyPantsArea; // a fish tail is there instead

    private Transform? OnTorso => character.OrNone()?.outfitData.torso.OrNone();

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

    public override bool ShouldBeReceived(SocketBase socket, ZoneEventData? zone, DraggableEventData? draggable) =>
        WearerAt(socket) is null or { age: CharacterAge.Baby };

    /// <summary>Hides the pants area, and keeps changes of pose from showing it again.</summary>
    public void DisableBabyPantsAreaClone()
    {
        if (character == null) character = GetComponentAbove<CharacterController>(includeInactive: true);
        if (OnTorso is not { } holder) return;
        foreach (Transform clone in holder.GetComponentsBelow<Transform>().Where(below => below != holder))
        {
            ShowChild(clone, TOP, true);
            ShowChild(clone, PANTS_AREA, false);
        }
        ShowChild(holder, 0, true);
        LockAutoClonesUpdate();
    }

    public void EnableBabyPantsAreaClone()
    {
        if (OnTorso is not { Children: [var clone, ..] }) return;
        clone.GameObject.IsActiveSelf = true;
        ShowChild(clone, TOP, true);
        ShowChild(clone, PANTS_AREA, true);
    }

    private static void ShowChild(Transform parent, int index, bool isShown) =>
        parent.Children.ElementAtOrDefault(index)?.GameObject.IsActiveSelf = isShown;
}
