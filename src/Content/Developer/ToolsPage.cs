using Framework.Diagnostics;
using static Content.DeveloperParts;

namespace Content;

/// <summary>
/// The page for developers that lists the options of the running game (<see cref="OptionsConsole"/>), and lets the game test itself
/// (<see cref="AutoTestUI"/>).
/// </summary>
internal static class ToolsPage
{
    // All lengths are in pixels.
    private const float TITLE_Y = 16;
    private const float BELOW_TITLE_Y = 60;

    // The options are on the left half of the page.
    private const float OPTIONS_X = 20;
    private const float OPTIONS_WIDTH = 560;
    private const float VALUE_WIDTH = 240; // at the right end of an option's row

    // The automatic test is on the right half.
    private const float RUNNER_X = 620;
    private const float RUNNER_WIDTH = 320;

    public static void AddTools(this Widget page)
    {
        page.AddBox("Title", OPTIONS_X, TITLE_Y, OPTIONS_WIDTH, ROW_HEIGHT).AddWords("Options", TextAnchor.MiddleLeft);
        OptionsConsole console = page.Add<OptionsConsole>();
        console.optionsParent = page.AddScrollingColumn("Options", OPTIONS_X, BELOW_TITLE_Y, OPTIONS_WIDTH, height: 400).Rect;
        console.optionPrefab = NewOption(page.AddTemplates());

        // The box has a button that hides all of it until the game is started again.
        page.AddBox("Automatic test", RUNNER_X, TITLE_Y, RUNNER_WIDTH, height: 400).AddRunner();
    }

    /// <summary>Makes the template of an option's row: a button with the option's name and its value.</summary>
    private static GameObject NewOption(Widget templates)
    {
        Widget row = templates.AddBlankButton("Option", 0, 0, OPTIONS_WIDTH);

        // The console writes into the first and the second text of the row, so the name must come before the value.
        row.AddBox("Name", GAP, 0, OPTIONS_WIDTH - VALUE_WIDTH - GAP, ROW_HEIGHT).AddWords("", TextAnchor.MiddleLeft);
        row.AddBox("Value", OPTIONS_WIDTH - VALUE_WIDTH, 0, VALUE_WIDTH, ROW_HEIGHT).AddWords("", TextAnchor.MiddleLeft);
        return row.GameObject;
    }

    /// <summary>Adds the buttons and settings of the automatic test.</summary>
    private static void AddRunner(this Widget box)
    {
        const float BUTTON_WIDTH = 100;
        const float BUTTON_SPACING = BUTTON_WIDTH + 10;
        const float SETTINGS_Y = BELOW_TITLE_Y + ROW_HEIGHT + GAP;

        box.AddBox("Title", 0, 0, RUNNER_WIDTH, ROW_HEIGHT)
            .AddWords("Play by itself (the world begins anew, a copy is kept)", TextAnchor.MiddleLeft);
        AutoTestUI runner = box.Add<AutoTestUI>();
        runner.navigationType = AutoTestUI.NavigationType.RoomManager; // visits the rooms in the order of a list, and not through doors
        runner.dailyGiftDelay = 1; // seconds until the test lets a gift appear

        runner.startButton = box.AddButton("Start to play", 0, BELOW_TITLE_Y, BUTTON_WIDTH);
        runner.stopButton = box.AddButton("Stop", BUTTON_SPACING, BELOW_TITLE_Y, BUTTON_WIDTH);
        runner.hideButton = box.AddButton("Hide", 2 * BUTTON_SPACING, BELOW_TITLE_Y, BUTTON_WIDTH);

        AddSetting("Stop at the first error", row: 0, runner.stopOnFirstConsole, on => runner.stopOnFirstConsole = on);
        AddSetting("Begin again at the end", row: 1, runner.infiniteLoop, on => runner.infiniteLoop = on);
        AddSetting("Go through the doors, until stopped", row: 2, isOn: false, on =>
            runner.navigationType = on ? AutoTestUI.NavigationType.RoomNavigators : AutoTestUI.NavigationType.RoomManager);

        void AddSetting(string words, int row, bool isOn, Action<bool> turn)
        {
            Toggle toggle = box.AddToggle(words, 0, SETTINGS_Y + row * ROW_HEIGHT, RUNNER_WIDTH);
            toggle.SetWithoutEvent(isOn);
            toggle.ValueChanged += turn;
        }
    }
}
