using Content.Beauty;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>Sponges, which foam, and soap. Both wash whatever they are rubbed over, and faces.</summary>
public static class Sponges
{
    public static readonly ToyKind Sponge = new(SpongeDry, Stuff.Cloth)
    {
        Name = "Sponge",
        Powers = toy => toy.Washes(SpongeSoapy).WashesFace(),
    };

    public static readonly ToyKind Soap = new(Icons.Soap, Stuff.Plastic, 36) { Powers = toy => toy.WashesFace().Lathers() };
}
