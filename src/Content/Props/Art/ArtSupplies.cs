using Content.Beauty;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>What draws and paints: on canvas, on the paper of an easel, and some of it on faces.</summary>
public static class ArtSupplies
{
    public static readonly ToyKind Pencil = new(Icons.Pencil, Stuff.Wood, 48) { Powers = toy => toy.Draws() };
    public static readonly ToyKind Crayon = new(Icons.Crayon, Stuff.Wood, 46) { Powers = toy => toy.Draws() };

    public static readonly ToyKind CoralBrush = Brush(BrushCoral, 0xf2705f);
    public static readonly ToyKind YellowBrush = Brush(BrushSun, 0xffc74a), TealBrush = Brush(BrushTeal, 0x35a9a4);
    public static readonly ToyKind Palette = new(Icons.ArtistPalette, Stuff.Wood, 50)
    {
        Powers = toy => toy.PaintsCheeks(Color.Hex(0xf8749f)),
    };

    private static ToyKind Brush(Picture look, int paint) =>
        new(look, Stuff.Wood, 0) { Powers = toy => toy.Draws().PaintsCheeks(Color.Hex(paint)) };

    private static Toy Draws(this Toy toy) => toy.HoversOver(Easels.Paper);
}
