using Content.Castle;

namespace Content;

/// <summary>The thrones of the king and the queen, and two chairs.</summary>
internal static class BallroomSeats
{
    private static readonly ToyKind _fan =
        new(Pictures.Ballroom.Fan, Stuff.Paper, Height: 56) { SetUp = toy => toy.UsedWhenGiven().Tapped.Swings() };

    /// <returns>All four seats, from left to right.</returns>
    public static Holder[] AddBallroomSeats(this Stage room)
    {
        // The king's throne is empty at first, since he is at the buffet.
        (Holder kingsThrone, Holder queensThrone) = room.AddThrones(766, 624);

        // The chairs are far enough apart to show what people hold between them.
        Holder leftChair = room.AddGildedChair(1106, 598);
        Holder rightChair = room.AddGildedChair(1262, 598);
        queensThrone.AddPerson(BallroomPeople.Philippa);
        leftChair.AddPerson(BallroomPeople.Leonora).Holds(_fan, Side.Right);
        return [kingsThrone, queensThrone, leftChair, rightChair];
    }
}
