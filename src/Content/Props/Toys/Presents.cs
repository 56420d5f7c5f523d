namespace Content.Toys;

/// <summary>Wrapped presents. At a tap, a present opens, and a small animal looks out for a while.</summary>
public static class Presents
{
    private const float SECONDS_UNTIL_SHUT = 0.4f; // after the animal has gone back
    private const float ANIMAL_HEIGHT = 0.6f; // as a share of the present's height

    public static readonly ToyKind Frog = With(Icons.Frog, Sounds.Animal.Frog);
    public static readonly ToyKind Mouse = With(Icons.MouseFace, Sounds.Animal.Mouse);

    private static ToyKind With(Picture animal, SoundAsset voice) =>
        new(Icons.WrappedGift, Stuff.Paper, Height: 68) { SetUp = toy => toy.Unpacks(Pictures.Common.PresentOpen, animal, voice) };

    /// <summary>Lets a box open at a tap, with a small animal inside that looks out.</summary>
    /// <param name="open">What the box looks like while it is open.</param>
    public static Toy Unpacks(this Toy box, Picture open, Picture animal, SoundAsset voice)
    {
        Piece shutBox = box.FirstPicture;
        Piece openBox = box.Look.Put(open).Scaled(box.Scale).IgnoredByFingers();
        box.HidesAnimal(animal, voice, height: ANIMAL_HEIGHT * Board.Pixels(box.Outline.Height));
        box.Tapped.ShowsBriefly(openBox, Lodgers.SECONDS_TO_LOOK_OUT + SECONDS_UNTIL_SHUT, inPlaceOf: shutBox);
        return box;
    }
}
