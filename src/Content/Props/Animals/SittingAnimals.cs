namespace Content.Animals;

/// <summary>
/// Parrots, monkeys and an owl that sit on something, come along when they are taken, and sit there again, or on somebody's head.
/// </summary>
public static class SittingAnimals
{
    private static readonly Asset<SocketTag> _place = SocketTagValues.DefineTag("ANIMAL_PLACE");

    /// <summary>Adds a place for one, by its feet: its tail hangs down behind that.</summary>
    public static Holder AnimalPlace(this Piece furniture, float x, float y) =>
        new Holder(furniture.Thing("Animal's place", x, y), Board.Box(0, -50, 100, 170), _place).Sounding(Sounds.Handle.Snap);

    /// <summary>Said after its pictures, which have their pivots at its feet.</summary>
    public static Toy Sits(this Toy animal) => animal.Doll().Tagged(_place).PerchesOnHeads();

    /// <param name="size">Times as drawn.</param>
    /// <param name="poses">It takes the next one at each tap.</param>
    public static Toy New(string name, SoundAsset voice, float size, params Picture[] poses)
    {
        Toy animal = new Toy(name, Stuff.Plush, look => look.Put(poses[0]).Scaled(size)).Says(voice).Sits();
        animal.Tapped.Hops(height: 20).Cycles(animal.FirstPicture, poses);
        return animal;
    }
}
