using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// An arcade machine with a claw over plush toys behind glass. A lever moves the claw to the side. For a coin, a button sends it down to
/// fetch a toy, which then falls into the tray. Once a child takes the prize out of the tray, a new toy appears behind the glass.
/// </summary>
public static class ClawMachines
{
    // The names by which the claw and its trolley are found at each visit.
    private const string CLAW = "Claw machine/Claw";
    private const string TROLLEY = "Claw machine/Trolley";

    // Pixels from the machine's pivot, which is the middle of its foot.
    private const float CHUTE_X = -72; // also where the claw rests
    private const float RIGHTMOST_CLAW_X = 92;
    private const float RAIL_Y = -376;
    private const float RESTING_CLAW_Y = -350;
    private const float LOWEST_CLAW_Y = -262;
    private const float BUTTON_X = 30;
    private const float BUTTON_Y = -72;

    private const float TRAY_X = -68;

    private const int PRIZE_SPOTS = 4;
    private const int PRIZES_PER_SPOT = 2;
    private const float FIRST_PRIZE_X = -20;
    private const float PRIZE_SPACING = 35;

    private static readonly Asset<SocketTag> _prize = SocketTagValues.DefineTag("CLAW_PRIZE");

    // Each line is for one spot behind the glass, from left to right. A toy of that line waits there.
    private static readonly Asset<GameObject>[] _prizes =
    [
        Prize("Dinosaur", ArcadePrizes.Dinosaur), Prize("Octopus", ArcadePrizes.Octopus),
        Prize("Frog", ArcadePrizes.Frog), Prize("Chick", ArcadePrizes.Chick),
        Prize("Rabbit", ArcadePrizes.Rabbit), Prize("Unicorn", ArcadePrizes.Unicorn),
        Prize("Bear", ArcadePrizes.Bear), Prize("Fox", ArcadePrizes.Fox),
    ];

    /// <summary>Keeps the trolley above the claw. The game finds this field by itself.</summary>
    private static readonly Fitting _rail =
        Fitting.AtEachVisit<StaysOver>(TROLLEY, (trolley, props) => trolley.followed = props.Find<Transform>(CLAW));

    public static void AddClawMachine(this Stage room, float x, float y)
    {
        // Each part is drawn in front of those that are added before it.
        Piece machine = room.AddFurniture("Claw machine", x, y, shadowRadius: 138);
        Piece back = machine.Put(ClawMachineBack);
        Piece inside = machine.AddGroup("Behind glass").WithMask(ClawWindow);
        inside.Put(ClawTrolley, CHUTE_X, RAIL_Y).FindableAs(TROLLEY);
        inside.AddPrizes();
        (Piece claw, Holder grip) = inside.AddClaw();

        Holder tray = machine.AddTray();
        machine.AddGroup("Chute", CHUTE_X).AddShelf(left: -40, right: 40, y: -240).Add<ColliderGoToSocket>().socketToGoTo = tray.Socket;
        Piece chuteFront = machine.AddGroup("Front of the chute").Layers(ClawChuteFront);
        Piece front = machine.Put(ClawMachineFront);
        machine.AddShelf(left: -120, right: 120, y: -460); // on top of the machine
        machine.AddFlap(tray);
        inside.IsBehindGlass();
        machine.Pressed().Wobbles(back).Wobbles(front).Sounds(Sounds.Tap.Glass);

        ClawMachine game = machine.Add<ClawMachine>();
        game.SetUpClaw(claw, grip);
        game.SetUpChute(chuteFront, inside, tray);
        game.dropPrizeSound = machine.AddSoundPlayer(Sounds.Toy.WhistleDown);
        game.AddFace(machine);
        game.AddLever(machine);
        game.AddButtonAndCoinSlot(machine, claw);
    }

    private static void SetUpClaw(this ClawMachine game, Piece claw, Holder grip)
    {
        game.claw = claw.Transform;
        game.clawSocket = grip.Socket;
        game.raycastOrigin = claw.AddGroup("Point", 0, 34).Transform;
        game.raycastLayerMask = 1 << LayerTable.OBJECT_INTERACTIVE;
        game.dropPrizeClawPosition = Board.Offset(CHUTE_X, RESTING_CLAW_Y); // also where the claw rests
        game.moveSpeed = 0.03f; // units a frame

        // The leftmost and the rightmost x of the claw, and its lowest height. Nothing reads the highest one.
        game.minMaxClawXPosition = new Vector2(Board.Units(CHUTE_X), Board.Units(RIGHTMOST_CLAW_X));
        game.minMaxClawYPosition = new Vector2(-Board.Units(LOWEST_CLAW_Y), 0);
    }

    /// <summary>
    /// Lets a prize fall into the tray behind the front of the chute, which the component calls the edge collider. At all other times, this
    /// front is drawn behind the claw.
    /// </summary>
    private static void SetUpChute(this ClawMachine game, Piece chuteFront, Piece inside, Holder tray)
    {
        game.wonToySocket = tray.Socket;
        game.edgeColliderSorting = chuteFront.GetOrAdd<SortingGroup>();
        int orderInFrontOfPrize = game.edgeColliderSorting.SortingOrder;
        int orderBehindClaw = inside.GetOrAdd<SortingGroup>().SortingOrder;
        game.minMaxSortingForEdgeCollider = new Vector2(orderInFrontOfPrize, orderBehindClaw);
    }

    /// <summary>
    /// Adds the spots where plush toys wait for the claw. Once a child has carried a toy away, another one appears there.
    /// </summary>
    private static void AddPrizes(this Piece inside)
    {
        for (int i = 0; i < PRIZE_SPOTS; i++)
        {
            float y = i % 2 == 0 ? -166 : -174; // every other one a little higher, as in a heap
            Piece spot = inside.AddGroup("Prizes", FIRST_PRIZE_X + i * PRIZE_SPACING, y);
            ConstantSimpleSpawner spawner = spot.Add<ConstantSimpleSpawner>();
            spawner.items = [.. _prizes.Skip(i * PRIZES_PER_SPOT).Take(PRIZES_PER_SPOT).Select(prize => prize.Value)];
            spawner.spawnTransform = spot.Transform;
            spawner.spawnTimeLimit = 0;
            spawner.doNotDestroy = true; // a toy waits until somebody wins it
            spawner.beginFallAfter = false;
        }
    }

    private static (Piece Claw, Holder Grip) AddClaw(this Piece inside)
    {
        Piece claw = inside.AddGroup("Claw", CHUTE_X, RESTING_CLAW_Y).FindableAs(CLAW);
        float ropeY = RAIL_Y - LOWEST_CLAW_Y + 10; // so high that the rope reaches the rail when the claw is down
        claw.Put(ClawRope, 0, ropeY).ClippedToMask();
        claw.Put(ClawHub);
        Holder grip = new Holder(claw.AddGroup("Grip", 0, 104), Board.Box(0, 0, width: 60, height: 60), _prize)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.Snap);
        grip.Zone.IsEnabled = false; // no finger puts anything into the claw
        Piece open = claw.Put(ClawOpen);
        Piece closed = claw.Put(ClawClosed).Hidden();
        grip.Received.Hides(open).Shows(closed);
        grip.ThingLeft.Hides(closed).Shows(open);
        return (claw, grip);
    }

    private static Holder AddTray(this Piece machine)
    {
        machine.Put(ClawMachineTray);
        Holder tray = machine.AddSpot(TRAY_X, -34, _prize);
        tray.Socket.receiveData.snapDuration = 0.45f; // slow enough to see the prize fall into the tray
        return tray;
    }

    /// <summary>Adds the flap before the tray. It is open while a prize lies there.</summary>
    private static void AddFlap(this Piece machine, Holder tray)
    {
        Piece flap = machine.AddGroup("Flap", TRAY_X, -65);
        Piece shut = flap.Put(ClawFlapClosed);
        Piece open = flap.Put(ClawFlapOpen);
        tray.HasFlap(flap.AddSwitch().Hides(shut).Shows(open));
    }

    /// <summary>Keeps fingers from taking the toys out through the glass.</summary>
    private static void IsBehindGlass(this Piece inside)
    {
        ClickIgnorer pane = inside.Add<ClickIgnorer>();
        pane.operationMode = ClickIgnorer.OperationMode.Children;
        pane.colliders = [inside.GameObject.AddTrigger(ClawWindow.DrawnArea)];
    }

    /// <summary>Adds the face on top of the machine, which laughs at a win and looks sad at a loss, and the lights around it.</summary>
    private static void AddFace(this ClawMachine game, Piece machine)
    {
        Piece face = machine.AddGroup("Face", 0, -430).Glowing();
        face.Put(ClawLightsOff);
        Piece lights = face.AddGroup("Lights").Hidden();
        Piece bulbs = lights.Put(ClawLights1);
        Piece look = face.Put(ClawFaceOff);
        game.lightAnimation = lights.AddFrameAnimation(bulbs, secondsEach: 0.15f, ClawLights1, ClawLights2).Looping();
        ActionSpriteSwap win = AddMood(ClawFaceWin, Sounds.Gift.Fanfare);
        ActionSpriteSwap loss = AddMood(ClawFaceLose, Sounds.Magic.Oops);
        game.smileyFaces = [win, loss];
        face.When(win.OnExecuteEnd).Puffs(Puff.Confetti);

        ActionSpriteSwap AddMood(Picture mood, SoundAsset sound)
        {
            ActionSpriteSwap swap = look.Add<ActionSpriteSwap>();
            swap.original = ClawFaceOff;
            swap.swap = mood;
            face.When(swap.OnExecuteEnd).Sounds(sound).Wobbles(look);
            return swap;
        }
    }

    private static void AddLever(this ClawMachine game, Piece machine)
    {
        machine.Put(ClawLeverBase, CHUTE_X, -164);

        // The component tilts whatever is the first child of the lever. So its picture has to be added before all else.
        Piece lever = machine.AddGroup("Lever", CHUTE_X, -170).Layers(ClawLever)
            .TouchArea(0, -26, width: 110, height: 110).KeepsRoomFromSliding();
        game.clawMovingArm = lever.Clickable;
        game.clawMovingLoopSound = lever.AddSoundPlayer(Sounds.Arcade.ClawMotor);
    }

    private static void AddButtonAndCoinSlot(this ClawMachine game, Piece machine, Piece claw)
    {
        Moment pressed = machine.AddButton(ClawButton, ClawButtonPressed, BUTTON_X, BUTTON_Y).Sounds(Sounds.Switch.Button);
        Piece button = pressed.Owner;
        game.goDownButton = button.Clickable;

        (Holder slot, Switch paid) = machine.AddCoinSlot(94, BUTTON_Y);
        game.coinSocket = slot.Socket;
        paid.Enables(game.goDownButton);

        // The component knows whether somebody has paid, and shows it by an animation of two parts: a coin executes it, and the use of the
        // coin reverts it. The switch only follows this. Until somebody pays, the first part covers the button. A touch there makes the
        // coin slot wobble, to show what is missing.
        Piece display = machine.AddGroup("Coin display");
        Piece notPaid = display.AddGroup("Not paid").TouchArea(BUTTON_X, BUTTON_Y, width: 80, height: 80);
        notPaid.Pressed().Wobbles(button).Wobbles(paid.Owner).Sounds(Sounds.Ui.Disabled);
        ActionGameObjectAnimator coin = display.AddPartAnimation(secondsEach: 0, notPaid, display.AddGroup("Paid"));
        display.When(coin.animationExecute).TurnsOn(paid);
        display.When(coin.animationRevert).TurnsOff(paid);
        game.coinDisplay = coin;

        ActionConditions leaveChute = claw.AddMoveFromChuteToPrizes();
        display.When(coin.animationExecute).Does(leaveChute.Execute);
    }

    /// <summary>
    /// Adds an action that moves the claw over the second toy, unless it is over the toys already. The action runs when somebody pays, so
    /// that a child who presses the button at once still wins.
    /// </summary>
    private static ActionConditions AddMoveFromChuteToPrizes(this Piece claw)
    {
        const float SECOND_PRIZE_X = FIRST_PRIZE_X + PRIZE_SPACING;

        ActionConditions move = claw.Add<ActionConditions>();
        Vector2 way = Board.Offset(SECOND_PRIZE_X - CHUTE_X, 0);
        ActionTransform slide = Motions.Slide(claw, way, seconds: 0.8f, EaseType.EaseInOut);
        move.If(When.Member((Transform it) => it.LocalX).OfSource.Below(Board.Units(FIRST_PRIZE_X)), slide.Execute);
        return move;
    }

    private static Asset<GameObject> Prize(string name, ToyKind animal) =>
        Toy.Template($"Arcade/{name}", () => animal.New().FitsInto(_prize));
}
