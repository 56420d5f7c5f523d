using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The living room's larger pieces, each with what lies in and on it.</summary>
internal static class LivingRoomFurniture
{
    public static void AddShelf(this Piece room, float x, float y)
    {
        var shelf = room.Thing("Shelf", x, y).Layers(ShelfShort);
        shelf.Put(Icons.GlobeShowingEuropeAfrica, -36, -4).High(62);
        shelf.AddBooks(6, -3, Book6, Book2, Book4);
    }

    public static void AddHookRail(this Piece room, float x, float y)
    {
        var rail = room.Thing("Hook rail", x, y).Layers(HookRail);
        rail.Put(TowelHanging, -51, 22);
        rail.Put(Icons.Scarf, -106, 94).High(70);
        rail.Put(Icons.Umbrella, 82, 20).High(112).Turned(180).Mirrored();
    }

    public static void AddBookcase(this Piece room, float x, float y)
    {
        var bookcase = room.Thing("Bookcase", x, y).Shadow(134, 9, x: 6).Layers(Bookcase);
        bookcase.Put(Icons.SoccerBall, 52, -26).High(50);
        bookcase.Layers(BookcaseLeftClosed, BookcaseRightOpen);

        bookcase.AddBooks(-98, -115, Book2, Book6);
        bookcase.Put(Icons.NestingDolls, 2, -116).High(58);
        bookcase.Put(Icons.Jar, 66, -116).High(56);
        bookcase.Put(Icons.TeddyBear, -54, -210).High(68);
        bookcase.AddBooks(10, -209, Book5, Book3, Book6, Book1);
        bookcase.AddBooks(-98, -303, Book1, Book4, Book2);
        bookcase.Put(Icons.Rocket, 54, -305).High(66).Turned(-14);
        bookcase.Put(Icons.MantelpieceClock, -52, -416).High(62);
        bookcase.Put(Vase, 50, -416).Scaled(0.84f);
    }

    public static void AddWindow(this Piece room, float x, float y, Picture leftCurtain, Picture rightCurtain)
    {
        var window = room.Thing("Window", x, y).Layers(WindowViewDay, WindowFrame);
        window.Put(Icons.Cactus, -116, -2).High(52);
        window.Put(Icons.PottedPlant, 94, -2).High(60);
        window.Layers(CurtainRod, leftCurtain, rightCurtain);
    }

    public static void AddFireplace(this Piece room, float x, float y)
    {
        var fireplace = room.Thing("Fireplace", x, y).Shadow(158, 8, x: 4);
        fireplace.Layers(Fireplace, FireGlow, FireLogs, Fire2, FireplaceFront);
        fireplace.Put(Icons.Candle, -116, -210).High(56);
        fireplace.Put(Icons.NestingDolls, 112, -210).High(56);
    }

    public static void AddSideboard(this Piece room, float x, float y)
    {
        var sideboard = room.Thing("Sideboard", x, y).Shadow(170, 9).Layers(Sideboard);
        sideboard.Put(Icons.VideoGame, -102, -38).High(40);
        sideboard.Layers(SideboardLeftOpen, SideboardMiddleClosed, SideboardUpperDrawerClosed, SideboardLowerDrawerOpenBack);
        sideboard.Put(Icons.YoYo, 106, -36).High(42);
        sideboard.Layers(SideboardLowerDrawerOpenFront);
        sideboard.Put(Icons.Television, 62, -132).High(122);
        sideboard.Put(Icons.Radio, -50, -132).High(56);
    }

    public static void AddGlassCase(this Piece room, float x, float y)
    {
        var glassCase = room.Thing("Glass case", x, y).Shadow(126, 9).Layers(GlassCaseBack);
        glassCase.Put(SwitchOff, 0, -196).Scaled(0.8f);
        glassCase.Put(Icons.Trophy, -52, -100).High(78);
        glassCase.Put(Icons.GemStone, 52, -100).High(56);
        glassCase.Layers(GlassCaseFront);
    }

    public static void AddButtonCupboard(this Piece room, float x, float y)
    {
        var cupboard = room.Thing("Button cupboard", x, y).Shadow(140, 9).Layers(ButtonCupboard);
        cupboard.Put(ButtonRed, -52, -80).Scaled(0.9f);
        cupboard.Put(ButtonBlue, 56, -80).Scaled(0.9f);
        cupboard.Layers(ButtonCupboardDoorClosed);
        cupboard.Put(Icons.Cactus, -80, -156).High(70);
    }

    /// <summary>Stands books side by side, from the left.</summary>
    private static void AddBooks(this Piece shelf, float left, float y, params ReadOnlySpan<Picture> books)
    {
        const float EMPTY_MARGIN = 2; // of a picture's two sides together
        foreach (var book in books)
        {
            var width = book.DrawnArea.Width * Sprite.DEFAULT_PIXELS_PER_UNIT - EMPTY_MARGIN;
            shelf.Put(book, left + width / 2, y);
            left += width;
        }
    }
}
