using Content.Beauty;
using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A bottle of shampoo. Held at a head it tilts, and for a while the foam stands up like a comb, ears or a crown.</summary>
public static class Shampoos
{
    private const float SIZE = 0.8f;
    private const float OPEN_FOR = 1.3f; // seconds

    private static readonly Color _peach = Color.Hex(0xffe09c);
    private static readonly Asset<ParticleSystemEntity> _yellow = Lather.Define("Yellow", Color.Hex(0xfff0b8));

    public static void AddRoseShampoo(this ToyHolder holder, float x) => holder.AddShampoo("Shampoo", x, Color.White, Lather.White);

    public static void AddPeachShampoo(this ToyHolder holder, float x) => holder.AddShampoo("Peach shampoo", x, _peach, _yellow);

    private static void AddShampoo(this ToyHolder holder, string name, float x, Color bottle, ParticleSystemEntity foam)
    {
        Piece shut = null!;
        Piece open = null!;
        Toy toy = holder.Toy(name, Stuff.Plastic, x, 0, look =>
        {
            shut = look.Put(ShampooClosed).Scaled(SIZE);
            open = look.Put(ShampooOpen).Scaled(SIZE).Hidden();
            look.Tinted(bottle);
        }).Says(Sounds.Water.Squirt);
        toy.Tapped.Puffs(Baths.Foam, 10, -60);

        Shampoo shampoo = toy.Root.Add<Shampoo>();
        shampoo.particleSystemEntity = foam;
        shampoo.socketTags = [SocketTagValues.CHARACTER_WIG!];
        toy.WashesHair(shampoo).When(shampoo.animationStart).Flashes(open, OPEN_FOR, inPlaceOf: shut);
    }
}
