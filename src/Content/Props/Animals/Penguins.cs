using static Content.Pictures.Mountain;

namespace Content.Animals;

/// <summary>Penguins to carry about. A pat makes them dance, and one slides on its belly wherever it is put down.</summary>
public static class Penguins
{
    public static readonly ToyKind Penguin =
        Dancing("Penguin", Pictures.Mountain.Penguin, PenguinWaddle1, PenguinWaddle2, PenguinCheering);
    public static readonly ToyKind Chick = Dancing("Penguin chick", PenguinChick, PenguinChickCheering);

    public static readonly ToyKind Slider = new(PenguinSliding, Stuff.Plush, 0, Sounds.Mountain.Penguin)
    {
        Name = "Sliding penguin",
        Powers = toy => toy.Mirrored().Alive().Rolls().Tapped.Spins(),
    };

    private static ToyKind Dancing(string name, params Picture[] moves) => new(moves[0], Stuff.Plush, 0, Sounds.Mountain.Penguin)
    {
        Name = name,
        Powers = toy => toy.Alive().Tapped.Cycles(toy.FirstPicture, moves).Hops(),
    };
}
