using System.Globalization;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Framework.Utility;

/// <summary>Times a piece of code, for a developer's eyes.</summary>
public static class ActionExtensions
{
    public static TimeSpan MeasureTime(this Action method)
    {
        GC.Collect(); // so that earlier garbage is not collected on this code's time
        long began = Stopwatch.GetTimestamp();
        method();
        return Stopwatch.GetElapsedTime(began);
    }

    public static TimeSpan MeasureTime(this Action method, object? message, Object? context)
    {
        TimeSpan elapsed = method.MeasureTime();
        string milliseconds = elapsed.TotalMilliseconds.ToString(CultureInfo.InvariantCulture);
        Log.Information($"{(message is null ? "" : $"{message}  ")}Elapsed miliseconds: {milliseconds}", context);
        return elapsed;
    }
}
