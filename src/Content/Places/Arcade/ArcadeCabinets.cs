using Content.Games;
using static Content.ArcadePlayers;
using static Content.Pictures.Arcade;

namespace Content;

/// <summary>The games with a screen and a seat, and those with bats, rackets and balls, each with its players.</summary>
internal static class ArcadeCabinets
{
    private const float CATCH_GAME_X = 3965;

    public static void AddCabinets(this Stage room)
    {
        room.AddRacketRack(2522, 132);

        // The badminton players stand at the end of the room, where they hide no machine.
        room.AddPerson(Talia, 4690, 750).Holds(Rackets.NewRacket(RacketYellow));
        room.AddPerson(Bram, 4985, 750).Holds(Rackets.NewRacket(RacketPurple), Side.Right);
        room.AddToy(Balls.Shuttlecock, 4838, 752); // between the two

        room.AddCarGame(2630, 610).AddPerson(Jojo); // at the wheel
        room.AddSaucerGame(3524, 606).Left.AddPerson(Suki);

        (Holder left, Holder right, Surface table) = room.AddPingPongTable(1910, 758);
        left.AddPerson(Lani).Holds(PingPongTables.NewBat(BatRed));
        right.AddPerson(Rollo).Holds(PingPongTables.NewBat(BatBlue), Side.Right);
        table.AddToy(Balls.PingPongBall, 60);

        (Holder red, Holder teal) = room.AddCatchGame(CATCH_GAME_X, 754);
        red.AddPerson(Nils);
        teal.AddPerson(Maya);
        room.AddToy(Balls.FoamBall, CATCH_GAME_X, 758);
    }
}
