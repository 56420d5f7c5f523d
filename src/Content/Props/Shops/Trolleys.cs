using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>Trolleys take along what is on them. Unlike a toy car they stay where they are put, or nobody could park one.</summary>
public static class Trolleys
{
    // Pixels from a board in which a thing may be let go, without a gap between two.
    private const float ABOVE = 110;
    private const float BELOW = 20;

    /// <summary>One for the shopping, in which somebody can sit.</summary>
    public static Holder AddTrolley(this Stage room, float x, float y)
    {
        Toy trolley = room.Toy(TrolleyBack, Stuff.Metal, x, y).Named("Trolley").PushedAt(142)
            .Carries(TrolleyFront, bottom: -70, SocketBase.UNLIMITED);
        Piece[] wheels = [trolley.Look.Put(TrolleyWheel, -58, -13), trolley.Look.Put(TrolleyWheel, 58, -13)];
        trolley.Refit().Bulky().Says(Sounds.Tap.Rattle);
        trolley.PickedUp.Sounds(Sounds.Tap.Spin);
        foreach (Piece wheel in wheels) trolley.PickedUp.Spins(wheel, turns: 4, seconds: 2);

        trolley.Inside.HidingPlace(-10, 0, bottom: 4);
        return trolley.Inside.Taking(SocketTagValues.SHELF);
    }

    /// <summary>One of boards, which it gives.</summary>
    /// <param name="pushedAt">Where somebody stands at its handle, if it has one.</param>
    /// <param name="boards">From the top.</param>
    public static Holder[] AddTrolley(
        this Stage room, string name, Picture back, Picture? front, float x, float y, float? pushedAt,
        params (float Y, float Width)[] boards)
    {
        Holder[] holders = [];
        Toy trolley = room.Toy(back, Stuff.Metal, x, y).Named(name);
        if (pushedAt is { } handle) trolley.PushedAt(handle);
        trolley.Carries(look =>
        {
            holders = [.. boards.Select((board, i) => look.Container(
                0, board.Y, board.Width, reach: i == 0 ? ABOVE : board.Y - boards[i - 1].Y - BELOW, BELOW))];
            if (front is not null) look.Put(front);
            return holders[0];
        }).Bulky().Says(Sounds.Tap.Rattle).PickedUp.Sounds(Sounds.Tap.Spin);
        return holders;
    }

    /// <summary>Whoever stands at its handle comes along. Said before what it carries, so that they hide none of that.</summary>
    internal static Toy PushedAt(this Toy trolley, float x)
    {
        trolley.Look.Footing(x, 0);
        return trolley;
    }
}
