using Content.Games;
using static Content.Pictures.Arcade;

namespace Content;

/// <summary>The cabinets with a screen and a seat, and what one plays with bats, rackets and balls.</summary>
internal static class ArcadeCabinets
{
    public static void AddCabinets(this Stage room)
    {
        room.AddRacketRack(2522, 132);
        room.AddCarGame(2630, 610);
        room.AddSaucerGame(3524, 606);
        (Holder left, Holder right, Surface top) = room.AddPingPongTable(1976, 742);
        top.Take(Balls.NewPingPongBall(), 60);
        room.AddCatchGame(3960, 742);
    }
}
