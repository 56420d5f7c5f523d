using Content.Beauty;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>What draws and paints: on canvas, on the paper of an easel, on clay, and some of it on faces.</summary>
public static class ArtSupplies
{
    public static readonly ToyKind Pencil = new(Icons.Pencil, Stuff.Wood, 48) { Powers = toy => toy.Draws(0x9a94a0) };
    public static readonly ToyKind Crayon = new(Icons.Crayon, Stuff.Wood, 46) { Powers = toy => toy.Draws(0x00d26a) };

    public static readonly ToyKind CoralBrush = Brush(BrushCoral, 0xf2705f);
    public static readonly ToyKind YellowBrush = Brush(BrushSun, 0xffc74a);
    public static readonly ToyKind TealBrush = Brush(BrushTeal, 0x35a9a4);
    public static readonly ToyKind Palette = new(Icons.ArtistPalette, Stuff.Wood, 50)
    {
        Powers = toy => toy.PaintsCheeks(Color.Hex(0xf8749f)),
    };

    private static ToyKind Brush(Picture look, int paint) =>
        new(look, Stuff.Wood, 0) { Powers = toy => toy.Draws(paint).PaintsCheeks(Color.Hex(paint)) };

    /// <summary>It is of clay, and white: it takes the colour of what draws on it.</summary>
    public static Toy OfClay(this Toy toy)
    {
        IEnumerable<Piece> clay = toy.Look.Parts.Where(part => part.GameObject.GetComponent<SpriteRenderer>() is not null);
        toy.Root.TakesColor(toy.Outline, Easels.Paper, [.. clay])
            .Wobbles(toy.Look).Sounds(Sounds.Studio.Brush).Puffs(Puff.Sparkles, 0, -40);
        return toy;
    }

    private static Toy Draws(this Toy toy, int color)
    {
        toy.HoversOver(Easels.Paper).Root.Add<DataHolderColor>().values = [Color.Hex(color)];
        return toy;
    }
}
