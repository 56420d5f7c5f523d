using Content.Beauty;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>Sponges, which foam, and soap. Both wash whatever they are rubbed over.</summary>
public static class Sponges
{
    public static void Sponge(this ToyHolder holder, float x = 0, float y = 0) =>
        holder.Toy(SpongeDry, Stuff.Cloth, x, y).Named("Sponge").Washes(SpongeSoapy);

    /// <summary>It washes faces, too.</summary>
    public static Toy Soap(this ToyHolder holder, float x = 0, float y = 0, float high = 36) =>
        holder.Toy(Icons.Soap, Stuff.Plastic, x, y, high).WashesFace().Wipes();
}
