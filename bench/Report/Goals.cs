namespace Bench;

/// <summary>
/// Prints the results as the table that README.md contains: what was measured, its goal, something to compare it with, and the result.
/// </summary>
internal static class Goals
{
    // The goals for a tick while nothing happens, for a tick while a finger drags a thing, and for finding what lies under a finger.
    private const string AT_REST = "0 B, under 1 ms";
    private const string DRAGGING = "under 4 KB";
    private const string PICKING = "under 50 µs";

    // A figure has the name that Benchmarks, Tour or StartUp gives it. A row with a misspelt name is never printed.
    private static readonly Row[] _rows =
    [
        new("3,000 sprites: a frame without the driver's time", "no more than the reference",
            "FrameBench.Frame[WithDriver=False]",
            Reference: "`DrawTexturePro`", ReferenceFigure: "FrameBench.DrawTexturePro[WithDriver=False]"),
        new("3,000 sprites: a frame with the driver's time", "",
            "FrameBench.Frame[WithDriver=True]",
            Reference: "`DrawTexturePro`", ReferenceFigure: "FrameBench.DrawTexturePro[WithDriver=True]"),
        new("a place of the game: a frame, summed over all cores", "", "Returns.Frame"),

        new("a test room of 1,000 objects and 300 colliders: a tick at rest", AT_REST, "PhysicsBench.TickAtRest"),
        new("the test room: a tick while a finger drags a thing", DRAGGING, "DragBench.TickWithAThingDragged"),
        new("the test room: finding what lies under a finger", PICKING, "DragBench.PickWhatLiesUnderTheFinger"),
        new("the fullest place of the game: a tick at rest", AT_REST, "FullestPlaceBench.TickAtRest"),
        new("the fullest place: a tick while a finger drags a thing", DRAGGING, "FullestPlaceBench.TickWithAThingDragged"),
        new("the fullest place: finding what lies under a finger", PICKING, "FullestPlaceBench.PickWhatLiesUnderTheFinger"),
        new("20 dressed people: a tick at rest", AT_REST, "CrowdBench.TickAtRest"),
        new("40 pets: a tick at rest", AT_REST, "PetsBench.TickAtRest"),
        new("the harbour with 100 things afloat: a tick at rest", AT_REST, "SeaBench.TickAtRest"),
        new("3,000 lit sprites and 12 lamps on a rainy night: a tick at rest", "0 B", "LightBench.TickAtRestAtNight"),
        new("3,000 lit sprites and 12 lamps: a tick while night falls", "under 2 ms", "LightBench.TickWhileNightFalls"),
        new("the game's street on a rainy night: a tick at rest", "0 B", "StreetBench.TickAtRestAtNight"),
        new("the game's street: a tick while night falls", "under 2 ms", "StreetBench.TickWhileNightFalls"),
        new("finding the surfaces below a thing", "0 B", "PhysicsBench.FindTheSurfacesBelow"),
        new("500 tweens: a tick", "0 B", "MotionBench.Tick500Tweens"),
        new("5,000 particles: a tick", "0 B", "MotionBench.Tick5000Particles"),
        new("30 sounds: a tick", "0 B", "MixerBench.Tick"),
        new("30 sounds: mixing 10 ms", "0 B", "MixerBench.MixTenMilliseconds"),

        new("1,000 objects with 5,000 components: saving", "under 10 ms",
            "SavingBench.SceneToFile", Reference: "MemoryPack", ReferenceFigure: "SavingBench.SceneToFileByMemoryPack"),
        new("1,000 objects with 5,000 components: loading", "under 50 ms",
            "LoadingBench.FileToScene", Reference: "MemoryPack", ReferenceFigure: "LoadingBench.FileToSceneByMemoryPack"),
        new("20 dressed people: saving", "under 10 ms", "CrowdBench.Save"),

        new("first visit of a place: all ticks of the change", "at most 150 ms", "FirstVisits.Computing"),
        new("first visit of a place: the longest tick", "at most 50 ms", "FirstVisits.LongestTick"),
        new("return to a place: all ticks of the change", "at most 150 ms", "Returns.Computing"),
        new("return to a place: the longest tick", "at most 50 ms", "Returns.LongestTick"),
        new("changes of rooms that ended with a picture missing", "none", "Tour.PictureMissing"),

        new("sliding fast along the street: a tick", "under 33 ms", "Slide.Tick"),
        new("sliding fast along the street: frames with a picture missing", "none", "Slide.PictureMissing"),

        new("memory after visiting every place", "under 400 MB", "Memory.AfterEveryPlace",
            Reference: "at the menu", ReferenceFigure: "Memory.AtTheMenu"),
        new("memory after sliding along the street", "under 400 MB", "Memory.AfterASlide"),
        new("memory after 200 further changes of rooms", "no more", "Memory.AfterFurtherChanges",
            Reference: "before", ReferenceFigure: "Memory.AfterEveryPlace"),
        new("start of the program to the splash screen, three runs", "1,000 ms", "StartUp.Splash"),
        new("end of the splash screen to the menu, three runs", "under 400 ms", "StartUp.Menu"),
    ];

    /// <summary>Prints the rows whose measurement was made, as a table in Markdown.</summary>
    public static void Print(Figures figures)
    {
        Console.WriteLine("\n| what | goal | reference | measured |\n|---|---|---|---|");
        foreach (Row row in _rows.Where(row => figures.ContainsKey(row.Figure)))
        {
            string reference = figures.TryGetValue(row.ReferenceFigure, out string? figure) ? $"{row.Reference}: {figure}" : "";
            Console.WriteLine($"| {row.What} | {row.Goal} | {reference} | {figures[row.Figure]} |");
        }
    }

    /// <summary>A row of the table. The figures are given by their names in <see cref="Figures"/>.</summary>
    /// <param name="Figure">The result.</param>
    /// <param name="Reference">What the result is compared with, such as another library that does the same.</param>
    /// <param name="ReferenceFigure">The result of the reference.</param>
    private sealed record Row(string What, string Goal, string Figure, string Reference = "", string ReferenceFigure = "");
}
