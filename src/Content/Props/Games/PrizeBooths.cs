using Content.Castle;
using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A booth that sells tickets for coins, and gives a plush toy for each ticket. Somebody can stand behind its counter, and more
/// prizes stand on the boards at its back.
/// </summary>
public static class PrizeBooths
{
    private const float COUNTER_Y = -112; // pixels

    private static readonly Asset<GameObject> _ticket =
        Toy.Template("Prize ticket", () => Toy.FromPicture(Pictures.Arcade.Ticket, Stuff.Paper).Admits());

    private static readonly Asset<GameObject>[] _prizes =
    [
        ArcadePrizes.Frog.Template("Prize frog"), ArcadePrizes.Bear.Template("Prize bear"), ArcadePrizes.Rabbit.Template("Prize rabbit"),
        ArcadePrizes.Dinosaur.Template("Prize dinosaur"),
    ];

    /// <returns>Where somebody stands behind the counter, the counter, and the boards, from the top down and from left to right.</returns>
    public static (Holder Keeper, Surface Counter, Surface[] Boards) AddPrizeBooth(this Stage room, float x, float y)
    {
        Piece booth = room.AddFurniture("Prize booth", x, y, shadowRadius: 150);
        booth.Put(PrizeBoothBack).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface[] boards =
        [
            booth.AddShelf(left: -134, right: -46, y: -318), booth.AddShelf(left: 46, right: 134, y: -318),
            booth.AddShelf(left: -134, right: -46, y: -240), booth.AddShelf(left: 46, right: 134, y: -240),
            booth.AddShelf(left: -134, right: -46, y: -162), booth.AddShelf(left: 46, right: 134, y: -162),
        ];
        Holder keeper = booth.AddStandingPlace(0, -116);

        Piece front = booth.AddGroup("Counter").Layers(PrizeBoothFront);
        front.TouchArea(0, -50, width: 300, height: 96).WobblesWhenPressed(Sounds.Tap.Wood);
        front.AddGroup("Ticket sign", 0, -472).TouchArea(0, 0, width: 132, height: 56).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);
        booth.Sells(0, COUNTER_Y, width: 130, _ticket).Hops(keeper, height: 20);
        booth.TakesTickets(y: -130).Sounds(Sounds.Bell.Shop).Hops(keeper, height: 20).Does(booth.AddOutlet(0, -150, _prizes).SpawnItem);
        Surface counter = booth.AddShelf(left: -146, right: 146, COUNTER_Y);
        return (keeper, counter, boards);
    }
}
