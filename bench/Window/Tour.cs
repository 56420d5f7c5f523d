using System.Diagnostics;
using System.Text.Json;
using Content;
using Desktop;

namespace Bench;

/// <summary>
/// Measures changes of rooms and memory in the real window. The tour visits every place for the first time, slides along the last one,
/// visits every place again, and then changes rooms many more times. It needs a process of its own, in which nothing was compiled or
/// allocated before.
/// </summary>
internal sealed class Tour(TimedWindow window)
{
    /// <summary>The option with which this program starts itself for a tour. The path of the file for the results follows.</summary>
    public const string ARGUMENT = "--walk";

    private const int FURTHER_CHANGES = 200;
    private const int CHANGES_PER_REPORT = FURTHER_CHANGES / 5;
    private const int TICKS_TO_SETTLE = 30; // within these, Housekeeper gives memory back
    private const int MEASURED_TICKS_AT_REST = 15;
    private const float SLIDING_SPEED = 1; // units a tick: as fast as a child can slide the room, two views a second

    private readonly Figures _figures = [];
    private int _changesWithPictureMissing;

    /// <summary>Runs the tour in a new process, and returns its results.</summary>
    public static Figures InNewProcess()
    {
        using var folder = new TemporaryFolder();
        string file = Path.Combine(folder.Path, "figures.json");
        using var process = Process.Start(Environment.ProcessPath!, [ARGUMENT, file]);
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"The tour ended with exit code {process.ExitCode}; see above.");
        return JsonSerializer.Deserialize<Figures>(File.ReadAllText(file))!;
    }

    /// <summary>Runs the tour in this process, and writes its results to a file.</summary>
    public static void WalkAndWrite(string file)
    {
        NativeHeap.Configure(); // as the game does
        using var window = new TimedWindow();
        File.WriteAllText(file, JsonSerializer.Serialize(new Tour(window).Walk()));
    }

    private Figures Walk()
    {
        GamePlaces.WaitForMenu(() => window.Tick());
        Settle();
        _figures["Memory.AtTheMenu"] = MemoryInUse();
        VisitEveryPlace("FirstVisits");
        _figures["Memory.AfterEveryPlace"] = MemoryInUse();
        SlideAlong();
        _figures["Memory.AfterASlide"] = MemoryInUse();
        VisitEveryPlace("Returns");
        _figures["Tour.PictureMissing"] = $"{_changesWithPictureMissing} of {2 * GamePlaces.All.Count}";
        MakeFurtherChanges();
        _figures["Memory.AfterFurtherChanges"] = MemoryInUse();
        return _figures;
    }

    /// <summary>Visits every place once, and prints a line about each.</summary>
    /// <param name="round">The first part of the names of the results.</param>
    private void VisitEveryPlace(string round)
    {
        Console.WriteLine($"\n{round,-12} objects | change: ticks, computing, longest tick (computing) | " +
            "at rest: tick, bytes, frame on all cores | memory");
        List<Visit> visits = [.. GamePlaces.All.Select(VisitPlace)];
        _figures[$"{round}.Computing"] = MedianAndWorst(visits, visit => visit.Change.Sum(tick => tick.Computing));
        _figures[$"{round}.LongestTick"] = MedianAndWorst(visits, visit => visit.Change.Max(tick => tick.Lasting));
        _figures[$"{round}.Frame"] = MedianAndWorst(visits, visit => visit.FrameOnAllCores);
    }

    private Visit VisitPlace(PlaceDefinition place)
    {
        List<TickCost> change = [];
        GamePlaces.GoTo(place, () => change.Add(window.Tick()));
        if (!PictureLoader.WasFrameComplete) _changesWithPictureMissing++;

        Settle();
        (TickCost[] rest, double frame) = MeasureAtRest();
        Console.WriteLine($"{place.Name,-12} {GamePlaces.ObjectCount,7} | " +
            $"{change.Count,13} {change.Sum(tick => tick.Computing),7:0} ms " +
            $"{change.Max(tick => tick.Lasting),10:0} ms {change.Max(tick => tick.Computing),8:0} ms | " +
            $"{Median(rest.Select(tick => tick.Computing)),10:0.0} ms {Median(rest.Select(tick => (double)tick.Bytes)),6} " +
            $"{frame,16:0} ms | {MemoryInUse()}");
        return new Visit(place.Name, change, frame);
    }

    /// <summary>
    /// Slides quickly along the place and back. Pictures must be loaded fast enough to be there when they come into view.
    /// </summary>
    private void SlideAlong()
    {
        List<TickCost> ticks = [];
        int framesWithPictureMissing = 0;
        GamePlaces.SlideToEndAndBack(SLIDING_SPEED, () =>
        {
            ticks.Add(window.Tick());
            if (!PictureLoader.WasFrameComplete) framesWithPictureMissing++;
        });
        _figures["Slide.Tick"] = $"median {Median(ticks.Select(tick => tick.Computing)):0.0} ms, " +
            $"worst {ticks.Max(tick => tick.Computing):0} ms";
        _figures["Slide.PictureMissing"] = $"{framesWithPictureMissing} of {ticks.Count}";
        Settle();
    }

    /// <summary>Changes rooms many times, as fast as possible, to see whether memory grows.</summary>
    private void MakeFurtherChanges()
    {
        for (var i = 0; i < FURTHER_CHANGES; i++)
        {
            GamePlaces.GoTo(GamePlaces.All[i % GamePlaces.All.Count], () => window.TickAtOnce());
            int changes = i + 1;
            if (changes % CHANGES_PER_REPORT == 0) Console.WriteLine($"{changes} further changes: {MemoryInUse()}");
        }
        Settle();
    }

    /// <summary>Waits until the game has come to rest.</summary>
    private void Settle()
    {
        for (var i = 0; i < TICKS_TO_SETTLE; i++) window.Tick();
    }

    /// <returns>Some ticks, and the average processor time of a frame in milliseconds, all threads together.</returns>
    private (TickCost[] Ticks, double FrameOnAllCores) MeasureAtRest()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        TickCost[] ticks = [.. Enumerable.Range(0, MEASURED_TICKS_AT_REST).Select(_ => window.Tick())];
        TimeSpan used = Environment.CpuUsage.TotalTime - before;
        return (ticks, used.TotalMilliseconds / MEASURED_TICKS_AT_REST);
    }

    private static string MemoryInUse() => $"{Environment.WorkingSet >> 20} MB";

    private static string MedianAndWorst(List<Visit> visits, Func<Visit, double> milliseconds) =>
        $"median {Median(visits.Select(milliseconds)):0} ms, worst {visits.Max(milliseconds):0} ms " +
        $"({visits.MaxBy(milliseconds)!.Name})";

    private static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }

    /// <summary>What was measured in one place.</summary>
    /// <param name="Name">The name of the place.</param>
    /// <param name="Change">The ticks from the request to go there until the loading screen had gone.</param>
    /// <param name="FrameOnAllCores">The processor time of a frame at rest, in milliseconds, all threads together.</param>
    private sealed record Visit(string Name, List<TickCost> Change, double FrameOnAllCores);
}
