using static Content.Pictures.WitchKitchen;
using Kind = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>
/// Toys that a child can throw into a <see cref="PotionCauldrons">cauldron</see>. The cauldron swallows them, and some seconds later they
/// are back where they lay at first.
/// </summary>
public static class PotionThings
{
    /// <summary>The tag by which things fit into a cauldron's mouth.</summary>
    internal static readonly Asset<SocketTag> CauldronTag = SocketTagValues.DefineTag("POTION_THING");

    private const float RETURN_SECONDS = 5;

    /// <summary>
    /// The picture of each ingredient that recipes ask for. A toy counts as this ingredient if it has the name of the picture, as every toy
    /// of one picture does by itself.
    /// </summary>
    public static IReadOnlyDictionary<Kind, Picture> Ingredients { get; } = new Dictionary<Kind, Picture>
    {
        [Kind.water] = ThingDrop,
        [Kind.blood] = ThingJuice,
        [Kind.hands] = ThingGlove,
        [Kind.leaves] = ThingLeaves,
        [Kind.eyes] = ThingEyes,
        [Kind.mushrooms] = ThingMushroom,
    };

    /// <summary>Adds a toy of one picture, which a cauldron swallows.</summary>
    /// <param name="says">The sound that it makes at a tap.</param>
    public static Toy AddPotionThing(this ToyHolder place, Picture look, SoundAsset says, float x, float y = 0) =>
        place.AddPotionThing(Toy.FromPicture(look, Stuff.Plush), says, x, y);

    /// <summary>Adds a toy that was made elsewhere, and lets a cauldron swallow it.</summary>
    /// <param name="says">The sound that it makes at a tap.</param>
    public static Toy AddPotionThing(this ToyHolder place, Toy thing, SoundAsset says, float x, float y = 0)
    {
        place.AddToy(thing, x, y).SoundsWhenTapped(says).FitsCauldrons();
        thing.Tapped.Hops(height: 24);
        return thing;
    }

    /// <summary>Lets a cauldron swallow this toy.</summary>
    internal static Toy FitsCauldrons(this Toy thing) => thing.FitsInto(CauldronTag).ComesBackAfter(RETURN_SECONDS);
}
