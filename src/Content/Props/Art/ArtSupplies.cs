using Content.Beauty;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// Pencils, crayons and brushes. They draw on easels and colour figures of clay. What has paint on it also paints the cheeks of people.
/// </summary>
public static class ArtSupplies
{
    public static readonly ToyKind Pencil =
        new(Icons.Pencil, Stuff.Wood, Height: 48) { SetUp = toy => toy.Draws(Color.Hex(0x9a94a0)) }; // grey
    public static readonly ToyKind Crayon =
        new(Icons.Crayon, Stuff.Wood, Height: 46) { SetUp = toy => toy.Draws(Color.Hex(0x00d26a)) }; // green

    public static readonly ToyKind CoralBrush = NewBrush(BrushCoral, 0xf2705f);
    public static readonly ToyKind YellowBrush = NewBrush(BrushSun, 0xffc74a);
    public static readonly ToyKind TealBrush = NewBrush(BrushTeal, 0x35a9a4);
    public static readonly ToyKind Palette = new(Icons.ArtistPalette, Stuff.Wood, Height: 50)
    {
        SetUp = toy => toy.PaintsCheeks(Color.Hex(0xf8749f)), // pink
    };

    /// <summary>Makes a white toy one of clay, which takes the colour of the pencil, crayon or brush that is held over it.</summary>
    public static Toy OfClay(this Toy toy)
    {
        // All pictures of the toy take the colour. Its other parts, such as a holder, have none.
        IEnumerable<Piece> clay = toy.Look.Parts.Where(part => part.GameObject.GetComponent<SpriteRenderer>() is not null);
        Moment coloured = toy.Root.TakesColor(toy.Outline, Easels.Paper, [.. clay]);
        coloured.Wobbles(toy.Look).Sounds(Sounds.Studio.Brush).Puffs(Puff.Sparkles, 0, -40);
        return toy;
    }

    private static ToyKind NewBrush(Picture look, int paint) =>
        new(look, Stuff.Wood) { SetUp = toy => toy.Draws(Color.Hex(paint)).PaintsCheeks(Color.Hex(paint)) };

    /// <summary>Makes a toy draw on paper. What takes colours reads that of the toy from its <see cref="DataHolderColor"/>.</summary>
    private static Toy Draws(this Toy toy, Color color)
    {
        toy.NoticedBy(Easels.Paper).Root.Add<DataHolderColor>().values = [color];
        return toy;
    }
}
