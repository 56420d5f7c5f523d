namespace Bench;

/// <summary>The table of the README: each goal with the names of its figure and of its anchor.</summary>
internal static class Goals
{
    private const string AT_REST = "0 B, under 1 ms";
    private const string DRAGGING = "under 4 KB";
    private const string PICKING = "under 50 µs";

    private static readonly Row[] _rows =
    [
        new("a frame of 3,000 sprites: our own time", "no more than the anchor",
            "FrameBench.Frame[WithDriver=False]", "`DrawTexturePro`", "FrameBench.DrawTexturePro[WithDriver=False]"),
        new("the same with the driver", "",
            "FrameBench.Frame[WithDriver=True]", "`DrawTexturePro`", "FrameBench.DrawTexturePro[WithDriver=True]"),
        new("a frame of a real place, summed over all cores", "", "Returns.Frame"),

        new("a tick at rest: 1,000 objects, 300 colliders", AT_REST, "PhysicsBench.TickAtRest"),
        new("a tick with a thing dragged there", DRAGGING, "DragBench.TickWithAThingDragged"),
        new("finding what lies under the finger there", PICKING, "DragBench.PickWhatLiesUnderTheFinger"),
        new("a tick at rest in the fullest real place", AT_REST, "FullestPlaceBench.TickAtRest"),
        new("a tick with a thing dragged there", DRAGGING, "FullestPlaceBench.TickWithAThingDragged"),
        new("finding what lies under the finger there", PICKING, "FullestPlaceBench.PickWhatLiesUnderTheFinger"),
        new("a tick at rest with 20 dressed people", AT_REST, "CrowdBench.TickAtRest"),
        new("the same with 40 pets", AT_REST, "PetsBench.TickAtRest"),
        new("the harbour with 100 things afloat", AT_REST, "SeaBench.TickAtRest"),
        new("a rainy night, 3,000 lit sprites, 12 lamps: at rest", "0 B", "LightBench.TickAtRestAtNight"),
        new("the same while night falls", "under 2 ms", "LightBench.TickWhileNightFalls"),
        new("a rainy night on the real street: at rest", "0 B", "StreetBench.TickAtRestAtNight"),
        new("the same while night falls", "under 2 ms", "StreetBench.TickWhileNightFalls"),
        new("a physics query: the surfaces below a thing", "0 B", "PhysicsBench.FindTheSurfacesBelow"),
        new("a tick of 500 tweens", "0 B", "MotionBench.Tick500Tweens"),
        new("a tick of 5,000 particles", "0 B", "MotionBench.Tick5000Particles"),
        new("a tick of 30 sounds", "0 B", "MixerBench.Tick"),
        new("mixing 10 ms of them", "0 B", "MixerBench.MixTenMilliseconds"),

        new("1,000 objects, 5,000 components: scene to file", "under 10 ms",
            "SavingBench.SceneToFile", "MemoryPack", "SavingBench.SceneToFileByMemoryPack"),
        new("the same: file to living scene", "under 50 ms",
            "LoadingBench.FileToScene", "MemoryPack", "LoadingBench.FileToSceneByMemoryPack"),
        new("saving a place with 20 dressed people", "under 10 ms", "CrowdBench.Save"),

        new("changing rooms, first visits: all ticks together", "at most 150 ms", "FirstVisits.Computing"),
        new("their longest tick", "at most 50 ms", "FirstVisits.LongestTick"),
        new("changing rooms, returns: all ticks together", "at most 150 ms", "Returns.Computing"),
        new("their longest tick", "at most 50 ms", "Returns.LongestTick"),
        new("changes that ended with a picture missing", "none", "Tour.Unpainted"),

        new("a tick while the last place, the street, is slid along fast", "under 33 ms", "Slide.Tick"),
        new("frames of that with a picture missing", "none", "Slide.Holes"),

        new("memory after every place was visited", "under 400 MB", "Memory.AfterEveryPlace", "at the menu", "Memory.AtTheMenu"),
        new("the same after that slide", "under 400 MB", "Memory.AfterASlide"),
        new("after 200 further room changes", "no more", "Memory.AfterFurtherChanges", "before", "Memory.AfterEveryPlace"),
        new("program start to the splash, three runs", "1,000 ms", "StartUp.Splash"),
        new("the splash's end to the menu", "under 400 ms", "StartUp.Menu"),
    ];

    /// <summary>Prints, as Markdown, the rows that have a figure.</summary>
    public static void Print(Figures figures)
    {
        Console.WriteLine("\n| what | goal | anchor | measured |\n|---|---|---|---|");
        foreach (Row row in _rows.Where(row => figures.ContainsKey(row.Figure)))
        {
            string anchor = figures.TryGetValue(row.AnchorFigure, out string? figure) ? $"{row.Anchor}: {figure}" : "";
            Console.WriteLine($"| {row.What} | {row.Goal} | {anchor} | {figures[row.Figure]} |");
        }
    }

    private sealed record Row(string What, string Goal, string Figure, string Anchor = "", string AnchorFigure = "");
}
