using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A claw over plush toys behind glass. Its lever moves it; for a coin, its button sends it down. Once a prize is taken out of the
/// tray, there is another in the machine.
/// </summary>
public static class ClawMachines
{
    private const string CLAW = "Claw machine/Claw";
    private const string TROLLEY = "Claw machine/Trolley";
    // Where the claw goes.
    private const float CHUTE = -72;
    private const float RIGHTMOST = 92;
    private const float FIRST_PRIZE = -20;
    private const float SECOND_PRIZE = 15;
    private const float RAIL = -376;
    private const float REST = -350;
    private const float LOWEST = -262;
    private const float HOLDS_BELOW = 104;
    private const float FEELS_BELOW = 34;

    private static readonly Asset<SocketTag> _prize = SocketTagValues.DefineTag("CLAW_PRIZE");

    // Two for each place, from the left.
    private static readonly Asset<GameObject>[] _prizes =
    [
        Prize("Dinosaur", ArcadePrizes.Dinosaur), Prize("Octopus", ArcadePrizes.Octopus),
        Prize("Frog", ArcadePrizes.Frog), Prize("Chick", ArcadePrizes.Chick),
        Prize("Rabbit", ArcadePrizes.Rabbit), Prize("Unicorn", ArcadePrizes.Unicorn),
        Prize("Bear", ArcadePrizes.Bear), Prize("Fox", ArcadePrizes.Fox),
    ];

    private static readonly Fitting _rail =
        Fitting.Of<StaysOver>(TROLLEY, (trolley, props) => trolley.other = props.Find<Transform>(CLAW));

    public static void AddClawMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Claw machine", x, y, shadow: 138);
        Piece cabinet = machine.Put(ClawMachineBack);
        Piece inside = machine.Thing("Behind glass").MasksTo(ClawWindow);
        inside.Put(ClawTrolley, CHUTE, RAIL).Marked(TROLLEY);
        for (int i = 0; i < 4; i++) inside.AddPrizes(FIRST_PRIZE + 35 * i, -166 - 8 * (i % 2), _prizes[2 * i], _prizes[2 * i + 1]);
        (Piece claw, Holder grip) = inside.AddClaw();

        machine.Put(ClawMachineTray);
        Holder tray = machine.Spot(-68, -34, _prize);
        tray.Socket.receiveData.snapDuration = 0.45f; // it is seen to fall
        machine.Thing("Chute", CHUTE).Shelf(-40, 40, -240).Add<ColliderGoToSocket>().socketToGoTo = tray.Socket;
        Piece chute = machine.Thing("Front of the chute").Layers(ClawChuteFront);
        Piece front = machine.Put(ClawMachineFront);
        machine.Shelf(-120, 120, -460);
        Piece flap = machine.Thing("Flap", -68, -65);
        Piece shut = flap.Put(ClawFlapClosed);
        Piece open = flap.Put(ClawFlapOpen);
        tray.HasFlap(flap.Switch().Hides(shut).Shows(open));

        ClickIgnorer pane = inside.Add<ClickIgnorer>();
        pane.operationMode = ClickIgnorer.OperationMode.Children;
        pane.colliders = [inside.GameObject.AddTrigger(ClawWindow.DrawnArea)];
        machine.Pressed().Wobbles(cabinet).Wobbles(front).Sounds(Sounds.Tap.Glass);

        ClawMachine works = machine.Add<ClawMachine>();
        works.claw = claw.Transform;
        works.clawSocket = grip.Socket;
        works.wonToySocket = tray.Socket;
        works.raycastOrigin = claw.Thing("Point", 0, FEELS_BELOW).Transform;
        works.raycastLayerMask = 1 << LayerTable.OBJECT_INTERACTIVE;
        works.edgeColliderSorting = chute.GetOrAdd<SortingGroup>();
        works.minMaxSortingForEdgeCollider = // a carried prize passes before it
            new Vector2(works.edgeColliderSorting.SortingOrder, inside.GetOrAdd<SortingGroup>().SortingOrder);
        works.minMaxClawXPosition = new Vector2(Board.Units(CHUTE), Board.Units(RIGHTMOST));
        works.minMaxClawYPosition = new Vector2(-Board.Units(LOWEST), 0);
        works.dropPrizeClawPosition = Board.Offset(CHUTE, REST);
        works.moveSpeed = 0.03f;
        works.dropPrizeSound = machine.Player(Sounds.Toy.WhistleDown);
        works.AddFace(machine);
        works.AddControls(machine, claw);
    }

    private static (Piece Claw, Holder Grip) AddClaw(this Piece inside)
    {
        Piece claw = inside.Thing("Claw", CHUTE, REST).Marked(CLAW);
        claw.Put(ClawRope, 0, RAIL - LOWEST + 10).Masked();
        claw.Put(ClawHub);
        Holder grip = new Holder(claw.Thing("Grip", 0, HOLDS_BELOW), Board.Box(0, 0, 60, 60), _prize)
            .ByTheFoot().Sounding(Sounds.Handle.Snap);
        grip.Zone.IsEnabled = false; // no finger puts anything in
        Piece open = claw.Put(ClawOpen);
        Piece closed = claw.Put(ClawClosed).Hidden();
        grip.Received.Hides(open).Shows(closed);
        grip.Emptied.Hides(closed).Shows(open);
        return (claw, grip);
    }

    private static void AddPrizes(this Piece inside, float x, float y, params Asset<GameObject>[] templates)
    {
        Piece place = inside.Thing("Prizes", x, y);
        ConstantSimpleSpawner spawner = place.Add<ConstantSimpleSpawner>();
        spawner.items = [.. templates.Select(template => template.Value)];
        spawner.spawnTransform = place.Transform;
        spawner.spawnTimeLimit = 0;
        spawner.doNotDestroy = true;
        spawner.beginFallAfter = false;
    }

    private static void AddFace(this ClawMachine works, Piece machine)
    {
        Piece face = machine.Thing("Face", 0, -430).Glowing();
        face.Put(ClawLightsOff);
        Piece lights = face.Thing("Lights").Hidden();
        Piece bulbs = lights.Put(ClawLights1);
        Piece look = face.Put(ClawFaceOff);
        works.lightAnimation = lights.Film(bulbs, 0.15f, ClawLights1, ClawLights2).Looping();
        works.smileyFaces = [Face(ClawFaceWin, Sounds.Gift.Fanfare), Face(ClawFaceLose, Sounds.Magic.Oops)];
        face.When(works.smileyFaces[0].OnExecuteEnd).Puffs(Puff.Confetti);

        ActionSpriteSwap Face(Picture mood, SoundAsset sound)
        {
            ActionSpriteSwap swap = look.Add<ActionSpriteSwap>();
            swap.original = ClawFaceOff;
            swap.swap = mood;
            face.When(swap.OnExecuteEnd).Sounds(sound).Wobbles(look);
            return swap;
        }
    }

    private static void AddControls(this ClawMachine works, Piece machine, Piece claw)
    {
        machine.Put(ClawLeverBase, CHUTE, -164);
        Piece lever = machine.Thing("Lever", CHUTE, -170).Layers(ClawLever).TouchArea(0, -26, 110, 110).KeepsTheFinger();
        works.clawMovingArm = lever.Clickable;
        works.clawMovingLoopSound = lever.Player(Sounds.Arcade.ClawMotor);

        Moment pressed = machine.Button(ClawButton, ClawButtonPressed, 30, -72).Sounds(Sounds.Switch.Button);
        works.goDownButton = pressed.Owner.Clickable;

        (Holder slot, Switch paid) = machine.CoinSlot(94, -72);
        works.coinSocket = slot.Socket;
        paid.Enables(works.goDownButton);

        // Before somebody has paid, the button only points to the slot.
        Piece display = machine.Thing("Coin display");
        Piece asleep = display.Thing("Not paid").TouchArea(30, -72, 80, 80);
        asleep.Pressed().Wobbles(pressed.Owner).Wobbles(paid.Owner).Sounds(Sounds.Ui.Disabled);
        ActionGameObjectAnimator coin = display.Film(0, asleep, display.Thing("Paid"));
        display.When(coin.animationExecute).TurnsOn(paid);
        display.When(coin.animationRevert).TurnsOff(paid);
        works.coinDisplay = coin;

        // Whoever pays first of all gets a toy, too: over the chute there is none.
        ActionConditions setOut = claw.Add<ActionConditions>();
        setOut.AddCase(When.Member((Transform it) => it.LocalX).OfSource.Below(Board.Units(FIRST_PRIZE)))
            .executeEvents!.Wire(Motions.Slide(claw, Board.Offset(SECOND_PRIZE - CHUTE, 0), seconds: 0.8f, EaseType.EaseInOut).Execute);
        display.When(coin.animationExecute).Does(setOut.Execute);
    }

    private static Asset<GameObject> Prize(string name, ToyKind animal) =>
        Toy.Template($"Arcade/{name}", () => animal.New().Tagged(_prize));
}
