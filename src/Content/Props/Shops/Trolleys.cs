using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>
/// Trolleys that a finger moves about together with everything on them. Unlike a toy car, a trolley doesn't roll on when it is let go, so
/// that children can park it.
/// </summary>
public static class Trolleys
{
    // A thing may be let go this far above the top board and this far below each board, in pixels. Between two boards there is no gap.
    private const float REACH_ABOVE = 110;
    private const float REACH_BELOW = 20;

    /// <summary>Adds a shopping trolley, in which somebody can sit.</summary>
    /// <returns>The inside of the trolley.</returns>
    public static Holder AddTrolley(this Stage room, float x, float y)
    {
        Toy trolley = room.AddToy(TrolleyBack, Stuff.Metal, x, y).Named("Trolley").PushedAt(142)
            .Carries(TrolleyFront, bottom: -70, SocketBase.UNLIMITED);
        Piece leftWheel = trolley.Look.Put(TrolleyWheel, -58, -13);
        Piece rightWheel = trolley.Look.Put(TrolleyWheel, 58, -13);
        trolley.Refit().Bulky().SoundsWhenTapped(Sounds.Tap.Rattle);
        trolley.PickedUp.Sounds(Sounds.Tap.Spin);
        trolley.PickedUp.Spins(leftWheel, turns: 4, seconds: 2);
        trolley.PickedUp.Spins(rightWheel, turns: 4, seconds: 2);

        trolley.Inside.AddHidingPlace(-10, 0, bottom: 4);
        return trolley.Inside.TakesOnly(SocketTagValues.SHELF);
    }

    /// <summary>Adds a trolley with boards, such as one for cakes.</summary>
    /// <param name="front">A picture in front of the things on the boards.</param>
    /// <param name="pushedAt">The x at which somebody stands who pushes the trolley; null if it has no handle.</param>
    /// <param name="boards">The height and the width of each board, from the top.</param>
    /// <returns>The boards.</returns>
    public static Holder[] AddTrolley(
        this Stage room, string name, Picture back, Picture? front, float x, float y, float? pushedAt,
        params (float Y, float Width)[] boards)
    {
        Holder[] holders = [];
        Toy trolley = room.AddToy(back, Stuff.Metal, x, y).Named(name);
        if (pushedAt is { } handleX) trolley.PushedAt(handleX);
        trolley.Carries(look =>
        {
            holders = look.AddBoards(boards);
            if (front is not null) look.Put(front);
            return holders[0];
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

    private static Holder[] AddBoards(this Piece look, (float Y, float Width)[] boards)
    {
        var holders = new Holder[boards.Length];
        for (int i = 0; i < boards.Length; i++)
        {
            (float y, float width) = boards[i];
            float reach = i == 0 ? REACH_ABOVE : y - boards[i - 1].Y - REACH_BELOW;
            holders[i] = look.AddContainer(0, y, width, reach, REACH_BELOW);
        }
        return holders;
    }
}
