namespace Content.Rides;

/// <summary>Makes the switches of roundabouts and other rides.</summary>
public static class Riding
{
    private const float RIDE_SECONDS = 9;

    /// <summary>Adds a switch that is on during a ride. It goes off by itself when the ride is over.</summary>
    public static Switch AddRideSwitch(this Piece piece)
    {
        Switch ride = piece.AddSwitch();
        ride.TurnsOffAfter(RIDE_SECONDS);
        return ride;
    }
}
