using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>
/// The cones of the castle's kitchen. Machines fill them with soft ice or with a scoop, and a berry or a biscuit can be put on soft ice.
/// </summary>
public static class IceCones
{
    /// <summary>The tag of places that take a cone.</summary>
    internal static readonly Asset<SocketTag> Place = SocketTagValues.DefineTag("ICE_CONE_PLACE");

    /// <summary>The tag of the place in a cone, which takes a scoop.</summary>
    internal static readonly Asset<SocketTag> Inside = SocketTagValues.DefineTag("ICE_CONE");

    // Pixels.
    private const float HEIGHT_WITH_ICE = 96;
    private const float SCOOP_HEIGHT = 40;

    // Makes the pictures of each bite. Nothing reads this field, since BittenPictures finds it by itself.
    private static readonly Picture[] _bitten = BittenPictures.FromAbove(ConeFront, ConeIce, Pictures.CastleKitchen.Scoop);

    public static readonly Asset<GameObject> Cone = Toy.Template("Ice cones/Cone", New);

    /// <summary>A white scoop, which the machine colours.</summary>
    public static readonly Asset<GameObject> Scoop = Toy.Template("Ice cones/Scoop", () =>
        Toy.NewFood(Pictures.CastleKitchen.Scoop).FitsInto(Inside).NeverComesBack());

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
            inside = look.AddPlaceForIce(-40, Inside, Toppings.OnTop).TakesTopping(look, SCOOP_HEIGHT);
            front = look.Put(ConeFront);
        });
        inside.ClosedToFingers(); // until there is soft ice on which something can be put
        ice.Hidden().AddTint(seconds: 0).tint.mode = ActionModuleSpriteTint.Mode.ColorOnly; // a machine shows the ice, and colours it

        // Each bite out of the cone is also one out of the soft ice.
        cone.FitsInto(Place).NeverComesBack().IsWafer(ConeFront, front, inside).Hides(back).Cycles(ice, BittenPictures.StagesOf(ConeIce));
        return cone.TouchedUpTo(HEIGHT_WITH_ICE);
    }
}
