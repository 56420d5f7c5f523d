using Content.Water;
using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A kitchen sink with a curtain below. Its tap fills vessels and the basin, in which dishes are washed and babies sit.</summary>
public static class Sinks
{
    // Pixels from the foot of the sink.
    private const float BASIN_WIDTH = 176;
    private const float BOTTOM_Y = -112; // of the basin
    private const float TAP_X = 54;
    private const float TAP_Y = -170;

    private static readonly LiquidLook _inBasin = new(BasinLiquid, BasinSurface, Foam: null, Level: 56);

    /// <returns>The basin, and the shelf behind the curtain.</returns>
    public static (Holder Basin, Surface Under) AddSink(this Piece units)
    {
        // From the back to the front: water is drawn behind the tap, and dishes behind the basin's front.
        Piece sink = units.AddGroup("Sink").Layers(Pictures.Kitchen.SinkBack, BasinBack);
        ParticleSystemEntity stream = sink.AddStream(0, -232, fall: 124);
        LiquidItem bowl = sink.AddBowl();
        Piece tap = sink.AddGroup("Tap", TAP_X, TAP_Y);
        tap.Put(Pictures.Kitchen.Tap, -TAP_X, -TAP_Y); // this picture has its pivot at the foot of the sink
        Holder basin = sink.AddPlacesInBasin();
        Holder underTap = sink.UnderTap(0, BOTTOM_Y, width: 180);
        Switch running = sink.Fills(bowl, tap, stream, underTap, 0, -160);
        running.Washes(basin, basin.Received);

        Piece front = sink.AddGroup("Front").Layers(BasinFront);
        front.Put(BasinGlints).IgnoredByFingers(); // otherwise no finger would reach through the basin's window
        front.WobblesWhenPressed(Sounds.Water.Bubbles);
        return (basin, sink.AddShelfBehindCurtain());
    }

    /// <summary>Adds the water in the basin. There is none until the tap runs.</summary>
    private static LiquidItem AddBowl(this Piece sink)
    {
        LiquidItem bowl = sink.Add<LiquidItem>();
        bowl.maxVolume = LiquidItemBase.LARGE_VOLUME_VALUE;
        bowl.amount = 0;
        _inBasin.AddTo(sink, bowl, -98);
        return bowl;
    }

    /// <summary>Adds a seat for a baby in the basin, and a place for dishes.</summary>
    /// <returns>The place for dishes.</returns>
    private static Holder AddPlacesInBasin(this Piece sink)
    {
        Holder bath = sink.AddSeat(0, BOTTOM_Y, BASIN_WIDTH).TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING_BABY)
            .ReceivesWithSound(Sounds.Water.Splash);
        Holder dishes = sink.AddContainer(0, BOTTOM_Y, BASIN_WIDTH).Capacity(4).ReceivesWithSound(Sounds.Water.Splash);
        dishes.GivenByFinger.Puffs(Puff.Drops, 0, -50);
        bath.GivenByFinger.Puffs(Puff.Drops, 0, -50);
        return dishes;
    }

    private static Surface AddShelfBehindCurtain(this Piece sink)
    {
        Piece curtain = sink.AddGroup("Curtain");
        Piece drawn = curtain.Put(Pictures.Kitchen.SinkCurtainClosed);
        Piece aside = curtain.Put(Pictures.Kitchen.SinkCurtainOpen);
        Switch drawnBack = curtain.AddSwitch().PulledAlong(-Vector2.UnitX, drawn, aside).Opens(drawn, aside, DoorSounds.Curtain);
        Surface shelf = sink.AddShelf(left: -56, right: 56, y: -22);
        drawnBack.Shows(shelf);
        return shelf;
    }
}
