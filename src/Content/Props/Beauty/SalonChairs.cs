using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>The chairs of a hairdresser's salon.</summary>
public static class SalonChairs
{
    private const float SEAT_Y = -80; // pixels from the foot of the chair

    public enum ChairColor { Pink, Aqua, Plum }

    /// <summary>Adds a chair to a piece of furniture. The position is the foot of the chair.</summary>
    /// <returns>The seat.</returns>
    public static Holder AddSalonChair(this Piece furniture, ChairColor color, float x = 0, float y = 0)
    {
        Piece chair = furniture.AddGroup("Chair", x, y);
        (Picture back, Picture front) = PicturesOf(color);
        chair.Put(back);
        Holder seat = chair.AddChair(0, SEAT_Y);
        chair.Put(front);
        chair.WobblesWhenPressed(Sounds.Tap.Cushion);
        return seat;
    }

    private static (Picture Back, Picture Front) PicturesOf(ChairColor color) => color switch
    {
        ChairColor.Pink => (ChairPinkBack, ChairPinkFront),
        ChairColor.Aqua => (ChairAquaBack, ChairAquaFront),
        _ => (ChairPlumBack, ChairPlumFront),
    };
}
