using Content.Water;
using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A kitchen sink with a curtain below. Its tap fills vessels and the basin, in which dishes are washed and babies sit.</summary>
public static class Sinks
{
    // Pixels from the foot of the sink.
    private const float BASIN_WIDTH = 176;
    private const float BASIN_BOTTOM_Y = -112;
    private const float WATER_BOTTOM_Y = -98;
    private const float BASIN_OPENING_Y = -160;
    private const float HANDLE_X = 54;
    private const float HANDLE_Y = -170;
    private const float STREAM_Y = -232; // where the water leaves the tap

    private static readonly LiquidLook _inBasin = new(BasinLiquid, BasinSurface, Foam: null, Level: 56);

    /// <param name="kitchenUnits">The row of kitchen units of which the sink becomes a part.</param>
    /// <returns>The basin, and the shelf behind the curtain.</returns>
    public static (Holder Basin, Surface Under) AddSink(this Piece kitchenUnits)
    {
        // From the back to the front: water is drawn behind the tap, and dishes behind the basin's front.
        Piece sink = kitchenUnits.AddGroup("Sink").Layers(Pictures.Kitchen.SinkBack, BasinBack);
        ParticleSystemEntity stream = sink.AddStream(0, STREAM_Y, fall: 124);
        LiquidItem water = sink.AddWater();
        Piece tap = sink.AddGroup("Tap", HANDLE_X, HANDLE_Y);
        tap.Put(Pictures.Kitchen.Tap, -HANDLE_X, -HANDLE_Y); // this picture has its pivot at the foot of the sink
        Holder basin = sink.AddPlacesInBasin();
        Holder underTap = sink.UnderTap(0, BASIN_BOTTOM_Y, width: 180);
        Switch running = sink.Fills(water, tap, stream, underTap, x: 0, BASIN_OPENING_Y);
        running.WashesWhileOn(basin, basin.Received); // what is in the basin, and what comes into it while the water runs

        Piece front = sink.AddGroup("Front").Layers(BasinFront);
        front.Put(BasinGlints).IgnoredByFingers(); // otherwise no finger would reach through the basin's window
        front.WobblesWhenPressed(Sounds.Water.Bubbles);
        return (basin, sink.AddShelfBehindCurtain());
    }

    /// <summary>Adds the water in the basin. There is none until the tap runs.</summary>
    private static LiquidItem AddWater(this Piece sink)
    {
        LiquidItem water = sink.Add<LiquidItem>();
        water.maxVolume = LiquidItemBase.LARGE_VOLUME_VALUE;
        water.amount = 0;
        _inBasin.AddTo(sink, water, WATER_BOTTOM_Y);
        return water;
    }

    /// <summary>Adds a seat for a baby in the basin, and a place for dishes.</summary>
    /// <returns>The place for dishes.</returns>
    private static Holder AddPlacesInBasin(this Piece sink)
    {
        Holder seat = sink.AddSeat(0, BASIN_BOTTOM_Y, BASIN_WIDTH).TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING_BABY)
            .ReceivesWithSound(Sounds.Water.Splash);
        Holder dishes = sink.AddContainer(0, BASIN_BOTTOM_Y, BASIN_WIDTH).Capacity(4).ReceivesWithSound(Sounds.Water.Splash);
        dishes.GivenByFinger.Puffs(Puff.Drops, 0, -50);
        seat.GivenByFinger.Puffs(Puff.Drops, 0, -50);
        return dishes;
    }

    private static Surface AddShelfBehindCurtain(this Piece sink)
    {
        Piece curtain = sink.AddGroup("Curtain");
        Piece drawn = curtain.Put(Pictures.Kitchen.SinkCurtainClosed);
        Piece aside = curtain.Put(Pictures.Kitchen.SinkCurtainOpen);
        Switch drawnBack = curtain.AddSwitch().PulledAlong(-Vector2.UnitX, drawn, aside).Opens(drawn, aside, DoorSounds.Curtain);
        Surface shelf = sink.AddShelf(left: -56, right: 56, y: -22);
        drawnBack.Shows(shelf); // behind the shut curtain, no finger finds what lies there
        return shelf;
    }
}
