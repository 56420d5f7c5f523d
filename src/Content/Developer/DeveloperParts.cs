namespace Content;

/// <summary>What the developer's pages are made of. Positions count from the upper left corner.</summary>
internal static class DeveloperParts
{
    public const float ROW_HEIGHT = 36;
    public const float GAP = 12;

    private const int TEXT_SIZE = 17;
    private const float SIGN = 24;
    private const float MARGIN = 8;

    /// <summary>Adds a part by its upper left corner, as its parent's is.</summary>
    public static Widget Box(this Widget parent, string name, float x, float y, float width, float height)
    {
        Widget box = parent.AddPart(name).AnchoredAt(0, 1).Sized(width, height);
        box.Rect.Pivot = Vector2.UnitY;
        box.Rect.AnchoredPosition = new Vector2(x, -y);
        return box;
    }

    public static Text Write(this Widget box, string words, TextAnchor anchor)
    {
        Text text = box.AsText(TEXT_SIZE, Palette.Plum);
        text.Value = words;
        text.Settings.Alignment = anchor;
        text.Settings.RichText = false;
        return text;
    }

    /// <summary>One that can't be used is dull.</summary>
    public static Button AddButton(this Widget parent, string words, float x, float y, float width, float height = ROW_HEIGHT)
    {
        Widget button = parent.Box(words, x, y, width, height);
        button.Add<Image>().Color = Palette.Sky;
        button.Box("Words", MARGIN, 0, width - 2 * MARGIN, height).Write(words, TextAnchor.MiddleCenter);
        Button made = button.AsButton();
        made.Colors.Disabled = Color.White with { A = 0.4f };
        return made;
    }

    public static Toggle AddToggle(this Widget parent, string words, float x, float y, float width)
    {
        Widget row = parent.Box(words, x, y, width, ROW_HEIGHT);
        row.Add<Image>().Color = Color.Clear;
        row.Put(Icons.CrossMark, SIGN / 2, (ROW_HEIGHT + SIGN) / 2).Sized(SIGN, SIGN);
        Image sign = row.Put(Icons.CheckMarkButton, SIGN / 2, (ROW_HEIGHT + SIGN) / 2).Sized(SIGN, SIGN).Image;
        row.Box("Words", SIGN * 1.5f, 0, width - 2 * SIGN, ROW_HEIGHT).Write(words, TextAnchor.MiddleLeft);
        Toggle toggle = row.Add<Toggle>();
        toggle.Checkmark = sign;
        return toggle;
    }

    /// <summary>Adds a column that a finger can push up and down, and gives what its rows are to be put on.</summary>
    public static Widget AddScrollingColumn(this Widget parent, string name, float x, float y, float width, float height)
    {
        Widget window = parent.Box(name, x, y, width, height);
        window.Add<Image>().Color = Color.White;
        window.Add<RectMask>();
        Widget column = window.Box("Column", 0, 0, width, height: 0);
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

    /// <summary>Adds a place for what is only there to be copied.</summary>
    public static Widget AddTemplates(this Widget page)
    {
        Widget templates = page.AddPart("Templates");
        templates.GameObject.IsActiveSelf = false;
        return templates;
    }
}
