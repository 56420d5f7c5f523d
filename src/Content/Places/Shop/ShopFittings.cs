using Content.Ways;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The sliding door of the shop, and the signs and shelves that hang from its ceiling and on its walls.</summary>
internal static class ShopFittings
{
    private const float SLIDING_DISTANCE = 82; // of each half of the door

    /// <summary>
    /// Adds a door that rings and slides open while something stands on its mat or is held over it. At the beginning of each visit it is
    /// open, until something leaves the mat or a touch shuts it.
    /// </summary>
    public static void AddSlidingDoors(Piece door)
    {
        Piece left = door.Put(DoorLeafLeft);
        Piece right = door.Put(DoorLeafRight);
        door.Layers(DoorFrame);
        Switch open = door.AddSwitch(isOn: true).SlidesApart(left, right, SLIDING_DISTANCE, Sounds.Bell.Shop);
        AddPane(door, -172, open);
        AddPane(door, 172, open);

        Piece mat = door.AddGroup("Mat", 0, 46);
        mat.Put(DoorMat).Pressed().Wobbles().Flips(open);
        mat.KeepsOpen(open);
    }

    public static void AddSigns(this Stage room)
    {
        room.AddSign(1660, Icons.RedApple);
        room.AddSign(2030, Icons.Bread);
        room.AddSign(4160, Icons.TeddyBear);
        room.AddSign(5470, Icons.TShirt);
    }

    /// <summary>Adds a shelf on the wall. What lies on it is for sale.</summary>
    /// <returns>The top of the shelf, on which the x of toys counts from the middle.</returns>
    public static Surface AddWallShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.AddGroup("Wall shelf", x, y);
        shelf.Put(Pictures.LivingRoom.ShelfLong).WobblesWhenPressed(Sounds.Tap.Wood);
        return shelf.AddShelf(left: -120, right: 120, y: -3);
    }

    /// <summary>Adds a pane beside the door that opens and shuts it at a touch.</summary>
    private static void AddPane(Piece door, float x, Switch open) =>
        door.AddGroup("Pane", x, -170).TouchArea(0, 0, width: 110, height: 320).Pressed().Sounds(Sounds.Tap.Glass).Flips(open);

    private static void AddSign(this Stage room, float x, Picture goods)
    {
        Piece sign = room.AddGroup("Sign", x, -10).Layers(Sign);
        sign.Put(goods, 0, 128).ScaledToHeight(48);
        sign.Pressed().Swings(degrees: 6).Sounds(Sounds.Playground.SwingCreak);
    }
}
