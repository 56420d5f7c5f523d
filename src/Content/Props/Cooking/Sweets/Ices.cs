using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>The ice of the café in any colour, and the cones, glasses and sticks on which it is carried and eaten.</summary>
public static class Ices
{
    /// <summary>The tag of places that take a cone.</summary>
    internal static readonly Asset<SocketTag> ConePlace = SocketTagValues.DefineTag("CONE_PLACE");

    /// <summary>The tag of places that take a lolly stick.</summary>
    internal static readonly Asset<SocketTag> StickPlace = SocketTagValues.DefineTag("LOLLY_STICK_PLACE");

    private static readonly Asset<SocketTag> _onCone = SocketTagValues.DefineTag("ON_CONE");
    private static readonly Asset<SocketTag> _onStick = SocketTagValues.DefineTag("ON_LOLLY_STICK");

    // Pixels from the foot of a cone, a stick or a glass: the bottom of the ice.
    private const float ICE_Y_IN_CONE = -44;
    private const float ICE_Y_ON_STICK = -20;
    private const float ICE_Y_IN_GLASS = -36;

    // Heights in pixels.
    private const float ICE_HEIGHT = 42;
    private const float CONE_HEIGHT_WITH_ICE = 94;
    private const float STICK_HEIGHT_WITH_ICE = 96;
    private const float GLASS_HEIGHT_WITH_ICE = 96;

    public static readonly Asset<GameObject> Cone = Toy.Template("Ice/Cone", NewCone);
    public static readonly Asset<GameObject> Stick = Toy.Template("Ice/Stick", NewStick);

    // All ice is white. The machine that makes it colours it.
    public static readonly Asset<GameObject> Scoop = Ice("Scoop", Scoop1, _onCone);
    public static readonly Asset<GameObject> SoftIce = Ice("Soft ice", SoftIce1, _onCone);
    public static readonly Asset<GameObject> Lolly = Ice("Lolly", Lolly1, _onStick);

    /// <summary>Makes a glass for ice. Machines fill it as they fill a cone, but nobody eats the glass.</summary>
    public static Toy NewSundaeGlass()
    {
        var glass = new Toy("Sundae glass", Stuff.Glass, look =>
        {
            look.Put(SundaeBack);
            look.AddPlaceForIce(ICE_Y_IN_GLASS, _onCone, Toppings.ToppingTag).TakesTopping(look, ICE_HEIGHT);
            look.Put(SundaeFront);
        });
        return glass.FitsInto(ConePlace).IsEatenFrom().TouchedUpTo(GLASS_HEIGHT_WITH_ICE);
    }

    private static Toy NewCone()
    {
        (Toy cone, (Piece back, Holder inside, Piece front)) = Toy.WithParts("Cone", Stuff.Food, AddConeParts);
        Moment bitten = cone.FitsInto(ConePlace).EatenOnceEmpty(ConeFront, front, inside);
        bitten.Hides(back);
        return cone.TouchedUpTo(CONE_HEIGHT_WITH_ICE);
    }

    private static (Piece Back, Holder Inside, Piece Front) AddConeParts(Piece look)
    {
        Piece back = look.Put(ConeBack);
        Holder inside = look.AddPlaceForIce(ICE_Y_IN_CONE, _onCone).TakesTopping(look, ICE_HEIGHT);
        Piece front = look.Put(ConeFront);
        return (back, inside, front);
    }

    /// <summary>Lets people eat a cone once there is no ice inside.</summary>
    /// <param name="frontPicture">The picture of the cone's front, from which the bites are taken.</param>
    /// <param name="front">The piece that shows that picture.</param>
    /// <param name="inside">The place for ice.</param>
    /// <returns>The moment of each bite out of the cone.</returns>
    internal static Moment EatenOnceEmpty(this Toy cone, Picture frontPicture, Piece front, Holder inside)
    {
        cone.ChangesAtEachBite(BittenPictures.StagesOf(frontPicture));
        cone.Handler.allowSnapPreview = false; // the cone stays under the finger, and doesn't jump into a holder that it is held over
        cone.Root.GetOrAdd<ActionSpriteAnimator>().target = front.Transform;

        // While there is ice in the cone, the cone itself is no food.
        FoodItem wafer = cone.Root.GetOrAdd<FoodItem>();
        inside.Received.Event.WireSet(() => wafer.IsEnabled, false);
        inside.ThingLeft.Event.WireSet(() => wafer.IsEnabled, true);
        return cone.When(wafer.consuming);
    }

    private static Toy NewStick()
    {
        var stick = new Toy("Lolly stick", Stuff.Wood, look =>
        {
            look.Put(LollyStick);
            look.AddPlaceForIce(ICE_Y_ON_STICK, _onStick);
        });
        return stick.FitsInto(StickPlace).IsEatenFrom().TouchedUpTo(STICK_HEIGHT_WITH_ICE);
    }

    /// <inheritdoc cref="AddPlaceToEatFrom"/>
    internal static Holder AddPlaceForIce(this Piece look, float y, params SocketTag?[] tags) =>
        look.AddPlaceToEatFrom("Ice", y, Board.Box(0, -30, width: 70, height: 90), tags);

    /// <summary>
    /// Adds a place for food on other food or in a glass. What is in this place is eaten when all of it is held to a mouth, and no finger
    /// can take it off.
    /// </summary>
    internal static Holder AddPlaceToEatFrom(this Piece look, string name, float y, Rect zone, params SocketTag?[] tags)
    {
        var place = new Holder(look.AddGroup(name, 0, y), zone, tags);
        place.Socket.disableElements = true; // no finger can take the food off
        place.Add<SocketEventTransmiter>(); // the food notices a mouth that all of it is held to
        return place;
    }

    private static Asset<GameObject> Ice(string name, Picture picture, Asset<SocketTag> holder) =>
        Toy.Template($"Ice/{name}", () => Toy.NewFood(picture).Named(name).FitsInto(holder).NeverComesBack());
}
