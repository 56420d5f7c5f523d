using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The template of a view in which a child leafs through large pictures of other games (<see cref="CarouselScreen"/>), and those of its
/// pages and of the dots below them.
/// </summary>
internal static class CarouselPages
{
    private const float PAGE_WIDTH = 900;
    private const float PAGE_HEIGHT = 574;
    private const float PAGE_Y = -20;
    private const float PICTURE_WIDTH = PAGE_WIDTH - 100;
    private const float PICTURE_HEIGHT = 500;
    private const float BORDER = 6; // of the panel around the page
    private const float DOTS_Y = 330;
    private const float ARROW_X = PAGE_WIDTH / 2;

    private static readonly Asset<CarouselScreenElement> _page = new("Promotion/Page", () =>
    {
        Widget page = Widget.Detached("Page");
        Widget place = page.AddPart("Place").Sized(PICTURE_WIDTH, PICTURE_HEIGHT);
        Widget picture = place.AddPart("Picture");
        RawImage image = picture.Add<RawImage>();
        AspectFitter shape = picture.Add<AspectFitter>();
        shape.Mode = AspectMode.FitInParent;
        shape.AspectRatio = 1.6f; // until the picture is loaded
        CarouselScreenElement element = page.Add<CarouselScreenElement>();
        element.SetParts(page.Put(ButtonGet, 330, 215).AsButton(), image, shape);
        return element;
    });

    private static readonly Asset<CarouselTabItem> _dot = new("Promotion/Tab", () =>
    {
        Widget tab = Widget.Detached("Tab").Sized(44, 44);
        Widget dot = tab.Put(Tab);
        Widget mark = tab.Put(TabOn); // shown for the present page
        CarouselTabItem item = tab.Add<CarouselTabItem>();
        item.SetParts(dot.AsButton(), mark.GameObject);
        return item;
    });

    public static readonly Asset<CarouselScreen> Template = new("Promotion/Carousel", () =>
    {
        Widget canvas = PromotionPages.New("Carousel", leastWidth: 1024, Board.HEIGHT);
        Widget content = canvas.AddSafePart();
        content.Put(PanelSection, 0, PAGE_Y).Sized(PAGE_WIDTH + 2 * BORDER, PAGE_HEIGHT + 2 * BORDER);

        // The pages lie side by side, and the window shows one of them.
        Widget window = content.AddPart("Window", 0, PAGE_Y).Sized(PAGE_WIDTH, PAGE_HEIGHT);
        window.Add<Image>().Color = Color.Clear; // takes the touches that move the pages
        window.Add<RectMask>();
        Widget pages = window.AddPart("Pages").Sized(PAGE_WIDTH, PAGE_HEIGHT);
        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = pages.Rect;
        scroll.ScrollsVertically = false;
        scroll.HasInertia = false;
        scroll.Limit = ScrollLimit.None;

        Widget dots = content.AddPart("Tabs", 0, DOTS_Y).Sized(PAGE_WIDTH, 32);
        HorizontalLayoutGroup row = dots.Add<HorizontalLayoutGroup>();
        row.Spacing = 14;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;

        CarouselScreen screen = canvas.Add<CarouselScreen>();
        screen.CloseButton = content.AddCloseButton(-64, 64);
        screen.SetParts(
            scroll, _page.Value!, dots.Rect, _dot.Value!,
            content.Put(ArrowPrevious, -ARROW_X).AsButton(), content.Put(ArrowNext, ARROW_X).AsButton());
        return screen;
    });
}
