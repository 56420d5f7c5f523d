using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>
/// A book on a stand, which shows the games of the family. A tap opens a big book in the middle of the screen, with the icon of one game on
/// each of its two pages. Arrows beside the pages turn them.
/// </summary>
public static class GameBooks
{
    private const float FRAME_SECONDS = 0.14f; // for each picture of the small book that opens

    // Pixels from the middle of the big book.
    private const float PAGE_X = 236;
    private const float PAGE_Y = -6;
    private const float PAGE_SIZE = 344;
    private const float ICON_HEIGHT = 316;
    private const float ARROW_X = 474;

    private const int SORTING_ORDER = PeopleStrip.ORDER - 1; // in front of everything in the room, but behind the strip of people

    public static void AddBookOfGames(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Book stand", x, y, shadowRadius: 110).Layers(BookStand);
        Piece smallBook = stand.AddGroup("Book", 0, -150);
        ActionSpriteAnimator opening = smallBook.AddAnimatedPicture(FRAME_SECONDS, BookSmall1, BookSmall2, BookSmall3, BookSmall4);

        Piece bigBook = room.AddEmptyBigBook(x);

        // A tap opens the small book. When that is open, the big one appears.
        BubbleRoomHelper books = stand.Add<BubbleRoomHelper>();
        books.bigBook = bigBook.Transform;
        books.smallBook = opening;
        Moment tapped = smallBook.TouchArea(0, -90, width: 190, height: 230).Tapped();
        tapped.Sounds(Sounds.House.Page).Does(books.DisableInputs).Does(opening.Execute);
        Moment isOpen = stand.When(opening.animationExecuteEnd);
        isOpen.Does(books.SetupBook).Shows(bigBook).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles, 0, -240);

        // The cross closes the book, and so does a touch beside the book: this area lies behind the book, and is larger than the screen.
        CloseBookAt(bigBook.AddGroup("Beside").TouchArea(0, 0, width: 4000, height: 1600).Pressed());
        bigBook.AddGroup("Sheets").Layers(BookBig).Pressed().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Sparkles, 0, 150);
        CloseBookAt(bigBook.AddGroup("Close", 500, -290).Layers(Pictures.Ui.ButtonClose).Pressed());

        bigBook.AddPages();
        bigBook.MarkedAsOverlay().Hidden();

        void CloseBookAt(Moment touch) => touch.Sounds(Sounds.Ui.Close).Hides(bigBook).Does(books.ResetBook).Does(opening.Revert);
    }

    private static Piece AddEmptyBigBook(this Stage room, float x)
    {
        Piece bigBook = room.AddGroup("Open book", x, Board.HEIGHT / 2).Glowing();
        SortingGroup sorting = bigBook.GetOrAdd<SortingGroup>();
        sorting.SortingLayerId = SortingLayers.INTERACTIVE;
        sorting.SortingOrder = SORTING_ORDER;
        return bigBook;
    }

    /// <summary>Adds both pages, and the arrows that turn them.</summary>
    private static void AddPages(this Piece book)
    {
        Picture[] icons = [.. Catalogue.Games.Select(game => GamePictures.IconOf(game.identifier)).OfType<Picture>()];
        ActionSpriteAnimator left = book.AddPage(-PAGE_X, icons);
        ActionSpriteAnimator right = book.AddPage(PAGE_X, [.. icons.Skip(1), icons[0]]); // always one game further than the left page
        book.AddArrow(Pictures.Ui.ButtonLeft, -ARROW_X).Does(left.Revert).Does(right.Revert);
        book.AddArrow(Pictures.Ui.ButtonRight, ARROW_X).Does(left.Execute).Does(right.Execute);
    }

    /// <param name="icons">The icons that the page shows, one at a time. There must be at least one.</param>
    /// <returns>The animator that shows the next icon when it is executed, and the one before when it is reverted.</returns>
    private static ActionSpriteAnimator AddPage(this Piece book, float x, Picture[] icons)
    {
        Piece page = book.AddGroup("Page", x, PAGE_Y);
        Piece picture = page.Put(icons[0]).ScaledToHeight(ICON_HEIGHT);
        ActionSpriteAnimator turning = picture.Add<ActionSpriteAnimator>();
        turning.sprites = [.. icons.Select(icon => icon.Value)];

        // Each call shows one more picture at once, and after the last the first.
        turning.stepByStep = true;
        turning.changeInterval = 0;
        turning.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;

        page.TouchArea(0, 0, PAGE_SIZE, PAGE_SIZE).Pressed().Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);
        return turning;
    }

    /// <returns>The moment at which the arrow is touched.</returns>
    private static Moment AddArrow(this Piece book, Picture arrow, float x) =>
        book.AddGroup("Turn", x).Layers(arrow).Pressed().Wobbles().Sounds(Sounds.House.Page);
}
