namespace Content.Toys;

/// <summary>Presents. Each opens at a tap, and somebody jumps out, and thinks better of it.</summary>
public static class Presents
{
    public static readonly ToyKind Frog = With(Icons.Frog, Sounds.Animal.Frog);
    public static readonly ToyKind Mouse = With(Icons.MouseFace, Sounds.Animal.Mouse);

    private static ToyKind With(Picture lodger, SoundAsset voice) =>
        new(Icons.WrappedGift, Stuff.Paper, 68) { Powers = toy => toy.Unpacks(Pictures.Common.PresentOpen, lodger, voice) };

    /// <summary>Somebody as large as has room in it jumps out at a tap, while it looks like that.</summary>
    public static Toy Unpacks(this Toy box, Picture open, Picture lodger, SoundAsset voice)
    {
        // Seconds after they have looked; of its height.
        const float SHUTS_AFTER = 0.4f;
        const float LODGER = 0.6f;

        Piece shut = box.FirstPicture;
        Piece unpacked = box.Look.Put(open).Scaled(box.Scale).IgnoredByFingers();
        box.Lodges(lodger, voice, height: LODGER * Board.Pixels(box.Outline.Height));
        box.Tapped.Flashes(unpacked, Lodgers.LOOKS_FOR + SHUTS_AFTER, inPlaceOf: shut);
        return box;
    }
}
