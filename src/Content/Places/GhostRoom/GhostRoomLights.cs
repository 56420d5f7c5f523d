using Content.Lights;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>The lamps, the lanterns and the candles. They light up at nightfall and at a touch.</summary>
internal static class GhostRoomLights
{
    private const float FLAME_FRAME_SECONDS = 0.16f;

    public static void AddHauntedLights(this Stage room)
    {
        room.AddDimLamp(690);
        room.AddDimLamp(2522);
        room.AddPumpkinLantern(3386, 640, PumpkinLantern1Off, PumpkinLantern1On);
        room.AddPumpkinLantern(3580, 650, PumpkinLantern2Off, PumpkinLantern2On);
    }

    public static void AddHauntedCandle(this Surface shelf, float x) => shelf.AddToy(Candle, Stuff.Plastic, x).AddFlames((0, -62));

    public static void AddCandelabra(this Surface table, float x) =>
        table.AddToy(Candelabra, Stuff.Metal, x).AddFlames((-46, -132), (0, -142), (46, -132));

    /// <summary>Adds a lamp that leaves the room rather dark, so that the ghosts stand out.</summary>
    private static void AddDimLamp(this Stage room, float x)
    {
        Piece lamp = room.AddGroup("Lamp", x, 0);
        Switch night = lamp.AtNight();
        Switch lit = lamp.AddLamp(LampOff, LampOn, lightX: 0, lightY: 136, lightSize: 0.9f).Shows(lamp.AddRoomLight(amount: 0.1f));
        night.AlsoSwitches(lit);
    }

    private static void AddPumpkinLantern(this Stage room, float x, float y, Picture off, Picture on)
    {
        Toy pumpkin = room.AddToy(off, Stuff.Plant, x, y).SoundsWhenTapped(Sounds.Ghost.Giggle);
        pumpkin.Look.AddHeadwearHolders();
        Switch burning = pumpkin.ShinesAs(on);
        Moment kindled = burning.Kindled(0, -60, width: 120, height: 120); // by a candle that is held there
        kindled.TurnsOn(burning);
    }

    /// <summary>Gives a candle its flames. A tap lights them and puts them out, and so do nightfall and daybreak.</summary>
    /// <param name="wicks">The upper end of each wick. Only the first one takes and gives fire, and smokes.</param>
    private static void AddFlames(this Toy candle, params ReadOnlySpan<(float X, float Y)> wicks)
    {
        Piece fire = candle.Look.AddGroup("Fire").Glowing().IgnoredByFingers();
        foreach ((float x, float y) in wicks)
        {
            fire.Put(CandleGlow, x, y).MadeOfLight();
            Switch flickering = fire.Always();
            Piece flame = fire.Put(Flame1, x, y);
            flickering.Animates(flame, FLAME_FRAME_SECONDS, Flame1, Flame2, Flame3);
        }
        fire.LightsSurroundings(reachInUnits: 2.5f);

        Switch burning = candle.Root.AddSwitch().Shows(fire);
        (float firstX, float firstY) = wicks[0];
        candle.LightsOthers(burning, firstX, firstY);
        candle.Tapped.Flips(burning);
        candle.Root.AtNight().AlsoSwitches(burning);
        burning.TurnedOn.Sounds(Sounds.House.Ignite);
        burning.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, firstX, firstY);
    }
}
