namespace Content.Rides;

/// <summary>What the rides have in common.</summary>
public static class Riding
{
    private const float A_RIDE = 9; // seconds

    /// <summary>A switch that goes off by itself when the ride is over.</summary>
    public static Switch RideSwitch(this Piece piece)
    {
        Switch ride = piece.Switch();
        ride.Lasts(A_RIDE);
        return ride;
    }
}
