using System.Globalization;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Framework.Utility;

/// <summary>Lets developers measure how long a piece of code takes.</summary>
public static class ActionExtensions
{
    public static TimeSpan MeasureTime(this Action method)
    {
        GC.Collect(); // otherwise, garbage of earlier code could be collected while the time is measured
        long start = Stopwatch.GetTimestamp();
        method();
        return Stopwatch.GetElapsedTime(start);
    }

    /// <summary>Measures how long a piece of code takes, and logs that.</summary>
    /// <param name="message">The start of the line in the log.</param>
    /// <param name="context">The object that the line names as its subject.</param>
    public static TimeSpan MeasureTime(this Action method, object? message, Object? context)
    {
        TimeSpan elapsed = method.MeasureTime();
        string start = message is null ? "" : $"{message}  ";
        string milliseconds = elapsed.TotalMilliseconds.ToString(CultureInfo.InvariantCulture);
        Log.Information($"{start}Elapsed miliseconds: {milliseconds}", context);
        return elapsed;
    }
}
