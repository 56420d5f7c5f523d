using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>A hairdresser's chair, alone or before a machine.</summary>
public static class SalonChairs
{
    private const float SEAT = -80;

    private static readonly (Picture Back, Picture Front)[] _looks =
        [(ChairPinkBack, ChairPinkFront), (ChairAquaBack, ChairAquaFront), (ChairPlumBack, ChairPlumFront)];

    public enum ChairColor { Pink, Aqua, Plum }

    /// <summary>Adds one by its foot, and gives its seat.</summary>
    public static Holder SalonChair(this Piece furniture, ChairColor color, float x = 0, float y = 0)
    {
        Piece chair = furniture.Thing("Chair", x, y);
        (Picture back, Picture front) = _looks[(int)color];
        chair.Put(back);
        Holder seat = chair.Chair(0, SEAT);
        chair.Put(front);
        chair.Answers(Sounds.Tap.Cushion);
        return seat;
    }
}
