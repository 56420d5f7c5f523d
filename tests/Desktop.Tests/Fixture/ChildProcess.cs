using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>A program that a test has started, with all that the program has printed so far. Disposing ends the program.</summary>
public sealed class ChildProcess : IDisposable
{
    private readonly ConcurrentQueue<string> _output = new();
    private readonly ConcurrentQueue<string> _errors = new();
    private readonly List<Thread> _readers = [];
    private readonly Process _process;

    /// <param name="display">The X display that the program is to use, or null for none.</param>
    public ChildProcess(string? display, string program, params IEnumerable<string> arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display;
        start.Environment["WAYLAND_DISPLAY"] = null;
        try
        {
            _process = Process.Start(start)!;
        }
        catch (Win32Exception error)
        {
            throw new InvalidOperationException($"'{program}' cannot be started. ./test installs it.", error);
        }
        Collect(_process.StandardOutput, _output);
        Collect(_process.StandardError, _errors);
    }

    /// <summary>The program that runs .NET programs.</summary>
    public static string Dotnet => Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";

    public IReadOnlyCollection<string> Output => _output;

    public IReadOnlyCollection<string> Errors => _errors;

    public bool HasEnded => _process.HasExited;

    /// <summary>All that the program has printed, for the message of a failed assertion.</summary>
    public string Transcript => string.Join('\n', _output.Concat(_errors));

    /// <summary>Starts a .NET program that was built beside the tests.</summary>
    public static ChildProcess StartBuilt(string? display, Type typeInProgram, params IEnumerable<string> arguments)
    {
        string[] command = [typeInProgram.Assembly.Location, .. arguments];

        // The program must not inherit two things of this process: that tests in the background ignore Ctrl-C, and how the heap is set up.
        return OperatingSystem.IsLinux()
            ? new ChildProcess(display, "env", ["--default-signal", $"--unset={OneHeap.SETTING}", Dotnet, .. command])
            : new ChildProcess(display, Dotnet, command);
    }

    /// <summary>Waits for the program's end, and returns its exit code.</summary>
    public int WaitForExit()
    {
        Assert.True(_process.WaitForExit(Patience.Limit), $"{_process.StartInfo.FileName} does not end.\n{Transcript}");
        foreach (Thread reader in _readers) reader.Join(Patience.Limit);
        return _process.ExitCode;
    }

    /// <summary>Fails if the program has printed any error, and shows all that it has printed.</summary>
    public void AssertReportedNoError() => Assert.True(_errors.IsEmpty, Transcript);

    /// <summary>Ends the program at once, without any chance to clean up.</summary>
    public void Kill()
    {
        _process.Kill();
        WaitForExit();
    }

    /// <summary>Sends a signal to the program.</summary>
    /// <param name="signal">Such as "TERM", which asks the program to end.</param>
    public void Send(string signal)
    {
        using var kill = new ChildProcess(null, "sh", "-c", $"kill -{signal} {_process.Id}");
        kill.WaitForExit();
    }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit(Patience.Limit);
        _process.Dispose();
    }

    /// <summary>Reads all lines of a stream in a thread of its own. Those of the pool may be held up by tests that wait.</summary>
    private void Collect(StreamReader stream, ConcurrentQueue<string> lines)
    {
        var reader = new Thread(() =>
        {
            while (stream.ReadLine() is { } line) lines.Enqueue(line);
        });
        reader.IsBackground = true;
        reader.Start();
        _readers.Add(reader);
    }
}
