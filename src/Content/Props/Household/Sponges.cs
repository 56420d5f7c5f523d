using Content.Beauty;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A sponge and a bar of soap. Both wash whatever they are rubbed over, and people's faces.</summary>
public static class Sponges
{
    /// <summary>A sponge, which foams while it washes.</summary>
    public static readonly ToyKind Sponge = new(SpongeDry, Stuff.Cloth)
    {
        Name = "Sponge",
        SetUp = toy => toy.BecomesSponge(SpongeSoapy).WashesFace(),
    };

    /// <summary>A bar of soap. It makes horses foamy instead of clean.</summary>
    public static readonly ToyKind Soap = new(Icons.Soap, Stuff.Plastic, Height: 36) { SetUp = toy => toy.WashesFace().BecomesSoap() };
}
