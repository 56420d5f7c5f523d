using static Content.Pictures.Promo;

namespace Content;

/// <summary>A large picture for each of some games, to leaf through.</summary>
internal static class CarouselPages
{
    private const float WIDTH = 900, HEIGHT = 574, PICTURE_HEIGHT = 500, TABS_Y = 330, ARROWS_X = 450;

    private static readonly Asset<CarouselScreenElement> _page = new("Promotion/Page", () =>
    {
        Widget page = Widget.Loose("Page"), place = page.Part("Place").Sized(WIDTH - 100, PICTURE_HEIGHT), picture = place.Part("Picture");
        RawImage drawn = picture.Add<RawImage>();
        AspectFitter shape = picture.Add<AspectFitter>();
        (shape.Mode, shape.AspectRatio) = (AspectMode.FitInParent, 1.6f);
        CarouselScreenElement made = page.Add<CarouselScreenElement>();
        made.SetParts(page.Put(ButtonGet, 330, 215).Pressable(), drawn, shape);
        return made;
    });

    private static readonly Asset<CarouselTabItem> _tab = new("Promotion/Tab", () =>
    {
        Widget tab = Widget.Loose("Tab").Sized(44, 44);
        Widget dot = tab.Put(Tab), mark = tab.Put(TabOn);
        CarouselTabItem made = tab.Add<CarouselTabItem>();
        made.SetParts(dot.Pressable(), mark.GameObject);
        return made;
    });

    public static readonly Asset<CarouselScreen> Template = new("Promotion/Carousel", () =>
    {
        Widget canvas = PromotionPages.New("Carousel", 1024, Board.HEIGHT), content = canvas.AddSafePart();
        content.Put(PanelSection, 0, -20).Sized(WIDTH + 12, HEIGHT + 12);
        Widget window = content.Part("Window", 0, -20).Sized(WIDTH, HEIGHT);
        window.Add<Image>().Color = Color.Clear;
        window.Add<RectMask>();
        Widget pages = window.Part("Pages").Sized(WIDTH, HEIGHT);
        ScrollView scroll = window.Add<ScrollView>();
        (scroll.Content, scroll.ScrollsVertically, scroll.HasInertia, scroll.Limit) = (pages.Rect, false, false, ScrollLimit.None);

        Widget tabs = content.Part("Tabs", 0, TABS_Y).Sized(WIDTH, 32);
        HorizontalLayoutGroup row = tabs.Add<HorizontalLayoutGroup>();
        (row.Spacing, row.ChildAlignment, row.ControlsChildWidth, row.ControlsChildHeight) = (14, TextAnchor.MiddleCenter, false, false);

        CarouselScreen screen = canvas.Add<CarouselScreen>();
        screen.CloseButton = content.AddCross(-64, 64);
        screen.SetParts(
            scroll, _page.Value!, tabs.Rect, _tab.Value!,
            content.Put(ArrowPrevious, -ARROWS_X).Pressable(), content.Put(ArrowNext, ARROWS_X).Pressable());
        return screen;
    });
}
