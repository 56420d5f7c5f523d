using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>Clothes go in, the button shuts the door, and they turn in soapy water until the bell rings.</summary>
public static class WashingMachines
{
    /// <summary>A box of soap, to be held over the machine's open tray.</summary>
    public static readonly ToyKind Soap =
        new(Detergent, Stuff.Paper) { Powers = toy => toy.TiltsAt(_soapTray, degrees: 70, Sounds.Tap.Rattle) };

    /// <summary>It wipes off what is dirty.</summary>
    public static readonly ToyKind Cloth = new(WipingCloth, Stuff.Cloth) { Powers = toy => toy.OfKind(_wipingCloth).Wipes() };

    private const string BODY = "Washing machine/Body";
    private const float WINDOW = -106;
    private const float PANEL = -220;
    private const float SWING_FRAME = 0.08f; // seconds
    private const float RATTLE = 0.06f; // seconds

    private static readonly Asset<KeyTag> _wipingCloth = Tags.DefineKind(WashingMachine.WIPING_CLOTH);
    private static readonly Asset<SocketTag> _soapTray = SocketTagValues.DefineTag("SOAP_TRAY");
    private static readonly Asset<ParticleSystem> _water = new("Puffs/Washing", MakeWater);

    /// <summary>A room has one.</summary>
    /// <returns>Its top.</returns>
    public static Surface AddWashingMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.Stand("Washing machine", x, y, shadow: 124);
        Piece body = furniture.Thing("Body").Marked(BODY);
        Piece drum = body.AddDrum();
        Piece doorway = body.Thing("Doorway");
        Holder stowaway = body.HidingPlace(0, -34, bottom: -8).ForChildren();
        body.Layers(WasherBody);
        Piece tray = body.AddTray();
        Piece lamp = body.Put(WasherLampOff, 58, PANEL);
        TextMesh timer = body.Digits("", 2, PANEL, size: 26);
        Moment start = body.Button(WasherButton, WasherButtonPressed, 88, PANEL).Sounds(Sounds.Switch.Button);
        body.AddDoor(doorway, stowaway);
        Piece washing = body.Thing("Washing", 0, WINDOW).TouchArea(0, 0, 110, 110);

        WashingMachine machine = furniture.Add<WashingMachine>();
        machine.staticGO = furniture.Add<DynamicGetReference>();
        machine.staticGO.crossSceneReference = Fittings.ReferenceTo(BODY);
        machine.staticGO.serializableType = typeof(Transform);
        machine.rotatingThingyIndex = drum.Transform.SiblingIndex;
        machine.buttonIndex = start.Owner.Transform.SiblingIndex;
        machine.trayIndex = tray.Transform.SiblingIndex;
        machine.timerIndex = timer.Transform.SiblingIndex;
        machine.getClothesOutIndex = washing.Transform.SiblingIndex;
        machine.onOffLightIndex = lamp.Transform.SiblingIndex;
        machine.socket = furniture.Container(0, WINDOW + 60, width: 150, reach: 130).WithoutPreview().Socket;
        machine.onSprite = WasherLampOn;
        machine.offSprite = WasherLampOff;
        machine.workingSound = furniture.Player(Sounds.House.WashingMachine);
        machine.dingSound = furniture.Player(Sounds.Kitchen.Ding);
        return furniture.Shelf(-116, 116, -254);
    }

    private static Piece AddDrum(this Piece body)
    {
        Piece window = body.Thing("Window", 0, WINDOW);
        Piece drum = window.Put(WasherDrum);
        foreach (Picture picture in new Picture[] { WasherCloth1, WasherCloth2, WasherCloth3, WasherCloth4 })
        {
            Piece cloth = drum.Put(picture).Hidden();
            cloth.Renderer.SortingOrder++;
            cloth.Add<ActionSpriteTint>();
        }
        ActionTransform turning = Motions.Turn(window, -120, seconds: 0.5f, EaseType.Linear);
        turning.target = drum.Transform;
        turning.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        (turning.m_transform.ExecuteEnded ??= new()).Wire(turning.Execute);

        ParticleSystemEntity water = Puff.Bubbles.StreamFrom(window.Thing("Water"), perSecond: 5);
        water.template = _water;
        water.autoPlay = false;
        water.size = new Vector2(0.1f, 0.18f);

        ActionTransform rattling = Motions.Turn(body, 1, RATTLE, EaseType.EaseInOut);
        (rattling.m_transform.ExecuteEnded ??= new()).Wire(rattling.Revert);
        (rattling.m_transform.RevertEnded ??= new()).Wire(rattling.Execute);
        return window;
    }

    // Its first child is there only if there is soap.
    private static ParticleSystem MakeWater()
    {
        ParticleSystem drops = new GameObject("Water").AddComponent<ParticleSystem>();
        drops.Renderer.Sprites = [Icons.Droplet.Value];
        drops.ColorOverLife = Gradient.Fading((0, 1), (0.6f, 1), (1, 0));
        Piece.Wrap(new GameObject("Suds", drops.Transform)).Hidden().Put(WasherSuds1);
        return drops;
    }

    private static Piece AddTray(this Piece body)
    {
        Piece tray = body.Thing("Tray");
        Piece shut = tray.Put(WasherTrayClosed);
        Piece open = tray.Thing("Open").Layers(WasherTrayOpenBack);
        Piece soap = open.Put(WasherTraySoap);
        open.Layers(WasherTrayOpenFront);
        ActionGameObjectSwap sliding = tray.Add<ActionGameObjectSwap>();
        sliding.actionModule.targetGameObject = shut.GameObject;
        sliding.actionModule.swapTargetGameObject = open.GameObject;
        tray.TouchArea(-73, PANEL, 70, 60).Pressed().Sounds(Sounds.Door.DrawerOpen).Does(sliding.ExecuteRevert);

        DataHolderBool hasSoap = tray.Add<DataHolderBool>();
        hasSoap.values = [false];
        tray.When(hasSoap.ValueChanged).Hides(soap.Hidden());
        Moment filled = open.Feeler("Inside", Board.Box(-73, PANEL - 30, 90, 120), _soapTray).Entered;
        filled.Event.WireCall(() => hasSoap.SetValue(true, 0, add: true));
        filled.Shows(soap).Puffs(Puff.Dust, -73, PANEL);
        open.Hidden();
        return tray;
    }

    // Nobody is washed, or ever shut in: whoever hides there tumbles out as soon as the door moves. Fingers find it as deep as its
    // doorway, so that one on whoever looks out takes them out.
    private static void AddDoor(this Piece body, Piece doorway, Holder stowaway)
    {
        Piece door = body.Thing("Door", 0, WINDOW);
        Piece leaf = door.Put(WasherDoor1);
        ActionSpriteAnimator swing = door.Film(leaf, SWING_FRAME, WasherDoor1, WasherDoor2, WasherDoor3);
        door.TouchArea(-30, 0, 210, 170).Pressed().Does(swing.ExecuteRevert);
        door.GetOrAdd<Clickable>().sortingGroup = doorway.GetOrAdd<SortingGroup>();
        door.When(swing.animationExecute).Sounds(Sounds.Door.FridgeOpen);
        Collider2D entrance = stowaway.Zone.zoneCollider;
        entrance.IsEnabled = false;
        door.When(swing.animationExecute).Event.WireSet(() => entrance.IsEnabled, true);
        door.When(swing.animationRevert).Sounds(Sounds.Door.FridgeClose).Puffs(Puff.Bubbles).Event
            .WireSet(() => entrance.IsEnabled, false)
            .WireCall(() => stowaway.Socket.TryToRemoveAll(drop: true, supressErrors: true));
    }
}
