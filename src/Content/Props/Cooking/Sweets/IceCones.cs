using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>
/// The cones of the castle's kitchen. Machines fill them with soft ice or with a scoop, and a berry or a biscuit can be put on soft ice.
/// </summary>
public static class IceCones
{
    /// <summary>The tag of places that take a cone.</summary>
    internal static readonly Asset<SocketTag> PlaceTag = SocketTagValues.DefineTag("ICE_CONE_PLACE");

    /// <summary>The tag of the place in a cone, which takes a scoop.</summary>
    internal static readonly Asset<SocketTag> ScoopTag = SocketTagValues.DefineTag("ICE_CONE");

    private const float HEIGHT_WITH_ICE = 96; // pixels, of a filled cone
    private const float SCOOP_HEIGHT = 40; // pixels
    private const float ICE_Y = -40; // pixels from the tip of the cone: the bottom of the ice

    public static readonly Asset<GameObject> Cone = Toy.Template("Ice cones/Cone", NewCone);

    /// <summary>A white scoop, which the machine colours.</summary>
    public static readonly Asset<GameObject> Scoop = Toy.Template("Ice cones/Scoop", () =>
        Toy.NewFood(Pictures.CastleKitchen.Scoop).FitsInto(ScoopTag).NeverComesBack());

    /// <summary>Makes an empty cone. It has soft ice in it already, which is hidden until a machine shows and colours it.</summary>
    public static Toy NewCone()
    {
        (Toy cone, Parts parts) = Toy.WithParts("Ice cone", Stuff.Food, AddParts);
        parts.Inside.ClosedToFingers(); // until there is soft ice on which something can be put
        parts.Ice.Hidden().AddIceTint();

        cone.FitsInto(PlaceTag).NeverComesBack(); // once eaten, it is gone: the stand has new ones
        Moment bitten = cone.EatenOnceEmpty(ConeFront, parts.Front, parts.Inside);
        bitten.Hides(parts.Back).Cycles(parts.Ice, BittenPictures.StagesOf(ConeIce)); // each bite is also one out of the soft ice
        return cone.TouchedUpTo(HEIGHT_WITH_ICE);
    }

    private static Parts AddParts(Piece look)
    {
        Piece back = look.Put(ConeBack);
        Piece ice = look.Put(ConeIce);
        Holder inside = look.AddPlaceForIce(ICE_Y, ScoopTag, Toppings.ToppingTag).TakesTopping(look, SCOOP_HEIGHT);
        Piece front = look.Put(ConeFront);
        return new Parts(back, ice, inside, front);
    }

    /// <summary>The parts of a cone, from the back to the front.</summary>
    /// <param name="Inside">Takes a scoop, or a topping for soft ice.</param>
    private sealed record Parts(Piece Back, Piece Ice, Holder Inside, Piece Front);
}
