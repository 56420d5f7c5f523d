using Content.Castle;

namespace Content;

/// <summary>Two thrones and two chairs. The king is at the buffet: a tap on his throne calls him.</summary>
internal static class BallroomSeats
{
    private static readonly ToyKind _fan =
        new(Pictures.Ballroom.Fan, Stuff.Paper, Height: 56) { SetUp = toy => toy.UsedWhenGiven().Tapped.Swings() };

    /// <returns>All four seats, from left to right.</returns>
    public static Holder[] AddBallroomSeats(this Stage room)
    {
        (Holder king, Holder queen) = room.AddThrones(766, 624);

        // The chairs are so far apart that a child sees what is held in a hand between them.
        Holder left = room.AddGildedChair(1106, 598);
        Holder right = room.AddGildedChair(1262, 598);
        queen.AddPerson(BallroomPeople.Philippa);
        left.AddPerson(BallroomPeople.Leonora).Holds(_fan, Side.Right);
        return [king, queen, left, right];
    }
}
