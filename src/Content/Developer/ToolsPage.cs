using Framework.Diagnostics;
using static Content.DeveloperParts;

namespace Content;

/// <summary>
/// The page for developers that lists the options of the running game (<see cref="OptionsConsole"/>), and lets the game test itself
/// (<see cref="AutoTestUI"/>).
/// </summary>
internal static class ToolsPage
{
    private const float OPTIONS_X = 20;
    private const float OPTIONS_WIDTH = 560;
    private const float VALUE_WIDTH = 240; // of an option's value, at the right of its name
    private const float RUNNER_X = 620;
    private const float RUNNER_WIDTH = 320;
    private const float TITLE_Y = 16;
    private const float TOP = 60; // of what is below the titles

    public static void AddTools(this Widget page)
    {
        page.AddBox("Title", OPTIONS_X, TITLE_Y, OPTIONS_WIDTH, ROW_HEIGHT).AddWords("Options", TextAnchor.MiddleLeft);
        OptionsConsole console = page.Add<OptionsConsole>();
        console.optionsParent = page.AddScrollingColumn("Options", OPTIONS_X, TOP, OPTIONS_WIDTH, height: 400).Rect;
        console.optionPrefab = NewOption(page.AddTemplates());

        // The box has a button that hides all of it until the game is started again.
        page.AddBox("Automatic test", RUNNER_X, TITLE_Y, RUNNER_WIDTH, height: 400).AddRunner();
    }

    /// <summary>Makes the template of an option's row: a button with a name and a value in place of its own words.</summary>
    private static GameObject NewOption(Widget templates)
    {
        Button option = templates.AddButton("Option", 0, 0, OPTIONS_WIDTH);
        var row = new Widget((RectTransform)option.Transform);
        Object.DestroyNow(row.Rect.GetChild(0).GameObject);
        row.AddBox("Name", GAP, 0, OPTIONS_WIDTH - VALUE_WIDTH - GAP, ROW_HEIGHT).AddWords("", TextAnchor.MiddleLeft);
        row.AddBox("Value", OPTIONS_WIDTH - VALUE_WIDTH, 0, VALUE_WIDTH, ROW_HEIGHT).AddWords("", TextAnchor.MiddleLeft);
        return row.GameObject;
    }

    private static void AddRunner(this Widget box)
    {
        box.AddBox("Title", 0, 0, RUNNER_WIDTH, ROW_HEIGHT)
            .AddWords("Play by itself (the world begins anew, a copy is kept)", TextAnchor.MiddleLeft);
        AutoTestUI runner = box.Add<AutoTestUI>();
        runner.navigationType = AutoTestUI.NavigationType.RoomManager;
        runner.dailyGiftDelay = 1; // seconds

        const float BUTTON_WIDTH = 100;
        const float BUTTON_SPACING = BUTTON_WIDTH + 10;
        runner.startButton = box.AddButton("Start to play", 0, TOP, BUTTON_WIDTH);
        runner.stopButton = box.AddButton("Stop", BUTTON_SPACING, TOP, BUTTON_WIDTH);
        runner.hideButton = box.AddButton("Hide", 2 * BUTTON_SPACING, TOP, BUTTON_WIDTH);

        const float TOGGLES_Y = TOP + ROW_HEIGHT + GAP;
        Toggle stops = box.AddToggle("Stop at the first error", 0, TOGGLES_Y, RUNNER_WIDTH);
        stops.SetWithoutEvent(runner.stopOnFirstConsole);
        stops.ValueChanged += on => runner.stopOnFirstConsole = on;
        Toggle repeats = box.AddToggle("Begin again at the end", 0, TOGGLES_Y + ROW_HEIGHT, RUNNER_WIDTH);
        repeats.ValueChanged += on => runner.infiniteLoop = on;
        Toggle usesDoors = box.AddToggle("Go through the doors, until stopped", 0, TOGGLES_Y + 2 * ROW_HEIGHT, RUNNER_WIDTH);
        usesDoors.ValueChanged += on =>
            runner.navigationType = on ? AutoTestUI.NavigationType.RoomNavigators : AutoTestUI.NavigationType.RoomManager;
    }
}
