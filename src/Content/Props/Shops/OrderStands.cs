namespace Content.Shops;

/// <summary>A stand where a touch orders a toy or a new look for the furniture, which a truck brings to the street.</summary>
public static class OrderStands
{
    private const float UPPER = -232, LOWER = -110, APART = 100;
    private const float RESTOCKED_AFTER = 20; // seconds

    /// <summary>It is 370 wide and 490 high.</summary>
    public static void AddOrderStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Order stand", x, y, shadow: 176).Layers(Pictures.Gifts.OrderStand);
        Piece van = stand.Thing("Van", -116, -32);
        van.Put(Icons.DeliveryTruck).High(44).Mirrored();
        Action driveToTheHouse = Motions.Hop(van, Board.Offset(170, 0), seconds: 1.4f).Execute;
        stand.TouchArea(0, -55, 320, 70).Pressed().Does(driveToTheHouse).Sounds(Sounds.Vehicle.Honk);

        stand.Thing("Awning", 0, -410).TouchArea(0, 0, 360, 150).Pressed().Does(driveToTheHouse).Sounds(Sounds.Vehicle.TruckHorn);

        Moment[] orders =
        [
            stand.SellLook(Looks.WavySofa, LivingRoom.Definition, -APART),
            stand.SellLook(Looks.HeartArmchair, LivingRoom.Definition, 0),
            stand.SellLook(Looks.DottedFridge, Kitchen.Definition, APART),
            stand.SellToy(Deliveries.Rocket, Icons.Rocket, -APART),
            stand.SellToy(Deliveries.Dragon, Icons.Dragon, 0),
            stand.SellToy(Deliveries.Helicopter, Icons.Helicopter, APART),
        ];
        foreach (Moment order in orders)
            order.Wobbles().Sounds(Sounds.Shop.Till).Puffs(Puff.Sparkles, 0, -50).Does(driveToTheHouse);
    }

    private static Moment SellLook(this Piece stand, Look look, RoomDefinition room, float x)
    {
        (SkinBuyHandler till, SkinTag skin, string roomName) = (stand.Own<SkinBuyHandler>(), look.Value, room.Name);
        Piece ware = stand.Thing(skin.Name, x, UPPER);
        ware.Put(look.Preview, 0, -Board.Pixels(look.Preview.DrawnArea.Height) * 0.38f).Scaled(0.76f);

        Moment ordered = ware.Reachable().Pressed().Shows(ware.AddCheckMark());
        ordered.Event.WireCall(() => till.UnlockItem(skin, roomName, true));
        return ordered;
    }

    private static Moment SellToy(this Piece stand, KeyTag kind, Picture picture, float x)
    {
        DraggableBuyHandler till = stand.Own<DraggableBuyHandler>();
        Piece ware = stand.Thing(kind.Name, x, LOWER);
        ware.Put(picture).High(78);

        Moment ordered = ware.Reachable().Pressed().Flashes(ware.AddCheckMark(), RESTOCKED_AFTER);
        ordered.Event.WireCall(() => till.UnlockItem(kind, "", true));
        return ordered;
    }

    // While it shows it takes the ware's touches, so that a drumming finger orders one toy and not twenty.
    private static Piece AddCheckMark(this Piece ware)
    {
        Piece mark = ware.Thing("Ordered");
        mark.Put(Pictures.Ui.DayTick, 24, -16).Scaled(0.75f);
        return mark.Reachable().Answers(Sounds.Tap.Pop).Hidden();
    }

    private static Piece Reachable(this Piece ware) => ware.TouchArea(0, -50, APART - 4, 104);
}
