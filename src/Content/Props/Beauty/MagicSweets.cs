using static Content.Pictures.Salon;
using static Framework.Extensions.SpecialSeeds.SpecialEffects;

namespace Content.Beauty;

/// <summary>A stand with three magic sweets. A person who eats one flies, is tiny, or turns blue for a while.</summary>
public static class MagicSweets
{
    private static readonly Color _blue = Color.Hex(0x6fb6f2);

    /// <summary>Adds the stand with its foot at this position.</summary>
    public static void AddMagicSweets(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Magic sweets", x, y, shadowRadius: 60);
        stand.Put(SweetsStand).WobblesWhenPressed(Sounds.Tap.Glass);
        Piece stars = stand.Put(MagicStars, 0, -220).IgnoredByFingers().Glowing();
        stand.Always().Rocks(stars, degrees: 10, seconds: 1.8f);

        Surface plate = stand.AddShelf(left: -108, right: 108, y: -104);
        plate.AddSweet(SweetFloating, floating, Sounds.Salon.Floating, -66);
        plate.AddSweet(SweetShrinking, minimizing, Sounds.Salon.Shrinking, 4);
        plate.AddSweet(SweetColouring, tinting, Sounds.Magic.Surprise, 66);
    }

    private static void AddSweet(
        this Surface plate, Picture picture, SpecialSeeds.SpecialEffects effect, SoundAsset sound, float x) =>
        plate.AddFood(picture, x).SoundsWhenTapped(Sounds.Magic.Sparkle).Bewitches(effect, sound, _blue);

    /// <summary>Puts a spell on food or a drink. A person who eats or drinks it is under that spell for a while.</summary>
    /// <param name="sound">The sound at the moment at which the food or drink is used up.</param>
    /// <param name="colour">The colour that people turn, if the spell is <see cref="tinting"/>.</param>
    public static Toy Bewitches(this Toy treat, SpecialSeeds.SpecialEffects effect, SoundAsset sound, Color colour = default)
    {
        SpecialSeeds magic = treat.Root.Add<SpecialSeeds>();
        magic.effect = effect;
        magic.tintColor = colour;
        LiquidItem? drink = treat.GameObject.GetComponent<LiquidItem>();
        FrameworkEvent usedUp = drink is null ? treat.Root.GetOrAdd<FoodItem>().consumed : drink.BecameEmpty;
        treat.When(usedUp).Sounds(sound);
        return treat;
    }
}
