using Framework.Extensions;

namespace Framework.Custom;

// Lays out the wares of the day, and shows on their tags whether they are for sale, on their way, or sold.
public partial class DailySkinChanger
{
    // Only the set of the day is in the shop. The others are above the room and out of view, at these heights in units.
    private const float LOWEST_AWAY_Y = 200;
    private const float AWAY_SPACING = 100;

    // The three faces of a tag, by their order below one parent. One of them is shown at a time.
    private const int PRICE_FACE = 0;
    private const int ON_ITS_WAY_FACE = 1;
    private const int SOLD_FACE = 2;

    /// <summary>Shows on the tag of a ware whether it is for sale. The tag of a toy that is gone stays as it is.</summary>
    /// <param name="index">The index of the ware in <see cref="skins"/>.</param>
    /// <param name="isInstalled">Whether the other app is installed, without which everything is sold out.</param>
    private void UpdateTag(int index, bool isInstalled)
    {
        ref DailySkinSet ware = ref skins[index];
        if (IsToyGone(ware) || FindFaces(ware) is not { } faces) return;

        RefreshState(ref ware);
        if (isInstalled)
        {
            faces.GameObject.IsActiveSelf = true;
            NoteDelivery(index, ref ware);
        }
        ShowFace(faces, ChooseFace(ware, isInstalled));
    }

    private static int ChooseFace(in DailySkinSet ware, bool isInstalled)
    {
        if (!isInstalled || ware.isDelivered) return SOLD_FACE;
        return ware.isBought ? ON_ITS_WAY_FACE : PRICE_FACE;
    }

    /// <summary>Returns the parent of the three faces of a tag, or null if the ware has no tag.</summary>
    private Transform? FindFaces(in DailySkinSet ware)
    {
        if (ware.buybutton == null)
        {
            Debug.LogWarning($"{GetType().Name}Item {ware}] has no buy button set!", this);
            return null;
        }
        Clickable? priceFace = ware.buybutton.GetComponentsBelow<Clickable>(includeInactive: true)
            .Find(part => part.Name.Contains(PRICE_TAG_TRANFORM_NAME));
        return priceFace?.Transform.Parent;
    }

    /// <summary>Whether a ware is a toy that isn't on show any more, or that somebody has paid for at a till.</summary>
    private static bool IsToyGone(in DailySkinSet ware)
    {
        if (!ware.isDraggable) return false;
        return ware.item == null || ware.item.GetComponent<DataHolderBool>()?.GetValue(0) == true;
    }

    /// <summary>
    /// Notes that a bought toy was delivered if it has a skin tag as well, and that skin isn't bought. No toy in the look shop has one. For
    /// every other ware, <see cref="RefreshState"/> has found out already whether it was delivered.
    /// </summary>
    private void NoteDelivery(int index, ref DailySkinSet ware)
    {
        if (!ware.isBought || ware.isDelivered || ware.skintag is not { } look || IsItemUnlocked(look)) return;
        ware.isDelivered = true;
        Preferences.SetInt(PLAYER_PREFS_DELIVERED_KEY + index, 1);
    }

    /// <summary>
    /// Asks the save manager whether a ware was bought and delivered. Another room or game may have changed that since the last visit.
    /// </summary>
    private void RefreshState(ref DailySkinSet ware)
    {
        if (ware.isDraggable && ware.keyTag is { } toy)
        {
            ware.isBought = _saveManager?.IsDraggableBought(toy) == true;
            ware.isDelivered = _saveManager?.IsDraggableDelivered(toy) == true;
        }
        else if (!ware.isDraggable && ware.skintag is { } look)
        {
            ware.isBought = IsItemUnlocked(look);
            ware.isDelivered = IsItemDelivered(look);
        }
    }

    private static void ShowFace(Transform faces, int shown)
    {
        for (int i = 0; i < Math.Min(faces.ChildCount, SOLD_FACE + 1); i++) faces.GetChild(i).GameObject.IsActiveSelf = i == shown;
    }

    /// <summary>Shows the set of the day, and moves the others out of view. Things that the child has put there fall down first.</summary>
    private void LayOutSet()
    {
        if (sets.Length == 0) return;
        Transform chosen = FindSetOfTheDay();
        Transform allSets = chosen.Parent!;
        ClearSurfaces(allSets);
        ClearSockets(allSets);

        for (int i = 0; i < sets.Length; i++)
        {
            bool isChosen = sets[i] == chosen;
            sets[i].LocalPosition = isChosen ? Vector3.Zero : Vector3.UnitY * (LOWEST_AWAY_Y + i * AWAY_SPACING);
            sets[i].GameObject.IsActiveSelf = isChosen; // an active toy up there would count as lost, and fall into the room
        }
        foreach (PlacementCollider surface in chosen.GetComponentsBelow<PlacementCollider>(includeInactive: true))
            surface.EventCollider?.IsEnabled = true;
    }

    private Transform FindSetOfTheDay()
    {
        if (overideSet >= sets.Length) overideSet = sets.Length - 1;
        return overideSet >= 0 ? sets[overideSet] : sets[currentSetIndex];
    }

    /// <summary>Lets all things fall off the surfaces of all sets, and switches these surfaces off.</summary>
    private static void ClearSurfaces(Transform allSets)
    {
        foreach (PlacementCollider surface in allSets.GetComponentsBelow<PlacementCollider>(includeInactive: true))
        {
            if (IsPartOfThing(surface)) continue;
            surface.EventCollider?.IsEnabled = false;
            foreach (Draggable thing in surface.GetChildDraggables()) thing.BeginFall();
        }
    }

    private void ClearSockets(Transform allSets)
    {
        foreach (Socket socket in allSets.GetComponentsBelow<Socket>(includeInactive: true))
        {
            if (IsPartOfThing(socket)) continue;
            foreach (SocketHandlerBase item in socket.Elements.ToArray())
            {
                if (item != null && !StaysWithItsSet(item)) socket.TryToRemove(item, drop: true);
            }
        }
    }

    /// <summary>
    /// Returns whether a surface or a socket belongs to something that a finger can carry, such as a tray. It is not cleared.
    /// </summary>
    private static bool IsPartOfThing(Component part) => part.GetComponentAbove<Draggable>(includeInactive: true) is not null;

    private bool StaysWithItsSet(SocketHandlerBase item) =>
        nodropKeytag != null && item.GetComponent<DataHolderKeyTag>()?.values?.Contains(nodropKeytag) == true;

    /// <summary>A ware: a skin for some furniture, or a toy. In spite of the given name, this is no set of several.</summary>
    [Saved]
    public struct DailySkinSet
    {
        public bool isBought; // like the next one, as the save manager last said
        public bool isDelivered;
        public int price;
        public Sprite? icon; // on the cheque
        public Transform? item; // the thing on show
        public Clickable? buybutton; // has a tag below it, with three faces; the one with the price is called "pricetag"
        public SkinTag? skintag; // names a skin
        public KeyTag? keyTag; // names a toy
        public string roomname; // the room that it is for
        public bool isDraggable; // whether this is a toy
    }
}
