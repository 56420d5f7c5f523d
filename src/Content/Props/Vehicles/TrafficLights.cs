using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>A traffic light that changes at each touch.</summary>
public static class TrafficLights
{
    public static void AddTrafficLight(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Traffic light", x, y).Shadow(28, 4).Glowing(0.6f), lights = post.Put(TrafficLightGreen);
        post.Pressed().Cycles(lights, TrafficLightGreen, TrafficLightYellow, TrafficLightRed).Wobbles()
            .Sounds(Sounds.Switch.Beep);
        post.SnowCap(-30, 30, -344);
    }
}
