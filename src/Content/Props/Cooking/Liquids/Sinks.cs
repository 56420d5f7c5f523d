using Content.Water;
using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A kitchen sink with a curtain below. Its tap fills vessels and the basin, in which dishes are washed and babies sit.</summary>
public static class Sinks
{
    private static readonly LiquidLook _inBasin = new(BasinLiquid, BasinSurface, null, 56);

    /// <returns>The basin, and the shelf behind the curtain.</returns>
    public static (Holder Basin, Surface Under) AddSink(this Piece units)
    {
        Piece sink = units.Thing("Sink").Layers(Pictures.Kitchen.SinkBack, BasinBack);
        ParticleSystemEntity water = sink.Stream(0, -232, fall: 124);
        LiquidItem bowl = sink.Add<LiquidItem>();
        bowl.maxVolume = LiquidItemBase.LARGE_VOLUME_VALUE;
        bowl.amount = 0;
        _inBasin.AddTo(sink, bowl, -98);

        Piece tap = sink.Thing("Tap", 54, -170);
        tap.Put(Pictures.Kitchen.Tap, -54, 170);
        Holder bath = sink.Seat(0, -112, width: 176).Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY).Sounding(Sounds.Water.Splash);
        Holder basin = sink.Container(0, -112, width: 176).Capacity(4).Sounding(Sounds.Water.Splash);
        foreach (Holder wet in new Holder[] { basin, bath }) wet.GivenByFinger.Puffs(Puff.Drops, 0, -50);
        sink.Fills(bowl, tap, water, sink.UnderTap(0, -112, 180), 0, -160).Washes(basin, basin.Received);
        Piece front = sink.Thing("Front").Layers(BasinFront);
        front.Put(BasinGlints).IgnoredByFingers(); // otherwise no finger would reach through the basin's window
        front.Answers(Sounds.Water.Bubbles);

        Piece curtain = sink.Thing("Curtain");
        Piece drawn = curtain.Put(Pictures.Kitchen.SinkCurtainClosed);
        Piece aside = curtain.Put(Pictures.Kitchen.SinkCurtainOpen);
        Switch drawnBack = curtain.Switch().PulledAlong(-Vector2.UnitX, drawn, aside).Opens(drawn, aside, DoorSounds.Curtain);
        Surface under = sink.Shelf(left: -56, right: 56, y: -22);
        drawnBack.Shows(under);
        return (basin, under);
    }
}
