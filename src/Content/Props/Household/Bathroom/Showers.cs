using Content.Water;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A shower behind a curtain. A touch on its head turns the water on and off.</summary>
public static class Showers
{
    /// <summary>Adds the shower, with its foot at this position.</summary>
    /// <returns>The holder for the person who takes a shower.</returns>
    public static Holder AddShower(this Stage room, float x, float y)
    {
        Piece shower = room.AddFurniture("Shower", x, y, shadowRadius: 130);
        Piece head = shower.Put(ShowerHead, -48, -276);
        shower.Put(ShowerTray).Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -16);

        Piece water = shower.AddGroup("Water", 20, -462).IgnoredByFingers();
        Switch running = shower.AddTap(head, water, Sounds.Water.Shower, volume: 0.6f).Rains(water, pictureCount: 4);
        running.Streams(Puff.Drops, 20, -20, perSecond: 8).Streams(Puff.Steam, 20, -330);

        shower.AddShelf(left: -104, right: 104, y: -16).MadeOf(Grounds.Water);
        Holder place = shower.AddFoothold(20, -16).ReceivesWithSound(Sounds.Water.Splash);
        shower.AddGroup("Rail", 0, -344).AddCurtain();
        return place;
    }

    /// <summary>Makes water fall from the pivot of a piece while the switch is on. It washes whatever is under it.</summary>
    /// <param name="pictureCount">How far the water falls: by so many pictures, one below another.</param>
    internal static Switch Rains(this Switch running, Piece water, int pictureCount)
    {
        const float PICTURE_HEIGHT = 106; // pixels

        Piece rain = water.AddGroup("Rain");
        for (int i = 0; i < pictureCount; i++)
        {
            Piece section = rain.Put(ShowerWater, 0, i * PICTURE_HEIGHT);
            running.Animates(section, secondsEach: 0.09f, ShowerWater, ShowerWater2, ShowerWater3);
        }
        running.WashesBelow(water, fall: pictureCount * PICTURE_HEIGHT);
        return running;
    }

    /// <summary>Makes falling water wash the people and things that come under it.</summary>
    /// <param name="fall">How far the water falls, in pixels.</param>
    private static void WashesBelow(this Switch running, Piece water, float fall)
    {
        TriggerEvents sensor = water.AddGroup("Reach", 0, fall / 2)
            .AddSensor(widthInUnits: 1, Board.Units(fall), LayerTable.CHARACTER_INTERACTIVE, LayerTable.OBJECT_INTERACTIVE);
        sensor.AddVisitors().AreSprayed(by: water);
        running.TurnedOff.Does(sensor.Clear);
    }

    /// <summary>Adds a curtain that a finger draws along the rail.</summary>
    private static void AddCurtain(this Piece rail)
    {
        // The picture of the open curtain is as wide as the rail, but only the cloth at its left end takes touches.
        Piece open = rail.Put(ShowerCurtainOpen).TouchArea(-90, 165, width: 60, height: 340);
        Piece closed = rail.Put(ShowerCurtainClosed);
        Switch isClosed = rail.AddSwitch().PulledAlong(Vector2.UnitX, open, closed);
        isClosed.Hides(open).Shows(closed).PlaysDoorSounds(DoorSounds.Curtain.Reversed, open, closed);
    }
}
