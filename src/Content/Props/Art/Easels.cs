using static Content.Pictures.Playroom;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Easels: one for stamps and crayons, and those that hold a canvas.</summary>
public static class Easels
{
    /// <summary>What it is held over becomes another picture.</summary>
    internal static readonly Asset<SocketTag> Paper = SocketTagValues.DefineTag("CANVAS");

    private static readonly Asset<SocketTag> _stamped = SocketTagValues.DefineTag("STAMP");

    public static void AddEasel(this Stage room, float x, float y)
    {
        Piece easel = room.Stand("Easel", x, y, shadow: 90).Layers(Pictures.Playroom.Easel);
        Piece drawing = easel.Put(CanvasCat, 0, -117).Hidden();
        Piece prints = easel.Put(Prints1);
        easel.Answers(Sounds.Tap.Rustle);
        var paper = new Holder(easel.Thing("Paper", 0, -150), Board.Box(0, -50, 148, 100), _stamped);
        paper.Sounding(Sounds.Tap.Plop).Given.Cycles(prints, Prints1, Prints2, Prints3, Prints4, Prints5).Wobbles(easel);

        easel.DrawnOn(Board.Box(0, -182, 148, 130), drawing, CanvasCat, CanvasSunflower, CanvasHand).Shows(drawing);

        Surface ledge = easel.Shelf(-96, 96, -104);
        ledge.Toy(ArtSupplies.Crayon, 14).ShadowMoved(-10, 0);
        ledge.Toy(Stamp, Stuff.Wood, 66).Stamps(_stamped).Wobbles();
    }

    /// <summary>Adds one with a canvas, which is the first of these paintings.</summary>
    public static void AddCanvasEasel(this Stage room, float x, float y, params Picture[] paintings)
    {
        Piece easel = room.Stand("Canvas easel", x, y, shadow: 66).Layers(Pictures.Studio.Easel);
        Piece canvas = easel.Put(paintings[0], 0, -112);
        easel.Answers(Sounds.Tap.Wood);
        easel.DrawnOn(Board.Box(0, -178, 112, 130), canvas, paintings);
    }

    /// <summary>Each touch of a pencil, a crayon or a brush within that box brings out the next picture.</summary>
    private static Moment DrawnOn(this Piece easel, Rect reach, Piece sheet, params Picture[] pictures) =>
        easel.Feeler("Within a brush's reach", reach, Paper)
            .Entered.Cycles(sheet, pictures).Wobbles(sheet).Sounds(Sounds.Studio.Brush).Puffs(Puff.Sparkles, 0, -180);
}
