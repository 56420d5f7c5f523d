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
    private const float COLUMNS_Y = 70;
    private const float COLUMNS_HEIGHT = 560;
    private const float ROOMS_WIDTH = 200;
    private const float MODULE_X = MARGIN + ROOMS_WIDTH + GAP;
    private const float MODULE_WIDTH = 340;
    private const float LOG_WIDTH = 340;
    private const float LOG_X = WIDTH - MARGIN - LOG_WIDTH;

    private const float BUTTON_WIDTH = 200;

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
        test.realDimensionPanel = things.GameObject;
        test.otherDimensionPanel = people.GameObject;
        main.GameObject.IsActiveSelf = false;
        people.GameObject.IsActiveSelf = false;
    }

    private static void AddThingsPage(this ManualTest test, Widget page)
    {
        test.roomButtonsParent = page.AddScrollingColumn("Rooms", MARGIN, COLUMNS_Y, ROOMS_WIDTH, COLUMNS_HEIGHT).Rect;
        test.logContentParent = page.AddScrollingColumn("Log", LOG_X, COLUMNS_Y, LOG_WIDTH, COLUMNS_HEIGHT).Rect;
        test.clearLogContentButton = page.AddButton("Clear", WIDTH - MARGIN - TAB_BUTTON_WIDTH, MARGIN, TAB_BUTTON_WIDTH);
        test.dimensionChangerButton = page.AddButton("People", LOG_X, MARGIN, TAB_BUTTON_WIDTH);

        (test.transferModuleButton, Widget transfer) = page.AddModule("Send all", index: 0);
        (test.destroyModuleButton, Widget destroy) = page.AddModule("Throw away", index: 1);
        (test.respawnModuleButton, Widget respawn) = page.AddModule("Come back", index: 2);
        (test.dailyGiftModuleButton, Widget gift) = page.AddModule("Gift", index: 3);
        (test.appSimulationModuleButton, Widget apps) = page.AddModule("Apps", index: 4);
        test.transferModulePanel = transfer.GameObject;
        test.destroyModulePanel = destroy.GameObject;
        test.respawnModulePanel = respawn.GameObject;
        test.dailyGiftModulePanel = gift.GameObject;
        test.appSimulationModulePanel = apps.GameObject;

        GridLayoutGroup doors = transfer.AddPart("Doors").Stretched().Add<GridLayoutGroup>();
        doors.CellSize = new Vector2(BUTTON_WIDTH - 2 * GAP, ROW_HEIGHT);
        doors.Spacing = new Vector2(4);
        test.destroyTransferedButton = destroy.AddButton("What was sent here", 0, 0, BUTTON_WIDTH);
        test.destroyAllButton = destroy.AddButton("All", 0, ROW_HEIGHT + GAP, BUTTON_WIDTH);
        test.debugRespawnButton = respawn.AddButton("What is coming back?", 0, 0, BUTTON_WIDTH);
        test.forceRespawnButton = respawn.AddButton("Bring it now", 0, ROW_HEIGHT + GAP, BUTTON_WIDTH);
        test.showNextDailyGiftButton = gift.AddButton("Give the next one", 0, 0, BUTTON_WIDTH);
        apps.AddApps();
    }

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
        Widget line = templates.AddBox("Line", 0, 0, LOG_WIDTH, ROW_HEIGHT * 0.8f);
        line.AddWords("", TextAnchor.MiddleLeft);
        return line.GameObject;
    }

    /// <summary>Adds a group of tests: a panel, and a tab above it that opens the panel.</summary>
    private static (Button Tab, Widget Panel) AddModule(this Widget page, string name, int index)
    {
        const float TAB_WIDTH = 66;
        const float TAB_SPACING = TAB_WIDTH + 2;
        Widget panel = page.AddBox($"{name} panel", MODULE_X, COLUMNS_Y, MODULE_WIDTH, COLUMNS_HEIGHT);
        panel.GameObject.IsActiveSelf = false;
        return (page.AddButton(name, MODULE_X + index * TAB_SPACING, MARGIN, TAB_WIDTH), panel);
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

    /// <summary>Adds the template of a row for one game: its number, two switches that only show the truth, and two to pretend.</summary>
    private static GameObject AddApp(this Widget templates)
    {
        const float HALF = MODULE_WIDTH / 2;
        Widget row = templates.AddBox("App", 0, 0, MODULE_WIDTH, 3 * ROW_HEIGHT);
        AppSimulationElement app = row.Add<AppSimulationElement>();
        app.gameIdText = row.AddBox("Id", GAP, 0, MODULE_WIDTH, ROW_HEIGHT).AddWords("", TextAnchor.MiddleLeft);
        app.realInstalledToggle = row.AddToggle("Installed", GAP, ROW_HEIGHT, HALF);
        app.realPublishedToggle = row.AddToggle("Published", GAP, 2 * ROW_HEIGHT, HALF);
        app.simulatedInstalledToggle = row.AddToggle("… pretended", HALF, ROW_HEIGHT, HALF);
        app.simulatedPublishedToggle = row.AddToggle("… pretended", HALF, 2 * ROW_HEIGHT, HALF);
        app.realInstalledToggle.IsInteractable = false;
        app.realPublishedToggle.IsInteractable = false;
        return row.GameObject;
    }
}
