using static Content.Pictures.Street;

namespace Content.Animals;

/// <summary>Manholes in which a small animal lives. At a touch, the lid jumps up, and the animal looks out for a while.</summary>
public static class Manholes
{
    /// <param name="dweller">The animal that lives there.</param>
    public static void AddManhole(this Backdrop scenery, float x, float y, Picture dweller, SoundAsset voice)
    {
        Piece manhole = scenery.AddGroup("Manhole", x, y);
        Piece hole = manhole.Put(Manhole).Tinted(Palette.Plum);
        Piece head = manhole.Put(dweller, 0, 4).ScaledToHeight(52);
        Piece lid = manhole.Put(Manhole);
        Moment touched = manhole.TouchArea(0, -6, width: 100, height: 56).Pressed();
        touched.Sounds(Sounds.Tap.Metal).Sounds(voice).Hops(lid, height: 110, seconds: Lodgers.SECONDS_TO_LOOK_OUT);
        head.CanBeTaken(); // a finger can take the animal, as a toy
        touched.ShowsBriefly(head, Lodgers.SECONDS_TO_LOOK_OUT).Wobbles(hole);
    }
}
