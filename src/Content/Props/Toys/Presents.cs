namespace Content.Toys;

/// <summary>Presents. Somebody jumps out of each, and thinks better of it.</summary>
public static class Presents
{
    public static readonly ToyKind Frog = With(Icons.Frog, Sounds.Animal.Frog), Mouse = With(Icons.MouseFace, Sounds.Animal.Mouse);

    private static ToyKind With(Picture lodger, SoundAsset voice) =>
        new(Icons.WrappedGift, Stuff.Paper, 68) { Powers = toy => toy.Lodges(lodger, voice) };
}
