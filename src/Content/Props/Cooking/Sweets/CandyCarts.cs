using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A cart that spins sugar: a stick goes round its bowl, and cotton candy grows on it.</summary>
public static class CandyCarts
{
    // Pixels to either side of the bowl's middle; its rim.
    private const float REACH = 60;
    private const float BOWL = -153;
    private const float HALF_A_TURN = 0.8f; // seconds
    private const float POURS_AT = 118; // degrees

    private static readonly Asset<SocketTag> _stick = SocketTagValues.DefineTag("CANDY_STICK");

    private static readonly Puff _threads =
        new("Candy threads", new(CandyThreads1, CandyThreads2, CandyThreads3) { Size = 0.9f, Speed = 0.3f, Fan = 20 });
    private static readonly Puff _sugar = new("Sugar", new(SugarGrains) { Size = 0.4f, Speed = 0.1f, Gravity = 0.5f, Seconds = 0.5f });

    /// <summary>Sticks that look alike: what colour grows on one is a surprise.</summary>
    public static readonly Asset<GameObject>[] Sticks =
        [NewStick("pink", 0xff9fc8), NewStick("blue", 0x8fd0f5), NewStick("violet", 0xc9a5f5)];

    public static readonly Asset<GameObject> SugarBag = Toy.Template("Sugar bag", NewSugarBag);

    public static void AddCandyCart(this Stage room, float x, float y)
    {
        Piece cart = room.Stand("Candy cart", x, y, shadow: 110).Layers(CandyCartBack).Answers(Sounds.Tap.Metal);
        CottonCandyMachine machine = cart.Add<CottonCandyMachine>();
        cart.Put(SugarFunnelBack, -56, -180);
        Piece funnel = cart.Thing("Funnel", -56, -180);
        funnel.Put(SugarFunnelSugar).Hidden();
        machine.sugarZone = Holder.AddZone<Zone>(funnel, Board.Box(-16, -70, 150, 190));
        cart.Put(SugarFunnelFront, -56, -180);
        machine.psEntity = _threads.StreamFrom(cart.Thing("Threads", 0, -170), perSecond: 5);

        machine.emptyRotationAnimation = cart.Thing("Bowl", 0, -156).AtOrder(CottonCandyMachine.BOWL_ORDER)
            .AddFilm(0.08f, CandySpinner1, CandySpinner2, CandySpinner3).Looping();
        machine.candySocket = cart.AddPlaceForAStick();

        Piece front = cart.Thing("Front").AtOrder(CottonCandyMachine.BOWL_ORDER + 2).Layers(CandyCartFront);
        Moment pressed = front.Button(ButtonGreen, ButtonGreenPressed, 0, -76).Sounds(Sounds.Switch.Button).CountsAsTap();
        machine.buttonClickable = pressed.Owner.Clickable;
        front.Shelf(-94, 94, -128); // before the bowl
        machine.pourSugar = Sounds.Cafe.Sugar;
        machine.cottonCandyMachineMotor = Sounds.Cafe.CandyMotor;
        machine.cottonCandyReady = Sounds.Cafe.Ready;
    }

    /// <summary>It glides to the right before the bowl, and back behind it.</summary>
    private static Socket AddPlaceForAStick(this Piece cart)
    {
        Piece point = cart.Thing("Stick", -REACH, BOWL).AtOrder(CottonCandyMachine.BOWL_ORDER + 1);
        var place = new Holder(point, Board.Box(REACH, -50, 190, 150), _stick);
        ActionTransformCurves turn = Motions.Travel(place, Board.Offset(2 * REACH, -8), HALF_A_TURN,
            across: AnimationCurve.Through((0, 0), (0.2f, 0.1f), (0.5f, 0.5f), (0.8f, 0.9f), (1, 1)),
            up: AnimationCurve.Through((0, 0), (0.5f, -1), (1, 1)));
        (turn.curves.ExecuteEnded ??= new()).Wire(turn.Revert);
        return place.Socket;
    }

    private static Asset<GameObject> NewStick(string color, int candyColor) => Toy.Template($"Candy stick {color}", () =>
    {
        Piece candy = null!;
        var stick = new Toy("Candy stick", Stuff.Wood, look =>
        {
            look.Put(CandyStick);
            candy = look.Put(CottonCandy1, 0, -52).Tinted(Color.Hex(candyColor));
        });
        stick.Tagged(_stick).Bites(CottonCandy1, CottonCandy2, CottonCandy3, CottonCandy4).Offers(candy);
        stick.Root.Own<ActionSpriteAnimator>().target = candy.Scaled(0.001f).Transform; // a dot, which grows
        stick.Root.Own<FoodItem>().IsEnabled = false; // until candy grows on it
        return stick;
    });

    /// <summary>It is empty once it was poured, and full again as soon as it is put down.</summary>
    private static Toy NewSugarBag()
    {
        Toy bag = Toy.Loose(SugarBagFull, Stuff.Paper).Named("Sugar bag").Says(Sounds.Kitchen.Shake);
        bag.Root.Add<DataHolderString>().values = [CottonCandyMachine.SUGAR_BAG];
        ActionSpriteAnimator filling = bag.Root.FlipBook(bag.FirstPicture, SugarBagFull, SugarBagEmpty);

        ActionTransformCurves tilt = bag.Root.Add<ActionTransformCurves>();
        tilt.target = bag.Look.Transform;
        tilt.property.duration = 0.4f;
        tilt.curves.modules = [new() { type = AnimationType.LocalRotation, value = new Vector2(POURS_AT, 0) }];
        bag.When(tilt.curves.ExecuteEnded ??= new()).Puffs(_sugar, 60, 30).Does(filling.Execute);
        bag.LetGo.Event.WireCall(() => filling.ResetAnimation(updateVisualState: true));
        return bag;
    }
}
