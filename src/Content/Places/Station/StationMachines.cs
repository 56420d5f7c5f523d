using Content.Shops;

namespace Content;

/// <summary>The row of machines in the metro station: they sell sweets, toys and tickets for coins or banknotes.</summary>
internal static class StationMachines
{
    public static void AddMachines(this Stage room)
    {
        room.AddCoinMachine(2826, 606);
        room.AddSnackMachine(3030, 606);
        room.AddNoteMachine(3325, 606);
        room.AddBallMachine(3555, 606);
        room.AddTicketDispenser(3720, 606);
    }
}
