namespace Content;

/// <summary>The stand where a tap orders a toy or a new look for the furniture, which a truck then brings to the street.</summary>
internal static class ShopOrders
{
    private const float UPPER = -232, LOWER = -110, APART = 100;
    private const float RESTOCKED_AFTER = 20; // seconds

    /// <summary>It is 370 wide and 490 high.</summary>
    public static void AddOrderStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Order stand", x, y, shadow: 176).Layers(Pictures.Gifts.OrderStand);
        Piece van = stand.Thing("Van", -116, -32);
        van.Put(Icons.DeliveryTruck).High(44).Mirrored();
        stand.TouchArea(0, -55, 320, 70).Pressed().Hops(van, height: 0, sideways: 170, seconds: 1.4f)
            .Sounds(Sounds.Vehicle.Honk);

        stand.SellLook(Looks.WavySofa, LivingRoom.Definition, -APART, van);
        stand.SellLook(Looks.HeartArmchair, LivingRoom.Definition, 0, van);
        stand.SellLook(Looks.DottedFridge, Kitchen.Definition, APART, van);
        stand.SellToy(Deliveries.Rocket, Icons.Rocket, -APART, van);
        stand.SellToy(Deliveries.Dragon, Icons.Dragon, 0, van);
        stand.SellToy(Deliveries.Helicopter, Icons.Helicopter, APART, van);
    }

    private static void SellLook(this Piece stand, Look look, RoomDefinition room, float x, Piece van)
    {
        (SkinBuyHandler till, SkinTag skin, string roomName) = (stand.Own<SkinBuyHandler>(), look.Value, room.Name);
        Piece ware = stand.Thing(skin.Name, x, UPPER);
        ware.Put(look.Preview, 0, -Board.Pixels(look.Preview.DrawnArea.Height) * 0.38f).Scaled(0.76f);
        ware.Sold(van).TurnedOn.Event.WireCall(() => till.UnlockItem(skin, roomName, true));
    }

    private static void SellToy(this Piece stand, KeyTag kind, Picture picture, float x, Piece van)
    {
        DraggableBuyHandler till = stand.Own<DraggableBuyHandler>();
        Piece ware = stand.Thing(kind.Name, x, LOWER);
        ware.Put(picture).High(78);
        Switch sold = ware.Sold(van);
        sold.TurnedOn.Event.WireCall(() => till.UnlockItem(kind, "", true));
        sold.TurnedOn.After(RESTOCKED_AFTER).TurnsOff(sold);
    }

    // The till rings, the ware gets a check mark, and the little van drives to the little house.
    private static Switch Sold(this Piece ware, Piece van)
    {
        Moment pressed = ware.TouchArea(0, -50, APART - 4, 104).Pressed().Wobbles().Sounds(Sounds.Tap.Pop);
        Switch sold = ware.Switch().Shows(ware.Put(Pictures.Ui.DayTick, 24, -16).Scaled(0.75f));
        pressed.TurnsOn(sold);
        sold.TurnedOn.Sounds(Sounds.Shop.Till).Puffs(Puff.Sparkles, 0, -50).Hops(van, height: 0, sideways: 170, seconds: 1.4f);
        return sold;
    }
}
