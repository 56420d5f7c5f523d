using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>
/// The games of the family that are installed with this program. The file <c>apps.tsv</c> beside the program lists them: in each line
/// a game's identifier, a tab, and the name of its program without an ending.
/// </summary>
public static class AppList
{
    private static readonly Dictionary<string, string> _programs = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "apps.tsv"))
        .Select(line => line.Split('\t')).ToDictionary(app => app[0], app => app[1]);

    /// <summary>The identifiers of the games, such as "talloway.sea".</summary>
    public static IReadOnlyCollection<string> Installed => _programs.Keys;

    /// <summary>Starts a game in a process of its own. Logs a warning and returns false if this fails.</summary>
    /// <param name="whenEnded">Called on another thread when the game has ended.</param>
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

    /// <summary>Starts the program just as this one was started: by itself, or as a library that <c>dotnet</c> runs.</summary>
    private static ProcessStartInfo CommandFor(string program, IEnumerable<string> options)
    {
        string path = Path.Combine(AppContext.BaseDirectory, program);
        string thisProgram = Environment.ProcessPath!;
        return Path.GetFileNameWithoutExtension(thisProgram) == "dotnet"
            ? new ProcessStartInfo(thisProgram, [path + ".dll", .. options])
            : new ProcessStartInfo(path + Path.GetExtension(thisProgram), options);
    }
}
