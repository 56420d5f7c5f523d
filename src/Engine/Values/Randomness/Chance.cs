namespace Engine;

/// <summary>The game's one source of chance; a test seeds it to hold it still.</summary>
public static class Chance
{
    private static Dice _dice = new(Environment.TickCount);

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => _dice.Value;

    public static Vector2 InsideUnitCircle => _dice.InsideUnitCircle;

    public static void Seed(int seed) => _dice = new Dice(seed);

    /// <inheritdoc cref="Dice.Range(float, float)"/>
    public static float Range(float from, float to) => _dice.Range(from, to);

    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int from, int below) => _dice.Range(from, below);
}
