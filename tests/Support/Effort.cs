namespace Support;

/// <summary>How hard the game is used. Left alone, briefly and always alike; <c>scripts/hard-use</c> raises them.</summary>
public static class Effort
{
    public static int Seed => Read("TALLOWAY_SEED", 1);

    public static int Moves => Read("TALLOWAY_MOVES", 2500);

    public static int MutationRounds => Read("TALLOWAY_MUTATION_ROUNDS", 400);

    public static int Kills => Read("TALLOWAY_KILLS", 3);

    public static int DamagedFolders => Read("TALLOWAY_DAMAGED_FOLDERS", 8);

    public static int WindowSeconds => Read("TALLOWAY_WINDOW_SECONDS", 0);

    private static int Read(string name, int otherwise) =>
        int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : otherwise;
}
