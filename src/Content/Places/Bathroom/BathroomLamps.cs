using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The lamps on the ceiling.</summary>
internal static class BathroomLamps
{
    /// <summary>They come on by themselves at nightfall.</summary>
    public static void AddBathroomLamps(this Stage room, params float[] lampsAt)
    {
        foreach (float x in lampsAt)
        {
            Piece lamp = room.Thing("Lamp", x, 0);
            lamp.AtNight().Works(lamp.Lamp(LampOff, LampOn, 0, 112, glow: 0.7f).Shows(lamp.RoomLight(0.18f)));
        }
    }
}
