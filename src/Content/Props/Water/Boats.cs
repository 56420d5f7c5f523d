using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Small boats that a child can put anywhere on the water, with the people in them. One can fish from each boat.</summary>
public static class Boats
{
    /// <returns>The seat.</returns>
    public static Holder AddKayak(this Surface water, float x)
    {
        Toy kayak = water.AddToy(KayakBack, Stuff.Plastic, x).Named("Kayak");
        Holder seat = kayak.Look.AddSeat(0, -40, width: 240);
        kayak.Look.Put(KayakFront).KeepsTouchesFrom(seat);
        kayak.MakeBoat();
        return seat;
    }

    /// <returns>The two seats.</returns>
    public static (Holder Left, Holder Right) AddRowingBoat(this Surface water, float x)
    {
        Toy boat = water.AddToy(RowingBoatBack, Stuff.Wood, x).Named("Rowing boat");
        Holder left = boat.Look.AddSeat(-84, -44, width: 160);
        Holder right = boat.Look.AddSeat(76, -44, width: 160);
        boat.Look.Put(RowingBoatFront).KeepsTouchesFrom(left).KeepsTouchesFrom(right);
        boat.MakeBoat();
        return (left, right);
    }

    /// <summary>Gives a toy what all boats have in common. All its pictures must be there already.</summary>
    private static void MakeBoat(this Toy toy)
    {
        toy.Refit().Bulky().Shadowless().OfKind(Rods.BoatKind);
        toy.Root.AllowsFishing();
    }
}
