using static Content.Pictures.Promo;

namespace Content;

/// <summary>The page with all games of the family, under an awning.</summary>
internal static class GamesPage
{
    // The tiles need more room than a small canvas has.
    private const float LEAST_WIDTH = 1220;
    private const float LEAST_HEIGHT = 915;
    private const float TOP = 130;
    private const float SECTION_WIDTH = 1160;
    private const float TITLE_HEIGHT = 40;
    private const float HEADER_WIDTH = 1104;
    private const float HEADER_HEIGHT = 360;

    private static readonly Color _ink = Color.Hex(0x5a4a78);

    private static readonly Asset<PromotionScreenGameElement> _tile = new("Promotion/Tile", () =>
    {
        Widget tile = Widget.Detached("Tile");
        tile.Put(FrameBack).Stretched();
        Widget picture = tile.AddPart("Picture").Stretched();
        RawImage icon = picture.Add<RawImage>();
        Button button = picture.Add<Button>();
        button.TargetGraphic = icon;
        tile.Framed(FrameIcon);
        Widget loading = tile.AddLoadingDots();

        PromotionScreenGameElement made = tile.Add<PromotionScreenGameElement>();
        made.SetParts(icon, button, tile.AddBadge(BadgeFree), tile.AddBadge(BadgeInstalled), tile.AddBadge(BadgeOffline));
        GameObjectEnabledWork waiting = tile.Add<GameObjectEnabledWork>();
        waiting.Watched = made;
        waiting.WhileWorking = [new() { Target = loading.GameObject, State = true }, new() { Target = picture.GameObject }];
        waiting.Otherwise = [new() { Target = loading.GameObject }, new() { Target = picture.GameObject, State = true }];
        return made;
    });

    private static readonly Asset<PromotionScreenGroupElement> _section = new("Promotion/Section", () =>
    {
        Widget section = Widget.Detached("Section").Sized(SECTION_WIDTH, 0);
        Image back = section.Add<Image>();
        back.Sprite = PanelSection;
        back.Type = ImageType.Sliced;
        back.TakesHits = false;
        section.AddColumn(spacing: 0, top: 0, bottom: 0);
        Widget title = section.AddPart("Title").Sized(SECTION_WIDTH, TITLE_HEIGHT);
        title.Put(RibbonSection, 0, -TITLE_HEIGHT / 2);
        Text words = title.AddPart("Words", 0, -TITLE_HEIGHT / 2 - 2).Sized(230, 36).AsText(size: 26, Color.White);

        Widget tiles = section.AddPart("Tiles").Sized(SECTION_WIDTH, 0);
        GridLayoutGroup grid = tiles.Add<GridLayoutGroup>();
        grid.Constraint = GridConstraint.FixedColumnCount;
        grid.ChildAlignment = TextAnchor.UpperCenter;

        PromotionScreenGroupElement made = section.Add<PromotionScreenGroupElement>();
        made.SetParts(grid, words, _tile.Value!);
        return made;
    });

    private static readonly Asset<PromotionScreenHeader> _header = new("Promotion/Header", () =>
    {
        Widget header = Widget.Detached("Header").Sized(HEADER_WIDTH, HEADER_HEIGHT);
        Button button = header.Put(HeaderSlot).AsButton();
        Widget loading = header.AddPart("Waiting", -210);
        loading.AddLoadingDots();
        PromotionScreenHeader.AnimationEntry[] entries = [header.AddSlot("One"), header.AddSlot("Two")];

        Widget texts = header.AddPart("Texts", 290);
        Text title = texts.AddPart("Title", 0, 69).Sized(240, 40).AsText(size: 30, _ink);
        Widget about = texts.AddPart("About", 0, 125).Sized(300, 56);
        TranslatedText translated = about.Add<TranslatedText>();
        translated.SetParts(about.AsText(size: 22, _ink), "");
        Widget free = header.Put(BadgeFree, 52, -128);

        PromotionScreenHeader made = header.Add<PromotionScreenHeader>();
        made.SetParts(button, entries, title, translated);
        made.SetParts(texts.Blinks(), free.GameObject, free.FadesIn(""));
        AnimateWork waiting = header.Add<AnimateWork>();
        waiting.Watched = made;
        waiting.LoadingAnimator = loading.ComesWhileLoading();
        return made;
    });

    public static readonly Asset<PromotionScreen> Template = new("Promotion/Games page", () =>
    {
        Widget canvas = PromotionPages.New("Games page", LEAST_WIDTH, LEAST_HEIGHT);
        Widget content = canvas.AddSafePart();
        Widget window = content.AddPart("Window").Stretched();
        window.Rect.OffsetMax = new Vector2(0, -TOP);
        window.Add<Image>().Color = Color.Clear;
        window.Add<RectMask>();
        Widget groups = window.AddPart("Groups").AnchoredAt(0.5f, 1).Sized(SECTION_WIDTH, 0);
        groups.Rect.Pivot = new Vector2(0.5f, 1);
        groups.AddColumn(spacing: 44, top: 30, bottom: 30);
        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = groups.Rect;
        scroll.ScrollsHorizontally = false;
        content.Put(PageAwning, 0, 12).AnchoredAt(0.5f, 1).Scaled(1.5f); // as wide as any window

        PromotionScreen page = canvas.Add<PromotionScreen>();
        page.CloseButton = content.AddCross(-64, 64);
        page.SetParts(groups.Rect, _header.Value!, _section.Value!);
        return page;
    });

    private static GameObject AddBadge(this Widget tile, Picture badge) => tile.Put(badge, -10, 10).AnchoredAt(1, 1).GameObject;

    private static PromotionScreenHeader.AnimationEntry AddSlot(this Widget header, string name)
    {
        Widget slot = header.AddPart(name);
        RawImage banner = slot.AddFramed("Banner", FrameWide, -210, 0, 576, 288);
        RawImage icon = slot.AddFramed("Icon", FrameIcon, 290, -58, 186, 186);
        return new() { Animator = slot.FadesIn("Banner", "Icon", "Banner/Frame", "Icon/Frame"), BannerImage = banner, IconImage = icon };
    }

    private static RawImage AddFramed(this Widget slot, string name, Picture frame, float x, float y, float width, float height)
    {
        Widget place = slot.AddPart(name, x, y).Sized(width, height);
        RawImage picture = place.Add<RawImage>();
        picture.TakesHits = false;
        place.Framed(frame);
        return picture;
    }

    // The texts change while they are out of sight.
    private static Animator Blinks(this Widget texts)
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Resting").Scale("", (0, 1)));
        controller.AddTriggeredState(new AnimationClip("Execute").Scale("", (0, 1), (0.24f, 0), (0.32f, 0), (0.6f, 1, Ease.OutBack)));
        Animator animator = texts.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }

    private static void AddColumn(this Widget list, float spacing, int top, int bottom)
    {
        VerticalLayoutGroup column = list.Add<VerticalLayoutGroup>();
        column.Spacing = spacing;
        column.ControlsChildWidth = false;
        column.ControlsChildHeight = false;
        column.Padding = new RectOffset(0, 0, top, bottom);
        column.ChildAlignment = TextAnchor.UpperCenter;
    }
}
