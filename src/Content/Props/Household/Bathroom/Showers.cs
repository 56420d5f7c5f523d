using Content.Water;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A shower behind a curtain.</summary>
public static class Showers
{
    public static Holder AddShower(this Stage room, float x, float y)
    {
        Piece shower = room.Stand("Shower", x, y, shadow: 130);
        Piece head = shower.Put(ShowerHead, -48, -276);
        shower.Put(ShowerTray).Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -16);

        Piece water = shower.Thing("Water", 20, -462).IgnoredByFingers();
        Switch running = shower.AddTap(head, water, Sounds.Water.Shower, volume: 0.6f).Rains(water, length: 4);
        running.Streams(Puff.Drops, 20, -20, perSecond: 8).Streams(Puff.Steam, 20, -330);

        shower.Shelf(-104, 104, -16).MadeOf(Grounds.Water);
        Holder place = shower.Footing(20, -16).Sounding(Sounds.Water.Splash);
        shower.Thing("Rail", 0, -344).Curtain();
        return place;
    }

    /// <summary>While it is on, water falls from there, so many pictures long, and washes whatever it meets.</summary>
    internal static Switch Rains(this Switch running, Piece water, int length)
    {
        const float PICTURE = 106;

        Piece rain = water.Thing("Rain");
        for (int i = 0; i < length; i++)
            running.Flickers(rain.Put(ShowerWater, 0, i * PICTURE), 0.09f, ShowerWater, ShowerWater2, ShowerWater3);
        TriggerEvents sensor = water.Thing("Reach", 0, length * PICTURE / 2)
            .Sensor(1, Board.Units(length * PICTURE), LayerTable.CHARACTER_INTERACTIVE, LayerTable.OBJECT_INTERACTIVE);
        sensor.AddVisitors().AreSprayed(by: water);
        running.TurnedOff.Does(sensor.Clear);
        return running;
    }

    // The drawn-back picture is as wide as the rail, but only its cloth may take a finger.
    private static void Curtain(this Piece rail)
    {
        Piece open = rail.Put(ShowerCurtainOpen).TouchArea(-90, 165, 60, 340);
        Piece closed = rail.Put(ShowerCurtainClosed);
        rail.Switch().PulledAlong(Vector2.UnitX, open, closed).Opens(open, closed, DoorSounds.Curtain.Reversed);
    }
}
