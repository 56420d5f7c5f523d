using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A traffic light at a crossing. When a child presses the pedestrians' button, it turns green for a while.</summary>
public static class TrafficLights
{
    /// <summary>Adds the traffic light, with the foot of its post at this position.</summary>
    public static void AddTrafficLight(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Traffic light", x, y).CastsShadow(radiusX: 28, radiusY: 4).Layers(TrafficLight)
            .Glowing(amount: 0.6f);
        StreetTrafficLight light = post.Add<StreetTrafficLight>();
        light.lights =
        [
            AddLamp(TrafficLampRedOff, TrafficLampRedOn, -320),
            AddLamp(TrafficLampYellowOff, TrafficLampYellowOn, -266),
            AddLamp(TrafficLampGreenOff, TrafficLampGreenOn, -212),
        ];

        Piece button = post.AddGroup("Button", 0, -107);
        Piece up = button.Put(CrossingButton);
        Piece down = button.Put(CrossingButtonPressed);
        light.crosswalkClickable = button.Clickable;
        light.blinkSound = Sounds.Switch.Beep;
        button.Pressed().Sounds(Sounds.Switch.Button).ShowsBriefly(down, seconds: 0.4f, inPlaceOf: up);
        post.AddSnowOnEdge(left: -30, right: 30, y: -344);

        // Adds the picture of a dark lamp, and that of a lit one in front of it, which the component shows and hides.
        GameObject AddLamp(Picture dark, Picture lit, float lampY)
        {
            post.Put(dark, 0, lampY);
            return post.Put(lit, 0, lampY).Glowing().IgnoredByFingers().GameObject;
        }
    }
}
