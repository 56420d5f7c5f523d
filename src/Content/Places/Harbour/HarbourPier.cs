using Content.Ways;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>What one walks on above the water, and the sea bed below it.</summary>
internal static class HarbourPier
{
    private const float TILE = 300;

    // The beach dips into the sea: what is let go right of these points, and above them, sinks to the sea bed.
    private static readonly (float X, float Y)[] _slope = [(60, 570), (120, 620), (190, 676), (280, 730)];

    /// <summary>Nothing stays where it is let go in the water: it falls to the line along the lower edge.</summary>
    public static void AddSeaBed(this Stage room)
    {
        foreach ((float x, float y) in _slope)
            room.Ground.MakeRoom(Rect.FromCorners(room.Local(Harbour.SHORE + x, y), room.Local(Harbour.SEA_END + 200, 0)));
        room.Ground.MakeRoom(Rect.FromCorners(room.Local(Harbour.SHORE + 380, Board.HEIGHT), room.Local(Harbour.SEA_END + 200, 0)));
    }

    public static void AddPier(this Stage room)
    {
        room.AddPlanks("Pier", Harbour.PIER_LEFT, Harbour.PIER_RIGHT, 1730, 2020, 2330);
        room.Stand("Pier steps", Harbour.SHORE - 30, 612, shadow: 92).Layers(PierSteps);
        room.AddPlanks("Ship's landing", Harbour.LANDING_LEFT, Harbour.LANDING_RIGHT, 2790, 2990).Put(PierEnd, 30);
        room.AddCrane(Harbour.CRANE, Harbour.PIER + 1);
    }

    private static Piece AddPlanks(this Stage room, string name, float left, float right, params float[] posts)
    {
        Piece pier = room.Stand(name, left, Harbour.PIER);
        foreach (float x in posts) pier.Put(PierPost, x - left, 22);
        pier.Strip(Pier, 0, right - left).Put(PierEnd, right - left);
        pier.Shelf(0, right - left, 0).MadeOf(Grounds.Wood);
        return pier;
    }
}
