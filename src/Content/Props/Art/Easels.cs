using static Content.Pictures.Playroom;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>Easels: one with paper for stamps and crayons, and those that hold a canvas.</summary>
public static class Easels
{
    /// <summary>The tag of what pencils, crayons and brushes draw on.</summary>
    internal static readonly Asset<SocketTag> Paper = SocketTagValues.DefineTag("CANVAS");

    private static readonly Asset<SocketTag> _stamped = SocketTagValues.DefineTag("STAMP");

    /// <summary>
    /// Adds an easel with paper. Each touch of its stamp adds a print, and each touch of a crayon shows the next drawing.
    /// </summary>
    public static void AddEasel(this Stage room, float x, float y)
    {
        Piece easel = room.AddFurniture("Easel", x, y, shadowRadius: 90).Layers(Pictures.Playroom.Easel);
        Piece drawing = easel.Put(CanvasCat, 0, -117).Hidden(); // until the first touch of a crayon
        Piece prints = easel.Put(Prints1);
        easel.WobblesWhenPressed(Sounds.Tap.Rustle);
        var paper = new Holder(easel.AddGroup("Paper", 0, -150), Board.Box(0, -50, width: 148, height: 100), _stamped);
        paper.ReceivesWithSound(Sounds.Tap.Plop).GivenByFinger.Cycles(prints, Prints1, Prints2, Prints3, Prints4, Prints5).Wobbles(easel);

        Rect reach = Board.Box(0, -182, width: 148, height: 130); // higher than for the stamp, since a crayon is held by its upper end
        Moment drawn = easel.TakesDrawings(reach, drawing, CanvasCat, CanvasSunflower, CanvasHand);
        drawn.Shows(drawing);

        Surface ledge = easel.AddShelf(left: -96, right: 96, y: -104);
        ledge.AddToy(ArtSupplies.Crayon, 14).ShadowMoved(-10, 0); // the crayon leans
        ledge.AddToy(Stamp, Stuff.Wood, 66).Stamps(_stamped).Wobbles();
    }

    /// <summary>Adds an easel with a canvas.</summary>
    /// <param name="paintings">The canvas shows the first of these, and the next one at each touch of a brush.</param>
    public static void AddCanvasEasel(this Stage room, float x, float y, params Picture[] paintings)
    {
        Piece easel = room.AddFurniture("Canvas easel", x, y, shadowRadius: 66).Layers(Pictures.Studio.Easel);
        Piece canvas = easel.Put(paintings[0], 0, -112);
        easel.WobblesWhenPressed(Sounds.Tap.Wood);
        easel.TakesDrawings(Board.Box(0, -178, width: 112, height: 130), canvas, paintings);
    }

    /// <summary>Changes a sheet into the next of these pictures each time that a pencil, a crayon or a brush comes over a box.</summary>
    /// <param name="reach">The box, in units from the easel's foot.</param>
    /// <returns>The moment at which the sheet changes.</returns>
    private static Moment TakesDrawings(this Piece easel, Rect reach, Piece sheet, params Picture[] pictures) =>
        easel.AddHoverZone("Within a brush's reach", reach, Paper)
            .HeldOver.Cycles(sheet, pictures).Wobbles(sheet).Sounds(Sounds.Studio.Brush).Puffs(Puff.Sparkles, 0, -180);
}
