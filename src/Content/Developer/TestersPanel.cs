using Framework.Diagnostics;
using static Content.DeveloperParts;

namespace Content;

/// <summary>
/// The page with which a tester tries out rooms and things by hand (<see cref="ManualTest"/>). It leads to every room, sends all things
/// through a door, throws them away, and lists what happens. Two quick presses of its button open it.
/// </summary>
internal static class TestersPanel
{
    private const float WIDTH = 960;
    private const float HEIGHT = 650;
    private const float MARGIN = 20;
    private const float TAB_BUTTON_WIDTH = 100;

    // From left to right: the list of rooms, the panel of the chosen module, and the log.
    private const float COLUMNS_Y = 70; // below the row of buttons
    private const float COLUMNS_HEIGHT = HEIGHT - COLUMNS_Y - MARGIN;
    private const float ROOMS_WIDTH = 200;
    private const float MODULE_X = MARGIN + ROOMS_WIDTH + GAP;
    private const float MODULE_WIDTH = 340;
    private const float LOG_WIDTH = 340;
    private const float LOG_X = WIDTH - MARGIN - LOG_WIDTH;

    private const float BUTTON_WIDTH = 200; // of the buttons that start a test

    public static void Build()
    {
        Widget canvas = Widget.Overlay("Tester's panel", CanvasOrder.DEVELOPER_PAGE);
        canvas.GameObject.GetRequiredComponent<Canvas>().SortingLayerId = SortingLayers.OVERLAY;
        ManualTest test = canvas.Add<ManualTest>();
        test.toggleButton = canvas.AddPageButton(Icons.Toolbox, place: 1);

        Widget main = canvas.AddPart("Main panel").Sized(WIDTH, HEIGHT);
        main.Add<Image>().Color = Palette.Cream;
        Widget templates = main.AddTemplates();
        test.roomButtonPrefab = templates.AddButton("Room", 0, 0, ROOMS_WIDTH - 2 * GAP).GameObject;
        test.logTextPrefab = templates.AddLine();

        Widget things = main.AddPart("Things").Stretched();
        Widget people = main.AddPart("People").Stretched();
        test.AddThingsPage(things);
        AddPeoplePage(people, things);
        test.mainPanel = main.GameObject;

        // The components call these two pages the real and the other dimension.
        test.realDimensionPanel = things.GameObject;
        test.otherDimensionPanel = people.GameObject;
        main.GameObject.IsActiveSelf = false;
        people.GameObject.IsActiveSelf = false;
    }

    /// <summary>Adds the list of rooms, the log, and the tests of things, which are in groups called modules.</summary>
    private static void AddThingsPage(this ManualTest test, Widget page)
    {
        test.roomButtonsParent = page.AddScrollingColumn("Rooms", MARGIN, COLUMNS_Y, ROOMS_WIDTH, COLUMNS_HEIGHT).Rect;
        test.logContentParent = page.AddScrollingColumn("Log", LOG_X, COLUMNS_Y, LOG_WIDTH, COLUMNS_HEIGHT).Rect;
        test.clearLogContentButton = page.AddButton("Clear", WIDTH - MARGIN - TAB_BUTTON_WIDTH, MARGIN, TAB_BUTTON_WIDTH);
        test.dimensionChangerButton = page.AddButton("People", LOG_X, MARGIN, TAB_BUTTON_WIDTH);

        Widget transfer = page.AddModule("Send all", index: 0, out test.transferModuleButton, out test.transferModulePanel);
        Widget destroy = page.AddModule("Throw away", index: 1, out test.destroyModuleButton, out test.destroyModulePanel);
        Widget respawn = page.AddModule("Come back", index: 2, out test.respawnModuleButton, out test.respawnModulePanel);
        Widget gift = page.AddModule("Gift", index: 3, out test.dailyGiftModuleButton, out test.dailyGiftModulePanel);
        Widget apps = page.AddModule("Apps", index: 4, out test.appSimulationModuleButton, out test.appSimulationModulePanel);

        // The test adds a button for each door of the room.
        GridLayoutGroup doors = transfer.AddPart("Doors").Stretched().Add<GridLayoutGroup>();
        doors.CellSize = new Vector2(BUTTON_WIDTH - 2 * GAP, ROW_HEIGHT);
        doors.Spacing = new Vector2(4); // pixels
        test.destroyTransferedButton = destroy.AddButton("What was sent here", 0, 0, BUTTON_WIDTH);
        test.destroyAllButton = destroy.AddButton("All", 0, ROW_HEIGHT + GAP, BUTTON_WIDTH);
        test.debugRespawnButton = respawn.AddButton("What is coming back?", 0, 0, BUTTON_WIDTH);
        test.forceRespawnButton = respawn.AddButton("Bring it now", 0, ROW_HEIGHT + GAP, BUTTON_WIDTH);
        test.showNextDailyGiftButton = gift.AddButton("Give the next one", 0, 0, BUTTON_WIDTH);
        apps.AddApps();
    }

    /// <summary>Adds the page for tests of people. So far, it has only the button that leads back to the things.</summary>
    private static void AddPeoplePage(Widget page, Widget things)
    {
        TeoriticalManualTest test = page.Add<TeoriticalManualTest>();
        test.realDimensionPanel = things.GameObject;
        test.otherDimensionPanel = page.GameObject;
        test.dimensionChangerButton = page.AddButton("Things", LOG_X, MARGIN, TAB_BUTTON_WIDTH);
    }

    /// <summary>Adds the template of a line in the log.</summary>
    private static GameObject AddLine(this Widget templates)
    {
        const float LINE_HEIGHT = 0.8f * ROW_HEIGHT;
        Widget line = templates.AddBox("Line", 0, 0, LOG_WIDTH, LINE_HEIGHT);
        line.AddWords("", TextAnchor.MiddleLeft);
        return line.GameObject;
    }

    /// <summary>Adds a group of tests: a hidden panel, and a tab above it that shows the panel.</summary>
    /// <param name="index">The tab's place in the row, from 0.</param>
    /// <param name="tab">The new tab.</param>
    /// <param name="panel">The object of the new panel.</param>
    /// <returns>The new panel, to which the tests are to be added.</returns>
    private static Widget AddModule(this Widget page, string name, int index, out Button tab, out GameObject panel)
    {
        const float TAB_WIDTH = 66;
        const float TAB_SPACING = TAB_WIDTH + 2;
        Widget module = page.AddBox($"{name} panel", MODULE_X, COLUMNS_Y, MODULE_WIDTH, COLUMNS_HEIGHT);
        panel = module.GameObject;
        panel.IsActiveSelf = false;
        tab = page.AddButton(name, MODULE_X + index * TAB_SPACING, MARGIN, TAB_WIDTH);
        return module;
    }

    /// <summary>Adds the tests that pretend that other games of the family are installed.</summary>
    private static void AddApps(this Widget panel)
    {
        AppSimulationsTest test = panel.Add<AppSimulationsTest>();
        test.appInfoData = App.Family;
        test.toggleSimulationButton = panel.AddButton("Pretend", 0, 0, BUTTON_WIDTH);

        const float LIST_Y = ROW_HEIGHT + GAP;
        const float LIST_HEIGHT = COLUMNS_HEIGHT - LIST_Y;
        Widget data = panel.AddBox("Data", 0, LIST_Y, MODULE_WIDTH, LIST_HEIGHT);
        data.GameObject.IsActiveSelf = false;
        test.dataPanelToToggle = data.GameObject;
        test.appElementsParent = data.AddScrollingColumn("Apps", 0, 0, MODULE_WIDTH, LIST_HEIGHT).Rect;
        test.elementPrefab = panel.AddTemplates().AddApp();
    }

    /// <summary>
    /// Adds the template of the rows for one game. On the left, two switches show whether the game is really installed and published. With
    /// the two on the right, a tester pretends that it is or isn't.
    /// </summary>
    private static GameObject AddApp(this Widget templates)
    {
        const float HALF_WIDTH = MODULE_WIDTH / 2;
        Widget row = templates.AddBox("App", 0, 0, MODULE_WIDTH, 3 * ROW_HEIGHT);
        AppSimulationElement app = row.Add<AppSimulationElement>();
        app.gameIdText = row.AddBox("Id", GAP, 0, MODULE_WIDTH, ROW_HEIGHT).AddWords("", TextAnchor.MiddleLeft);
        app.realInstalledToggle = row.AddToggle("Installed", GAP, ROW_HEIGHT, HALF_WIDTH);
        app.realPublishedToggle = row.AddToggle("Published", GAP, 2 * ROW_HEIGHT, HALF_WIDTH);
        app.simulatedInstalledToggle = row.AddToggle("… pretended", HALF_WIDTH, ROW_HEIGHT, HALF_WIDTH);
        app.simulatedPublishedToggle = row.AddToggle("… pretended", HALF_WIDTH, 2 * ROW_HEIGHT, HALF_WIDTH);
        app.realInstalledToggle.IsInteractable = false;
        app.realPublishedToggle.IsInteractable = false;
        return row.GameObject;
    }
}
