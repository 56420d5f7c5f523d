using Framework.Diagnostics;
using static Content.DeveloperParts;

namespace Content;

/// <summary>Leads to every room, sends things about and tells what came of it. Two quick presses of its sign open it.</summary>
internal static class TestersPanel
{
    private const float WIDTH = 960;
    private const float HEIGHT = 650;
    private const float MARGIN = 20;
    private const float TOP = 70;
    private const float COLUMN = 200;
    private const float PANEL = 340;
    private const float LOG = 340;
    private const float LIST_HEIGHT = 560;

    public static void Build()
    {
        Widget canvas = Widget.Overlay("Tester's panel", CanvasOrder.DEVELOPER_PAGE);
        canvas.GameObject.GetRequiredComponent<Canvas>().SortingLayerId = SortingLayers.OVERLAY;
        ManualTest test = canvas.Add<ManualTest>();
        test.toggleButton = canvas.AddSign(Icons.Toolbox, place: 1);

        Widget main = canvas.AddPart("Main panel").Sized(WIDTH, HEIGHT);
        main.Add<Image>().Color = Palette.Cream;
        Widget templates = main.AddTemplates();
        test.roomButtonPrefab = templates.AddButton("Room", 0, 0, COLUMN - 2 * GAP).GameObject;
        test.logTextPrefab = templates.AddLine();

        Widget first = main.AddPart("Things").Stretched();
        Widget second = main.AddPart("People").Stretched();
        test.AddFirstPage(first);
        AddSecondPage(second, first);
        test.mainPanel = main.GameObject;
        test.realDimensionPanel = first.GameObject;
        test.otherDimensionPanel = second.GameObject;
        main.GameObject.IsActiveSelf = second.GameObject.IsActiveSelf = false;
    }

    private static void AddFirstPage(this ManualTest test, Widget page)
    {
        test.roomButtonsParent = page.AddScrollingColumn("Rooms", MARGIN, TOP, COLUMN, LIST_HEIGHT).Rect;
        test.logContentParent =
            page.AddScrollingColumn("Log", WIDTH - MARGIN - LOG, TOP, LOG, LIST_HEIGHT).Rect;
        test.clearLogContentButton = page.AddButton("Clear", WIDTH - MARGIN - 100, MARGIN, width: 100);
        test.dimensionChangerButton = page.AddButton("People", WIDTH - MARGIN - LOG, MARGIN, width: 100);

        (test.transferModuleButton, Widget transfer) = page.AddModule("Send all", 0);
        (test.destroyModuleButton, Widget destroy) = page.AddModule("Throw away", 1);
        (test.respawnModuleButton, Widget respawn) = page.AddModule("Come back", 2);
        (test.dailyGiftModuleButton, Widget gift) = page.AddModule("Gift", 3);
        (test.appSimulationModuleButton, Widget apps) = page.AddModule("Apps", 4);
        test.transferModulePanel = transfer.GameObject;
        test.destroyModulePanel = destroy.GameObject;
        test.respawnModulePanel = respawn.GameObject;
        test.dailyGiftModulePanel = gift.GameObject;
        test.appSimulationModulePanel = apps.GameObject;

        GridLayoutGroup doors = transfer.AddPart("Doors").Stretched().Add<GridLayoutGroup>();
        doors.CellSize = new Vector2(COLUMN - 2 * GAP, ROW_HEIGHT);
        doors.Spacing = new Vector2(4);
        test.destroyTransferedButton = destroy.AddButton("What was sent here", 0, 0, COLUMN);
        test.destroyAllButton = destroy.AddButton("All", 0, ROW_HEIGHT + GAP, COLUMN);
        test.debugRespawnButton = respawn.AddButton("What is coming back?", 0, 0, COLUMN);
        test.forceRespawnButton = respawn.AddButton("Bring it now", 0, ROW_HEIGHT + GAP, COLUMN);
        test.showNextDailyGiftButton = gift.AddButton("Give the next one", 0, 0, COLUMN);
        apps.AddApps();
    }

    private static void AddSecondPage(Widget page, Widget first)
    {
        TeoriticalManualTest test = page.Add<TeoriticalManualTest>();
        test.realDimensionPanel = first.GameObject;
        test.otherDimensionPanel = page.GameObject;
        test.dimensionChangerButton = page.AddButton("Things", WIDTH - MARGIN - LOG, MARGIN, width: 100);
    }

    private static GameObject AddLine(this Widget templates)
    {
        Widget line = templates.Box("Line", 0, 0, LOG, ROW_HEIGHT * 0.8f);
        line.Write("", TextAnchor.MiddleLeft);
        return line.GameObject;
    }

    private static (Button Tab, Widget Panel) AddModule(this Widget page, string name, int index)
    {
        const float TAB = 66;
        const float SPACE = 2;
        Widget panel = page.Box($"{name} panel", MARGIN + COLUMN + GAP, TOP, PANEL, LIST_HEIGHT);
        panel.GameObject.IsActiveSelf = false;
        return (page.AddButton(name, MARGIN + COLUMN + GAP + index * (TAB + SPACE), MARGIN, TAB), panel);
    }

    private static void AddApps(this Widget panel)
    {
        AppSimulationsTest test = panel.Add<AppSimulationsTest>();
        test.appInfoData = App.Family;
        test.toggleSimulationButton = panel.AddButton("Pretend", 0, 0, COLUMN);
        Widget data = panel.Box("Data", 0, ROW_HEIGHT + GAP, PANEL, LIST_HEIGHT - ROW_HEIGHT - GAP);
        data.GameObject.IsActiveSelf = false;
        test.dataPanelToToggle = data.GameObject;
        test.appElementsParent = data.AddScrollingColumn("Apps", 0, 0, PANEL, LIST_HEIGHT - ROW_HEIGHT - GAP).Rect;
        test.elementPrefab = panel.AddTemplates().AddApp();
    }

    private static GameObject AddApp(this Widget templates)
    {
        const float HALF = PANEL / 2;
        Widget row = templates.Box("App", 0, 0, PANEL, 3 * ROW_HEIGHT);
        AppSimulationElement app = row.Add<AppSimulationElement>();
        app.gameIdText = row.Box("Id", GAP, 0, PANEL, ROW_HEIGHT).Write("", TextAnchor.MiddleLeft);
        app.realInstalledToggle = row.AddToggle("Installed", GAP, ROW_HEIGHT, HALF);
        app.realPublishedToggle = row.AddToggle("Published", GAP, 2 * ROW_HEIGHT, HALF);
        app.simulatedInstalledToggle = row.AddToggle("… pretended", HALF, ROW_HEIGHT, HALF);
        app.simulatedPublishedToggle = row.AddToggle("… pretended", HALF, 2 * ROW_HEIGHT, HALF);
        app.realInstalledToggle.IsInteractable = app.realPublishedToggle.IsInteractable = false;
        return row.GameObject;
    }
}
