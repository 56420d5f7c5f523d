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
/// <remarks>Positions are pixels from the upper left corner of the room; those of parts count from the foot of their furniture.</remarks>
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

    /// <summary>Adds a sideboard with two doors and two drawers, and the television on it.</summary>
    public static void AddSideboard(this Stage room, float x, float y)
    {
        Piece sideboard = room.AddFurniture("Sideboard", x, y, shadowRadius: 170).Layers(Sideboard).WobblesWhenPressed(Sounds.Tap.Wood);
        sideboard.AddDoor(SideboardLeftClosed, SideboardLeftOpen, isOpen: true, inside: inside =>
            inside.AddShelf(left: -146, right: -58, y: -38).AddToy(Playthings.VideoGame, -102));
        sideboard.AddDoor(SideboardMiddleClosed, SideboardMiddleOpen, inside =>
            inside.AddShelf(left: -44, right: 44, y: -38).AddToy(Playthings.PartyPopper));
        Switch lowerDrawer = sideboard.AddDrawer(
            SideboardLowerDrawerClosed, SideboardLowerDrawerOpenBack, SideboardLowerDrawerOpenFront,
            inside: drawer => drawer.AddToy(Playthings.YoYo), isOpen: true);
        Switch upperDrawer = sideboard.AddDrawer(
            SideboardUpperDrawerClosed, SideboardUpperDrawerOpenBack, SideboardUpperDrawerOpenFront,
            inside: drawer => drawer.AddToy(ToyDice.Die));
        upperDrawer.NeverOpenTogetherWith(lowerDrawer); // an open upper drawer would hide what is in the lower one

        Surface top = sideboard.AddShelf(left: -164, right: 164, y: -132);
        top.AddToy(ToyInstruments.Radio, -80);
        top.AddTelevision(62);
    }

    /// <summary>Adds a shelf on the wall, with a globe and books.</summary>
    public static void AddGlobeShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddGroup("Wall shelf", x, y).Layers(ShelfShort).WobblesWhenPressed(Sounds.Tap.Wood)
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
    public static void FillWallBed(Surface high, Surface middle, Surface low)
    {
        high.AddToy(CuddlyToys.TeddyBear, -170).Named("Sleepy bear").SoundsWhenTapped(Sounds.Voice.Baby.Yawn);
        high.WithBooks(-110, Book3, Book5);
        high.AddToy(CuddlyToys.Elephant, 60);
        high.AddToy(SwimRings.Buoy, 160, height: 62);
        middle.AddToy(Balls.Basketball, -160);
        middle.AddToy(Playthings.Kite, -70);
        middle.AddToy(ToyInstruments.LongDrum, 60);
        middle.AddToy(Bags.Backpack, 160);
        low.AddClothing(Clothes.RollerSkates, -154);
        low.AddToy(Playthings.Locomotive, -50);
        low.AddToy(ToyInstruments.Violin, 60);
        low.AddToy(ToyInstruments.Accordion, 160);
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
