using static Content.Pictures.Common;
using static Content.Pictures.WitchKitchen;

namespace Content.Household;

/// <summary>Books, letters and newspapers. A tap opens them, or turns a page. Somebody who gets a book reads in it.</summary>
public static class Reading
{
    private const float BOOK_HEIGHT = 54; // pixels

    /// <summary>A book that is always open. A tap turns a page.</summary>
    public static readonly ToyKind OpenBook = new(Icons.OpenBook, Stuff.Book, Height: 44) { SetUp = TurnsPages };

    /// <summary>A book that a tap opens and shuts.</summary>
    public static readonly ToyKind ClosedBook = Book(Icons.ClosedBook, BOOK_HEIGHT, RedBookOpen);

    /// <summary>A book that is open at first, for the hand of somebody who reads it.</summary>
    public static readonly ToyKind BookInHand = Book(Icons.ClosedBook, BOOK_HEIGHT, RedBookOpen, isOpen: true);

    public static readonly ToyKind Notebook = Book(Icons.Notebook, height: 44, VioletBookOpen);

    /// <summary>A pile of books, which stay shut.</summary>
    public static readonly ToyKind Books = new(Icons.Books, Stuff.Book, Height: 52);

    public static readonly ToyKind Newspaper = new(Icons.Newspaper, Stuff.Paper, Height: 48, Sounds.House.Page);

    /// <summary>Makes a tap on a letter show its page above it for a while, large enough to be seen.</summary>
    public static Toy Unfolds(this Toy letter, Picture page)
    {
        const float PAGE_HEIGHT = 112; // pixels
        const float GAP = 24; // pixels between the letter and its page
        const float SHOWN_SECONDS = 2.6f;

        float letterTop = -Board.Pixels(letter.Outline.Max.Y);
        Piece sheet = letter.Root.AddGroup("Sheet", 0, letterTop - GAP).IgnoredByFingers().Glowing(amount: 0.5f);
        sheet.Put(page).ScaledToHeight(PAGE_HEIGHT);
        letter.Tapped.ShowsBriefly(sheet, SHOWN_SECONDS).Wobbles(sheet);
        return letter;
    }

    /// <summary>Makes people hold a book before them to read in it. A small book is shown larger in their hands.</summary>
    private static Toy HeldToRead(this Toy book)
    {
        const float LEAST_HEIGHT = 60; // pixels
        const float INWARDS = 26; // pixels from the hand towards the middle of the body
        const float BELOW_HAND = 10; // pixels

        float scale = MathF.Max(1, Board.Units(LEAST_HEIGHT) / book.Outline.Height);
        return book.FitsInto([.. Enum.GetValues<Side>().Select(HeldIn)]);

        SocketHandlerTagData HeldIn(Side side)
        {
            int outwards = (int)side;
            return new SocketHandlerTagData(Figure.HandTag(side))
                .With(Effect.Offset, -outwards * Board.Units(INWARDS), -Board.Units(BELOW_HAND))
                .With(Effect.Scale, scale, scale);
        }
    }

    /// <summary>Makes a kind of book that is open or shut.</summary>
    /// <param name="look">The shut book.</param>
    /// <param name="open">The open book.</param>
    private static ToyKind Book(Picture look, float height, Picture open, bool isOpen = false) => new(look, Stuff.Book, height)
    {
        SetUp = book =>
        {
            Piece shut = book.FirstPicture;
            Piece pages = book.Look.Put(open).Scaled(book.Scale).IgnoredByFingers();
            Switch unfolded = book.Root.AddSwitch(isOpen).Hides(shut).Shows(pages);
            book.Tapped.Flips(unfolded).Sounds(Sounds.House.Page);
            book.HeldToRead().GivenTo(age: null).TurnsOn(unfolded); // whoever gets the book opens it
        },
    };

    /// <summary>Makes a leaf turn at a tap, and whenever somebody gets the book.</summary>
    private static void TurnsPages(Toy book)
    {
        const float FRAME_SECONDS = 0.09f; // for which each picture of the turning leaf is shown
        const float LEAF_SCALE = 0.55f; // the pictures were drawn for a witch's large book
        const float COVER_HEIGHT = 16; // pixels: how far above the book's foot its pages begin

        Piece leaves = book.Look.AddGroup("Leaves", 0, -COVER_HEIGHT * book.Scale).Scaled(LEAF_SCALE * book.Scale).IgnoredByFingers();

        // No leaf is seen before and after it turns. So the first and the last part of the animation are empty.
        Piece before = leaves.AddGroup("Before");
        Piece rising = leaves.AddGroup("Leaf").Layers(BookLeaf1);
        Piece upright = leaves.AddGroup("Leaf").Layers(BookLeaf2);
        Piece falling = leaves.AddGroup("Leaf").Layers(BookLeaf3);
        Piece after = leaves.AddGroup("After");
        ActionGameObjectAnimator turning = leaves.AddPartAnimation(FRAME_SECONDS, before, rising, upright, falling, after).FromTheStart();
        book.HeldToRead().UsedWhenGiven().Tapped.Does(turning.Execute).Sounds(Sounds.House.Page);
    }
}
