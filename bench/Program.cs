// Runs the benchmarks and prints their results. README.md explains the options and what is measured.

using Bench;
using Desktop;

const string QUICK = "--quick";
const string TOUR = "--tour";
const string START = "--start";

OneHeap.RestartIfNeeded(); // as the game itself does

// The tour starts this program once more, in a process of its own.
if (args is [Tour.ARGUMENT, var resultFile])
{
    Tour.WalkAndWrite(resultFile);
    return 0;
}

string[] otherOptions = [.. args.Where(argument => argument is not (QUICK or TOUR or START))]; // these are for BenchmarkDotNet
bool runsAll = args is [] or [QUICK];
bool runsStart = OperatingSystem.IsLinux() && (runsAll || args.Contains(START));
bool runsTour = runsAll || args.Contains(TOUR);
bool runsBenchmarks = runsAll || otherOptions.Length > 0;

using var display = VirtualDisplay.OpenIfNeeded();
Figures figures = [];
if (runsStart) figures.Add(StartUp.Measure());
if (runsTour) figures.Add(Tour.InNewProcess());
if (runsBenchmarks) figures.Add(Benchmarks.Run(runsAll ? ["--filter", "*"] : otherOptions, isQuick: args.Contains(QUICK)));
Goals.Print(figures);
return 0;
