using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Boats that float wherever they are put into the water, with whoever sits in them. One can fish from each.</summary>
public static class Boats
{
    /// <returns>Its seat.</returns>
    public static Holder AddKayak(this Surface water, float x)
    {
        Toy kayak = water.Toy(KayakBack, Stuff.Plastic, x).Named("Kayak");
        Holder seat = kayak.Look.Seat(0, -40, width: 240);
        kayak.Look.Put(KayakFront).Covers(seat);
        kayak.Floating();
        return seat;
    }

    /// <returns>Its two seats.</returns>
    public static (Holder Left, Holder Right) AddRowingBoat(this Surface water, float x)
    {
        Toy boat = water.Toy(RowingBoatBack, Stuff.Wood, x).Named("Rowing boat");
        Holder left = boat.Look.Seat(-84, -44, width: 160);
        Holder right = boat.Look.Seat(76, -44, width: 160);
        boat.Look.Put(RowingBoatFront).Covers(left).Covers(right);
        boat.Floating();
        return (left, right);
    }

    private static void Floating(this Toy boat)
    {
        boat.Refit().Bulky().Shadowless().OfKind(Rods.BoatKind);
        boat.Root.AllowsFishing();
    }
}
