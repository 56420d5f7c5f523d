using static Content.Pictures.Mountain;

namespace Content.Animals;

/// <summary>Penguins to carry about. A pat makes them dance, and one slides on its belly wherever it is put down.</summary>
public static class Penguins
{
    public static Toy NewPenguin(float high = 0) => New("Penguin", high, Penguin, PenguinWaddle1, PenguinWaddle2, PenguinCheering);

    public static Toy NewChick() => New("Penguin chick", 0, PenguinChick, PenguinChickCheering);

    public static Toy NewSlider()
    {
        Toy slider = Toy.Loose(PenguinSliding, Stuff.Plush).Named("Sliding penguin").Says(Sounds.Mountain.Penguin).Mirrored();
        slider.Tapped.Spins();
        return slider.Rolls();
    }

    private static Toy New(string name, float high, params Picture[] moves)
    {
        Toy penguin = Toy.Loose(moves[0], Stuff.Plush, high).Named(name).Says(Sounds.Mountain.Penguin);
        penguin.Tapped.Cycles(penguin.FirstPicture, moves).Hops();
        return penguin;
    }
}
