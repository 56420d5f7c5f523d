using static Content.Pictures.Shop;

namespace Content;

/// <summary>The shop's doors, and the signs, lamps and shelves that hang from its ceiling and walls.</summary>
internal static class ShopFittings
{
    private const float LEAF_WAY = 82;

    /// <summary>They ring and slide open for whatever comes to the mat.</summary>
    public static void AddSlidingDoors(Piece door)
    {
        Piece left = door.Put(DoorLeafLeft), right = door.Put(DoorLeafRight);
        Switch open = door.Layers(DoorFrame).Switch(isOn: true)
            .Moves(left, -LEAF_WAY, 0, seconds: 0.6f).Moves(right, LEAF_WAY, 0, seconds: 0.6f);
        open.TurnedOn.Sounds(Sounds.Bell.Shop).Sounds(Sounds.Door.Sliding);
        open.TurnedOff.Sounds(Sounds.Door.Sliding);

        foreach (float x in (float[])[-172, 172])
            door.Thing("Pane", x, -170).TouchArea(0, 0, 110, 320).Pressed().Sounds(Sounds.Tap.Glass).Flips(open);

        Piece mat = door.Thing("Mat", 0, 46);
        mat.Put(DoorMat).Pressed().Wobbles().Flips(open);
        mat.Opens(open);
    }

    public static void AddSigns(this Stage room)
    {
        room.AddSign(1390, Icons.RedApple);
        room.AddSign(1760, Icons.Bread);
        room.AddSign(3080, Icons.TeddyBear);
        room.AddSign(4390, Icons.TShirt);
    }

    /// <summary>Each answers a touch, and one switch works them all. Nightfall presses it.</summary>
    public static void AddShopLamps(this Stage room, float switchAt)
    {
        Piece plate = room.Thing("Light switch", switchAt, 330);
        Switch wall = plate.Toggle(Pictures.LivingRoom.SwitchOff, Pictures.LivingRoom.SwitchOn).Shows(room.RoomLight(0.55f));
        plate.AtNight().Works(wall);

        foreach (float x in (float[])[706, 2376, 3370, 4910])
            wall.Works(room.Thing("Lamp", x, 0).Lamp(Pictures.Kitchen.LampOff, Pictures.Kitchen.LampOn, 0, 160, glow: 0.8f));
    }

    public static Surface AddWallShelf(this Stage room, float x, float y)
    {
        Piece shelf = room.Thing("Wall shelf", x, y);
        shelf.Put(Pictures.LivingRoom.ShelfLong).Answers(Sounds.Tap.Wood);
        return shelf.Shelf(-120, 120, -3);
    }

    private static void AddSign(this Stage room, float x, Picture goods)
    {
        Piece sign = room.Thing("Sign", x, -10).Layers(Sign);
        sign.Put(goods, 0, 128).High(48);
        sign.Pressed().Swings(degrees: 6).Sounds(Sounds.Playground.SwingCreak);
    }
}
