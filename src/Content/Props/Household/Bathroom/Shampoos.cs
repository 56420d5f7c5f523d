using Content.Beauty;
using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>
/// Bottles of shampoo. Held over somebody's head, a bottle tilts, and the hair foams for a while. <see cref="Lather"/> gives the foam funny
/// shapes.
/// </summary>
public static class Shampoos
{
    private const float BOTTLE_SCALE = 0.8f;
    private const float OPEN_SECONDS = 1.3f; // for which the bottle is seen open

    private static readonly Color _peach = Color.Hex(0xffe09c);
    private static readonly Asset<ParticleSystemEntity> _yellowFoam = Lather.Define("Yellow", Color.Hex(0xfff0b8));

    /// <summary>Adds a pink bottle, as it was drawn, with white foam.</summary>
    public static void AddRoseShampoo(this ToyHolder holder, float x) => holder.AddShampoo("Shampoo", x, Color.White, Lather.White);

    /// <summary>Adds a peach-coloured bottle, with yellow foam.</summary>
    public static void AddPeachShampoo(this ToyHolder holder, float x) =>
        holder.AddShampoo("Peach shampoo", x, _peach, _yellowFoam);

    private static void AddShampoo(this ToyHolder holder, string name, float x, Color tint, ParticleSystemEntity foam)
    {
        Toy bottle = holder.AddToy(name, Stuff.Plastic, x, y: 0, look =>
        {
            look.Put(ShampooClosed).Scaled(BOTTLE_SCALE);
            look.Put(ShampooOpen).Scaled(BOTTLE_SCALE).Hidden();
            look.Tinted(tint);
        });
        Piece shut = bottle.Look.Parts[0];
        Piece open = bottle.Look.Parts[1];
        bottle.SoundsWhenTapped(Sounds.Water.Squirt);
        bottle.Tapped.Puffs(Baths.Foam, 10, -60);

        Shampoo shampoo = bottle.Root.Add<Shampoo>();
        shampoo.particleSystemEntity = foam;
        shampoo.socketTags = [SocketTagValues.CHARACTER_WIG!]; // the hair of a person
        bottle.WashesHair(shampoo).When(shampoo.animationStart).ShowsBriefly(open, OPEN_SECONDS, inPlaceOf: shut);
    }
}
