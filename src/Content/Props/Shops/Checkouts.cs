using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A checkout with its belt, its scale and its till.</summary>
public static class Checkouts
{
    private const float TOP = -116;
    private const float BELT_FRAME = 0.1f; // seconds

    /// <summary>By its middle. Goods come on the belt from the left, go over the scanner, and are packed at the right.</summary>
    public static (Holder Seller, Holder Scale, Surface Top) AddCheckout(this Stage room, float x, float y)
    {
        Piece checkout = room.Stand("Checkout", x, y, shadow: 460);
        Piece counters = checkout.Thing("Counters");
        Holder seller = counters.StandingPlace(190, -134);
        counters.Put(Counter).Answers(Sounds.Tap.Wood);

        counters.AddBelt(-332);
        counters.AddTill(8, TOP, scannerX: -148);
        counters.Shelf(-200, -96, TOP - 14);
        return (seller, counters.AddScale(394), counters.Shelf(-212, 450, TOP));
    }

    /// <summary>It runs until something is put on it, and is cleared when the child leaves.</summary>
    private static void AddBelt(this Piece counters, float x)
    {
        Piece belt = counters.Thing("Belt", x, TOP);
        Piece band = belt.Thing("Band");
        Switch running = belt.Switch(isOn: true);
        foreach (float half in new float[] { -50, 50 })
            running.Flickers(band.Put(BeltStrip, half), BELT_FRAME, BeltStrip, BeltStrip1, BeltStrip2, BeltStrip3, BeltStrip4);
        band.Put(BeltEndLeft, -100);
        band.Put(BeltEndRight, 100);
        band.Answers(Sounds.Tap.Rattle);

        Holder goods = belt.Container(0, -10, width: 240, reach: 150);
        belt.Add<SocketAutoDiscarder>().sockets = [goods.Socket];

        ActionConditions motor = running.OnlyChanges();
        ActionConditions lightBarrier = goods.Add<ActionConditions>();
        lightBarrier.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!.Wire(motor.Execute);
        goods.Received.Does(motor.Revert);
        goods.Emptied.Does(lightBarrier.Execute);
    }

    private static Holder AddScale(this Piece counters, float x)
    {
        Piece scale = counters.Thing("Scale", x, TOP);
        Piece body = scale.Put(Scale);
        Piece needle = scale.Thing("Needle", 0, -34);
        Piece hand = needle.Put(ScaleNeedle);
        body.Pressed().Wobbles().Spins(needle).Sounds(Sounds.Tap.Spring);

        Switch weighing = scale.Switch().Tilts(hand, 110, seconds: 0.6f);
        return scale.Spot(0, -82, SocketTagValues.SHELF, SocketTagValues.AREA_PET_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY)
            .TakesByPivot().TurnsOnWhileFull(weighing);
    }
}
