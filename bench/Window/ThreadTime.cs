using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// The processor time of the current thread. Unlike a clock, it doesn't go on while other programs use the processor. On other systems than
/// Linux, a clock is used nevertheless.
/// </summary>
internal static partial class ThreadTime
{
    private const int CLOCK_THREAD_CPUTIME_ID = 3;

    /// <summary>The time since some fixed moment. Only differences mean anything.</summary>
    public static double Milliseconds => OperatingSystem.IsLinux() && GetTime(CLOCK_THREAD_CPUTIME_ID, out TimeSpec time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    private readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
