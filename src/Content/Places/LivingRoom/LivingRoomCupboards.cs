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
internal static class LivingRoomCupboards
{
    private const float BOOK_SCALE = 1.1f; // of the size in which the book is drawn
    private const float BOOK_SPACING = 28; // from the middle of one book to the next

    /// <summary>Adds a bookcase with three open boards, and below them two doors with a toy behind each.</summary>
    public static void AddBookcase(this Stage room, float x, float y)
    {
        Piece bookcase = room.AddFurniture("Bookcase", x, y, shadowRadius: 134).Layers(Bookcase).WobblesWhenPressed(Sounds.Tap.Wood);
        bookcase.AddDoor(BookcaseLeftClosed, BookcaseLeftOpen, inside =>
            inside.AddShelf(left: -106, right: -4, y: -26).AddToy(ToyInstruments.Drum, -54));
        bookcase.AddDoor(BookcaseRightClosed, BookcaseRightOpen, isOpen: true, inside: inside =>
            inside.AddShelf(left: 4, right: 106, y: -26).AddToy(Balls.Volleyball, 52));

        Surface low = bookcase.AddShelf(left: -110, right: 110, y: -115).WithBooks(-92, Book2, Book6);
        low.AddToy(ToyInstruments.Maracas, 2);
        low.AddToy(Foods.Jar, 66);

        Surface middle = bookcase.AddShelf(left: -110, right: 110, y: -209).WithBooks(24, Book5, Book3, Book1);
        middle.AddToy(CuddlyToys.TeddyBear, -54);

        Surface high = bookcase.AddShelf(left: -110, right: 110, y: -303).WithBooks(-92, Book1, Book4, Book2);
        high.AddToy(Playthings.Rocket, 54);

        Surface top = bookcase.AddShelf(left: -128, right: 128, y: -416);
        top.AddToy(HouseholdThings.MantelpieceClock, -52);
        top.AddToy(HouseholdThings.Vase, 50);
    }

    /// <summary>Adds a sideboard with two doors and two drawers. The television is on it, and a wall shelf hangs beside it.</summary>
    public static void AddSideboard(this Stage room, float x, float y)
    {
        Piece sideboard = room.AddFurniture("Sideboard", x, y, shadowRadius: 170).Layers(Sideboard).WobblesWhenPressed(Sounds.Tap.Wood);
        sideboard.AddDoor(SideboardLeftClosed, SideboardLeftOpen, isOpen: true, inside: inside =>
            inside.AddShelf(left: -146, right: -58, y: -38).AddToy(Playthings.VideoGame, -102));
        sideboard.AddDoor(SideboardMiddleClosed, SideboardMiddleOpen, inside =>
            inside.AddShelf(left: -44, right: 44, y: -38).AddToy(Playthings.PartyPopper));
        Switch lower = sideboard.AddDrawer(
            SideboardLowerDrawerClosed, SideboardLowerDrawerOpenBack, SideboardLowerDrawerOpenFront, isOpen: true,
            inside: drawer => drawer.AddToy(Playthings.YoYo));
        sideboard.AddDrawer(SideboardUpperDrawerClosed, SideboardUpperDrawerOpenBack, SideboardUpperDrawerOpenFront,
            inside: drawer => drawer.AddToy(ToyDice.Die)).NeverOpenTogetherWith(lower);

        Surface top = sideboard.AddShelf(left: -164, right: 164, y: -132);
        top.AddToy(ToyInstruments.Radio, -80);
        top.AddTelevision(62);

        Surface shelf = room.AddGroup("Wall shelf", 2660, 150).Layers(ShelfShort).WobblesWhenPressed(Sounds.Tap.Wood)
            .AddShelf(left: -78, right: 78, y: -3).WithBooks(14, Book6, Book2, Book4);
        shelf.AddToy(Icons.GlobeShowingEuropeAfrica, Stuff.Plastic, -40, height: 62).SoundsWhenTapped(Sounds.Tap.Spin);
    }

    public static void AddTreasures(this Surface glassCase)
    {
        glassCase.AddToy(Playthings.Trophy, -52);
        glassCase.AddToy(Treasures.GemStone, 52, height: 56);
    }

    public static void AddKeepsakes(this Surface buttonCupboard)
    {
        buttonCupboard.AddToy(Flowers.Cactus, -80);
        buttonCupboard.AddToy(Treasures.Hourglass, 0);
        buttonCupboard.AddToy(Playthings.NestingDolls, 80);
    }

    /// <summary>Fills the shelves of the wall bed, which is a toy cupboard that folds down into a bed.</summary>
    public static void AddPlaythings(this (Surface High, Surface Middle, Surface Low) shelves)
    {
        shelves.High.AddToy(CuddlyToys.TeddyBear, -170).Named("Sleepy bear").SoundsWhenTapped(Sounds.Voice.Baby.Yawn);
        shelves.High.WithBooks(-110, Book3, Book5);
        shelves.High.AddToy(CuddlyToys.Elephant, 60);
        shelves.High.AddToy(SwimRings.Buoy, 160, height: 62);
        shelves.Middle.AddToy(Balls.Basketball, -160);
        shelves.Middle.AddToy(Playthings.Kite, -70);
        shelves.Middle.AddToy(ToyInstruments.LongDrum, 60);
        shelves.Middle.AddToy(Bags.Backpack, 160);
        shelves.Low.AddClothing(Clothes.RollerSkates, -154);
        shelves.Low.AddToy(Playthings.Locomotive, -50);
        shelves.Low.AddToy(ToyInstruments.Violin, 60);
        shelves.Low.AddToy(ToyInstruments.Accordion, 160);
    }

    /// <summary>Adds a row of upright books, from left to right.</summary>
    private static Surface WithBooks(this Surface shelf, float firstX, params Picture[] books)
    {
        foreach ((int index, Picture book) in books.Index())
        {
            float height = Board.Pixels(book.DrawnArea.Height) * BOOK_SCALE;
            shelf.AddToy(book, Stuff.Book, firstX + index * BOOK_SPACING, height: height);
        }
        return shelf;
    }
}
