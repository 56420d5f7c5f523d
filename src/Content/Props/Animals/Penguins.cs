using static Content.Pictures.Mountain;

namespace Content.Animals;

/// <summary>Penguins to carry about. Most of them dance at a tap. One lies on its belly, and slides on when it is put down.</summary>
public static class Penguins
{
    public static readonly ToyKind Penguin =
        Dancing("Penguin", Pictures.Mountain.Penguin, PenguinWaddle1, PenguinWaddle2, PenguinCheering);
    public static readonly ToyKind Chick = Dancing("Penguin chick", PenguinChick, PenguinChickCheering);

    public static readonly ToyKind Slider = new(PenguinSliding, Stuff.Plush, Height: 0, Sounds.Mountain.Penguin)
    {
        Name = "Sliding penguin",
        SetUp = toy => toy.Mirrored().BehavesLikeAnimal().Rolls().Tapped.Spins(),
    };

    /// <param name="poses">The penguin takes the next one at each tap.</param>
    private static ToyKind Dancing(string name, params Picture[] poses) => new(poses[0], Stuff.Plush, Height: 0, Sounds.Mountain.Penguin)
    {
        Name = name,
        SetUp = toy => toy.BehavesLikeAnimal().Tapped.Cycles(toy.FirstPicture, poses).Hops(),
    };
}
