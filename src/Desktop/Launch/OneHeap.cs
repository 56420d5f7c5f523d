using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Starts the program with a single heap in Linux's C library. By default each thread may have one of its own. Memory that is free at the
/// end of such a heap never goes back to the system, so the process would grow by some 25 MB in the first ten minutes.
/// </summary>
/// <remarks>
/// <see cref="NativeHeap.Configure"/> asks for a single heap too, but when it is called, the threads of the .NET runtime already have
/// theirs. Only an environment variable, set before the process starts, works for those as well.
/// </remarks>
public static partial class OneHeap
{
    public const string SETTING = "MALLOC_ARENA_MAX";

    /// <summary>
    /// Replaces the running program by a fresh start of itself, in the same process, if the variable is not set. Does nothing on other
    /// systems, and under a debugger, which would lose the program.
    /// </summary>
    public static void RestartIfNeeded()
    {
        if (!OperatingSystem.IsLinux() || Debugger.IsAttached || Environment.GetEnvironmentVariable(SETTING) is not null) return;

        string?[] arguments = File.ReadAllText("/proc/self/cmdline").Split('\0');
        arguments[^1] = null; // the file ends with a 0, so the last part is empty; the list for "execv" has to end with null
        SetVariable(SETTING, "1", overwrites: 1);
        Execute("/proc/self/exe", arguments); // returns only if it fails, and then the game runs on with several heaps
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrites);

    [LibraryImport("libc", EntryPoint = "execv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Execute(string program, string?[] arguments);
}
