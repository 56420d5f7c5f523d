namespace Content.Cooking;

/// <summary>What all machines have in common whose taps run for a while after a touch, and fill the cups below them.</summary>
internal static class PouringTaps
{
    /// <summary>How much of a large cup runs out of a tap in a second.</summary>
    public const float FILLING_SPEED = 0.1f;

    private const float POURING_SECONDS = 3; // after a touch

    /// <summary>Adds the component that makes the taps run. The caller gives it its taps.</summary>
    public static LiquidPouringMachine AddPouringMachine(this Piece machine)
    {
        LiquidPouringMachine pouring = machine.Add<LiquidPouringMachine>();
        pouring.fillingSpeed = FILLING_SPEED;
        pouring.workDuration = POURING_SECONDS;
        return pouring;
    }

    /// <summary>Makes a tap for that component.</summary>
    /// <param name="button">What is touched to make the tap run; null if the caller sets this later.</param>
    /// <param name="cupPlace">The place below the tap.</param>
    public static LiquidPouringMachine.JuiceTap NewTap(Clickable? button, Holder cupPlace, ParticleSystemEntity stream, Color drink) => new()
    {
        clickable = button,
        socket = cupPlace.Socket,
        particleSystem = stream,
        color = drink,
        withoutCupPouringSound = Sounds.Water.Running,
        withCupPouringSound = Sounds.Water.Pouring,
    };
}
