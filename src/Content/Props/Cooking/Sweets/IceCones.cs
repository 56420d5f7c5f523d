using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>Cones that a machine fills with soft ice or scoops of any colour. On soft ice, children put a berry or a biscuit.</summary>
public static class IceCones
{
    /// <summary>What takes a cone, and what a cone takes.</summary>
    internal static readonly Asset<SocketTag> Place = SocketTagValues.DefineTag("ICE_CONE_PLACE");
    internal static readonly Asset<SocketTag> Inside = SocketTagValues.DefineTag("ICE_CONE");

    // Pixels high.
    private const float WITH_ICE = 96;
    private const float SCOOP = 40;

    private static readonly Bitten _bitten = Bitten.FromAbove(ConeFront, ConeIce, Pictures.CastleKitchen.Scoop);

    public static readonly Asset<GameObject> Cone = Toy.Template("Ice cones/Cone", New);

    /// <summary>White, for a machine to colour.</summary>
    public static readonly Asset<GameObject> Scoop = Toy.Template("Ice cones/Scoop", () =>
        Toy.LooseFood(Pictures.CastleKitchen.Scoop).Tagged(Inside).MadeOnce());

    public static Toy New()
    {
        Piece back = null!;
        Piece ice = null!;
        Piece front = null!;
        Holder inside = null!;
        var cone = new Toy("Ice cone", Stuff.Food, look =>
        {
            back = look.Put(ConeBack);
            ice = look.Put(ConeIce);
            inside = look.PlaceForIce(-40, Inside, Toppings.OnTop).TakesTopping(look, SCOOP);
            front = look.Put(ConeFront);
        });
        inside.Closed(); // until there is soft ice to put things on
        ice.Hidden().Dye(0).tint.mode = ActionModuleSpriteTint.Mode.ColorOnly;

        // The ice goes with the cone.
        cone.Tagged(Place).MadeOnce().IsWafer(ConeFront, front, inside).Hides(back).Cycles(ice, Bitten.PicturesOf(ConeIce));
        return cone.TouchedUpTo(WITH_ICE);
    }
}
