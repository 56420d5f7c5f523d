using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>Seats that stand in several places of the game. Each is added with its foot at the given position.</summary>
public static class Seating
{
    /// <summary>Adds a park bench.</summary>
    /// <returns>Its two seats.</returns>
    public static (Holder Left, Holder Right) Bench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Bench", x, y, shadow: 126).Layers(BenchBack).SnowCap(-134, 134, -154);
        bench.Answers(Sounds.Tap.Wood).Shelf(left: -116, right: 116, y: -80);
        Holder left = bench.Seat(-70, -78, width: 142);
        Holder right = bench.Seat(70, -78, width: 142);
        bench.Layers(BenchFront);
        return (left, right);
    }

    /// <summary>Adds a seat in a large shell.</summary>
    public static Holder ShellSeat(this Stage room, float x, float y)
    {
        Piece shell = room.Stand("Shell seat", x, y, shadow: 100).Layers(Pictures.Pool.ShellSeatBack);
        Holder seat = shell.Chair(0, -80);
        shell.Put(Pictures.Pool.ShellSeatFront).Answers(Sounds.Tap.Cushion);
        return seat;
    }

    /// <summary>Adds a lounger for somebody who sits in the sun.</summary>
    public static Holder SunLounger(this Stage room, float x, float y)
    {
        Piece lounger = room.Stand("Sun lounger", x, y, shadow: 176).Layers(Pictures.Garden.SunLounger);
        lounger.TouchArea(0, -50, width: 300, height: 90).Answers(Sounds.Tap.Spring);
        return lounger.Chair(-30, -74, width: 280);
    }

    /// <summary>Adds a picnic blanket or a towel, on which several people sit side by side behind their food.</summary>
    /// <param name="places">How many people have room.</param>
    public static Holder PicnicBlanket(this Stage room, Picture look, float x, float y, int places = 3)
    {
        const float SEAT_WIDTH = 130; // pixels for one person
        const float LEG_LENGTH = 68; // pixels from the hips of a sitting grown-up to the blanket's front edge

        room.Rug(look, x, y);
        float front = y - Board.Pixels(look.DrawnArea.Min.Y);
        return room.Stand("Picnic", x, front).AtDepth(front - LEG_LENGTH).Seat(0, -LEG_LENGTH, width: SEAT_WIDTH * places)
            .Capacity(places)
            .Taking(SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY)
            .Snapping(Snap.InsideCollider, Snap.PivotToSocket); // people sit where they are let go, and not all in the middle
    }

    /// <summary>Adds a kitchen stool for a person or a thing.</summary>
    public static Holder Stool(this Stage room, float x, float y)
    {
        Piece stool = room.Stand("Stool", x, y, shadow: 42);
        stool.Put(Pictures.Kitchen.Stool).Answers(Sounds.Tap.Wood);
        return stool.Chair(0, -82, width: 110);
    }
}
