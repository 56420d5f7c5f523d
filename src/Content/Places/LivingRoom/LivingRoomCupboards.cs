using Content.Games;
using Content.Household;
using Content.Toys;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The furniture along the wall, each piece with what lies in and on it.</summary>
internal static class LivingRoomCupboards
{
    private const float BOOK_SCALE = 1.1f, BOOK_EVERY = 28;

    public static void AddBookcase(this Stage room, float x, float y)
    {
        Piece bookcase = room.Stand("Bookcase", x, y, shadow: 134).Layers(Bookcase).Answers(Sounds.Tap.Wood);
        bookcase.Door(BookcaseLeftClosed, BookcaseLeftOpen, inside =>
            inside.Shelf(-106, -4, -26).Toy(Icons.Drum, Stuff.Wood, -54, high: 52).Says(Sounds.Play.Drum));
        bookcase.Door(BookcaseRightClosed, BookcaseRightOpen, isOpen: true, inside: inside =>
            inside.Shelf(4, 106, -26).Toy(Icons.Volleyball, Stuff.Ball, 52, high: 50).Bouncy());

        Surface low = bookcase.Shelf(-110, 110, -115).WithBooks(-92, Book2, Book6);
        low.Toy(Icons.Maracas, Stuff.Wood, 2, high: 54).Says(Sounds.Play.Maracas);
        low.Food(Icons.Jar, 66, high: 56);

        Surface middle = bookcase.Shelf(-110, 110, -209).WithBooks(24, Book5, Book3, Book1);
        middle.Toy(Icons.TeddyBear, Stuff.Plush, -54, high: 68).Doll().Tapped.Puffs(Puff.Hearts, 0, -60);

        Surface high = bookcase.Shelf(-110, 110, -303).WithBooks(-92, Book1, Book4, Book2);
        high.Toy(Icons.Rocket, Stuff.Plastic, 54, high: 66).Says(Sounds.Toy.Rocket).Tapped.Hops(height: 60, sideways: 50)
            .Puffs(Puff.Dust);

        Surface top = bookcase.Shelf(-128, 128, -416);
        top.Toy(Icons.MantelpieceClock, Stuff.Wood, -52, high: 62).Says(Sounds.Clock.Chimes);
        top.Toy(Vase, Stuff.Glass, 50, high: 92).Breaks(Sounds.Break.China, VaseShard1, VaseShard2, VaseShard3);
    }

    public static void AddSideboard(this Stage room, float x, float y)
    {
        Piece sideboard = room.Stand("Sideboard", x, y, shadow: 170).Layers(Sideboard).Answers(Sounds.Tap.Wood);
        sideboard.Door(SideboardLeftClosed, SideboardLeftOpen, isOpen: true, inside: inside =>
            inside.Shelf(-146, -58, -38).Toy(Icons.VideoGame, Stuff.Plastic, -102, high: 40).Says(Sounds.Switch.Beep));
        sideboard.Door(SideboardMiddleClosed, SideboardMiddleOpen, inside =>
            inside.Shelf(-44, 44, -38).Toy(Icons.PartyPopper, Stuff.Paper, high: 54).Says(Sounds.Toy.PartyHorn)
                .Tapped.Puffs(Puff.Confetti, 10, -40));
        Switch lower = sideboard.Drawer(
            SideboardLowerDrawerClosed, SideboardLowerDrawerOpenBack, SideboardLowerDrawerOpenFront, isOpen: true,
            inside: drawer => drawer.Toy(Icons.YoYo, Stuff.Wood, high: 54).Says(Sounds.Tap.Spin));
        sideboard.Drawer(SideboardUpperDrawerClosed, SideboardUpperDrawerOpenBack, SideboardUpperDrawerOpenFront, ToyDice.AddDie)
            .TakesTurnsWith(lower);

        Surface top = sideboard.Shelf(-164, 164, -132);
        Toy radio = top.Toy(Icons.Radio, Stuff.Plastic, -80, high: 56).Says(Sounds.Switch.Knob);
        radio.Tapped.Plays(Sounds.Music.Radio, playsOn: true).Puffs(Puff.Notes, 0, -56);
        top.AddTelevision(62);

        Surface shelf = room.Thing("Wall shelf", 2660, 150).Layers(ShelfShort).Answers(Sounds.Tap.Wood)
            .Shelf(-78, 78, -3).WithBooks(14, Book6, Book2, Book4);
        shelf.Toy(Icons.GlobeShowingEuropeAfrica, Stuff.Plastic, -40, high: 62).Says(Sounds.Tap.Spin);
    }

    public static void AddTreasures(this Surface glassCase)
    {
        glassCase.Toy(Icons.Trophy, Stuff.Metal, -52, high: 78).Says(Sounds.Magic.Success);
        glassCase.Toy(Icons.GemStone, Stuff.Glass, 52, high: 56).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
    }

    public static void AddKeepsakes(this Surface buttonCupboard)
    {
        buttonCupboard.Toy(Icons.Cactus, Stuff.Plant, -80, high: 70).Says(Sounds.Tap.Boing).Tapped.Shakes();
        buttonCupboard.Toy(Icons.HourglassDone, Stuff.Glass, 0, high: 48).Says(Sounds.Clock.TickTock);
        buttonCupboard.Toy(Icons.NestingDolls, Stuff.Wood, 80, high: 56).Says(Sounds.Voice.Baby.Giggle).Tapped.Swings();
    }

    public static void AddPlaythings(this (Surface High, Surface Middle, Surface Low) shelves)
    {
        shelves.High.Toy(Icons.TeddyBear, Stuff.Plush, -170, high: 76).Doll().Named("Sleepy bear").Says(Sounds.Voice.Baby.Yawn);
        shelves.High.WithBooks(-110, Book3, Book5);
        shelves.High.Toy(Icons.Elephant, Stuff.Plush, 60, high: 62).Doll().Says(Sounds.Animal.Elephant).Tapped.Hops();
        shelves.High.Toy(Icons.RingBuoy, Stuff.Plastic, 160, high: 62);
        shelves.Middle.Toy(Icons.Basketball, Stuff.Ball, -160, high: 56).Bouncy().Tapped.Hops();
        shelves.Middle.Toy(Icons.Kite, Stuff.Paper, -70, high: 72).Tapped.Swings();
        shelves.Middle.Toy(Icons.LongDrum, Stuff.Wood, 60, high: 66).Says(Sounds.Play.Drum, Sounds.Play.DrumRoll);
        Backpacks.New().On(shelves.Middle, 160);
        shelves.Low.Clothing(Clothes.RollerSkates, -154);
        shelves.Low.Toy(Icons.Sled, Stuff.Wood, -50, high: 50);
        shelves.Low.Toy(Icons.Violin, Stuff.Wood, 60, high: 74).Says(Sounds.Studio.Violin);
        shelves.Low.Toy(Icons.Accordion, Stuff.Plastic, 160, high: 56).Says(Sounds.Play.Accordion).Tapped.Puffs(Puff.Notes, 0, -50);
    }

    private static Surface WithBooks(this Surface shelf, float left, params Picture[] books)
    {
        foreach ((int index, Picture book) in books.Index())
            shelf.Toy(book, Stuff.Book, left + index * BOOK_EVERY, high: Board.Pixels(book.DrawnArea.Height) * BOOK_SCALE);
        return shelf;
    }
}
