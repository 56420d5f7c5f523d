namespace Content.Vehicles;

/// <summary>What vehicles are put together from. People sit between their backs and their fronts.</summary>
public static class VehicleParts
{
    private const float UNDER_THE_ROOF = 0.84f; // of a passenger's size: the biggest hair stays inside

    /// <summary>How far above its seats a car or a fire engine has its roof, out of which no hat may stick.</summary>
    internal const float LOW_ROOF = 271;

    public static Piece Cabin(this Piece vehicle) => vehicle.Thing("Cabin", 0, -18).Scaled(UNDER_THE_ROOF);

    /// <summary>What the outer hand holds would poke through the glass: it goes into the inner one, if that is free.</summary>
    /// <param name="y">High enough for a baby to look out of the window.</param>
    public static Holder CabSeat(this Piece vehicle, float x, Side outer, float y = -98)
    {
        Holder seat = vehicle.Seat(x, y);
        SocketElementsHandler cramped = seat.Add<SocketElementsHandler>();
        cramped.context = SocketElementsHandler.ContextType.OnReceiving;
        cramped.activatingTags = seat.Socket.tags;
        cramped.modules = [new() { tags = [Figure.Hand(outer)!], effectType = SocketElementsHandlerModule.EffectType.Discard }];
        return seat;
    }

    public static void Horn(this Piece vehicle, float x, float y, SoundAsset sound) =>
        vehicle.Thing("Horn", x, y).TouchArea(0, 0, 70, 90).Pressed().Sounds(sound).Wobbles(vehicle).Puffs(Puff.Notes, 20, -20);
}
