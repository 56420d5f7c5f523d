using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>Ice of any colour, and the cones, glasses and sticks on which it is carried and eaten.</summary>
public static class Ices
{
    /// <summary>What takes an empty cone, and what takes an empty stick.</summary>
    internal static readonly Asset<SocketTag> ConePlace = SocketTagValues.DefineTag("CONE_PLACE");
    internal static readonly Asset<SocketTag> StickPlace = SocketTagValues.DefineTag("LOLLY_STICK_PLACE");

    private static readonly Asset<SocketTag> _onCone = SocketTagValues.DefineTag("ON_CONE");
    private static readonly Asset<SocketTag> _onStick = SocketTagValues.DefineTag("ON_LOLLY_STICK");

    private const float ICE = 42; // pixels up to what lies on it
    // Pixels high.
    private const float CONE_WITH_ICE = 94;
    private const float STICK_WITH_ICE = 96;
    private const float GLASS_WITH_ICE = 96;

    private static readonly Bitten _bitten = Bitten.FromAbove(ConeFront);

    public static readonly Asset<GameObject> Cone = Toy.Template("Ice/Cone", NewCone);
    public static readonly Asset<GameObject> Stick = Toy.Template("Ice/Stick", NewStick);

    /// <summary>White, for a machine to colour.</summary>
    public static readonly Asset<GameObject> Scoop = Ice("Scoop", Scoop1, _onCone);
    public static readonly Asset<GameObject> SoftIce = Ice("Soft ice", SoftIce1, _onCone);
    public static readonly Asset<GameObject> Lolly = Ice("Lolly", Lolly1, _onStick);

    /// <summary>A glass that stands where a cone does, and is filled again and again.</summary>
    public static Toy NewSundaeGlass()
    {
        var glass = new Toy("Sundae glass", Stuff.Glass, look =>
        {
            look.Put(SundaeBack);
            look.PlaceForIce(-36, _onCone, Toppings.OnTop).TakesTopping(look, ICE);
            look.Put(SundaeFront);
        });
        glass.Tagged(ConePlace).HoversOver(SocketTagValues.CHARACTER_MOUTH).Handler.allowSnapPreview = false;
        return glass.TouchedUpTo(GLASS_WITH_ICE);
    }

    private static Toy NewCone()
    {
        Piece back = null!;
        Piece front = null!;
        Holder inside = null!;
        var cone = new Toy("Cone", Stuff.Food, look =>
        {
            back = look.Put(ConeBack);
            inside = look.PlaceForIce(-44, _onCone).TakesTopping(look, ICE);
            front = look.Put(ConeFront);
        });
        cone.Tagged(ConePlace).IsWafer(ConeFront, front, inside).Hides(back);
        return cone.TouchedUpTo(CONE_WITH_ICE);
    }

    /// <summary>What is inside is eaten first, and then the cone; gives each bite of that.</summary>
    internal static Moment IsWafer(this Toy cone, Picture front, Piece shown, Holder inside)
    {
        cone.Bites(Bitten.PicturesOf(front)).Handler.allowSnapPreview = false;
        cone.Root.Own<ActionSpriteAnimator>().target = shown.Transform;
        FoodItem wafer = cone.Root.Own<FoodItem>();
        inside.Received.Event.WireSet(() => wafer.IsEnabled, false);
        inside.Emptied.Event.WireSet(() => wafer.IsEnabled, true);
        return cone.When(wafer.consuming);
    }

    private static Toy NewStick()
    {
        var stick = new Toy("Lolly stick", Stuff.Wood, look =>
        {
            look.Put(LollyStick);
            look.PlaceForIce(-20, _onStick);
        });
        stick.Tagged(StickPlace).HoversOver(SocketTagValues.CHARACTER_MOUTH).Handler.allowSnapPreview = false;
        return stick.TouchedUpTo(STICK_WITH_ICE);
    }

    /// <inheritdoc cref="PlaceToEatFrom"/>
    internal static Holder PlaceForIce(this Piece look, float y, params SocketTag?[] tags) =>
        look.PlaceToEatFrom("Ice", y, Board.Box(0, -30, 70, 90), tags);

    /// <summary>What is there feels the mouths that its holder is held at. No finger takes it off.</summary>
    internal static Holder PlaceToEatFrom(this Piece look, string name, float y, Rect zone, params SocketTag?[] tags)
    {
        var place = new Holder(look.Thing(name, 0, y), zone, tags);
        place.Socket.disableElements = true;
        place.Add<SocketEventTransmiter>();
        return place;
    }

    private static Asset<GameObject> Ice(string name, Picture picture, Asset<SocketTag> holder) =>
        Toy.Template($"Ice/{name}", () => Toy.LooseFood(picture).Named(name).Tagged(holder).MadeOnce());
}
