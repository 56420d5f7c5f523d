using Framework.Extensions;

namespace Framework.Custom;

// Lays out the goods of the day, and shows on their tags whether they are for sale, on their way, or sold.
public partial class DailySkinChanger
{
    private const float SET_SPACING = 100; // units between the sets of other days, which are above the room and out of view

    // The three faces of a tag, by their order below one parent. One of them is shown at a time.
    private const int PRICE_FACE = 0;
    private const int ON_ITS_WAY_FACE = 1;
    private const int SOLD_FACE = 2;

    private void SetUpItem(int index, bool isInstalled)
    {
        ref DailySkinSet skin = ref skins[index];
        bool isToyGone = skin.isDraggable && (skin.item == null || skin.item.GetComponent<DataHolderBool>()?.GetValue(0) == true);
        if (isToyGone) return;
        if (skin.buybutton == null)
        {
            Debug.LogWarning($"{GetType().Name}Item {skin}] has no buy button set!", this);
            return;
        }
        Transform? priceTag = skin.buybutton.GetComponentsBelow<Clickable>(includeInactive: true)
            .Find(part => part.Name.Contains(PRICE_TAG_TRANFORM_NAME))?.Transform;
        if (priceTag?.Parent is not { } faces) return;

        RefreshState(ref skin);
        if (!isInstalled)
        {
            priceTag.GameObject.IsActiveSelf = false;
            ShowFace(faces, SOLD_FACE);
            return;
        }
        faces.GameObject.IsActiveSelf = true;
        if (skin is { isBought: true, isDelivered: false } && skin.skintag is { } look && !IsItemUnlocked(look))
        {
            skin.isDelivered = true;
            Preferences.SetInt(PLAYER_PREFS_DELIVERED_KEY + index, 1);
        }

        if (skin.isDelivered) ShowFace(faces, SOLD_FACE);
        else if (skin.isBought) ShowFace(faces, ON_ITS_WAY_FACE);
        else ShowFace(faces, PRICE_FACE);
    }

    /// <summary>Finds out whether goods were bought and delivered, also by way of another room or game.</summary>
    private void RefreshState(ref DailySkinSet skin)
    {
        if (skin.isDraggable && skin.keyTag is { } toy)
        {
            skin.isBought = _purchases?.IsDraggableBought(toy) == true;
            skin.isDelivered = _purchases?.IsDraggableDelivered(toy) == true;
        }
        else if (!skin.isDraggable && skin.skintag is { } look)
        {
            skin.isBought = IsItemUnlocked(look);
            skin.isDelivered = IsItemDelivered(look);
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
        if (overideSet >= sets.Length) overideSet = sets.Length - 1;
        Transform chosen = sets[overideSet >= 0 ? overideSet : currentSetIndex];
        ClearSurfaces(chosen.Parent!);
        ClearSockets(chosen.Parent!);

        for (int i = 0; i < sets.Length; i++)
        {
            bool isChosen = sets[i] == chosen;
            sets[i].LocalPosition = isChosen ? Vector3.Zero : Vector3.UnitY * ((i + 2) * SET_SPACING);
            sets[i].GameObject.IsActiveSelf = isChosen; // an active toy up there would count as lost, and fall into the room
        }
        foreach (PlacementCollider surface in chosen.GetComponentsBelow<PlacementCollider>(includeInactive: true))
            surface.EventCollider?.IsEnabled = true;
    }

    private static void ClearSurfaces(Transform goods)
    {
        foreach (PlacementCollider surface in goods.GetComponentsBelow<PlacementCollider>(includeInactive: true))
        {
            if (IsPartOfThing(surface)) continue;
            surface.EventCollider?.IsEnabled = false;
            foreach (Draggable thing in surface.GetChildDraggables()) thing.BeginFall();
        }
    }

    private void ClearSockets(Transform goods)
    {
        foreach (Socket socket in goods.GetComponentsBelow<Socket>(includeInactive: true))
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

    /// <summary>One of the goods: a skin for some furniture, or a toy.</summary>
    [Saved]
    public struct DailySkinSet
    {
        public bool isBought;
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
