namespace Content;

/// <summary>
/// The parts of which the pages for developers are made, such as buttons, switches and lists. Unlike other parts of the interface, these
/// are placed by their upper left corner, in pixels from that of their parent.
/// </summary>
internal static class DeveloperParts
{
    public const float ROW_HEIGHT = 36;
    public const float GAP = 12;

    private const int TEXT_SIZE = 17;
    private const float CHECK_MARK_SIZE = 24;
    private const float MARGIN = 8; // beside the words on a button

    /// <summary>Adds an empty part.</summary>
    public static Widget AddBox(this Widget parent, string name, float x, float y, float width, float height)
    {
        Widget box = parent.AddPart(name).AnchoredAt(0, 1).Sized(width, height);
        box.Rect.Pivot = Vector2.UnitY;
        box.Rect.AnchoredPosition = new Vector2(x, -y);
        return box;
    }

    /// <summary>Makes a part show words, which need no translation.</summary>
    public static Text AddWords(this Widget box, string words, TextAnchor anchor)
    {
        Text text = box.AsText(TEXT_SIZE, Palette.Plum);
        text.Value = words;
        text.Settings.Alignment = anchor;
        text.Settings.RichText = false;
        return text;
    }

    /// <summary>Adds a button with words on it. The button is pale while it can't be pressed.</summary>
    public static Button AddButton(this Widget parent, string words, float x, float y, float width, float height = ROW_HEIGHT)
    {
        Widget button = parent.AddBlankButton(words, x, y, width, height);
        button.AddBox("Words", MARGIN, 0, width - 2 * MARGIN, height).AddWords(words, TextAnchor.MiddleCenter);
        return button.GameObject.GetRequiredComponent<Button>();
    }

    /// <summary>Adds a button with nothing on it. The button is pale while it can't be pressed.</summary>
    public static Widget AddBlankButton(this Widget parent, string name, float x, float y, float width, float height = ROW_HEIGHT)
    {
        Widget button = parent.AddBox(name, x, y, width, height);
        button.Add<Image>().Color = Palette.Sky;
        button.AsButton().Colors.Disabled = Color.White with { A = 0.4f };
        return button;
    }

    /// <summary>Adds a switch with words beside it. It shows a check mark while it is on, and a cross while it is off.</summary>
    public static Toggle AddToggle(this Widget parent, string words, float x, float y, float width)
    {
        Widget row = parent.AddBox(words, x, y, width, ROW_HEIGHT);
        row.Add<Image>().Color = Color.Clear;

        // The check mark covers the cross. Pictures are placed by the middle of their lower edge.
        const float MARK_X = CHECK_MARK_SIZE / 2;
        const float MARK_Y = (ROW_HEIGHT + CHECK_MARK_SIZE) / 2;
        row.Put(Icons.CrossMark, MARK_X, MARK_Y).Sized(CHECK_MARK_SIZE, CHECK_MARK_SIZE);
        Image checkMark = row.Put(Icons.CheckMarkButton, MARK_X, MARK_Y).Sized(CHECK_MARK_SIZE, CHECK_MARK_SIZE).Image;

        row.AddBox("Words", CHECK_MARK_SIZE * 1.5f, 0, width - 2 * CHECK_MARK_SIZE, ROW_HEIGHT).AddWords(words, TextAnchor.MiddleLeft);
        Toggle toggle = row.Add<Toggle>();
        toggle.Checkmark = checkMark;
        return toggle;
    }

    /// <summary>Adds a list that can be scrolled.</summary>
    /// <returns>The part to which the rows are to be added. It lays them out below each other.</returns>
    public static Widget AddScrollingColumn(this Widget parent, string name, float x, float y, float width, float height)
    {
        Widget window = parent.AddBox(name, x, y, width, height);
        window.Add<Image>().Color = Color.White;
        window.Add<RectMask>();
        Widget column = window.AddBox("Column", 0, 0, width, height: 0);
        VerticalLayoutGroup layout = column.Add<VerticalLayoutGroup>();
        layout.ControlsChildWidth = false;
        layout.ControlsChildHeight = false;
        layout.Spacing = 2;
        column.Add<SizeFitter>().FitsHeight = true;
        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = column.Rect;
        scroll.ScrollsHorizontally = false;
        return column;
    }

    /// <summary>Adds an invisible part for templates, of which components make copies.</summary>
    public static Widget AddTemplates(this Widget page)
    {
        Widget templates = page.AddPart("Templates");
        templates.GameObject.IsActiveSelf = false;
        return templates;
    }
}
