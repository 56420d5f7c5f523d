using Bench;
using Desktop;

const string QUICK = "--quick";
const string TOUR = "--tour";
const string START = "--start";

OneHeap.RestartIfNeeded();
if (args is [Tour.ARGUMENT, var file])
{
    Tour.WalkAndWrite(file);
    return 0;
}

// Whatever is not ours goes to BenchmarkDotNet.
string[] passedOn = [.. args.Where(argument => argument is not (QUICK or TOUR or START))];
bool wantsAll = args is [] or [QUICK];

using var display = VirtualDisplay.OpenIfNeeded();
Figures figures = [];
if (OperatingSystem.IsLinux() && (wantsAll || args.Contains(START))) figures.Add(StartUp.Measure());
if (wantsAll || args.Contains(TOUR)) figures.Add(Tour.InNewProcess());
if (wantsAll || passedOn.Length > 0) figures.Add(Benchmarks.Run(wantsAll ? ["--filter", "*"] : passedOn, args.Contains(QUICK)));
Goals.Print(figures);
return 0;
