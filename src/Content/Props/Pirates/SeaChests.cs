using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>A sailor's chest, big enough for a child to hide in. A touch opens and shuts it, and a key opens it.</summary>
public static class SeaChests
{
    private const float SIZE = 1.6f; // of a chest that one can carry

    /// <returns>The inside, which things share with whoever hides there.</returns>
    public static Holder AddSeaChest(this Stage room, float x, float y, bool isOpen = false)
    {
        Piece chest = room.Stand("Sea chest", x, y, shadow: 96);
        Piece shut = chest.Put(ChestClosed).Scaled(SIZE);
        Piece open = chest.Thing("Open");
        Piece lid = open.Put(ChestOpenBack).Scaled(SIZE);
        Holder inside = open.Container(0, -62, width: 170);
        open.HidingPlace(0, -70).ForChildren();
        Piece front = open.Put(ChestOpenFront).Scaled(SIZE);
        Switch opened = chest.Switch(isOpen).FlippedBy(shut, lid, front).Opens(shut, open, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Dust, 0, -110);
        chest.Keyhole(Board.Box(0, -70, 190, 140)).Does(opened.OnlyChanges().Execute);
        return inside;
    }
}
