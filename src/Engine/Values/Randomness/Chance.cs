namespace Engine;

/// <summary>
/// The random numbers of the game. All its code takes them from here, so that a test can set the seed and gets the same game again.
/// </summary>
public static class Chance
{
    private static Dice _dice = new(Environment.TickCount);

    /// <inheritdoc cref="Dice.Value"/>
    public static float Value => _dice.Value;

    /// <inheritdoc cref="Dice.InsideUnitCircle"/>
    public static Vector2 InsideUnitCircle => _dice.InsideUnitCircle;

    /// <summary>Starts a new series of random numbers, which is the same for the same seed.</summary>
    public static void Seed(int seed) => _dice = new Dice(seed);

    /// <inheritdoc cref="Dice.Range(float, float)"/>
    public static float Range(float from, float to) => _dice.Range(from, to);

    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int from, int below) => _dice.Range(from, below);
}
