using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>A booth hung with prizes, for whoever gives them out.</summary>
public static class PrizeBooths
{
    /// <summary>Adds one, and gives the place behind its counter, the counter, and the boards from the top, left before right.</summary>
    public static (Holder Keeper, Surface Counter, Surface[] Boards) AddPrizeBooth(this Stage room, float x, float y)
    {
        Piece booth = room.Stand("Prize booth", x, y, shadow: 150);
        booth.Put(PrizeBoothBack).Answers(Sounds.Tap.Wood);
        Surface[] boards =
            [.. from height in (float[])[-318, -240, -162] from side in (float[])[-90, 90]
                select booth.Shelf(side - 44, side + 44, height)];
        Holder keeper = booth.StandingPlace(0, -116);

        Piece front = booth.Thing("Counter").Layers(PrizeBoothFront);
        front.TouchArea(0, -50, 300, 96).Answers(Sounds.Tap.Wood);
        front.Thing("Ticket sign", 0, -472).TouchArea(0, 0, 132, 56).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        return (keeper, booth.Shelf(-146, 146, -112), boards);
    }
}
