namespace Content;

/// <summary>
/// A page over the game, in a development build only, from which a developer has the outside world fail. The gear puts it away and
/// brings it back.
/// </summary>
internal static class DeveloperPage
{
    public const int TEXT_SIZE = 17;

    private const float WIDTH = 960, HEIGHT = 650, MARGIN = 20, ROW = 36, SIGN = 24, GEAR = 48, LISTS_Y = 400, LISTS_END = 580;
    private const int ROWS = 10, LINES = 7;

    private static LocalPlatform? Device => Platform.Current is LocalPlatform { IsDevelopment: true } device ? device : null;

    private static IEnumerable<DeveloperSwitch> Switches =>
        Declared.In<DeveloperSwitch>(typeof(DeveloperPage).Assembly).Concat(Catalogue.Games.Select(FamilySwitches.Installed));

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
        Widget page = canvas.Part("Page").Sized(WIDTH, HEIGHT);
        page.Add<Image>().Color = Palette.Cream;
        canvas.Put(Icons.Gear, GEAR / 2).From(0, 0.5f).Sized(GEAR, GEAR).Pressable().Clicked.AddListener(() => page.GameObject.IsActiveSelf ^= true);

        DeveloperSwitch[] switches = [.. Switches];
        float column = (WIDTH - 2 * MARGIN) / MathF.Ceiling(switches.Length / (float)ROWS);
        foreach ((int index, DeveloperSwitch each) in switches.Index())
            page.Box(each.Name, MARGIN + index / ROWS * column, MARGIN + index % ROWS * ROW, column, ROW).AddSwitch(each, device);

        DeveloperList[] lists = [.. Declared.In<DeveloperList>(typeof(DeveloperPage).Assembly)];
        column = (WIDTH - 2 * MARGIN) / lists.Length;
        foreach ((int index, DeveloperList each) in lists.Index())
            page.Box(each.Name, MARGIN + index * column, LISTS_Y, column - MARGIN, LISTS_END - LISTS_Y).AddList(each, device);
        page.Box("Adverts", MARGIN, LISTS_END + MARGIN / 2, WIDTH - 2 * MARGIN, ROW).AddAdvertButtons();
    }

    private static void AddSwitch(this Widget row, DeveloperSwitch flipped, LocalPlatform device)
    {
        row.Add<Image>().Color = Color.Clear;
        Image sign = row.Put(Icons.CheckMarkButton, SIGN / 2, (ROW + SIGN) / 2).Sized(SIGN, SIGN).Image;
        row.Box("Name", SIGN * 1.5f, 0, row.Rect.SizeDelta.X - 2 * SIGN, ROW).Write(flipped.Name, TextAnchor.MiddleLeft);
        Show();
        row.Pressable().Clicked.AddListener(() =>
        {
            flipped.Flip(device);
            Show();
        });

        void Show() => sign.Sprite = flipped.IsOn(device) ? Icons.CheckMarkButton : Icons.CrossMark;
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

    private static Text Write(this Widget box, string words, TextAnchor anchor)
    {
        Text text = box.Write(TEXT_SIZE, Palette.Plum);
        (text.Value, text.Settings.Alignment, text.Settings.RichText) = (words, anchor, false);
        return text;
    }

    /// <summary>Adds a part by its upper left corner, as its parent's is.</summary>
    public static Widget Box(this Widget parent, string name, float x, float y, float width, float height)
    {
        Widget box = parent.Part(name).From(0, 1).Sized(width, height);
        (box.Rect.Pivot, box.Rect.AnchoredPosition) = (Vector2.UnitY, new Vector2(x, -y));
        return box;
    }
}
