using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The templates of a view in which a child leafs through large pictures of other games: the view itself
/// (<see cref="CarouselScreen"/>), its pages, and the dots below them.
/// </summary>
internal static class CarouselPages
{
    // The view's own units, from the middle of the screen. Negative y are above the middle.
    private const float PAGE_WIDTH = 900;
    private const float PAGE_HEIGHT = 574;
    private const float PAGE_Y = -20;
    private const float PICTURE_WIDTH = PAGE_WIDTH - 100; // leaves room for the arrows
    private const float PICTURE_HEIGHT = 500;
    private const float BORDER = 6; // of the panel around the page
    private const float DOTS_Y = 330;
    private const float DOT_SIZE = 44; // in which a finger can touch a dot
    private const float ARROW_X = PAGE_WIDTH / 2;

    private const float USUAL_SHAPE = 1.6f; // width of a picture by its height, until the picture is loaded

    public static readonly Asset<CarouselScreen> Template = new("Promotion/Carousel", NewScreen);

    private static readonly Asset<CarouselScreenElement> _page = new("Promotion/Page", NewPage);
    private static readonly Asset<CarouselTabItem> _dot = new("Promotion/Tab", NewDot);

    private static CarouselScreen NewScreen()
    {
        Widget canvas = PromotionPages.New("Carousel", leastWidth: 1024, Board.HEIGHT);
        Widget content = canvas.AddSafePart();
        content.Put(PanelSection, 0, PAGE_Y).Sized(PAGE_WIDTH + 2 * BORDER, PAGE_HEIGHT + 2 * BORDER);
        ScrollView pages = content.AddPageWindow();
        Widget dots = content.AddRowOfDots();

        CarouselScreen screen = canvas.Add<CarouselScreen>();
        screen.CloseButton = content.AddCloseButton(-64, 64);
        Button previous = content.Put(ArrowPrevious, -ARROW_X).AsButton();
        Button next = content.Put(ArrowNext, ARROW_X).AsButton();
        screen.SetParts(pages, _page.Value, dots.Rect, _dot.Value, previous, next);
        return screen;
    }

    /// <summary>Adds a window that shows one of the pages, which lie side by side. The screen itself adds the pages.</summary>
    private static ScrollView AddPageWindow(this Widget content)
    {
        Widget window = content.AddPart("Window", 0, PAGE_Y).Sized(PAGE_WIDTH, PAGE_HEIGHT);
        window.Add<Image>().Color = Color.Clear; // takes the touches that move the pages
        window.Add<RectMask>();
        Widget pages = window.AddPart("Pages").Sized(PAGE_WIDTH, PAGE_HEIGHT);
        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = pages.Rect;
        scroll.ScrollsVertically = false;

        // CarouselScreen itself moves the pages on to the nearest place when a finger lets go.
        scroll.HasInertia = false;
        scroll.Limit = ScrollLimit.None;
        return scroll;
    }

    private static Widget AddRowOfDots(this Widget content)
    {
        Widget dots = content.AddPart("Tabs", 0, DOTS_Y).Sized(PAGE_WIDTH, 32);
        HorizontalLayoutGroup row = dots.Add<HorizontalLayoutGroup>();
        row.Spacing = 14;
        row.ChildAlignment = TextAnchor.MiddleCenter;
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;
        return dots;
    }

    private static CarouselScreenElement NewPage()
    {
        Widget page = Widget.Detached("Page");

        // The picture fills as much of its place as its shape allows.
        Widget place = page.AddPart("Place").Sized(PICTURE_WIDTH, PICTURE_HEIGHT);
        Widget picture = place.AddPart("Picture");
        RawImage image = picture.Add<RawImage>();
        AspectFitter shape = picture.Add<AspectFitter>();
        shape.Mode = AspectMode.FitInParent;
        shape.AspectRatio = USUAL_SHAPE;

        CarouselScreenElement element = page.Add<CarouselScreenElement>();
        Button download = page.Put(ButtonGet, 330, 215).AsButton(); // in the lower right corner
        element.SetParts(download, image, shape);
        return element;
    }

    private static CarouselTabItem NewDot()
    {
        Widget place = Widget.Detached("Tab").Sized(DOT_SIZE, DOT_SIZE);
        Widget dot = place.Put(Tab);
        Widget mark = place.Put(TabOn); // shown for the present page
        CarouselTabItem item = place.Add<CarouselTabItem>();
        item.SetParts(dot.AsButton(), mark.GameObject);
        return item;
    }
}
