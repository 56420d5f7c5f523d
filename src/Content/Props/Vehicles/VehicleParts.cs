namespace Content.Vehicles;

/// <summary>
/// Adds what most vehicles have inside: a cabin with seats, and a horn. Add them after the picture of the vehicle's back, and before that
/// of its front, which hides the lower half of whoever sits there.
/// </summary>
public static class VehicleParts
{
    /// <summary>
    /// How far the roof of a car or a fire engine is above its seats, in pixels. A seat that <see cref="Holder.HidesAbove"/> this hides
    /// whatever part of a hat would stick out.
    /// </summary>
    internal const float LOW_ROOF = 271;

    private const float PASSENGER_SCALE = 0.84f; // in full size, people with much hair would stick out of the roof

    /// <summary>Adds a part for the seats, in which people are drawn a little smaller.</summary>
    public static Piece AddPassengerCabin(this Piece vehicle) => vehicle.AddGroup("Cabin", 0, -18).Scaled(PASSENGER_SCALE);

    /// <summary>
    /// Adds a seat beside a door or a window. Whatever its passenger holds in the hand on that side would stick out through the glass. So
    /// it goes into the other hand, or falls down if that hand isn't free.
    /// </summary>
    /// <param name="outer">
    /// The side of the passenger on which the glass is. People face us, so at the left end of a vehicle it is their right side.
    /// </param>
    /// <param name="y">The height of the passenger's hips. By default, a baby can look out of a car's window.</param>
    public static Holder AddCabSeat(this Piece vehicle, float x, Side outer, float y = -98)
    {
        Holder seat = vehicle.AddSeat(x, y);
        SocketElementsHandler emptyingOuterHand = seat.Add<SocketElementsHandler>();
        emptyingOuterHand.context = SocketElementsHandler.ContextType.OnReceiving;
        emptyingOuterHand.activatingTags = seat.Socket.tags;
        emptyingOuterHand.modules =
            [new() { tags = [Figure.HandTag(outer)!], effectType = SocketElementsHandlerModule.EffectType.Discard }];
        return seat;
    }

    /// <summary>Adds an area that sounds the horn at a touch. The position is its middle.</summary>
    public static void AddHorn(this Piece vehicle, float x, float y, SoundAsset sound) =>
        vehicle.AddGroup("Horn", x, y).TouchArea(0, 0, width: 70, height: 90)
            .Pressed().Sounds(sound).Wobbles(vehicle).Puffs(Puff.Notes, 20, -20);
}
