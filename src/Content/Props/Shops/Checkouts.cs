using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>
/// The checkout of a supermarket: a belt on the left, then a scanner and a till, and a scale on the right. Somebody can stand behind it and
/// sell.
/// </summary>
public static class Checkouts
{
    private const float TOP_Y = -116;
    private const float BELT_FRAME_SECONDS = 0.1f; // for each picture of the moving belt

    /// <summary>Adds a checkout. The position is the middle of its foot.</summary>
    /// <returns>The place of the seller, the scale, and the top of the counter.</returns>
    public static (Holder Seller, Holder Scale, Surface Top) AddCheckout(this Stage room, float x, float y)
    {
        Piece checkout = room.AddFurniture("Checkout", x, y, shadowRadius: 460);
        Piece counters = checkout.AddGroup("Counters");
        Holder seller = counters.AddStandingPlace(190, -134);
        counters.Put(Counter).WobblesWhenPressed(Sounds.Tap.Wood);

        counters.AddBelt(-332);
        counters.AddTill(8, TOP_Y, scannerX: -148);
        counters.AddShelf(left: -200, right: -96, TOP_Y - 14); // on the scanner, which is a little higher than the counter
        Holder scale = counters.AddScale(394);
        Surface top = counters.AddShelf(left: -212, right: 450, TOP_Y);
        return (seller, scale, top);
    }

    /// <summary>Adds a belt that runs while nothing lies on it. When the child leaves the room, goods on the belt fall down.</summary>
    private static void AddBelt(this Piece counters, float x)
    {
        Piece belt = counters.AddGroup("Belt", x, TOP_Y);
        Piece band = belt.AddGroup("Band");
        Switch running = belt.AddSwitch(isOn: true);
        foreach (float stripX in new float[] { -50, 50 })
        {
            running.Animates(
                band.Put(BeltStrip, stripX), BELT_FRAME_SECONDS, BeltStrip, BeltStrip1, BeltStrip2, BeltStrip3, BeltStrip4);
        }
        band.Put(BeltEndLeft, -100);
        band.Put(BeltEndRight, 100);
        band.WobblesWhenPressed(Sounds.Tap.Rattle);

        Holder goods = belt.AddContainer(0, -10, width: 240, reachAbove: 150);
        belt.Add<SocketAutoDiscarder>().sockets = [goods.Socket];

        goods.StopsWhileFull(running);
    }

    /// <summary>Turns a switch off while anything lies in this holder, which takes several things.</summary>
    private static void StopsWhileFull(this Holder goods, Switch running)
    {
        ActionConditions motor = running.AddIdempotentAction(); // does nothing if the second thing is put down, for example
        ActionConditions startIfEmpty = goods.Add<ActionConditions>();
        startIfEmpty.If(When.SocketCount.OfSource.Is(0), motor.Execute);
        goods.Received.Does(motor.Revert);
        goods.ThingLeft.Does(startIfEmpty.Execute); // another thing may still lie there
    }

    /// <summary>Adds a scale for one thing, pet or baby. Its needle turns while something is on the scale.</summary>
    private static Holder AddScale(this Piece counters, float x)
    {
        Piece scale = counters.AddGroup("Scale", x, TOP_Y);
        Piece body = scale.Put(Scale);
        Piece needlePivot = scale.AddGroup("Needle", 0, -34); // spins at a touch, whatever the angle of the needle itself
        Piece needle = needlePivot.Put(ScaleNeedle);
        body.Pressed().Wobbles().Spins(needlePivot).Sounds(Sounds.Tap.Spring);

        Switch weighing = scale.AddSwitch().Tilts(needle, degrees: 110, seconds: 0.6f);
        return scale.AddSpot(0, -82, SocketTagValues.SHELF, SocketTagValues.AREA_PET_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY)
            .RequiresExactAim().TurnsOnWhileFull(weighing);
    }
}
