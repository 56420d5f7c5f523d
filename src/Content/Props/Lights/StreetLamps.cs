using static Content.Pictures.Sky;
using static Content.Pictures.Street;

namespace Content.Lights;

/// <summary>
/// Street lamps. They go on at nightfall, and a touch switches each of them. People and things under a lit lamp are brighter.
/// </summary>
public static class StreetLamps
{
    private const float LIGHT_REACH = 4; // units

    /// <summary>Adds a lamp at each x, with its foot at the same y.</summary>
    public static void AddStreetLamps(this Stage room, ReadOnlySpan<float> lampsAt, float y)
    {
        foreach (float x in lampsAt) room.AddStreetLamp(x, y);
    }

    private static void AddStreetLamp(this Stage room, float x, float y)
    {
        Piece lamp = room.AddFurniture("Street lamp", x, y).CastsShadow(radiusX: 34, radiusY: 5);
        Piece light = lamp.AddGroup("Light", 0, -70).Glowing().IgnoredByFingers();
        light.Put(LampBeam, 0, 70);
        light.Put(Pictures.LivingRoom.LampLight, 0, 96).Scaled(1, 0.25f); // on the ground
        light.Put(Pictures.LivingRoom.LampLight, 0, -334).Scaled(0.5f); // round the bulb
        light.ActsAsLamplight(LIGHT_REACH, strength: 1.25f, glow: 0.6f);

        Piece post = lamp.AddGroup("Post");
        Piece off = post.Put(StreetLampOff);
        Piece on = post.AddGroup("Lit").Layers(StreetLampOn).Glowing();
        Switch lit = lamp.AddSwitch().Hides(off).Shows(on).Shows(light);
        post.TouchArea(0, -230, width: 70, height: 460).Pressed().Flips(lit).Sounds(Sounds.Switch.Lamp).Wobbles();
        post.AddSnowOnEdge(left: -30, right: 30, y: -446);

        lamp.AtNight().AlsoSwitches(lit);
    }
}
