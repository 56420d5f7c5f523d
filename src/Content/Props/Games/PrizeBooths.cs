using Content.Castle;
using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A booth that sells tickets for coins, and gives a plush toy for each ticket. Somebody can stand behind its counter, and toys can stand
/// on the boards at its back.
/// </summary>
public static class PrizeBooths
{
    // Pixels from the foot of the booth.
    private const float COUNTER_Y = -112;
    private const float LEFT_BOARDS_X = -90;
    private const float RIGHT_BOARDS_X = 90;

    private static readonly Asset<GameObject> _ticket =
        Toy.Template("Prize ticket", () => Toy.FromPicture(Pictures.Arcade.Ticket, Stuff.Paper).Admits());

    private static readonly Asset<GameObject>[] _prizes =
    [
        ArcadePrizes.Frog.Template("Prize frog"), ArcadePrizes.Bear.Template("Prize bear"), ArcadePrizes.Rabbit.Template("Prize rabbit"),
        ArcadePrizes.Dinosaur.Template("Prize dinosaur"),
    ];

    /// <returns>
    /// Where somebody stands behind the counter, the counter, and the boards: row by row from the top, each from left to right.
    /// </returns>
    public static (Holder Keeper, Surface Counter, Surface[] Boards) AddPrizeBooth(this Stage room, float x, float y)
    {
        Piece booth = room.AddFurniture("Prize booth", x, y, shadowRadius: 150);
        booth.Put(PrizeBoothBack).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface[] boards =
        [
            AddBoard(LEFT_BOARDS_X, -318), AddBoard(RIGHT_BOARDS_X, -318),
            AddBoard(LEFT_BOARDS_X, -240), AddBoard(RIGHT_BOARDS_X, -240),
            AddBoard(LEFT_BOARDS_X, -162), AddBoard(RIGHT_BOARDS_X, -162),
        ];
        Holder keeper = booth.AddStandingPlace(0, -116);

        Piece front = booth.AddGroup("Counter").Layers(PrizeBoothFront);
        front.TouchArea(0, -50, width: 300, height: 96).WobblesWhenPressed(Sounds.Tap.Wood);
        front.AddGroup("Ticket sign", 0, -472).TouchArea(0, 0, width: 132, height: 56).Pressed().Wobbles(front).Sounds(Sounds.Bell.Shop);

        // Whoever stands behind the counter hops when somebody pays with a coin or with a ticket.
        booth.Sells(0, COUNTER_Y, width: 130, _ticket).Hops(keeper, height: 20);
        Moment getsTicket = booth.TakesTickets(y: -130);
        getsTicket.Sounds(Sounds.Bell.Shop).Hops(keeper, height: 20);
        SimpleSpawner prizes = booth.AddOutlet(0, -150, _prizes);
        getsTicket.Does(prizes.SpawnItem);
        Surface counter = booth.AddShelf(left: -146, right: 146, COUNTER_Y);
        return (keeper, counter, boards);

        Surface AddBoard(float middleX, float boardY) => booth.AddShelf(middleX - 44, middleX + 44, boardY);
    }
}
