using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A washing machine, whose drum turns at a touch.</summary>
public static class WashingMachines
{
    /// <returns>Its top.</returns>
    public static Surface AddWashingMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Washing machine", x, y, shadow: 90), body = machine.Thing("Body");
        Piece drum = body.Thing("Drum", 0, -68).Layers(WashingMachineDrum).Unmeasured();
        drum.Put(Icons.Socks, -14, 30).High(42);
        drum.Put(Icons.TShirt, 12, 30).High(38).Turned(20);
        body.Layers(WashingMachineBody, WashingMachineDoorClosed)
            .Pressed().Wobbles().Spins(drum, turns: 3, seconds: 3).Sounds(Sounds.House.WashingMachine)
            .Puffs(Puff.Bubbles, 0, -100);

        return machine.Shelf(-82, 82, -174);
    }
}
