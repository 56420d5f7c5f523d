using Content.Castle;

namespace Content;

/// <summary>Two thrones and two chairs. The king is at the buffet: a tap on his throne calls him.</summary>
internal static class BallroomSeats
{
    public static void AddBallroomSeats(this Stage room)
    {
        room.AddThrones(790, 624).Queen.Person(BallroomPeople.Philippa);
        room.AddGildedChair(1, 1090, 598).Person(BallroomPeople.Seraphina);
        room.AddGildedChair(2, 1204, 598);
    }
}
