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

        room.Coin(2930, 700);
        foreach ((float x, float y, Picture note) in ((float, float, Picture)[])
            [(3240, 696, BanknotePink), (3250, 732, BanknoteBlue), (3390, 700, BanknotePink), (3500, 716, BanknoteBlue)])
            room.Take(Banknotes.New(note), x, y);
    }
}
