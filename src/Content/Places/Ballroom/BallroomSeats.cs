using Content.Castle;

namespace Content;

/// <summary>Two thrones and two chairs. The king is at the buffet: a tap on his throne calls him.</summary>
internal static class BallroomSeats
{
    public static Holder[] AddBallroomSeats(this Stage room)
    {
        (Holder king, Holder queen) = room.AddThrones(790, 624);
        Holder left = room.AddGildedChair(1090, 598), right = room.AddGildedChair(1204, 598);
        queen.Person(BallroomPeople.Philippa);
        left.Person(BallroomPeople.Leonora).Holds(Pictures.Ballroom.Fan, Stuff.Paper, high: 56, Side.Right);
        return [king, queen, left, right];
    }
}
