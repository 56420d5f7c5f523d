using Framework.Actions;
using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A checkout with its belt, its scale and its till.</summary>
public static class Checkouts
{
    private const float TOP = -116, BELT_COUNTER = -306;
    private const float BELT_FRAME = 0.1f; // seconds

    /// <summary>By the middle of the till's counter; the one with the belt is to its left.</summary>
    public static (Holder Seller, Holder Scale, Surface Top) AddCheckout(this Stage room, float x, float y)
    {
        Piece checkout = room.Stand("Checkout", x + BELT_COUNTER / 2, y, shadow: 310);
        Piece counters = checkout.Thing("Counters", -BELT_COUNTER / 2);
        Holder seller = counters.StandingPlace(96, -134);
        counters.Put(Counter, BELT_COUNTER).Answers(Sounds.Tap.Wood);
        counters.Put(Counter).Answers(Sounds.Tap.Wood);

        counters.AddBelt(-332);
        Holder scale = counters.AddScale(-150);

        Piece till = counters.Thing("Till", -24, TOP).Layers(TillIdle);
        till.Pressed().Wobbles().Sounds(Sounds.Shop.Till).Flashes(till.Put(TillOpen), seconds: 1.2f);

        return (seller, scale, counters.Shelf(50, 152, TOP));
    }

    /// <summary>It runs until something is put on it, beeps at that, and is cleared when the child leaves.</summary>
    private static void AddBelt(this Piece counters, float x)
    {
        Piece belt = counters.Thing("Belt", x, TOP), band = belt.Thing("Band");
        Switch running = belt.Switch(isOn: true);
        foreach (float half in (float[])[-50, 50])
            running.Flickers(band.Put(BeltStrip, half), BELT_FRAME, BeltStrip, BeltStrip1, BeltStrip2, BeltStrip3, BeltStrip4);
        band.Put(BeltEndLeft, -100);
        band.Put(BeltEndRight, 100);
        band.Answers(Sounds.Shop.Scan);

        Holder goods = belt.Container(0, -10, width: 240, reach: 150);
        goods.Given.Sounds(Sounds.Shop.Scan).Puffs(Puff.Sparkles, 0, -30);
        belt.Add<SocketAutoDiscarder>().sockets = [goods.Socket];

        ActionConditions motor = running.OnlyChanges(), lightBarrier = goods.Add<ActionConditions>();
        lightBarrier.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!.Wire(motor.Execute);
        goods.Received.Does(motor.Revert);
        goods.Emptied.Does(lightBarrier.Execute);
    }

    private static Holder AddScale(this Piece counters, float x)
    {
        Piece scale = counters.Thing("Scale", x, TOP), body = scale.Put(Scale), needle = scale.Thing("Needle", 0, -34);
        Piece hand = needle.Put(ScaleNeedle);
        body.Pressed().Wobbles().Spins(needle).Sounds(Sounds.Tap.Spring);

        Switch weighing = scale.Switch().Tilts(hand, 110, seconds: 0.6f);
        return scale.Spot(0, -82, SocketTagValues.SHELF).Choosy().Works(weighing);
    }
}
