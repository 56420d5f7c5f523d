namespace Support;

/// <summary>
/// Says how long tests go on that use the game by chance. Normally that is short, and always the same. <c>scripts/hard-use</c> sets higher
/// numbers, by environment variables.
/// </summary>
public static class Effort
{
    /// <summary>Other seeds lead to other moves and other damage.</summary>
    public static int Seed => Read("TALLOWAY_SEED", byDefault: 1);

    /// <summary>How many moves a test makes that plays like a toddler.</summary>
    public static int Moves => Read("TALLOWAY_MOVES", byDefault: 2500);

    /// <summary>How many damaged copies of a file are read.</summary>
    public static int MutationRounds => Read("TALLOWAY_MUTATION_ROUNDS", byDefault: 400);

    /// <summary>How often the program is killed while it runs.</summary>
    public static int Kills => Read("TALLOWAY_KILLS", byDefault: 3);

    /// <summary>How many damaged save folders are opened.</summary>
    public static int DamagedFolders => Read("TALLOWAY_DAMAGED_FOLDERS", byDefault: 8);

    /// <summary>How long the game is played in a real window; 0 for not at all.</summary>
    public static int WindowSeconds => Read("TALLOWAY_WINDOW_SECONDS", byDefault: 0);

    private static int Read(string name, int byDefault) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : byDefault;
}
