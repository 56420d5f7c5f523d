using static Content.Pictures.Ui;

namespace Content;

/// <summary>The template of the sticker book (<see cref="GiftMenu"/>), with a page for each game of the family.</summary>
public static class GiftBook
{
    // Pixels.
    private const float PAGE_WIDTH = 850;
    private const float PAGE_HEIGHT = 510;
    private const float ARROW_SPACING = 1020;
    private const float LARGER_THAN_ANY_SCREEN = 6000;

    private const float STICKER_SCALE = 2.3f; // GiftMenu halves the size of stickers, so they are seen a little larger than drawn

    // Degrees by which the stickers of a page lean, as if they had been stuck in by hand.
    private static readonly float[] _stickerAngles = [6, -5, -3, -1, 1, 3, 5, -6];

    // The stickers of each game's page, in the order in which the child gets them. Positions are pixels from the middle of the page.
    private static readonly (Picture Sticker, float X, float Y)[] _gardenStickers =
    [
        (StickerHouseWithGarden, -320, 30), (StickerSunflower, -210, 160), (StickerCat, -110, 30), (StickerKite, -120, -150),
        (StickerLadyBeetle, 130, 170), (StickerTeddyBear, 300, 136), (StickerBird, 150, -130), (StickerLocomotive, 190, 30),
    ];

    private static readonly (Picture Sticker, float X, float Y)[] _seaStickers =
    [
        (StickerSailboat, -250, -160), (StickerWhale, -120, 10), (StickerOctopus, -310, 90), (StickerCrab, -130, 150),
        (StickerTropicalFish, 120, -30), (StickerTurtle, 300, 30), (StickerCoral, 130, 140), (StickerDolphin, 250, -140),
    ];

    public static readonly Asset<GiftMenu> Template = new("Menus/GiftBook", () =>
    {
        Widget pages = Widget.Detached("Gift book").Sized(PAGE_WIDTH, PAGE_HEIGHT);
        pages.AddPart("Around").Sized(LARGER_THAN_ANY_SCREEN, LARGER_THAN_ANY_SCREEN).AddCover("Dim", Palette.Dim);
        pages.Put(BookOpen).Touchable();

        GiftMenu book = pages.Add<GiftMenu>();

        // A page for each game of the family, in the order of App.Sharing: App.SharingIndex is also the index of the running game's page.
        // Of the availabilities, only "coming soon" makes a difference.
        book.itemSets =
        [
            pages.AddPage(App.HOME_GAME_NAME, ItemSet.Availability.Installed, BookPageGarden, _gardenStickers),
            pages.AddPage(App.SEA_GAME_NAME, ItemSet.Availability.Uninstalled, BookPageSea, _seaStickers),
            pages.AddPage("Next", ItemSet.Availability.ComingSoon, BookPageSoon, []),
        ];
        Widget soon = pages.Put(BookSoon);
        soon.AddText(Texts.COMING_SOON, size: 48, Palette.Cream, x: 0, y: 176).Sized(700, 70);
        book.comingSoon = soon.GameObject;

        // The running game gives only the stickers of its own page, so the hint that there is a new one each day is only for these.
        GameObject hint = pages.AddHint();
        foreach (GiftItem sticker in book.itemSets[App.SharingIndex].items) sticker.hint = hint;

        book.AddArrows(pages);
        book.margin = 0; // the pages are as large as the screen allows
        book.bookOpen = Sounds.Ui.Open;
        book.bookClose = Sounds.Ui.Close;
        book.bookStick = Sounds.Handling.Snap;
        book.butAudio = Sounds.House.Page;
        book.AddCloseButton(pages);

        // The back key leaves the room even while the book is open. So the book closes when another room is loaded.
        FrameworkEvent afterLoad = new FrameworkEvent().Wire(book.CloseBookInstant);
        pages.Add<ManagerEvents>().roomModules = [new() { events1 = afterLoad }];
        return book;
    });

    private static void AddArrows(this GiftMenu book, Widget pages)
    {
        Widget arrows = pages.AddPart("Arrows").Sized(ARROW_SPACING, 120); // the book moves the arrows into its lower corners
        book.butPrev = arrows.Put(ButtonLeft).AnchoredAt(0, 0).AsButton();
        book.butNext = arrows.Put(ButtonRight).AnchoredAt(1, 0).AsButton();
        book.buttonScaleStrength = 1.2f; // an arrow grows by a fifth when it is touched
    }

    private static void AddCloseButton(this GiftMenu book, Widget pages)
    {
        Widget close = pages.Put(ButtonClose, 452, -288);
        close.AsButton();
        close.Add<ContextMenuUIButton>().tapped.WireCall(() => book.CloseBook(silent: false));
    }

    /// <summary>
    /// Adds a panel that tells without words that there is a new sticker each day. It shows the moon, the sun and the book, one after
    /// another.
    /// </summary>
    private static GameObject AddHint(this Widget book)
    {
        Widget hint = book.AddPart("Tomorrow", 0, -190);
        hint.Put(Panel).Sized(430, 170);
        hint.Put(ButtonNight, -130, 0).Named("Night");
        hint.Put(ButtonDay).Named("Day");
        hint.Put(BookClosed, 130, 0).Scaled(0.26f).Named("Book");
        hint.Put(BadgeNew, 162, -44).Named("New");

        // Each pair is a time in seconds, and the size of the picture then.
        hint.GameObject.Animate(new AnimationClip("Tomorrow")
            .Scale(AnimationClip.ITSELF, (0, 0), (0.3f, 1, Ease.OutBack), (3.6f, 1), (3.8f, 0))
            .Scale("Night", (0, 0), (0.3f, 0), (0.6f, 1, Ease.OutBack))
            .Scale("Day", (0, 0), (1, 0), (1.3f, 1, Ease.OutBack))
            .Scale("Book", (0, 0), (1.7f, 0), (2, 0.26f, Ease.OutBack))
            .Scale("New", (0, 0), (2.1f, 0), (2.4f, 1.4f, Ease.OutBack)));
        hint.GameObject.IsActiveSelf = false;
        return hint.GameObject;
    }

    /// <param name="game">
    /// The name of the game to which the page belongs. A game that exists already has this name in <see cref="App.Sharing"/>.
    /// </param>
    private static ItemSet AddPage(
        this Widget book, string game, ItemSet.Availability availability, Picture paper, (Picture, float, float)[] stickers)
    {
        Widget page = book.Put(paper).Named(game);
        var set = new ItemSet { gameName = game, availability = availability, page = page.Add<GiftPage>() };
        foreach ((int index, (Picture picture, float x, float y)) in stickers.Index())
        {
            Widget sticker = page.Put(picture, x, y).Touchable();
            sticker.Rect.SizeDelta = sticker.Rect.SizeDelta * STICKER_SCALE;
            sticker.Rect.LocalAngle = _stickerAngles[index];
            GiftItem item = sticker.Add<GiftItem>();
            item.disabledColor = Color.Black.WithAlpha(0.14f);
            item.sound = Sounds.Tap.Cushion;
            set.items.Add(item);
        }
        return set;
    }
}
