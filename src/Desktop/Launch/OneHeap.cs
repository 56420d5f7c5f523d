using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Linux's C library keeps several heaps unless it is told otherwise before the process starts. <see cref="NativeHeap.Arrange"/>
/// comes too late for those of the runtime's own threads, which later threads share out: <see cref="NativeHeap.Trim"/> does not
/// reach their free ends, so they swell by some 25 MB in the first ten minutes.
/// </summary>
public static partial class OneHeap
{
    public const string SETTING = "MALLOC_ARENA_MAX";

    /// <summary>Starts this program anew, as the same process, if it has more than one. Does nothing on other systems.</summary>
    public static void Ensure()
    {
        if (!OperatingSystem.IsLinux() || Debugger.IsAttached || Environment.GetEnvironmentVariable(SETTING) is not null) return;
        string?[] arguments = File.ReadAllText("/proc/self/cmdline").Split('\0');
        arguments[^1] = null; // what follows the last 0 byte; the list ends so too
        SetVariable(SETTING, "1", 1);
        Execute("/proc/self/exe", arguments); // returns only if it fails, and the game runs well without
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrites);

    [LibraryImport("libc", EntryPoint = "execv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Execute(string program, string?[] arguments);
}
