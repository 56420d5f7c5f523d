using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>A sailor's chest, large enough for a child to hide in. A touch opens and shuts it, and any key opens it, too.</summary>
public static class SeaChests
{
    private const float PICTURE_SCALE = 1.6f; // the same pictures show a small chest that a finger can carry

    private const float MIDDLE_Y = -70; // pixels from the foot of the chest

    /// <returns>The inside, which takes things. A second holder in the chest takes the child who hides.</returns>
    public static Holder AddSeaChest(this Stage room, float x, float y, bool isOpen = false)
    {
        Piece chest = room.AddFurniture("Sea chest", x, y, shadowRadius: 96);
        Piece shutChest = chest.Put(ChestClosed).Scaled(PICTURE_SCALE);
        Piece openChest = chest.AddGroup("Open");
        Piece lid = openChest.Put(ChestOpenBack).Scaled(PICTURE_SCALE);
        Holder inside = openChest.AddContainer(0, -62, width: 170);
        openChest.AddHidingPlace(0, MIDDLE_Y).ForChildren();
        Piece front = openChest.Put(ChestOpenFront).Scaled(PICTURE_SCALE);

        Switch opened = chest.AddSwitch(isOpen).FlippedBy(shutChest, lid, front).Opens(shutChest, openChest, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Dust, 0, MIDDLE_Y - 40);

        // A key only opens the chest. If the chest is open already, nothing happens.
        Moment keyComes = chest.Keyhole(Board.Box(0, MIDDLE_Y, width: 190, height: 140));
        keyComes.Does(opened.AddIdempotentAction().Execute);
        return inside;
    }
}
