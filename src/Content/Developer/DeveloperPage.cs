using static Content.DeveloperParts;

namespace Content;

/// <summary>
/// Pages for developers, which lie over the game if it was started with <c>--developer</c>. The first has switches for everything that can
/// go wrong in the outside world. The others show and test the game. A button at the edge of the screen opens and closes each page.
/// </summary>
internal static class DeveloperPage
{
    private const float WIDTH = 960;
    private const float HEIGHT = 650;
    private const float MARGIN = 20;
    private const float PAGE_BUTTON_SIZE = 48;
    private const float LISTS_Y = 400;
    private const float LISTS_HEIGHT = 180;
    private const int SWITCHES_IN_COLUMN = 10;
    private const int LINES_IN_LIST = 7;

    /// <summary>The computer, if it offers these pages. Otherwise null.</summary>
    private static LocalPlatform? Device => Platform.Current is LocalPlatform { IsDevelopment: true } device ? device : null;

    private static IEnumerable<DeveloperSwitch> Switches =>
        DeclaredObjects.FindAll<DeveloperSwitch>(typeof(DeveloperPage).Assembly).Concat(Catalogue.Games.Select(FamilySwitches.Installed));

    /// <summary>Restores the switches that are kept. Call this before the game asks the outside world for anything.</summary>
    public static void Restore()
    {
        if (Device is not { } device) return;
        foreach (DeveloperSwitch each in Switches) each.Restore(device);
    }

    /// <summary>Adds the pages to the present scene. Without <c>--developer</c>, this does nothing.</summary>
    public static void Build()
    {
        if (Device is not { } device) return;
        Widget canvas = Widget.Overlay("Developer page", CanvasOrder.DEVELOPER_PAGE);
        canvas.AddPage("Outside world", Icons.Gear, place: 0).AddOutsideWorld(device);
        Widget tools = canvas.AddPage("Tools", Icons.Robot, place: -1);
        tools.AddTools();
        tools.GameObject.IsActiveSelf = false;
        TestersPanel.Build();
    }

    /// <summary>Adds a button at the left edge of the screen.</summary>
    /// <param name="place">0 for the button half way up the screen, 1 for the one below it, -1 for the one above it.</param>
    public static Button AddPageButton(this Widget canvas, Picture picture, int place) =>
        canvas.Put(picture, PAGE_BUTTON_SIZE / 2, place * (PAGE_BUTTON_SIZE + GAP) + PAGE_BUTTON_SIZE / 2)
            .AnchoredAt(0, 0.5f).Sized(PAGE_BUTTON_SIZE, PAGE_BUTTON_SIZE).AsButton();

    private static Widget AddPage(this Widget canvas, string name, Picture buttonPicture, int place)
    {
        Widget page = canvas.AddPart(name).Sized(WIDTH, HEIGHT);
        page.Add<Image>().Color = Palette.Cream;
        canvas.AddPageButton(buttonPicture, place).Clicked.AddListener(() => page.GameObject.IsActiveSelf ^= true);
        return page;
    }

    /// <summary>Adds the switches in columns, the lists side by side below them, and a row of buttons for adverts.</summary>
    private static void AddOutsideWorld(this Widget page, LocalPlatform device)
    {
        const float WIDTH_INSIDE = WIDTH - 2 * MARGIN;
        DeveloperSwitch[] switches = [.. Switches];
        float columnWidth = WIDTH_INSIDE / MathF.Ceiling(switches.Length / (float)SWITCHES_IN_COLUMN);
        foreach ((int index, DeveloperSwitch each) in switches.Index())
        {
            float x = MARGIN + index / SWITCHES_IN_COLUMN * columnWidth;
            float y = MARGIN + index % SWITCHES_IN_COLUMN * ROW_HEIGHT;
            page.AddSwitch(each, device, x, y, columnWidth);
        }

        DeveloperList[] lists = [.. DeclaredObjects.FindAll<DeveloperList>(typeof(DeveloperPage).Assembly)];
        float listWidth = WIDTH_INSIDE / lists.Length;
        foreach ((int index, DeveloperList each) in lists.Index())
            page.AddBox(each.Name, MARGIN + index * listWidth, LISTS_Y, listWidth - MARGIN, LISTS_HEIGHT).AddList(each, device);

        const float ADVERTS_Y = LISTS_Y + LISTS_HEIGHT + MARGIN / 2;
        page.AddBox("Adverts", MARGIN, ADVERTS_Y, WIDTH_INSIDE, ROW_HEIGHT).AddAdvertButtons();
    }

    private static void AddSwitch(this Widget page, DeveloperSwitch each, LocalPlatform device, float x, float y, float width)
    {
        Toggle toggle = page.AddToggle(each.Name, x, y, width);
        toggle.SetWithoutEvent(each.IsOn(device));
        toggle.ValueChanged += _ =>
        {
            each.Flip(device);
            toggle.SetWithoutEvent(each.IsOn(device)); // the device may not have followed
        };
    }

    /// <summary>Shows the last lines of a list. Its name is the first line, until newer ones need the room.</summary>
    private static void AddList(this Widget box, DeveloperList list, LocalPlatform device)
    {
        var lines = new Queue<string>([$"{list.Name}:"]);
        Text text = box.AddWords(lines.Peek(), TextAnchor.UpperLeft);
        list.Listen(device, line =>
        {
            lines.Enqueue(line);
            if (lines.Count > LINES_IN_LIST) lines.Dequeue();
            text.OrNone()?.Value = string.Join('\n', lines);
        });
    }
}
