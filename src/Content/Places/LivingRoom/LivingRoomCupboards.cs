using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Toys;
using Content.Water;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// The furniture along the wall of the living room, with what lies in and on it: a bookcase, a sideboard with the television, and what is
/// in the glass case, on the cupboard of buttons and on the shelves of the wall bed.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down: those of furniture count from the upper left corner of the place, and those on the furniture
/// from its own position. Parts are placed to fit the furniture's pictures, and drawn in the order in which they are added.
/// </remarks>
internal static class LivingRoomCupboards
{
    private const float BOOK_SCALE = 1.1f; // of the size in which the book is drawn
    private const float BOOK_SPACING = 28; // from the middle of one book to the next

    public static void AddBookcase(this Stage room, float x, float y)
    {
        Piece bookcase = room.Stand("Bookcase", x, y, shadow: 134).Layers(Bookcase).Answers(Sounds.Tap.Wood);
        bookcase.Door(BookcaseLeftClosed, BookcaseLeftOpen, inside =>
            inside.Shelf(left: -106, right: -4, y: -26).Toy(ToyInstruments.Drum, -54));
        bookcase.Door(BookcaseRightClosed, BookcaseRightOpen, isOpen: true, inside: inside =>
            inside.Shelf(left: 4, right: 106, y: -26).Toy(Balls.Volleyball, 52));

        Surface low = bookcase.Shelf(left: -110, right: 110, y: -115).WithBooks(-92, Book2, Book6);
        low.Toy(ToyInstruments.Maracas, 2);
        low.Toy(Foods.Jar, 66);

        Surface middle = bookcase.Shelf(left: -110, right: 110, y: -209).WithBooks(24, Book5, Book3, Book1);
        middle.Toy(CuddlyToys.TeddyBear, -54);

        Surface high = bookcase.Shelf(left: -110, right: 110, y: -303).WithBooks(-92, Book1, Book4, Book2);
        high.Toy(Playthings.Rocket, 54);

        Surface top = bookcase.Shelf(left: -128, right: 128, y: -416);
        top.Toy(HouseholdThings.MantelpieceClock, -52);
        top.Toy(HouseholdThings.Vase, 50);
    }

    public static void AddSideboard(this Stage room, float x, float y)
    {
        Piece sideboard = room.Stand("Sideboard", x, y, shadow: 170).Layers(Sideboard).Answers(Sounds.Tap.Wood);
        sideboard.Door(SideboardLeftClosed, SideboardLeftOpen, isOpen: true, inside: inside =>
            inside.Shelf(left: -146, right: -58, y: -38).Toy(Playthings.VideoGame, -102));
        sideboard.Door(SideboardMiddleClosed, SideboardMiddleOpen, inside =>
            inside.Shelf(left: -44, right: 44, y: -38).Toy(Playthings.PartyPopper));
        Switch lower = sideboard.Drawer(
            SideboardLowerDrawerClosed, SideboardLowerDrawerOpenBack, SideboardLowerDrawerOpenFront, isOpen: true,
            inside: drawer => drawer.Toy(Playthings.YoYo));
        sideboard.Drawer(SideboardUpperDrawerClosed, SideboardUpperDrawerOpenBack, SideboardUpperDrawerOpenFront,
            inside: drawer => drawer.Toy(ToyDice.Die)).TakesTurnsWith(lower);

        Surface top = sideboard.Shelf(left: -164, right: 164, y: -132);
        top.Toy(ToyInstruments.Radio, -80);
        top.AddTelevision(62);

        Surface shelf = room.Thing("Wall shelf", 2660, 150).Layers(ShelfShort).Answers(Sounds.Tap.Wood)
            .Shelf(left: -78, right: 78, y: -3).WithBooks(14, Book6, Book2, Book4);
        shelf.Toy(Icons.GlobeShowingEuropeAfrica, Stuff.Plastic, -40, height: 62).Says(Sounds.Tap.Spin);
    }

    public static void AddTreasures(this Surface glassCase)
    {
        glassCase.Toy(Playthings.Trophy, -52);
        glassCase.Toy(Treasures.GemStone, 52, height: 56);
    }

    public static void AddKeepsakes(this Surface buttonCupboard)
    {
        buttonCupboard.Toy(Flowers.Cactus, -80);
        buttonCupboard.Toy(Treasures.Hourglass, 0);
        buttonCupboard.Toy(Playthings.NestingDolls, 80);
    }

    public static void AddPlaythings(this (Surface High, Surface Middle, Surface Low) shelves)
    {
        shelves.High.Toy(CuddlyToys.TeddyBear, -170).Named("Sleepy bear").Says(Sounds.Voice.Baby.Yawn);
        shelves.High.WithBooks(-110, Book3, Book5);
        shelves.High.Toy(CuddlyToys.Elephant, 60);
        shelves.High.Toy(SwimRings.Buoy, 160, height: 62);
        shelves.Middle.Toy(Balls.Basketball, -160);
        shelves.Middle.Toy(Playthings.Kite, -70);
        shelves.Middle.Toy(ToyInstruments.LongDrum, 60);
        shelves.Middle.Toy(Bags.Backpack, 160);
        shelves.Low.Clothing(Clothes.RollerSkates, -154);
        shelves.Low.Toy(Playthings.Locomotive, -50);
        shelves.Low.Toy(ToyInstruments.Violin, 60);
        shelves.Low.Toy(ToyInstruments.Accordion, 160);
    }

    /// <summary>Adds a row of upright books, from left to right.</summary>
    private static Surface WithBooks(this Surface shelf, float firstX, params Picture[] books)
    {
        foreach ((int index, Picture book) in books.Index())
        {
            float height = Board.Pixels(book.DrawnArea.Height) * BOOK_SCALE;
            shelf.Toy(book, Stuff.Book, firstX + index * BOOK_SPACING, height: height);
        }
        return shelf;
    }
}
