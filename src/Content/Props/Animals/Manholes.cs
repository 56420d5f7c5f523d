using static Content.Pictures.Street;

namespace Content.Animals;

/// <summary>A manhole, under which a mouse lives.</summary>
public static class Manholes
{
    public static void AddManhole(this Backdrop scenery, float x, float y)
    {
        Piece manhole = scenery.Thing("Manhole", x, y), hole = manhole.Put(Manhole).Tinted(Palette.Plum);
        Piece mouse = manhole.Put(Icons.MouseFace, 0, 4).High(52), lid = manhole.Put(Manhole);
        manhole.TouchArea(0, -6, 100, 56).Pressed().Sounds(Sounds.Tap.Metal).Sounds(Sounds.Animal.Mouse)
            .Hops(lid, height: 110, seconds: 1).Flashes(mouse, seconds: 0.85f).Wobbles(hole);
    }
}
