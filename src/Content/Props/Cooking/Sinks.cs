using Content.Water;
using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A kitchen sink, in which dishes lie in water and over which cups are emptied, with a curtain below.</summary>
public static class Sinks
{
    /// <returns>The basin, and the shelf behind the curtain.</returns>
    public static (Holder Basin, Surface Under) AddSink(this Piece units)
    {
        Piece sink = units.Thing("Sink").Layers(SinkBack);
        sink.AddTap();
        sink.AddTippingPlace(-250);
        Holder basin = sink.Layers(SinkWater).Container(0, -152, width: 176).For(4).Sounding(Sounds.Water.Splash);
        basin.Given.Puffs(Puff.Drops);
        sink.Put(SinkFront).Answers(Sounds.Water.Bubbles);

        Switch drawnBack = sink.Door(SinkCurtainClosed, SinkCurtainOpen, sounds: DoorSounds.Curtain);
        Surface under = sink.Shelf(-56, 56, -22);
        drawnBack.Shows(under);
        return (basin, under);
    }

    private static void AddTap(this Piece sink)
    {
        Piece water = sink.Thing("Water", 0, -232);
        water.Put(WaterStream).Scaled(1, 0.72f);
        water.Put(WaterSplash2, 0, 74);
        Piece tap = sink.Thing("Tap", 54, -170);
        tap.Put(Tap, -54, 170);
        sink.AddTap(tap, water, Sounds.Water.Running).Lasts(Taps.A_FILL);
    }
}
