using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>A program started by a test, with what it has printed so far. Disposing ends it.</summary>
public sealed class ChildProcess : IDisposable
{
    private readonly ConcurrentQueue<string> _output = new();
    private readonly ConcurrentQueue<string> _errors = new();
    private readonly List<Thread> _readers = [];
    private readonly Process _process;

    /// <param name="display">The X display that it is to use, or null for none.</param>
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

    public static string Dotnet => Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";

    public IReadOnlyCollection<string> Output => _output;

    public IReadOnlyCollection<string> Errors => _errors;

    public bool HasEnded => _process.HasExited;

    public string Transcript => string.Join('\n', _output.Concat(_errors));

    /// <summary>Starts a .NET program that was built beside the tests.</summary>
    public static ChildProcess StartBuilt(string? display, Type typeInProgram, params IEnumerable<string> arguments)
    {
        string[] command = [typeInProgram.Assembly.Location, .. arguments];
        // It would take over that tests in the background ignore Ctrl-C, and that this process may have arranged its heap.
        return OperatingSystem.IsLinux()
            ? new ChildProcess(display, "env", ["--default-signal", $"--unset={OneHeap.SETTING}", Dotnet, .. command])
            : new ChildProcess(display, Dotnet, command);
    }

    /// <summary>Waits for its end and gives its exit code.</summary>
    public int WaitForExit()
    {
        Assert.True(_process.WaitForExit(Patience.Limit), $"{_process.StartInfo.FileName} does not end.\n{Transcript}");
        foreach (Thread reader in _readers) reader.Join(Patience.Limit);
        return _process.ExitCode;
    }

    /// <summary>If it did, all that it said is shown.</summary>
    public void AssertReportedNoError() => Assert.True(_errors.IsEmpty, Transcript);

    /// <summary>Ends it at once, without any chance to clean up.</summary>
    public void Kill()
    {
        _process.Kill();
        WaitForExit();
    }

    /// <param name="signal">Such as "TERM".</param>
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

    // Threads of their own: a waiting test may be holding up the pool's.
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
