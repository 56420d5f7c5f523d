using static Content.DeveloperParts;

namespace Content;

/// <summary>
/// Pages over the game, in a development build only. From one a developer has the outside world fail; the others show and test the
/// game. Each has a sign at the edge of the screen, which puts it away and brings it back.
/// </summary>
internal static class DeveloperPage
{
    private const float WIDTH = 960;
    private const float HEIGHT = 650;
    private const float MARGIN = 20;
    private const float SIGN = 48;
    private const float LISTS_Y = 400;
    private const float LISTS_END = 580;
    private const int ROWS = 10;
    private const int LINES = 7;

    private static LocalPlatform? Device => Platform.Current is LocalPlatform { IsDevelopment: true } device ? device : null;

    private static IEnumerable<DeveloperSwitch> Switches =>
        DeclaredObjects.FindAll<DeveloperSwitch>(typeof(DeveloperPage).Assembly).Concat(Catalogue.Games.Select(FamilySwitches.Installed));

    /// <summary>Turns all as it was left, before anything of the game asks for it.</summary>
    public static void Restore()
    {
        if (Device is not { } device) return;
        foreach (DeveloperSwitch each in Switches) each.Restore(device);
    }

    public static void Build()
    {
        if (Device is not { } device) return;
        Widget canvas = Widget.Overlay("Developer page", CanvasOrder.DEVELOPER_PAGE);
        canvas.AddPage("Outside world", Icons.Gear, 0).AddOutsideWorld(device);
        Widget tools = canvas.AddPage("Tools", Icons.Robot, -1);
        tools.AddTools();
        tools.GameObject.IsActiveSelf = false;
        TestersPanel.Build();
    }

    /// <summary>Adds a button at the edge of the screen; that at 0 is half way up, and the others are below or above it.</summary>
    public static Button AddSign(this Widget canvas, Picture picture, int place) =>
        canvas.Put(picture, SIGN / 2, place * (SIGN + GAP) + SIGN / 2).AnchoredAt(0, 0.5f).Sized(SIGN, SIGN).AsButton();

    private static Widget AddPage(this Widget canvas, string name, Picture sign, int place)
    {
        Widget page = canvas.AddPart(name).Sized(WIDTH, HEIGHT);
        page.Add<Image>().Color = Palette.Cream;
        canvas.AddSign(sign, place).Clicked.AddListener(() => page.GameObject.IsActiveSelf ^= true);
        return page;
    }

    private static void AddOutsideWorld(this Widget page, LocalPlatform device)
    {
        DeveloperSwitch[] switches = [.. Switches];
        float column = (WIDTH - 2 * MARGIN) / MathF.Ceiling(switches.Length / (float)ROWS);
        foreach ((int index, DeveloperSwitch each) in switches.Index())
        {
            Toggle toggle = page.AddToggle(each.Name, MARGIN + index / ROWS * column, MARGIN + index % ROWS * ROW_HEIGHT, column);
            toggle.SetWithoutEvent(each.IsOn(device));
            toggle.ValueChanged += _ =>
            {
                each.Flip(device);
                toggle.SetWithoutEvent(each.IsOn(device));
            };
        }

        DeveloperList[] lists = [.. DeclaredObjects.FindAll<DeveloperList>(typeof(DeveloperPage).Assembly)];
        column = (WIDTH - 2 * MARGIN) / lists.Length;
        foreach ((int index, DeveloperList each) in lists.Index())
            page.Box(each.Name, MARGIN + index * column, LISTS_Y, column - MARGIN, LISTS_END - LISTS_Y).AddList(each, device);
        page.Box("Adverts", MARGIN, LISTS_END + MARGIN / 2, WIDTH - 2 * MARGIN, ROW_HEIGHT).AddAdvertButtons();
    }

    private static void AddList(this Widget box, DeveloperList list, LocalPlatform device)
    {
        var lines = new Queue<string>([$"{list.Name}:"]);
        Text text = box.Write(lines.Peek(), TextAnchor.UpperLeft);
        list.Listen(device, line =>
        {
            lines.Enqueue(line);
            if (lines.Count > LINES) lines.Dequeue();
            text.OrNone()?.Value = string.Join('\n', lines);
        });
    }
}
