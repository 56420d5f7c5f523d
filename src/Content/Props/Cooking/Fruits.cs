using Framework.Extensions;

namespace Content.Cooking;

/// <summary>What a machine tastes of what is put into it.</summary>
public static class Fruits
{
    /// <summary>It colours what is made of it.</summary>
    public static Toy WithJuice(this Toy toy, int color)
    {
        toy.Root.Add<DataHolderColor>().values = [Color.Hex(color)];
        return toy;
    }
}
