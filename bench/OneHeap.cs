using System.Diagnostics;

namespace Bench;

/// <summary>Measures on one C heap, as <c>./play</c> runs the game: see <see cref="Desktop.NativeHeap.Arrange"/>.</summary>
internal static class OneHeap
{
    private const string VARIABLE = "MALLOC_ARENA_MAX";

    public static bool IsMissing => OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable(VARIABLE) is null;

    /// <summary>Runs this program once more, with it, and gives the exit code.</summary>
    public static int RunAgain(string[] arguments)
    {
        using Process again = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, arguments) { Environment = { [VARIABLE] = "1" } })!;
        again.WaitForExit();
        return again.ExitCode;
    }
}
