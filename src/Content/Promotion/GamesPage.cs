using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The template of the page that shows all games of the family (<see cref="PromotionScreen"/>). Below an awning, there is a large header,
/// in which some games take turns, and sections with a tile for each game. The page copies the templates of these parts.
/// </summary>
internal static class GamesPage
{
    // The canvas is at least so large, in its own units, because the tiles need more room than the usual canvas has.
    private const float LEAST_WIDTH = 1220;
    private const float LEAST_HEIGHT = 915;

    // The canvas's units.
    private const float AWNING_HEIGHT = 130;
    private const float SECTION_WIDTH = 1160;
    private const float TITLE_HEIGHT = 40;
    private const float HEADER_WIDTH = 1104;
    private const float HEADER_HEIGHT = 360;
    private const float HEADER_PICTURE_X = -210; // the middle of the wide picture
    private const float HEADER_TEXT_X = 290; // the middle of the icon and the texts beside that picture

    public static readonly Asset<PromotionScreen> Template = new("Promotion/Games page", NewPage);

    private static readonly Asset<PromotionScreenGameElement> _tile = new("Promotion/Tile", NewTile);
    private static readonly Asset<PromotionScreenGroupElement> _section = new("Promotion/Section", NewSection);
    private static readonly Asset<PromotionScreenHeader> _header = new("Promotion/Header", NewHeader);

    private static readonly Color _textColor = Color.Hex(0x5a4a78);

    private static PromotionScreen NewPage()
    {
        Widget canvas = PromotionPages.New("Games page", LEAST_WIDTH, LEAST_HEIGHT);
        Widget content = canvas.AddSafePart();

        // The window shows a part of the column with the header and the sections, which a finger can push up and down.
        Widget window = content.AddPart("Window").Stretched();
        window.Rect.OffsetMax = new Vector2(0, -AWNING_HEIGHT);
        window.Add<Image>().Color = Color.Clear; // takes the touches between the tiles
        window.Add<RectMask>();
        Widget groups = window.AddPart("Groups").AnchoredAt(0.5f, 1).Sized(SECTION_WIDTH, 0);
        groups.Rect.Pivot = new Vector2(0.5f, 1);
        groups.AddColumn(spacing: 44, top: 30, bottom: 30);
        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = groups.Rect;
        scroll.ScrollsHorizontally = false;
        content.Put(PageAwning, 0, 12).AnchoredAt(0.5f, 1).Scaled(1.5f); // wide enough for any screen

        PromotionScreen page = canvas.Add<PromotionScreen>();
        page.CloseButton = content.AddCloseButton(-64, 64);
        page.SetParts(groups.Rect, _header.Value!, _section.Value!);
        return page;
    }

    /// <summary>Makes the header, with a wide picture of one game on the left, and its icon and texts on the right.</summary>
    private static PromotionScreenHeader NewHeader()
    {
        Widget header = Widget.Detached("Header").Sized(HEADER_WIDTH, HEADER_HEIGHT);
        Button button = header.Put(HeaderSlot).AsButton();
        Widget loading = header.AddPart("Waiting", HEADER_PICTURE_X);
        loading.AddLoadingDots();

        // Two games, because one fades into the other.
        PromotionScreenHeader.AnimationEntry[] entries = [header.AddGame("One"), header.AddGame("Two")];

        Widget texts = header.AddPart("Texts", HEADER_TEXT_X);
        Text title = texts.AddPart("Title", 0, 69).Sized(240, 40).AsText(size: 30, _textColor);
        Widget about = texts.AddPart("About", 0, 125).Sized(300, 56);
        TranslatedText translated = about.Add<TranslatedText>();
        translated.SetParts(about.AsText(size: 22, _textColor), "");
        Widget free = header.Put(BadgeFree, 52, -128);

        PromotionScreenHeader element = header.Add<PromotionScreenHeader>();
        element.SetParts(button, entries, title, description: translated);
        element.SetParts(information: texts.AddTextChangeAnimator(), isFree: free.GameObject, isFreeAnimator: free.AddFadeAnimator());
        AnimateWork waiting = header.Add<AnimateWork>();
        waiting.Watched = element;
        waiting.LoadingAnimator = loading.AddLoadingAnimator();
        return element;
    }

    /// <summary>Makes a section: a title, and a grid for the tiles of several games.</summary>
    private static PromotionScreenGroupElement NewSection()
    {
        Widget section = Widget.Detached("Section").Sized(SECTION_WIDTH, 0); // as high as its tiles need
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

        PromotionScreenGroupElement element = section.Add<PromotionScreenGroupElement>();
        element.SetParts(grid, words, _tile.Value!);
        return element;
    }

    /// <summary>Makes the tile of one game.</summary>
    private static PromotionScreenGameElement NewTile()
    {
        Widget tile = Widget.Detached("Tile");
        tile.Put(FrameBack).Stretched();
        Widget picture = tile.AddPart("Picture").Stretched();
        RawImage icon = picture.Add<RawImage>();
        Button button = picture.Add<Button>();
        button.TargetGraphic = icon;
        tile.AddFrame(FrameIcon);
        Widget loading = tile.AddLoadingDots();

        PromotionScreenGameElement element = tile.Add<PromotionScreenGameElement>();
        element.SetParts(icon, button, tile.AddBadge(BadgeFree), tile.AddBadge(BadgeInstalled), tile.AddBadge(BadgeOffline));

        // While the picture is loading, the dots are shown in its place.
        GameObjectEnabledWork waiting = tile.Add<GameObjectEnabledWork>();
        waiting.Watched = element;
        waiting.WhileWorking = [Shown(loading), Hidden(picture)];
        waiting.Otherwise = [Hidden(loading), Shown(picture)];
        return element;

        static GameObjectEnabledWork.ActiveState Shown(Widget part) => new() { Target = part.GameObject, State = true };

        static GameObjectEnabledWork.ActiveState Hidden(Widget part) => new() { Target = part.GameObject, State = false };
    }

    private static GameObject AddBadge(this Widget tile, Picture badge) => tile.Put(badge, -10, 10).AnchoredAt(1, 1).GameObject;

    /// <summary>Adds the wide picture and the icon of one game to the header.</summary>
    private static PromotionScreenHeader.AnimationEntry AddGame(this Widget header, string name)
    {
        // The animation finds the parts by these names.
        const string BANNER = "Banner";
        const string ICON = "Icon";

        Widget game = header.AddPart(name);
        RawImage banner = game.AddFramedPicture(BANNER, FrameWide, HEADER_PICTURE_X, 0, width: 576, height: 288);
        RawImage icon = game.AddFramedPicture(ICON, FrameIcon, HEADER_TEXT_X, -58, width: 186, height: 186);
        Animator animator = game.AddFadeAnimator(BANNER, ICON, $"{BANNER}/{PromotionMotion.FRAME}", $"{ICON}/{PromotionMotion.FRAME}");
        return new() { Animator = animator, BannerImage = banner, IconImage = icon };
    }

    private static RawImage AddFramedPicture(
        this Widget game, string name, Picture frame, float x, float y, float width, float height)
    {
        Widget place = game.AddPart(name, x, y).Sized(width, height);
        RawImage picture = place.Add<RawImage>();
        picture.TakesHits = false;
        place.AddFrame(frame);
        return picture;
    }

    /// <summary>
    /// Adds an animation that makes the texts disappear for a moment. <see cref="PromotionScreenHeader"/> starts it with the trigger
    /// "Execute", and changes the texts 0.27 seconds later, while their size is 0.
    /// </summary>
    private static Animator AddTextChangeAnimator(this Widget texts)
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Resting").Scale(AnimationClip.ITSELF, (0, 1)));
        controller.AddTriggeredState(new AnimationClip("Execute")
            .Scale(AnimationClip.ITSELF, (0, 1), (0.24f, 0), (0.32f, 0), (0.6f, 1, Ease.OutBack)));
        Animator animator = texts.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }

    /// <summary>Lays out the parts of a list below each other.</summary>
    /// <param name="top">Space above the first part.</param>
    /// <param name="bottom">Space below the last part.</param>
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
