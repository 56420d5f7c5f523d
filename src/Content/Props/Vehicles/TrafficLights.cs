using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A traffic light for those who walk: its button turns it green for a while.</summary>
public static class TrafficLights
{
    public static void AddTrafficLight(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Traffic light", x, y).Shadow(28, 4).Layers(TrafficLight).Glowing(0.6f);
        StreetTrafficLight light = post.Add<StreetTrafficLight>();
        light.lights = [Lamp(TrafficLampRedOff, TrafficLampRedOn, -320), Lamp(TrafficLampYellowOff, TrafficLampYellowOn, -266),
            Lamp(TrafficLampGreenOff, TrafficLampGreenOn, -212)];

        Piece button = post.Thing("Button", 0, -107);
        Piece up = button.Put(CrossingButton);
        Piece down = button.Put(CrossingButtonPressed);
        light.crosswalkClickable = button.Clickable;
        light.blinkSound = Sounds.Switch.Beep;
        button.Pressed().Sounds(Sounds.Switch.Button).Flashes(down, 0.4f, inPlaceOf: up);
        post.SnowCap(-30, 30, -344);

        GameObject Lamp(Picture off, Picture on, float height)
        {
            post.Put(off, 0, height);
            return post.Put(on, 0, height).Glowing().Unmeasured().GameObject;
        }
    }
}
