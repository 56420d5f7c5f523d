namespace Content.Toys;

/// <summary>A present. A frog jumps out of it, and thinks better of it.</summary>
public static class FrogPresents
{
    public static void AddFrogPresent(this Surface top, float x) =>
        top.Toy(Icons.WrappedGift, Stuff.Paper, x, high: 66).Lodges(Icons.Frog, Sounds.Animal.Frog);
}
