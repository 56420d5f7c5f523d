using Framework.Extensions;

namespace Framework.Custom;

// What stands in the shop today, and whether it is for sale, on its way or there already.
public partial class DailySkinChanger
{
    private const float APART = 100; // units: no view reaches the sets of other days

    private void SetUpItem(int index, bool isInstalled)
    {
        ref DailySkinSet skin = ref skins[index];
        if (skin.isDraggable && (skin.item == null || skin.item.GetComponent<DataHolderBool>()?.GetValue(0) == true)) return;
        if (skin.buybutton == null)
        {
            Debug.LogWarning($"{GetType().Name}Item {skin}] has no buy button set!", this);
            return;
        }
        Transform? tag = skin.buybutton.GetComponentsBelow<Clickable>(includeInactive: true)
            .Find(part => part.Name.Contains(PRICE_TAG_TRANFORM_NAME))?.Transform;
        if (tag?.Parent is not { } faces) return;

        RefreshState(ref skin);
        if (!isInstalled)
        {
            tag.GameObject.IsActiveSelf = false;
            ShowFace(faces, 2);
            return;
        }
        faces.GameObject.IsActiveSelf = true;
        if (skin is { isBought: true, isDelivered: false } && skin.skintag is { } look && !IsItemUnlocked(look))
        {
            skin.isDelivered = true;
            Preferences.SetInt(PLAYER_PREFS_DELIVERED_KEY + index, 1);
        }
        ShowFace(faces, skin.isDelivered ? 2 : skin.isBought ? 1 : 0);
    }

    private void RefreshState(ref DailySkinSet skin)
    {
        if (skin.isDraggable && skin.keyTag is { } kind)
        {
            skin.isBought = _saveManager2?.IsDraggableBought(kind) == true;
            skin.isDelivered = _saveManager2?.IsDraggableDelivered(kind) == true;
        }
        else if (!skin.isDraggable && skin.skintag is { } look)
        {
            skin.isBought = IsItemUnlocked(look);
            skin.isDelivered = IsItemDelivered(look);
        }
    }

    private static void ShowFace(Transform faces, int shown)
    {
        for (int i = 0; i < Math.Min(faces.ChildCount, 3); i++) faces.GetChild(i).GameObject.IsActiveSelf = i == shown;
    }

    // Yesterday's goods go out of sight. What the child has put on or into them falls to the floor first.
    private void LayOutSet()
    {
        if (sets.Length == 0) return;
        if (overideSet >= sets.Length) overideSet = sets.Length - 1;
        Transform chosen = sets[overideSet >= 0 ? overideSet : currentSetIndex];
        ClearSurfaces(chosen.Parent!);
        ClearSockets(chosen.Parent!);

        for (int i = 0; i < sets.Length; i++)
        {
            sets[i].LocalPosition = sets[i] == chosen ? Vector3.Zero : Vector3.UnitY * ((i + 2) * APART);
            sets[i].GameObject.IsActiveSelf = sets[i] == chosen; // or a toy on show there would count as lost, and fall
        }
        foreach (PlacementCollider surface in chosen.GetComponentsBelow<PlacementCollider>(includeInactive: true))
            surface.EventCollider?.IsEnabled = true;
    }

    private static void ClearSurfaces(Transform goods)
    {
        foreach (PlacementCollider surface in goods.GetComponentsBelow<PlacementCollider>(includeInactive: true))
        {
            if (surface.GetComponentAbove<Draggable>(includeInactive: true) is not null) continue;
            surface.EventCollider?.IsEnabled = false;
            foreach (Draggable thing in surface.GetChildDraggables()) thing.BeginFall();
        }
    }

    private void ClearSockets(Transform goods)
    {
        foreach (Socket socket in goods.GetComponentsBelow<Socket>(includeInactive: true))
        {
            if (socket.GetComponentAbove<Draggable>(includeInactive: true) is not null) continue;
            foreach (SocketHandlerBase item in socket.Elements.ToArray())
            {
                if (item != null && !StaysWithItsSet(item)) socket.TryToRemove(item, drop: true);
            }
        }
    }

    private bool StaysWithItsSet(SocketHandlerBase item) =>
        nodropKeytag != null && item.GetComponent<DataHolderKeyTag>()?.values?.Contains(nodropKeytag) == true;

    /// <summary>One of the goods.</summary>
    [Saved]
    public struct DailySkinSet
    {
        public bool isBought;
        public bool isDelivered;
        public int price;
        public Sprite? icon;
        public Transform? item; // on show
        public Clickable? buybutton; // below it is a tappable "pricetag", beside two more faces: on its way, and sold
        public SkinTag? skintag;
        public KeyTag? keyTag;
        public string roomname; // where it is brought
        public bool isDraggable; // a toy, not a look
    }
}
