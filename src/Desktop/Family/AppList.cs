using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>The games of the family that came with this program, and the program beside it that each of them is.</summary>
public static class AppList
{
    private static readonly Dictionary<string, string> _programs = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "apps.tsv"))
        .Select(line => line.Split('\t')).ToDictionary(app => app[0], app => app[1]);

    public static IReadOnlyCollection<string> Installed => _programs.Keys;

    /// <summary>False, with a line in the log, if its program cannot be started.</summary>
    /// <param name="whenEnded">Comes on another thread.</param>
    public static bool TryStart(string app, IEnumerable<string> options, Action whenEnded)
    {
        try
        {
            var process = new Process { StartInfo = CommandFor(_programs[app], options), EnableRaisingEvents = true };
            process.Exited += (_, _) =>
            {
                process.Dispose();
                whenEnded();
            };
            return process.Start();
        }
        catch (Exception error) when (error is Win32Exception or KeyNotFoundException)
        {
            Log.Warning($"The game '{app}' cannot be started. {error.Message}");
            return false;
        }
    }

    // The way that this program itself was started works for its neighbours too.
    private static ProcessStartInfo CommandFor(string program, IEnumerable<string> options)
    {
        string path = Path.Combine(AppContext.BaseDirectory, program);
        string self = Environment.ProcessPath!;
        return Path.GetFileNameWithoutExtension(self) == "dotnet"
            ? new ProcessStartInfo(self, [path + ".dll", .. options])
            : new ProcessStartInfo(path + Path.GetExtension(self), options);
    }
}
