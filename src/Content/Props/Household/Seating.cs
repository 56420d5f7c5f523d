using static Content.Pictures.Street;

namespace Content.Household;

/// <summary>The seats that stand in more places than one.</summary>
public static class Seating
{
    /// <summary>Adds a park bench, and gives its two seats.</summary>
    public static (Holder Left, Holder Right) Bench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Bench", x, y, shadow: 126).Layers(BenchBack).SnowCap(-134, 134, -154);
        bench.Answers(Sounds.Tap.Wood).Shelf(-116, 116, -80);
        (Holder, Holder) seats = (bench.Seat(-70, -78, width: 142), bench.Seat(70, -78, width: 142));
        bench.Layers(BenchFront);
        return seats;
    }

    /// <summary>Adds a seat in a large shell.</summary>
    public static Holder ShellSeat(this Stage room, float x, float y)
    {
        Piece shell = room.Stand("Shell seat", x, y, shadow: 100).Layers(Pictures.Pool.ShellSeatBack);
        Holder seat = shell.Chair(0, -80);
        shell.Put(Pictures.Pool.ShellSeatFront).Answers(Sounds.Tap.Cushion);
        return seat;
    }

    /// <summary>Adds a lounger, for one who lies in the sun.</summary>
    public static Holder SunLounger(this Stage room, float x, float y)
    {
        Piece lounger = room.Stand("Sun lounger", x, y, shadow: 176).Layers(Pictures.Garden.SunLounger);
        lounger.TouchArea(0, -50, 300, 90).Answers(Sounds.Tap.Spring);
        return lounger.Chair(-30, -74, width: 280);
    }

    /// <summary>Adds a blanket or a towel on which so many sit side by side, behind the food that lies on it.</summary>
    public static Holder PicnicBlanket(this Stage room, Picture look, float x, float y, int places = 3)
    {
        const float LEGS = 68; // pixels, of a grown-up who stretches them to its front edge

        room.Rug(look, x, y);
        float front = y - Board.Pixels(look.DrawnArea.Min.Y);
        return room.Stand("Picnic", x, front).AtDepth(front - LEGS).Seat(0, -LEGS, width: 130 * places).Capacity(places)
            .Taking(SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY)
            .Snapping(Snap.InsideCollider, Snap.PivotToSocket); // dolls sit where they are let go
    }

    /// <summary>Adds a kitchen stool, for somebody or something.</summary>
    public static Holder Stool(this Stage room, float x, float y)
    {
        Piece stool = room.Stand("Stool", x, y, shadow: 42);
        stool.Put(Pictures.Kitchen.Stool).Answers(Sounds.Tap.Wood);
        return stool.Chair(0, -82, width: 110);
    }
}
