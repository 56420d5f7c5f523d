using Content.Shops;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The machines that sell snacks, toys and tickets.</summary>
internal static class StationMachines
{
    public static void AddMachines(this Stage room)
    {
        room.AddCoinMachine(2826, 606);
        room.AddSnackMachine(3030, 606);
        room.AddNoteMachine(3325, 606);
        room.AddBallMachine(3555, 606);
        room.AddTicketDispenser(3720, 606);

        room.Coin(2950, 704);
        foreach ((float x, float y, Picture note) in ((float, float, Picture)[])
            [(3240, 696, BanknotePink), (3282, 724, BanknoteBlue), (3388, 722, BanknotePink), (3398, 690, BanknoteBlue)])
            room.Take(Banknotes.New(note), x, y);
    }
}
