using System.Diagnostics;
using System.Text.Json;
using Content;
using Desktop;

namespace Bench;

/// <summary>
/// Walks through every place in the real window: first visits, returns, and then many more changes. It needs a process
/// of its own, in which nothing has been compiled or allocated before.
/// </summary>
internal sealed class Tour(TimedWindow window)
{
    public const string ARGUMENT = "--walk";

    private const int FURTHER_CHANGES = 200;
    private const int TICKS_AT_REST = 15;
    private const int TICKS_TO_SETTLE = 30; // the housekeeper tidies in the midst of them
    private const float FLICK = 1; // units a tick: two views a second, as fast as a finger sends a room along

    private readonly Figures _figures = [];
    private int _unpainted;

    public static Figures InNewProcess()
    {
        using var folder = new TemporaryFolder();
        string file = Path.Combine(folder.Path, "figures.json");
        using var walk = Process.Start(Environment.ProcessPath!, [ARGUMENT, file]);
        walk.WaitForExit();
        if (walk.ExitCode != 0) throw new InvalidOperationException($"The tour ended with exit code {walk.ExitCode}; see above.");
        return JsonSerializer.Deserialize<Figures>(File.ReadAllText(file))!;
    }

    public static void WalkAndWrite(string file)
    {
        NativeHeap.Configure();
        using var window = new TimedWindow();
        File.WriteAllText(file, JsonSerializer.Serialize(new Tour(window).Walk()));
    }

    private static string Megabytes() => $"{Environment.WorkingSet >> 20} MB";

    private static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }

    private Figures Walk()
    {
        GamePlaces.WaitForMenu(() => window.Tick());
        Rest();
        _figures["Memory.AtTheMenu"] = Megabytes();
        VisitEveryPlace("FirstVisits");
        _figures["Memory.AfterEveryPlace"] = Megabytes();
        Slide();
        _figures["Memory.AfterASlide"] = Megabytes();
        VisitEveryPlace("Returns");

        for (var i = 1; i <= FURTHER_CHANGES; i++)
        {
            GamePlaces.GoTo(GamePlaces.All[(i - 1) % GamePlaces.All.Count], () => window.TickAtOnce());
            if (i % (FURTHER_CHANGES / 5) == 0) Console.WriteLine($"{i} further changes: {Megabytes()}");
        }
        Rest();
        _figures["Memory.AfterFurtherChanges"] = Megabytes();
        _figures["Tour.Unpainted"] = $"{_unpainted} of {2 * GamePlaces.All.Count}";
        return _figures;
    }

    private void Slide()
    {
        List<TickCost> ticks = [];
        int holes = 0;
        GamePlaces.SlideToEndAndBack(FLICK, () =>
        {
            ticks.Add(window.Tick());
            if (!PictureLoader.WasFrameComplete) holes++;
        });
        _figures["Slide.Tick"] = $"median {Median(ticks.Select(tick => tick.Computing)):0.0} ms, " +
            $"worst {ticks.Max(tick => tick.Computing):0} ms";
        _figures["Slide.Holes"] = $"{holes} of {ticks.Count}";
        Rest();
    }

    private void VisitEveryPlace(string round)
    {
        Console.WriteLine($"\n{round,-12} objects | change: ticks, computing, longest tick (computing) | " +
            "at rest: tick, bytes, frame on all cores | memory");
        List<Visit> visits = [.. GamePlaces.All.Select(VisitPlace)];
        _figures[$"{round}.Computing"] = Spread(visits, visit => visit.Change.Sum(tick => tick.Computing));
        _figures[$"{round}.LongestTick"] = Spread(visits, visit => visit.Change.Max(tick => tick.Lasting));
        _figures[$"{round}.Frame"] = Spread(visits, visit => visit.FrameOnAllCores);
    }

    private static string Spread(List<Visit> visits, Func<Visit, double> milliseconds) =>
        $"median {Median(visits.Select(milliseconds)):0} ms, worst {visits.Max(milliseconds):0} ms " +
        $"({visits.MaxBy(milliseconds)!.Name})";

    private Visit VisitPlace(PlaceDefinition place)
    {
        List<TickCost> change = [];
        GamePlaces.GoTo(place, () => change.Add(window.Tick()));
        if (!PictureLoader.WasFrameComplete) _unpainted++;

        (TickCost[] rest, double frame) = Rest();
        Console.WriteLine($"{place.Name,-12} {GamePlaces.ObjectCount,7} | " +
            $"{change.Count,13} {change.Sum(tick => tick.Computing),7:0} ms " +
            $"{change.Max(tick => tick.Lasting),10:0} ms {change.Max(tick => tick.Computing),8:0} ms | " +
            $"{Median(rest.Select(tick => tick.Computing)),10:0.0} ms {Median(rest.Select(tick => (double)tick.Bytes)),6} " +
            $"{frame,16:0} ms | {Megabytes()}");
        return new Visit(place.Name, change, frame);
    }

    private (TickCost[] Ticks, double FrameOnAllCores) Rest()
    {
        for (var i = 0; i < TICKS_TO_SETTLE; i++) window.Tick();
        TimeSpan before = Environment.CpuUsage.TotalTime;
        TickCost[] ticks = [.. Enumerable.Range(0, TICKS_AT_REST).Select(_ => window.Tick())];
        return (ticks, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / TICKS_AT_REST);
    }

    private sealed record Visit(string Name, List<TickCost> Change, double FrameOnAllCores);
}
