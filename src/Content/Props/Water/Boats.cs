using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Boats that float wherever they are put into the water, with whoever sits in them. One can fish from each.</summary>
public static class Boats
{
    /// <summary>For one, with the seat as its second part.</summary>
    public static (Toy Boat, Holder Seat) NewKayak()
    {
        Holder seat = null!;
        var kayak = new Toy("Kayak", Stuff.Plastic, look =>
        {
            look.Put(KayakBack);
            seat = look.Seat(0, -40, width: 240);
            look.Put(KayakFront).Covers(seat);
        });
        return (Floating(kayak), seat);
    }

    /// <summary>For two.</summary>
    public static (Toy Boat, Holder Left, Holder Right) NewRowingBoat()
    {
        Holder left = null!, right = null!;
        var boat = new Toy("Rowing boat", Stuff.Wood, look =>
        {
            look.Put(RowingBoatBack);
            left = look.Seat(-84, -44, width: 160);
            right = look.Seat(76, -44, width: 160);
            look.Put(RowingBoatFront).Covers(left).Covers(right);
        });
        return (Floating(boat), left, right);
    }

    private static Toy Floating(Toy boat)
    {
        boat.Root.FishingPlace();
        return boat.Bulky().Shadowless().OfKind(Rods.Boats);
    }
}
