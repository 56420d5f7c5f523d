using Framework.Diagnostics;
using static Content.DeveloperParts;

namespace Content;

/// <summary>The options of the running game, and three buttons that have it play by itself.</summary>
internal static class ToolsPage
{
    private const float OPTIONS_WIDTH = 560;
    private const float VALUE_WIDTH = 240;
    private const float RUNNER_X = 620;
    private const float RUNNER_WIDTH = 320;
    private const float TOP = 60;

    public static void AddTools(this Widget page)
    {
        page.Box("Title", 20, 16, OPTIONS_WIDTH, ROW_HEIGHT).Write("Options", TextAnchor.MiddleLeft);
        OptionsConsole console = page.Add<OptionsConsole>();
        console.optionsParent = page.AddScrollingColumn("Options", 20, TOP, OPTIONS_WIDTH, height: 400).Rect;
        console.optionPrefab = NewOption(page.AddTemplates());

        // Hidden, it is gone for this run.
        page.Box("Automatic test", RUNNER_X, 16, RUNNER_WIDTH, height: 400).AddRunner();
    }

    private static GameObject NewOption(Widget templates)
    {
        Button option = templates.AddButton("Option", 0, 0, OPTIONS_WIDTH);
        var row = new Widget((RectTransform)option.Transform);
        Object.DestroyNow(row.Rect.GetChild(0).GameObject);
        row.Box("Name", GAP, 0, OPTIONS_WIDTH - VALUE_WIDTH - GAP, ROW_HEIGHT).Write("", TextAnchor.MiddleLeft);
        row.Box("Value", OPTIONS_WIDTH - VALUE_WIDTH, 0, VALUE_WIDTH, ROW_HEIGHT).Write("", TextAnchor.MiddleLeft);
        return row.GameObject;
    }

    private static void AddRunner(this Widget box)
    {
        box.Box("Title", 0, 0, RUNNER_WIDTH, ROW_HEIGHT)
            .Write("Play by itself (the world begins anew, a copy is kept)", TextAnchor.MiddleLeft);
        AutoTestUI runner = box.Add<AutoTestUI>();
        runner.navigationType = AutoTestUI.NavigationType.RoomManager;
        runner.dailyGiftDelay = 1;
        runner.startButton = box.AddButton("Start to play", 0, TOP, width: 100);
        runner.stopButton = box.AddButton("Stop", 110, TOP, width: 100);
        runner.hideButton = box.AddButton("Hide", 220, TOP, width: 100);

        Toggle stops = box.AddToggle("Stop at the first error", 0, TOP + ROW_HEIGHT + GAP, RUNNER_WIDTH);
        stops.SetWithoutEvent(runner.stopOnFirstConsole);
        stops.ValueChanged += on => runner.stopOnFirstConsole = on;
        box.AddToggle("Begin again at the end", 0, TOP + 2 * ROW_HEIGHT + GAP, RUNNER_WIDTH).ValueChanged += on => runner.infiniteLoop = on;
        box.AddToggle("Go through the doors, until stopped", 0, TOP + 3 * ROW_HEIGHT + GAP, RUNNER_WIDTH).ValueChanged += on =>
            runner.navigationType = on ? AutoTestUI.NavigationType.RoomNavigators : AutoTestUI.NavigationType.RoomManager;
    }
}
