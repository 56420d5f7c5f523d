using static Content.Pictures.Salon;
using static Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content.Beauty;

/// <summary>A stand of sweets. Whoever eats one flies, is tiny or turns blue for a while; each sweet shows which.</summary>
public static class MagicSweets
{
    private const float PLATE = -104;

    private static readonly Bitten _bitten = new(SweetFloating, SweetShrinking, SweetColouring);
    private static readonly Color _blue = Color.Hex(0x6fb6f2);

    public static void AddMagicSweets(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Magic sweets", x, y, shadow: 60);
        stand.Put(SweetsStand).Answers(Sounds.Tap.Glass);
        Piece stars = stand.Put(MagicStars, 0, -220).IgnoredByFingers().Glowing();
        stand.Always().Rocks(stars, degrees: 10, seconds: 1.8f);

        Surface plate = stand.Shelf(-108, 108, PLATE);
        plate.Sweet(SweetFloating, floating, Sounds.Salon.Fly, -66);
        plate.Sweet(SweetShrinking, minimizing, Sounds.Salon.Shrink, 4);
        plate.Sweet(SweetColouring, tinting, Sounds.Magic.Surprise, 66);
    }

    private static void Sweet(this Surface plate, Picture picture, SpecialSeeds.SpecialEffects effect, SoundAsset sound, float x) =>
        plate.Food(picture, x).Says(Sounds.Magic.Sparkle).Bewitches(effect, sound, _blue);

    /// <summary>Whoever eats or drinks it flies, is tiny or takes that colour for a while.</summary>
    public static Toy Bewitches(this Toy treat, SpecialSeeds.SpecialEffects effect, SoundAsset sound, Color colour = default)
    {
        SpecialSeeds magic = treat.Root.Add<SpecialSeeds>();
        magic.effect = effect;
        magic.tintColor = colour;
        LiquidItem? drink = treat.GameObject.GetComponent<LiquidItem>();
        treat.When(drink is null ? treat.Root.GetOrAdd<FoodItem>().consumed : drink.BecameEmpty).Sounds(sound);
        return treat;
    }
}
