namespace Content.Animals;

/// <summary>
/// Parrots, monkeys and owls that sit on perches, branches and people's heads. A child can take them off, and put them back or onto another
/// such spot.
/// </summary>
public static class SittingAnimals
{
    /// <summary>The tag by which such an animal finds its spots.</summary>
    private static readonly Asset<SocketTag> _spot = SocketTagValues.DefineTag("ANIMAL_PLACE");

    /// <summary>Adds a spot for one animal. The position is that of its feet.</summary>
    public static Holder AddAnimalSpot(this Piece furniture, float x, float y) =>
        new Holder(furniture.AddGroup("Animal's place", x, y), Board.Box(0, -50, width: 100, height: 170), _spot)
            .ReceivesWithSound(Sounds.Handling.Snap);

    /// <summary>
    /// Lets an animal sit on its spots and on people's heads, and otherwise makes it behave like a doll. Call this after adding its
    /// pictures, which must have their pivots at its feet.
    /// </summary>
    public static Toy Sits(this Toy animal) => animal.BehavesLikeDoll().FitsInto(_spot).PerchesOnHeads();

    /// <summary>Makes an animal that hops at a tap.</summary>
    /// <param name="size">The animal's size, as a share of the size at which it was drawn.</param>
    /// <param name="poses">Pictures of the animal, which takes the next pose at each tap.</param>
    public static Toy New(string name, SoundAsset voice, float size, params Picture[] poses)
    {
        Toy animal = new Toy(name, Stuff.Plush, look => look.Put(poses[0]).Scaled(size)).SoundsWhenTapped(voice).Sits();
        animal.Tapped.Hops(height: 20).Cycles(animal.FirstPicture, poses);
        return animal;
    }
}
