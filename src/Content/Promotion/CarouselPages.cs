using static Content.Pictures.Promo;

namespace Content;

/// <summary>A large picture for each of some games, to leaf through.</summary>
internal static class CarouselPages
{
    private const float WIDTH = 900;
    private const float HEIGHT = 574;
    private const float PICTURE_HEIGHT = 500;
    private const float TABS_Y = 330;
    private const float ARROWS_X = 450;

    private static readonly Asset<CarouselScreenElement> _page = new("Promotion/Page", () =>
    {
        Widget page = Widget.Detached("Page");
        Widget place = page.AddPart("Place").Sized(WIDTH - 100, PICTURE_HEIGHT);
        Widget picture = place.AddPart("Picture");
        RawImage drawn = picture.Add<RawImage>();
        AspectFitter shape = picture.Add<AspectFitter>();
        shape.Mode = AspectMode.FitInParent;
        shape.AspectRatio = 1.6f;
        CarouselScreenElement made = page.Add<CarouselScreenElement>();
        made.SetParts(page.Put(ButtonGet, 330, 215).AsButton(), drawn, shape);
        return made;
    });

    private static readonly Asset<CarouselTabItem> _tab = new("Promotion/Tab", () =>
    {
        Widget tab = Widget.Detached("Tab").Sized(44, 44);
        Widget dot = tab.Put(Tab);
        Widget mark = tab.Put(TabOn);
        CarouselTabItem made = tab.Add<CarouselTabItem>();
        made.SetParts(dot.AsButton(), mark.GameObject);
        return made;
    });

    public static readonly Asset<CarouselScreen> Template = new("Promotion/Carousel", () =>
    {
        Widget canvas = PromotionPages.New("Carousel", leastWidth: 1024, Board.HEIGHT);
        Widget content = canvas.AddSafePart();
        content.Put(PanelSection, 0, -20).Sized(WIDTH + 12, HEIGHT + 12);
        Widget window = content.AddPart("Window", 0, -20).Sized(WIDTH, HEIGHT);
        window.Add<Image>().Color = Color.Clear;
        window.Add<RectMask>();
        Widget pages = window.AddPart("Pages").Sized(WIDTH, HEIGHT);
        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = pages.Rect;
        scroll.ScrollsVertically = false;
        scroll.HasInertia = false;
        scroll.Limit = ScrollLimit.None;

        Widget tabs = content.AddPart("Tabs", 0, TABS_Y).Sized(WIDTH, 32);
        HorizontalLayoutGroup row = tabs.Add<HorizontalLayoutGroup>();
        row.Spacing = 14;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;

        CarouselScreen screen = canvas.Add<CarouselScreen>();
        screen.CloseButton = content.AddCross(-64, 64);
        screen.SetParts(
            scroll, _page.Value!, tabs.Rect, _tab.Value!,
            content.Put(ArrowPrevious, -ARROWS_X).AsButton(), content.Put(ArrowNext, ARROWS_X).AsButton());
        return screen;
    });
}
