using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A cart that makes cotton candy of sugar. The candy grows on a stick that goes round the cart's bowl.</summary>
public static class CandyCarts
{
    private const float STICK_REACH = 60; // pixels to which the stick goes on either side of the bowl's middle
    private const float BOWL_RIM_Y = -153; // pixels from the foot of the cart
    private const float HALF_TURN_SECONDS = 0.8f;
    private const float POURING_DEGREES = 118; // by which a sugar bag tilts

    private static readonly Asset<SocketTag> _stick = SocketTagValues.DefineTag("CANDY_STICK");

    private static readonly Puff _threads =
        new("Candy threads", new(CandyThreads1, CandyThreads2, CandyThreads3) { Size = 0.9f, Speed = 0.3f, SpreadDegrees = 20 });
    private static readonly Puff _sugar = new("Sugar", new(SugarGrains) { Size = 0.4f, Speed = 0.1f, Gravity = 0.5f, Seconds = 0.5f });

    /// <summary>Sticks that look alike. On each, candy of its own colour grows.</summary>
    public static readonly Asset<GameObject>[] Sticks =
        [NewStick("pink", 0xff9fc8), NewStick("blue", 0x8fd0f5), NewStick("violet", 0xc9a5f5)];

    public static readonly Asset<GameObject> SugarBag = Toy.Template("Sugar bag", NewSugarBag);

    public static void AddCandyCart(this Stage room, float x, float y)
    {
        Piece cart = room.AddFurniture("Candy cart", x, y, shadowRadius: 110).Layers(CandyCartBack).WobblesWhenPressed(Sounds.Tap.Metal);
        CottonCandyMachine machine = cart.Add<CottonCandyMachine>();
        machine.sugarZone = cart.AddSugarFunnel(-56, -180);
        machine.psEntity = _threads.StreamFrom(cart.AddGroup("Threads", 0, -170), perSecond: 5);

        machine.emptyRotationAnimation = cart.AddGroup("Bowl", 0, -156).AtSortingOrder(CottonCandyMachine.BOWL_ORDER)
            .AddAnimatedPicture(secondsEach: 0.08f, CandySpinner1, CandySpinner2, CandySpinner3).Looping();
        machine.candySocket = cart.AddPlaceForStick();

        Piece front = cart.AddGroup("Front").AtSortingOrder(CottonCandyMachine.BOWL_ORDER + 2).Layers(CandyCartFront);
        Moment pressed = front.AddButton(ButtonGreen, ButtonGreenPressed, 0, -76).Sounds(Sounds.Switch.Button).CountsAsTap();
        machine.buttonClickable = pressed.Owner.Clickable;
        front.AddShelf(left: -94, right: 94, y: -128); // in front of the bowl
        machine.pourSugar = Sounds.Cafe.SugarPours;
        machine.cottonCandyMachineMotor = Sounds.Cafe.CandyMotor;
        machine.cottonCandyReady = Sounds.Cafe.SweetsReady;
    }

    /// <summary>Adds a funnel with sugar in it, which is hidden until a bag is poured out there.</summary>
    /// <returns>The zone in which a bag pours. The machine looks for the sugar below it.</returns>
    private static Zone AddSugarFunnel(this Piece cart, float x, float y)
    {
        cart.Put(SugarFunnelBack, x, y);
        Piece funnel = cart.AddGroup("Funnel", x, y);
        funnel.Put(SugarFunnelSugar).Hidden();
        Zone pouringZone = Holder.AddZone<Zone>(funnel, Board.Box(-16, -70, width: 150, height: 190));
        cart.Put(SugarFunnelFront, x, y);
        return pouringZone;
    }

    /// <summary>
    /// Adds a place for a stick, which moves to the right in front of the bowl, and back to the left behind it. At both ends, the machine
    /// changes its sorting order.
    /// </summary>
    private static Socket AddPlaceForStick(this Piece cart)
    {
        Piece point = cart.AddGroup("Stick", -STICK_REACH, BOWL_RIM_Y).AtSortingOrder(CottonCandyMachine.BOWL_ORDER + 1);
        var place = new Holder(point, Board.Box(STICK_REACH, -50, width: 190, height: 150), _stick);

        // The stick is slower at both ends of the bowl. In the middle of its way, it is 8 pixels lower than at first, and at the end, it is
        // 8 pixels higher.
        const float RISE = 8;
        AnimationCurve across = AnimationCurve.Through((0, 0), (0.2f, 0.1f), (0.5f, 0.5f), (0.8f, 0.9f), (1, 1));
        AnimationCurve up = AnimationCurve.Through((0, 0), (0.5f, -1), (1, 1));
        ActionTransformCurves turn = Motions.Travel(place, Board.Offset(2 * STICK_REACH, -RISE), HALF_TURN_SECONDS, across, up);
        place.WhenEnded(turn.curves).Does(turn.Revert); // back to the left
        return place.Socket;
    }

    private static Asset<GameObject> NewStick(string colorName, int color) => Toy.Template($"Candy stick {colorName}", () =>
    {
        (Toy stick, Piece candy) = Toy.WithParts("Candy stick", Stuff.Wood, look =>
        {
            look.Put(CandyStick);
            return look.Put(CottonCandy1, 0, -52).Tinted(Color.Hex(color));
        });
        stick.FitsInto(_stick).ChangesAtEachBite(CottonCandy1, CottonCandy2, CottonCandy3, CottonCandy4).HeldToMouthsBy(candy);
        candy.Scaled(0.001f); // too small to be seen; the machine lets the candy grow by its scale
        stick.Root.GetOrAdd<ActionSpriteAnimator>().target = candy.Transform; // bites change the candy, and not the stick
        stick.Root.GetOrAdd<FoodItem>().IsEnabled = false; // until candy has grown on the stick
        return stick;
    });

    /// <summary>Makes a bag that is empty after it has poured its sugar, and full again as soon as it is put down.</summary>
    private static Toy NewSugarBag()
    {
        Toy bag = Toy.FromPicture(SugarBagFull, Stuff.Paper).Named("Sugar bag").SoundsWhenTapped(Sounds.Kitchen.Shake);
        bag.Root.Add<DataHolderString>().values = [CottonCandyMachine.SUGAR_BAG]; // the machine knows the bag by this word
        ActionSpriteAnimator filling = bag.Root.AddStepAnimation(bag.FirstPicture, SugarBagFull, SugarBagEmpty);

        // The machine finds this action on a bag that is held over its funnel, and executes it.
        ActionTransformCurves tilt = bag.Root.Add<ActionTransformCurves>();
        tilt.target = bag.Look.Transform;
        tilt.property.duration = 0.4f;
        tilt.curves.modules = [new() { type = AnimationType.LocalRotation, value = new Vector2(POURING_DEGREES, 0) }];
        bag.When(tilt.curves.ExecuteEnded ??= new()).Puffs(_sugar, x: 60, y: 30).Does(filling.Execute);
        bag.LetGo.Event.WireCall(() => filling.ResetAnimation(updateVisualState: true));
        return bag;
    }
}
