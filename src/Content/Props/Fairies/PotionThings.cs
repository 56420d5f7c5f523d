using static Content.Pictures.WitchKitchen;
using Kind = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>Things to throw into a cauldron. A thing that is thrown in splashes, and is soon back where it was.</summary>
public static class PotionThings
{
    /// <summary>The tag of things that a cauldron swallows.</summary>
    internal static readonly Asset<SocketTag> CauldronTag = SocketTagValues.DefineTag("POTION_THING");

    private const float RETURN_SECONDS = 5;

    /// <summary>The thing that each ingredient of a recipe stands for. The cauldron knows the thing by the name of its picture.</summary>
    public static IReadOnlyDictionary<Kind, Picture> Ingredients { get; } = new Dictionary<Kind, Picture>
    {
        [Kind.water] = ThingDrop,
        [Kind.blood] = ThingJuice,
        [Kind.hands] = ThingGlove,
        [Kind.leaves] = ThingLeaves,
        [Kind.eyes] = ThingEyes,
        [Kind.mushrooms] = ThingMushroom,
    };

    /// <summary>Adds a thing of one picture that a cauldron swallows.</summary>
    public static Toy AddPotionThing(this ToyHolder place, Picture look, SoundAsset says, float x, float y = 0) =>
        place.AddPotionThing(Toy.Loose(look, Stuff.Plush), says, x, y);

    /// <summary>Adds a toy that has a use of its own, and that a cauldron swallows as well.</summary>
    public static Toy AddPotionThing(this ToyHolder place, Toy thing, SoundAsset says, float x, float y = 0)
    {
        place.Take(thing, x, y).Says(says).FitsCauldrons();
        thing.Tapped.Hops(height: 24);
        return thing;
    }

    /// <summary>Lets a cauldron swallow a toy.</summary>
    internal static Toy FitsCauldrons(this Toy thing) => thing.Tagged(CauldronTag).GrowsBackAfter(RETURN_SECONDS);
}
