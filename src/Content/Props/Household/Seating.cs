using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>
/// Seats that stand in several places of the game. Each is added with its foot at the given position. Its parts are measured in pixels from
/// there, to the right and down.
/// </summary>
public static class Seating
{
    /// <summary>Adds a park bench.</summary>
    /// <returns>Its two seats.</returns>
    public static (Holder Left, Holder Right) AddBenchForTwo(this Stage room, float x, float y)
    {
        Piece bench = room.AddFurniture("Bench", x, y, shadowRadius: 126).Layers(BenchBack).AddSnowOnEdge(left: -134, right: 134, y: -154);
        bench.WobblesWhenPressed(Sounds.Tap.Wood).AddShelf(left: -116, right: 116, y: -80); // for things beside the people
        Holder left = bench.AddSeat(-70, -78, width: 142);
        Holder right = bench.AddSeat(70, -78, width: 142);
        bench.Layers(BenchFront);
        return (left, right);
    }

    /// <summary>Adds a seat in a large shell.</summary>
    public static Holder AddShellSeat(this Stage room, float x, float y)
    {
        Piece shell = room.AddFurniture("Shell seat", x, y, shadowRadius: 100).Layers(Pictures.Pool.ShellSeatBack);
        Holder seat = shell.AddChair(0, -80);
        shell.Put(Pictures.Pool.ShellSeatFront).WobblesWhenPressed(Sounds.Tap.Cushion);
        return seat;
    }

    /// <summary>Adds a lounger for somebody who sits in the sun.</summary>
    public static Holder AddSunLounger(this Stage room, float x, float y)
    {
        Piece lounger = room.AddFurniture("Sun lounger", x, y, shadowRadius: 176).Layers(Pictures.Garden.SunLounger);
        lounger.TouchArea(0, -50, width: 300, height: 90).WobblesWhenPressed(Sounds.Tap.Spring);
        return lounger.AddChair(-30, -74, width: 280);
    }

    /// <summary>Adds a picnic blanket or a towel, on which several people sit side by side. Their food lies before them.</summary>
    /// <param name="places">How many people have room.</param>
    public static Holder AddPicnicBlanket(this Stage room, Picture look, float x, float y, int places = 3)
    {
        const float SEAT_WIDTH = 130; // pixels for one person
        const float LEG_LENGTH = 68; // pixels from the hips of a sitting grown-up to the blanket's front edge

        room.AddRug(look, x, y);
        float frontEdge = y - Board.Pixels(look.DrawnArea.Min.Y);
        Piece picnic = room.AddFurniture("Picnic", x, frontEdge);
        picnic.DrawnAsIfAtY(frontEdge - LEG_LENGTH); // behind the food on the blanket
        Holder seats = picnic.AddSeat(0, -LEG_LENGTH, width: SEAT_WIDTH * places).Capacity(places);
        seats.TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY);
        return seats.Snapping(Snap.InsideCollider, Snap.PivotToSocket); // people sit where they are let go, and not all in the middle
    }

    /// <summary>Adds a kitchen stool for a person or a thing.</summary>
    public static Holder AddStool(this Stage room, float x, float y)
    {
        Piece stool = room.AddFurniture("Stool", x, y, shadowRadius: 42);
        stool.Put(Pictures.Kitchen.Stool).WobblesWhenPressed(Sounds.Tap.Wood);
        return stool.AddChair(0, -82, width: 110);
    }
}
