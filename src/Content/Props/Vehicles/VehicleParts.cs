namespace Content.Vehicles;

/// <summary>What most vehicles have inside: a cabin with seats, and a horn. Add it between a vehicle's back and its front.</summary>
public static class VehicleParts
{
    /// <summary>How far above its seats a car or a fire engine has its roof, in pixels. No hat may stick out of it.</summary>
    internal const float LOW_ROOF = 271;

    private const float PASSENGER_SCALE = 0.84f; // or the biggest hair would stick out of the roof

    /// <summary>Adds the part for the seats. All who sit in it are drawn a little smaller.</summary>
    public static Piece AddPassengerCabin(this Piece vehicle) => vehicle.Thing("Cabin", 0, -18).Scaled(PASSENGER_SCALE);

    /// <summary>
    /// Adds a seat beside a door or a window. What its passenger holds in the outer hand would stick out through the glass: the other
    /// hand takes it, if that is free.
    /// </summary>
    /// <param name="outer">The side on which the glass is.</param>
    /// <param name="y">By default, so high that a baby looks out of a car's window.</param>
    public static Holder AddCabSeat(this Piece vehicle, float x, Side outer, float y = -98)
    {
        Holder seat = vehicle.Seat(x, y);
        SocketElementsHandler emptyingOuterHand = seat.Add<SocketElementsHandler>();
        emptyingOuterHand.context = SocketElementsHandler.ContextType.OnReceiving;
        emptyingOuterHand.activatingTags = seat.Socket.tags;
        emptyingOuterHand.modules =
            [new() { tags = [Figure.HandTag(outer)!], effectType = SocketElementsHandlerModule.EffectType.Discard }];
        return seat;
    }

    /// <summary>Adds a place that sounds the horn at a touch.</summary>
    public static void AddHorn(this Piece vehicle, float x, float y, SoundAsset sound) =>
        vehicle.Thing("Horn", x, y).TouchArea(0, 0, width: 70, height: 90)
            .Pressed().Sounds(sound).Wobbles(vehicle).Puffs(Puff.Notes, 20, -20);
}
