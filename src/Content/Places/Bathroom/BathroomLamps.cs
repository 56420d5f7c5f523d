using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The lamps on the ceiling.</summary>
internal static class BathroomLamps
{
    /// <summary>Adds lamps that turn on by themselves when night falls.</summary>
    public static void AddBathroomLamps(this Stage room, params float[] lampXs)
    {
        foreach (float x in lampXs)
        {
            Piece lamp = room.AddGroup("Lamp", x, 0);
            Switch night = lamp.AtNight();
            Switch lit = lamp.AddLamp(LampOff, LampOn, lightX: 0, lightY: 112, lightSize: 0.7f).Shows(lamp.AddRoomLight(amount: 0.18f));
            night.AlsoSwitches(lit);
        }
    }
}
