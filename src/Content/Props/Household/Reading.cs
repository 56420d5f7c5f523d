using static Content.Pictures.Common;
using static Content.Pictures.WitchKitchen;

namespace Content.Household;

/// <summary>Books, letters and newspapers. A tap opens them, or turns the page.</summary>
public static class Reading
{
    public static readonly ToyKind OpenBook = new(Icons.OpenBook, Stuff.Book, 44) { Powers = TurnsPages };
    public static readonly ToyKind ClosedBook = Book(Icons.ClosedBook, 54, RedBookOpen);

    /// <summary>The same in the hand of somebody who reads it.</summary>
    public static readonly ToyKind BookInHand = Book(Icons.ClosedBook, 54, RedBookOpen, isOpen: true);

    public static readonly ToyKind Notebook = Book(Icons.Notebook, 44, VioletBookOpen);
    public static readonly ToyKind Books = new(Icons.Books, Stuff.Book, 52);
    public static readonly ToyKind Newspaper = new(Icons.Newspaper, Stuff.Paper, 48, Sounds.House.Page);

    /// <summary>At a tap, what is written in it is held up for a while, large enough to be seen.</summary>
    public static Toy Unfolds(this Toy letter, Picture page)
    {
        // Pixels; seconds.
        const float HIGH = 112;
        const float ABOVE = 24;
        const float SHOWN_FOR = 2.6f;

        Piece sheet = letter.Root.Thing("Sheet", 0, -Board.Pixels(letter.Outline.Max.Y) - ABOVE).IgnoredByFingers().Glowing(0.5f);
        sheet.Put(page).High(HIGH);
        letter.Tapped.Flashes(sheet, SHOWN_FOR).Wobbles(sheet);
        return letter;
    }

    /// <summary>Whoever gets it has it before them, large enough to read in.</summary>
    private static Toy HeldToRead(this Toy book)
    {
        const float HIGH = 60; // pixels
        const float INWARDS = 26; // pixels
        const float HIGHER = -10; // pixels

        float size = MathF.Max(1, Board.Units(HIGH) / book.Outline.Height);
        return book.Tagged([.. Enum.GetValues<Side>().Select(side => new SocketHandlerTagData(Figure.Hand(side))
            .With(Effect.Offset, Board.Units(-INWARDS * (int)side), Board.Units(HIGHER)).With(Effect.Scale, size, size))]);
    }

    private static ToyKind Book(Picture look, float height, Picture open, bool isOpen = false) => new(look, Stuff.Book, height)
    {
        Powers = book =>
        {
            Piece shut = book.FirstPicture;
            Piece pages = book.Look.Put(open).Scaled(book.Scale).IgnoredByFingers();
            Switch unfolded = book.Root.Switch(isOpen).Hides(shut).Shows(pages);
            book.Tapped.Flips(unfolded).Sounds(Sounds.House.Page);
            book.HeldToRead().GivenTo(age: null).TurnsOn(unfolded);
        },
    };

    private static void TurnsPages(Toy book)
    {
        const float LEAF_TURNS = 0.09f; // seconds for a picture
        const float LEAF_SIZE = 0.55f; // of a witch's
        const float COVER = 16; // pixels

        Piece leaves = book.Look.Thing("Leaves", 0, -COVER * book.Scale).Scaled(LEAF_SIZE * book.Scale).IgnoredByFingers();
        ActionGameObjectAnimator turning = leaves.Film(LEAF_TURNS, leaves.Thing("Before"), leaves.Thing("Leaf").Layers(BookLeaf1),
            leaves.Thing("Leaf").Layers(BookLeaf2), leaves.Thing("Leaf").Layers(BookLeaf3), leaves.Thing("After")).FromTheStart();
        book.HeldToRead().UsedWhenGiven().Tapped.Does(turning.Execute).Sounds(Sounds.House.Page);
    }
}
