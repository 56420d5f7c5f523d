using static Content.Pictures.WitchKitchen;
using Kind = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>What one throws into a cauldron. It splashes, and is soon back where it was.</summary>
public static class PotionThings
{
    /// <summary>Of what a cauldron swallows.</summary>
    internal static readonly Asset<SocketTag> Swallowed = SocketTagValues.DefineTag("POTION_THING");

    private const float BACK_AFTER = 5; // seconds

    /// <summary>Each kind that a recipe may ask for, and the thing that is meant, by whose name the cauldron knows it.</summary>
    public static IReadOnlyDictionary<Kind, Picture> Ingredients { get; } = new Dictionary<Kind, Picture>
    {
        [Kind.water] = ThingDrop,
        [Kind.blood] = ThingJuice,
        [Kind.hands] = ThingGlove,
        [Kind.leaves] = ThingLeaves,
        [Kind.eyes] = ThingEyes,
        [Kind.mushrooms] = ThingMushroom,
    };

    public static Toy PotionThing(this ToyHolder place, Picture look, SoundAsset says, float x, float y = 0) =>
        place.PotionThing(Toy.Loose(look, Stuff.Plush), says, x, y);

    /// <summary>The same of a toy that is good for something else as well.</summary>
    public static Toy PotionThing(this ToyHolder place, Toy thing, SoundAsset says, float x, float y = 0)
    {
        place.Take(thing, x, y).Says(says).Splashes();
        thing.Tapped.Hops(height: 24);
        return thing;
    }

    /// <summary>A cauldron takes it, too.</summary>
    internal static Toy Splashes(this Toy thing) => thing.Tagged(Swallowed).GrowsBackAfter(BACK_AFTER);
}
