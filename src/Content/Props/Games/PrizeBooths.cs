using Content.Castle;
using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>A booth hung with prizes, for whoever gives them out for tickets, and tickets for coins.</summary>
public static class PrizeBooths
{
    private static readonly Asset<GameObject> _ticket =
        Toy.Template("Prize ticket", () => Toy.Loose(Pictures.Arcade.Ticket, Stuff.Paper).Admits());

    private static readonly Asset<GameObject>[] _prizes =
    [
        ArcadePrizes.Frog.Template("Prize frog"), ArcadePrizes.Bear.Template("Prize bear"), ArcadePrizes.Rabbit.Template("Prize rabbit"),
        ArcadePrizes.Dinosaur.Template("Prize dinosaur"),
    ];

    /// <summary>Adds one, and gives the place behind its counter, the counter, and the boards from the top, left before right.</summary>
    public static (Holder Keeper, Surface Counter, Surface[] Boards) AddPrizeBooth(this Stage room, float x, float y)
    {
        Piece booth = room.Stand("Prize booth", x, y, shadow: 150);
        booth.Put(PrizeBoothBack).Answers(Sounds.Tap.Wood);
        Surface[] boards =
            [.. from height in new float[] { -318, -240, -162 } from side in new float[] { -90, 90 }
                select booth.Shelf(side - 44, side + 44, height)];
        Holder keeper = booth.StandingPlace(0, -116);

        Piece front = booth.Thing("Counter").Layers(PrizeBoothFront);
        front.TouchArea(0, -50, 300, 96).Answers(Sounds.Tap.Wood);
        front.Thing("Ticket sign", 0, -472).TouchArea(0, 0, 132, 56).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        booth.Sells(0, -112, width: 130, _ticket).Hops(keeper, height: 20);
        booth.TakesTickets(y: -130).Sounds(Sounds.Bell.Shop).Hops(keeper, height: 20).Does(booth.Outlet(0, -150, _prizes).SpawnItem);
        return (keeper, booth.Shelf(-146, 146, -112), boards);
    }
}
