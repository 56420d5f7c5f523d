using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>
/// Trolleys that a finger moves about together with everything on them. Unlike a toy car, a trolley doesn't roll on when it is let go, so
/// that children can park it.
/// </summary>
public static class Trolleys
{
    // A board takes things that are let go a little above or below it. The area of each lower board reaches up to that of the board above.
    private const float REACH_ABOVE_TOP_BOARD = 110; // pixels
    private const float REACH_BELOW = 20; // pixels

    /// <summary>Adds a shopping trolley, in which somebody can sit.</summary>
    /// <returns>The inside of the trolley.</returns>
    public static Holder AddShoppingTrolley(this Stage room, float x, float y)
    {
        Toy trolley = room.AddToy(TrolleyBack, Stuff.Metal, x, y).Named("Trolley").PushedAt(142)
            .Carries(TrolleyFront, bottom: -70, SocketBase.UNLIMITED);
        Piece leftWheel = trolley.Look.Put(TrolleyWheel, -58, -13);
        Piece rightWheel = trolley.Look.Put(TrolleyWheel, 58, -13);
        trolley.Refit().Bulky().SoundsWhenTapped(Sounds.Tap.Rattle);
        trolley.PickedUp.Sounds(Sounds.Tap.Spin);
        trolley.PickedUp.Spins(leftWheel, turns: 4, seconds: 2);
        trolley.PickedUp.Spins(rightWheel, turns: 4, seconds: 2);

        trolley.Inside.AddHidingPlaceAmongThings(-10, 0, bottom: 4);
        return trolley.Inside.TakesOnly(SocketTagValues.SHELF);
    }

    /// <summary>Adds a trolley with boards, such as one for cakes.</summary>
    /// <param name="front">A picture in front of the things on the boards.</param>
    /// <param name="pushedAt">The x at which somebody stands who pushes the trolley; null if it has no handle.</param>
    /// <param name="boards">The height and the width of each board, from the top.</param>
    /// <returns>The boards.</returns>
    public static Holder[] AddBoardTrolley(
        this Stage room, string name, Picture back, Picture? front, float x, float y, float? pushedAt,
        params (float Y, float Width)[] boards)
    {
        Holder[] holders = []; // filled while the trolley gets what it carries
        Toy trolley = room.AddToy(back, Stuff.Metal, x, y).Named(name);
        if (pushedAt is { } handleX) trolley.PushedAt(handleX);
        trolley.HasInside(look =>
        {
            holders = look.AddBoards(boards);
            if (front is not null) look.Put(front);
            return holders[0]; // counts as the inside of the trolley
        }).Bulky().SoundsWhenTapped(Sounds.Tap.Rattle).PickedUp.Sounds(Sounds.Tap.Spin);
        return holders;
    }

    /// <summary>
    /// Adds a place for somebody who pushes the trolley, and comes along with it. Call this before the trolley gets what it carries, so
    /// that they stand behind that.
    /// </summary>
    internal static Toy PushedAt(this Toy trolley, float x)
    {
        trolley.Look.AddFoothold(x, 0);
        return trolley;
    }

    /// <param name="boards">The height and the width of each board, from the top.</param>
    private static Holder[] AddBoards(this Piece look, (float Y, float Width)[] boards)
    {
        var holders = new Holder[boards.Length];
        for (int i = 0; i < boards.Length; i++)
        {
            (float y, float width) = boards[i];
            float reachAbove = REACH_ABOVE_TOP_BOARD;
            if (i > 0)
            {
                float endOfAreaAbove = boards[i - 1].Y + REACH_BELOW;
                reachAbove = y - endOfAreaAbove;
            }
            holders[i] = look.AddContainer(0, y, width, reachAbove, REACH_BELOW);
        }
        return holders;
    }
}
